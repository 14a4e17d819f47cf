#include "level/goals/player_goal_parent.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/invincibility.h"
#include "hero/modern_poses.h"
#include "hero/pelto_moves.h"

namespace {

constexpr double kInFront = -5;
constexpr double kDiveDepth = 16;
constexpr double kHeldAbove = 64;  // the room's lower edge, when it has fallen out
constexpr double kJumpSpeed = 0.5, kRisen = 19.5, kFallen = 34;  // of Kavra's jumps, in frames
constexpr auto kCompany = families<Tobbelshoe, Drovi2, Helmet, Brickhelmet, Cap_pelto>;

}  // namespace

void Player_goal_parent::create() {
  each<Holdparent>([](Holdparent& thing) { thing.held = false; });
  end_attempt();
  Levelmanager::forget_placed_tunes();
  clear_away(families<Enemyparent, Enemyparent_held, Bossparent, Clown, Powerupparent,
                      Bullezorb_base, Physicssolid>);
}

void Player_goal_parent::end_attempt() {
  take_shape();
  frame_speed = 0;
  depth = kInFront;
  yview = y + Hero::kHeight;
  global.checkpointroom = nullptr;
  global.pink_coins = 0;
  global.pink_coin = {};
  offer_touch_keys(false);
  if (Levelmanager* manager = level()) manager->temp_ready = false;
}

// Also those that sleep: they would wake before him.
void Player_goal_parent::clear_away(Families things) {
  for (KindId family : things)
    for (Instance* thing : world.all(family, true)) {
      if (thing->gone() || thing->is<Grinder>()) continue;
      if (!thing->asleep()) make_kind<Detroy_enemy>(thing->box().xcentre(), thing->box().ycentre());
      remove(*thing);
    }
}

void Player_goal_parent::feel_water() {
  const bool flooded = global.bg_level == "underwater";
  const bool under_surface = swimming_water() && below_surface(y, kDiveDepth);
  swimming = flooded || under_surface || night_sky();
  swim = swim || flooded || under_surface;
}

void Player_goal_parent::step() {
  feel_water();
  collide_walls();
  apply_vertical_physics();
}

void Player_goal_parent::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.025, 1};
  move_on(swimming ? kWater : kAir);
}

void Player_goal_parent::move_on(const Fall& air) {
  fall(air);
  ride_platforms();
  stand_level();
  if (!more(top(), world.room_height)) return;
  y = world.room_height - kHeldAbove;
  visible = false;
}

// Over its top he comes back by himself.
void Player_goal_parent::outside_view() {
  if (more(left(), world.view().right)) go_in();
}

void Player_goal_parent::go_in() {
  out_view = true;
  visible = false;
  halt();
  for (KindId family : kCompany)
    for (Instance* thing : world.all(family)) remove(*thing);
}

void Player_goal_parent::wear_headgear() {
  helmet = exists<Helmet_spiny>() ? SPINY_HELMET : exists<Helmet>() ? HELMET : BARE;
}

// --- How it looks ----------------------------------------------------------------------------

void Player_goal_parent::take_shape() { mask = standing_mask(); }

void Player_goal_parent::show(Sprite pose, double speed) {
  if (pose) sprite = pose;
  frame_speed = speed;
}

void Player_goal_parent::show_still(Sprite pose, double shown_frame) {
  show(pose, 0);
  frame = shown_frame;
}

void Player_goal_parent::hold_from(double last_frame) {
  const double last = std::min<double>(last_frame, sprite->frames() - 1);
  if (at_least(frame, last)) show_still({}, last);
}

void Player_goal_parent::show_modern_jump(int jump) {
  const Sprite jumps[] = {{}, KAVRA_jump1(), KAVRA_jump2(), KAVRA_jump3()};
  show(jumps[std::clamp(jump, 0, 3)], kJumpSpeed);
  hold_from(vspeed > 0 ? kFallen : kRisen);
}

void Player_goal_parent::draw(Canvas& canvas) {
  const Look look{.xscale = double(direct), .alpha = alpha};
  draw_starlit(canvas, sprite, frame, nearest(x), nearest(y) + 1, look);
}

#include "hazards/granth.h"

#include <algorithm>
#include <cmath>

#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/frame_names.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/rolling.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/block_pow_hold.h"

namespace {

using enum frames::GranthMood;

// How near the hero has to come, in px from its sides, until it strikes and until it looks.
constexpr double kUnder = 32, kLooksDown = 48;
constexpr double kLowest = 17;  // px that he may be above its middle
constexpr double kAside = 112, kLooksAside = 150, kBehind = 4;
constexpr double kOverHead = 40, kUnderHead = 7;  // px from its top and its bottom

constexpr double kHop = -1.5, kReturn = 1;
constexpr double kSpeedUp = 0.05, kFastest = 3, kFastestInWater = 1.5;
constexpr double kReach = 2;  // px to what it stops at and breaks
constexpr double kShake = 1;
constexpr int kRests = 60, kBreaks = 4;  // frames

constexpr double kDiveDepth = 16, kLostDepth = 32;
constexpr double kSplash = 16;  // px from its middle
constexpr int kSplashes = 12;   // frames

}  // namespace

void Granth::create() {
  sprite = in_style<"granth">();
  frame_speed = 0;
  hardness = INVULNERABLE;
  stomp = UNSTOMPABLE;
  edible = 2;
  dead_h = true;
  direct = 1;
  rest_x_ = x;
  rest_y_ = y;
}

void Granth::step() {
  swimming = is_swum(y, kDiveDepth);
  if (!falls() || ready_ == WAITS || ready_ == STRIKES) apply_vertical_physics();
  if (gone()) return;
  switch (ready_) {
    case WAITS:
      set_off();
      break;
    case STRIKES:
      strike();
      break;
    case RETURNS:
      go_back();
      break;
    case RESTS:
      break;
  }
  if (breaks_on_ > 0) break_blocks();
  meet_liquid();
}

// --- Whom it waits for -----------------------------------------------------------------------

bool Granth::is_in_line(const Hero& hero, double reach) const {
  const double ahead = way() * (hero.x - (way() > 0 ? right() : left()));
  return more(ahead, -kBehind) && less(ahead, reach) && more(hero.y, top() - kOverHead) &&
         less(hero.y, bottom() - kUnderHead);
}

bool Granth::is_near(const Hero& hero) const {
  if (!falls()) return is_in_line(hero, kAside);
  return more(hero.x, left() - kUnder) && less(hero.x, right() + kUnder) &&
         less(y, hero.y + kLowest);
}

bool Granth::is_seen(const Hero& hero) const {
  if (!falls()) return is_in_line(hero, kLooksAside);
  const double aside = std::max(left() - hero.x, hero.x - right());
  return more(aside, kUnder) && less(aside, kLooksDown) && more(hero.y, top() - 1);
}

void Granth::end_step() {
  sprite = falls() ? in_style<"granth">() : in_style<"granth_h">();
  direct = falls() ? 1 : -way();
  const auto* hero = first<Hero>();
  if (ready_ == STRIKES) frame = ATTACKS;
  if (ready_ != WAITS || hero == nullptr) return;
  const bool seen = is_seen(*hero);
  frame = seen ? WATCHES : CALM;
  if (falls() && seen && hero->x > x) direct = -1;
}

// --- There and back --------------------------------------------------------------------------

void Granth::set_off() {
  const auto* hero = first<Hero>();
  if (hero == nullptr || !is_near(*hero)) return;
  ready_ = STRIKES;
  const Box below{left(), bottom() + kReach, right(), bottom() + kReach};
  if (falls() && touching_any(*this, families<Solidtop, Physicssolid, Spring>, below))
    vspeed = kHop;
}

bool Granth::is_stopped(double side) const {
  const double edge = side > 0 ? right() + 1 : left() - 1;
  return is_held_back(*this, side, {edge, top(), edge, bottom()});
}

void Granth::strike() {
  if (falls()) {
    const Box feet{left(), bottom(), right(), bottom() + 1};
    if (stands() && !touching<Nube>(feet)) hit();  // a cloud stops it by itself
    return;
  }
  if (is_stopped(way())) {
    is_warded_off(*this);
    return hit();
  }
  hspeed = approach(hspeed, way() * (swimming ? kFastestInWater : kFastest), kSpeedUp);
}

void Granth::hit() {
  sound_granth().restart();
  init_shake(kShake);
  if (falls() && global.apariencia == KAVRA) {
    make_puff(x, bottom(), spr<"spr_KAVRA_smoke_granth">);
  } else {
    for (double side : {left(), right()}) make_puff(side - 8, bottom() - 8);
  }
  breaks_on_ = kBreaks;
  land();
}

void Granth::land() {
  ready_ = RESTS;
  alarm[0] = kRests;
  hspeed = vspeed = gravity = 0;
}

void Granth::alarm0() {
  if (ready_ != RESTS) return;
  ready_ = RETURNS;
  (falls() ? vspeed : hspeed) = falls() ? -kReturn : -way() * kReturn;
  frame = CALM;
  breaks_on_ = 0;
}

// What has come into its way, or lifted it, makes a new place for it.
void Granth::go_back() {
  if (falls()) {
    const Box above{left(), top() - kReach, right(), top()};
    const bool lifted = less(y, rest_y_ - kReturn);
    if (lifted || touching_any(*this, kSolidWalls, above) || touching<Onewaygate_bottom>(above))
      rest_y_ = y;
    else if (!less(y, rest_y_ + 1))
      return;
    y = rest_y_;
  } else {
    if (is_stopped(-way()))
      rest_x_ = x;
    else if (more(way() * (x - rest_x_), 1))
      return;
    x = rest_x_;
  }
  ready_ = WAITS;
  hspeed = vspeed = 0;
}

// One that slides, or waits, never sinks below its place.
void Granth::apply_vertical_physics() {
  static constexpr auto kOnEachOther = families<Solidtop, Physicssolid, Granth>;
  const Families floors = falls() ? kFloors : kOnEachOther;
  fall(paracaidas ? Fall{0.1, 0.4, floors}
       : swimming ? Fall{0.025, 0.5, floors}
                  : Fall{0.2, 4, floors});
  if ((!falls() || ready_ == WAITS) && !less(y, rest_y_)) {
    y = rest_y_;
    gravity = 0;
    if (vspeed > 0) vspeed = 0;
  }
  const bool sunk = !falls() && deadly_liquid() && below_surface(y, kLostDepth);
  if (sunk || is_lost()) leave_level();
}

// --- What it meets ---------------------------------------------------------------------------

void Granth::break_blocks() {
  --breaks_on_;
  const double edge = way() > 0 ? right() : left();
  const Box ahead = falls() ? Box{left(), bottom() + kReach, right(), bottom() + kReach}
                            : Box{std::min(edge, edge + way() * kReach), top(),
                                  std::max(edge, edge + way() * kReach), bottom()};
  if (auto* shock = falls() ? touching<Block_pow_hold>(ahead) : nullptr) shock->set_off();
  std::vector<Instance*> blocks;
  world.touching_all(::kind<Blockparent>, ahead, this, blocks);
  for (Instance* block : blocks) strike_block(static_cast<Blockparent&>(*block));
}

void Granth::strike_block(Blockparent& block) const {
  if (block.ready) return;
  if (block.is<Flipblock>()) return block.shatter();
  if (!falls()) return block.bump_up_by_item();
  if (!block.is<Noteblock>()) block.bump_down();
}

void Granth::contacts(Contacts<Granth> on) {
  on.touch<Enemyparent>(&Granth::touch_enemy, can_be_killed);
}

void Granth::touch_enemy(Enemyparent& enemy) {
  const double before = bottom() - y + yprevious;
  if (enemy.hardness >= INVULNERABLE || !enemy.visible || !more(enemy.top(), before)) return;
  sound_kick().restart();
  enemy.die(*this);
}

void Granth::meet_liquid() {
  const Instance* surface = liquid();
  const bool wet =
      surface != nullptr && !less(surface->y, top() + 2) && !more(surface->y, bottom() - 1);
  if (wet && !is_wet_) alarm[1] = 1;
  if (!wet) alarm[1] = 0;
  is_wet_ = wet;
}

void Granth::alarm1() {
  alarm[1] = 1;
  if (liquid() == nullptr || liquid()->vspeed == 0) return;
  if (global.apariencia != ORVO && global.bg_level == "castle" && !snd<"snd_flarn">.playing())
    snd<"snd_flarn">.play();
  for (double side : {x - kSplash, x + kSplash}) splash(side);
  alarm[1] = kSplashes;
}

void Granth::die(Instance& hitter) {
  leave_corpse(*this, hitter, {.sprite = sprite, .frame = frame, .direct = direct, .below = 0});
  remove(*this);
}

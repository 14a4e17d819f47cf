#include "enemies/walkers/snow_ball_held.h"

#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/rolling.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/snow_ball.h"

namespace {

constexpr double kTurn = 3;  // degrees in a frame
constexpr double kRoll = 1.5, kFriction = 0.08;
constexpr double kPush = 2.5;
constexpr int kTallBall = 30;  // px
constexpr int kSettles = 4;    // frames until it can be kicked again
constexpr double kSlowKnock = -2.2;

}  // namespace

void Snow_ball_held::create() {
  sprite = in_style<"snow_ball">();
  frame_speed = 0;
  edible = 1;
}

void Snow_ball_held::be_big() { sprite = in_style<"spike_ball_b">(); }
bool Snow_ball_held::is_big() const { return sprite->height() > kTallBall; }

void Snow_ball_held::step() {
  angle -= kTurn * sign(hspeed);
  if (more(std::abs(hspeed), kRoll)) hspeed = approach(hspeed, kRoll * sign(hspeed), kFriction);
  if (has_left_room(*this)) return remove(*this);
  collide_walls();
  fisica = fisica || vspeed != 0;  // something threw it up
  if (!gone() && (fisica || global.apariencia >= PELK)) apply_vertical_physics();
}

void Snow_ball_held::draw(Canvas& canvas) { draw_snow_ball(canvas, *this, is_big()); }

// --- Floors and walls ------------------------------------------------------------------------

void Snow_ball_held::collide_walls() {
  if (!runs_into(*this, kSolidWalls)) return;
  burst_shock_block(*this);
  if (Blockparent* block = block_ahead(*this)) block->bump_up();
  die(*this);
}

void Snow_ball_held::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 3.5};
  bouncy = true;
  fall(kAir);
  if (stands() && hspeed == 0) hspeed = direct_spike;
  if (is_lost()) return leave_level();
  ride_platforms();
}

// --- Whom it meets ---------------------------------------------------------------------------

void Snow_ball_held::contacts(Contacts<Snow_ball_held> on) {
  on.touch<Enemyparent>(&Snow_ball_held::touch_enemy);
  on.touch<Snow_ball>(&Snow_ball_held::touch_resting);
}

void Snow_ball_held::touch_enemy(Enemyparent& enemy) {
  if (!can_dead && !enemy.is<Snow_ball_held>()) return;
  if (run_over(*this, enemy, false)) die(enemy);
}

void Snow_ball_held::touch_resting(Snow_ball& ball) {
  if (!playing_level()) return;
  ball.die(*this);
  die(ball);
}

void Snow_ball_held::touch_hero(Hero& hero) {
  if (inmune) return;
  if (is_trodden(*this, hero)) {
    hero.stomp_bounce();
    return hero.stompstyle || global.drovi != NO_RIDE ? die(hero) : stomped(hero);
  }
  exists<Invincibility>() ? die(hero) : push(hero);
}

void Snow_ball_held::push(Hero& hero) {
  const double way = sign(hero.box().xcentre() - box().xcentre());
  if (!can_dead || way == 0 || hspeed * way <= 0) return;
  hero.hspeed = kPush * way;
  die(hero);
}

// --- What ends it ----------------------------------------------------------------------------

void Snow_ball_held::die(Instance&) { burst_snow(*this, is_big()); }

Snow_ball& Snow_ball_held::come_to_rest() {
  Instance* resting = world.make(is_big() ? ::kind<Snow_ball_b> : ::kind<Snow_ball>, x, y);
  resting->alarm[Snow_ball::TOUCHABLE] = kSettles;
  remove(*this);
  return static_cast<Snow_ball&>(*resting);
}

void Snow_ball_held::stomped(Instance&) {
  sound_kick().restart();
  come_to_rest();
}

void Snow_ball_held::flipped(Instance& hitter) {
  Snow_ball& ball = come_to_rest();
  ball.special_hit(hitter);
  if (slow_theme()) ball.vspeed = kSlowKnock;
}

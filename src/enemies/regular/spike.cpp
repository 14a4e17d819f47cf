#include "enemies/regular/spike.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/snow_ball_held.h"
#include "enemies/walkers/spike_ball.h"
#include "engine/world/reals.h"
#include "mounts/carried/snow_ball.h"

namespace {

constexpr int kSetOff = 2, kFirstThrow = 3, kThrows = 180, kBetweenTwo = 20,
              kBallLost = 10;  // frames
constexpr int kKillsAfter = 20;
constexpr double kWalk = 0.5, kSwimmingWalk = 0.3, kDrift = -0.5;
constexpr double kBrake = 0.1, kSlowing = 0.08;
constexpr double kThrow = 1.2, kLob = -2.5, kOverHead = 16;
constexpr double kHasBall = 8, kKavraLetsGo = 24;  // frames of the throw

constexpr auto kHoverFloors = families<Solidtop, Physicssolid>;

double pace() { return by_style(0.15, 0.5); }
bool walks() { return global.apariencia <= TESK; }
bool snows() { return global.bg_level == "snow"; }

Sprite throwing() {
  if (snows()) return in_style<"spike_throw_snow">();
  if (is_sunless() && walks())
    return by_style(spr<"spr_ORVO_spike_throw_night">, spr<"spr_TESK_spike_throw_night">, {}, {});
  return in_style<"spike_throw">();
}

// Pieces of the ball.
struct Piece {
  double x, y;
  int frame;
  double hspeed;
};
constexpr Piece kPieces[] = {{4, 4, 0, 0},    {-4, 12, 1, 0},   {6, 2, 2, 0.6},
                             {6, 14, 2, 0.6}, {-6, 2, 1, -0.6}, {-6, 14, 1, -0.6}};

}  // namespace

void Spike::create() {
  direct = 1;
  rest();
  alarm[SETS_OFF] = kSetOff;
  alarm[0] = kFirstThrow;
}

void Spike::rest() {
  sprite = in_style<"spike">();
  frame = 0;
  frame_speed = pace();
}

bool Spike::throws() const { return sprite == throwing(); }

void Spike::step() {
  if (wings && !paracaidas) {
    wings_anim += wing_beat();
    hover(kHoverFloors, families<Solid>);
  } else {
    Enemyparent::step();
    if (gone()) return;
  }
  if (!walks()) {
    look_at_hero();
    if (stands()) hspeed = approach(hspeed, 0, kBrake);
  } else if (const double most = swimming ? kSwimmingWalk : kWalk;
             !wings && more(hspeed * direct, most)) {
    hspeed = approach(hspeed, most * direct, kSlowing);
  }
  if (paracaidas) hang_on_parachute();
  hold_ball();
}

void Spike::alarm10() {
  if (walks() && !wings) {
    hspeed = (swimming ? kSwimmingWalk : kWalk) * direct;
  } else if (wings && !paracaidas) {
    start_hovering();
  } else if (paracaidas) {
    hspeed = kDrift;
  }
}

// --- A throw ---------------------------------------------------------------------------------

void Spike::alarm0() {
  if (gravity != 0) {  // it may hover
    alarm[0] = 1;
    return;
  }
  if (thrown_by(*this) >= kMostLitter) {
    alarm[0] = kThrows;
    return;
  }
  if (!wings && !paracaidas) {
    alarm[10] = 0;
    hspeed = 0;
  }
  look_at_hero();
  sprite = throwing();
  frame = 0;
  frame_speed = by_style(0.2, 0.2, 0.3, 0.5);
}

void Spike::end_step() {
  if (!throws()) return;
  if (at_least(frame, kHasBall) && less(frame - frame_speed, kHasBall)) alarm[1] = 1;
  if (global.apariencia == KAVRA && at_least(frame, kKavraLetsGo) &&
      less(frame - frame_speed, kKavraLetsGo))
    alarm[2] = 1;
}

// Its picture shows the ball; this one is seen once it is thrown or taken.
void Spike::alarm1() {
  Physicsparent& made = snows() ? static_cast<Physicsparent&>(make<Snow_ball>(x, y - kOverHead))
                                : make<Spike_ball>(x, y - kOverHead);
  made.visible = false;
  ball = made;
  holds_ = true;
}

void Spike::hold_ball() {
  if (!holds_) return;
  Physicsparent* held = ball.even_asleep();
  if (held == nullptr || held->visible) {  // it was broken or taken
    holds_ = false;
    rest();
    return wait_for_next(kBallLost);
  }
  world.wake(*held);
  held->x = x;
  held->y = y - kOverHead;
}

void Spike::animation_end() {
  if (!throws()) return;
  rest();
  if (global.apariencia != KAVRA) alarm[2] = 1;
}

void Spike::alarm2() {
  if (Physicsparent* held = ball.even_asleep(); held != nullptr && holds_) {
    const double speed = kThrow * direct;
    if (snows()) {
      auto& rolling = make<Snow_ball_held>(x, y - kOverHead);
      rolling.hspeed = speed;
      rolling.thrower = *this;
      if (!walks()) rolling.vspeed = kLob;
      rolling.alarm[Snow_ball_held::KILLS] = kKillsAfter;
      remove(*held);
    } else {
      auto& spiked = static_cast<Spike_ball&>(*held);
      spiked.visible = true;
      spiked.hspeed = speed;
      spiked.thrower = *this;
      spiked.ready = Spike_ball::ROLLS;
      spiked.alarm[Spike_ball::KILLS] = kKillsAfter;
    }
  }
  ball = {};
  holds_ = false;
  wait_for_next(kBetweenTwo);
}

void Spike::wait_for_next(int pause) {
  alarm[0] = kThrows;
  if (!walks()) return;
  cont_ball = 1 - cont_ball;
  if (cont_ball == 1)
    alarm[0] = pause;
  else if (!wings)
    alarm[10] = pause;
}

// --- What ends it ----------------------------------------------------------------------------

const Winged::Gear& Spike::gear() const {
  static const Gear kClassic = small_gear(11, 20), kKavra = small_gear(12, 22);
  return global.apariencia == KAVRA ? kKavra : kClassic;
}

Corpse Spike::corpse() const { return sheet_corpse(spr<"spr_spike_deads">, direct); }

void Spike::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  drop_wings(x - 9 * direct);
  wings = false;
}

void Spike::die(Instance& hitter) {
  if (throws() && !snows()) shatter_ball();
  Winged::die(hitter);
}

void Spike::shatter_ball() {
  for (const Piece& piece : kPieces) {
    auto& shard = make<Enemy_dead>(x + piece.x, y + piece.y);
    shard.girar = true;
    shard.sprite = in_light<"spike_ball_part">();
    shard.frame = piece.frame;
    shard.hspeed = piece.hspeed;
  }
}

void Spike::removed() {
  if (wings) drop_wings(x - 9 * direct);
  Physicsparent* held = ball.even_asleep();
  if (held == nullptr || !holds_) return;
  if (held->is<Snow_ball>())
    held->die(*this);
  else
    remove(*held);
}

#include "enemies/regular/rocangrejo.h"

#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kThrows = 180, kWaitsForGround = 20, kHopsLater = 10;  // frames
constexpr double kAnimation = 0.15, kKavraAnimation = 0.5;
constexpr double kLetsGo = 2.1, kKavraLetsGo = 20;  // the frame of the swing
constexpr double kHop = -3.4, kHopBack = 1.5, kSwimmingHop = -1.6, kSwimmingHopBack = 0.5;
constexpr double kGroundBrake = 0.1, kFallBrake = 0.4;

// The rock.
constexpr double kFlight = 1, kSlowFlight = 0.5, kSpin = 6, kOutside = 128;

double pace() { return by_style(kAnimation, kKavraAnimation); }

}  // namespace

void Rocangrejo::create() {
  edible = 1;
  show(in_style<"rocangrejo_idle">());
  frame_speed = pace();
  alarm[0] = kThrows;
}

void Rocangrejo::show(Sprite look) {
  sprite = look;
  frame = 0;
}

void Rocangrejo::step() {
  const double lets_go = by_style(kLetsGo, kKavraLetsGo);
  if (trow && !thrown_ && at_least(frame, lets_go)) {
    thrown_ = true;
    alarm[1] = 1;
  }
  direct = side_of_hero(*this);
  if (gravity == 0) hspeed = approach(hspeed, 0, kGroundBrake);  // also as it takes off
  if (vspeed > 0 && jumping) hspeed = approach(hspeed, 0, kFallBrake);
  swimming = is_afloat(*this) || is_swum(y, 4);
  collide_walls();
  apply_vertical_physics();
  if (!gone()) sink();
}

void Rocangrejo::apply_vertical_physics() {
  const bool fell = vspeed > 0;
  Enemyparent::apply_vertical_physics();
  if (!gone() && fell && vspeed == 0 && jumping) end_jump();
}

// --- A throw, and the hop after it -----------------------------------------------------------

void Rocangrejo::alarm0() {
  if (vspeed != 0 && !claw) {
    alarm[0] = kWaitsForGround;
    return;
  }
  show(in_style<"rocangrejo_throw">());
  trow = true;
  thrown_ = false;
}

void Rocangrejo::alarm1() {
  const bool kavra = global.apariencia == KAVRA;
  if (kavra) snd<"snd_rocangrejo_throw">.restart();
  make<Rorock>(x + (kavra ? 8 : 14) * direct, y - (kavra ? 12 : 0)).hspeed =
      (swimming ? kSlowFlight : kFlight) * direct;
}

void Rocangrejo::animation_end() {
  if (!trow) return;
  trow = false;
  if (claw)
    end_jump();
  else
    alarm[2] = 1;
  alarm[0] = kThrows;
}

void Rocangrejo::alarm2() {
  show(in_style<"rocangrejo_jump">());
  frame_speed = by_style(0.0, kKavraAnimation);
  if (stands()) {
    vspeed = swimming ? kSwimmingHop : kHop;
    hspeed = -(swimming ? kSwimmingHopBack : kHopBack) * direct;
  } else {
    alarm[2] = kHopsLater;
  }
  y -= 1;
  jumping = true;
}

void Rocangrejo::end_jump() {
  show(in_style<"rocangrejo_idle">());
  frame_speed = pace();
  hspeed = 0;
  jumping = false;
}

// --- What ends it ----------------------------------------------------------------------------

void Rocangrejo::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(spr<"spr_rocangrejo_deads">, direct));
  remove(*this);
}

// --- Its rock --------------------------------------------------------------------------------

void Rorock::create() {
  sprite = spr<"spr_rorock">;
  frame = global.apariencia;
  frame_speed = 0;
  fade_late();
}

void Rorock::step() {
  spin(kSpin);
  Missile::step();
}

// To the right it flies on, whatever the view shows.
bool Rorock::is_lost() const {
  const Box near = world.view().grown(kOutside);
  return less(x, near.left) || more(y, near.bottom) || (more(x, near.right) && less(y, near.top));
}

void Rorock::burst() {
  make_puff(x - 8, y - 8);
  remove(*this);
}

#include "enemies/regular/ossel.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "enemies/regular/china.h"
#include "hazards/bone.h"

namespace {

constexpr int kSetOff = 2;  // frames
constexpr int kFirstThrow = 180, kBetweenThrows = 240, kWindUp = 30, kRecovers = 25;
constexpr double kWalk = 0.5, kSwimmingWalk = 0.3;
constexpr double kThrow = 1, kSwimmingThrow = 0.5;
constexpr double kHand = 8;       // px over its place
constexpr double kWaterLine = 8;  // px under it, while it hovers
constexpr double kLostWings = 9;  // px before it
constexpr double kAnimation = 0.125, kKavraAnimation = 0.5;
constexpr Sprite kThrowing = spr<"spr_ossel_throw">;

constexpr auto kHoverFloors = families<Solidtop, Block_pow_hold, Muncher, Pinchos>;
constexpr auto kHoverCeilings = families<Solid, Onewaygate_bottom>;

}  // namespace

void Ossel::create() {
  hardness = HARDER;
  stomp = ROBUST;
  edible = 1;
  walk();
  alarm[SETS_OFF] = kSetOff;
  alarm[0] = kFirstThrow;
}

void Ossel::walk() {
  sprite = in_style<"ossel">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
}

void Ossel::alarm10() {
  if (wings) return start_hovering();
  if (hspeed == 0 && sprite != kThrowing) hspeed = (swimming ? kSwimmingWalk : kWalk) * direct;
}

void Ossel::step() {
  if (wings && !paracaidas) {
    swimming = is_swum(y + kWaterLine, 0);
    wings_anim += wing_beat();
    return hover(kHoverFloors, kHoverCeilings);
  }
  Enemyparent::step();
  if (gone()) return;
  turn_at_ledge();
  if (paracaidas) hang_on_parachute();
}

void Ossel::collide_walls() {
  if (hspeed == 0) return;
  const Box ahead = column_beside(box(), hspeed);
  if (!is_held_back(*this, hspeed, ahead) && !touching<Solidphy>(ahead)) return;
  hspeed = wings ? 0 : -hspeed;
  leave_walls(*this, Squeezed::stays);
}

// --- Its saucer ------------------------------------------------------------------------------

void Ossel::alarm0() {
  if (global.apariencia != PELK) return;
  hspeed = 0;
  sprite = kThrowing;
  frame = 0;
  frame_speed = 0;
  alarm[2] = kWindUp;
  alarm[0] = kBetweenThrows;
}

void Ossel::alarm2() { frame_speed = kAnimation; }

void Ossel::animation_end() {
  if (sprite != kThrowing) return;
  make<Bone>(x, y - kHand).hspeed = (swimming ? kSwimmingThrow : kThrow) * direct;
  frame = 1;
  frame_speed = 0;
  alarm[1] = kRecovers;
}

void Ossel::alarm1() {
  walk();
  if (!wings) alarm10();
}

// --- What ends it ----------------------------------------------------------------------------

void Ossel::stomped(Instance&) {
  if (!wings) return collapse(*this, ::kind<Crumblebones>);
  drop_wings(x + kLostWings * direct);
  wings = false;
  alarm[SETS_OFF] = kSetOff;
}

void Ossel::die(Instance& hitter) { shatter(*this, hitter, in_style<"ossel_bits">()); }

void Ossel::removed() {
  if (wings) drop_wings(x + kLostWings * direct);
}

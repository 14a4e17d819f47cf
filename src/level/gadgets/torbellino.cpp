#include "level/gadgets/torbellino.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/roles.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr int kSetsOff = 1, kBlowsAfter = 5;
constexpr double kSpeed = -0.5, kSpeedInWater = -0.3;
constexpr double kDiveDepth = 16;
constexpr double kToe = 3;  // px inside its edge

// How it lifts things: it brakes what falls, and pushes up what rises, faster above.
struct Draught {
  double brake, fastest_above, fastest;
};
constexpr Draught kThings{0.4, 3, 2}, kCars{0.2, 0.4, 0.3};
constexpr double kPush = 1;
constexpr double kAbove = 92, kLowest = 8;  // px over its foot, and under it

constexpr double kHeroBrake = 0.4, kHeroPush = 0.5, kHeroFastest = 2.2, kHeroFastestAbove = 3.2;
constexpr double kLeapsAbove = 84, kLeap = -4.125, kLeapInWater = -2;

constexpr double kInFront = -7, kInFrontOfChange = -5;

double rise(double speed, double push, double fastest) { return std::max(speed - push, -fastest); }

void blow(Instance& thing, const Draught& draught, double foot) {
  if (thing.vspeed > 0)
    thing.vspeed -= draught.brake;
  else
    thing.vspeed = rise(thing.vspeed, kPush,
                        at_most(thing.y, foot - kAbove) ? draught.fastest_above : draught.fastest);
}

}  // namespace

// --- The whirlwind ---------------------------------------------------------------------------

void Torbellino::create() {
  sprite = in_style<"torbellino">();
  frame_speed = by_style(0.1, 0.5);
  alarm[SETS_OFF] = kSetsOff;
  alarm[0] = kBlowsAfter;
}

void Torbellino::alarm10() { hspeed = global.bg_level == "underwater" ? kSpeedInWater : kSpeed; }

void Torbellino::alarm0() {
  auto& draught = make<Bortice>(x, y);
  draught.bort = *this;
  bortice = draught;
}

void Torbellino::removed() { remove(bortice); }

void Torbellino::step() {
  swimming = is_swum(y, kDiveDepth);
  turn_at_ledge();
  collide_walls();
  apply_vertical_physics();
}

void Torbellino::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y); }

// On spikes and other moving solids it takes these for its ground.
void Torbellino::turn_at_ledge() {
  if (!stands() || hspeed == 0) return;
  const Box body = box();
  const double toe = hspeed < 0 ? body.left + kToe : body.right - kToe;
  const Box probe{toe, body.bottom - 1, toe, body.bottom + 4};
  const bool on_top =
      floor_below(*this, ::kind<Physicssolid>) || floor_below(*this, ::kind<Pinchos>);
  if (touching<Solidtop>(probe) ||
      (on_top && touching_any(*this, families<Spring, Physicssolid>, probe)))
    return;
  hspeed = -hspeed;
}

// A gate does not swing for it.
void Torbellino::collide_walls() {
  if (hspeed == 0) return;
  const Box ahead = column_beside(box(), hspeed);
  if (!is_held_back(*this, hspeed, ahead) &&
      !touching_any(*this, families<Solidphy, Spring_land>, ahead))
    return;
  hspeed = -hspeed;
  leave_walls(*this, Squeezed::stays);
}

// --- The draught -----------------------------------------------------------------------------

void Bortice::create() {
  sprite = by_style(spr<"spr_bortice_start">, spr<"spr_KAVRA_bortice_start">);
  frame_speed = by_style(0.2, 0.3);
}

void Bortice::animation_end() {
  sprite = by_style(spr<"spr_bortice">, spr<"spr_KAVRA_bortice">);
  frame_speed = 0.3;
}

void Bortice::step() {
  depth = exists<Pelto_transform2>() ? kInFrontOfChange : kInFront;
  if (!bort) return;
  x = bort->x;
  y = bort->y;
}

// It goes with the whirlwind, which moves on after they have met.
void Bortice::draw(Canvas& canvas) {
  const Instance& foot = bort ? static_cast<const Instance&>(*bort) : *this;
  canvas.sprite(sprite, frame, nearest(foot.x), foot.y);
}

void Bortice::contacts(Contacts<Bortice> on) {
  on.touch<Physicsparent>(&Bortice::lift, [](KindId thing) { return thing != ::kind<Torbellino>; });
  on.touch<Pelto>(&Bortice::lift_hero);
}

void Bortice::lift(Physicsparent& thing) {
  if (!less(thing.y, y + kLowest)) return;
  const auto* bob = dynamic_cast<const Dropping*>(&thing);
  if (bob != nullptr && bob->drops()) thing.vspeed = rise(thing.vspeed, kPush, kThings.fastest);
  if (const auto* carried = dynamic_cast<const Holdparent*>(&thing)) {
    if (carried->held) return;
    blow(thing, kThings, y);  // and once more below, if it has room to rise
  }
  const auto* enemy = dynamic_cast<const Enemyparent*>(&thing);
  if (spares(WIND_PROOF, thing) || ceiling_above(thing) || (enemy != nullptr && enemy->inup > 0))
    return;
  blow(thing, thing.is<Clown>() ? kCars : kThings, y);
}

void Bortice::lift_hero(Hero& hero) {
  be_blown(hero);
  if (hero.vspeed >= 0) {
    hero.vspeed -= kHeroBrake;
    salto = false;
  } else if (!salto) {
    hero.vspeed = at_most(hero.y, y - kAbove) ? rise(hero.vspeed, kPush, kHeroFastestAbove)
                                              : rise(hero.vspeed, kHeroPush, kHeroFastest);
  }
  const bool leaps = keys.pressed(global.saltar) || keys.pressed(global.saltar_spin);
  if (!leaps || !at_most(hero.y, y - kLeapsAbove)) return;
  salto = true;
  be_thrown(hero, hero.isswim ? kLeapInWater : kLeap, true);
}

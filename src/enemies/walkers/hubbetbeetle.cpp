#include "enemies/walkers/hubbetbeetle.h"

#include <algorithm>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/solids.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/carried/shell.h"

namespace {

constexpr int kSetOff = 2;        // frames
constexpr double kSinks = 8;      // px under its place that lava and poison reach
constexpr double kBigSinks = 12;  // px under the big one's lower edge that poison reaches
constexpr double kDip = 1.2, kLift = 0.05, kClimb = 0.4;
constexpr double kRider = 5;  // px over its back
double wing_beat_ridden() { return by_style(0.2, 1.5); }

}  // namespace

const Hubbetbeetle::Looks& Hubbetbeetle::looks() const {
  static const Looks kLooks = {
      .form = {.edge = 4, .ceiling = 12, .tough = true, .wakes = Shell::kWakesKnocked},
      .saddle = {.cells = 1, .above = 0, .reach_up = 5, .reach = 4, .lowest = 26}};
  return kLooks;
}
const Hubbetbeetle::Looks& Hubbetbeetle_b::looks() const {
  static const Looks kLooks = {
      .form = {.edge = 20,
               .ceiling = 24,
               .tough = true,
               .wakes = Shell::kWakesKnocked,
               .turns_over = false,
               .hangs_lower = 2,
               .wings = styled<"wings_enemigos_b">,
               .wings_above = 12,
               .parachute_above = 13},
      .saddle = {.cells = 2, .above = 10, .reach_up = 5, .reach = 4, .lowest = 36}};
  return kLooks;
}

Sprite Hubbetbeetle::walking() const { return in_light<"hubbetbeetle">(); }
Sprite Hubbetbeetle::flying() const { return in_style<"hubbetbeetle_wings">(); }
Sprite Hubbetbeetle::shell() const { return in_light<"shell_hubbet">(); }
Sprite Hubbetbeetle_b::walking() const {
  return in_light<"hubbetbeetle_b", "hubbetbeetle_night_b">();
}
Sprite Hubbetbeetle_b::flying() const { return in_style<"hubbetbeetle_b_wings">(); }
Sprite Hubbetbeetle_b::shell() const {
  return in_light<"shell_hubbet_b", "shell_hubbet_night_b">();
}

Corpse Hubbetbeetle::corpse() const {
  return {.sprite = in_style<"shell_hubbet_deads">(), .frame = double(is_sunless())};
}
Corpse Hubbetbeetle_b::corpse() const { return {.sprite = shell(), .below = 0}; }

void Hubbetbeetle::create() {
  Ceiling_walker::create();
  hardness = HARD;
  sprite = walking();
  frame_speed = by_style(0.15, 0.5);
  alarm[SETS_OFF] = kSetOff;
}

void Hubbetbeetle::step() {
  if (inup) {
    crawl();
  } else if (!wings || paracaidas) {
    walk();
  } else if (!fly()) {
    return;
  }
  if (!gone()) drown(global.bg_level == "castle" ? y + kSinks : poison_line());
}

double Hubbetbeetle::poison_line() const { return y + kSinks; }
double Hubbetbeetle_b::poison_line() const { return bottom() + kBigSinks; }

void Hubbetbeetle::walk() {
  swimming = is_swum(y, 0);
  if (!move() || !paracaidas) return;
  hang(x, y);
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
}

void Hubbetbeetle::stomped(Instance&) {
  if (wings) return;
  Shell& left = leave_shell(y, Shell::kWakesStomped);
  left.direct = direct;
  left.flip = inup != 0;
  remove(*this);
}

// --- On wings --------------------------------------------------------------------------------

void Hubbetbeetle::alarm10() {
  Enemyparent::alarm10();
  if (!wings || inup || paracaidas) return;
  stomp = STANDABLE;
  sprite = flying();
  if (global.apariencia <= TESK) {
    frame = is_sunless();
    frame_speed = 0;
  } else if (global.apariencia == KAVRA) {
    frame_speed = 0.3;
  }
  if (!mytopid) looks().saddle.put_on(*this);
}

bool Hubbetbeetle::fly() {
  feel_rider();
  wings_anim += ridden_ ? wing_beat_ridden() : wing_beat();
  auto* hero = first<Hero>();
  return hero == nullptr || !mytopid || looks().saddle.carry(*this, *hero);
}

void Hubbetbeetle::feel_rider() {
  const auto* hero = first<Hero>();
  const double back = top() - kRider;
  const bool rides = hero != nullptr && hero->state < Hero::AIRBORNE &&
                     hero->box().touches({left(), back, right(), back});
  if (!rides)
    vspeed = 0;
  else if (!ridden_)
    vspeed = kDip;
  ridden_ = rides;
  if (!rides) return;
  vspeed = std::max(vspeed - kLift, -kClimb);
  if (vspeed < 0 && ceiling_above(*hero)) vspeed = 0;
}

void Hubbetbeetle::removed() {
  remove(mytopid);
  Ceiling_walker::removed();
}

void Hubbetbeetle_b::drop_wings(double xwings, double ywings) {
  auto& lost = make<Wings_dead_b>(xwings, ywings);
  lost.sprite = spr<"spr_wings_dead2">;
  lost.direct = direct;
}

#include "enemies/regular/digwen_chase.h"

#include <algorithm>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

namespace {

constexpr int kSetOff = 2;  // frames
constexpr double kSpeedsUp = 0.0324, kFastest = 1.5, kWading = 1;
constexpr double kThrownBack = 1.5, kThrownBackWading = 0.6, kHop = -1.5;
constexpr double kWingedHop = -3, kSwimmingHop = -2;
constexpr double kDrift = -0.5;    // on its parachute, at first
constexpr double kWaterLine = 8;   // px under its place
constexpr double kLostWings = -9;  // px before it

}  // namespace

void Digwen_chase::create() {
  sprite = in_style<"digwen">();
  frame_speed = by_style(0.2, 1.0);
  alarm[SETS_OFF] = kSetOff;
}

void Digwen_chase::alarm10() {
  charge = true;
  if (paracaidas) hspeed = kDrift;
}

bool Digwen_chase::wades() const { return is_swum(y + kWaterLine, 0); }

void Digwen_chase::step() {
  const double before = hspeed;
  Enemyparent::step();
  if (gone()) return;
  if (!paracaidas && !same(hspeed, before)) spring_back();
  if (charge && !paracaidas) chase();
  look_at_hero();
  if (wings && !paracaidas && exists<Pelto>()) {
    wings_anim += wing_beat();
    if (stands()) vspeed = swimming ? kSwimmingHop : kWingedHop;
  }
  if (paracaidas) {
    direct = -1;
    sway(*this);
    if (drops_parachute(x - 3, y)) hspeed = 0;
  }
}

void Digwen_chase::spring_back() {
  hspeed = sign(hspeed) * (wades() ? kThrownBackWading : kThrownBack);
  if (!stands()) return;
  vspeed = kHop;
  y -= 1;
}

void Digwen_chase::chase() {
  const double most = wades() ? kWading : kFastest;
  const double way = side_of_hero(*this);
  hspeed = std::clamp<double>(hspeed + kSpeedsUp * way, -most, most);
}

const Winged::Gear& Digwen_chase::gear() const {
  static const Gear kGear = small_gear(12, 20);
  return kGear;
}

Corpse Digwen_chase::corpse() const { return sheet_corpse(spr<"spr_digwen_deads">, direct); }

void Digwen_chase::stomped(Instance& hitter) {
  if (!wings) return die(hitter);
  drop_wings(x + kLostWings * direct);
  wings = false;
}

void Digwen_chase::removed() {
  if (wings) drop_wings(x + kLostWings * direct);
}

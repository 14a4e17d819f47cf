#include <algorithm>
#include <cmath>

#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// In water he sinks slowly and rises by strokes; the frog swims freely, and a carried thing pulls
// up.
namespace {

constexpr double kSink = 0.03, kSinkLimit = 1, kRiseLimit = 1.5;
constexpr double kFloorStroke = -1, kStroke = -0.6, kSinkingStroke = 0.18;
constexpr double kAcross = 0.05, kAcrossLimit = 1, kWadeLimit = 0.5;
constexpr double kFloat = 0.5, kFloatLimit = 1, kDiveStroke = 0.6;
constexpr double kPaddle = 0.2, kFrogLimit = 1, kFrogFastLimit = 2;
constexpr double kFastSinkLimit = 0.5;  // during fast strokes
constexpr double kDash = 3, kDashLimit = 2, kPenguinLimit = 1, kDashFades = 0.005, kGlide = 0.04;
constexpr double kOffMount = -1, kFrogOffMount = -2;
constexpr double kLeap = -4.125;  // out of the water
constexpr int kAirborneAfter = 4;

void find_floor(Pelto& hero) {
  if (hero.disablecontrols == Pelto::DIVING && hero.down_atack == Pelto::NO_STRIKE)
    hero.disablecontrols = Pelto::ENABLED;
  if (!same(hero.gravity, 0) || !floor_under(hero, families<Solidtop>, under_feet(hero))) {
    if (++hero.statedelay > kAirborneAfter) hero.state = Pelto::AIRBORNE;
    hero.gravity = kSink;
    return;
  }
  if (less(hero.vspeed, 0)) {
    hero.state = Pelto::AIRBORNE;
  } else if (!changing_form()) {
    stand(hero);
    if (hero.gone()) return;
  }
}

void leave_mount(Pelto& hero, double rise) {
  if (!keys.pressed(global.saltar_spin) || hero.disablecontrols != Pelto::ENABLED ||
      hero.holding != Pelto::RIDING || !riding())
    return;
  hero.vspeed = rise;
  hero.state = Pelto::AIRBORNE;
  hero.isduck = hero.isduckhold = false;
  if (exists<Tobbelshoe>()) hero.stompstyle = false;
  get_off(hero);
  sound_swim().restart();
}

bool on_floor(const Pelto& hero) {
  Box box = hero.box();
  return floor_under(hero, families<Solidtop>, {box.left, box.bottom, box.right, box.bottom + 1});
}

// The penguin dashes where he last swam to.
void dash(Pelto& hero) {
  hero.show_stroke();
  sound_swim().restart();
  hero.state = Pelto::AIRBORNE;
  hero.hspeedmax = kDashLimit;
  if (hero.swimtype == Pelto::SIDEWAYS) {
    hero.hspeed = kDash * hero.direct;
  } else {
    hero.hspeed = 0;
    hero.vspeed = hero.swimtype == Pelto::UPWARDS ? -kDash : kDash;
  }
}

void limit_speed(Pelto& hero) {
  double limit = hero.hspeedmax;
  hero.hspeed = std::clamp<double>(hero.hspeed, -limit, limit);
  hero.vspeed = std::clamp<double>(hero.vspeed, -limit, limit);
}

void swim_as_penguin(Pelto& hero) {
  hero.gravity = 0;
  hero.hspeedmax = std::max<double>(hero.hspeedmax - kDashFades, kPenguinLimit);
  if (keys.pressed(global.saltar) && hero.disablecontrols == Pelto::ENABLED) dash(hero);

  int across = direction_held(), down = keys.held(global.arriba) ? -1 : keys.held(global.abajo);
  if (across != 0) {
    hero.direct = across;
    hero.swimtype = Pelto::SIDEWAYS;
  }
  if (down != 0) hero.swimtype = down < 0 ? Pelto::UPWARDS : Pelto::DOWNWARDS;
  hero.hspeed = across ? hero.hspeed + across * kPaddle : approach(hero.hspeed, 0, kGlide);
  hero.vspeed = down ? hero.vspeed + down * kPaddle : approach(hero.vspeed, 0, kGlide);
  if (down > 0 && on_floor(hero)) hero.vspeed = 0;

  leave_mount(hero, kFrogOffMount);
  limit_speed(hero);
}

// One axis of the frog's swimming.
double paddle(const Pelto& hero, double speed, int way) {
  if (way == 0) return approach(speed, 0, kPaddle);
  if (more(hero.frame, 1) && less(hero.frame, 1.5)) sound_swim().restart();
  return speed + way * kPaddle;
}

void swim_as_frog(Pelto& hero) {
  hero.gravity = 0;
  hero.hspeedmax = run_held() ? kFrogFastLimit : kFrogLimit;

  int across = direction_held();
  if (across != 0) {
    hero.direct = across;
    hero.swimtype = Pelto::SIDEWAYS;
  }
  hero.hspeed = paddle(hero, hero.hspeed, across);

  int down = keys.held(global.arriba) ? -1 : keys.held(global.abajo) ? 1 : 0;
  if (down != 0 && same(hero.hspeed, 0))
    hero.swimtype = down < 0 ? Pelto::UPWARDS : Pelto::DOWNWARDS;
  hero.vspeed = paddle(hero, hero.vspeed, down);
  if (down > 0 && on_floor(hero)) hero.vspeed = 0;

  leave_mount(hero, kFrogOffMount);
  limit_speed(hero);
}

void stroke(Pelto& hero) {
  if (!keys.pressed(global.saltar) || hero.disablecontrols != Pelto::ENABLED) return;
  if (hero.state < Pelto::AIRBORNE)
    hero.vspeed = kFloorStroke;
  else if (more(hero.vspeed, 0))
    hero.vspeed = -(hero.vspeed + kSinkingStroke);
  else
    hero.vspeed += kStroke;
  hero.show_stroke();
  hero.state = Pelto::AIRBORNE;
  hero.isduck = hero.isduckhold = false;
  sound_swim().restart();
}

bool swim_across(Pelto& hero) {
  int way = direction_held();
  if (way == 0 || hero.disablecontrols != Pelto::ENABLED ||
      (hero.isduck && hero.state != Pelto::AIRBORNE))
    return false;
  hero.hspeed += way * kAcross;
  hero.direct = way;
  return true;
}

void swim_freely(Pelto& hero) {
  hero.vspeed =
      std::clamp<double>(hero.vspeed, -kRiseLimit, hero.new_swim ? kFastSinkLimit : kSinkLimit);
  stroke(hero);
  leave_mount(hero, kOffMount);
  if (!swim_across(hero)) hero.hspeed = approach(hero.hspeed, 0, kAcross);
  if (global.powerup != COSTUME) return;
  costume_tools(hero);
  if (keys.released(global.saltar_spin)) let_arrow_go(hero);
}

void swim_carrying(Pelto& hero) {
  hero.vspeed = std::clamp<double>(hero.vspeed - kFloat, -kFloatLimit, kFloatLimit);
  if (hero.disablecontrols == Pelto::ENABLED && keys.held(global.abajo)) {
    if (keys.pressed(global.abajo)) sound_swim().restart();
    if (global.apariencia == KAVRA)
      hero.vspeed = on_floor(hero) ? 0 : kFloatLimit;
    else if (less(hero.vspeed, 0))
      hero.vspeed = -hero.vspeed + kSinkingStroke;
    else
      hero.vspeed += kDiveStroke;
  }
  if (!swim_across(hero)) hero.hspeed = approach(hero.hspeed, hero.direct * kWadeLimit, kAcross);
}

void leave_water(Pelto& hero) {
  if (!is_over_water(hero)) return;
  const Instance* water = liquid();
  hero.isswim = false;
  if (!water->box().touches(hero.box().moved(0, 16))) return;
  if (more(hero.vspeed, 0)) splash(hero.x);
  if (jump_held()) {
    hero.vspeed = kLeap;
    hero.jumpnow = Pelto::RISING;
    splash(hero.x);
  }
}

}  // namespace

bool is_over_water(const Hero& hero) {
  return swimming_water() && liquid() && at_most(hero.y + 16, liquid()->y - 4);
}

void Pelto::show_stroke() {
  Sprite pose = global.powerup == COSTUME && arrow > 0 ? kest_arrow_swim(arrow) : peltoswim();
  if (!pose || sprite == pose) return;
  sprite = pose;
  frame = 0;
}

void Pelto::swim_physics() {
  find_floor(*this);
  if (gone()) return;
  if (global.powerup == FROG) {
    swim_as_frog(*this);
  } else if (global.powerup == PENGUIN) {
    swim_as_penguin(*this);
  } else {
    if (holding == CARRYING)
      swim_carrying(*this);
    else
      swim_freely(*this);
    double limit = state == AIRBORNE ? kAcrossLimit : kWadeLimit;
    hspeed = std::clamp<double>(hspeed, -limit, limit);
  }
  grab_vine(*this);
  leave_water(*this);
  if (global.drovi != SHOE) stompstyle = false;
}

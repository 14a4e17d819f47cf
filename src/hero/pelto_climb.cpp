#include <algorithm>

#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

namespace {

constexpr double kClimb = 1, kFastClimb = 1.5, kSpeedUp = 0.15;
constexpr double kJump = -3.75, kWaterJump = -1.8;
constexpr double kNextVine = 16, kGrip = 18;  // where the next one is felt for

double climb_speed() { return run_key_held() ? kFastClimb : kClimb; }

bool holds_on(const Pelto& hero) { return hero.touching<Climb>(hero.box()); }
bool vine_at_top(const Pelto& hero) {
  Box box = hero.box();
  return hero.touching<Climb>({box.left, box.top, box.right, box.top});
}

void jump_off(Pelto& hero) {
  if (!keys.pressed(global.saltar) && !keys.pressed(global.saltar_spin)) return;
  hero.vspeed = hero.isswim ? kWaterJump : kJump;
  hero.jumpnow = Pelto::RISING;
  hero.state = Pelto::AIRBORNE;
  sound_jump().play();
}

void step_off(Pelto& hero) {
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
}

// He hangs beside the vine, on the side he looks away from: a key first swings him to its own side,
// then over to the next vine.
void swing(Pelto& hero, int way) {
  double x = hero.x + way * kNextVine, y = hero.y + kGrip;
  Box there = {x, y, x, y};
  const Instance* next = world.touching(kind<Climb>, there, Exactly::box, &hero);
  bool crosses = hero.direct != way && next != nullptr && !touching_any(hero, kSolids, there) &&
                 !world.touching(gate_against(way), there, Exactly::box, &hero) &&
                 has_room_at(hero, next->x + 8);
  if (crosses) hero.x = next->x + 8;
  hero.direct = crosses ? way : -way;
}

void climb_on_side(Pelto& hero) {
  hero.jumpnow = Pelto::GROUNDED;
  if (keys.pressed(global.derecha))
    swing(hero, 1);
  else if (keys.pressed(global.izquierda))
    swing(hero, -1);

  int down = climb_held();
  hero.vspeed = down * climb_speed();
  if (down < 0 && !vine_at_top(hero)) hero.vspeed = 0;
  if (down > 0 && floor_under(hero, kFloors, under_feet(hero))) step_off(hero);

  jump_off(hero);
  if (holds_on(hero)) return;
  if (less(hero.vspeed, 0))
    hero.vspeed = 0;
  else
    hero.state = Pelto::AIRBORNE;
}

void climb_in_front(Pelto& hero) {
  double limit = climb_speed();
  int way = direction_held();
  if (way != 0) hero.direct = way;
  hero.hspeed = way == 0 ? 0 : std::clamp(hero.hspeed + way * kSpeedUp, -limit, limit);

  int down = climb_held();
  if (down == 0) {
    hero.vspeed = 0;
  } else if (down > 0) {
    hero.vspeed = std::min(hero.vspeed + kSpeedUp, limit);
    if (floor_under(hero, families<Solidtop>, under_feet(hero))) step_off(hero);
  } else {
    Box box = hero.box();
    bool ceiling = hero.touching<Solid>({box.left, box.top - 1, box.right, box.top - 1});
    if (!ceiling) hero.vspeed = vine_at_top(hero) ? std::max(hero.vspeed - kSpeedUp, -limit) : 0;
  }

  jump_off(hero);
  if (!holds_on(hero)) hero.state = Pelto::AIRBORNE;
}

}  // namespace

void Pelto::climb_physics() {
  if (disablecontrols != ENABLED) {
    hspeed = vspeed = 0;
  } else if (global.apariencia == ORVO) {
    climb_on_side(*this);
  } else {
    climb_in_front(*this);
  }
}

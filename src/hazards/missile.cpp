#include "hazards/missile.h"

#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kFades = 360, kLasts = 480, kFlicker = 7;  // frames
constexpr double kOutside = 128;                         // px

}  // namespace

void Missile::fade_late() {
  alarm[0] = kFades;
  alarm[1] = kLasts;
}

void Missile::alarm0() {
  visible = !visible;
  alarm[0] = kFlicker;
}

void Missile::step() {
  if (is_lost()) remove(*this);
}

bool Missile::is_lost() const { return !world.view().grown(kOutside).touches({x, y, x, y}); }

void Missile::spin(double degrees) { angle -= degrees * sign(hspeed); }

void Missile::touch_hero(Hero& hero) { hero.take_hit(); }

#include "bosses/kavra_vorgo_fire.h"

#include "core/level/levelmanager.h"
#include "hero/pelto.h"

namespace {

constexpr double kAnimation = 0.5, kSpeed = 0.6, kHeroMiddle = 16;

}  // namespace

void Slow_flame::create() {
  Vorgo_fire::create();
  frame_speed = kAnimation;
}

void Slow_flame::fly(double degrees) { set_motion(kSpeed, degrees); }

void Slow_flame::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x, y, {.angle = direction()});
}

void KAVRA_vorgo_fire::create() {
  Slow_flame::create();
  if (const auto* hero = first<Pelto>())
    move_towards(hero->x, hero->y + kHeroMiddle, kSpeed);
  else if (const Levelmanager* manager = level())
    move_towards(manager->x, manager->y, kSpeed);
}

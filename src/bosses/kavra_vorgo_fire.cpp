#include "bosses/kavra_vorgo_fire.h"

namespace {

constexpr double kAnimation = 0.5, kSpeed = 0.6;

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
  fly_at_hero(kSpeed);
}

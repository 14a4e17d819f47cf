#include "enemies/regular/spiny_thrown.h"

#include "core/words/styles.h"
#include "enemies/walkers/spiny.h"
#include "engine/world/reals.h"

namespace {
constexpr double kTumble = 0.1;
constexpr double kGravity = 0.15, kRisingGravity = 0.3;
constexpr double kFastRise = -2.2;
}  // namespace

void Spiny_thrown::create() {
  stomp = SPIKED;
  sprite = in_style<"spiny_ball">();
  frame_speed = kTumble;
}

void Spiny_thrown::step() {
  Enemyparent::step();
  if (gone()) return;
  if (!stands()) {
    gravity = less(vspeed, kFastRise) ? kRisingGravity : kGravity;
    return;
  }
  auto& spiny = make<Spiny>(x, y);
  spiny.direct = direct;
  spiny.thrower = thrower;
  remove(*this);
}

#include "core/remains/enemy_multidead.h"

#include "core/remains/enemy_dead.h"
#include "engine/world/reals.h"

namespace {
constexpr int kFramesBetween = 3;
}

void Enemy_multidead::create() {
  frame_speed = 0;
  alarm[0] = kFramesBetween;
}

void Enemy_multidead::alarm0() {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.direct = direct;
  corpse.vspeed = spd;
  if (--count <= 0) return remove(*this);
  alarm[0] = kFramesBetween;
}

void Enemy_multidead::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y) + 1, {.xscale = double(direct)});
}

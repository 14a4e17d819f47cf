#include "hazards/bone.h"

#include "core/parents/surroundings.h"
#include "engine/world/reals.h"

namespace {

constexpr double kDiveDepth = 14;  // px under the surface
constexpr double kSpin = 8, kWaterSpin = 4;
constexpr double kInFront = -7, kFrozenDepth = -5;  // while the hero changes form

}  // namespace

void Bone::create() {
  sprite = spr<"spr_bone">;
  frame_speed = 0;
  depth = kInFront;
  fade_late();
}

void Bone::step() {
  Missile::step();
  spin(is_swum(y, kDiveDepth) ? kWaterSpin : kSpin);
  depth = exists<Pelto_transform2>() ? kFrozenDepth : kInFront;
}

void Bone::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y, {.angle = angle}); }

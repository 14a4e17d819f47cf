#include "items/pickups/flower.h"

#include "core/words/styles.h"

namespace {

constexpr double kFriction = 0.2, kSuperflowerFriction = 0.1;
constexpr double kSuperflowerAnimation = 0.05;

}  // namespace

void Fireflower::create() {
  Powerupparent::create();
  sprite = in_style<"fireflower">();
  frame_speed = by_style(0.0, 0.0, 0.15, 0.25);
}

void Fireflower::step() {
  Powerupparent::step();
  stop_by(kFriction);
}

void Superflower::create() {
  Powerupparent::create();
  sprite = spr<"spr_ORVO_superflower">;
  frame_speed = kSuperflowerAnimation;
}

void Superflower::step() {
  Powerupparent::step();
  stop_by(kSuperflowerFriction);
}

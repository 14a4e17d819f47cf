#include "items/pickups/flower.h"

#include "core/level/levelmanager.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"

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
  if (!gone() && !wings && stands()) hspeed = approach(hspeed, 0, kFriction);
}

void Superflower::create() {
  Powerupparent::create();
  sprite = spr<"spr_ORVO_superflower">;
  frame_speed = kSuperflowerAnimation;
}

void Superflower::step() {
  Powerupparent::step();
  if (!gone() && !wings && stands()) hspeed = approach(hspeed, 0, kSuperflowerFriction);
}

void Superflower::transform() {
  Powerupparent::transform();
  if (Levelmanager* manager = level()) manager->mchange = SUPERBALL_MUSIC;
  global.ef_repeat = true;
}

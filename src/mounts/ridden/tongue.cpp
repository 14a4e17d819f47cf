#include "mounts/ridden/tongue.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "items/pickups/coin.h"
#include "mounts/ridden/drovi2.h"
#include "mounts/ridden/mouthfuls.h"

namespace {

constexpr int kSegments = 4;
constexpr double kSegment = 8, kLongest = kSegments * kSegment, kStep = 4;
constexpr int kHolds = 8, kMouthShuts = 5;         // frames
constexpr double kLowMouth = 19, kHighMouth = 13;  // px before the anteater's place
constexpr double kLow = 4, kHigh = -7;             // and below it
constexpr double kDepth = -7;                      // behind his head
constexpr int kInedible = 2;

}  // namespace

void Tongue::create() {
  sprite = spr<"spr_tongue">;
  frame_speed = 0;
  depth = kDepth;
}

void Tongue::end_step() {
  auto* anteater = first<Drovi2>();
  if (anteater == nullptr || !exists<Pelto>()) {
    if (anteater != nullptr) anteater->licking = false;
    return remove(*this);
  }
  const bool low = anteater->locked == Drovi2::ON_THE_GROUND;
  direct_ = anteater->direct;
  root_ = anteater->x + (low ? kLowMouth : kHighMouth) * direct_;
  const double tip = nearest(root_ + reach_ * direct_);
  x = direct_ > 0 ? tip : tip - kSegment;  // boxes are never mirrored
  y = anteater->y + (low ? kLow : kHigh);

  if (ready == STRETCHES) {
    if (reach_ == kLongest) return hold();
    reach_ += kStep;
  } else if (ready == RETURNS) {
    if (reach_ == 0) return feed(*anteater);
    reach_ -= kStep;
  }
}

void Tongue::hold() {
  ready = HOLDS;
  alarm[0] = kHolds;
}

void Tongue::feed(Drovi2& anteater) {
  anteater.alarm[Drovi2::SHUT] = kMouthShuts;
  if (hunger && !anteater.full()) anteater.swallow();
  remove(*this);
}

// --- What it meets ---------------------------------------------------------------------------

void Tongue::contacts(Contacts<Tongue> on) {
  on.touch<Enemyparent>(&Tongue::taste);
  on.touch<Holdparent>(&Tongue::taste);
  on.touch<Powerupparent>(&Tongue::taste);
  on.touch<Spring_land>(&Tongue::taste);
  on.touch<Spike_ball>(&Tongue::taste);
  on.touch<Coin10>(&Tongue::taste);
  on.touch<Grunhammer>(&Tongue::taste);
  on.touch<Bone>(&Tongue::taste);
  on.touch<Plantfire>(&Tongue::taste);
  on.touch<Vorgo_fire>(&Tongue::taste);
  on.touch<Vorgo_fire_down>(&Tongue::taste);
}

void Tongue::taste(Instance& thing) {
  const Bite& bite = bite_of(thing);
  auto* anteater = first<Drovi2>();
  if (anteater == nullptr || hunger || bite.caught == Bite::NEVER ||
      (bite.caught == Bite::STRETCHING && ready != STRETCHES))
    return;
  hold();
  if (thing.is<Enemyparent>() && static_cast<Enemyparent&>(thing).edible == kInedible) return;
  hunger = true;
  keep(thing);
  if (bite.mouth != nullptr) {
    anteater->mouthholder = bite.mouth(thing);
    if (anteater->full()) anteater->mouthsprite = bite.look ? bite.look : thing.sprite.get();
  }
  if (thing.is<Coin10>()) static_cast<Coin10&>(thing).collect();
  remove(thing);
}

void Tongue::keep(const Instance& thing) {
  foodsprite_ = thing.sprite;
  foodindex_ = thing.frame;
  foodx_ = thing.x - thing.box().xcentre();
  foody_ = thing.y - thing.box().ycentre();
  if (thing.is<Enemyparent>()) direct_sprite_ = static_cast<const Enemyparent&>(thing).direct;
  if (thing.is<Holdparent>()) direct_sprite_ = static_cast<const Holdparent&>(thing).direct;
}

void Tongue::draw(Canvas& canvas) {
  const Look look{.xscale = double(direct_)};
  for (int i = 0; i < kSegments; ++i)
    canvas.sprite(sprite, 1, root_ + std::min(reach_, kSegment * i) * direct_, y, look);
  const double tip = direct_ > 0 ? x : x + kSegment;
  canvas.sprite(sprite, 0, tip, y, look);
  if (foodsprite_)
    canvas.sprite(foodsprite_, foodindex_, tip + foodx_, y + foody_,
                  {.xscale = double(direct_sprite_)});
}

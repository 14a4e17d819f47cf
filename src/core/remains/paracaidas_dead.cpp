#include "core/remains/paracaidas_dead.h"

#include <algorithm>

#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {
constexpr double kPop = -2.2, kGravity = 0.3, kCap = 4;
}

void Paracaidas_dead::create() {
  sprite = spr<"spr_paracaidas">;
  frame = global.apariencia;
  frame_speed = 0;
  vspeed = kPop;
}

void Paracaidas_dead::step() {
  gravity = kGravity;
  vspeed = std::min<double>(vspeed, kCap);
  if (more(y, world.view().top + World::kViewHeight)) remove(*this);
}

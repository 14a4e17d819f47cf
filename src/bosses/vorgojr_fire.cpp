#include "bosses/vorgojr_fire.h"

#include <algorithm>

#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {

constexpr double kSpeed = 1, kSeed = 0.1;
constexpr double kGrowth = 0.03, kSize = 0.8, kTurn = 15;  // degrees
constexpr double kKavraGrowth = 0.05, kKavraSize = 1, kAnimation = 0.5;

}  // namespace

void Growing_flame::create() {
  Vorgo_fire::create();
  xscale = yscale = kSeed;
  fly_at_hero(kSpeed);
}

void Growing_flame::grow(double by, double most) { xscale = yscale = std::min(xscale + by, most); }

void Growing_flame::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = xscale, .yscale = yscale, .angle = angle});
}

void Vorgojr_fire::create() {
  Growing_flame::create();
  sprite = spr<"spr_vorgojr_fireball">;
  frame = global.apariencia;
  frame_speed = 0;
}

void Vorgojr_fire::step() {
  angle -= kTurn * sign(hspeed);
  grow(kGrowth, kSize);
}

void KAVRA_vorgojr_fire::create() {
  Growing_flame::create();
  frame_speed = kAnimation;
  angle = direction();
}

void KAVRA_vorgojr_fire::step() { grow(kKavraGrowth, kKavraSize); }

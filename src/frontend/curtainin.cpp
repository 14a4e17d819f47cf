#include "frontend/curtainin.h"

#include "engine/world/world.h"

namespace {

constexpr double kOverLevel = -14.5;  // depth: below the displays
constexpr int kWait = 15;             // frames
constexpr double kGrowth = 6, kWidest = 300;
constexpr int kCorners = 64;

}  // namespace

Curtainin::Curtainin() : dark_(World::kViewWidth, World::kViewHeight, 2) {}

void Curtainin::create() {
  depth = kOverLevel;
  dark_.circle_precision(kCorners);
  alarm[0] = kWait;
}

void Curtainin::step() {
  if (listo) scale += kGrowth;
  if (scale > kWidest) remove(*this);
}

void Curtainin::draw(Canvas& canvas) {
  const Box view = world.view();
  dark_.blend = Blend::normal;
  dark_.clear(kBlack);
  dark_.blend = Blend::cut;
  dark_.circle(x - view.left, y - view.top, scale, kBlack);
  canvas.image(dark_, view.left, view.top, 1 / dark_.density());
}

#include "frontend/transitions.h"

#include "core/program/persistent.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "engine/world/world.h"

namespace {

constexpr double kOverLevel = -14.5;  // depth: below the displays
constexpr int kWait = 15;             // frames
constexpr double kGrowth = 6, kWidest = 300, kShrinking = 6.25;
constexpr int kCorners = 64;

constexpr double kPassing = 0.04;  // of the whole, in each frame

constexpr double kOverMenus = kWindowDepth - 100;
constexpr double kBandSpeed = 15, kBeyond = World::kViewWidth + 50;

}  // namespace

// --- Irises ----------------------------------------------------------------------------------

Iris::Iris() : dark_(World::kViewWidth, World::kViewHeight, 2) {}

void Iris::create() {
  depth = kOverLevel;
  dark_.circle_precision(kCorners);
}

void Iris::draw(Canvas& canvas) {
  const Box view = world.view();
  dark_.blend = Blend::normal;
  dark_.clear(kBlack);
  dark_.blend = Blend::cut;
  dark_.circle(x - view.left, y - view.top, scale, kBlack);
  canvas.image(dark_, view.left, view.top, 1 / dark_.density());
}

void Curtainin::create() {
  Iris::create();
  alarm[0] = kWait;
}

void Curtainin::step() {
  if (listo) scale += kGrowth;
  if (scale > kWidest) remove(*this);
}

void Curtainout::create() {
  Iris::create();
  scale = kWidest;
}

void Curtainout::step() {
  scale -= kShrinking;
  if (less(scale, 0) && !exists<Fadein>()) make<Fadein>(0, 0).target = target;
}

// --- Moments ---------------------------------------------------------------------------------

void Fadein::end_step() {
  alpha += kPassing;
  if (!more(alpha, 1)) return;
  remove(*this);
  init_globals();
  world.enter(*target);
}

void Fadeout::end_step() {
  alpha -= kPassing;
  if (less(alpha, 0)) remove(*this);
}

// --- The band --------------------------------------------------------------------------------

void sidefade(const Room& goal) { make<Sidefade>(0, 0).goal = &goal; }

void Sidefade::create() {
  persistent = true;
  depth = kOverMenus;
}

void Sidefade::step() {
  right += kBandSpeed;
  if (stagetwo) left += kBandSpeed;
  if (left > kBeyond) return remove(*this);
  if (stagetwo || right <= kBeyond) return;
  stagetwo = true;
  layer = Layer::desk;  // one may press what is to be seen again
  world.enter(*goal);
}

// It covers the change itself, so the controller need not.
void Sidefade::room_start() {
  if (left > 0) return;
  auto& controller = *first<Persistent>();
  controller.alarm[Persistent::DARKEST] = controller.alarm[Persistent::LEVEL_STOPS] = 0;
  controller.alarm0();
  controller.done = 1;
}

void Sidefade::paint(Canvas& canvas) {
  canvas.rectangle({left, 0, right, World::kViewHeight}, kBlack);
}

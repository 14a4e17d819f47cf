#include "ui/foldout.h"

#include "engine/outside/input.h"
#include "engine/world/reals.h"

namespace {

constexpr double kUnfoldSpeed = 0.4, kFoldSpeed = -0.5;
constexpr double kCrossTop = 41, kCrossSize = 10;

}  // namespace

void Foldout::create() {
  depth = kPanelDepth;
  frame_speed = kUnfoldSpeed;
  place_at(0, 0);
}

void Foldout::animation_end() {
  if (state_ != unfolding) return;
  state_ = open;
  frame = sprite->frames() - 1;
  frame_speed = 0;
  lay_out();
}

void Foldout::begin_step() {
  Sheet::begin_step();
  if (state_ == folding && at_most(frame, 0)) remove(*this);
}

bool Foldout::on_cross() const {
  const double dx = mouse.screen_x - cross_x(), dy = mouse.screen_y - kCrossTop;
  return stands_open() && in_reach(this) && dx >= 0 && dx < kCrossSize && dy >= 0 &&
         dy < kCrossSize;
}

void Foldout::step() {
  if (!on_cross() || !mouse.pressed(Mouse::left)) return;
  close_sound().play();
  close_panel();
}

void Foldout::close_panel() {
  if (state_ == folding) return;
  state_ = folding;
  frame_speed = kFoldSpeed;
  clear();
  closed();
}

void Foldout::paint(Canvas& canvas) {
  Sheet::paint(canvas);
  if (stands_open()) canvas.sprite(spr<"spr_panel_cross">, on_cross(), cross_x(), kCrossTop);
}

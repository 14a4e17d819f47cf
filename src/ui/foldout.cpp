#include "ui/foldout.h"

#include "engine/world/reals.h"

namespace {

constexpr double kUnfoldSpeed = 0.4, kFoldSpeed = -0.5;
constexpr double kCrossTop = 41;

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
  add<Panel_cross>(cross_x(), kCrossTop);
}

void Foldout::begin_step() {
  Sheet::begin_step();
  if (state_ == folding && at_most(frame, 0)) remove(*this);
}

void Foldout::close_panel() {
  if (state_ == folding) return;
  state_ = folding;
  frame_speed = kFoldSpeed;
  clear();
  closed();
}

// --- The cross -------------------------------------------------------------------------------

void Panel_cross::create() {
  sprite = spr<"spr_panel_cross">;
  wakes = leads_back = true;
  by_enter = ELSE;
}

void Panel_cross::press() {
  auto& panel = dynamic_cast<Foldout&>(*sheet);
  panel.close_sound().play();
  panel.close_panel();
}

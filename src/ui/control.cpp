#include "ui/control.h"

#include "core/words/helpers.h"
#include "engine/outside/input.h"
#include "ui/sheet.h"

namespace {

constexpr double kMarkSpeed = 0.3;
constexpr double kSink = 1;  // px while it is held down
constexpr Colour kHeld = rgb(0xd8d0e4), kGrey = rgb(0xb8b4c8);
constexpr double kGreyAlpha = 0.8;

}  // namespace

Control::Control() : born_(world.clock()) {}

bool Control::is_new() const { return born_ == world.clock(); }

void Control::wait(int frames) { ready_at_ = world.clock() + frames; }

void Control::be_cross() {
  sprite = spr<"spr_close">;
  wakes = leads_back = true;
}

bool Control::is_ready() const { return world.clock() >= ready_at_; }

bool Control::listens() const { return !disabled && is_ready() && in_reach(sheet.get()); }

void Control::mouse_enter() { over_ = true; }
void Control::mouse_leave() { over_ = false; }

void Control::mouse_press() {
  if (!listens()) {
    refuse();
    return;
  }
  press();
  held_ = true;
}

void Control::step() {
  const bool hovered = over_ && can_hover();
  if (hovered && !effect_hover) hover_sound().restart();
  effect_hover = hovered;
  held_ = held_ && mouse.held(Mouse::left);
}

Look Control::look() const {
  if (disabled) return {.colour = kGrey, .alpha = kGreyAlpha};
  return {.colour = held_ ? kHeld : kWhite};
}

void Control::paint_face(Canvas& canvas) {
  canvas.sprite(sprite, wakes ? effect_hover : frame, shown_x(), shown_y(), look());
}

void Control::paint(Canvas& canvas) {
  if (held_) canvas.ycorner -= kSink;
  paint_face(canvas);
  if (effect_hover) draw_marks(canvas);
  if (held_) canvas.ycorner += kSink;
}

void Control::draw_marks(Canvas& canvas, double inset) {
  anim += kMarkSpeed;
  anim_hover(canvas, *this, shown_x() - sprite->xorigin(), shown_y() - sprite->yorigin(), anim,
             inset);
}

Control* marked_control() {
  for (Instance* thing : world.around(world.view()))
    if (auto* control = dynamic_cast<Control*>(thing); control && control->effect_hover)
      return control;
  return nullptr;
}

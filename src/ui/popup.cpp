#include "ui/popup.h"

#include "engine/world/reals.h"

double Popup::scale() const { return growth().from + anim_; }

void Popup::end_step() {
  if (can_anim2) {
    clear();
    anim_ -= growth().back;
    if (at_most(anim_, 0)) remove(*this);
  } else if (can_anim) {
    if (at_least(scale(), 1))
      open_at_once();
    else
      anim_ += growth().step;
  }
}

void Popup::open_at_once() {
  can_anim = false;
  anim_ = 1 - growth().from;
  lay_out();
}

void Popup::paint(Canvas& canvas) {
  canvas.sprite(sprite, frame, shown_x(), shown_y(), {.xscale = scale(), .yscale = scale()});
}

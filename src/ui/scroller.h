#pragma once
#include "ui/control.h"

// The bar beside a list. Its knob is dragged, or turned by the wheel; `global.scroll_perc` tells
// how far the list has moved, from 0 to 1. What stands in the list moves by its `shift()`.
class Scroller : public Control {
 public:
  Scroller() { counts_each = true; }
  static constexpr double kLength = 150;

  void step() override;
  bool listens() const override { return is_needed() && Control::listens(); }
  bool takes_presses() const override { return is_needed(); }

  double button_y = 0;       // the knob, from 0 to kLength
  void scroll_to(double y);  // so far from the list's top, in pixels
  void slide(double y);      // so much farther

 protected:
  // How far the list can move, in pixels, and one row of it: a notch of the wheel passes no more.
  virtual double travel() const { return kLength; }
  virtual double row() const { return kLength; }
  virtual bool is_needed() const { return true; }  // the list is longer than what shows of it
  void press() override { active_ = true; }
  void paint_face(Canvas& canvas) override;

 private:
  bool active_ = false;  // it is dragged
};

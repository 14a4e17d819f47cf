#pragma once
#include "ui/sheet.h"

// Grows from a smaller scale, lays out its controls at full size, and shrinks away once it is told
// to close. Its own place is the point from which it grows.
class Popup : public Sheet {
 public:
  void end_step() override;

  bool can_anim = true;    // it grows
  bool can_anim2 = false;  // it closes; anybody may set this
  bool stands_open() const { return !can_anim && !can_anim2; }
  bool closing() const override { return can_anim2; }
  void open_at_once();

 protected:
  struct Growth {
    double from, step, back;  // scales; `back` is lost in each frame while it closes
  };
  virtual Growth growth() const = 0;
  virtual void lay_out() = 0;
  void paint(Canvas& canvas) override;
  double scale() const;

 private:
  double anim_ = 0;  // what it has grown so far
};

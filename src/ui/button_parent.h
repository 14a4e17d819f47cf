#pragma once
#include <string>

#include "ui/control.h"

// A menu's button with a label on it.
class Button_parent : public Kind<Button_parent, Instance, Control> {
 public:
  bool can_hover() const override { return time == 0 && Control::can_hover(); }

  std::string text = "Aceptar";
  Colour c_button = kInkRed;  // of the label
  double posy = 3;            // of the label, below the button's top
  int time = 0;               // seconds until it can be pressed again

  static constexpr Colour kInkRed = rgb(0x590f10), kInkGrey = rgb(0x6e777e);

 protected:
  void paint_face(Canvas& canvas) override;
};

#pragma once
#include <string>

#include "ui/control.h"

// A menu's button with a label on it.
class Button_parent : public Kind<Button_parent, Instance, Control> {
 public:
  std::string text = "Aceptar";
  Colour c_button = kInkRed;  // of the label
  double posy = 3;            // of the label, below the button's top

  static constexpr Colour kInkRed = rgb(0x590f10), kInkGrey = rgb(0x2c2438);

 protected:
  void paint_face(Canvas& canvas) override;
};

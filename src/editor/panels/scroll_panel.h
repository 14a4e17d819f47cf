#pragma once
#include "editor/panels/panelparent.h"
#include "ui/button_parent.h"

// Whether the level scrolls by itself, and how fast.
class Autoavance : public Kind<Autoavance, Panelparent> {
 public:
  void create() override;

 protected:
  void lay_out() override;
  double cross_x() const override { return 202; }
};

class Button_autoavance : public Kind<Button_autoavance, Button_parent> {
 public:
  void create() override;
  int value = 0;  // see Session::autoavance

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  double index_ = 0;  // the frame of its sign, which moves while this one is chosen
};

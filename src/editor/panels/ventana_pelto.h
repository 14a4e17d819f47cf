#pragma once
#include "editor/panels/thing_window.h"

// Opens over the hero's mark: how he starts a test run.
class Ventana_pelto : public Kind<Ventana_pelto, Instance, Thing_window> {
 public:
  void show(Instance& mark);

 protected:
  Growth growth() const override { return {0.8, 0.08, 0.1}; }
  void lay_out() override;
};

// One of the style's forms, or the star, which goes with any of them.
class Window_pelto_button : public Kind<Window_pelto_button, Instance, Thing_button> {
 public:
  int type_powerup = 0;  // the form, see Editing::powerup_editor; 0 the star
  int s_index = 0;       // its icon

 protected:
  void press() override;
  void paint_sign(Canvas& canvas, double left, double top) override;
};

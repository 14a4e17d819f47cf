#pragma once
#include "editor/panels/panelparent.h"
#include "ui/control.h"

// Where the level lies, and whether it is day or night there.
class Bg_selection : public Kind<Bg_selection, Panelparent> {
 public:
  void create() override;

 protected:
  void lay_out() override;
  double cross_x() const override { return 202; }
};

// A theme.
class Bg1 : public Kind<Bg1, Instance, Control> {
 public:
  void create() override;
  void step() override;
  int value = 0;  // its place on the panel

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

class Night_change : public Kind<Night_change, Instance, Control> {
 public:
  void create() override;
  void step() override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// The backdrop, liquid and music of the theme, style and time of day that were just chosen.
void redress_level();
void change_night();

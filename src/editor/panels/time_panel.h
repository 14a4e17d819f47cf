#pragma once
#include "editor/panels/panelparent.h"
#include "ui/control.h"

// How long the hero may take.
class Time : public Kind<Time, Panelparent> {
 public:
  void create() override;

 protected:
  void lay_out() override;
  double cross_x() const override { return 162; }
  void paint(Canvas& canvas) override;

 private:
  double anim_ = 0;  // of the stopwatch
};

// More or less; goes on while it is held.
class Button_time : public Kind<Button_time, Instance, Control> {
 public:
  void create() override;
  void alarm0() override;
  void step() override;
  int way = 1;  // or -1

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  void change();
};

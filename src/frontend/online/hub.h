#pragma once
#include "ui/control.h"

// The way online. So far only the first of its four doors is open.
class Nm_control : public Kind<Nm_control, Instance, Pinned> {
 public:
  void create() override;

 protected:
  void paint(Canvas& canvas) override;
};

class Nm_button_big : public Kind<Nm_button_big, Instance, Control> {
 public:
  void create() override;
  std::string text = "Explorar Niveles";

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// The robot of the online screens hovers and turns, by so many degrees a frame.
void draw_robot(Canvas& canvas, double x, double y, double turn, double size = 1);

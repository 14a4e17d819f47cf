#pragma once
#include "ui/control.h"

struct Slide;

// A part of the editor's desk: one of the three panels, or what lies on it. It slides out of the
// view with its panel, and nothing can be placed below it.
class Parent_layout : public Kind<Parent_layout, Instance, Control> {
 public:
  Parent_layout() { depth = kDeskDepth; }
  enum Panel { TOP, LEFT, RIGHT } panel = TOP;
  void stand(Panel on, Sprite look, double x, double y);

  bool can_hover() const override { return false; }
  bool takes_presses() const override { return false; }
  Shift shift() const override;

 protected:
  const Slide& slide() const;
  void paint(Canvas& canvas) override;
};

// A button on it.
class Desk_button : public Parent_layout {
 public:
  bool listens() const override;
  bool can_hover() const override { return listens(); }
  bool takes_presses() const override { return !disabled; }
};

void lay_desk();  // all of it, in the editor's room

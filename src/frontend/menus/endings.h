#pragma once
#include "ui/control.h"

// The signs and screens that end something.

// No lives are left.
class Game_over : public Kind<Game_over, Instance> {
 public:
  void create() override;
  void animation_end() override;
  void alarm0() override;  // to the library
};

// Drops over the level when its time has run out.
class Timeup : public Kind<Timeup, Instance> {
 public:
  void create() override;
  void animation_end() override;
  void alarm0() override;  // falls
  void outside_view() override;
  void draw(Canvas& canvas) override;
};

// Leads out of a screen of menus.
class Button_back : public Kind<Button_back, Instance, Control> {
 public:
  void create() override;
  bool listens() const override { return visible && Control::listens(); }

 protected:
  void press() override;
};

#pragma once
#include "editor/panels/parent_layout.h"
#include "editor/panels/thing_window.h"

// Shows which liquid fills the level, holds how high, and opens what changes it.
class Card_bout : public Kind<Card_bout, Parent_layout, Desk_button> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_panel_izquierdo_move">; }
  void paint_face(Canvas& canvas) override;

 private:
  double beat_ = 0;
};

// Lies over the level while its liquid is changed.
class Water_level_control : public Kind<Water_level_control, Instance, Sheet> {
 public:
  void create() override;
  void removed() override;

 protected:
  void paint(Canvas& canvas) override;
};

class Bt_close_water : public Kind<Bt_close_water, Instance, Control> {
 public:
  void create() override { be_cross(), by_enter = ELSE; }

 protected:
  void press() override;
};

// One of the two lines with its knob. It is dragged from row to row, never past the other.
class Water_handle : public Control {
 public:
  Water_handle() { counts_each = true; }
  void begin_step() override;
  void step() override;
  bool drag = false;

 protected:
  void press() override;
  virtual void move_to(double row) = 0;
  virtual double line() const = 0;
  virtual void held_still() {}
  void paint_line(Canvas& canvas, Sprite dashes);

 private:
  int still_ = 0;  // frames that it is held without moving
};

// How high the liquid stands. Where it does not rise, both lines move together.
class Water_move : public Kind<Water_move, Instance, Water_handle> {
 public:
  void create() override;

 protected:
  void press() override;
  void move_to(double row) override;
  double line() const override;
  void paint_face(Canvas& canvas) override;

 private:
  bool with_limit_ = false;
};

// How high it rises. Held still, it opens the window for the speed.
class Water_move_limit : public Kind<Water_move_limit, Instance, Water_handle> {
 public:
  void create() override;

 protected:
  void move_to(double row) override;
  double line() const override;
  void held_still() override;
  void paint_face(Canvas& canvas) override;
};

class Ventana_water : public Kind<Ventana_water, Instance, Thing_window> {
 public:
  void show(Instance& handle);

 protected:
  Growth growth() const override { return {0.6, 0.08, 0.15}; }
  void lay_out() override;
};

class Button_speed_water : public Kind<Button_speed_water, Instance, Thing_button> {
 public:
  int index = 0;  // slow, faster, fast

 protected:
  void press() override;
  void paint_sign(Canvas& canvas, double left, double top) override;
};

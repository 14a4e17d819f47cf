#pragma once
#include "editor/panels/parent_layout.h"

// The tools at the view's right edge, and what they open.

class Menu_editor : public Kind<Menu_editor, Parent_layout, Desk_button> {
 public:
  void create() override;

 protected:
  void press() override;
};

// The same button in the library and the online screens.
class Menu_editor_ext : public Kind<Menu_editor_ext, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

// Opens the panel that saves and loads.
class Robot : public Kind<Robot, Parent_layout, Desk_button> {
 public:
  void create() override;
  bool listens() const override;  // also while that panel is open
  bool canpress = true;           // not while a level is being written

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// A placed thing that is dropped on it is gone.
class Takes_drops : public Desk_button {
 public:
  void begin_step() override;
  Shift shift() const override;
  bool would_take() const;  // what is carried, if the hand let go now

 private:
  bool stays_ = false;  // while its panel gives way to what may be dropped on it
};
bool is_over_bin();  // such a thing, over the eraser or the bin

class Erase : public Kind<Erase, Parent_layout, Takes_drops> {
 public:
  void create() override;
  void step() override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  int hops_ = 0;  // frames since it was switched on
};

// Shows more of the level.
class Dog : public Kind<Dog, Parent_layout, Desk_button> {
 public:
  void create() override;

 protected:
  void press() override;
};

// The bin. Held long enough, it clears the level away.
class Card_rocket : public Kind<Card_rocket, Parent_layout, Takes_drops> {
 public:
  void create() override;
  bool listens() const override;
  void step() override;
  void alarm0() override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  void stop_countdown();
  bool counter_draw_ = false;
  double counter_anim_ = 0;
};

// Goes back to the near view.
class Zoomclose : public Kind<Zoomclose, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

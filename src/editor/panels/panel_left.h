#pragma once
#include "editor/panels/parent_layout.h"

// The panel at the view's left edge: cards that show what the level is like, and open the panels
// that change it.
class Panel_left : public Kind<Panel_left, Parent_layout> {
 public:
  void create() override;
};

class Panelsparent : public Kind<Panelsparent, Parent_layout, Desk_button> {
 public:
  bool listens() const override;  // also while another panel is open
  bool can_hover() const override;

  bool active() const;  // its panel is open

 protected:
  virtual KindId opens() const = 0;
  void press() override;
  Sound hover_sound() const override { return snd<"snd_panel_izquierdo_move">; }
};

class Logo_game : public Kind<Logo_game, Panelsparent> {
 public:
  void create() override;

 protected:
  KindId opens() const override { return ::kind<Apariencia>; }
  void paint_face(Canvas& canvas) override;
};

class Card_bg : public Kind<Card_bg, Panelsparent> {
 public:
  void create() override;

 protected:
  KindId opens() const override { return ::kind<Bg_selection>; }
  void paint_face(Canvas& canvas) override;
};

class Card_autoavance : public Kind<Card_autoavance, Panelsparent> {
 public:
  void create() override;

 protected:
  KindId opens() const override { return ::kind<Autoavance>; }
  void paint_face(Canvas& canvas) override;
};

class Panel_time : public Kind<Panel_time, Panelsparent> {
 public:
  void create() override;

 protected:
  KindId opens() const override { return ::kind<Time>; }
  void paint_face(Canvas& canvas) override;
};

class Card_condiciones : public Kind<Card_condiciones, Panelsparent> {
 public:
  void create() override;

 protected:
  KindId opens() const override { return ::kind<Condiciones>; }
  void paint_face(Canvas& canvas) override;
};

// Mutes the level's music.
class Button_sdog : public Kind<Button_sdog, Parent_layout, Desk_button> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// Shows the way of the last test run.
class Button_trail : public Kind<Button_trail, Parent_layout, Desk_button> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

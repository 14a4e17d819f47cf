#pragma once
#include "editor/panels/parent_layout.h"
#include "ui/foldout.h"

// The panel at the view's left edge: cards that show what the level is like, and open the panels
// that change it.
class Panel_left : public Kind<Panel_left, Parent_layout> {
 public:
  void create() override;
};

// A card. It shows what the level has now; a press opens its panel.
class Panelsparent : public Kind<Panelsparent, Parent_layout, Desk_button> {
 public:
  bool listens() const override;  // also while another panel is open
  bool can_hover() const override;

  bool active() const;  // its panel is open

 protected:
  virtual KindId opens() const = 0;
  Foldout* panel() const;  // while it is there
  virtual void paint_sign(Canvas& canvas) = 0;
  void press() override;
  void paint_face(Canvas& canvas) override;
  Sound hover_sound() const override { return snd<"snd_panel_izquierdo_move">; }
};

template <class Card, class Panel>
class Opens : public Kind<Card, Panelsparent> {
 protected:
  KindId opens() const override { return ::kind<Panel>; }
};

class Logo_game : public Opens<Logo_game, Apariencia> {
 public:
  void create() override;

 protected:
  void paint_sign(Canvas& canvas) override;
};

class Card_bg : public Opens<Card_bg, Bg_selection> {
 public:
  void create() override;

 protected:
  void paint_sign(Canvas& canvas) override;
};

class Card_autoavance : public Opens<Card_autoavance, Autoavance> {
 public:
  void create() override;

 protected:
  void paint_sign(Canvas& canvas) override;
};

class Panel_time : public Opens<Panel_time, Time> {
 public:
  void create() override;

 protected:
  void paint_sign(Canvas& canvas) override;
};

class Card_condiciones : public Opens<Card_condiciones, Condiciones> {
 public:
  void create() override;

 protected:
  void paint_sign(Canvas& canvas) override;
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

#pragma once
#include "editor/panels/palette_pages.h"
#include "editor/panels/parent_layout.h"
#include "ui/popup.h"

// The button that opens the palette.
class Expand : public Kind<Expand, Parent_layout, Desk_button> {
 public:
  void create() override;
  void step() override;
  bool listens() const override;

 protected:
  void press() override;
  void refuse() override;
};

// All that can be placed, in rings of cards; a press on one brings it onto the bar.
class Panel_expand : public Kind<Panel_expand, Instance, Sheet> {
 public:
  void create() override;
  void removed() override;
  void step() override;  // the wheel turns its pages, too
  void turn(int by);
  int value() const;       // the page, from 0
  int image_selected = 0;  // the icon in the ring's middle

 protected:
  void paint(Canvas& canvas) override;

 private:
  void open_ring(bool grows);
};

class Panel_circle : public Kind<Panel_circle, Instance, Popup> {
 public:
  Panel_circle() { layer = Layer::desk; }
  void lay_out() override;

 protected:
  Growth growth() const override { return {0.6, 0.07, 0.1}; }
  void paint(Canvas& canvas) override;
};

class Card_circle : public Kind<Card_circle, Instance, Control> {
 public:
  void show(int place, const Offered& thing);
  void step() override;
  Box face() const override;  // its icon

 protected:
  void press() override;
  void refuse() override;
  Sound hover_sound() const override;
  void paint(Canvas& canvas) override;

 private:
  KindId obj_ = kNoKind;
  int value_ = 0, icon_ = 0;
};

class Next_before : public Kind<Next_before, Instance, Control> {
 public:
  void create() override;
  int way = 1;  // to the next page, or -1
  bool listens() const override { return takes_presses() && Control::listens(); }
  bool takes_presses() const override;  // there is such a page

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_change_arrow">; }
  void paint(Canvas& canvas) override;
};

class Button_close : public Kind<Button_close, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

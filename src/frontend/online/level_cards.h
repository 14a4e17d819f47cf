#pragma once
#include "frontend/online/online_level.h"
#include "ui/button_parent.h"
#include "ui/sheet.h"

// The levels that the browser lists, a card for each.

class Nm_card : public Kind<Nm_card, Instance, Control> {
 public:
  void create() override;
  void step() override;
  bool listens() const override;
  bool in_sight() const override;
  Shift shift() const override;

  OnlineLevel level;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;

 private:
  double wide_ = 1;  // it grows a little under the pointer
};

// All about one of them, and what one can do with it.
class Nm_card_expand : public Kind<Nm_card_expand, Instance, Sheet> {
 public:
  void create() override;
  void step() override;
  void removed() override;
  void show(const OnlineLevel& of);

  OnlineLevel level;

 protected:
  void paint(Canvas& canvas) override;

 private:
  bool likes() const;  // the card tells who liked it; else who did not
  bool on_code() const;
  void paint_boxes(Canvas& canvas) const;

  double height_;
  long opened_ = 0;
};

class Nm_card_close : public Kind<Nm_card_close, Instance, Control> {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void press() override;
};

// Leads the keys to the level's code, which copies itself wherever it is pressed.
class Nm_copy : public Kind<Nm_copy, Instance, Control> {
 public:
  void create() override;
};

// Nobody takes reports yet.
class Nm_report : public Kind<Nm_report, Instance, Button_parent> {
 public:
  void create() override;

 protected:
  void refuse() override { snd<"snd_wrong">.play(); }
};

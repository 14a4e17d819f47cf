#pragma once
#include "levelfiles/reader.h"
#include "ui/button_parent.h"
#include "ui/sheet.h"

inline constexpr Colour kMoonlight = rgb(0x98a4ec);  // on a theme's picture, by night

// All about one level of the library, and what one can do with it.
class Gb_level : public Kind<Gb_level, Instance, Sheet> {
 public:
  void create() override;
  bool is_own() const;  // the player made it

  std::optional<LevelLook> look;  // none: the file has gone meanwhile

 protected:
  void paint(Canvas& canvas) override;

 private:
  bool read();
};

// A button at its lower edge. What it does follows in a moment, when one has seen it go down.
class Gb_deed : public Button_parent {
 public:
  void create() override;
  bool listens() const override;

 protected:
  void paint_face(Canvas& canvas) override;
  void go_down(Sound sound);
  int icon = 0;  // of spr_gb_btn_icons

 private:
  bool pressed_ = false;
};

class Bt_gb_play : public Kind<Bt_gb_play, Instance, Gb_deed> {
 public:
  void create() override;
  void alarm0() override;

 protected:
  void press() override { go_down(snd<"snd_inventory">); }
};

class Bt_gb_edit : public Kind<Bt_gb_edit, Instance, Gb_deed> {
 public:
  void create() override;
  void alarm0() override;

 protected:
  void press() override { go_down(snd<"snd_aceptar">); }
};

// Pressed twice, it deletes the level.
class Bt_gb_delete : public Kind<Bt_gb_delete, Instance, Control> {
 public:
  void create() override;
  void alarm0() override { frame = 0; }

 protected:
  void press() override;
};

class Bt_gb_close : public Kind<Bt_gb_close, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

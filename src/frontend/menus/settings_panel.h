#pragma once
#include "ui/button_parent.h"
#include "ui/sheet.h"
#include "ui/steering.h"

// The player's settings, over whatever room he is in. Each change counts at once; the file is
// written when he closes the panel, and when the program ends.
class Settings_panel : public Kind<Settings_panel, Instance, Sheet> {
 public:
  void create() override;

 protected:
  void paint(Canvas& canvas) override;
};

class Button_settings_close : public Kind<Button_settings_close, Button_parent> {
 public:
  void create() override;

 protected:
  void press() override;
};

class Button_creditos : public Kind<Button_creditos, Instance, Button_parent> {
 public:
  void create() override;

 protected:
  void press() override;
};

// --- Switches --------------------------------------------------------------------------------

class Settings_toggle : public Control {
 public:
  Settings_toggle();

 protected:
  struct Setting {
    bool& value;
    const char *on = "Activado", *off = "Desactivado";
  };
  virtual Setting setting() const = 0;
  virtual void changed() {}
  void press() override;
  Sound hover_sound() const override { return snd<"snd_settings_move">; }
  void paint_face(Canvas& canvas) override;
};

class Btn_settings_hd : public Kind<Btn_settings_hd, Instance, Settings_toggle> {
 protected:
  Setting setting() const override;
  void changed() override;
};

class Button_settings_estrella : public Kind<Button_settings_estrella, Instance, Settings_toggle> {
 protected:
  Setting setting() const override;
};

class Button_settings_vexa : public Kind<Button_settings_vexa, Instance, Settings_toggle> {
 protected:
  Setting setting() const override;
  void changed() override;
};

class Button_settings_controls : public Kind<Button_settings_controls, Instance, Settings_toggle> {
 protected:
  Setting setting() const override;
};

// There is but one language.
class Button_settings_idioma : public Kind<Button_settings_idioma, Instance, Settings_toggle> {
 public:
  void create() override { disabled = true; }

 protected:
  Setting setting() const override;
};

class Selecting_fps : public Kind<Selecting_fps, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_settings_player_move">; }
};

class Selecting_full_screen : public Kind<Selecting_full_screen, Instance, Control> {
 public:
  void create() override;
  void step() override;

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_settings_player_move">; }
};

// --- Rows of tiles, one of which is chosen ---------------------------------------------------

class Settings_tile : public Control {
 public:
  Settings_tile();
  int value = 0;  // its place in the row

 protected:
  virtual bool chosen() const = 0;
  virtual void choose() = 0;
  virtual Sprite sign() const = 0;
  void press() override;
  Sound hover_sound() const override { return snd<"snd_settings_player_move">; }
  void paint_face(Canvas& canvas) override;
};

class Window_select : public Kind<Window_select, Instance, Settings_tile> {
 protected:
  bool chosen() const override;
  void choose() override;
  Sprite sign() const override { return spr<"spr_settings_display">; }
};

class Selecting_player : public Kind<Selecting_player, Instance, Settings_tile> {
 protected:
  bool chosen() const override;
  void choose() override;
  Sprite sign() const override { return spr<"spr_settings_player">; }
};

// --- The volume ------------------------------------------------------------------------------

class St_slider : public Kind<St_slider, Instance, Control>, public Turnable {
 public:
  void create() override;
  void step() override;
  void turn(int way) override;
  bool can_hover() const override { return steering().leads(); }  // the mouse takes its knob

 protected:
  void paint_face(Canvas& canvas) override;

 private:
  double knob_x() const;
  void apply_volume(double volume);
  bool grabbed_ = false;
};

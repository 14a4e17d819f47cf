#pragma once
#include "engine/world/world.h"
#include "frontend/icon_names.h"
#include "ui/control.h"
#include "ui/sheet.h"

// The way from one screen to another, over the editor and the lists of levels.
class Edit_menu : public Kind<Edit_menu, Instance, Sheet> {
 public:
  void create() override;

 protected:
  void paint(Canvas& canvas) override;
};

// A big button that leads to another screen; the title shows some of them too.
class Button_home : public Kind<Button_home, Instance, Control> {
 public:
  using Leads = menu_icon::HomeButton;
  using enum menu_icon::HomeButton;
  void create() override;
  void alarm0() override;  // there
  void show(Leads where);

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_button_home_move">; }
  void paint_face(Canvas& canvas) override;

 private:
  void go();
  Leads leads_ = EDITOR;
  bool pressed_ = false;  // it is the present screen's, or on the way
};

// The row of small buttons below them.
class Settings_button : public Kind<Settings_button, Instance, Control> {
 public:
  using Does = menu_icon::SmallButton;
  using enum menu_icon::SmallButton;
  void create() override;
  void show(Does what);

 protected:
  void press() override;
  Sound hover_sound() const override { return snd<"snd_menu_settings_button_move">; }

 private:
  Does does_ = SETTINGS;
};

class Button_paloma : public Kind<Button_paloma, Instance, Control> {
 public:
  void create() override;

 protected:
  Sound hover_sound() const override { return snd<"snd_paloma_move">; }
  void paint(Canvas& canvas) override { paint_face(canvas); }  // a bird is no button
};

class Button_close_menu : public Kind<Button_close_menu, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

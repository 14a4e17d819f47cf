#pragma once
#include "ui/control.h"
#include "ui/foldout.h"

// Saves the level on the desk, or opens another. The robot brings it.
class Panel_save_load : public Kind<Panel_save_load, Instance, Foldout> {
 public:
  void create() override;

 protected:
  void lay_out() override;
  double cross_x() const override { return 335; }
  Sound close_sound() const override { return snd<"snd_close_biblioteca">; }
};

// Leads to the window in which a new file gets its name, or to the library.
class Button_save_load : public Kind<Button_save_load, Instance, Control> {
 public:
  bool loads = false;

 protected:
  void press() override;
  void paint_face(Canvas& canvas) override;
};

// Writes over the file from which the level came.
class Button_save_changes : public Kind<Button_save_changes, Instance, Control> {
 public:
  void create() override;

 protected:
  void press() override;
};

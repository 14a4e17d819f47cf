#pragma once
#include "engine/sound/sound.h"
#include "ui/button_parent.h"
#include "ui/sheet.h"

// The level stands still behind it. It goes on, begins anew or is left.
class Menu_pausa : public Kind<Menu_pausa, Instance, Sheet> {
 public:
  void create() override;
  void removed() override;

  void resume();
  void restart_level();
  void quit_level();

 protected:
  void paint(Canvas& canvas) override;

 private:
  Silence silence_;  // over the level
};

class Pausa_button : public Kind<Pausa_button, Button_parent> {
 public:
  enum Does { RESUME, RESTART, QUIT };
  void create() override;
  void show(Does what);
  void alarm1() override;  // does it
  bool listens() const override;
  void entered() override;  // at once

 protected:
  void press() override;

 private:
  Does does_ = RESUME;
};

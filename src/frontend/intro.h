#pragma once
#include <ctime>
#include <string>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// The first screen.
class Logo_c : public Kind<Logo_c, Instance> {
 public:
  void create() override;
  void alarm0() override;  // its tune begins
  void draw(Canvas& canvas) override;
};

// The opening scene: a spool slides in and knocks the hero off the screen, the title's letters
// fall from above and settle. Its own place is the corner of the title.
class Intro_controller : public Kind<Intro_controller, Instance> {
 public:
  void create() override;
  void alarm0() override;  // from now on it can be skipped
  void alarm1() override;  // skips
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  enum { waiting, falling, settled } ready = waiting;
  bool omitir = false;  // it can be skipped
  bool date = false;    // the line of the day is shown
  double alpha = 0;
  std::string day;
};

class Shell_intro : public Kind<Shell_intro, Instance> {
 public:
  void create() override;
  void alarm0() override;
  void outside_room() override;
};

class Pelto_intro : public Kind<Pelto_intro, Instance> {
 public:
  static void contacts(Contacts<Pelto_intro> on) { on.touch<Shell_intro>(&Pelto_intro::hit); }
  void create() override;
  void hit(Shell_intro& shell);
  void end_step() override;

  bool ready = false;  // knocked away
};

std::string line_of_the_day(const std::tm& day);

#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"
#include "ui/sheet.h"

struct Room;

// How one picture gives way to another, where it does not just darken and lighten again.

// The screen is black but for a round hole at its place.
class Iris : public Instance {
 public:
  void create() override;
  void draw(Canvas& canvas) override;

  double scale = 0;  // the hole's radius

 protected:
  Iris();

 private:
  Canvas dark_;
};

// It grows until all is seen.
class Curtainin : public Kind<Curtainin, Instance, Iris> {
 public:
  void create() override;
  void alarm0() override { listo = true; }
  void step() override;

  bool listo = false;  // the hole grows
};

// It closes over a level that is over, and another room follows.
class Curtainout : public Kind<Curtainout, Instance, Iris> {
 public:
  static constexpr int kFrames = 74;  // until that room begins
  void create() override;
  void step() override;

  const Room* target = nullptr;
};

// Holds the last picture for a moment and goes on to another room.
class Fadein : public Kind<Fadein, Instance, Sheet> {
 public:
  void create() override { freeze(); }
  void end_step() override;

  const Room* target = nullptr;
  double alpha = 0;  // how much of the moment has passed

 protected:
  void paint(Canvas&) override {}
};

// Is there for as long as a picture takes to fade.
class Fadeout : public Kind<Fadeout, Instance> {
 public:
  void end_step() override;
  double alpha = 1;
};

// A black band crosses the screen from the left, and behind it lies another room.
void sidefade(const Room& goal);

class Sidefade : public Kind<Sidefade, Instance, Sheet> {
 public:
  void create() override;
  void step() override;
  void room_start() override;

  const Room* goal = nullptr;
  double left = 0, right = 0;  // its edges on the view
  bool stagetwo = false;       // uncovers the new room

 protected:
  void paint(Canvas& canvas) override;
};

#pragma once
#include "core/parents/aloft.h"
#include "core/parents/physicssolid.h"
#include "core/parents/piled.h"

// A pincushion, pins up, that nothing stomps or burns. It is a solid that falls and rides on
// lifts; several stand on each other and move as one.
class Muncher : public Kind<Muncher, Physicssolid, Aloft<Piled<Muncher, Physicssolid>>> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Muncher> on);

  void die(Instance& hitter) override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent&) override {}

 protected:
  struct Looks {
    std::array<Sprite, 4> bright, dark;
    Sprite corpse;
  };
  virtual const Looks& looks() const;
  virtual void land() {}
  double load() const override;  // those that stand on it

 private:
  void touch_left_shield(Instance&) { be_pushed(-1); }
  void touch_right_shield(Instance&) { be_pushed(1); }
  void be_pushed(int way);  // by the crouching costume character
};

// The big one lands with a thud.
class Muncher_b : public Kind<Muncher_b, Muncher> {
 protected:
  const Looks& looks() const override;
  void land() override;
};

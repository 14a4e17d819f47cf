#pragma once
#include "core/parents/physicssolid.h"

// A biting plant that nothing stomps or burns. It is a solid that falls and rides on lifts; several
// stand on each other and move as one.
class Muncher : public Kind<Muncher, Physicssolid> {
 public:
  void create() override;
  void begin_step() override;  // a pile wakes up as a whole
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Muncher> on);

  void die(Instance& hitter) override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  void touch_block(Blockparent&) override {}

  Ref<Muncher> mebelow;  // the one it stands on

 protected:
  struct Looks {
    std::array<Sprite, 4> bright, dark;
    Sprite corpse;
  };
  virtual const Looks& looks() const;
  virtual void land() {}

 private:
  double load() const;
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

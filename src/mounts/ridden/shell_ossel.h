#pragma once
#include "enemies/walkers/shell_held.h"
#include "mounts/carried/shell.h"

// The sauce boat. It floats on lava, and the hero can sit in it.
class Shell_ossel : public Kind<Shell_ossel, Shell> {
 public:
  void create() override;
  void end_step() override;
  static void contacts(Contacts<Shell_ossel> on);

  void release() override;
  void die(Instance& hitter) override;
  void special_hit(Instance& hitter) override;  // hops
  void apply_vertical_physics() override;
  void touch_hero(Hero& hero) override;

  void mount(Hero& hero);

 protected:
  KindId sliding_kind() const override;
  bool floats() const override { return true; }

 private:
  void quench(Instance& fireball) { remove(fireball); }
};

// Kicked: breaks at the first wall.
class Shell_ossel_held : public Kind<Shell_ossel_held, Shell_held> {
 public:
  void die(Instance& hitter) override;
  void flipped(Instance& hitter) override;
  void collide_walls() override;

 protected:
  bool floats() const override { return true; }

 private:
  void strike_block();
};

#pragma once
#include "core/parents/enemyparent.h"

// A saw that spins where it was put. Nothing ends it; who rides may bounce off its top.
class Grinder : public Kind<Grinder, Enemyparent> {
 public:
  void create() override;
  void alarm0() override { effect_helmet = false; }
  void alarm10() override {}
  void begin_step() override {}
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Grinder> on);

  void touch_block(Blockparent&) override {}
  void touch_hero(Hero& hero) override;

  bool effect_helmet = false;  // has just thrown a spark

 private:
  void throw_rider(Hero& hero);
  void throw_goose(Instance& goose);
};

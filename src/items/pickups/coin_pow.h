#pragma once
#include "core/parents/physicsparent.h"

class Hero;

// Loose coins: they fall and are gone if nobody catches them in time.

// Bounces and slides. It looks like the coin that it was, and is worth as much.
class Coin_pow : public Kind<Coin_pow, Physicsparent> {
 public:
  void create() override;
  void alarm0() override;  // flickers
  void alarm1() override { remove(*this); }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Coin_pow> on);

  void apply_vertical_physics() override;

  int bounces = 3;  // still to come
  int type = 10;    // what a big one is worth

 private:
  void be_taken(Hero& hero);
  void sink();
  bool has_run_out() const;  // also while it slept

  double made_ = 0;  // in the time played
};

// Jumps up and comes down where it was.
class Multiveggiecoin : public Kind<Multiveggiecoin, Physicsparent> {
 public:
  void create() override;
  void alarm0() override;  // flickers
  void alarm1() override;  // shows again
  void alarm2() override { remove(*this); }
  void step() override;
  static void contacts(Contacts<Multiveggiecoin> on);

  int count = 10;  // flickers left

 private:
  void be_taken(Hero& hero);
};

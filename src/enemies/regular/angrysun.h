#pragma once
#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

class Angrysun_movement;

// A lamp with wings, which keeps up with the view wherever that goes: by day it burns and swoops
// across it. By night it is off, and who reaches it and lights it clears the level of all enemies.
class Angrysun : public Kind<Angrysun, Enemyparent>, public Displaced {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;  // by night it glitters
  void step() override;
  void draw(Canvas& canvas) override;

  void touch_hero(Hero& hero) override;
  void die(Instance& hitter) override;
  void flipped(Instance&) override {}

  Displaced::Place seen_at() const override;

  bool happy = false;  // by night
  enum { COMES, WAITS, MOVES };
  int ready = COMES;
  Ref<Angrysun_movement> movement;

 private:
  void clear_level();
};

// Where in the view it is.
class Angrysun_movement : public Kind<Angrysun_movement, Instance> {
 public:
  void create() override;
  void alarm0() override { circle(LEFT); }
  void alarm1() override { circle(RIGHT); }
  void alarm2() override;  // has circled long enough
  void alarm3() override;  // swoops
  void step() override;
  void path_end() override;
  void draw(Canvas&) override {}

  enum { RESTS, RIGHT, LEFT, TO_LEFT, TO_RIGHT };
  int ready = RESTS;

 private:
  void circle(int side);
};

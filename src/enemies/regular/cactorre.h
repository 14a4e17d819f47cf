#pragma once
#include "core/parents/enemyparent.h"

// One piece of a tower of cups. The lowest walks, each other keeps on top of the one below
// it. Frame 0 is the head: with it dies the whole tower.
class Cactorre : public Kind<Cactorre, Enemyparent> {
 public:
  void create() override;
  void removed() override;  // the head's end is that of all below
  void alarm0() override;   // sways on
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override { die(hitter); }
  void special_hit(Instance& hitter) override;  // dies after all below it
  void collide_walls() override;

  bool up = false;        // rocks to the left, not to the right
  Ref<Cactorre> mebelow;  // the one it stands on

 private:
  bool is_head() const { return frame < 1; }
  int turned() const { return slipped_ && !is_head() ? -direct : direct; }
  bool stands_on_piece();
  void walk();
  void rock();
  void meet_liquid();
  double tower_top() const;

  double tilt_ = 0;       // degrees
  int offset_ = 0;        // px to the side
  int offsetnext_ = 0;    // step of its sway
  int offsetxscale_ = 1;  // its sway's first side, 1 or -1
  bool slipped_ = false;  // its cup, the other way than that below it
};

#pragma once
#include "core/parents/enemyparent.h"
#include "core/parents/litter.h"

class Snow_ball;

// A snow ball that rolls. It takes an enemy with it, and pushes the hero aside without hurting him;
// stomped, it lies still again.
class Snow_ball_held : public Kind<Snow_ball_held, Enemyparent>, public Litter {
 public:
  enum Timer { KILLS, TOUCHABLE = 2 };

  void create() override;
  void alarm0() override { can_dead = true; }
  void alarm2() override { inmune = false; }
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Snow_ball_held> on);

  void die(Instance& hitter) override;  // bursts
  void stomped(Instance& hitter) override;
  void flipped(Instance& hitter) override;
  void collide_walls() override;
  void apply_vertical_physics() override;
  void touch_hero(Hero& hero) override;

  void be_big();
  bool is_big() const;
  Snow_ball& come_to_rest();

  bool can_dead = false;  // kills, and pushes the hero
  bool inmune = false;    // was just kicked: he does not count
  bool fisica = false;    // falls; in Pelk and Kavra it does anyway
  int direct_spike = -1;  // where it rolls from a standstill

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_resting(Snow_ball& ball);
  void push(Hero& hero);
};

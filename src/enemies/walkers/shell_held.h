#pragma once
#include "core/parents/enemyparent.h"

class Shell;

// A shell that slides: it turns back at walls, strikes the blocks there and runs down whom it
// meets.
class Shell_held : public Kind<Shell_held, Enemyparent> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;  // as hard as before the wall
  void alarm2() override { inmune = false; }
  void alarm10() override;  // gets its top
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Shell_held> on);

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void flipped(Instance& hitter) override;
  void collide_walls() override { turn_at(kSolidWalls); }
  void apply_vertical_physics() override;
  void touch_hero(Hero& hero) override;

  void be_untouchable(int frames);
  Shell& come_to_rest();  // as it is, with whoever is in it

  int queloinside = 0;    // as in a Shell
  bool flip = false;      // on its back
  double spd = 2.5;       // what it speeds up to
  double prevhspeed = 0;  // at the beginning of its step
  bool inmune = false;    // was just kicked: the hero and bosses don't count

 private:
  void touch_enemy(Enemyparent& enemy);
  void drop_into_gap();
  void strike_wall();

  bool fall_ = false;  // drops into a gap
};

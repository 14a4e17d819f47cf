#pragma once
#include "core/parents/physicsparent.h"

class Enemyparent;
class Hero;

// Everything the hero can pick up, carry, set down, toss and throw.
class Holdparent : public Kind<Holdparent, Physicsparent> {
 public:
  void create() override;
  void removed() override;  // lets go of its key, however it ends
  void alarm0() override;   // the next place while its carrier spins
  void alarm2() override { kickme = true; }
  void alarm3() override { inmune = false; }
  void step() override;
  void end_step() override;  // goes along with its carrier, or with a lift
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Holdparent> on);

  virtual void release();  // set down, tossed up or thrown, by the keys held
  void collide_walls() override;
  void apply_vertical_physics() override;
  void flipped(Instance& hitter) override;
  void touch_block(Blockparent& block) override;
  virtual void touch_hero(Hero& hero);                // stomped or kicked
  virtual bool can_be_taken() const { return true; }  // from the side

  bool held = false;
  int inup = 0;            // 1 hangs from a ceiling
  int direct = 1;          // where it looks, 1 or -1
  bool modo_lava = false;  // sinks in lava or poison
  bool inwall = false;     // let go inside a solid: is pushed out before it moves again
  bool inmune = false;     // just let go: neither taken nor kicked
  bool kickme = false;     // hops off a block bumped below it
  bool walk = false;       // turns back at walls where others stop
  int shake = 0;           // which place of the spin comes next
  double spin_x = 0;       // how far the spin swings it to the side
  int hitpoint = 0;        // kills in a row; a hot cooker made with 1 is kicked off at once

 protected:
  void be_untouchable();  // for a moment
  virtual void be_taken(Hero& hero);
  void leave_wall();
  // His feet are in that area and on nothing but it, or the floor that is its top.
  bool bears(const Hero& hero, const Box& area, const Instance* top = nullptr) const;
  void let_go(Hero& hero);
  void show_kick(Hero& hero);  // he sends it off: his pose and the sound
  void go_with_figure();       // who stands in his place in a pipe or a door

  // How its carrier holds it: px from his place, and in Kavra before him.
  struct Grip {
    double shift, reach;
  };
  virtual Grip grip() const { return {-8, 10}; }
  virtual void turn_with(const Hero&) { direct = 1; }

 private:
  bool is_within_reach(const Hero& hero) const;
  void lift_hero(Hero& hero);  // who stands on it while it hops
  void move_freely();
  void meet_liquid();

  void go_with(Hero& hero);
  bool falls_from(const Hero& hero) const;
  void toss(Hero& hero);
  void fling(Hero& hero);
};

// An enemy becomes what one can carry: where it was, looking the same way, with its key.
Holdparent* lay_down(Enemyparent& enemy, KindId carried);

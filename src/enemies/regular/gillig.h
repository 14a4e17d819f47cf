#pragma once
#include "core/parents/enemyparent.h"
#include "core/words/roles.h"

// A fish. In water it swims straight on; elsewhere it leaps out of the liquid, or over the level's
// edge: twice low and once high. Out of lava it comes burning, out of poison violet.
class Gillig : public Kind<Gillig, Enemyparent>, public Burning {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm1() override;   // a spark
  void alarm2() override { modo_vuelo = false; }
  void alarm10() override;  // begins to swim
  void step() override;
  void draw(Canvas& canvas) override;

  void touch_hero(Hero& hero) override;
  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  bool burns() const override { return lava; }

  bool modo_water = false;  // lives in water
  bool modo_vuelo = false;  // glides on its wings
  bool lava = false;        // burns, or is poisoned

 protected:
  struct Looks {
    Sprite corpse;  // a frame for each style
    double leap;    // sideways, without wings
  };
  virtual const Looks& looks() const;
  virtual int high_leap_way() const { return direct; }
  bool swims() const;

 private:
  void keep_depth();
  void leap_about();
  bool is_under_edge() const;  // of the room
  bool reaches_leap_line() const;
  void leap();
  void drop_parachute();
  void drop_wing(double ahead);

  double depth_ = 0;            // where it swims
  int jump = 0;                 // the next leap
  bool act_modo_vuelo = false;  // will glide when it falls
  double anim = 0, wings_anim = 0;
};

// The other fish swims to and fro, and its high leap goes for the hero.
class Gillig2 : public Kind<Gillig2, Gillig> {
 public:
  void create() override;
  void alarm3() override;  // turns about
  void alarm10() override;

 protected:
  const Looks& looks() const override;
  int high_leap_way() const override;
};

#pragma once
#include "core/parents/aloft.h"
#include "core/parents/enemyparent.h"
#include "mounts/ridden/anteater.h"
#include "mounts/ridden/getshoe.h"

// In Pelk the hat box out of which the companion comes, all call it an egg; in Kavra nobody is in
// it. The two oldest styles have a walker in its place who hops after the hero in a teacup, and
// leaves it to him.
class Egg : public Kind<Egg, Enemyparent> {
 public:
  enum Timer { CRACKS, BURSTS, HATCHES };  // of the egg; in a shoe he hops, and the shoe moves
  static constexpr int HOPS = CRACKS, SHOE_MOVES = HATCHES;

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm10() override;  // sets off
  void step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void special_hit(Instance& hitter) override;
  void touch_hero(Hero& hero) override;
  void touch_block(Blockparent& block) override;

 protected:
  // The red one leaves the shoe with spikes, or hatches the red companion.
  virtual int color() const { return Anteater::GREEN; }

 private:
  bool is_shoe() const;
  bool flies() const { return wings && !paracaidas; }
  void hang();
  void step_in_shoe();
  void step_as_egg();
  void draw_in_shoe(Canvas& canvas);
  void lose_wing();

  bool ready_ = false;  // in the shoe he shows himself; the egg will crack
  enum Hop { RESTS, RISES, FALLS };
  Hop jumping_ = RESTS;
  int way_ = -1;  // of his next hop
  int anim_ = 0;  // frame of the shoe
  double wings_anim_ = 0;
  Gear gear_;  // in the shoe
};

class Egg_red : public Kind<Egg_red, Egg> {
 protected:
  int color() const override { return Anteater::RED; }
};

// The companion comes out of his box. The hero can hop onto him at once.
class Egg_hatch : public Kind<Egg_hatch, Instance> {
 public:
  void create() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Egg_hatch> on);

  void show(int color);

 private:
  void touch_hero(Hero& hero);

  Anteater inside_;
};

#pragma once
#include "mounts/ridden/anteater.h"
#include "mounts/ridden/eggparent.h"

// In Pelk the hat box out of which the companion comes, all call it an egg; in Kavra nobody is in
// it. The two oldest styles have a `Dulm_shoe` in its place.
class Egg : public Kind<Egg, Eggparent> {
 public:
  enum Timer { CRACKS, BURSTS, HATCHES };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance&) override {}  // nothing harms it
  void stomped(Instance&) override {}
  void special_hit(Instance& hitter) override;  // but this
  void touch_hero(Hero& hero) override;
  void touch_block(Blockparent&) override {}  // and so it pays nothing for it

 protected:
  // The red one hatches the red companion.
  virtual int color() const { return Anteater::GREEN; }

 private:
  bool ready_ = false;  // will crack
  double wings_anim_ = 0;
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

#pragma once
#include "enemies/regular/thrower.h"
#include "engine/sound/sound.h"

// An oven glove that throws forks, which all call hammers, a few at a time, and now and then jumps
// through everything to another floor. His brothers differ by their trade.
class Hammergrun : public Kind<Hammergrun, Enemyparent, Thrower> {
 public:
  void create() override;
  void removed() override;  // his wings fall
  void alarm1() override;   // jumps
  void alarm2() override;   // throws, or has thrown enough
  void alarm3() override;   // lets go
  void alarm4() override { throughsolid = RISES; }
  void alarm6() override;  // walks on
  void alarm7() override;  // Kavra: bends his knees to jump
  void animation_end() override;
  void step() override;
  void end_step() override;

  void apply_vertical_physics() override;

  enum { WALKS, RISES, FALLS };
  int throughsolid = WALKS;  // nothing stops him while he jumps

 protected:
  struct Trade {
    std::array<Sprite, 4> walking, throwing;
    Sprite jumping, jumping_kavra;  // Pelk
    KindId thrown;
    double speed, before, above;  // how it flies, and from where beside him
    bool many;                    // throws more than two
    int next, rests;              // frames
    Sound sound;                  // Kavra
    int corpse;                   // the frame
  };
  virtual const Trade& trade() const;
  const Gear& gear() const override;
  Corpse corpse() const override;

 private:
  void fly();
  void land();
  bool lands_on(const Instance* floor);
  bool jumps_high() const;
  double throws(bool first) const;

  double hammers = 0;  // he throws while there is something left
  bool salto_big = true;
  double start = 0;  // a low jump must come below that
};

class Firegrun : public Kind<Firegrun, Hammergrun> {
  const Trade& trade() const override;
};
class Icegrun : public Kind<Icegrun, Hammergrun> {
  const Trade& trade() const override;
};
class Boomeranggrun : public Kind<Boomeranggrun, Hammergrun> {
  const Trade& trade() const override;
};

#pragma once
#include "core/parents/litter.h"
#include "enemies/walkers/ceiling_walker.h"

// A scrubbing brush, bristles up: no plain stomp hurts it. With wings it flies level and shoots
// bristles now and then; in water it curls up.
class Spiny : public Kind<Spiny, Enemyparent, Ceiling_walker>, public Litter {
 public:
  void create() override;
  void alarm0() override;  // curls up
  void alarm1() override;  // shoots
  void alarm3() override;  // uncurls
  void alarm10() override;
  void step() override;

 protected:
  const Form& form() const override;
  Sprite shell() const override;
  Corpse corpse() const override;

 private:
  void fly();
  void spread_wings();

  bool diagonal_ = false;  // the next volley
};

// Curled up it drifts to rest and bobs there, until it is out of the water.
class Spiny_ball : public Kind<Spiny_ball, Enemyparent>, public Litter {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override { Physicsparent::draw(canvas); }  // round: never mirrored
  void ride_platforms() override {}

  static bool floats(const Instance& thing);  // in water deep enough for it

 private:
  void bob();

  bool rests_ = false;
  int timer_ = 0;
};

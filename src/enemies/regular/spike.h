#pragma once
#include "enemies/walkers/winged.h"

// A soup pot with a ball in its ladle, of spikes or of snow. It lifts that over its head and flings
// it at the hero: two in a row in Orvo and Tesk, one at a time in the others.
class Spike : public Kind<Spike, Enemyparent, Winged> {
 public:
  void create() override;
  void removed() override;  // its wings fall, and the ball is gone
  void alarm0() override;   // begins to throw
  void alarm1() override;   // has the ball over its head
  void alarm2() override;   // lets go
  void alarm10() override;  // sets off
  void animation_end() override;
  void step() override;
  void end_step() override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // costs its wings first

 protected:
  const Gear& gear() const override;
  Corpse corpse() const override;

 private:
  void rest();  // shows how it stands
  bool throws() const;
  void hold_ball();
  void shatter_ball();
  void wait_for_next(int pause);

  Ref<Physicsparent> ball;
  bool holds_ = false;
  int cont_ball = 0;  // already thrown in this row
};

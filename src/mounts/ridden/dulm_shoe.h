#pragma once
#include "core/parents/aloft.h"
#include "mounts/ridden/eggparent.h"
#include "mounts/ridden/getshoe.h"

// Who in the two oldest styles hops after the hero in a teacup on springs, and leaves it to him. He
// stands where later ones have an egg.
class Dulm_shoe : public Kind<Dulm_shoe, Eggparent> {
 public:
  enum Timer { HOPS, SHOE_MOVES = 2 };

  void create() override;
  void alarm0() override;
  void alarm2() override;
  void alarm10() override;  // looks about
  void step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
  Sprite seat() const override { return shoe_look(shoe()).worn; }

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;
  void special_hit(Instance& hitter) override;

 protected:
  virtual ShoeType shoe() const { return PLAIN_SHOE; }

 private:
  void lose_wing();

  bool looks_about_ = false;
  enum Hop { RESTS, RISES, FALLS };
  Hop jumping_ = RESTS;
  int way_ = -1;  // of his next hop
  int anim_ = 0;  // frame of the shoe
  Gear gear_;
};

class Dulm_shoe_red : public Kind<Dulm_shoe_red, Dulm_shoe> {
 protected:
  ShoeType shoe() const override { return SPIKED_SHOE; }
};

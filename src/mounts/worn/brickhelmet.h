#pragma once
#include "mounts/worn/headwear.h"

// A block full of coins on the hero's head: the faster he runs, the more fall out, until it is
// empty.
class Brickhelmet : public Kind<Brickhelmet, Instance, Headwear>, public CoinStore {
 public:
  void create() override;
  void alarm0() override;  // the next coin
  void step() override;
  void end_step() override;

  int get_coin = 0;       // given so far
  int repeat_coins = 60;  // frames to the next

 protected:
  void update_sprite() override;
  const HeadHeights& heights() const override;
  double most_tilt() const override { return 5; }

 private:
  void fall_off();
};

#pragma once
#include "items/blocks/rockparent.h"

// A coin in a block of ice. Fire frees it; breaking the block loses it.
class Icecoin : public Kind<Icecoin, Rockparent> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Icecoin> on);

  void thaw();

  Sprite sprite_coin, sprite_block;  // while the switch song plays, it is a plain block

 private:
  void touch_fire(Instance&) { thaw(); }
  void touch_plantfire(Instance& fire);
  void touch_drovifire(Instance& fire);
  void touch_lamp(Instance& lamp);
  void touch_at_times(Instance& fire);
  void touch_explosion(Instance& explosion);
};

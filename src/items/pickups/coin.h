#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Blockparent;
class Holdparent;

// The points of a coin that was taken, without a popup, and its sparkles.
void give_points(double x, double y, double sparkle_dx = 0);
void big_coin_sound();

class Coin : public Kind<Coin, Instance> {
 public:
  static constexpr bool draws_in_place = true;
  void create() override;
  void removed() override;  // drops its wings
  void alarm0() override;   // takes off
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Coin> on);

  void collect();
  void crush_overlapping();  // what is in the way of the brick that it becomes

  // While the switch song plays, coins are bricks and bricks are coins.
  bool convertirse = true;  // false: a brick that turns back when the song ends
  bool wings = false, paracaidas = false;
  double wings_anim = 0;
  Sprite sprite_wings;

 private:
  void turn_into_brick();
  void touch_collector(Instance&) { collect(); }
  void touch_clown(Instance& clown);
  void touch_carried(Holdparent& thing);
  void touch_block(Blockparent& block);
};

// The big coins: ten, thirty and fifty.
class Coin10 : public Kind<Coin10, Instance> {
 public:
  static constexpr bool draws_in_place = true;
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Coin10> on);

  virtual int worth() const { return 10; }
  void collect();
  void add_coin_value();

  bool active = false;  // taken: flies up

 private:
  void touch_collector(Instance&) { collect(); }
  void touch_carried(Holdparent& thing);
};
class Coin30 : public Kind<Coin30, Coin10> {
 public:
  int worth() const override { return 30; }
};
class Coin50 : public Kind<Coin50, Coin10> {
 public:
  int worth() const override { return 50; }
};

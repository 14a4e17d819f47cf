#pragma once
#include "hero/shots/thrown.h"
#include "items/effects/effects.h"

class Enemyparent;
class Enemyparent_held;
class Rockparent;

// The fire form's shot: hops along the floor until it bursts.
class Fireball : public Kind<Fireball, Physicsparent, Thrown> {
 public:
  void create() override;
  void alarm0() override;  // Kavra: the next puff of its trail
  static void contacts(Contacts<Fireball> on);

  void burst() override;

 protected:
  Flight flight() const override { return {.fastest_fall = 4, .lava = 4, .poison = -3}; }
  void land() override;  // hops on
  bool is_put_out() override { return thaw_coins(); }
  bool thaw_coins();  // all around it; whether there were any
  void ignite();
  void go_out();  // silently

 private:
  void touch_enemy(Enemyparent& enemy);
  void touch_cooker(Instance& cooker);
  void touch_obstacle(Instance&) { burst(); }
  void touch_left_gate(Instance&);
  void touch_right_gate(Instance&);
};

// Thrown with the gold block on the head: ends in a burst of gold.
class Fireball_b : public Kind<Fireball_b, Fireball> {
 public:
  void create() override;
  void burst() override;
};

// Strikes all that it covers while it plays.
class Gold_explosion : public Kind<Gold_explosion, Smoke> {
 public:
  void create() override;
  static void contacts(Contacts<Gold_explosion> on);

  bool active = false;  // has turned the on/off switch

 private:
  void strike(Physicsparent& victim);
  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Instance& enemy);
  void touch_rock(Rockparent& rock);
  void touch_block(Blockparent& block);
};

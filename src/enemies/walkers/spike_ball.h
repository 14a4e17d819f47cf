#pragma once
#include <array>

#include "core/parents/litter.h"
#include "core/parents/physicsparent.h"
#include "core/words/roles.h"

class Enemyparent;

// A spiked ball that runs down all that it meets and bursts at walls. Thrown, it rolls off at once;
// placed, it falls and then sets off towards the hero.
class Spike_ball : public Kind<Spike_ball, Physicsparent>, public Litter {
 public:
  enum Timer { KILLS };

  void create() override;
  void alarm0() override { enemy_dead = true; }
  void alarm10() override;  // is thrown, or falls
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Spike_ball> on);

  void die(Instance& hitter) override;  // bursts
  void collide_walls() override;
  void apply_vertical_physics() override;
  void special_hit(Instance&) override { fisica = true; }  // is let go in the air
  void roll_off(double speed);

  enum { HELD, ROLLS };
  int ready = HELD;          // its thrower holds it until it sets this
  bool spike_alone = false;  // placed, and has not landed yet
  int spike_alone_a = 0;     // runs up to speed that way: 1 or -1
  bool fisica = false;       // falls; in Pelk and Kavra it does anyway
  bool enemy_dead = false;   // kills
  int direct_spike = -1;     // where it rolls from a standstill
  bool modo_lava = false;    // in lava or poison, or in the water of a day forest

 protected:
  struct Size {
    const std::array<Sprite, 4>& balls;  // by day, in the dark, of snow
    double middle;                       // px below its place
    double parachute;                    // px above it
    double scale;                        // of its pieces
  };
  virtual const Size& size() const;
  virtual void strike(Blockparent& block);
  virtual void strike_rock();

 private:
  bool falls() const;
  void press_switch();
  void roll();
  void sway_down();
  void meet_liquid();
  void land();

  void touch_enemy(Enemyparent& enemy);
  void touch_carried(Physicsparent& carried);
  void touch_ball(Spike_ball& other);
  void touch_hero(Hero& hero);
};

// Blocks break before it by their own rule.
class Spike_ball_b : public Kind<Spike_ball_b, Spike_ball> {
 protected:
  const Size& size() const override;
  void strike(Blockparent& block) override;
  void strike_rock() override {}
};

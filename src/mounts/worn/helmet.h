#pragma once
#include "core/parents/physicsparent.h"
#include "engine/sound/sound.h"
#include "mounts/worn/headwear.h"

class Enemyparent;

// An empty beetle shell on the hero's head. What falls onto it bounces off, and shots end there.
class Helmet : public Kind<Helmet, Instance, Headwear> {
 public:
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Helmet> on);

  double vvelocidad = 0;  // how fast its wearer falls

 protected:
  struct Looks {
    Sprite small, other, giant;               // Orvo
    Sprite small_tesk, other_tesk, climbing;  // Tesk
    Sprite turning, turning_in_dark;          // all around: Tesk
    Sprite worn, raised, on_anteater;         // Pelk; the first all around
    bool darkens = true;                      // has a second frame for where it is dark
    int in_balloon = 0;                       // its frame there
  };
  virtual const Looks& looks() const;
  virtual void ring();  // something has struck it

  const HeadHeights& heights() const override;
  double most_tilt() const override { return 10; }
  void settle(bool falls) override;
  void update_sprite() override;

  // Comes down on it, no deeper than that below its top.
  bool is_landed_on(const Instance& thing, double within) const;
  void bounce(Instance& thing, double lead) const;  // `lead`: faster than he rises
  double aside(const Instance& thing) const;        // 1 straight to its right, -1 to its left

 private:
  void touch_hammer(Instance& hammer);
  void touch_fire(Instance& fire);
  void touch_bullet(Enemyparent& bullet);
  void touch_thrown(Instance& thrown);
  void touch_goose(Physicsparent& goose);
  void touch_carried(Physicsparent& thing);
  void touch_rolling_shell(Physicsparent& shell);
  void touch_ceiling_shell(Physicsparent& shell);
  void touch_bob(Physicsparent& bob);
  void touch_ball(Physicsparent& ball);
  void touch_muncher(Physicsparent& plant);
  void touch_falling(Physicsparent& thing);
  void show_tesk();
  void show_pelk();
};

// He puts it on, unless he wears something or his style knows no helmets.
bool put_on_helmet(Hero& hero, KindId helmet);

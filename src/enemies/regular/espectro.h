#pragma once
#include "core/parents/enemyparent.h"
#include "core/remains/enemy_dead_castle.h"

// A nightshirt that a flame wears. It floats after the hero while he looks away, and hangs still
// like washing when he turns to it. Others are stretched out along a floor or a ceiling: they sink
// into it, and come out elsewhere.
class Espectro : public Kind<Espectro, Enemyparent>, public Fleeing {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void begin_step() override {}
  void alarm0() override;  // the stretched one begins to walk
  void alarm1() override;  // sinks
  void alarm2() override;  // comes out, where there is room
  void alarm3() override { cankill = true; }
  void step() override;
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void touch_block(Blockparent& block) override;
  void die(Instance& hitter) override;
  void flipped(Instance&) override {}
  void turn_at_ledge() override;
  void flee() override { espectro_huida = inup == FLOATS; }

  enum Form { FLOATS, ON_CEILING, ON_FLOOR };  // `inup`
  bool espectro_huida = false;
  enum { WALKS, SINKS, COMES_OUT };
  int stretch = WALKS;

 private:
  void chase_hero();
  void look_at_hero();
  void clear_cap(const Hero* hero);
  void show_stretched();
  void set_off();
  void keep_to_surface();
  bool has_lost_surface() const;

  double velocity = 0.025;  // how fast it speeds up
  bool movenow = true;      // halted
  bool move_sound = true;   // Kavra: has been heard halting
  bool cankill = false;     // falls off when its surface is gone
  double wings_anim = 0;
  double lift_ = 0;  // px that it is seen higher
};

#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Enemyparent;
class Pelto;

// A slide on his seat: it carries the hero down slopes while Down is held, and kills whom he runs
// into. It takes its speed from him. Nobody makes one yet: no land has slopes.
class Slider : public Kind<Slider, Instance> {
 public:
  enum Timer { DUST, CROUCHED };

  void create() override;
  void removed() override;  // he has his controls back
  void alarm0() override;   // dust where a slope begins
  void alarm1() override;   // he has crouched down
  void step() override;
  void end_step() override;  // he looks like it
  void draw(Canvas&) override {}
  static void contacts(Contacts<Slider> on);

  void crouch();

  // In something, which has a picture of its own, he can jump. One turns back at walls, the other
  // looks where it goes.
  enum Type { ON_SEAT, TURNS_BACK, LOOKS_AHEAD } type = ON_SEAT;
  int direct = 1;
  int hitpoint = 0;  // kills in a row

 private:
  void jump(Pelto& hero);
  void find_slope(const Pelto& hero);
  void meet_wall();
  void touch_enemy(Enemyparent& enemy);
};

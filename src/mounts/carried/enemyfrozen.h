#pragma once
#include "core/parents/standable.h"

class Enemyparent;

// An enemy in a block of ice. The hero stands on it, carries it and throws it; it thaws, or breaks
// and the enemy dies.
class Enemyfrozen : public Kind<Enemyfrozen, Holdparent, Standable> {
 public:
  enum Timer { SHAKE = 4, THAW, DROP, STUCK };

  void create() override;
  void alarm4() override;  // shakes
  void alarm5() override;  // thaws
  void alarm6() override;  // falls out of the air
  void alarm7() override;  // has formed in a wall
  void begin_step() override;
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;  // breaks
  void flipped(Instance& hitter) override { die(hitter); }
  void collide_walls() override;
  void apply_vertical_physics() override;

  KindId enemy = kNoKind;  // who is in it
  Sprite inside;           // how he looks
  double index = 0;
  Sprite seat;  // and what he sits in
  double rotacion = 0;
  double pos_y = 2;            // how far above its own place he is drawn
  bool enable_gravity = true;  // else it hangs in the air
  bool breaker = false;        // breaks where it lands

 protected:
  Grip grip() const override { return {0, 8}; }
  void turn_with(const Hero&) override {}

 private:
  void move_freely();
  void meet_liquid();

  bool leans = false;  // to the right, while it shakes
};

// Freezes an enemy, or a shell that lies there: the ice takes its place.
Enemyfrozen& freeze(Enemyparent& victim);
Enemyfrozen& freeze(Holdparent& shell);
void make_frost(double x, double y);  // a cold puff
// Four pieces of ice and the sound of its style; the hero's own block breaks the same way.
void shatter_ice(const Instance& block);

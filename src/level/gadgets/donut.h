#pragma once
#include "core/parents/platform_parent.h"

// A rusk that drops when he has stood on it for a while, and grows again. With wings it hovers.
class Donut : public Kind<Donut, Platform_parent, Loose_platform> {
 public:
  void create() override;
  void alarm0() override;   // drops
  void alarm1() override;   // grows again
  void alarm10() override;  // sets off on its wings
  void end_step() override;
  void draw(Canvas& canvas) override;

  Sprite s_donut, s_donut_fall;              // at rest, and while he stands on it
  bool shake = false;                        // will drop
  bool delio = false;                        // has dropped out of the room
  bool crecer = false;                       // grows
  bool wings = false, return_wings = false;  // the next one has wings again
  double wings_anim = 0;

 private:
  void feel_hero();
};

int donut_frame();     // by theme and time of day
Colour donut_light();  // by night, where it has no frame for that

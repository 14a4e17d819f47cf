#pragma once
#include "core/parents/enemyparent.h"

// A gas flame on its burner: it turns to the hero and spits slow fire, up or down by where he
// stands.
class Plant_fire : public Kind<Plant_fire, Enemyparent> {
 public:
  void create() override;
  void removed() override;  // its wings fall
  void alarm2() override;   // opens its mouth
  void alarm3() override;   // spits
  void alarm4() override;   // aims again
  void alarm10() override { face_hero(); }
  void animation_end() override;
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

  bool shoot = false;  // since it opened its mouth

 private:
  void face_hero();
  void aim();
  void show(Sprite look);

  bool aims_up = true;
  bool anim_shoot = false;  // Kavra: has spat in this shot
  double wings_anim = 0;
};

#pragma once
#include "core/parents/enemyparent.h"

// A bison. It looks for the hero, walks towards him and charges when he is on its level, through
// bricks and over walls. It bears two stomps.
class Brunter : public Kind<Brunter, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;   // its hooves are heard
  void alarm1() override;   // has walked far enough
  void alarm10() override;  // looks for the hero
  void animation_end() override;
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;

  int hp = 3;
  enum { LOOKS = -1, WALKS, CHARGES };
  int lookout = LOOKS;

 private:
  void show(Sprite look, double speed);
  bool is_moving() const;
  bool wall_ahead(double reach) const;
  void run_into_walls();
  void hold_back();
  void choose_pace();
  void stop();
  void face_hero();

  double wings_anim = 0;
};

#pragma once
#include "level/goals/player_goal_orvo1.h"

// The modern hero: leaps off the pole once his own lantern is up.
class Player_goal_kavra : public Kind<Player_goal_kavra, Player_goal_orvo1> {
 public:
  enum Timer { MAY_LAND = 6 };

  void create() override;
  void animation_end() override;
  void alarm5() override;
  void alarm6() override { salto = true; }
  void collide_walls() override;
  void draw(Canvas& canvas) override;

  bool anim_pole = true;  // he holds the pole: drawn as it is, wherever he came from
  bool salto = false;     // in his leap; the next floor ends it
  bool moverse = false;   // he has got up
  bool ready_move = false;

 protected:
  void reach_foot() override {}
  void walk() override;
  void choose_goal_pose() override;

 private:
  void show_walking();
};

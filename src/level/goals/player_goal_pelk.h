#pragma once
#include "level/goals/player_goal_parent.h"

// Walks on from the gate, turns round and cheers. A balloon carries it there.
class Player_goal_pelk : public Kind<Player_goal_pelk, Player_goal_parent> {
 public:
  enum Timer { CHEERS = 2, CROUCHES, WALKS_AGAIN };
  enum Walk { STANDS, WALKS, HELD_UP };

  void create() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override { can_walk = WALKS; }
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
  void collide_walls() override;

  Walk can_walk = WALKS;

 protected:
  void gain_speed(double fastest);

 private:
  bool has_gone(double from_goal) const;
  void stand_facing_back();
};

#pragma once
#include "level/goals/player_goal_parent.h"

// Walks out of the view after the card.
class Player_goal_tesk : public Kind<Player_goal_tesk, Player_goal_parent> {
 public:
  void create() override;
  void step() override;
  void end_step() override;
  void draw(Canvas& canvas) override;
};

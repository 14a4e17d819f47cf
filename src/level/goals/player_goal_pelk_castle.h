#pragma once
#include "level/goals/player_goal_pelk.h"

// Stands in the air while the bridge falls, and then walks into the castle; in every style.
class Player_goal_pelk_castle : public Kind<Player_goal_pelk_castle, Player_goal_pelk> {
 public:
  enum Timer { SETS_OFF = 2, TURNS = 5, HEARS_JINGLE };
  enum Victory { NONE, CHEERS, WALKS_OFF };

  void create() override;
  void alarm2() override;
  void alarm3() override {}
  void alarm5() override { direct = 1; }
  void alarm6() override;
  void step() override;
  void end_step() override;
  void apply_vertical_physics() override;

  bool fall = false;         // the bridge has gone
  int jump_type = 0;         // Kavra: which of his jumps
  Victory kest_mode = NONE;  // how the costume celebrates

 private:
  void meet_spring();
  bool cheers_in_costume() const;
  void choose_modern_pose();
};

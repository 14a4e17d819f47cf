#pragma once
#include "level/goals/player_goal_parent.h"

// Slides down the pole, turns round it and walks into the house.
class Player_goal_orvo1 : public Kind<Player_goal_orvo1, Player_goal_parent> {
 public:
  enum Phase { ON_POLE, WALKS = 2, STOPPED };
  enum Timer { TURNS = 4, SETS_OFF, SLIDES = 11 };

  void create() override;
  void alarm4() override;
  void alarm5() override;
  void alarm11() override;
  void step() override;
  void apply_vertical_physics() override;
  static void contacts(Contacts<Player_goal_orvo1> on);

  Ref<Flagpole> flagpole;
  Phase ready = ON_POLE;
  bool ready4 = false;    // has come to the pole's foot
  bool in_solid = false;  // something to stand on is under its feet

 protected:
  virtual void reach_foot();  // of the pole
  virtual void walk();        // chooses its speed
  virtual void choose_goal_pose();
  void leave_pole();  // and with it begins the end of the level

 private:
  void touch_pole(Flagpole& pole);
  bool slides_ = false;
};

#pragma once
#include "core/parents/physicsparent.h"
#include "core/words/roles.h"

// Takes the hero's place once he has reached the goal, and walks off by itself. While one exists
// the level is being finished: it counts as the hero to the camera, to coins and to what he wears.
class Player_goal_parent : public Kind<Player_goal_parent, Physicsparent>, public GoalFigure {
 public:
  enum Headgear { BARE, HELMET, SPINY_HELMET };

  void create() override;  // ends the attempt and clears the level of all that could harm
  void step() override;
  void draw(Canvas& canvas) override;
  void outside_view() override;
  void collide_walls() override { turn_at(kSolidsAndCarried); }
  void apply_vertical_physics() override;

  void wear_headgear();  // what the hero has on
  void go_in();          // or out of the view: he stays there, unseen

  Headgear helmet = BARE;
  bool swim = false;      // has been in water
  bool out_view = false;  // has gone in
  double yview = 0;       // the height that the camera aims at

 protected:
  void end_attempt();                // but leaves the level as it is
  void clear_away(Families things);  // each goes in a puff
  void feel_water();
  void move_on(const Fall& air);  // falls and rides, but never out of the room
  void halt() { hspeed = vspeed = gravity = 0; }
  // How it looks. Without a picture it keeps the one it has.
  void take_shape();
  void show(Sprite pose, double speed);
  void show_still(Sprite pose, double shown_frame = 0);
  void hold_from(double last_frame);  // once the picture has come so far
  void show_modern_jump(int jump);    // Kavra: the first, second or third; 0: the one it is in
};

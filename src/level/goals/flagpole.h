#pragma once
#include "core/parents/score.h"
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Hero;
class Player_goal_orvo1;

// The pole on a block, with a windmill or a lantern at its top. Whoever touches it slides down, and
// gets points by how high that was.
class Flagpole : public Kind<Flagpole, Instance> {
 public:
  enum Timer { LEVEL_ENDS, TALLY, ARMED };

  void create() override;
  void removed() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override { check = true; }
  void end_step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Flagpole> on);

  bool flag_is_down() const;
  void end_level();  // the figure has left the pole

  bool check = false;  // armed: has stood for a moment

 private:
  void touch_hero(Hero& hero);
  Player_goal_orvo1& replace(Hero& hero);
  void award_flag_points(double height);

  Ref<ORVO_flag> flag_;
  Ref<Solid> mysolid_;
};

// The windmill, or the foe's dark lantern: it comes down with him.
class ORVO_flag : public Kind<ORVO_flag, Instance> {
 public:
  enum Timer { SLIDES, LEAVES };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void step() override;
  void lower_flag();

  bool ready = false;  // it is down
};

// In Kavra the hero's own goes up instead.
class KAVRA_flag_pelto : public Kind<KAVRA_flag_pelto, Instance> {
 public:
  void create() override;
  void step() override;

  double limite = 0;  // where he took hold of the pole
};

// What that height was worth, beside the pole.
class Score_flag : public Kind<Score_flag, Score> {
 public:
  enum Timer { PLACED, GONE, RISES };

  void create() override;
  void alarm0() override;
  void alarm1() override { remove(*this); }
  void alarm2() override;
  void step() override;
  void draw(Canvas& canvas) override;

  double limit = 0;    // the height at which it stops
  bool ready = false;  // it has stopped
};

#pragma once
#include "bosses/final_boss.h"

// Tesk's moves in hops, turns about when the hero is behind him, and leaps up to come down on him.
class TESK_vorgo : public Kind<TESK_vorgo, Bossparent, Final_boss> {
 public:
  enum Timer { HOP = 0, OPEN_MOUTH, BREATH, CROUCH, LEAP, SEARCH, START = 10, LOOK_BACK };
  enum Pound { NONE, LEAPS, DROPS, LANDED };

  void create() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm3() override;
  void alarm4() override;
  void alarm5() override;
  void alarm10() override;
  void alarm11() override;
  void step() override;
  void end_step() override;
  void animation_end() override;
  void touch_block(Blockparent& block) override;

  Pound groundpount = NONE;
  int groundpount_cont = 0;       // frames in which it still strikes what lies below
  bool down_groundpount = false;  // the leap has met a wall or a ceiling
  double y_start = 0;             // where it began

 protected:
  void walk() override;
  void land() override;
  void bump_head() override;
  void meet_wall() override;
  Fall air() const override;

 private:
  bool is_over_hero() const;
  void drop();
  void hop_on();
};

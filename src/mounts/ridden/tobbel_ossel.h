#pragma once
#include "mounts/ridden/tobbelshoe.h"

// The hero sits in the sauce boat. He can walk on lava in it, pound the ground, and hide: it
// falls to a heap over him, in which nothing hurts him, and puts itself together again.
class Tobbel_ossel : public Kind<Tobbel_ossel, Tobbelshoe> {
 public:
  enum Timer { HIDES = 4, SHAKES, SHAKES_BACK, RISES, SPLASHES };

  void removed() override;
  void alarm4() override;  // has hidden long enough, unless he crouches on
  void alarm5() override;
  void alarm6() override;
  void alarm7() override;  // puts itself together
  void alarm8() override;  // splashes on both sides
  void step() override;
  void animation_end() override;

 protected:
  void carry(Hero& hero) override;
  void carry_figure(Instance& figure) override;
  void choose_pose(const Hero& hero) override;
  void meet_ground(Hero& hero) override;
  void sound_steps() override;
  Physicsparent& leave_behind() override;
  ShoeLook look() const override;
  Drawn drawn() const override;

 private:
  void paddle(const Hero& hero);
  void pound(Hero& hero);
  void crumble(Hero& hero);
  void let_go();
  bool is_on_liquid() const;

  int crouched_ = 0;  // frames
  int shake_ = 0;
  bool rises_ = false;
  double shake_draw_ = 0;  // px
  bool paddles_ = false;
};

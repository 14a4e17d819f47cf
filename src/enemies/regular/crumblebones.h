#pragma once
#include <array>

#include "core/parents/enemyparent.h"

// Broken china: a heap of shards that harms nobody, trembles after a while and is whole again.
class Crumblebones : public Kind<Crumblebones, Enemyparent> {
 public:
  void create() override;
  void alarm0() override;  // has fallen
  void alarm1() override;  // wakes
  void alarm2() override;  // has trembled to one side
  void alarm3() override;  // rises
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;

 protected:
  struct Looks {
    std::array<Sprite, 4> heap, pieces;
    KindId whole;
    // Kavra shows how it falls apart, from one frame to another, and how it comes together: the
    // same backwards, unless there is a picture for it.
    double falls_from, lies;
    Sprite rising = {};
  };
  virtual const Looks& looks() const;

 private:
  int shake_ = 0;  // how often it has trembled
};

class Crumblebony : public Kind<Crumblebony, Crumblebones> {
 protected:
  const Looks& looks() const override;
};

class Crumblebony_b : public Kind<Crumblebony_b, Crumblebones> {
 protected:
  const Looks& looks() const override;
};

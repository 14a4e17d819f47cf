#pragma once
#include "core/words/roles.h"
#include "level/gadgets/climb.h"

// A placed vine of several cells. Its ends are tips where they reach no ground.
class Vine_green : public Kind<Vine_green, Climb> {
 public:
  static constexpr int kShortest = 3, kLongest = 21;

  void create() override;
  void draw(Canvas& canvas) override;

  void set_size(int cells);

 private:
  bool goes_on(double dy) const;
  int size_y_ = kShortest;
};

// A cell that a beanstalk has left behind.
class Vine : public Kind<Vine, Climb> {
 public:
  void create() override;
};

// The tip of a beanstalk. It grows out of a block until something solid stops it.
class Beanstalk : public Kind<Beanstalk, Instance>, public Downwards {
 public:
  void create() override;
  void alarm0() override;  // leaves a cell
  void alarm1() override { vspeed = downwards ? 1 : -1; }
  void alarm2() override { ready_ = true; }
  void step() override;
  void draw(Canvas& canvas) override;

 private:
  bool is_stopped() const;
  void stop();

  bool ready_ = false;  // until then it grows through what lies around its block
  Ref<Vine> bean_last_;
};

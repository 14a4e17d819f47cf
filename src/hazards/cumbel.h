#pragma once
#include <vector>

#include "core/parents/enemyparent.h"

// Flies on a hand mixer. Once the view has come near it sways about its middle, looks at the hero
// and throws things at him. Its mixer outlives it.
class Cumbel : public Kind<Cumbel, Enemyparent> {
 public:
  enum Timer { WINDS_UP, THROWS, RECOVERS };

  void create() override;
  void removed() override;
  void alarm0() override;
  void alarm1() override;
  void alarm2() override;
  void alarm10() override {}
  void begin_step() override {}
  void step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // costs its wings first
  void touch_block(Blockparent&) override {}

  int sprout = 0;  // what it throws, a Content; none: a tumbling brush

 private:
  Instance* make_thrown() const;
  bool waits();  // enough of what it threw is about, asleep or not

  std::vector<Ref<>> thrown_;  // but spinies, which know their thrower

  int dir_ = 1;  // 1 is drawn to the left, -1 to the right
  int timer_ = 0;
  double cloud_index_ = 0, wings_index_ = 0;
};

#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// Before a level begins: its name, and the hero who jumps in. The level waits behind it.
class Peltostart : public Kind<Peltostart, Instance> {
 public:
  enum Timer { IS_SEEN, LEVEL_BEGINS };

  void create() override;
  void alarm0() override;  // is seen
  void alarm1() override;  // the level begins
  void draw(Canvas& canvas) override;
  void removed() override;
};

class Peltostart_m : public Kind<Peltostart_m, Instance> {
 public:
  void create() override;
  void step() override;
  void end_step() override;
  void animation_end() override;
  void alarm0() override;  // has stood long enough
  void alarm1() override;  // says that it starts
  void draw(Canvas& canvas) override;

 private:
  Sprite s_down_, s_idle_;
  double lands_at_ = 0;  // where he lands, below the view's top
  bool landed_ = false;
};

#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

// What lies around the level while it is edited.

// The lines between the cells.
class Grid : public Kind<Grid, Instance> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;
};

// Where something was grabbed.
class Effect_touch : public Kind<Effect_touch, Instance> {
 public:
  void create() override;
  void animation_end() override { remove(*this); }
};

// Nothing may stand where the hero would start: the place over the first ground.
class Arrow_lock : public Kind<Arrow_lock, Instance> {
 public:
  const Instance* blocker() const;  // what does; none: nothing
  bool is_blocked() const { return blocker() != nullptr; }
  static constexpr int kHeight = 48;
  void create() override;
  void begin_step() override;
  void draw(Canvas& canvas) override;
};

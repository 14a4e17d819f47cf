#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Player_goal_parent;

// What the hero walks into at the end. From its doorway on its front covers him.
class House : public Instance {
 public:
  void step() override;
  void removed() override;

 protected:
  Instance& build_front(KindId kind, double dx);
  virtual void welcome() {}  // he is in the doorway

 private:
  Ref<> front_;
  bool entered_ = false;
};

// At the pole. A small windmill comes up for him, but not in Kavra.
class ORVO_castle : public Kind<ORVO_castle, Instance, House> {
 public:
  enum Timer { FLAG_RISES };
  void create() override;
  void removed() override;
  void alarm0() override;

 protected:
  void welcome() override;
};

class Mini_flag : public Kind<Mini_flag, Instance> {
 public:
  void create() override;
  void step() override;
};

// Behind the bridge that the shears cut. Its door is shut until then.
class Castle : public Kind<Castle, Instance, House> {
 public:
  enum Timer { OPENS };
  void create() override;
  void alarm0() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
};

class ORVO_castle_front : public Kind<ORVO_castle_front, Instance> {};
class Castle_front : public Kind<Castle_front, Instance> {};

#pragma once
#include "core/parents/standable.h"
#include "core/words/roles.h"

// The coin switch: for ten seconds coins are bricks and bricks are coins. It stands and is stamped
// on, hangs and is struck from below, or is carried to where it is needed.
class Pswitch : public Kind<Pswitch, Holdparent, Standable>, public Struck {
 public:
  void create() override;
  void alarm3() override;  // can be taken, pressed and stood on again
  void alarm4() override;  // is gone after it was pressed from below
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Pswitch> on);

  void press_switch();
  void press_from_below();
  void struck(Hero&) override { inup ? press_from_below() : press_switch(); }

  void collide_walls() override;
  void apply_vertical_physics() override;

  bool press = false;  // from below

 protected:
  void meet_others() override;
  bool can_be_taken_now() const override { return !inmune && !inup; }

 private:
  bool is_under(const Instance& thing) const;
  void touch_weight(Instance& thing);
  void touch_enemy(Instance& enemy);
  void touch_thrown(Holdparent& thing);
};

// What is left of it for a moment.
class Pswitch_press : public Kind<Pswitch_press, Physicsparent> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override { removed(); }  // nothing stands on it any more
  void alarm1() override { remove(*this); }
  void step() override;

 private:
  Ref<Solidtop> mytop;
};

#pragma once
#include "core/parents/holdparent.h"

// What the hero carries and throws and, while it lies there, stands on: a coin switch, a shock
// block, an enemy in ice. Its top is a thing of its own that goes along with it.
class Standable : public Holdparent {
 public:
  void removed() override;
  void begin_step() override;  // its top goes along
  void step() override;

 protected:
  // What happens to it before it can be taken; it may be gone then.
  virtual void meet_others() {}
  virtual bool can_be_taken_now() const { return !inmune; }

  void put_top(KindId floor, double tread = 0);  // a Solidphy is also a wall to others
  void drop_top();
  void hide_top();  // while it moves: its own top is neither wall nor floor to it
  bool has_top() const { return mytop.even_asleep() != nullptr; }

  bool is_beside(const Hero& hero) const;  // and he faces it
  Hero* rider() const;                     // who stands on it while it falls
  void carry_down(Hero& hero);
  Box above() const;              // where things come down on it
  bool meets_icicle();            // one falls on it and breaks
  Physicsparent* rammer() const;  // a shell that slides into it
  bool stops_at(Families walls);  // it does not bounce off them

  enum Hit { NOTHING, FLOOR, CEILING };
  Hit fall_or_land();

  Ref<> mytop;

 private:
  void move_freely();
  void meet_liquid();
  double tread_ = 0;  // how deep in it things stand
};

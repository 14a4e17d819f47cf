#pragma once
#include "core/words/solids.h"

class Hero;

// Goes its way and takes along whoever stands on it.
class Platform_parent : public Kind<Platform_parent, Solidtop> {
 public:
  void step() override;  // takes him along to the side
  // And up and down, once it has moved; the level manager tells it, before its camera looks.
  void lift_riders();

  // The top of a thing that moves by itself is put where that is now, after it has moved.
  void follow(double to_x, double to_y);

 private:
  bool carries(const Hero& hero) const;
  bool is_first_to_carry(const Hero& hero) const;
  void lift_hero(Hero& hero) const;
  void lift_things() const;
};

// What stands on a thing that was carried so far, and all that stands on that.
void take_along(const Instance& below, double dx, double dy);

// Who stands on a lift. Whoever hops there would be left behind.
inline bool is_on_lift(const Instance& thing) {
  const Instance* floor = thing.carrier.get();
  return floor != nullptr && floor->is<Platform_parent>();
}

// Such a top. Whoever has one makes it, lets it follow and removes it with itself.
class Top {
 public:
  // Thin, in cells, so that the feet of its owner do not find it.
  void make(Instance& owner, double x, double y, double height = 0.25);
  void follow(double to_x, double to_y);
  void remove();
  bool is(const Instance& thing) const { return top_.get() == &thing; }

 private:
  Ref<Platform_parent> top_;
};

// One that gives way under the hero, and shakes before it does.
class Loose_platform : public Platform_parent {
 public:
  enum Timer { SHAKES = 2, SHAKES_BACK };

  void alarm2() override;  // shakes to the left
  void alarm3() override;  // and back

 protected:
  bool is_stood_on(double beside = 0) const;  // his feet may also stand that far beside it
  void shake_no_more();
};

#pragma once
#include <array>

#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Holdparent;
class Hero;

// Keys open locked doors. The hero can carry as many as the level has of those; one more shatters.
class Key : public Kind<Key, Instance> {
 public:
  void create() override;
  static void contacts(Contacts<Key> on);

  void break_key(Instance* hitter);

 private:
  void touch_hero(Hero& hero);
  void pop_up(Instance& hitter);  // and comes to the hero by itself
  void touch_carried(Holdparent& thing);
};

// What enemies and pink coins leave: pops up, waits, and flies to the hero.
class Key_appear : public Kind<Key_appear, Instance> {
 public:
  void create() override;
  void alarm0() override;  // sets off
  void alarm1() override;  // glitters
  void step() override;
  static void contacts(Contacts<Key_appear> on);

  void break_key(Instance* hitter);
  void collect(Instance& taker);

  enum { RISES, WAITS, COMES };
  int ready = RISES;

 private:
  void come();
  void touch_taker(Instance& taker);
};

// The keys that he carries, in a row behind him: as many as global.keys.
class Key_fallow : public Kind<Key_fallow, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

 private:
  struct Place {
    double x, y;
  };
  void go_behind(const Instance& leader, double leader_depth, bool moves);

  std::array<Place, 72> way_{};  // where the first key was, the newest first
};

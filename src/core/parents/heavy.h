#pragma once
#include "core/parents/physicsparent.h"
#include "core/parents/platform_parent.h"

class Hero;

// A body of iron, stone or wood: it falls, rides on lifts and stops at walls. What it comes down on
// is pushed, and crushed against a floor.
class Heavy : public Physicsparent {
 public:
  void removed() override;
  void step() override;      // slides until it lies still
  void end_step() override;  // its top goes along
  void collide_walls() override;
  void apply_vertical_physics() override;

  template <class Self>
  static void contacts(Contacts<Self> on) {
    on.template touch<Enemyparent_held>(&Heavy::press);
    on.template touch<Bossparent>(&Heavy::press);
    on.template touch<Enemyparent>(&Heavy::press);
    on.template touch<Powerupparent>(&Heavy::press);
    on.template touch<Pelto>(&Heavy::press_hero);
  }

 protected:
  void put_top();                            // whoever stands on it goes along with it
  void let_hero_out();                       // who got into it, to the side that is free
  virtual Fall air() const;                  // how fast it falls where it is
  virtual double load() const { return 0; }  // px over its top that walls stop, too
  virtual double waterline() const;          // what is below the surface makes it fall slowly
  void press(Physicsparent& thing);          // an enemy, a boss, an item
  void press_hero(Hero& hero);

 private:
  bool comes_down_on(const Instance& thing, double within) const;
  bool crushes(const Instance& thing) const;

  Top mytop_;
};

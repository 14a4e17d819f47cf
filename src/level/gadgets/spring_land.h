#pragma once
#include "core/parents/aloft.h"
#include "core/parents/piled.h"
#include "core/parents/platform_parent.h"

class Hero;

// The sideways spring: its top is for standing, its sides throw back whatever touches them. Dropped
// on another one it stays there, and the pile moves as one.
class Spring_land
    : public Kind<Spring_land, Physicsparent, Aloft<Piled<Spring_land, Physicsparent>>> {
 public:
  void create() override;
  void removed() override;
  void step() override;
  void end_step() override;
  void animation_end() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Spring_land> on);

  void spring_bounce();

 private:
  void throw_hero(Hero& hero);
  void throw_thing(Physicsparent& thing);
  bool has_room(int way) const;

  Top mytop_;
};

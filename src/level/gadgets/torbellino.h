#pragma once
#include "core/parents/physicsparent.h"

class Bortice;
class Hero;

// A whirlwind that walks to and fro on its ground, with a draught above it that lifts things.
class Torbellino : public Kind<Torbellino, Physicsparent> {
 public:
  void create() override;
  void removed() override;
  void alarm0() override;   // its draught begins
  void alarm10() override;  // sets off
  void step() override;
  void draw(Canvas& canvas) override;

  void collide_walls() override;
  void turn_at_ledge();

  Ref<Bortice> bortice;
};

// The draught. Near its upper end the hero can leap out of it.
class Bortice : public Kind<Bortice, Instance> {
 public:
  void create() override;
  void animation_end() override;
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Bortice> on);

  Ref<Torbellino> bort;  // whose it is
  bool salto = false;    // he has leapt, and does not fall yet

 private:
  void lift(Physicsparent& thing);
  void lift_hero(Hero& hero);
};

#pragma once
#include "core/words/solids.h"

class Hero;

// Clouds that one walks on, and clouds that throw one up.

class Nube : public Kind<Nube, Solidtop> {
 public:
  void create() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Nube> on);

 private:
  void stop(Instance& bob);  // one that falls on it, and is gone
};

class Bouncycloud : public Kind<Bouncycloud, Instance> {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;

 private:
  enum { RESTS, STRETCHES, SHRINKS };
  void swing();
  void throw_up(Hero& hero);

  int ready = RESTS;
  double index = 0;  // the frame drawn
  double scale = 1;
  bool bounces = false;  // in Kavra, by its frames
};

void dress_as_nube(Instance& cloud);
int bouncycloud_look();  // by theme, of those that its style has

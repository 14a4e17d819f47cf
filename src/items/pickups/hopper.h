#pragma once
#include "core/parents/powerupparent.h"

// Items that hop along and never come to rest.
class Hopper : public Powerupparent {
 public:
  void alarm10() override;  // sets off
  void step() override;

 protected:
  struct Hop {
    double height, by_night;
    double lift = 1;  // px off the ground at once
  };
  virtual Hop hop() const { return {3, 4.125}; }
  void begin(Sprite look, double animation);
};

class Frogsuit : public Kind<Frogsuit, Powerupparent, Hopper> {
 public:
  void create() override { begin(spr<"spr_frogsuit">, 0); }

 protected:
  Sound sound_new_form() const override { return snd<"snd_changeleaf">; }
};

class Hammersuit : public Kind<Hammersuit, Powerupparent, Hopper> {
 public:
  void create() override { begin(spr<"spr_hammersuit">, 0); }

 protected:
  Sound sound_new_form() const override { return snd<"snd_changeleaf">; }
};

// Gives star power instead of a form.
class Star : public Kind<Star, Powerupparent, Hopper> {
 public:
  void create() override;
  void touch_hero(Hero& hero) override;

 protected:
  Hop hop() const override { return {4, 5.125, 0}; }
};

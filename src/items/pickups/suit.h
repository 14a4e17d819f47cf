#pragma once
#include "core/parents/powerupparent.h"

// Suits that walk, each in its own way.

class Hen_mushroom : public Kind<Hen_mushroom, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
  void step() override;
  void touch_block(Blockparent& block) override;  // always hops off unhurt

 protected:
  Sound sound_new_form() const override { return snd<"snd_hen_powerup">; }
};

class Penguin_suit : public Kind<Penguin_suit, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
};

class Superarcon : public Kind<Superarcon, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
  void step() override;  // it rolls
  void draw(Canvas& canvas) override;

  double rotacion = 0;
};

// The costume: lies there and glints.
class Kest : public Kind<Kest, Powerupparent> {
 public:
  void create() override;
  void alarm0() override;  // the next glint
  void animation_end() override;
  void step() override;

 protected:
  bool burns() const override { return false; }
  bool shows_points() const override { return false; }
  void transform() override;
  Sound sound_new_form() const override { return snd<"snd_ORVO_powerup_kest">; }
  Sound sound_same_form() const override { return snd<"snd_ORVO_kest_getitem">; }
};

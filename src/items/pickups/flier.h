#pragma once
#include "core/parents/powerupparent.h"

// Items that no wall or floor holds.

// The fan of style Tesk and the kite of style Pelk sway down.
class Cap : public Kind<Cap, Powerupparent> {
 public:
  void create() override;
  void alarm0() override;
  void alarm10() override;
  void step() override;
  void touch_hero(Hero& hero) override;

  bool ready = false;  // sways

 private:
  void sway_down();
  void give_cape(Hero& hero);
  double swing_ = 0;  // frames of its present way to and fro
};

class Propellershroom : public Kind<Propellershroom, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
  void step() override;

  int dist = 0;        // how often it has turned up or down
  double y_start = 0;  // its glide is measured from there

 private:
  void glide();
};

// Hangs in the air, and blows the hero of style Pelk up like itself.
class Pballon : public Kind<Pballon, Powerupparent> {
 public:
  void create() override;
  void alarm10() override;
  void step() override;

  double timer = 0;  // frames

 protected:
  void transform() override;
  Sound sound_new_form() const override { return snd<"snd_pballon_item">; }
};

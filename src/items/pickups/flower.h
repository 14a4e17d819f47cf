#pragma once
#include "core/parents/powerupparent.h"

// Peppers and balls stay where they land.

class Fireflower : public Kind<Fireflower, Powerupparent> {
 public:
  void create() override;
  void step() override;
};

// Makes the hero of style Orvo a juggler, and has a tune of its own.
class Superflower : public Kind<Superflower, Powerupparent> {
 public:
  void create() override;
  void step() override;

 protected:
  Sound sound_new_form() const override { return snd<"snd_ORVO_powerup_superflower">; }
};

#pragma once
#include "core/parents/powerupparent.h"

// Makes the hero of style Orvo a giant. Its picture stands around its x, y.
class Megamushroom : public Kind<Megamushroom, Powerupparent> {
 public:
  void create() override;
  void alarm10() override { walk_off(); }
  void step() override;
  void draw(Canvas& canvas) override;

 protected:
  Sound sound_new_form() const override { return snd<"snd_ORVO_powerup_supermushroom">; }
};

#pragma once
#include "core/physicsparent.h"

class Blockparent;
class Pelto;

// What the hero collects to change his form: walks, or flies on wings, or hangs from a parachute.
class Powerupparent : public Kind<Powerupparent, Physicsparent> {
 public:
  void create() override;
  void removed() override;
  void alarm10() override;  // takes off; many items start to walk here
  void step() override;
  void draw(Canvas& canvas) override;
  static void contacts(Contacts<Powerupparent> on);

  void collide_walls() override;
  virtual void touch_block(Blockparent& block);
  virtual void touch_hero(Pelto& hero);  // collected

  int direct = -1;
  int wings = 0;
  double wings_anim = 0;
  int progresivo = 0;  // becomes a mushroom while the hero is small
  Sprite sprite_wings;
};

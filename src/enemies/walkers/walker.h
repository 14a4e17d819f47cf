#pragma once
#include "core/parents/enemyparent.h"
#include "core/remains/enemy_dead.h"

// What the walking enemies share: how they set off, hang from a parachute and die. Each is still a
// child of Enemyparent in the family tree.
class Walker : public Enemyparent {
 public:
  void alarm10() override;  // sets off once it stands, rises or hangs
  void die(Instance& hitter) override;

 protected:
  virtual Corpse corpse() const { return {.sprite = sprite, .frame = frame, .direct = direct}; }

  // Sways down, and sets off again after it has landed. The parachute stays behind at that place.
  void hang(double xparachute, double yparachute);
};

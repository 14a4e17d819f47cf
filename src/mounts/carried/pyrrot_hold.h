#pragma once
#include "mounts/carried/enemyparent_held.h"

// A pressure cooker that somebody has heated up. It can be carried, thrown and kicked until it
// explodes.
class Pyrrot_hold : public Kind<Pyrrot_hold, Enemyparent_held> {
 public:
  enum { STILL = 4, BURSTS = 5, SMOKE = 6 };  // its alarms

  void create() override;
  void alarm4() override;  // nothing moves any more: it is about to go off
  void alarm5() override;  // goes off
  void alarm6() override;  // smokes
  void step() override;
  void draw(Canvas& canvas) override;

  void die(Instance& hitter) override;
  void stomped(Instance& hitter) override;  // a spin jump kicks it away

 private:
  void burn();
};

// A plume out of its valve that trails behind it, larger while the lid `jumps`.
void draw_bursting(Canvas& canvas, const Instance& cooker, bool jumps, int way = 1);
// Kavra: a puff from its valve, behind and above it.
void valve_smoke(const Instance& cooker, double behind, double above);

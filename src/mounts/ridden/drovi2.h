#pragma once
#include "mounts/ridden/anteater.h"
#include "mounts/ridden/seat.h"

// The companion with the hero on his back. The run key snaps at what is before him, and spits it
// out again.
class Drovi2 : public Kind<Drovi2, Instance, Seat>, public Anteater {
 public:
  enum Timer { TONGUE, SHUT, DONE };
  enum Face { MOUTH_SHUT, MOUTH_OPEN, DELIGHTED };
  enum Snap { NOWHERE, IN_THE_AIR, ON_THE_GROUND };

  void create() override;
  void removed() override;
  void alarm0() override;  // his tongue shoots out
  void alarm1() override;  // it is back
  void alarm2() override { licking = false; }
  void draw(Canvas& canvas) override;

  void dismount() override;   // he waits
  void knock_off() override;  // he runs
  Sprite at_door() const override;

  virtual void spit();
  void swallow();  // with delight

  int locked = NOWHERE;   // where he snaps or spits
  int anim = MOUTH_SHUT;  // his face meanwhile

 protected:
  Ride ride() const override { return ANTEATER; }
  void carry(Hero& hero) override;
  void carry_figure(Instance& figure) override;  // which draws him
  void show_spit(int frames);

 private:
  void lick(const Hero& hero);
  void strike_pose(const Hero& hero);
  void show(Sprite pose, double shown, double speed = 0);
  void draw_rider(Canvas& canvas, const Hero& hero);
};

class Drovi_red : public Kind<Drovi_red, Drovi2> {
 public:
  void create() override;
  void spit() override;  // fire
};

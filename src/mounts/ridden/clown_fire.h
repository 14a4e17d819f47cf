#pragma once
#include "mounts/ridden/clown.h"

// The goose with a pepper mill that shoots. The attack key charges it, and it swells and grows
// angry; let go, it fires.
class Clown_fire : public Kind<Clown_fire, Clown> {
 public:
  void begin_step() override;
  void draw(Canvas& canvas) override;

  int fire = 0;                 // the charge; complete above 120
  bool carga = false;           // is being charged
  double anim_fire_charge = 0;  // frame of the flame that it gathers

 protected:
  const Faces& faces() const override;
  void use_key() override {}  // it charges instead

 private:
  void charge();
  void let_go();
  void stop_charge();

  Voice rising_, full_;
};

#pragma once
#include "core/words/roles.h"
#include "hazards/missile.h"

// Topero's seed: it flies level, once it has climbed as high as he meant it to.
class Wrench : public Kind<Wrench, Instance, Missile>, public Struck {
 public:
  void create() override;
  void step() override;
  void draw(Canvas& canvas) override;
  template <class Self>
  static void contacts(Contacts<Self> on) {
    Missile::contacts(on);
    on.template touch<Invincibility>(&Wrench::die);
  }

  virtual void die(Instance& hitter);
  void struck(Hero& hero) override;

  int height = 0;  // one of five, the lowest 0
};

#pragma once
#include "core/words/roles.h"
#include "hero/shots/hurled.h"

// The forks that are thrown.
class Grunhammer : public Kind<Grunhammer, Instance, Hurled>, public Struck {
 public:
  void create() override;
  void step() override;
  static void contacts(Contacts<Grunhammer> on);

  void struck(Hero& hero) override;

  bool modo_lava = false;  // sinks in lava or poison

 protected:
  const Arcs& arcs() const override;

 private:
  void touch_hero(Hero& hero);
  void sink();
};

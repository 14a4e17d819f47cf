#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"
#include "hero/pelto.h"

// The end of the first level. Whoever walks through it hears the jingle, gets points for the time
// that is left and finds himself at the start again, in the next theme and style, with all he has.
class Arch : public Kind<Arch, Instance> {
 public:
  static void contacts(Contacts<Arch> on) { on.touch<Pelto>(&Arch::passed); }
  void create() override;
  void alarm0() override;  // the jingle is over
  void alarm1() override;  // time becomes points
  void alarm2() override;  // he hops with joy

 private:
  void passed(Pelto& hero);
  bool open = true;
};

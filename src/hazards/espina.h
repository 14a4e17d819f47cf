#pragma once
#include "core/words/kinds.h"
#include "engine/world/kind_registry.h"

class Pelto;

// A spine that a winged spiny has shot. It flies straight through everything, flickers and is gone.
class Espina : public Kind<Espina, Instance> {
 public:
  void create() override;
  void alarm0() override;  // flickers
  void alarm1() override { remove(*this); }
  void step() override;
  void end_step() override;
  static void contacts(Contacts<Espina> on);

 private:
  void touch_hero(Pelto& hero);
};

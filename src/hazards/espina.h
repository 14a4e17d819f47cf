#pragma once
#include "hazards/missile.h"

// A bristle that a winged spiny has shot. It flies straight, flickers and is gone.
class Espina : public Kind<Espina, Instance, Missile> {
 public:
  void create() override;

 protected:
  bool is_lost() const override;
};

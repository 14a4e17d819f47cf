#pragma once
#include "core/words/roles.h"
#include "engine/world/ref.h"

// Lives on after somebody threw it, also as something else: out of a tumbling brush a walking one
// gets up.
class Litter : public Role {
 public:
  Ref<> thrower;
};

// How many of them are about, asleep or not. Whoever throws without end waits while it is enough.
int thrown_by(const Instance& thrower);

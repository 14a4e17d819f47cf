#pragma once
#include "core/words/roles.h"
#include "engine/world/ref.h"

// Lives on after somebody threw it, also as something else: out of a tumbling brush a walking one
// gets up.
class Litter : public Role {
 public:
  Ref<> thrower;
};

// How many of them are about, asleep or not.
int thrown_by(const Instance& thrower);
// Whoever throws without end waits while it is as many. In a level his time hardly allows it, but
// the title goes on for hours.
inline constexpr int kMostLitter = 100;

#pragma once
#include <vector>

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

// What somebody hands out one by one. The hero may have left it all where he can't fetch it, so
// there is always another; of too many the oldest ends, but never in his hands.
class Handouts {
 public:
  explicit Handouts(std::size_t most) : most_(most) {}
  void add(const Instance& thing);
  const Instance* latest() const;  // none: it is used up, or sleeps somewhere

 private:
  std::size_t most_;
  std::vector<Ref<>> all_;  // from the oldest, asleep or not
};

#include "core/parents/litter.h"

#include <algorithm>

#include "core/words/kinds.h"
#include "engine/world/world.h"

int thrown_by(const Instance& thrower) {
  return static_cast<int>(
      std::ranges::count_if(world.all(kind<Physicsparent>, true), [&thrower](Instance* thing) {
        const auto* thrown = dynamic_cast<const Litter*>(thing);
        return thrown != nullptr && thrown->thrower == &thrower;
      }));
}

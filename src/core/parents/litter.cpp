#include "core/parents/litter.h"

#include <algorithm>

#include "core/words/helpers.h"
#include "core/words/kinds.h"
#include "engine/world/world.h"

int thrown_by(const Instance& thrower) {
  return static_cast<int>(
      std::ranges::count_if(world.all(kind<Physicsparent>, true), [&thrower](Instance* thing) {
        const auto* thrown = dynamic_cast<const Litter*>(thing);
        return thrown != nullptr && thrown->thrower == &thrower;
      }));
}

const Instance* Handouts::latest() const { return all_.empty() ? nullptr : all_.back().get(); }

void Handouts::add(const Instance& thing) {
  std::erase_if(all_, [](const Ref<>& one) { return one.even_asleep() == nullptr; });
  all_.emplace_back(thing);
  if (all_.size() <= most_) return;
  const auto oldest =
      std::ranges::find_if(all_, [](const Ref<>& one) { return !one.even_asleep()->stays_awake; });
  if (oldest == all_.end()) return;
  if (*oldest) make_puff((*oldest)->x, (*oldest)->y);
  remove(*oldest->even_asleep());
}

#pragma once
#include <array>

#include "engine/world/kind.h"

// Gives every type of the family tree (core/words/family_tree.inc) its place, whether it is built
// or not: exists<Cannonball>() needs no more than this page.

#define KIND(name, parent) class name;
#include "core/words/family_tree.inc"
#undef KIND

namespace kind_number {
enum : KindId {
  Instance,
#define KIND(name, parent) name,
#include "core/words/family_tree.inc"
#undef KIND
  count
};
}  // namespace kind_number

inline constexpr std::array<KindId, kind_number::count> kKindParents = {
    kNoKind,
#define KIND(name, parent) kind_number::parent,
#include "core/words/family_tree.inc"
#undef KIND
};

// The tree stands depth first, so a family ends with its last member's last member.
inline constexpr std::array<KindId, kind_number::count> kKindLasts = [] {
  std::array<KindId, kind_number::count> last{};
  for (KindId id = kind_number::count - 1; id >= 0; --id) {
    if (last[static_cast<std::size_t>(id)] < id) last[static_cast<std::size_t>(id)] = id;
    KindId parent = kKindParents[static_cast<std::size_t>(id)];
    if (parent >= 0 && last[static_cast<std::size_t>(parent)] < last[static_cast<std::size_t>(id)])
      last[static_cast<std::size_t>(parent)] = last[static_cast<std::size_t>(id)];
  }
  return last;
}();

#define KIND(name, parent)                          \
  template <>                                       \
  struct KindOf<name> {                             \
    using Parent = ::parent;                        \
    static constexpr KindId id = kind_number::name; \
    static constexpr KindId last = kKindLasts[id];  \
  };
#include "core/words/family_tree.inc"
#undef KIND

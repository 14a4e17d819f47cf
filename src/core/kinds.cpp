#include "core/kinds.h"

namespace {

constexpr const char* kNames[] = {
    "Instance",
#define KIND(name, parent) #name,
#include "core/family_tree.inc"
#undef KIND
};

constexpr auto kEntries = [] {
  std::array<KindEntry, kind_number::count> entries{};
  for (std::size_t i = 0; i < entries.size(); ++i)
    entries[i] = {kNames[i], kKindParents[i], kKindLasts[i]};
  return entries;
}();

// Depth first: whoever stands between a type and its parent belongs to that parent too.
constexpr bool depth_first() {
  for (KindId id = 1; id < kind_number::count; ++id) {
    KindId parent = kKindParents[static_cast<std::size_t>(id)];
    for (KindId between = static_cast<KindId>(id - 1); between > parent; --between) {
      KindId up = between;
      while (up > parent) up = kKindParents[static_cast<std::size_t>(up)];
      if (up != parent) return false;
    }
  }
  return true;
}
static_assert(depth_first(), "core/family_tree.inc: a type stands outside its parent's family");

}  // namespace

const std::span<const KindEntry> family_tree = kEntries;

#include "core/words/kinds.h"

#include "engine/outside/pace.h"
#include "engine/outside/platform.h"
#include "engine/outside/text_dialog.h"
#include "engine/picture/particles.h"
#include "engine/picture/screen.h"
#include "engine/picture/surface.h"
#include "engine/sound/speaker.h"
#include "engine/world/world_impl.h"

namespace {

constexpr const char* kNames[] = {
    "Instance",
#define KIND(name, parent) #name,
#include "core/words/family_tree.inc"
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
static_assert(depth_first(),
              "core/words/family_tree.inc: a type stands outside its parent's family");

// To the linker two classes of one name are the same, so the runtime's must be called otherwise. No
// type of the game is defined in this file.
template <class T>
constexpr bool is_defined = requires {
  sizeof(T);
};
#define KIND(name, parent) \
  static_assert(!is_defined<name>, "the runtime has a class called " #name);
#include "core/words/family_tree.inc"
#undef KIND

}  // namespace

const std::span<const KindEntry> family_tree = kEntries;

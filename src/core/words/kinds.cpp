#include "core/words/kinds.h"

#include "engine/outside/pace.h"
#include "engine/outside/platform.h"
#include "engine/outside/text_dialog.h"
#include "engine/picture/particles.h"
#include "engine/picture/screen.h"
#include "engine/picture/surface.h"
#include "engine/sound/speaker.h"
#include "engine/world/world_impl.h"

#define OWN_KIND(name, parent) KIND(name, parent)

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

namespace {

constexpr auto kEntries = [] {
  std::array<KindEntry, kind_number::count> entries = {{
      {"Instance", kNoKind, 0},
#define KIND(name, parent) {#name, kind_number::parent, kind_number::name},
#include "core/words/family_tree.inc"
#undef KIND
  }};
  // The tree stands depth first, so a family ends with its last member's last member.
  for (std::size_t id = entries.size() - 1; id > 0; --id) {
    KindId& last = entries[static_cast<std::size_t>(entries[id].parent)].last;
    last = std::max(last, entries[id].last);
  }
  return entries;
}();
constexpr KindId parent_of(KindId kind) { return kEntries[static_cast<std::size_t>(kind)].parent; }

// Depth first: whoever stands between a type and its parent belongs to that parent too.
constexpr bool depth_first() {
  for (KindId id = 1; id < kind_number::count; ++id) {
    KindId parent = parent_of(id);
    for (KindId between = static_cast<KindId>(id - 1); between > parent; --between) {
      KindId up = between;
      while (up > parent) up = parent_of(up);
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

template <class T>
constexpr KindId place = kNoKind;
#define KIND(name, parent) \
  template <>              \
  constexpr KindId place<name> = kind_number::name;
#include "core/words/family_tree.inc"
#undef KIND

template <class T>
constinit const KindId KindOf<T>::id = place<T>;
template <class T>
constinit const KindId KindOf<T>::last = kEntries[place<T>].last;
#define KIND(name, parent) template struct KindOf<name>;
#include "core/words/family_tree.inc"
#undef KIND

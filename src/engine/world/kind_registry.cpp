#include "engine/world/kind_registry.h"

#include <algorithm>

KindType& kind_type(KindId kind) {
  static std::vector<KindType> types(family_tree.size());
  return types[static_cast<std::size_t>(kind)];
}

const KindType& complete_kind(KindId kind) {
  KindType& type = kind_type(kind);
  if (!type.complete) {
    type.complete = true;
    KindId parent = kind_parent(kind);
    if (parent > 0) type.contacts = complete_kind(parent).contacts;
    if (type.declare != nullptr) type.declare(type.contacts);
  }
  return type;
}

KindId kind_named(std::string_view name) {
  auto at = std::find_if(family_tree.begin(), family_tree.end(),
                         [name](const KindEntry& entry) { return entry.name == name; });
  return at == family_tree.end() ? kNoKind : static_cast<KindId>(at - family_tree.begin());
}

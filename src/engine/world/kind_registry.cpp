#include "engine/world/kind_registry.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

namespace {

std::vector<KindRun> whom(const std::vector<Contact>& contacts) {
  std::vector<KindRun> runs;
  for (KindId kind = 1; kind < static_cast<KindId>(family_tree.size()); ++kind) {
    if (std::ranges::none_of(contacts, [kind](const Contact& one) { return one.is_for(kind); }))
      continue;
    if (runs.empty() || runs.back().last != kind - 1) runs.push_back({kind, kind});
    runs.back().last = kind;
  }
  return runs;
}

[[noreturn]] void refuse(KindId kind, const char* why) {
  std::fprintf(stderr, "%s: %s\n", kind_name(kind), why);
  std::_Exit(EXIT_FAILURE);
}

}  // namespace

KindType& claim_kind(KindId kind, KindId parent, std::ptrdiff_t offset) {
  KindType& type = kind_type(kind);
  if (offset != 0) refuse(kind, "Kind<> has to be the first of its parents");
  if (kind_parent(kind) != parent) refuse(kind, "the family tree names another parent");
  if (type.claimed) refuse(kind, "two classes have this place in the family tree");
  type.claimed = true;
  return type;
}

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
    type.partners = whom(type.contacts);
    type.choosy = std::ranges::any_of(
        type.contacts, [](const Contact& contact) { return contact.matters != nullptr; });
  }
  return type;
}

void KindType::ask(KindId partner, std::vector<Contact::Matters>& asked) const {
  asked.clear();
  for (const Contact& contact : contacts) {
    if (!contact.is_for(partner)) continue;
    if (contact.matters == nullptr) return asked.clear();
    asked.push_back(contact.matters);
  }
}

KindId kind_named(std::string_view name) {
  auto at = std::find_if(family_tree.begin(), family_tree.end(),
                         [name](const KindEntry& entry) { return entry.name == name; });
  return at == family_tree.end() ? kNoKind : static_cast<KindId>(at - family_tree.begin());
}

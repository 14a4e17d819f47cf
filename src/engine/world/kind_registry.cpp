#include "engine/world/kind_registry.h"

#include <algorithm>
#include <cstdio>
#include <cstdlib>

namespace {

std::vector<KindRun> whom(const std::vector<Contact>& contacts) {
  std::vector<KindRun> runs;
  for (const Contact& contact : contacts)
    if (contact.react) runs.push_back({contact.with, kind_entry(contact.with).last});
  std::sort(runs.begin(), runs.end(),
            [](const KindRun& a, const KindRun& b) { return a.first < b.first; });
  // Of two families one holds the other, or they have nothing in common.
  std::vector<KindRun> apart;
  for (const KindRun& run : runs)
    if (apart.empty() || run.first > apart.back().last) apart.push_back(run);
  return apart;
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

bool KindType::may_react(const Instance& self, const Instance& partner) const {
  if (!choosy) return true;
  const KindId with = partner.kind();
  return std::ranges::any_of(contacts, [&](const Contact& contact) {
    return is_family(with, contact.with) && contact.react &&
           (contact.matters == nullptr || contact.matters(self, partner));
  });
}

KindId kind_named(std::string_view name) {
  auto at = std::find_if(family_tree.begin(), family_tree.end(),
                         [name](const KindEntry& entry) { return entry.name == name; });
  return at == family_tree.end() ? kNoKind : static_cast<KindId>(at - family_tree.begin());
}

#include "editor/placeable.h"

#include <algorithm>

namespace {

std::vector<std::unique_ptr<PlaceableRow>>& rows() {
  static std::vector<std::unique_ptr<PlaceableRow>> all(family_tree.size());
  return all;
}

}  // namespace

void list_placeable(KindId kind, PlaceableRow row) {
  rows()[static_cast<std::size_t>(kind)] = std::make_unique<PlaceableRow>(std::move(row));
}

const PlaceableRow* placeable(KindId kind) {
  return kind == kNoKind ? nullptr : rows()[static_cast<std::size_t>(kind)].get();
}

const std::vector<KindId>& placeable_kinds() {
  static const std::vector<KindId> kinds = [] {
    std::vector<KindId> all;
    for (std::size_t i = 0; i < rows().size(); ++i)
      if (rows()[i] != nullptr) all.push_back(static_cast<KindId>(i));
    std::ranges::stable_sort(all, {}, [](KindId kind) { return placeable(kind)->order; });
    return all;
  }();
  return kinds;
}

bool is_full(KindId kind) {
  const PlaceableRow* row = placeable(kind);
  if (row == nullptr || row->most == 0) return false;
  int number = world.count(kind, true);
  for (KindId other : row->counted_with) number += world.count(other, true);
  return number >= row->most;
}

const Box& footprint_of(KindId kind) {
  constexpr std::size_t kStyles = 4;  // what is small in one is a giant in another
  static std::vector<std::array<std::optional<Box>, kStyles>> known(family_tree.size());
  std::optional<Box>& cells = known[static_cast<std::size_t>(kind)][global.apariencia];
  if (!cells) {
    Instance& one = *world.make(kind, 0, 0);
    cells = one.box();
    remove(one);
  }
  return *cells;
}

KindId chosen_variant(KindId kind) {
  const PlaceableRow* row = placeable(kind);
  if (row == nullptr || row->variants == nullptr || row->variants->memory == nullptr) return kind;
  return row->variants->kinds[static_cast<std::size_t>(editing.*row->variants->memory)];
}

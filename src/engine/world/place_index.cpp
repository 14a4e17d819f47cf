#include "engine/world/place_index.h"

#include <algorithm>

namespace {

PlaceIndex::Entry entry_of(Instance& thing, const Box& box) {
  auto whole = [](double edge) { return static_cast<std::int32_t>(std::clamp(edge, -1e9, 1e9)); };
  return {&thing,           whole(box.left),   whole(box.top),
          whole(box.right), whole(box.bottom), thing.kind()};
}

}  // namespace

PlaceIndex::Span PlaceIndex::span_of(std::uint32_t code) {
  auto part = [code](int shift, std::uint32_t mask) {
    return static_cast<int>(code >> shift & mask);
  };
  return {part(0, 0x1ff), part(9, 0xf), part(13, 0x1ff), part(22, 0xf)};
}

std::uint32_t PlaceIndex::insert(Instance& thing, const Box& box, const Box& area) {
  Span span = span_of(area);
  visit_cells(span, [entry = entry_of(thing, box)](Cell& cell) { cell.push_back(entry); });
  return span.code();
}

void PlaceIndex::remove(const Instance& thing, std::uint32_t cells) {
  visit_cells(span_of(cells), [&thing](Cell& cell) {
    auto at = std::find_if(cell.begin(), cell.end(),
                           [&thing](const Entry& entry) { return entry.thing == &thing; });
    if (at == cell.end()) return;
    *at = cell.back();
    cell.pop_back();
  });
}

std::uint32_t PlaceIndex::move(Instance& thing, std::uint32_t cells, const Box& box,
                               const Box& area) {
  if (span_of(area).code() != cells) {
    remove(thing, cells);
    return insert(thing, box, area);
  }
  visit_cells(span_of(cells), [&thing, entry = entry_of(thing, box)](Cell& cell) {
    for (Entry& old : cell)
      if (old.thing == &thing) old = entry;
  });
  return cells;
}

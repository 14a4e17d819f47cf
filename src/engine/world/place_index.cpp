#include "engine/world/place_index.h"

#include <algorithm>
#include <tuple>

namespace {

PlaceIndex::Entry entry_of(Instance& thing, const Box& box) {
  auto whole = [](double edge) { return static_cast<std::int32_t>(std::clamp(edge, -1e9, 1e9)); };
  return {&thing,           thing.id(),        whole(box.left), whole(box.top),
          whole(box.right), whole(box.bottom), thing.kind()};
}

// Where a thing stands in a cell, or belongs.
PlaceIndex::Cell::iterator place_in(PlaceIndex::Cell& cell, KindId kind, std::uint64_t id) {
  return std::partition_point(cell.begin(), cell.end(), [=](const PlaceIndex::Entry& entry) {
    return std::tie(entry.kind, entry.id) < std::tie(kind, id);
  });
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
  visit_cells(span, [entry = entry_of(thing, box)](Cell& cell) {
    cell.insert(place_in(cell, entry.kind, entry.id), entry);
  });
  return span.code();
}

void PlaceIndex::remove(const Instance& thing, std::uint32_t cells) {
  visit_cells(span_of(cells), [kind = thing.kind(), id = thing.id()](Cell& cell) {
    cell.erase(place_in(cell, kind, id));
  });
}

std::uint32_t PlaceIndex::move(Instance& thing, std::uint32_t cells, const Box& box,
                               const Box& area) {
  if (span_of(area).code() != cells) {
    remove(thing, cells);
    return insert(thing, box, area);
  }
  visit_cells(span_of(cells), [entry = entry_of(thing, box)](Cell& cell) {
    *place_in(cell, entry.kind, entry.id) = entry;
  });
  return cells;
}

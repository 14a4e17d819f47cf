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

void PlaceIndex::enter(const Span& cells, const Span& but, const Entry& entry) {
  visit_cells(cells, but,
              [&entry](Cell& cell) { cell.insert(place_in(cell, entry.kind, entry.id), entry); });
}

void PlaceIndex::leave(const Span& cells, const Span& but, const Instance& thing) {
  visit_cells(cells, but, [kind = thing.kind(), id = thing.id()](Cell& cell) {
    cell.erase(place_in(cell, kind, id));
  });
}

std::uint32_t PlaceIndex::insert(Instance& thing, const Box& box, const Box& area) {
  const Span span = span_of(area);
  enter(span, kNone, entry_of(thing, box));
  return span.code();
}

void PlaceIndex::remove(const Instance& thing, std::uint32_t cells) {
  leave(span_of(cells), kNone, thing);
}

std::uint32_t PlaceIndex::move(Instance& thing, std::uint32_t cells, const Box& box,
                               const Box& area) {
  const Span before = span_of(cells), after = span_of(area);
  const Entry entry = entry_of(thing, box);
  if (after.code() != cells) {
    leave(before, after, thing);
    enter(after, before, entry);
  }
  const Span both{std::max(before.left, after.left), std::max(before.top, after.top),
                  std::min(before.right, after.right), std::min(before.bottom, after.bottom)};
  visit_cells(both, kNone, [&entry](Cell& cell) { *place_in(cell, entry.kind, entry.id) = entry; });
  return after.code();
}

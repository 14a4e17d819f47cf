#pragma once
#include <algorithm>
#include <cstdint>
#include <span>
#include <vector>

#include "engine/world/instance.h"
#include "engine/world/reals.h"

// Finds things by place. The room lies under cells of 32 pixels; each lists what reaches into it.
// What lies outside the largest room is kept in the cells along the edge.
class PlaceIndex {
 public:
  struct Entry {
    Instance* thing;
    std::uint64_t id;                       // the thing's: lower is older
    std::int32_t left, top, right, bottom;  // its box; right < left: touched by nothing
    KindId kind;
    bool touches(const Box& area) const {
      return right >= left && less(area.left, right + 1) && less(left, area.right + 1) &&
             less(area.top, bottom + 1) && less(top, area.bottom + 1);
    }
  };
  // By kind, then by age: in a crowd one looks only at those that one asks for, oldest first.
  using Cell = std::vector<Entry>;

  // `area` is all that a thing touches or covers when drawn. Returns the cells it now lies in.
  std::uint32_t insert(Instance& thing, const Box& box, const Box& area);
  void remove(const Instance& thing, std::uint32_t cells);
  std::uint32_t move(Instance& thing, std::uint32_t cells, const Box& box, const Box& area);

  // Every cell that an area reaches into, if only by a part of a pixel.
  template <class Visit>
  void visit(const Box& area, Visit visit) const {
    constexpr double kPart = 1 - kTolerance;
    Span span = span_of({area.left, area.top, area.right + kPart, area.bottom + kPart});
    for (int row = span.top; row <= span.bottom; ++row)
      for (int column = span.left; column <= span.right; ++column)
        visit(cells_[static_cast<std::size_t>(row * kColumns + column)]);
  }
  // Those of some kinds in these cells; the runs stand in order. `look` says whether it wants to
  // see more of the same kind in this cell.
  template <class Look>
  void search(const Box& area, std::span<const KindRun> runs, Look look) const {
    visit(area, [&runs, &look](const Cell& cell) {
      auto at = cell.begin();
      for (const KindRun& run : runs) {
        at = first_of(cell, at, run.first);
        while (at != cell.end() && at->kind <= run.last)
          at = look(*at) ? at + 1 : first_of(cell, at, static_cast<KindId>(at->kind + 1));
        if (at == cell.end()) return;
      }
    });
  }

 private:
  static constexpr int kCellSize = 32;
  static constexpr int kColumns = 9216 / kCellSize + 2;
  static constexpr int kRows = 16;

  struct Span {
    int left, top, right, bottom;
    // Packed into one number, so that a thing can remember where it is listed.
    std::uint32_t code() const {
      return static_cast<std::uint32_t>(left | top << 9 | right << 13 | bottom << 22);
    }
    bool has(int row, int column) const {
      return row >= top && row <= bottom && column >= left && column <= right;
    }
  };
  static constexpr Span kNone{0, 0, -1, -1};
  static int cell_at(double place, int count) {
    return static_cast<int>(std::clamp(place / kCellSize + 1, 0.0, count - 1.0));
  }
  static Span span_of(const Box& area) {
    return {cell_at(area.left, kColumns), cell_at(area.top, kRows), cell_at(area.right, kColumns),
            cell_at(area.bottom, kRows)};
  }
  static Span span_of(std::uint32_t code);
  static Cell::const_iterator first_of(const Cell& cell, Cell::const_iterator from, KindId kind) {
    if (from == cell.end() || from->kind >= kind) return from;
    return std::lower_bound(from, cell.end(), kind,
                            [](const Entry& entry, KindId other) { return entry.kind < other; });
  }
  void enter(const Span& cells, const Span& but, const Entry& entry);
  void leave(const Span& cells, const Span& but, const Instance& thing);
  // Those of a span, but for the ones that another has, too.
  template <class Visit>
  void visit_cells(const Span& span, const Span& but, Visit visit) {
    for (int row = span.top; row <= span.bottom; ++row)
      for (int column = span.left; column <= span.right; ++column)
        if (!but.has(row, column)) visit(cells_[static_cast<std::size_t>(row * kColumns + column)]);
  }

  std::vector<Cell> cells_ = std::vector<Cell>(static_cast<std::size_t>(kColumns * kRows));
};

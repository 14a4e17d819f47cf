#include "level/land/sizable.h"

#include "core/words/rooms.h"

namespace {

// Frames of the left end; the middle and the right end follow.
constexpr int kTop = 0, kBody = 3, kOtherBody = 6, kBottom = 9;
// Of a stalk: one cell wide, and the left half of two.
constexpr int kNarrowTop = 3, kWideTop = 4, kNarrow = 6, kWide = 7;
constexpr int kTallestNarrowStalk = 19;

int edge(int column, int columns) { return column == 0 ? 0 : column == columns - 1 ? 2 : 1; }

}  // namespace

void tile_row(int columns, const PutTile& put) {
  for (int i = 0; i < columns; ++i) put(kTop + edge(i, columns), i * kCell, 0);
}

void tile_box(int columns, int rows, const PutTile& put) {
  tile_row(columns, put);
  for (int row = 1; row < rows; ++row) {
    for (int i = 0; i < columns; ++i) {
      int body = (row * (columns + 1) + i) % 2 == 0 ? kBody : kOtherBody;
      put((row == rows - 1 ? kBottom : body) + edge(i, columns), i * kCell, row * kCell);
    }
  }
}

void tile_cap_and_stalk(int columns, int rows, const PutTile& put) {
  tile_row(columns, put);
  const double middle = columns * kCell / 2.0;
  const bool narrow = rows % 2 == 1 && rows <= kTallestNarrowStalk;
  for (int row = 1; row < rows; ++row) {
    if (narrow) {
      put(row == 1 ? kNarrowTop : kNarrow, middle - kCell / 2.0, row * kCell);
      continue;
    }
    int left = row == 1 ? kWideTop : kWide;
    put(left, middle - kCell, row * kCell);
    put(left + 1, middle, row * kCell);
  }
}

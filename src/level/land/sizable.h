#pragma once
#include <functional>

// How things of any size are put together from the frames of their strip, in the editor as in play.
// Sizes in cells, places in px from the upper left corner.
using PutTile = std::function<void(int frame, double dx, double dy)>;

void tile_row(int columns, const PutTile& put);
void tile_box(int columns, int rows, const PutTile& put);
void tile_cap_and_stalk(int columns, int rows, const PutTile& put);

// Of two that overlap, the lower one lies in front.
inline double sizable_depth(double y) { return 271 - y / 16; }

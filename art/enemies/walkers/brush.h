#pragma once
#include "art/figure.h"

// A scrubbing brush, with feet or without.
namespace art {

// clang-format off
inline constexpr Material kBrush      {{0x4c1c10, 0x8c3c1c, 0xd06c2c, 0xf4a04c, 0xffdc9c}};
inline constexpr Material kBristle    {{0x5c4030, 0xa88458, 0xe8cc8c, 0xfcecbc, 0xffffff}};
// clang-format on

// 12 px long, x is its middle. Its wood lies below y, its bristles rise 5 to 6 px above, by `high`.
Figure scrubbing_brush(Style style, double x, double y, double high = 1);
// Two of them back to back; four turns of it look like none.
Figure tumbling_brush(Style style, int turn);

}  // namespace art

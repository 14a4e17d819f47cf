#include "art/picture.h"

// Icicles hang from the upper edge of their cell. Those that fall are pale, crooked and cracked at
// their root, and drip. The others are straight old ice, which iron jaws grip from both sides.
namespace art {
namespace {

constexpr Material kIce{{0x2c5ca0, 0x4c94d0, 0x90d0f4, 0xccf0ff, 0xffffff}};
constexpr Material kOldIce{{0x102858, 0x1c4080, 0x2c60a8, 0x4c8cd0, 0x98ccf4}};

Figure clamped(double length) {
  const double jaws = length > 16 ? 9 : 6;
  Figure f;
  f.polygon(kOldIce,
            {{3, 1},
             {13, 1},
             {11.4, length * 0.5},
             {8.4, length - 1},
             {7.6, length - 1},
             {4.6, length * 0.5}},
            0.1);
  f.dot(kOldIce, 4, 7, 2, 1, length * 0.5);
  for (double x : {1.0, 11.4}) f.box(kIron, x, 1, 3.6, jaws - 1, 0.2).tone(0.6);
  for (int x : {2, 13})
    for (int y = 2; y < jaws - 1; y += 3) f.dot(kIron, 3, x, y);
  return f;
}

Figure icicle(double length) {
  const double l = length - 4;  // below it there is a drop
  Figure f;
  f.polygon(kIce,
            {{1.4, 1},
             {14.6, 1},
             {14.2, 0.26 * l},
             {13, 0.5 * l},
             {11.8, 0.3 * l},
             {10.8, 0.46 * l},
             {10.4, 0.7 * l},
             {8.4, l},
             {7.6, l},
             {7, 0.7 * l},
             {5.4, 0.5 * l},
             {5, 0.36 * l},
             {3.4, 0.66 * l},
             {2, 0.3 * l}},
            0.1)
      .fade(0.95, 0.4);
  if (length > 16) f.path(kIce, {{2.4, 4.4}, {5, 3}, {7, 5}, {10.4, 3.6}}, 0.5).bare().tone(0);
  return f.circle(kIce, 8, length - 2, 0.9).tone(0.6);
}

Drawing hanging(double length, bool loose) {
  return [=](Style, int) { return loose ? icicle(length) : clamped(length); };
}

constexpr Frame kLong = {.width = 16, .height = 32, .xorigin = 8, .exact = true};
constexpr Frame kShort = {.width = 16, .height = 16, .xorigin = 8, .exact = true};

const Pictures pictures = {
    one_sheet("spr_icicle", kLong, hanging(32, true)),
    one_sheet("spr_icicle2", kLong, hanging(32, false)),
    one_sheet("spr_mini_icicle", kShort, hanging(16, true)),
    one_sheet("spr_mini_icicle2", kShort, hanging(16, false)),
    placeholder("spr_icicle_res", kLong, hanging(32, true)),
    placeholder("spr_icicle2_res", kLong, hanging(32, false)),
    placeholder("spr_mini_icicle_res", kShort, hanging(16, true)),
    placeholder("spr_mini_icicle2_res", kShort, hanging(16, false)),
    one_sheet("spr_icicle_break", {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4},
              [](Style, int) {
                return Figure().polygon(kIce, {{1.4, 2}, {6, 1.4}, {5, 6.6}, {2.4, 5}}, 0.2);
              }),
};

}  // namespace
}  // namespace art

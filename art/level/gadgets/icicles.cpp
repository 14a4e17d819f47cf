#include "art/picture.h"

// Icicles hang from the upper edge of their cell. Those that fall are pale and have broken off:
// they hang by a thread. The others are two needles of old dark ice, clamped to the ceiling with
// iron.
namespace art {
namespace {

constexpr Material kIce{{0x2c5ca0, 0x4c94d0, 0x90d0f4, 0xccf0ff, 0xffffff}};
constexpr Material kOldIce{{0x102858, 0x1c4080, 0x2c60a8, 0x4c8cd0, 0x98ccf4}};

Figure clamped(double length) {
  constexpr double kClamp = 5;
  Figure f;
  f.polygon(kOldIce, {{1.4, 3}, {8.4, 3}, {8.4, 7}, {4.6, length * 0.9}, {4.4, length * 0.9}}, 0.1);
  f.polygon(kOldIce, {{7.6, 3}, {14.6, 3}, {11.6, length - 1}, {11.4, length - 1}, {7.6, 7}}, 0.1)
      .soft();
  for (double x : {3.0, 10.0}) f.dot(kOldIce, 4, x, kClamp + 1, 1, length * 0.25);
  f.box(kIron, 1, 1, 14, kClamp - 1, 0.2).bulge(1);
  for (int x : {3, 11}) f.dot(kIron, 4, x, 2, 2, 2).dot(kIron, 0, x, 4, 2, 1);
  return f;
}

Figure icicle(double length) {
  Figure f;
  f.limb(kIce, 8.5, 1, 8.5, 7, 0.7);
  f.polygon(kIce, {{2.6, 1}, {13.4, 1}, {11, 2.8}, {8.6, 2}, {6, 3.2}}, 0.1);
  f.polygon(
      kIce,
      {{3, 6.6}, {5.6, 5.4}, {8, 7}, {11, 5.2}, {13.8, 6.6}, {8.7, length - 1}, {8.3, length - 1}},
      0.1);
  return f.dot(kIce, 4, 6, 8, 1, length * 0.2);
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

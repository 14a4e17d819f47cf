#include "art/picture.h"

// Icicles hang from the upper edge of their cell. Those that fall are pale and have broken off:
// they hang by a thread. The others are a curtain of old dark ice, as broad as their cell.
namespace art {
namespace {

constexpr Material kIce{{0x2c5ca0, 0x4c94d0, 0x90d0f4, 0xccf0ff, 0xffffff}};
constexpr Material kOldIce{{0x102858, 0x1c4080, 0x2c60a8, 0x4c8cd0, 0x98ccf4}};

// Three short blunt tips below a broad base that has frozen into the ceiling.
Figure curtain(double length) {
  const double notch = length * 0.5;
  Figure f;
  f.polygon(kOldIce,
            {{1, 1},
             {15, 1},
             {15, notch},
             {14, length * 0.78},
             {12, length * 0.78},
             {10.9, notch},
             {9.4, length - 1.2},
             {6.8, length - 1.2},
             {5.3, notch},
             {4, length * 0.86},
             {2, length * 0.86},
             {1, notch}},
            0.3);
  for (double x : {3.0, 7.0, 12.0}) f.dot(kOldIce, 4, x, 6, 1, length * 0.28);
  return f.polygon(
      kIce, {{1, 1}, {15, 1}, {15, 5}, {12.6, 3.4}, {10, 5.8}, {7, 3.6}, {4.4, 5.2}, {1, 3.6}},
      0.2);
}

Figure icicle(double length) {
  Figure f;
  f.limb(kIce, 8, 1, 8, 7, 0.9);
  f.polygon(kIce, {{2.6, 1}, {13.4, 1}, {11, 2.6}, {8.6, 2}, {6, 3.4}}, 0.1);
  f.polygon(kIce,
            {{3, 7},
             {6, 5},
             {8, 6.6},
             {11, 4.6},
             {13.4, 6.4},
             {11, length * 0.55},
             {8, length - 1.4},
             {5, length * 0.5}},
            0.2);
  return f.dot(kIce, 4, 5, 8, 1, length * 0.25);
}

Drawing hanging(double length, bool loose) {
  return [=](Style, int) { return loose ? icicle(length) : curtain(length); };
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

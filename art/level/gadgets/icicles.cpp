#include "art/picture.h"

// Icicles hang from the upper edge of their cell. Those that fall are pale and all but broken off;
// the others are of old dark ice, grown fast to a thick collar of snow.
namespace art {
namespace {

constexpr Material kIce{{0x2c5ca0, 0x4c94d0, 0x90d0f4, 0xccf0ff, 0xffffff}};
constexpr Material kOldIce{{0x102858, 0x1c4080, 0x2c60a8, 0x4c8cd0, 0x98ccf4}};

Figure icicle(double length, bool loose) {
  Figure f;
  f.polygon(loose ? kIce : kOldIce,
            {{2.4, 1}, {13.6, 1}, {11, length * 0.5}, {8, length - 1.4}, {5, length * 0.45}}, 0.5);
  if (!loose) return f.limb(kWhite, 3.4, 3, 12.6, 3, 2.4).dot(kOldIce, 4, 6, 7, 1, length * 0.25);
  f.dot(kIce, 4, 5, 6, 1, length * 0.25);
  for (int i = 0; i < 5; ++i) f.dot(kIce, 0, 3 + 2 * i, i % 2 ? 3 : 4, 2);  // from side to side
  return f;
}

Drawing hanging(double length, bool loose) {
  return [=](Style, int) { return icicle(length, loose); };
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

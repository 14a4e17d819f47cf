#include "art/picture.h"

// They hang from the upper edge of their cell. What falls is ice on a thin cracked neck. What stays
// are nails through a plank.
namespace art {
namespace {

constexpr Material kIce{{0x2c5ca0, 0x4c94d0, 0x90d0f4, 0xccf0ff, 0xffffff}};

Figure nails(double length) {
  constexpr double kPlank = 5;
  struct Nail {
    double x, reach, thick;
  };
  Figure f;
  for (const auto& [x, reach, thick] :
       {Nail{3.6, 0.56, 1.9}, Nail{13.4, 0.5, 1.9}, Nail{8.5, 1, 2.6}}) {
    const double tip = kPlank + (length - 1 - kPlank) * reach;
    f.polygon(kSteel, {{x - thick, kPlank}, {x + thick, kPlank}, {x + 0.4, tip}, {x - 0.4, tip}})
        .tone(0.7);
    f.polygon(kIron, {{x, kPlank}, {x + thick, kPlank}, {x + 0.4, tip}, {x, tip}}).tone(0.5).soft();
  }
  f.block(kWood, 1, 1, 14, kPlank).tone(0.5);
  for (double x : {1, 10}) f.dot(kWood, 1, x, 3, 5, 1);
  return f;
}

// Its neck has all but melted through.
Figure icicle(double length) {
  const double neck = length > 16 ? 6 : 4;
  Figure f;
  f.polygon(kIce,
            {{1.4, 1},
             {14.6, 1},
             {13.4, neck - 2},
             {9.8, neck - 1.4},
             {9.4, neck + 0.6},
             {13.2, neck + 1.6},
             {11.6, length * 0.6},
             {8.6, length - 1},
             {7.8, length - 1},
             {4.8, length * 0.66},
             {3, neck + 4},
             {6.2, neck + 2.4},
             {6.2, neck - 0.4},
             {2.6, neck - 1}},
            0.1)
      .fade(0.95, 0.4);
  return f.dot(kDark, 1, 6, neck, 2).dot(kDark, 1, 8, neck - 1, 2);
}

Drawing hanging(double length, bool loose) {
  return [=](Style, int) { return loose ? icicle(length) : nails(length); };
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

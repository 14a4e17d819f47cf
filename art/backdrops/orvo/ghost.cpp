#include "art/backdrops/orvo/paper.h"

// A house of doors. None hangs straight, some stand ajar, and somebody looks out.
namespace art {
namespace {

constexpr Material kPaperA = flat(0x6c649c), kPaperB = flat(0x7c70a8), kFrame = flat(0xa898c4),
                   kLeaf = flat(0x5c7c9c), kDark = flat(0x383464), kEye = flat(0xf0f0c8);

// Around its sill.
Figure door(double wide, double high, int kind) {
  Figure f;
  f.box(kFrame, -wide - 5, -high - 5, 2 * wide + 10, high + 5, 0)
      .box(kDark, -wide, -high, 2 * wide, high, 0);
  if (kind == 0) {  // ajar
    for (double x : {0.15, 0.6})
      f.ellipse(kEye, x * wide, -high * 0.62, 2.6, 3.6)
          .ellipse(kDark, x * wide + 0.6, -high * 0.6, 1.1, 1.6);
    return f.polygon(kLeaf,
                     {{-wide, -high}, {-wide * 0.3, -high + 8}, {-wide * 0.3, -4}, {-wide, 0}});
  }
  f.box(kLeaf, -wide, -high, 2 * wide, high, 0);
  for (double y : {0.92, 0.44})
    f.box(kPaperA, -wide * 0.7, -high * y, wide * 1.4, high * 0.36, kind == 2 ? 6 : 0);
  return f.circle(kEye, wide * 0.74, -high * 0.5, 1.8);
}

Figure house() {
  Figure f = sheet(kPaperA);
  for (double x = 8; x < backdrop_width(); x += 32) f.box(kPaperB, x, -4, 16, 440, 0);
  Scatter some(8);
  for (auto [x, y, size, lean] : {std::array{54.0, 384.0, 1.2, -5.0},
                                  {150, 316, 0.7, 12},
                                  {246, 384, 1.5, 3},
                                  {336, 330, 0.8, -14},
                                  {430, 384, 1.1, 7},
                                  {524, 310, 0.7, -8},
                                  {610, 384, 1.6, -4},
                                  {716, 322, 0.8, 16},
                                  {800, 384, 1.2, 5},
                                  {890, 300, 0.6, -12},
                                  {980, 384, 1.4, -6},
                                  {1080, 326, 0.85, 10},
                                  {200, 190, 1, 9},
                                  {470, 170, 1.1, -10},
                                  {760, 180, 1, 6},
                                  {1030, 170, 1.2, -8},
                                  {70, 90, 1, -12},
                                  {620, 70, 1.1, 14}})
    f.add(door(21 * size, 74 * size, static_cast<int>(some(0, 3))).turn(lean, 0, 0), x, y);
  return f.box(kFrame, -2, 378, backdrop_width() + 4, 8, 0);
}

const Pictures pictures = {
    view(ORVO, "day_ghost", [](int) { return moonlit(house(), 0x080828, 0x7880dc, 0.5); }),
    view(ORVO, "ghost_night", [](int) { return moonlit(house(), 0x040830, 0x4c70c0, 0.4); }),
};

}  // namespace
}  // namespace art

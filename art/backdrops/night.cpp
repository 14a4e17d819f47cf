#include <cmath>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// The night that many themes share, in the open, in caves and in castles: pale light falls from
// above through the haze, and something glints. It shows no moon, nor anything else that only one
// of these places has.
namespace art {
namespace {

constexpr Material kLight{{0x5878a8, 0x7494c0, 0x90b0d8, 0xa8c8e8, 0xc0dcf4}};
constexpr Material kFar{{0x1c2c66, 0x203270, 0x2a4080, 0x3a5694, 0x4c6aa8}};
constexpr Material kMiddle{{0x14205a, 0x1a2a66, 0x243a7c, 0x365292, 0x5070ac}};
constexpr Material kNear{{0x0e1844, 0x142052, 0x1c2c64, 0x284078, 0x40609a}};

// Stars or glow-worms: every few of them one sparkles, each at its own moment of the loop.
Figure sparkling(int frame, int frames) {
  Scatter some(17);
  Figure f = stars(kStar, 150, 350, 4);
  for (int i = 0; i < 22; ++i) {
    double x = std::floor(some(4, backdrop_width() - 4)), y = std::floor(some(20, 350));
    int bright = (i + frame) % frames == 0 ? 1 : 0;
    f.dot(kStar, 3 + bright, x, y);
    if (bright) f.dot(kStar, 1, x - 1, y, 3, 1).dot(kStar, 1, x, y - 1, 1, 3).dot(kStar, 4, x, y);
  }
  return f;
}

Figure beams() {
  constexpr double kLean = 96, kFrom = -10, kTo = 400;
  Figure f;
  for (auto [x, wide, strength] : {std::array{150.0, 34.0, 0.3},
                                   {262, 16, 0.22},
                                   {470, 26, 0.26},
                                   {640, 40, 0.3},
                                   {860, 18, 0.22},
                                   {990, 36, 0.3}})
    if (fits(x + kLean))
      f.add(shaft(kLight, {{x + kLean, kFrom}, {x, kTo}, wide, wide * 1.9, strength, 0.9, 0.3}));
  return f;
}

// Rocks near or mountains far away.
struct Rocks {
  double top, size, high;  // high: of their size
};
Figure rocks(Style style, const Material& material, const Rocks& all, unsigned seed) {
  const auto [top, size, high] = all;
  Scatter some(seed);
  std::vector<Crest> crests;
  for (double x = some(0, size); x < backdrop_width() - size * 0.3; x += size * some(0.5, 1.1)) {
    const double wide = size * some(0.5, 0.9);
    crests.push_back({x, top + size * high * some(-0.3, 0.3), wide, wide * some(0.8, 1.2)});
  }
  return relief(
      style, material, crests,
      {.foot = top + size * high * 1.1, .bend = 0.6, .rough = 9, .lean = 0.3, .seed = seed});
}
Figure haze(double top, double strength) {
  return mist(kLight, waves(top, {{5, 3, 0.2}, {3, 7, 0.6}}), 60, strength);
}

// Long slopes, peaks, spires.
constexpr Rocks kFarRocks[] = {{296, 420, 0.2}, {250, 120, 1}, {256, 54, 1.9}},
                kMiddleRocks[] = {{330, 260, 0.16}, {316, 64, 1}, {322, 34, 1.6}};

Layer night(int frames) {
  return {[=](Style style, int frame) {
    Figure f =
        style == ORVO
            ? sky(style, {0x141c5c, 0x141c5c})
            : sky(style,
                  {0x0b1033, 0x0e153e, 0x121b4b, 0x172358, 0x1c2c66, 0x233772, 0x2c447f, 0x365290},
                  380);
    f.add(sparkling(frame, frames)).add(rocks(style, kFar, kFarRocks[style], 3));
    f.add(haze(280, 0.2)).add(beams());
    f.add(rocks(style, kMiddle, kMiddleRocks[style], 5)).add(haze(336, 0.16));
    f.add(rocks(style, kNear, {366, 40, 1}, 9));
    return f;
  }};
}

constexpr Air kAir{0x08125c, 0.2, kNightHaze};

const Pictures pictures = {
    as_one(ORVO, "night", through(kAir, {night(2)}), 2),
    as_one(TESK, "night", through(kAir, {night(2)}), 2),
    as_one(PELK, "night", through(kAir, {night(4)}), 4),
};

}  // namespace
}  // namespace art

#include <cmath>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// The night that many themes share, on land, at sea and under it: the moon over quiet clouds.
namespace art {
namespace {

constexpr Material kMoon{{0x8fa8d4, 0xb4cbe8, 0xd6e6f4, 0xf0f6f6, 0xffffff}};
constexpr Material kHigh{{0x1c2c5c, 0x25386c, 0x31487f, 0x425e96, 0x6380b2}};
constexpr Material kFar{{0x1a2860, 0x203270, 0x2a4084, 0x3a5698, 0x5878b4}};
constexpr Material kNear{{0x0e1844, 0x142052, 0x1c2c64, 0x284078, 0x40609a}};

constexpr Point kMoonAt = {262, 274};

// Every few stars one sparkles, each at its own moment of the loop.
Figure sparkling(int frame, int frames) {
  Scatter some(17);
  Figure f = stars(kStar, 210, 320, 4);
  for (int i = 0; i < 14; ++i) {
    double x = std::floor(some(4, backdrop_width() - 4)), y = std::floor(some(6, 300));
    int bright = (i + frame) % frames == 0 ? 1 : 0;
    f.dot(kStar, 3 + bright, x, y);
    if (bright) f.dot(kStar, 1, x - 1, y, 3, 1).dot(kStar, 1, x, y - 1, 1, 3).dot(kStar, 4, x, y);
  }
  return f;
}

Figure moon() {
  Figure f = glow(kMoon, kMoonAt.x, kMoonAt.y, 84, 0.4);
  f.circle(kMoon, kMoonAt.x, kMoonAt.y, 19).bare().tone(0.65);
  for (auto [x, y, r] : {std::array{-7.0, -5.0, 4.5}, {6, 3, 5.5}, {-3, 9, 3}, {9, -8, 2.6}})
    f.circle(kMoon, kMoonAt.x + x, kMoonAt.y + y, r).bare().tone(0.5);
  return f;
}

struct Bank {
  double x, y, width;
};
Figure banks(Style style, const Material& material, double tall, std::initializer_list<Bank> all) {
  Figure f;
  auto seed = static_cast<unsigned>(all.begin()->x);
  for (auto [x, y, width] : all) f.add(cumulus(style, material, x, y, width, width * tall, ++seed));
  return f;
}

Layer night(int frames) {
  return {[=](Style style, int frame) {
    Figure f =
        style == ORVO
            ? sky(style, {0x141c5c, 0x141c5c})
            : sky(style,
                  {0x0b1033, 0x0e153e, 0x121b4b, 0x172358, 0x1c2c66, 0x233772, 0x2c447f, 0x365290},
                  380);
    f.add(sparkling(frame, frames)).add(moon());
    f.add(banks(style, kHigh, 0.36,
                {{88, 112, 120},
                 {520, 176, 150},
                 {692, 60, 90},
                 {330, 40, 80},
                 {420, 262, 96},
                 {850, 140, 110},
                 {1000, 84, 140},
                 {1084, 236, 84}}));
    f.add(banks(style, kFar, 0.4,
                {{60, 372, 170},
                 {190, 380, 150},
                 {336, 374, 190},
                 {500, 380, 160},
                 {640, 370, 200},
                 {800, 378, 180},
                 {930, 366, 210},
                 {1070, 378, 170}}));
    f.add(banks(style, kNear, 0.28,
                {{0, 404, 220},
                 {150, 410, 200},
                 {290, 404, 190},
                 {430, 410, 230},
                 {590, 404, 210},
                 {700, 410, 160},
                 {800, 404, 200},
                 {930, 410, 210},
                 {1060, 404, 200}}));
    return f;
  }};
}

constexpr Air kAir{0x08125c, 0.2, 0x030520};

const Pictures pictures = {
    as_one(ORVO, "night", through(kAir, {night(2)}), 2),
    as_one(TESK, "night", through(kAir, {night(2)}), 2),
    as_one(PELK, "night", through(kAir, {night(4)}), 4),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>

#include "art/picture.h"

// The gate at the first level's end: two posts, a rope of pennants in the heroes' colours.
namespace art {
namespace {

constexpr int kFrames = 6;
constexpr double kWide = 48, kHigh = 64;
constexpr double kLeft = 7, kRight = 41, kRope = 17, kSag = 7;

Figure post(double x) {
  Figure f;
  f.limb(kWood, x, 12, x, 61, 2.2, 2.6);
  for (double y : {24.0, 40.0}) f.limb(kCoin, x - 2.2, y, x + 2.2, y - 1, 1.3);
  f.ellipse(kStone, x, 61, 5, 1.9);
  f.circle(kGold, x, 9, 3.2);
  return f;
}

Figure arch(Style, int frame) {
  const Material* const cloths[] = {&kOrangeCloth, &kTealCloth, &kVioletCloth, &kRoseCloth};
  const double phase = frame / double(kFrames);
  Figure f = post(kLeft).add(post(kRight));
  f.curve(kLeather, {kLeft, kRope - 3}, {kWide / 2, kRope + kSag}, {kRight, kRope - 3}, 0.8);
  for (int i = 0; i < 4; ++i) {
    const double way = (i + 0.5) / 4, x = kLeft + 2 + (kRight - kLeft - 4) * way;
    const double y = kRope - 2.5 + kSag * 2 * way * (1 - way);
    const double sway = std::sin((phase + i * 0.2) * 2 * std::numbers::pi) * 1.6;
    f.polygon(*cloths[i], {{x - 3, y}, {x + 3, y}, {x + sway, y + 9.5}}, 0.4).bulge(2);
  }
  return f;
}

const Pictures pictures = {in_all_styles("arch",
                                         {.width = static_cast<int>(kWide),
                                          .height = static_cast<int>(kHigh),
                                          .yorigin = static_cast<int>(kHigh) - 16,
                                          .frames = kFrames,
                                          .box = {20, 0, 28, static_cast<int>(kHigh) - 1}},
                                         arch)};

}  // namespace
}  // namespace art

#include <array>
#include <cmath>
#include <numbers>
#include <vector>

#include "art/picture.h"

// Coins that come many at once: a felt purse that won't shut over them. One, three or five of them
// show for ten, thirty or fifty, and the fuller it is, the rounder. They jingle.
namespace art {
namespace {

constexpr int kJingle = 6;  // frames
constexpr double kFullTurn = 2 * std::numbers::pi;

// clang-format off
constexpr Material kFelt {{0x0c4438, 0x14705a, 0x24a078, 0x6cd0a0, 0xd0ffe4}};
// clang-format on
constexpr std::uint32_t kEvening = 0x2c2464, kShade = 0x241c2c;

// Digits as strokes. Each fills 6 x 10.
Figure digit(int value) {
  Figure f;
  if (value == 0) f.ring(kWhite, 3, 5, 3, 5, 2);
  if (value == 1) f.path(kWhite, {{1.6, 2}, {3.4, 0.8}, {3.4, 9.2}}, 1);
  if (value == 3) f.path(kWhite, {{0.8, 1}, {4.8, 1}, {2.8, 4.2}, {5, 6}, {4.4, 8.6}, {0.8, 9}}, 1);
  if (value == 5)
    f.path(kWhite, {{5.2, 1}, {1.4, 1}, {1, 4.6}, {4.2, 4.4}, {5.2, 6.6}, {4, 9}, {0.8, 9}}, 1);
  return f;
}

const std::vector<Point>& coins_in(int tens) {
  static const std::vector<Point> kOne{{16, 6.8}}, kThree{{9.6, 8.4}, {22.4, 8.4}, {16, 6}},
      kFive{{6.4, 10.4}, {25.6, 10.4}, {10.8, 7}, {21.2, 7}, {16, 5.4}};
  return tens == 1 ? kOne : tens == 3 ? kThree : kFive;
}

Figure purse(int tens, int frame) {
  const double wide = 10.6 + tens * 0.5, half = 6.6 + tens * 0.9;
  Figure f;
  int hops = 0;
  for (const Point& at : coins_in(tens)) {
    const double up = std::max(0.0, std::sin((frame / double(kJingle) + hops++ / 3.0) * kFullTurn));
    f.circle(kCoin, at.x, at.y - up, 4.2).bulge(1.4);
    f.circle(kCoin, at.x, at.y - up, 1.8).tone(0.95).bare();
  }
  f.polygon(kFelt, {{16 - half, 12}, {16 + half, 12}, {16 + wide - 2, 20}, {16 - wide + 2, 20}}, 1);
  f.fade(0.55, 0.45).ellipse(kFelt, 16, 22, wide, 8).soft().fade(0.55, 0.3);
  f.limb(kCoin, 16 - half, 12.4, 16 + half, 12.4, 1.4);
  return f.add(digit(tens), 9, 16.4).add(digit(0), 17, 16.4);
}

constexpr Frame kBig = {.width = 32, .height = 32, .frames = kJingle};

Entries filled(int tens) {
  auto drawn = [tens](std::uint32_t light, double share) -> Drawing {
    return [=](Style, int frame) {
      return purse(tens, frame).repaint([=](const Material& m) { return mixed(m, light, share); });
    };
  };
  const std::string word = "coin_" + std::to_string(tens) + "0";
  Entries all = in_all_styles(word, kBig, drawn(0, 0));
  for (auto [style, hand] : {std::pair{ORVO, "spr_ORVO_"}, {TESK, "spr_TESK_"}}) {
    all += in_style(style, hand + word + "_night", kBig, drawn(kEvening, 0.2));
    all += in_style(style, hand + word + "_dark", kBig, drawn(kShade, 0.2));
  }
  return all;
}

const Pictures pictures = {filled(1), filled(3), filled(5)};

}  // namespace
}  // namespace art

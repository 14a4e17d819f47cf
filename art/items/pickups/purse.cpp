#include <array>
#include <cmath>
#include <numbers>
#include <vector>

#include "art/picture.h"

// Coins that come many at once stick out of a jeans pocket: one, three or five of them for ten,
// thirty or fifty, and the more, the wider the pocket. They jingle.
namespace art {
namespace {

constexpr int kJingle = 6;  // frames
constexpr double kFullTurn = 2 * std::numbers::pi;

// clang-format off
constexpr Material kDenim {{0x141c4c, 0x24387c, 0x3c5cac, 0x6c90d4, 0xb4d0f8}};
constexpr Material kSeam  {{0x8c3c14, 0xc86420, 0xf89838, 0xffc468, 0xffe8b4}};
// clang-format on
constexpr std::uint32_t kEvening = 0x2c2464, kShade = 0x241c2c;

// The back row first.
const std::vector<Point>& coins_in(int tens) {
  static const std::vector<Point> kOne{{16, 11.6}}, kThree{{16, 5.6}, {11.4, 11.4}, {20.6, 11.4}},
      kFive{{11.4, 5.6}, {20.6, 5.6}, {6.8, 11.4}, {16, 11.4}, {25.2, 11.4}};
  return tens == 1 ? kOne : tens == 3 ? kThree : kFive;
}

Figure pocket(int tens, int frame) {
  const double half = 5 + tens * 1.8, top = 15, low = 26.4;
  Figure f;
  int hops = 0;
  for (const Point& at : coins_in(tens)) {
    const double up = std::max(0.0, std::sin((frame / double(kJingle) + hops++ / 3.0) * kFullTurn));
    f.circle(kCoin, at.x, at.y - 0.6 * up, 3.7).tone(0.75);
    f.circle(kCoin, at.x, at.y - 0.6 * up, 1.3).tone(0.3).bare();
  }
  f.polygon(kDenim,
            {{16 - half, top}, {16 + half, top}, {16 + half, low}, {16, 30.4}, {16 - half, low}},
            0.4)
      .tone(0.5);
  f.dot(kDenim, 3, std::round(16 - half), top, std::round(2 * half), 2);
  for (int x = 1; x < half - 1; x += 3)  // sewn on with orange thread
    for (double at : {15.0 - x, 15.0 + x}) f.dot(kSeam, 3, at, top + 3, 2, 1);
  return f;
}

constexpr Frame kBig = {.width = 32, .height = 32, .frames = kJingle};

Entries filled(int tens) {
  auto drawn = [tens](std::uint32_t light, double share) -> Drawing {
    return [=](Style, int frame) {
      return pocket(tens, frame).repaint([=](const Material& m) { return mixed(m, light, share); });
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

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// What shines behind all that does the hero good, and behind nothing else. Each hand has its own: a
// rosette of paper, a printed sun, golden stitches, light.
namespace art {
namespace {

constexpr int kSize = 32, kTurn = 4;  // px; frames from one ray to the next
constexpr double kMiddle = kSize / 2.0, kFullTurn = 2 * std::numbers::pi;

// clang-format off
constexpr Material kPaper  {{0xc88c2c, 0xf0b838, 0xffd850, 0xffe478, 0xffffff}};
constexpr Material kPrint  {{0x24305c, 0xc8442c, 0xd88820, 0xf8e4b0, 0xfff8e4}};
constexpr Material kThread {{0x8c5018, 0xd08c24, 0xffc83c, 0xffe484, 0xfff6d0}};
constexpr Material kLight  {{0xffc040, 0xffd060, 0xffe080, 0xfff0b0, 0xffffe8}};
// clang-format on

Point around(double turn, double radius) {
  return {kMiddle + radius * std::cos(turn), kMiddle + radius * std::sin(turn)};
}

// Its petals are round: teeth would be a saw's.
Figure rosette(double turned) {
  constexpr int kPetals = 10;
  Figure f;
  for (int i = 0; i < kPetals; ++i) {
    const Point at = around((i + turned) * kFullTurn / kPetals, 10.6);
    f.circle(kPaper, at.x, at.y, 3.3).tone(1).soft();
  }
  return f.circle(kPaper, kMiddle, kMiddle, 10.6).tone(0.5).soft();
}

Figure sun(double turned) {
  constexpr int kRays = 14;
  Figure f;
  for (int i = 0; i < kRays; ++i) {
    const double turn = (i + turned) * kFullTurn / kRays;
    const Point from = around(turn, 11.6), to = around(turn, i % 2 ? 13 : 14.6);
    f.limb(kPrint, from.x, from.y, to.x, to.y, 0.8).tone(0.5).bare();
  }
  return f.circle(kPrint, kMiddle, kMiddle, 9.4).tone(0.75);
}

// Long and short ones, sewn outwards: a closed ring would be the rim of a coin.
Figure stitches(double turned) {
  constexpr int kStitches = 16;
  Figure f;
  f.circle(kThread, kMiddle, kMiddle, 8.6).tone(0.75).bare().opacity(0.55);
  for (int i = 0; i < kStitches; ++i) {
    const double turn = (i + 2 * turned) * kFullTurn / kStitches;
    const Point from = around(turn, 9.6), to = around(turn, i % 2 ? 12 : 14.8);
    f.limb(kThread, from.x, from.y, to.x, to.y, 0.9).tone(0.5).bare();
  }
  return f;
}

Figure light(double turned) {
  constexpr int kRays = 8;
  constexpr double kReach = 15.4;
  auto away = [](double x, double y) { return std::hypot(x - kMiddle, y - kMiddle) / kReach; };
  Figure f;
  f.circle(kLight, kMiddle, kMiddle, kReach);
  f.paint([=](double x, double y) { return std::clamp(1.5 - 1.5 * away(x, y), 0.0, 1.0); }).bare();
  f.opacity([=](double x, double y) {
    const double turn = std::atan2(y - kMiddle, x - kMiddle) - turned * kFullTurn / kRays,
                 reach = 0.8 + 0.2 * std::cos(turn * kRays);
    return std::clamp((reach - away(x, y)) * 2.6, 0.0, 0.95);
  });
  for (int i = 0; i < kRays; ++i) {  // with an edge: on a meadow not every eye sees the glow
    const double turn = (i + turned) * kFullTurn / kRays;
    const Point from = around(turn, 11.6), to = around(turn, 14.2);
    f.limb(kThread, from.x, from.y, to.x, to.y, 0.9, 0.5).tone(0.9);
  }
  return f;
}

Figure halo(Style style, int frame) {
  const double turned = frame / double(kTurn);
  switch (style) {
    case ORVO:
      return rosette(turned);
    case TESK:
      return sun(turned);
    case PELK:
      return stitches(turned);
    case KAVRA:
      break;
  }
  return light(turned);
}

Figure large(Style style, int frame) { return halo(style, frame).scale(2, 2, 0, 0); }

const Pictures pictures = {
    as(Role::plain, in_all_styles("halo", centred(kSize, kTurn), halo)),
    as(Role::plain, in_all_styles("large_halo", centred(2 * kSize, kTurn), large))};

}  // namespace
}  // namespace art

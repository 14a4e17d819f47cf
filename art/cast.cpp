#include "art/cast.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/colour.h"

namespace art {

namespace {

// What things are coloured like.
constexpr std::array<std::uint32_t, 10> kHues = {
    0xe01030, 0xe06018, 0xe0a020, 0x98d030, 0x28b060,   // red, orange, gold, leaf, green
    0x18a8a8, 0x3070d8, 0x8048d0, 0xb8389c, 0xe04078};  // teal, blue, violet, plum, rose
constexpr std::size_t kOrange = 1;

struct Chest {
  std::array<std::uint32_t, kHues.size()> dyes;  // one for each of those
  std::uint32_t fur, metal;  // for what is like a weak orange, and for what has hardly a colour
  std::uint32_t shade, warm_light, cool_light;  // what all of them turn to
  double own_shade;                             // how much of a colour is left there
  double flat;   // for how much of the way to the light it stays as it is
  double share;  // of all that in what is seen; the rest is the thing's own colour
};
// clang-format off
constexpr std::array<Chest, kStyles> kChests = {{
    {{0xec3424, 0xff6a10, 0xffb400, 0x8ad020, 0x14ac54,  // Orvo: bright sheets
      0x10a8b8, 0x2868e0, 0x8848d8, 0xc040cc, 0xff5898},
     0xcc7438, 0x7c88a8, 0x18204c, 0xffffff, 0xffffff, 0, 0.5, 0.8},
    {{0xe83c24, 0xff7010, 0xf8b028, 0xa8b850, 0x4cb84c,  // Tesk: vermilion, ochre, sage, indigo
      0x3c9cc0, 0x5078c0, 0x8058a8, 0xa0509c, 0xe47088},
     0xecc8a0, 0x7088b4, 0x1a1e4e, 0xfff8e0, 0xe4eefc, 0, 0.7, 1},
    {{0xe83430, 0xf06a24, 0xe8a420, 0x8aa838, 0x1ca45c,  // Pelk: wine, rose, teal, old gold
      0x149ca4, 0x3c74cc, 0x8448b8, 0xa840ac, 0xe85890},
     0xd09c68, 0x6c789c, 0x2a0e2c, 0xf2e4c8, 0xdcd8f0, 0, 0.7, 0.9},
    {{0xf02840, 0xff6c0c, 0xffb810, 0x80d420, 0x14b04c,  // Kavra: clear down to the shade
      0x08b4c4, 0x2478f4, 0x9044ec, 0xc848e0, 0xff5098},
     0xd47434, 0x7486ac, 0x241048, 0xfffce8, 0xf4faff, 0.5, 0.7, 0.85},
}};
// clang-format on

double strength(const Rgb& c) {
  return std::max({c[0], c[1], c[2]}) - std::min({c[0], c[1], c[2]});
}
double purity(const Rgb& c) { return strength(c) / std::max({c[0], c[1], c[2], 1.0}); }

// 1 for the same hue, -1 for the opposite one.
double likeness(const Rgb& one, const Rgb& other) {
  const double a = (one[0] + one[1] + one[2]) / 3, b = (other[0] + other[1] + other[2]) / 3;
  double both = 0, first = 0, second = 0;
  for (std::size_t i = 0; i < 3; ++i) {
    both += (one[i] - a) * (other[i] - b);
    first += (one[i] - a) * (one[i] - a);
    second += (other[i] - b) * (other[i] - b);
  }
  return both / std::sqrt(first * second + 1e-9);
}

// 0 up to `from`, 1 from `to` on.
double rising(double value, double from, double to) {
  return std::clamp((value - from) / (to - from), 0.0, 1.0);
}

// A dye as bright as that: on its way to the light it first stays as it is.
Rgb lit(const Rgb& shade, const Rgb& dye, const Rgb& bright, double flat, double light) {
  const double own = grey(dye), high = grey(bright);
  if (light < own) return mix(shade, dye, rising(light, grey(shade), own));
  return mix(dye, bright, rising(light, std::lerp(own, high, flat), high));
}

// A tone of something whose middle tone is `body`.
Rgb coloured(const Chest& chest, const Rgb& tone, const Rgb& body) {
  constexpr double kGrey = 24, kStrong = 110;       // strengths
  constexpr double kFur = 0.6, kPureOrange = 0.78;  // purities
  constexpr double kPure = 0.5, kAlike = 0.5, kCool = 12;
  const Rgb& hue = likeness(tone, body) > kAlike && strength(body) > kGrey ? body : tone;
  std::size_t nearest = 0;
  for (std::size_t i = 1; i < kHues.size(); ++i)
    if (likeness(hue, split(kHues[i])) > likeness(hue, split(kHues[nearest]))) nearest = i;
  const double fur = nearest == kOrange ? 1 - rising(purity(hue), kFur, kPureOrange) : 0;

  const Rgb dye = split(mixed(chest.dyes[nearest], chest.fur, fur)), shade = split(chest.shade);
  const Rgb bright =
      split(mixed(chest.warm_light, chest.cool_light, rising(body[2] - body[0], 0, kCool)));
  const double light = grey(tone),
               flat = chest.flat * rising(purity(tone), 0, kPure) * (1 - fur / 2);
  const Rgb plain = lit(shade, split(chest.metal), bright, 0, light),
            full = lit(mix(shade, dye, chest.own_shade), dye, bright, flat, light);
  return mix(tone, mix(plain, full, rising(strength(hue), kGrey, kStrong)), chest.share);
}

}  // namespace

Material coloured_by(Style style, const Material& material) {
  Material result = material;
  for (std::uint32_t& tone : result.tones)
    tone = joined(coloured(kChests[style], split(tone), split(material.tones[2])));
  return result;
}

void cut_by(Style style, Role role, Shape& shape) {
  struct Cut {
    double fullness;  // 2 for an ellipse, more for a box with round corners, less for a lozenge
    int corners, corners_of_large;
  };
  constexpr std::array<Cut, kStyles> kCuts = {{{2, 8, 14}, {3.2, 24, 32}, {1.4, 0, 32}, {}}};
  constexpr double kSmall = 2.6, kLarge = 9;  // px
  const Cut& cut = kCuts[style];
  if (style == KAVRA || (style != ORVO && role != Role::item)) return;
  if (shape.kind != Shape::ellipse || shape.radius > 0) return;
  const Point middle = shape.points[0], reach = shape.points[1];
  const double least = std::min(reach.x, reach.y);
  if (least < kSmall) return;
  const int corners = least < kLarge ? cut.corners : cut.corners_of_large;
  if (corners == 0) return;
  const double step = 2 * std::numbers::pi / corners, out = 1 / std::cos(step / 2);
  shape.kind = Shape::polygon;
  shape.points.clear();
  for (int i = 0; i < corners; ++i) {
    const double x = std::cos((i + 0.5) * step), y = std::sin((i + 0.5) * step);
    const double far =
        out * std::pow(std::pow(std::abs(x), cut.fullness) + std::pow(std::abs(y), cut.fullness),
                       -1 / cut.fullness);
    shape.points.push_back({middle.x + reach.x * far * x, middle.y + reach.y * far * y});
  }
}

std::uint32_t rim_by(Style style, const Material& material) {
  constexpr std::uint32_t kPaper = 0xfffdf4, kCard = 0x303a5a, kIndigo = 0x14173e, kYarn = 0x260c26;
  constexpr double kWhite = 205, kColourless = 60, kOwnYarn = 0.25, kDeep = 62;
  const Rgb body = split(material.tones[2]);
  switch (style) {
    case ORVO: {  // white things lie on dark card
      const bool white = grey(split(material.tones[3])) > kWhite && strength(body) < kColourless;
      return white ? kCard : kPaper;
    }
    case TESK:
      return kIndigo;
    case PELK:
      return mixed(kYarn, material.tones[0], kOwnYarn);
    case KAVRA:  // its own colour, deep
      break;
  }
  return joined(body * std::min(1.0, kDeep / grey(body)));
}

}  // namespace art

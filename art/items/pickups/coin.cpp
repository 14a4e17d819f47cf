#include <array>
#include <cmath>
#include <numbers>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

namespace art {
namespace {

constexpr int kTurn = 6;        // frames of half a turn: both sides look alike
constexpr double kEdge = 0.38;  // a row of coins never turns to sticks

// clang-format off
constexpr Material kNightCoin {{0x6b2a1c, 0xb4562a, 0xee8a34, 0xffc266, 0xfff2c4}};
constexpr Material kPaleCoin  {{0x5a5236, 0x958a56, 0xcfc37a, 0xf3eab0, 0xffffe8}};
constexpr Material kSilver    {{0x3c4a6c, 0x6c80a8, 0xa6b8d8, 0xd8e4f4, 0xffffff}};
constexpr std::uint32_t kEvening = 0x2c2464, kShade = 0x241c2c;
constexpr Material kJade      {{0x0e4a3e, 0x1c8060, 0x3cbc84, 0x8ce8a8, 0xe4ffd8}};
// clang-format on

double width(int frame) {
  return std::max(kEdge, std::abs(std::cos(frame * std::numbers::pi / kTurn)));
}

// A disc of gold paper, folded; a pierced coin from the press; a button; a medal of light.
Figure coin(const Material& metal, Style style, int frame) {
  const double w = width(frame), half = std::max(1.0, 5.2 * w);
  const bool open = w > 0.3;  // enough for what is on it
  Figure f;
  f.ellipse(metal, 8, 8, half, 6.5).bulge(2);
  switch (style) {
    case ORVO:
      f.paint([](double x, double) { return x < 8 ? 0.75 : 0.5; });
      if (open)
        f.polygon(metal, {{8, 4.4}, {8 + 3 * w, 8}, {8, 11.6}, {8 - 3 * w, 8}}).tone(0.25).bare();
      break;
    case TESK:
      if (open) f.box(metal, 8 - 2 * w, 6, 4 * w, 4, 0).tone(0).bare();
      break;
    case PELK:
      f.paint([half](double x, double y) {
        return std::hypot((x - 8) / half, (y - 8) / 6.5) > 0.76 ? 0.5 : 0.75;
      });
      if (!open) break;
      for (double x : {-1.5, 1.5})
        for (double y : {-1.5, 1.5}) f.dot(metal, 0, 7.5 + x * w, 7.5 + y);
      break;
    case KAVRA:
      if (open) f.add(star(metal, 8, 8, 4, 0.85 * w).tone(0.25).bare());
  }
  return f;
}

// Digits as strokes, so that they narrow with the turning coin. Each fills 6 x 10.
Figure digit(const Material& metal, int value) {
  Figure f;
  if (value == 0) f.ring(metal, 3, 5, 3, 5, 2);
  if (value == 1) f.path(metal, {{1.6, 2}, {3.4, 0.8}, {3.4, 9.2}}, 1);
  if (value == 3) f.path(metal, {{0.8, 1}, {4.8, 1}, {2.8, 4.2}, {5, 6}, {4.4, 8.6}, {0.8, 9}}, 1);
  if (value == 5)
    f.path(metal, {{5.2, 1}, {1.4, 1}, {1, 4.6}, {4.2, 4.4}, {5.2, 6.6}, {4, 9}, {0.8, 9}}, 1);
  return f;
}

// Each value has an outline of its own: round, of eight sides, or with a wavy rim.
Figure blank(const Material& metal, int tens, double radius) {
  if (tens == 1) return Figure().circle(metal, 16, 16, radius);
  const int corners = tens == 3 ? 8 : 40;
  const double first = tens == 3 ? std::numbers::pi / 8 : 0;
  std::vector<Point> rim;
  for (int i = 0; i < corners; ++i) {
    const double angle = first + i * 2 * std::numbers::pi / corners;
    const double r = tens == 3 ? radius * 1.02 : radius * (0.92 + 0.08 * std::cos(8 * angle));
    rim.push_back({16 + r * std::cos(angle), 16 + r * std::sin(angle)});
  }
  return Figure().polygon(metal, rim);
}

Figure big_coin(const Material& metal, int tens, Style style, int frame) {
  double w = width(frame);
  Figure f;
  // The style without lines needs a rim before a sky of the same colour.
  if (style == ORVO) f.add(blank(mixed(metal, kShade, 0.6), tens, 14.6).tone(0));
  f.add(blank(metal, tens, style == ORVO ? 13 : 14).bulge(2.5));
  f.circle(metal, 16, 16, 11).bulge(1.5);
  // The style without lines needs the contrast.
  const Material& ink = style == ORVO ? kDark : kWhite;
  const double readable = style == KAVRA ? 0.3 : 0.6;
  if (w > readable) f.add(digit(ink, tens), 9, 11).add(digit(ink, 0), 17, 11);
  return f.scale(w, 1, 16, 16);
}

constexpr Frame kSmall = {.width = 16, .height = 16, .frames = kTurn};
constexpr Frame kBig = {.width = 32, .height = 32, .frames = kTurn};

Entries coins(const std::string& value, const Frame& frame,
              const std::function<Figure(const Material&, Style, int)>& drawn, const Material& day,
              const Material& night, const Material& dark) {
  Entries made;
  auto put = [&](Style style, const std::string& name, const Material& metal) {
    Drawing drawing = [=](Style as, int turn) { return drawn(metal, as, turn); };
    made.push_back({name, frame, drawing, style});
  };
  for (auto [style, word] :
       {std::pair{ORVO, "ORVO_"}, {TESK, "TESK_"}, {PELK, ""}, {KAVRA, "KAVRA_"}}) {
    std::string name = std::string("spr_") + word + "coin" + value;
    put(style, name, day);
    if (style > TESK) continue;
    put(style, name + "_night", night);
    put(style, name + "_dark", dark);
  }
  return made;
}

// What they are worth shows by night too: they only grow darker.
Entries big_coins(int tens, const Material& day) {
  return coins(
      "_" + std::to_string(tens) + "0", kBig,
      [tens](const Material& metal, Style style, int frame) {
        return big_coin(metal, tens, style, frame);
      },
      day, mixed(day, kEvening, 0.2), mixed(day, kShade, 0.2));
}

// White where one slips on it, and icicles all along its lower edge.
Figure ice(const Material& frozen) {
  Figure f;
  f.block(frozen, 1, 1, 14, 14).tone(0.75);
  return f.dots(
      frozen, "abcde", 1, 1,
      {"eeeeeeeeeeeeee", "eeeeeeeeeeeeee", "eeeeeeeeeeeeee", "eeeeebeeebeeee", "eeeeebeeebeeee",
       "deeedbdeebeeed", "beeebbbeebeeeb", "beeebbbeebeeeb", "beeebbbebbdeeb", "bbebbbbebbbebb",
       "bbebbbbebbbebb", "bbebbbbbbbbebb", "bbebbbbbbbbbbb", "bbbbbbbbbbbbbb"});
}
Figure ice_block(Style, int) { return ice(kIceBlue); }

// Locked in the ice, until that melts.
Drawing frozen_coin(Ground ground) {
  return [ground](Style style, int frame) {
    const Material& cold = ground == NIGHT ? kBlueScale : kIceBlue;
    Figure f = ice(cold).add(coin(kCoin, style, frame).scale(0.76, 0.76, 8, 8));
    f.block(cold, 1, 1, 14, 14).tone(ground == ICE ? 1 : 0.75).bare().opacity(0.25);
    return f.limb(kWhite, 4, 7.5, 7, 4.5, 0.6).bare().tone(1).opacity(0.9);
  };
}

const Pictures pictures = {
    coins("", kSmall, coin, kCoin, kNightCoin, kPaleCoin),
    big_coins(1, kCoin),
    big_coins(3, kSilver),
    big_coins(5, kJade),
    in_all_styles("ice_coin", kSmall, frozen_coin(DAY)),
    in_style(TESK, "spr_TESK_ice_coin_night", kSmall, frozen_coin(NIGHT)),
    in_style(TESK, "spr_TESK_ice_coin_ice", kSmall, frozen_coin(ICE)),
    in_all_styles(
        {"spr_ORVO_blockice", "spr_TESK_block_ice", "spr_block_ice", "spr_KAVRA_block_ice"},
        {.width = 16, .height = 16}, ice_block),
};

}  // namespace
}  // namespace art

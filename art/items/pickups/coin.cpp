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

constexpr Frame kSmall = {.width = 16, .height = 16, .frames = kTurn};

Entries coins() {
  Entries made;
  auto put = [&](Style style, const std::string& name, const Material& metal) {
    made +=
        in_style(style, name, kSmall, [=](Style as, int turn) { return coin(metal, as, turn); });
  };
  for (auto [style, name] : {std::pair{ORVO, std::string("spr_ORVO_coin")},
                             {TESK, "spr_TESK_coin"},
                             {PELK, "spr_coin"},
                             {KAVRA, "spr_KAVRA_coin"}}) {
    put(style, name, kCoin);
    if (style > TESK) continue;
    put(style, name + "_night", kNightCoin);
    put(style, name + "_dark", kPaleCoin);
  }
  return made;
}

// A cube with a flat bright top, on which one slips.
Figure ice_cube(const Material& ice) {
  Figure f;
  f.block(ice, 1, 1, 14, 14).tone(0.75).dot(ice, 4, 1, 1, 14, 3);
  return f.dot(ice, 2, 13, 4, 2, 11).dot(ice, 2, 1, 13, 14, 2).dot(ice, 1, 14, 14);
}
Figure ice_block(Style, int) {  // and one shine
  return ice_cube(kIceBlue).dots(kIceBlue, "    #", 3, 5,
                                 {"....##", "...##.", "..##..", ".##...", "##...."});
}

// A coin froze deep in a lump of ice, which melts unevenly: its gold is dull, light cracks through
// the ice, and a drop falls between the icicles below.
Drawing frozen_coin(Ground ground) {
  return [ground](Style style, int frame) {
    const Material& ice = ground == NIGHT ? kBlueScale : kIceBlue;
    constexpr double kSize = 0.64, kDeep = 0.35, kAslant = -25;
    Figure frozen = coin(kCoin, style, 0).scale(kSize, kSize, 8, 8);
    frozen.turn(style == KAVRA ? kAslant : 0, 8, 8).repaint([&ice](const Material& metal) {
      Material deep = metal;
      for (std::size_t i = 0; i < deep.tones.size(); ++i)
        deep.tones[i] = mixed(deep.tones[i], ice.tones[1], kDeep);
      return deep;
    });
    frozen.reshape([](Shape& part) { part.line = false; });
    const double tone = ground == ICE ? 0.25 : 0.5;
    Figure f;
    f.box(ice, 1, 1, 14, 11.4, 0).tone(tone);
    for (const auto& [x, tip] : {Point{3.4, 14}, Point{7.7, 15}, Point{12.4, 14.2}})
      f.polygon(ice, {{x - 1.5, 12}, {x + 1.5, 12}, {x + 0.4, tip}, {x - 0.4, tip}})
          .tone(tone)
          .soft();
    f.dot(ice, 3, 1, 3, 2, 8).dot(ice, 3, 3, 3, 1, 4);
    f.add(frozen);
    f.dots(
        ice, "    #", 1, 1,
        {"##############", "##############", "##.###....####", "#...#......##.", "#...........#."});
    f.path(kWhite, {{12.5, 4.5}, {10.5, 6.5}, {11.5, 7.5}, {8.5, 10.5}}, 0.5).tone(1).bare();
    return f.dot(ice, 3, 10, 12 + frame / 2, 1, 2);
  };
}

const Pictures pictures = {
    coins(),
    as(Role::block, in_all_styles("ice_coin", kSmall, frozen_coin(DAY))),
    as(Role::block, in_style(TESK, "spr_TESK_ice_coin_night", kSmall, frozen_coin(NIGHT))),
    as(Role::block, in_style(TESK, "spr_TESK_ice_coin_ice", kSmall, frozen_coin(ICE))),
    in_all_styles(
        {"spr_ORVO_blockice", "spr_TESK_block_ice", "spr_block_ice", "spr_KAVRA_block_ice"},
        {.width = 16, .height = 16}, ice_block),
};

}  // namespace
}  // namespace art

#include "art/level/goals/lodge.h"

#include <cmath>
#include <numbers>

// The lodge at a level's end: a hood as large as a house. One goes in where a face would look out.
namespace art {

namespace {

// clang-format off
constexpr Material kPlaster {{0x6c5468, 0x9c8088, 0xd4b8ac, 0xf0dcc8, 0xfffaf0}};
constexpr Material kKeep    {{0x282c40, 0x444a64, 0x6c7490, 0x9ca4bc, 0xd4dcec}};
constexpr Material kRoof    {{0x1c4458, 0x2c6c7c, 0x48a0a4, 0x88d0c4, 0xd8f8e8}};
constexpr Material kSnow    {{0x8fb0dc, 0xbcd6f0, 0xe4f1fb, 0xf6fbfe, 0xffffff}};
constexpr Material kLamp    {{0xa85c1c, 0xe0942c, 0xffcc50, 0xffe890, 0xfffce0}};
// clang-format on

constexpr double kDoor = 40;
constexpr int kBesideDoor = 48;

Figure window(double x, double y) {
  Figure f;
  f.box(kWood, x - 4, y - 5, 8, 10, 2).box(kLamp, x - 2.6, y - 3.6, 5.2, 7.2, 1.4).tone(0.7).bare();
  return f.dot(kWood, 1, x - 0.5, y - 3.5, 1, 7);
}

Figure hood(const Material& cloth, bool snow) {
  Figure f;
  std::vector<Point> outline = {{14, 96}};
  for (int i = 0; i <= 24; ++i) {  // over the top from one foot to the other
    const double turn = std::numbers::pi * i / 24, round = std::pow(std::sin(turn), 0.8);
    outline.push_back({kDoor - 30 * std::cos(turn) * (1 - 0.12 * (1 - round)) + 5 * round * round,
                       78 - 67 * round});
  }
  outline.push_back({66, 96});
  f.polygon(cloth, outline, 2).bulge(16);
  f.curve(cloth, {44, 18}, {62, 2}, {70, 23}, 7.4, 2.4).soft();  // its tip hangs over
  for (double side : {-1.0, 1.0})
    f.curve(cloth, {kDoor + 4 + side * 9, 32}, {kDoor + side * 19, 42}, {kDoor + side * 21, 54},
            0.6)
        .tone(0.15)
        .bare();
  for (int y = 24; y < 48; y += 4) f.dot(kPlaster, 3, kDoor, y, 1, 2);  // its seam
  if (snow)
    f.curve(kSnow, {20, 34}, {28, 10}, {48, 8}, 1.6, 3)
        .curve(kSnow, {48, 8}, {61, 6}, {67, 14}, 3, 1.2)
        .soft();
  return f;
}

// Its hem, and the dark behind it.
Figure opening(const Material& hem) {
  Figure f;
  f.box(hem, kDoor - 12, 50, 24, 36, 11).bulge(2.4);
  return f.box(kDark, kDoor - 7, 56, 14, 30, 6).tone(0.15).bare();
}

Figure house(Season season) {
  const bool fortress = season == Season::fortress;
  const Material& cloth = fortress ? kKeep : kRoof;
  Figure f = hood(cloth, season == Season::snow);
  f.add(window(20, 62)).add(window(60, 62));
  return f.add(opening(fortress ? kRoof : kPlaster)).runs_on();
}

Figure door(int open) {
  Figure f;
  if (open < 2) f.box(kWood, kDoor - 7, 56, open == 0 ? 14 : 6, 23, 3).bulge(2);
  if (open == 0) f.dot(kCoin, 4, kDoor + 3, 69, 2, 2);
  return f;
}

// What covers who has gone in: all from there on to the right.
Drawing front(Drawing whole, int from = kLodge / 2) {
  return [whole, from](Style style, int frame) {
    Figure f = whole(style, frame);
    return f.move(-from, 0).runs_on();
  };
}

Figure by_style(Style, int frame) {
  return lodge(frame == 0 ? Season::summer : frame == 1 ? Season::snow : Season::fortress);
}
Figure by_theme(Style, int frame) {
  constexpr Season kSeasons[] = {Season::summer, Season::night, Season::haunted, Season::sky};
  return lodge(kSeasons[frame]);
}

constexpr Frame kWhole(int frames, int above = kLodgeAbove) {
  return {.width = kLodge, .height = kLodge, .yorigin = above, .frames = frames};
}
constexpr Frame kHalf(int frames) {
  return {.width = kLodge / 2, .height = kLodge, .yorigin = kLodgeAbove, .frames = frames};
}
const std::vector<Style> kLooks = {ORVO, ORVO, ORVO, TESK, PELK, KAVRA};

const Pictures pictures = {
    mixed_sheet("spr_castles_res", kWhole(6, 0), kLooks, by_style),
    mixed_sheet("spr_castle", kWhole(6), kLooks, by_style),
    in_style(ORVO, "spr_ORVO_castle_front", kHalf(2), front(by_style)),
    in_style(KAVRA, "spr_KAVRA_castle", kWhole(4), by_theme),
    in_style(KAVRA, "spr_KAVRA_castle_front", kHalf(4), front(by_theme)),
    one_sheet("spr_castle_front",
              {.width = kLodge - kBesideDoor, .height = kLodge, .yorigin = kLodgeAbove},
              front([](Style, int) { return lodge(Season::fortress); }, kBesideDoor)),
    in_all_styles({"spr_ORVO_castle_dooropen", "spr_TESK_castle_dooropen", "spr_castle_opendoor",
                   "spr_KAVRA_castle_dooropen"},
                  kWhole(3), [](Style, int frame) { return door(frame); }),
};

}  // namespace

Figure lodge(Season season) {
  const Figure f = house(season);
  const std::uint32_t lights[] = {0, 0, 0x243c80, 0x3c2c58, 0xf0c8d8, 0};
  const std::uint32_t light = lights[static_cast<int>(season)];
  if (light == 0) return f;
  return Figure(f).repaint(
      [&](const Material& m) { return m == kLamp ? m : mixed(m, light, 0.3); });
}

}  // namespace art

#include "art/level/goals/lodge.h"

// The lodge at a level's end: roofs like the wanderers' hoods, a lamp in each window.
namespace art {

namespace {

// clang-format off
constexpr Material kPlaster {{0x6c5468, 0x9c8088, 0xd4b8ac, 0xf0dcc8, 0xfffaf0}};
constexpr Material kKeep    {{0x282c40, 0x444a64, 0x6c7490, 0x9ca4bc, 0xd4dcec}};
constexpr Material kRoof    {{0x1c4458, 0x2c6c7c, 0x48a0a4, 0x88d0c4, 0xd8f8e8}};
constexpr Material kSnow    {{0x8fb0dc, 0xbcd6f0, 0xe4f1fb, 0xf6fbfe, 0xffffff}};
constexpr Material kLamp    {{0xa85c1c, 0xe0942c, 0xffcc50, 0xffe890, 0xfffce0}};
// clang-format on

constexpr double kFoot = 79, kDoor = 40;
constexpr int kBesideDoor = 48;

Figure hood(const Material& roof, double x, double y, double half, double high, bool snow) {
  Figure f;
  f.polygon(roof,
            {{x - half, y},
             {x - half * 0.5, y - high * 0.55},
             {x + half * 0.3, y - high},
             {x + half * 0.5, y - high * 0.5},
             {x + half, y}},
            1.2)
      .bulge(5);
  // The tip hangs over.
  f.curve(roof, {x, y - high * 0.72}, {x + half * 0.3, y - high * 1.06},
          {x + half * 0.75, y - high * 0.86}, 2.6, 1)
      .soft();
  if (snow) f.limb(kSnow, x - half, y - 1, x + half, y - 1, 1.9);
  return f;
}
Figure window(double x, double y) {
  Figure f;
  f.box(kWood, x - 4, y - 5, 8, 10, 2).box(kLamp, x - 2.6, y - 3.6, 5.2, 7.2, 1.4).tone(0.7).bare();
  return f.dot(kWood, 1, x - 0.5, y - 3.5, 1, 7);
}

Figure doorway() {
  Figure f;
  f.box(kWood, kDoor - 10, 53, 20, 32, 8).bulge(1.4);
  return f.box(kDark, kDoor - 7, 56, 14, 30, 6).tone(0.15).bare();
}

Figure walls(Season season) {
  const bool fortress = season == Season::fortress;
  const Material& wall = fortress ? kKeep : kPlaster;
  const bool snow = season == Season::snow;
  Figure f;
  f.box(wall, 10, 24, 16, 56, 0.6).bulge(3).box(wall, 54, 34, 16, 46, 0.6).bulge(3);
  f.box(wall, 18, 42, 44, 38, 0.6).bulge(3);
  f.add(hood(kRoof, 18, 27, 12.4, 22, snow)).add(hood(kRoof, 62, 37, 12.4, 18, snow));
  f.add(hood(kRoof, 40, 45, 25, 26, snow));
  f.add(window(18, 38)).add(window(62, 48));
  return f.add(doorway()).runs_on();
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
  const Figure f = walls(season);
  const std::uint32_t lights[] = {0, 0, 0x243c80, 0x3c2c58, 0xf0c8d8, 0};
  const std::uint32_t light = lights[static_cast<int>(season)];
  if (light == 0) return f;
  return Figure(f).repaint(
      [&](const Material& m) { return m == kLamp ? m : mixed(m, light, 0.3); });
}

}  // namespace art

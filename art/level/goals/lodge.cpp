#include "art/level/goals/lodge.h"

#include <cmath>
#include <numbers>

// Where he is at home at a level's end: in Orvo a paper bag as large as a house, elsewhere a spool
// of thread.
namespace art {

namespace {

// clang-format off
constexpr Material kPlaster {{0x6c5468, 0x9c8088, 0xd4b8ac, 0xf0dcc8, 0xfffaf0}};
constexpr Material kKeep    {{0x282c40, 0x444a64, 0x6c7490, 0x9ca4bc, 0xd4dcec}};
constexpr Material kRoof    {{0x1c4458, 0x2c6c7c, 0x48a0a4, 0x88d0c4, 0xd8f8e8}};
constexpr Material kSnow    {{0x8fb0dc, 0xbcd6f0, 0xe4f1fb, 0xf6fbfe, 0xffffff}};
constexpr Material kPaper   {{0x7c4c28, 0xac7440, 0xd8a468, 0xf0cc94, 0xfff0cc}};
// clang-format on

constexpr double kDoor = 40;
constexpr int kBesideDoor = 48;

constexpr double kLeft = 10, kRight = 70, kGround = 82;

// Its edge is cut with pinking shears, and it has two handles of string.
Figure bag(const Material& paper, const Material& print, bool snow) {
  constexpr double kTop = 14, kFold = 60;
  constexpr int kTeeth = 10;
  Figure f;
  f.path(kWood, {{25, kTop + 3}, {27, 3}, {40, 1.8}, {53, 3}, {55, kTop + 3}}, 1.2);
  std::vector<Point> outline = {{kLeft - 2, kGround}};
  const double tooth = (kRight - kLeft) / kTeeth;
  for (int i = 0; i <= 2 * kTeeth; ++i)
    outline.push_back({kLeft + i * tooth / 2, i % 2 == 0 ? kTop : kTop - 3});
  outline.push_back({kRight + 3, kGround});
  f.polygon(paper, outline, 0.3).bulge(3);
  f.polygon(paper,
            {{kFold, kTop + 1}, {kRight, kTop + 1}, {kRight + 2, kGround}, {kFold + 2, kGround}})
      .tone(0.3)
      .bare();
  f.limb(paper, kFold, kTop + 2, kFold + 2, kGround, 0.5).tone(0.1).bare();
  f.circle(print, 35, 33, 10).bulge(1);  // a button is printed on it
  for (double dx : {-4.0, 2.0})
    for (double dy : {-4.0, 2.0}) f.dot(paper, 4, 35 + dx, 33 + dy, 2, 2);
  if (snow) f.path(kSnow, {{12, 13}, {28, 11}, {44, 13}, {60, 11}, {69, 13}}, 3.6);
  return f;
}

Figure spool(const Material& thread, bool snow) {
  Figure f;
  f.box(thread, kLeft, 14, kRight - kLeft, 64, 5).bulge(14);
  for (int y = 20; y < 70; y += 4)
    f.limb(thread, kLeft + 2, y + 1.5, kRight - 2, y, 0.5).tone(0.2).bare();
  f.curve(thread, {66, 30}, {79, 34}, {75, 52}, 1);  // its loose end
  f.box(kWood, 3, 5, 74, 11, 4).bulge(3).box(kWood, 3, 70, 74, 14, 3).bulge(3);
  f.ellipse(kDark, kDoor, 7.4, 7, 1.4).bare();
  if (snow) f.limb(kSnow, 8, 5, 72, 5, 3);
  return f;
}

// Its hem, and the dark behind it.
Figure opening(const Material& hem) {
  Figure f;
  f.box(hem, kDoor - 12, 50, 24, 36, 11).bulge(2.4);
  return f.box(kDark, kDoor - 7, 56, 14, 30, 6).tone(0.15).bare();
}

Figure house(Style style, Season season) {
  const bool fortress = season == Season::fortress, snow = season == Season::snow;
  const Material& cloth = fortress ? kKeep : kRoof;
  Figure f = style == ORVO ? bag(fortress ? kKeep : kPaper, cloth, snow) : spool(cloth, snow);
  return f.add(opening(fortress ? kRoof : kPlaster)).runs_on();
}

// A flap, buttoned up.
Figure door(int open) {
  Figure f;
  if (open < 2) f.box(kRoseCloth, kDoor - 7, 56, open == 0 ? 14 : 6, 23, 3).bulge(2);
  if (open == 0) f.circle(kCoin, kDoor + 3, 68, 2.2).bulge(1);
  return f;
}

// What covers who has gone in: all from there on to the right.
Drawing front(Drawing whole, int from = kLodge / 2) {
  return [whole, from](Style style, int frame) {
    Figure f = whole(style, frame);
    return f.move(-from, 0).runs_on();
  };
}

Figure by_style(Style style, int frame) {
  return lodge(style, frame == 0 ? Season::summer : frame == 1 ? Season::snow : Season::fortress);
}
Figure by_theme(Style style, int frame) {
  constexpr Season kSeasons[] = {Season::summer, Season::night, Season::haunted, Season::sky};
  return lodge(style, kSeasons[frame]);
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
              front([](Style style, int) { return lodge(style, Season::fortress); }, kBesideDoor)),
    in_all_styles({"spr_ORVO_castle_dooropen", "spr_TESK_castle_dooropen", "spr_castle_opendoor",
                   "spr_KAVRA_castle_dooropen"},
                  kWhole(3), [](Style, int frame) { return door(frame); }),
};

}  // namespace

Figure lodge(Style style, Season season) {
  const Figure f = house(style, season);
  const std::uint32_t lights[] = {0, 0, 0x243c80, 0x3c2c58, 0xf0c8d8, 0};
  const std::uint32_t light = lights[static_cast<int>(season)];
  if (light == 0) return f;
  return Figure(f).repaint([&](const Material& m) { return mixed(m, light, 0.3); });
}

}  // namespace art

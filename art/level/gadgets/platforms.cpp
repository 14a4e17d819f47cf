#include "art/picture.h"

// Platforms that move, fall or set off: a left end, a middle and a right end; rusks that break
// off; and boats that swim on lava, one cell a piece.
namespace art {
namespace {

constexpr int kCell = 16;
constexpr Material kBoard{{0x5c4870, 0x8c78a0, 0xc4b4cc, 0xece0ec, 0xffffff}};
constexpr Material kRose{{0x74184c, 0xa43068, 0xd8588c, 0xf898b4, 0xffe0e8}};
constexpr Material kLoose{{0x142c58, 0x204c88, 0x3878b8, 0x68a8e0, 0xb8e0fc}};
constexpr Material kRusk{{0x70441c, 0xa87434, 0xdcac60, 0xf4d494, 0xfff4d0}};
constexpr Material kTired{{0x7c3820, 0xb86438, 0xe89860, 0xfcc898, 0xffecd4}};
constexpr Material kBoat{{0x3c2018, 0x70442c, 0xa8744c, 0xd4a878, 0xf8e4c0}};
constexpr Material kHot{{0x8c1c10, 0xd44014, 0xfc8424, 0xffc440, 0xfff4b0}};
constexpr Material kFastBoat{{0x101830, 0x24406c, 0x3c6ca4, 0x6ca0d4, 0xb8dcf8}};

// A carpet that flies: it waves, with tassels at both ends.
Figure carpet(Style, int frame) {
  const double from = frame == 0 ? 6 : -6, to = frame == 2 ? 11 : 22;
  Figure f;
  if (frame == 0)
    for (double y : {2.0, 5.2, 8.4}) f.curve(kGold, {7, y - 0.4}, {4, y - 1}, {1.6, y + 0.6}, 0.9);
  f.polygon(kBoard,
            {{from, 1}, {to, 1}, {to, 7}, {12, 6}, {8, 7.4}, {4, 9}, {from, frame == 0 ? 8.4 : 7}},
            0.3)
      .tone(0.55)
      .soft();
  f.limb(kBoard, from, 1.4, to, 1.4, 0.6).tone(0.95).bare();
  f.polygon(kRose, {{4.4, 4.4}, {8, 2.4}, {11.6, 4.4}, {8, 6.4}}).tone(0.5).bare();
  if (frame == 2)
    for (double y : {2.0, 5.2, 8.4})
      f.curve(kGold, {10, y - 0.4}, {13, y - 1}, {14.6, y + 0.6}, 0.9);
  return f.runs_on();
}

// Old china, cracked through in each cell, and chips fall: it comes off under who stands on it.
Figure china(Style, int frame) {
  const double from = frame == 0 ? 1 : -6, to = frame == 2 ? 15 : 22;
  Figure f;
  f.box(kLoose, from, 1, to - from, 8, 0.3).bulge(1.4).soft();
  f.path(kDark, {{10, 0}, {7, 3}, {10, 5}, {8, 9}}, 0.8).bare().tone(0);
  f.path(kDark, {{10, 5}, {13, 3.4}}, 0.6).bare().tone(0);
  return f.dots(kLoose, " abcd", 5, 11, {"ddd...", ".c....", "....dd", "....c."}).runs_on();
}

// A rusk that won't bear him for long: it has a crack, and crumbs fall. Under his feet it gapes. By
// theme, as the game picks the frame: land, caves and nights, water or castle, ...
Drawing rusk(const Material& crust) {
  return [crust](Style, int frame) {
    constexpr std::uint32_t kTints[] = {0xffffff, 0x4058a0, 0x50b0c0, 0x707080, 0xc0e0ff, 0x6080d0};
    const Material baked = mixed(crust, kTints[frame], frame == 0 ? 0 : 0.3);
    const bool gives = crust == kTired;
    Figure f;
    f.polygon(baked, {{1, 2}, {15, 2}, {15, 8}, {12.6, 11}, {9, 9.4}, {6.6, 11.4}, {1, 9}}, 0.1);
    f.limb(baked, 1.6, 2.4, 14.4, 2.4, 1).tone(0.95).soft();
    for (int x : {3, 12}) f.dot(baked, 0, x, 5, 1, 1).dot(baked, 0, x, 8, 1, 1);
    f.path(kDark, {{8.6, 1}, {6.8, 4.4}, {9.2, 6.4}, {7.6, 11}}, gives ? 1.1 : 0.6).bare().tone(0);
    f.dot(baked, 2, 5, gives ? 14 : 13, 2, 1).dot(baked, 3, 10, 13, 1, 1);
    return gives ? f.dot(baked, 3, 2, 13, 1, 2).dot(baked, 2, 13, 14, 2, 1) : f;
  };
}

// An enamel boat with an anchor at its bow and arrowheads along its rail, which lasts; and one of
// wood, which has sprung a leak.
constexpr int kPieces = 4;
Figure whole_boat(const Material& material, double lap) {
  constexpr double kBow = kPieces * kCell - 1;
  Figure f;
  f.polygon(material, {{2, 4}, {kBow - 1, 4}, {kBow - 11, 15.4}, {6, 15.4}}, 0.6).tone(0.4);
  f.box(material, 1, 1, kBow - 1, 4, 1.4).tone(0.9);
  f.dots(kWhite, "    #", 49, 5, {"..#..", ".###.", "..#..", "#.#.#", ".###."});
  if (material == kFastBoat) {  // rivets, and arrowheads for those who are in a hurry
    for (int x = 3; x < kBow - 2; x += 4)
      f.dot(kWhite, 4, x, 2).dot(kWhite, 4, x + 1, 3).dot(kWhite, 4, x, 4);
    for (int x = 6; x < 46; x += 8) f.dot(material, 4, x, 7, 2, 1).dot(material, 0, x, 8, 2, 1);
    for (int x = 7; x < 54; x += 8) f.dot(kHot, 3, x + lap, 11, 3, 1);
    return f.runs_on();
  }
  for (int x = 5; x < kBow - 2; x += 8)  // it sets off that way
    f.dot(kBoat, 0, x, 2, 2).dot(kBoat, 0, x + 1, 3, 2).dot(kBoat, 0, x, 4, 2);
  f.dot(material, 0, 3, 8, 44, 1);          // between its planks
  for (double x = 8 + lap; x < 56; x += 8)  // flames
    f.polygon(kHot, {{x - 3.4, 16.4}, {x - 2, 12}, {x - 0.4, 13.6}, {x + 1, 9.4}, {x + 3.4, 16.4}},
              0.2)
        .tone(0.75);
  // One crack, at its stern: there the lava comes in.
  f.path(kDark, {{12.4, 0}, {9.6, 3.4}, {13, 6}, {9.6, 10}, {11, 16}}, 0.9).bare().tone(0);
  return f.runs_on();
}
enum { STERN, MIDSHIPS, BOW = kPieces - 1 };
// At its bow stands a sail, full of wind: one sees where it will go. It is lower than a quay, since
// boats sail on under the land.
constexpr int kMast = 14;
Figure with_sail(const Material& material, int piece) {
  constexpr double kFoot = BOW * kCell + 3;
  Figure f;
  f.limb(kBoat, kFoot, 2, kFoot, 3 - kMast, 0.9);
  f.polygon(kBone,
            {{kFoot + 1, 3 - kMast},
             {kFoot + 6, 5 - kMast},
             {kFoot + 10, 9 - kMast},
             {kFoot + 10.6, 12 - kMast},
             {kFoot + 1, 12 - kMast}},
            0.4)
      .bulge(2);
  return f.add(whole_boat(material, 0)).move(-piece * kCell, kMast).runs_on();
}
Drawing boat(const Material& material, int piece = MIDSHIPS) {
  return [=](Style, int lap) { return whole_boat(material, lap).move(-piece * kCell, 0); };
}
Drawing of_both_kinds(int piece) {
  return [=](Style, int fast) {
    return whole_boat(fast ? kFastBoat : kBoat, 0).move(-piece * kCell, 0);
  };
}
Figure bow(Style, int fast) { return with_sail(fast ? kFastBoat : kBoat, BOW); }

// It is about to sink: lava shines through its cracks, and steam rises from them.
constexpr Frame kLeak = {.width = kCell, .height = 2 * kCell, .yorigin = kCell, .frames = 2};
Figure leak(Style, int puff) {
  Figure f;
  f.circle(kWhite, puff ? 10 : 5, puff ? 5 : 8, puff ? 3.4 : 2.8).bare();
  f.circle(kWhite, puff ? 5 : 10, puff ? 11 : 13, 2.2).bare();
  for (double radius : {1.7, 0.8}) {
    const double glow = radius > 1 ? 0.25 : puff ? 1 : 0.7;
    f.path(kHot, {{6, 18}, {10, 21}, {6.6, 24}, {9, 27}}, radius).soft().tone(glow);
  }
  return f;
}

constexpr Frame strip(int frames) { return {.width = kCell, .height = kCell, .frames = frames}; }
constexpr Frame rigged(int cells, int xorigin, int frames) {
  return {.width = cells * kCell,
          .height = kCell + kMast,
          .xorigin = xorigin,
          .yorigin = kMast,
          .frames = frames,
          .box = {0, kMast, cells * kCell - 1.0, kMast + kCell - 1.0}};
}
constexpr Frame kFleet = rigged(kPieces, 2 * kCell, 1);
constexpr Frame rusks(int frames) {
  return {.width = kCell, .height = kCell, .xorigin = 8, .frames = frames};
}

// As the editor shows them: rusks with a look for each theme, and a whole boat, whose bow is one
// cell to the right.
Figure placed_rusk(Style style, int) { return rusk(kRusk)(style, 0); }
Drawing fleet(const Material& material) {
  return [&material](Style, int) { return with_sail(material, STERN); };
}

Entries donut(const std::string& name, const Material& material) {
  Entries all = in_style(ORVO, "spr_ORVO_" + name, rusks(6), rusk(material));
  all += in_style(TESK, "spr_TESK_" + name, rusks(4), rusk(material));
  all += in_style(PELK, "spr_" + name, rusks(1), rusk(material));
  return all += in_style(KAVRA, "spr_KAVRA_" + name, rusks(1), rusk(material));
}

const Pictures pictures = {
    in_all_styles("platform", strip(3), carpet),
    in_all_styles("platform_blue", strip(3), china),
    donut("donut", kRusk),
    donut("donut_fall", kTired),
    in_style(ORVO, "spr_ORVO_donut_res", strip(6), rusk(kRusk)),
    in_style(TESK, "spr_TESK_donut_res", strip(4), rusk(kRusk)),
    mixed_sheet("spr_donut_res", strip(2), {PELK, KAVRA}, placed_rusk),
    placeholder("spr_lava_fleet_res", kFleet, fleet(kBoat), 0),
    placeholder("spr_fast_lava_fleet_res", kFleet, fleet(kFastBoat), 0),
    in_style(ORVO, "spr_ORVO_lava_lift", strip(2), of_both_kinds(MIDSHIPS)),
    in_style(TESK, "spr_TESK_lava_lift", strip(2), boat(kBoat)),
    in_style(TESK, "spr_TESK_fast_lava_lift", strip(2), boat(kFastBoat)),
    in_style(PELK, "spr_lava_lift", strip(2), boat(kBoat)),
    in_style(PELK, "spr_fast_lava_lift", strip(2), boat(kFastBoat)),
    in_style(KAVRA, "spr_KAVRA_lava_lift_overworld", strip(2), boat(kBoat)),
    in_style(KAVRA, "spr_KAVRA_fast_lava_lift_overworld", strip(2), boat(kFastBoat)),
    one_sheet("spr_lava_bow", rigged(1, 0, 2), bow),
    one_sheet("spr_lava_stern", strip(2), of_both_kinds(STERN)),
    one_sheet("spr_lava_leak", kLeak, leak),
};

}  // namespace
}  // namespace art

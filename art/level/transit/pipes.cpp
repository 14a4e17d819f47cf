#include <cmath>

#include "art/picture.h"

// Bootlegs that lead from one place to another: laced up, and open at the top as far as the laces
// are undone. The mouth is drawn at its middle, each piece of the leg from its upper edge. The
// frames are the four colours.
namespace art {
namespace {

constexpr Material kColours[] = {{{0x16305a, 0x1f5590, 0x2f8cc8, 0x62c4ea, 0xc0f2ff}},
                                 {{0x40305c, 0x624a90, 0x9474c8, 0xc0a8ec, 0xeee0ff}},
                                 {{0x5c5020, 0x8c7c30, 0xc4b048, 0xe8dc80, 0xfffac8}},
                                 {{0x2c3c44, 0x4c646c, 0x7c989c, 0xb0c8c8, 0xe8f6f0}}};
constexpr int kWide = 32, kPiece = 16;

// Something round from the side, lit from the left.
double roundness(double x) {
  return x < 5 ? 0.6 : x < 9 ? 0.85 : x < 20 ? 0.6 : x < 26 ? 0.42 : 0.25;
}
double gleaming(double x) {
  return 0.95 - 0.72 * std::pow(std::abs((x - 7) / 22), 0.8) + (x > 27 ? 0.12 : 0);
}
// Paper has folds.
double folded(double x) { return x < 8 ? 0.85 : x < 24 ? 0.55 : 0.25; }
double light_on(Style style, double x) {
  return style == ORVO ? folded(x) : style == KAVRA ? gleaming(x) : roundness(x);
}

// Each colour is laced in its own way: crossed, straight, to and fro, to one side.
Figure laces(int colour, double top, double bottom) {
  constexpr double kRow = 8, kLeft = 11, kRight = 21, kThick = 0.9;
  Figure f;
  for (double y = top; y < bottom; y += kRow) {
    auto lace = [&](double x1, double y1, double x2, double y2) {
      f.limb(kWhite, x1, y + y1, x2, y + y2, kThick).tone(0.9);
    };
    if (colour == 0) lace(kLeft, 1, kRight, 7), lace(kRight, 1, kLeft, 7);
    if (colour == 1) lace(kLeft, 4, kRight, 4);
    if (colour == 2) lace(kLeft, 0, kRight, 4), lace(kRight, 4, kLeft, 8);
    if (colour == 3) lace(kLeft, 2, kRight, 6);
  }
  return f;
}

// It goes on below the frame. Where it is laced, its tongue shows between its two edges.
Figure leg(Style style, int colour, double top, double laced) {
  constexpr double kEdge = 11, kTongue = 10;
  const Material& leather = kColours[colour];
  Figure f;
  f.box(leather, 1, top, kWide - 2, kWide + 12 - top, 0).texture([style](double x, double) {
    return light_on(style, x);
  });
  f.box(leather, kEdge, laced, kTongue, kWide + 12 - laced, 0).tone(0.05).soft();
  return f.add(laces(colour, laced, kWide + 8));
}

// Open across all of its width. One sees its far side, which lies deeper in the shade with each
// step down, and both edges fold outwards as far as the laces are undone.
Figure mouth(Style style, int frame) {
  const Material& leather = kColours[frame];
  Figure f = leg(style, frame, 1, 16);
  f.polygon(leather, {{1, 1}, {31, 1}, {27, 10}, {21, 18}, {11, 18}, {5, 10}}, 0).tone(0.3).soft();
  f.polygon(kDark, {{3, 5}, {29, 5}, {27, 10}, {21, 18}, {11, 18}, {5, 10}}, 0).tone(0).soft();
  f.box(leather, 1, 1, 30, 1.6, 0.2).tone(0.95);
  for (int side : {0, 1}) {
    Figure flap;
    flap.path(leather, {{2.4, 2.4}, {4.6, 10}, {11, 18}}, 1.7).tone(side ? 0.65 : 0.95);
    for (Point eyelet : {Point{4, 8}, {8, 14}}) flap.dot(leather, 0, eyelet.x, eyelet.y, 1, 1);
    f.add(side ? flap.mirror(16) : flap);
  }
  return f.runs_on();
}

Figure piece(Style style, int frame) { return leg(style, frame, -16, -16).runs_on(); }

Drawing in_the_dark(const Drawing& light) {
  constexpr std::uint32_t kDusk = 0x1c1c60;
  return [light](Style style, int frame) {
    return light(style, frame).repaint([](const Material& m) { return mixed(m, kDusk, 0.35); });
  };
}

constexpr Frame kMouth = {
    .width = kWide, .height = kWide, .xorigin = 16, .yorigin = 16, .frames = 4};
constexpr Frame kTube = {.width = kWide, .height = kPiece, .xorigin = 16, .frames = 4};

// From one to another: the sign of the button that makes a pair.
Figure pair(Style style, int) {
  constexpr double kSmall = 0.34;
  Figure f;
  for (int i : {0, 1}) f.add(mouth(style, i).scale(kSmall, kSmall, 0, 0), 0.5 + 10.5 * i, 10);
  f.arc(kGold, 11, 8, 5, 20, 180, 1.2);
  return f.polygon(kGold, {{13, 6}, {19, 6}, {16, 9.6}}, 0.3).runs_on();
}

// What a pipe stands in, only to be seen: a bed of leaves, the first for Orvo, four for Tesk by
// theme, then Pelk's and Kavra's.
const std::vector<Style> kGardens = {ORVO, TESK, TESK, TESK, TESK, PELK, KAVRA};
Figure bed(int frame) {
  constexpr std::uint32_t kMist = 0x8cb8a8, kIce = 0x8cb8e8, kNight = 0x2c3868, kSoot = 0x605868;
  constexpr std::uint32_t kLights[] = {kMist, kMist, kNight, kSoot, kIce, kMist, kMist};
  const Material leaf = mixed(kLeaf, kLights[frame], 0.5);  // paler than what one can touch
  constexpr double kFoot = 18;
  constexpr int kBlades = 5;
  Figure f;
  for (Point tuft : {Point{9, 4.6}, {23, 3.4}, {16, 1.6}})
    for (int i = 0; i < kBlades; ++i) {
      const double way = i - kBlades / 2, x = tuft.x + 1.2 * way, tip = tuft.y + 1.6 * way * way;
      f.curve(leaf, {x, kFoot}, {x, 10}, {tuft.x + 3.2 * way, tip}, 1.3, 0.7);
    }
  return f.runs_on();
}

Entries feet(const std::string& name) {
  return as(Role::decoration, mixed_sheet(name, {.width = kWide, .height = kPiece, .frames = 7},
                                          kGardens, [](Style, int frame) { return bed(frame); }));
}

const Pictures pictures = {
    in_all_styles("tuberia", kMouth, mouth),
    in_all_styles("tuberia_part", kTube, piece),
    in_style(TESK, "spr_TESK_tuberia_dark", kMouth, in_the_dark(mouth)),
    in_style(TESK, "spr_TESK_tuberia_part_dark", kTube, in_the_dark(piece)),
    in_all_styles("warp_pair", {.width = 22, .height = 22}, pair),
    feet("spr_pipebase"),
    feet("spr_pipebase_res"),
};

}  // namespace
}  // namespace art

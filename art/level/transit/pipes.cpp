#include <cmath>

#include "art/picture.h"

// Knitted sleeves that lead from one place to another, mouth up: the cuff is drawn at its middle,
// each piece of the tube from its upper edge. The frames are the four colours.
namespace art {
namespace {

constexpr Material kColours[] = {{{0x16305a, 0x1f5590, 0x2f8cc8, 0x62c4ea, 0xc0f2ff}},
                                 {{0x40305c, 0x624a90, 0x9474c8, 0xc0a8ec, 0xeee0ff}},
                                 {{0x5c5020, 0x8c7c30, 0xc4b048, 0xe8dc80, 0xfffac8}},
                                 {{0x2c3c44, 0x4c646c, 0x7c989c, 0xb0c8c8, 0xe8f6f0}}};
constexpr int kWide = 32, kPiece = 16;

// Something round from the side, lit from the left.
double roundness(double x) {
  return x < 6 ? 0.55 : x < 10 ? 0.8 : x < 18 ? 0.6 : x < 24 ? 0.42 : 0.2;
}

// Stitches hang in each other like small Vs; their rows divide a piece. The tube goes on below the
// frame.
Figure tube(const Material& material, double top) {
  constexpr double kStitch = 4;
  Figure f;
  f.box(material, 4, top, 24, kWide + 12 - top, 0).texture([](double x, double y) {
    const double across = std::abs(std::fmod(std::floor(x), kStitch) - 1.5) - 0.5;
    const double row = std::fmod(std::floor(y) + across + 5 * kStitch, kStitch);
    return roundness(x) + (row < 1 ? -0.24 : row < 2 ? 0.1 : 0);
  });
  return f;
}

Figure mouth(Style, int frame) {
  const Material& material = kColours[frame];
  Figure f = tube(material, 10);
  f.dot(material, 0, 4, 15, 24, 2);
  // The cuff: ribs below a rolled edge.
  f.box(material, 1, 1, 30, 13, 2).texture([](double x, double y) {
    if (y < 4) return 0.95 - (x > 24 ? 0.2 : 0);
    const double rib = std::fmod(std::floor(x), 3);
    return roundness(x) + (rib < 1 ? -0.26 : rib < 2 ? 0.12 : 0);
  });
  return f.dot(material, 1, 2, 4, 28, 1).runs_on();
}

Figure piece(Style, int frame) { return tube(kColours[frame], -12).runs_on(); }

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

// What a pipe stands on: the first for Orvo, four for Tesk by theme, then Pelk's and Kavra's.
Figure base(int frame) {
  constexpr const Material* kStones[] = {&kBrick,     &kStone, &kBlueScale, &kIron,
                                         &kBlueCloth, &kStone, &kWood};
  const Material& stone = *kStones[frame];
  Figure f;
  f.box(stone, 5, 1, 22, 7, 0.6).box(stone, 1, 7, 30, 8, 0.8);
  return f.dot(stone, 1, 11, 8, 1, 6).dot(stone, 1, 21, 8, 1, 6);
}

Entries feet(const std::string& name) {
  return mixed_sheet(name, {.width = kWide, .height = kPiece, .frames = 7},
                     {ORVO, TESK, TESK, TESK, TESK, PELK, KAVRA},
                     [](Style, int frame) { return base(frame); });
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

#include <cmath>

#include "art/picture.h"

// Sleeves that lead from one place to another, mouth up: folded from paper, plaited from cane,
// knitted, or of light. The cuff is drawn at its middle, each piece of the tube from its upper
// edge. The frames are the four colours.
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

// Paper has three folds, and creases that meet at its middle.
double folded(double x) { return x < 9 ? 0.85 : x < 21 ? 0.5 : 0.2; }
double creased(double x, double y) {
  constexpr double kApart = 8;
  const double down = std::floor(y) + std::floor(std::abs(x - kWide / 2.0) / 2) + 5 * kApart;
  return folded(x) - (std::fmod(down, kApart) < 1 ? 0.36 : 0);
}
// Wicker goes over and under.
double plaited(double x, double y) {
  constexpr int kOver = 4;
  const int column = static_cast<int>(x) + kWide, row = static_cast<int>(std::floor(y)) + kWide;
  const bool lies = (column / kOver + row / kOver) % 2 == 0;
  return (lies ? row : column) % kOver == 0 ? 0.1 : x < 22 ? 0.6 : 0.4;
}
double gleaming(double x) {
  return 0.9 - 0.72 * std::pow(std::abs((x - 9) / 20), 0.8) + (x > 26 ? 0.12 : 0);
}

// Stitches hang in each other like small Vs; their rows divide a piece. The tube goes on below the
// frame.
Figure tube(Style style, const Material& material, double top) {
  constexpr double kStitch = 4, kSoft = 0.5;
  Figure f;
  f.box(material, 1, top, kWide - 2, kWide + 12 - top, 0).texture([style](double x, double y) {
    if (style == ORVO) return creased(x, y);
    if (style == TESK) return plaited(x, y);
    const double across = std::abs(std::fmod(std::floor(x), kStitch) - 1.5) - 0.5;
    const double row = std::fmod(std::floor(y) + across + 5 * kStitch, kStitch);
    const double knit = row < 1 ? -0.24 : row < 2 ? 0.1 : 0;
    return style == KAVRA ? gleaming(x) + knit * kSoft : roundness(x) + knit;
  });
  return f;
}

// Each colour has its own: round, pointed, square, or knots far apart.
Figure lace(int colour) {
  Figure f;
  if (colour == 3)
    for (double x : {5.0, 16.0, 27.0}) f.circle(kWhite, x, 5.4, 2.6);
  else
    for (double x = 3.5; x < 30; x += 5)
      if (colour == 0)
        f.ellipse(kWhite, x, 5, 2.1, 2.4);
      else if (colour == 1)
        f.polygon(kWhite, {{x - 2.3, 4}, {x + 2.3, 4}, {x, 9}}, 0.2);
      else
        f.box(kWhite, x - 1.4, 4, 2.8, 3.6, 0.2);
  return f;
}

// As wide as all of it. Its cuff is turned down, lace hangs from that, and one sees into it.
Figure mouth(Style style, int frame) {
  const Material& material = kColours[frame];
  Figure f = tube(style, material, 6).add(lace(frame), 0, 8.4);
  f.box(material, 1, 1, 30, 11.4, 2.4).texture([style](double x, double) {
    const double rib = std::fmod(std::floor(x), 4) < 1 ? 0.2 : 0;
    return (style == KAVRA ? gleaming(x) : style == ORVO ? folded(x) : roundness(x)) + 0.25 - rib;
  });
  f.ellipse(kDark, 16, 4.4, 12.6, 2.4).tone(0.2);
  return f.runs_on();
}

Figure piece(Style style, int frame) { return tube(style, kColours[frame], -12).runs_on(); }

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

#include <cmath>

#include "art/backdrops/paint.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The way online: small worlds in the night sky, and the robot that flies from one to the other.
namespace art {
namespace {

constexpr int kWide = 384, kHigh = 216;

// clang-format off
const Colours kNight = {0x0e0c2c, 0x15133c, 0x1f1c50, 0x2b2a68, 0x3a3c82, 0x4e559c, 0x6a76b4};
constexpr Material kMist  {{0x343474, 0x45488c, 0x5a60a4, 0x7880bc, 0xa0a8d4}};
constexpr Material kTin   {{0x23405e, 0x3a6c8c, 0x62a4ba, 0x9cd4dc, 0xe4fbfa}};
// clang-format on

Figure night(Style, int) {
  Figure f = sky(kNight, kHigh);
  f.add(stars(kStar, 90, 190, 11, kWide));
  f.add(mist(
      kMist, [](double x) { return 186 + 7 * std::sin(x * 0.03272); }, 40, 0.6, kHigh + 4, kWide));
  f.add(mist(
      kMist, [](double x) { return 202 + 5 * std::sin(x * 0.04909 + 2); }, 24, 0.7, kHigh + 4,
      kWide));
  return f.distant().runs_on();
}

// Small worlds, each made of one thing.
Figure planet(int which) {
  Figure f;
  if (which == 0) {  // gardens
    f.circle(kPipe, 17, 17, 15).bulge(9);
    f.ellipse(kLeaf, 12, 11, 7, 4.4, 20).soft().bulge(2).ellipse(kLeaf, 22, 22, 6, 5, -20).soft();
    return f.ellipse(kCloud, 22, 10, 5, 1.6).soft().opacity(0.9);
  }
  if (which == 1) {  // sand, with a ring
    f.limb(kGold, 3, 27, 43, 15, 1.1);
    f.circle(kSand, 23, 21, 13).bulge(8);
    for (double y : {16.0, 22.0, 27.0})
      f.limb(kBrick, 15, y + 2, 31, y - 2, 0.8).soft().opacity(0.5);
    return f.path(kGold, {{3, 27}, {22, 24.4}, {43, 15}}, 1.1);
  }
  f.circle(kVioletCloth, 11, 11, 9.4).bulge(6);  // a ball of wool
  for (double bend : {-5.0, 0.0, 5.0})
    f.curve(kThread, {4, 8 + bend * 0.6}, {11, 10 + bend * 1.6}, {18, 8 + bend * 0.6}, 0.4)
        .bare()
        .tone(0.6);
  return f;
}

// A capsule with a visor and two jets: it looks right from all sides while it turns.
Figure robot(Style, int) {
  Figure f;
  f.polygon(kGlow, {{7, 27}, {12, 27}, {9.5, 33.4}}, 0.8).bulge(1.6);
  f.polygon(kGlow, {{22, 27}, {27, 27}, {24.5, 33.4}}, 0.8).bulge(1.6);
  f.limb(kTin, 4.4, 17, 8, 20, 1.8).limb(kTin, 29.6, 17, 26, 20, 1.8);
  f.limb(kIron, 17, 3.4, 17, 8, 0.8).circle(kGlow, 17, 3.2, 2);
  f.box(kTin, 8, 8, 18, 19, 6).bulge(4);
  f.box(kDark, 10.4, 11, 13.2, 7, 3).bare().tone(0.3);
  for (double x : {14.0, 20.0}) f.ellipse(kCoin, x, 14.4, 1.4, 1.8).bare().tone(0.9);
  return f.box(kLinen, 13, 20.4, 8, 4, 0.8).bulge(0.8);
}

Figure heading(Style, int) {
  constexpr double kRoom = 148, kLine = 15, kStroke = 3.6;
  auto centred = [](const char* text, double y, const Material& ink) {
    const double x = (kRoom - big_text_width(text, kLine, kStroke)) / 2;
    return big_text(text, x, y + 1.6, kLine, kStroke, kDark)
        .add(big_text(text, x, y, kLine, kStroke, ink));
  };
  return centred("NIVELES", 1.4, kCoin).add(centred("MUNDIALES", 18, kLinen));
}

// A piece of cloth with what awaits one there; its label lies across the middle.
Figure big_button(Style, int where) {
  constexpr double kButtonWide = 134, kButtonHigh = 52;
  const Material* cloths[] = {&kTealCloth, &kVioletCloth, &kOrangeCloth, &kRoseCloth};
  Figure f = felt(1, 1, kButtonWide - 2, kButtonHigh - 2, 6);
  f.box(*cloths[where], 7, 7, kButtonWide - 14, kButtonHigh - 14, 3).bulge(1.6);
  f.add(seam(10, 17, kButtonWide - 10, 17)).add(seam(10, 35, kButtonWide - 10, 35));
  return f;
}

template <int which>
Figure one_planet(Style, int) {
  return planet(which);
}

const Pictures pictures = {
    in_style(KAVRA, "bg_mundo_niveles", {.width = kWide, .height = kHigh}, night),
    in_style(KAVRA, "spr_nm_title", {.width = 148, .height = 38}, heading),
    in_style(KAVRA, "spr_nm_robot", {.width = 34, .height = 35, .xorigin = 17, .yorigin = 17},
             robot),
    in_style(KAVRA, "spr_nm_planet_1", {.width = 34, .height = 34}, one_planet<0>),
    in_style(KAVRA, "spr_nm_planet_2", {.width = 46, .height = 42}, one_planet<1>),
    in_style(KAVRA, "spr_nm_planet_3", {.width = 22, .height = 22}, one_planet<2>),
    in_style(KAVRA, "spr_nm_button_big", {.width = 134, .height = 52, .frames = 4}, big_button),
};

}  // namespace
}  // namespace art

#include "art/items/pickups/mushroom.h"

#include <array>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// The growth items. The one that makes big is dough that rises out of its bowl; what was left too
// long in its jar does harm.
namespace art {
namespace {

constexpr int kSway = 8;  // frames of a full swing of the tip

// clang-format off
constexpr Material kVenom {{0x2a1240, 0x50246e, 0x8444a8, 0xb87ad8, 0xe8c4ff}};
constexpr Material kCrust {{0x6c3014, 0xa8502c, 0xe08850, 0xf0ac78, 0xffe0b4}};
constexpr Material kDough {{0x8a5a38, 0xcc9c64, 0xf2d49c, 0xfdeec8, 0xfffdf0}};
// clang-format on

}  // namespace

// It swells high above a bowl that is too small for it, and runs over both rims.
Figure mushroom(Style style, int frame) {
  const Material& dough = style == TESK ? kCrust : kDough;  // there the halo is pale, too
  const double swell = std::sin(frame * 2 * std::numbers::pi / kSway);
  Figure f;
  f.limb(kWood, 10, 6, 13.8, 1.8 + 0.4 * swell, 0.9);
  f.ellipse(dough, 6.8, 6.2, 4.8, 4.2 + 0.3 * swell).circle(dough, 11, 6.8, 2.8).soft();
  f.limb(kRoseCloth, 6, 14.2, 10, 14.2, 0.8);
  f.polygon(kRoseCloth, {{2.4, 9}, {13.6, 9}, {11.4, 13.6}, {4.6, 13.6}}, 0.4).bulge(2).soft();
  f.limb(kWhite, 4, 11.8, 12, 11.8, 0.6).bare().tone(0.8);
  f.limb(dough, 3.2, 8, 3, 9.8 + 0.5 * swell, 1.4, 1.2).soft();
  return f.limb(dough, 12.4, 8, 12.8, 9.2 - 0.5 * swell, 1.5, 1.1).soft();
}

// It nods. Where his face would be there is a heart.
Figure spare_hood(Style, int frame) {
  const double nods = std::sin(frame * 2 * std::numbers::pi / kSway);
  Figure f;
  f.curve(kOrangeCloth, {6, 5}, {4, 0.6}, {1.8, 4 + nods}, 2.2, 0.9);
  f.ellipse(kOrangeCloth, 8.4, 8, 6, 5.6).soft();
  f.limb(kTealCloth, 4.6, 13.4, 12.2, 13.4, 1.5);
  f.ellipse(kWhite, 8.9, 8.2, 4.9, 4.3).tone(1);
  return f.dots(kRedShell, " abc", 5, 5,
                {".bb.bb.", "bcbbbbb", "bbbbbbb", ".bbbbb.", "..bbb..", "...b..."});
}

namespace {

// The same dough, forgotten: it has cracked its bowl and bares its teeth.
Figure poison(Style, int) {
  Figure f;
  f.limb(kIron, 4.4, 14, 11.6, 14, 0.9);
  f.polygon(kIron, {{2.4, 9}, {13.6, 9}, {11.4, 13.6}, {4.6, 13.6}}, 0.4).bulge(2);
  f.path(kVenom, {{4, 8.2}, {5, 4.6}, {8, 3.4}, {11, 5}, {12, 8.2}}, 1.9)
      .ellipse(kVenom, 8, 7, 5.6, 4);
  f.soft().limb(kVenom, 3, 8, 2.6, 11.6, 1.2).soft().limb(kVenom, 12.4, 8, 12.8, 12.6, 1.2).soft();
  return f.add(slits(4, 4)).add(face(5, 8, {"#o##o#", "#o##o#"}));
}

// The same dough, baked: a loaf so large that its bowl all but vanishes under it.
Figure giant(Style, int) {
  Figure f;
  f.limb(kRoseCloth, 11, 29.4, 21, 29.4, 1.5);
  f.polygon(kRoseCloth, {{4, 17}, {28, 17}, {22.6, 28}, {9.4, 28}}, 1.2).bulge(4.4);
  f.limb(kWhite, 8, 23.4, 24, 23.4, 1.1).bare().tone(0.8);
  f.polygon(kCrust,
            {{3.4, 15},
             {4.4, 9},
             {9.6, 4.4},
             {16, 3.2},
             {22.4, 4.4},
             {27.6, 9},
             {28.6, 15},
             {26, 18},
             {6, 18}},
            1.4)
      .bulge(6);
  for (double x : {9.0, 15.4, 21.8}) f.limb(kDough, x - 1.4, 12, x + 2, 6.6, 1.3).bare().tone(0.9);
  return f;
}

// Marked by a small mushroom in the corner: it waits for the hero to have grown.
Figure giant_offered(Style style, int frame) {
  Figure f = giant(style, 0);
  if (frame == 1) f.add(mushroom(style, 0).scale(0.8, 0.8, 8, 15), 15, 16);
  return f;
}

constexpr Frame kItem = {.width = 16, .height = 16, .frames = kSway};
constexpr Frame kGiant = {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16};
constexpr Frame kGiantOffered = {
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 2};

const Pictures pictures = {
    in_all_styles("mushroom", kItem, mushroom),
    one_sheet("spr_mushroon_deads", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8},
              mushroom),
    in_all_styles("1up", kItem, spare_hood),
    one_sheet("spr_rotten", {.width = 16, .height = 16, .xorigin = 8, .yorigin = 16}, poison),
    one_sheet("spr_rotten_b", {.width = 16, .height = 16}, poison),
    in_style(ORVO, "spr_ORVO_megamushroom", kGiant, giant),
    in_style(ORVO, "spr_ORVO_megamushroom_res", kGiantOffered, giant_offered),
};

}  // namespace
}  // namespace art

/*
 * Draws the buttons' pictures from simple shapes, and the table at the end ties each drawing
 * function to a sprite name, a frame size and a number of frames. The functions ignore the style
 * and let the frame number choose the pose, often as a plain flag where 0 is at rest. Shapes added
 * later lie over earlier ones, so figures are built from back to front. rubber() and bin() each
 * draw one thing in several poses, and small wrappers turn the frame number into their arguments.
 */
#include <cmath>
#include <numbers>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"

// The buttons at the right and along the top of the editor's desk: each a patch with its sign.
// Frame 1 is awake: the pointer is on it, or it is at work.
namespace art {
namespace {

constexpr int kWidth = 30, kHeight = 32;
constexpr Frame kButton{.width = kWidth, .height = kHeight};
constexpr Frame kTwo{.width = kWidth, .height = kHeight, .frames = 2};

// clang-format off
constexpr Material kRubber {{0x7a2348, 0xb83c68, 0xf0719a, 0xffa6bd, 0xffdce4}};
constexpr Material kTin    {{0x23405e, 0x3a6c8c, 0x62a4ba, 0x9cd4dc, 0xe4fbfa}};
// clang-format on

Figure paper(bool glows = false) { return patch(1, 1, 28, 29, glows ? kGlow : kLinen); }

// Home has a hood for a roof.
Figure home(Style, int awake) {
  Figure f = paper();
  f.box(kLinen, 8.5, 14, 13, 11, 1).bulge(1.2);
  f.box(kWood, 12.8, 18, 4.6, 7, 1).bulge(1);
  f.polygon(awake ? kGlow : kOrangeCloth, {{5.4, 15}, {13, 6}, {20, 5.4}, {24.6, 15}}, 1.4)
      .bulge(2.4);
  return f.circle(kCoin, 20.2, 5.6, 1.4);
}

// A level goes into its drawer, and comes out of it.
Figure robot(Style, int awake) {
  Figure f = paper();
  f.box(kWood, 6, 13.6, 18, 5, 1).tone(0.1).add(level_card(8.6, awake ? 8 : 5, 12.8, 12));
  // The front comes after the card and hides its lower part. Awake, the card starts at 8 instead
  // of 5, so it sinks three pixels deeper behind this edge.
  f.box(kWood, 5, 16.4, 20, 9.2, 1.4).bulge(1.6);
  f.box(kLinen, 9, 18.6, 12, 4.6, 0.6).bulge(0.6);
  return f.polygon(kRedShell, {{12.4, 19.8}, {17.6, 19.8}, {15, 22.4}}, 0.2).bare().tone(0.5);
}

Figure rubber(bool glows, bool hops) {
  Figure f = paper(glows);
  Figure block;
  // The block is built around the point 0, 0, so that turn() tips it about its middle and add()
  // then sets that middle down at 15, 16, or at 15, 13 in a hop.
  block.box(kRubber, -5, -8, 10, 9, 2).bulge(2.2).box(kBlueCloth, -5, 0, 10, 8.5, 1).bulge(2);
  block.limb(kWhite, -3, 2.4, 3, 2.4, 0.5).bare().tone(0.9);
  f.add(block.turn(hops ? 18 : 38, 0, 0), 15, hops ? 13 : 16);
  if (hops) f.limb(kDark, 10, 26, 20, 26, 0.7).bare().tone(0.2).opacity(0.3);
  return f;
}

Figure clean(Style, int awake) { return rubber(false, awake); }
// Glows in both frames, unlike clean(); here the number only decides whether the rubber hops.
Figure clean_selected(Style, int frame) { return rubber(true, frame); }

// The whole level in one glass: it grows small.
Figure dog(Style, int awake) {
  Figure f = paper();
  f.limb(kWood, 19, 19, 24, 24.6, 1.5);
  f.circle(kGold, 13.4, 13.4, 8.4).bulge(1.2).circle(kSky, 13.4, 13.4, 6.6).tone(0.7);
  f.add(level_view(9, 9.6, 8.8, 7.6));
  // Half the length of the minus sign, which grows from 6.4 to 8.4 and stays centred on the glass
  // at 13.4.
  const double half = awake ? 4.2 : 3.2;
  return f.limb(kDark, 13.4 - half, 11.6, 13.4 + half, 11.6, 1.3).bare().tone(0.1);
}

// A bin that takes off with all that the level holds. `open`: how far its lid is up.
Figure bin(double lift, double flame, double open) {
  Figure f, lid;
  if (flame > 0) {
    f.ellipse(kGlow, 15, 24.4 - lift, 3.4, 1.6 + flame * 2).bare().tone(0.6);
    f.ellipse(kCoin, 15, 23.8 - lift, 1.8, 0.8 + flame).bare().tone(0.9);
  }
  // These must come before the tin. With `open` at 1 they start at 7 and 6 and are 6 in size, so
  // they reach below the rim at 11, where the bin's wall covers them.
  if (open > 0) f.add(small_block(ORVO, 8.6, 8 - open, 6)).add(small_block(PELK, 15, 7 - open, 6));
  f.polygon(kTin, {{7.4, 11}, {22.6, 11}, {20.8, 24}, {9.2, 24}}, 0.8).bulge(1.6);
  // The ribs lean inwards with the walls: the one at 11.4 ends at 15 - 3.6 * 0.8 = 12.12, the
  // middle one stays upright.
  for (double x : {11.4, 15.0, 18.6})
    f.limb(kTin, x, 13.6, 15 + (x - 15) * 0.8, 21.4, 0.5).bare().tone(0.15);
  lid.box(kTin, 6, 8, 18, 2.8, 1).bulge(1).limb(kTin, 13, 6.6, 17, 6.6, 0.8);
  // The lid swings about its right end at 23, 10, and at 0 it lies flat.
  return f.add(lid.turn(-22 * open, 23, 10)).move(0, -lift);
}

Figure rocket(Style, int awake) { return bin(0, awake ? 0.4 : 0, awake ? 1 : 0).move(0, 1); }
// The shaking repeats after two frames and the flame (1, 1.5, 2) after three, so the six frames in
// the table are just one full round and loop without a jump.
Figure rocket_go(Style, int frame) {
  return bin(frame % 2, 1 + frame % 3 * 0.5, 0).move(frame % 2 ? 0.5 : -0.5, 0.6);
}
Figure rocket_base(Style, int) { return paper().limb(kIron, 9, 27, 21, 27, 0.9).bare().tone(0.4); }

// Three, two, one: each second swells and fades.
Figure countdown(Style, int frame) {
  // Four frames for each digit: 0 to 3 show 3, 4 to 7 show 2, 8 to 11 show 1. A frame 12 would
  // show 0, so the table has to stay at twelve.
  const int left = 3 - frame / 4;
  // 40, 43, 46, 49, and back to 40 with the next digit.
  const double swell = 40 + frame % 4 * 3;
  const std::string digit = std::to_string(left);
  // Measured anew at each size, so that the digit grows around 32, 32, which is also the sprite's
  // origin.
  const double width = big_text_width(digit, swell, 7);
  return big_text(digit, 32 - width / 2, 32 - swell / 2, swell, 7, left == 1 ? kRedShell : kCoin);
}

// All that there is, in a ring.
Figure palette(Style, int) {
  Figure f = patch(1, 1, 28, 28, kGlow);
  const Material* kInks[] = {&kLeaf, &kCoin, &kRedShell, &kPipe};
  // Eight discs clockwise from the top, 45 degrees apart; i / 2 gives each ink to two neighbours.
  for (int i = 0; i < 8; ++i) {
    const double angle = i * std::numbers::pi / 4;
    f.circle(*kInks[i / 2], 15 + 8.2 * std::sin(angle), 15 - 8.2 * std::cos(angle), 2.8).bulge(1.4);
  }
  return f.limb(kWhite, 12.4, 15, 17.6, 15, 1).limb(kWhite, 15, 12.4, 15, 17.6, 1).soft();
}

// What the bar offers: things or sounds.
Figure blocks(Style, int flash) {
  Figure f = patch(1, 1, 28, 28);
  f.add(small_block(TESK, 5.5, 15, 9)).add(small_block(PELK, 15.5, 15, 9));
  f.add(small_block(ORVO, 10.5, 5, 9));
  if (flash) f.box(kWhite, 1, 1, 28, 28, 2.4).bare().tone(1).opacity(0.55);
  return f;
}

Figure notes(Style, int frame) {
  Figure f = patch(1, 1, 28, 28, kGlow);
  // The two notes move against each other. Stem, head and beam end of a note share one sign;
  // otherwise they would come apart.
  const double sway = frame % 2 ? 0.8 : -0.8;
  f.limb(kDark, 11, 20 + sway, 11, 8 + sway, 0.9).limb(kDark, 20.6, 18 - sway, 20.6, 6 - sway, 0.9);
  f.limb(kDark, 11, 8.4 + sway, 20.6, 6.4 - sway, 1.5).soft();
  f.ellipse(kDark, 9, 20.6 + sway, 3, 2.3, 20).soft();
  return f.ellipse(kDark, 18.6, 18.6 - sway, 3, 2.3, 20).soft();
}

Figure closer(Style, int hovered) {
  Figure f;
  f.circle(hovered ? kGlow : kRedShell, 10, 10, 8.8).bulge(2.4);
  return f.limb(kWhite, 7, 7, 13, 13, 1.3).limb(kWhite, 13, 7, 7, 13, 1.3).soft();
}

Figure small_cross(Style, int hovered) {
  Figure f;
  if (hovered) f.box(kGlow, 1, 1, 8, 8, 2).bare().tone(0.5);
  const Material& ink = hovered ? kWhite : kThread;
  return f.limb(ink, 3, 3, 7, 7, 0.8).bare().tone(1).limb(ink, 7, 3, 3, 7, 0.8).bare().tone(1);
}

constexpr Frame kCard{.width = kWidth, .height = 30, .frames = 2};

const Pictures pictures = {
    in_style(KAVRA, "spr_menu_editor", kTwo, home),
    in_style(KAVRA, "spr_robot", kTwo, robot),
    in_style(KAVRA, "spr_clean", kTwo, clean),
    in_style(KAVRA, "spr_clean_selected", kTwo, clean_selected),
    in_style(KAVRA, "spr_dog", kTwo, dog),
    in_style(KAVRA, "spr_rocket", kTwo, rocket),
    in_style(KAVRA, "spr_rocket_go", {.width = kWidth, .height = kHeight, .frames = 6}, rocket_go),
    in_style(KAVRA, "spr_rocket_draw", kButton, rocket_base),
    in_style(KAVRA, "spr_rocket_counter",
             {.width = 64, .height = 64, .xorigin = 32, .yorigin = 32, .frames = 12}, countdown),
    in_style(KAVRA, "spr_expand", {.width = kWidth, .height = 30}, palette),
    in_style(KAVRA, "spr_cardblock_blocks", kCard, blocks),
    in_style(KAVRA, "spr_cardblock_sounds", kCard, notes),
    in_style(KAVRA, "spr_close", {.width = 20, .height = 20, .frames = 2}, closer),
    in_style(KAVRA, "spr_panel_cross", {.width = 10, .height = 10, .frames = 2}, small_cross),
};

}  // namespace
}  // namespace art

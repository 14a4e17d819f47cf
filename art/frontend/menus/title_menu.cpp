#include <string>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"
#include "frontend/icon_names.h"

// What one presses on the title screen: the flashing prompt, and the two clapperboards that call
// for the next take: a level to build or one to play.
namespace art {
namespace {

Figure centred(std::string_view text, double middle, double y, double height, double thickness,
               const Material& ink) {
  return big_text(text, middle - big_text_width(text, height, thickness) / 2, y, height, thickness,
                  ink);
}

// --- The prompt ------------------------------------------------------------------------------

Figure prompt(Style, int lit) {
  constexpr double kWide = 110;
  Figure f = patch(1, 1, kWide - 2, 15, lit ? kGlow : kOrangeCloth);
  const Material& ink = lit ? kWhite : kGlow;
  for (bool right : {false, true}) {
    Figure arrow;
    arrow.polygon(ink, {{6, 5}, {10.4, 8.5}, {6, 12}}, 0.4).bulge(1);
    f.add(right ? arrow.mirror(kWide / 2) : arrow);
  }
  return f.add(centred("¡A JUGAR!", kWide / 2, 4, 9, 2.2, ink));
}

Figure back(Style, int awake) {
  Figure f = patch(1, 1, 26, 20, awake ? kGlow : kLinen);
  return f
      .path(awake ? kWhite : kGlow, {{12, 6}, {7.4, 11}, {12, 16}, kLift, {8, 11}, {20, 11}}, 1.5)
      .bulge(1);
}

// --- The clapperboards -----------------------------------------------------------------------

// Both turn about the hinge at their left.
constexpr Material kDawnSky{{0x35508f, 0x5c7fc4, 0x92b8e6, 0xffd9b0, 0xffeccb}};
constexpr int kBoard = 56, kHinge = 9;
constexpr Frame kFrame{.width = kBoard, .height = 54, .xorigin = 2, .yorigin = kHinge};

Figure clapper(Style, int) {
  constexpr double kStripe = 9;
  Figure f;
  f.box(kLinen, 1, 1, kBoard - 2, 8, 1.4).bulge(1.2);
  for (double x = 4; x < kBoard - 10; x += 2 * kStripe)
    f.polygon(kFelt, {{x + 3, 1.8}, {x + 3 + kStripe, 1.8}, {x + kStripe, 8.2}, {x, 8.2}})
        .bare()
        .tone(0.5);
  return f.circle(kGold, 5, 5, 2);
}

Figure board(const Material& sky, std::string_view word) {
  Figure f = felt(1, kHinge + 1, kBoard - 2, 43, 3);
  f.box(sky, 5, kHinge + 5, kBoard - 10, 22, 1).fade(0.35, 1).soft();
  return f.add(centred(word, kBoard / 2.0, kHinge + 30, 10, 2.4, kLinen));
}

// A wall grows where the pointer is.
Figure build_a_level(Style, int) {
  Figure f = board(kBlueScale, "CREAR");
  f.add(small_block(TESK, 9, 27, 9)).add(small_block(PELK, 18, 27, 9));
  f.add(small_block(KAVRA, 27, 27, 9)).add(small_block(PELK, 9, 18, 9));
  f.add(small_block(ORVO, 24, 15, 9));
  f.polygon(kWhite, {{32, 20}, {42, 24}, {37.6, 26}, {35.6, 30.4}}, 0.8).bulge(1.4);
  return f.limb(kGlow, 39, 28, 43, 32, 1.6);
}

// He runs for the flag.
Figure play_a_level(Style, int) {
  Figure f = board(kDawnSky, "JUGAR");
  for (double x = 5; x < kBoard - 6; x += 6.6)
    f.polygon(kTealCloth, {{x, 35}, {x + 6.6, 35}, {x + 3.3, 38.6}}).bare().tone(0.6);
  f.box(kCoin, 5, 33, kBoard - 10, 2.6, 0.2).bare().tone(0.75);
  f.limb(kWhite, 44, 33, 44, 17, 0.9);
  f.polygon(kRedShell, {{43, 17}, {35, 20}, {43, 23}}, 0.6).bulge(1.2);
  return f.add(wanderer(kPelto, kSmall, kRun.poses[1]).move(22 - kHeroMiddle, 33.6 - kHeroGround));
}

// --- What the keys do ------------------------------------------------------------------------

// A plain key, the four arrows in the order of their numbers, a pad's cross and one of its buttons.
Figure key(Style, int which) {
  using enum menu_icon::KeyCap;
  if (which == PAD_CROSS)
    return Figure().limb(kFelt, 7.5, 3.5, 7.5, 11.5, 2).limb(kFelt, 3.5, 7.5, 11.5, 7.5, 2);
  if (which == PAD_BUTTON) return Figure().circle(kLinen, 7.5, 7.5, 6.2).bulge(1.6);
  Figure f = patch(1, 1, 13, 13);
  if (which == PLAIN_KEY) return f;
  Figure arrow = Figure().polygon(kFelt, {{4, 7.5}, {9.6, 4}, {9.6, 11}}, 0.2).bare().tone(0.4);
  return f.add(arrow.turn(-90.0 * (which - LEFT_KEY), 7.5, 7.5));
}

const Pictures pictures = {
    in_style(KAVRA, "spr_key_cap", {.width = 15, .height = 15, .frames = 7}, key),
    in_style(KAVRA, "spr_key_cap_wide", {.width = 46, .height = 15},
             [](Style, int) { return patch(1, 1, 44, 13); }),
    in_style(KAVRA, "spr_title_oprime", {.width = 110, .height = 17, .frames = 2}, prompt),
    in_style(KAVRA, "spr_back_button_white", {.width = 28, .height = 22, .frames = 2}, back),
    in_style(KAVRA, "spr_creator_top",
             {.width = kBoard, .height = 10, .xorigin = 2, .yorigin = kHinge}, clapper),
    in_style(KAVRA, "spr_editor_screen", kFrame, build_a_level),
    in_style(KAVRA, "spr_play_screen", kFrame, play_a_level),
    in_style(KAVRA, "spr_title_bar", {.width = 98, .height = 15, .yorigin = 3, .frames = 2},
             [](Style, int narrow) {
               return Figure()
                   .box(kDark, 0.5, 0.5, narrow ? 42 : 97, 14, 3)
                   .bare()
                   .tone(0.3)
                   .opacity(0.62);
             }),
};

}  // namespace
}  // namespace art

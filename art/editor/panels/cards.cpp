/*
 * Draws the level's settings as cards, small icons and toggles, and the table at the end gives
 * each its sprite name and frame size. wide(), narrow() and toggle() provide the cloth, which
 * glows when their flag is set, and time_card(), condition_card(), music() and trail() add their
 * signs on top. The other functions draw only a sign, without any cloth. The frame number is
 * either such a flag or the value of the setting itself, so the order of the frames is fixed by
 * the game's numbers.
 */
#include <string>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"

// The cards at the left of the editor's desk: what the level is like. Frame by frame as the game
// numbers styles, themes and speeds.
namespace art {
namespace {

constexpr int kWide = 46, kNarrow = 28, kHeight = 21;

// The second parameter is the frame, and it picks both name and ink; the real style stays unused,
// as the card shows all four styles.
Figure style_card(Style, int style) {
  constexpr const char* kNames[] = {"ORVO", "TESK", "PELK", "KAVRA"};
  const Material* kInks[] = {&kBrick, &kLeaf, &kPipe, &kVioletCloth};
  const std::string name = kNames[style];
  // The last name has five letters instead of four, and gets lower ones.
  const double height = style == 3 ? 8 : 9, thickness = 2.2;
  const double width = big_text_width(name, height, thickness);
  return big_text(name, (kWide - width) / 2, 6, height, thickness, *kInks[style]);
}

// The patch keeps one pixel free on each side of the frame: 1 + 44 = 45 of 46.
Figure wide(Style, int open) { return patch(1, 1, kWide - 2, kHeight - 2, open ? kGlow : kLinen); }
Figure narrow(Style, int open) {
  return patch(1, 1, kNarrow - 2, kHeight - 2, open ? kGlow : kLinen);
}

// One arrow for each speed.
Figure speed(Style, int speed) {
  Figure f;
  if (speed == 0) return f.box(kIron, 9.4, 6.6, 9, 8, 1).bulge(1.2);
  // Keeps the row about the middle of the 28 pixels: speed 1 runs from 10.8 to 16.8, speed 3
  // starts at 4.4 and ends at 22.4. More than three arrows would soon reach the edge.
  const double left = 14 - speed * 3.2;
  for (int i = 0; i < speed; ++i) {
    const double x = left + i * 6;
    f.polygon(kLeaf, {{x, 5.6}, {x + 6, 10.5}, {x, 15.4}}, 0.3).bulge(1);
  }
  return f;
}

// The view runs on by itself: a window on the land, and where it goes.
Figure scroll_label(Style, int) {
  Figure f;
  f.add(level_card(0.6, 3, 10, 10));
  return f.polygon(kGlow, {{11.4, 4.6}, {15, 8}, {11.4, 11.4}}, 0.2).bulge(0.6);
}

Figure time_card(Style style, int open) {
  // The style is only handed on, because wide() has the signature of a drawing function. The clock
  // keeps to the left end, up to about 17 of 46 pixels.
  Figure f = wide(style, open);
  f.circle(kRedShell, 11, 11, 5.6).bulge(1.4).circle(kWhite, 11, 11, 4).bare().tone(0.95);
  f.limb(kDark, 11, 11, 11, 8.2, 0.5)
      .bare()
      .tone(0)
      .limb(kDark, 11, 11, 13, 12, 0.5)
      .bare()
      .tone(0);
  return f.limb(kRedShell, 11, 4.6, 11, 4, 0.9);
}

Figure condition_card(Style style, int open) {
  Figure f = wide(style, open);
  f.limb(kWood, 8, 16.6, 8, 5.4, 0.8);
  return f.polygon(kRedShell, {{9, 5}, {17, 7.4}, {9, 10.4}}, 0.5).bulge(1.2);
}

// Drawn for 16 by 16 pixels and used twice, as it is and enlarged in spr_cond_icons. A number
// other than 0 to 3 leaves the figure empty.
Figure condition_icon(Style, int which) {
  Figure f;
  if (which == 0) {
    // A heart: two discs, and a triangle that closes them to a point below.
    f.circle(kRedShell, 5.4, 6.4, 2.8).circle(kRedShell, 10.6, 6.4, 2.8).soft();
    f.polygon(kRedShell, {{3.4, 7.6}, {12.6, 7.6}, {8, 12.6}}, 0.6).soft();
  }
  if (which == 1) {
    f.polygon(kLeaf, {{8, 2.6}, {12.4, 7.4}, {3.6, 7.4}}, 0.3)
        .box(kLeaf, 6.4, 7, 3.2, 3, 0.2)
        .soft();
    f.limb(kWood, 3.6, 13, 12.4, 13, 0.9);
  }
  if (which == 2) f.polygon(kPipe, {{8, 2.6}, {11.6, 9}, {8, 13}, {4.4, 9}}, 1.2).bulge(2);
  if (which == 3) f.ellipse(kCoin, 8, 8, 4, 5).bulge(1.6).limb(kRedShell, 3, 13, 13, 3, 0.9);
  return f;
}

Figure toggle(bool on) { return patch(1, 1, 18, 18, on ? kGlow : kLinen); }

// The level's music: heard, or muted.
Figure music(Style, int muted) {
  // The patch glows when the music is muted, not when it plays.
  Figure f = toggle(muted);
  f.polygon(kFelt, {{4.6, 8}, {7, 8}, {10.6, 4.8}, {10.6, 15}, {7, 12}, {4.6, 12}}, 0.3).bulge(1);
  // Leaves early with the cross, so that the sound waves below are drawn only for music that is
  // heard.
  if (muted)
    return f.limb(kRedShell, 12.6, 7.8, 16, 12, 0.8).limb(kRedShell, 16, 7.8, 12.6, 12, 0.8);
  return f.arc(kFelt, 10.6, 10, 3.4, -50, 50, 1)
      .bare()
      .tone(0.3)
      .arc(kFelt, 10.6, 10, 5.8, -45, 45, 1)
      .bare()
      .tone(0.3);
}

// The way that the hero took, and his hood at its end.
Figure trail(Style, int on) {
  Figure f = toggle(on);
  // The first element has to name Point, since the type of the list is deduced from it; the others
  // can then be plain braces.
  for (Point at : {Point{4.2, 14.4}, {5.4, 10.2}, {8.4, 7.4}})
    f.circle(kFelt, at.x, at.y, 1).bare().tone(0.4);
  f.limb(kOrangeCloth, 12.4, 8.6, 9.6, 10.8, 1.4, 0.5).circle(kOrangeCloth, 13.2, 10, 3.4).soft();
  return f.ellipse(kSkin, 14.2, 10.8, 1.9, 1.7).bare().tone(0.75);
}

const Pictures pictures = {
    in_style(KAVRA, "spr_logo_game", {.width = kWide, .height = kHeight, .frames = 4}, style_card),
    in_style(KAVRA, "spr_cartels_bg", {.width = kWide, .height = kHeight, .frames = 2}, wide),
    in_style(KAVRA, "spr_card_background", {.width = kNarrow, .height = kHeight, .frames = 2},
             narrow),
    in_style(KAVRA, "spr_card_autoavance", {.width = kNarrow, .height = kHeight, .frames = 4},
             speed),
    in_style(KAVRA, "spr_custom_scroll", {.width = 16, .height = 16}, scroll_label),
    in_style(KAVRA, "spr_panel_time", {.width = kWide, .height = kHeight, .frames = 2}, time_card),
    in_style(KAVRA, "spr_card_condiciones", {.width = kWide, .height = kHeight, .frames = 2},
             condition_card),
    in_style(KAVRA, "spr_cond_iconspanel", {.width = 16, .height = 16, .frames = 4},
             condition_icon),
    in_style(KAVRA, "spr_cond_icons", {.width = 40, .height = 30, .frames = 4},
             [](Style style, int which) {
               // Enlarged about 8, 8, the middle of the small icon, which then moves to 20, 15,
               // the middle of the 40 by 30 frame. At 1.7 the 16 pixels become 27.2 and still fit
               // the height.
               return condition_icon(style, which).scale(1.7, 1.7, 8, 8).move(12, 7);
             }),
    in_style(KAVRA, "spr_button_sdog", {.width = 20, .height = 20, .frames = 2}, music),
    in_style(KAVRA, "spr_button_trail", {.width = 20, .height = 20, .frames = 2}, trail),
};

}  // namespace
}  // namespace art

/*
 * Draws the panel for saving and loading, its three buttons, the sign for waiting, and the window
 * and field for a level's name. The panel unfolds over its frames and gets its title in the last
 * one. The buttons share one frame and one function, in which the Deed picks the badge and the
 * frame number tells whether the button is awake.
 */
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"

// The robot's panel and the windows in which levels are saved.
namespace art {
namespace {

constexpr int kPanelLeft = 228, kPanelTop = 37, kPanelWidth = 121, kPanelHeight = 105;
constexpr int kSwing = 8;  // px that it unfolds too far
constexpr int kPanelFrames = 5;

// It comes out of the robot, to the left.
Figure panel(Style, int frame) {
  // Unfolds to the right by itself, so it is mirrored about 64.5, the middle of the 129 px
  // picture. The open panel then spans 9 to 128, with the 8 px of swing to its left; the origin
  // takes the same 8 px off, so that it still stands at kPanelLeft.
  Figure f = unfolding(1, 1, kPanelWidth - 2, kPanelHeight - 2, frame, kPanelFrames)
                 .mirror((kPanelWidth + kSwing) / 2.0);
  // Added after the mirroring, or the letters would read backwards. The swing is added to its
  // place because the panel now begins that much further right.
  if (frame == kPanelFrames - 1) f.add(small_text("Nivel", 9 + kSwing, 4, kThread, 3));
  return f;
}

constexpr int kButtonWidth = 105, kButtonHeight = 26;
constexpr double kTextLeft = 31, kTextTop = 7;

enum Deed { SAVE_AS, SAVE_CHANGES, LOAD };

// A level on its card, and what happens to it.
Drawing button(Deed deed, const char* text) {
  // Copies the pointer, not the letters, so the text must outlast the drawing, as the literals
  // below do.
  return [=](Style, int awake) {
    Figure f = patch(1, 1, kButtonWidth - 2, kButtonHeight - 2, awake ? kGlow : kLinen);
    f.add(level_card(5, 5.5, 21, 15));
    const Material& badge = deed == LOAD ? kBlueCloth : kLeaf;
    f.circle(badge, 23.4, 18, 5).bulge(1.4);
    // The signs on the badge: a plus for a new level, a tick for changes, an arrow upwards for
    // loading.
    if (deed == SAVE_AS) f.limb(kWhite, 21, 18, 25.8, 18, 0.8).soft();
    if (deed == SAVE_AS) f.limb(kWhite, 23.4, 15.6, 23.4, 20.4, 0.8).soft();
    if (deed == SAVE_CHANGES) f.path(kWhite, {{21, 18}, {22.8, 19.8}, {25.8, 16}}, 0.8).soft();
    if (deed == LOAD) f.path(kWhite, {{21.2, 18}, {23.4, 15.8}, {25.6, 18}}, 0.8).soft();
    if (deed == LOAD) f.limb(kWhite, 23.4, 16, 23.4, 20.6, 0.8).soft();
    return f.add(small_text(text, kTextLeft, kTextTop, awake ? kWhite : kFelt, awake ? 4 : 0));
  };
}

constexpr Frame kButton{.width = kButtonWidth, .height = kButtonHeight, .frames = 2};

// A thread that runs around its reel.
Figure busy(Style, int) {
  Figure f;
  f.circle(kFelt, 9, 9, 7.6).bulge(1.4);
  // Eight beads, an eighth of a turn apart, grow clockwise from 0.6 to 1.72 and get lighter, which
  // gives the ring a head and a tail. There is one frame only; with the origin at 9, 9 the picture
  // can be turned without wandering.
  for (int i = 0; i < 8; ++i) {
    const double angle = i * 0.7854;
    f.circle(i < 6 ? kGlow : kThread, 9 + 4.6 * std::cos(angle), 9 + 4.6 * std::sin(angle),
             0.6 + i * 0.16)
        .bare()
        .tone(0.4 + i * 0.08);
  }
  return f;
}

Figure window(Style, int) {
  Figure f = felt(2, 2, 380, 212, 7);
  // Measured first, since the title is placed by its left edge: a width of 200 would start it at
  // 92.
  const double width = big_text_width("GUARDAR NIVEL", 13, 3);
  return f.add(big_text("GUARDAR NIVEL", (384 - width) / 2, 10, 13, 3, kCoin));
}

Figure name_field(Style, int) { return patch(1, 1, 342, 20); }

const Pictures pictures = {
    in_style(KAVRA, "spr_panel_save_load",
             {.width = kPanelWidth + kSwing,
              .height = kPanelHeight,
              .xorigin = -(kPanelLeft - kSwing),
              .yorigin = -kPanelTop,
              .frames = kPanelFrames},
             panel),
    in_style(KAVRA, "spr_button_save", kButton, button(SAVE_AS, "Guardar como")),
    in_style(KAVRA, "spr_button_save_changes", kButton, button(SAVE_CHANGES, "Guardar")),
    in_style(KAVRA, "spr_button_load", kButton, button(LOAD, "Abrir otro")),
    in_style(KAVRA, "spr_load_image", {.width = 18, .height = 18, .xorigin = 9, .yorigin = 9},
             busy),
    in_style(KAVRA, "spr_window_alert", {.width = 384, .height = 216}, window),
    in_style(KAVRA, "spr_input", {.width = 344, .height = 22}, name_field),
};

}  // namespace
}  // namespace art

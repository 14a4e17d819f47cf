/*
 * Draws the side panels for theme, style, time, scrolling and conditions, and the buttons, tabs
 * and icons that lie on them. A Panel gives a panel's place on the view, and panel() turns that
 * into a picture that unfolds frame by frame and gets its lettering at the end. What lies on the
 * panels is drawn apart, each under its own name, with the frame number as its state or its
 * moment. The list at the end gathers both kinds, panel by panel.
 */
#include <cmath>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The panels that open beside the cards at the view's left edge, and what lies on them.
namespace art {
namespace {

constexpr int kTop = 37;        // of all of them, on the view
constexpr int kCrossLeft = 14;  // from the right border to the closing cross
constexpr int kSwing = 8;       // px that they unfold too far

// The right border isn't stored: it follows from the cross, which sits kCrossLeft before it.
struct Panel {
  const char *name, *title;
  int left, cross, bottom;  // on the view
  int frames = 5;
  const char* heading = "";  // large, in its middle
};

Entries panel(const Panel& all) {
  // The theme panel runs from 66 to 202 + 14, so it is 150 wide, and 184 - 37 = 147 high. Its
  // picture is 158 wide, to leave room for the swing. The negative origin puts it in place when it
  // is drawn at the view's corner.
  const int width = all.cross + kCrossLeft - all.left, height = all.bottom - kTop;
  // The drawing copies the whole Panel, because the one passed in is a temporary of the list below
  // and is gone once that list is built.
  return in_style(KAVRA, all.name,
                  {.width = width + kSwing,
                   .height = height,
                   .xorigin = -all.left,
                   .yorigin = -kTop,
                   .frames = all.frames},
                  [=](Style, int frame) {
                    Figure f = unfolding(1, 1, width - 2, height - 2, frame, all.frames);
                    // Lettering waits for the last frame, when the felt has its final size; before
                    // that it would stand beyond the edge.
                    if (frame == all.frames - 1) {
                      f.add(small_text(all.title, 9, 4, kThread, 3));
                      // Centred on the panel's own width, without the swing, or it would sit 4 px
                      // too far right.
                      const double letters = big_text_width(all.heading, 18, 4);
                      f.add(big_text(all.heading, (width - letters) / 2, 24, 18, 4, kCoin));
                    }
                    return f;
                  });
}

// --- Theme -----------------------------------------------------------------------------------

Figure theme_back(Style, int present) { return patch(1, 1, 40, 19, present ? kGlow : kLinen); }

Figure day_or_night(Style, int night) {
  Figure f;
  f.circle(night ? kVioletCloth : kBlueCloth, 10.5, 10.5, 9.4).bulge(1.6);
  if (night) {
    f.circle(kCoin, 10.5, 10.5, 5.8).bulge(3);
    // Sky laid over the coin's upper right leaves a crescent.
    f.circle(kVioletCloth, 13.4, 8.6, 4.6).bare().tone(0.55);
    return f.dot(kWhite, 4, 14, 8).dot(kWhite, 4, 12, 4.5).dot(kWhite, 4, 16, 12);
  }
  for (int i = 0; i < 8; ++i) {
    // An eighth of a turn for each ray, from above clockwise, since y grows downwards: ray 2 runs
    // from 15.5 to 17.5 at the height of the middle.
    const double angle = i * 0.7854;
    f.limb(kCoin, 10.5 + 5 * std::sin(angle), 10.5 - 5 * std::cos(angle),
           10.5 + 7 * std::sin(angle), 10.5 - 7 * std::cos(angle), 0.8);
  }
  return f.circle(kCoin, 10.5, 10.5, 4).bulge(2);
}

// --- Time ------------------------------------------------------------------------------------

// It hops, and its bells swing.
Figure stopwatch(Style, int frame) {
  constexpr double kHop[] = {0, 1, 2, 1};
  // It is squashed only on the ground, in frame 0: 6% lower and 6% wider about 18, 33, the point
  // between its feet, so that they stay down. kHop has one entry for each of the four frames.
  const double up = kHop[frame], squash = frame == 0 ? 0.94 : 1;
  Figure f;
  f.limb(kGold, 12, 31, 10, 33, 1).limb(kGold, 24, 31, 26, 33, 1);
  f.circle(kGold, 10, 9, 3).circle(kGold, 26, 9, 3).limb(kGold, 18, 7, 18, 4, 1.6);
  f.circle(kRedShell, 18, 20, 12.4).bulge(3);
  f.circle(kWhite, 18, 20, 9).bare().tone(0.95);
  // Marks at twelve, three, six and nine. The angle is only nearly a quarter turn, so rounding
  // snaps the sines to -1, 0 or 1 and the marks fall on exact places, the first at 17.5, 12.
  for (int i = 0; i < 4; ++i)
    f.dot(kDark, 1, 17.5 + 7.5 * std::round(std::sin(i * 1.5708)),
          19.5 - 7.5 * std::round(std::cos(i * 1.5708)));
  f.dot(kDark, 0, 14, 17, 1.5, 3).dot(kDark, 0, 20.5, 17, 1.5, 3);
  f.curve(kDark, {15, 22.6}, {18, 25.4}, {21, 22.6}, 0.5).bare().tone(0);
  return f.scale(2 - squash, squash, 18, 33).move(0, -up);
}

Figure arrow_button(Style, int down) {
  Figure f = patch(1, 1, 20, 12);
  f.polygon(kGlow, {{11, 3.4}, {15.4, 9.4}, {6.6, 9.4}}, 0.4).bulge(1);
  // 7 is the middle of the patch, which reaches from 1 to 13, so the flip leaves the patch in
  // place and only the arrow turns over.
  return down ? f.flip(7) : f;
}

// --- Scrolling -------------------------------------------------------------------------------

// The more arrows, the faster; they run through their window.
Drawing speed(int arrows) {
  return [arrows](Style, int frame) {
    Figure f;
    if (arrows == 0) return f.box(kIron, 4.4, 6.4, 8, 8, 1).bulge(1.2);
    // Each further arrow moves the start 2.6 px to the left, about half of the 5 px between
    // arrows, which keeps the row near the middle. Two arrows start at 2.8 in frame 0 and, at 0.8
    // px a frame, at 5.2 in frame 3.
    const double left = 9 - arrows * 2.6 + frame % 4 * 0.8 - 1;
    for (int i = 0; i < arrows; ++i)
      f.polygon(kLeaf, {{left + i * 5, 6}, {left + 4.6 + i * 5, 10.4}, {left + i * 5, 14.8}}, 0.3)
          .bulge(1);
    return f;
  };
}

Entries speeds() {
  constexpr const char* kNames[] = {"none", "slow", "normal", "fast"};
  Entries all;
  // The index is also the number of arrows, so the names must stay in order of speed. The first
  // shows a still square and needs one frame only.
  for (int i = 0; i < 4; ++i)
    all += in_style(KAVRA, std::string("spr_speed_") + kNames[i],
                    {.width = 22, .height = 21, .frames = i == 0 ? 1 : 4}, speed(i));
  return all;
}

// --- Conditions ------------------------------------------------------------------------------

Figure tab(Style, int open) { return patch(1, 1, 52, 16, open ? kGlow : kLinen); }

// As large as the tab itself, with the icons around its middle at 27, 9, so that both can be drawn
// at the same spot.
Figure tab_icon(Style, int which) {
  Figure f;
  if (which == 0)
    for (double y : {5.6, 9.0, 12.4})
      f.circle(kWhite, 20, y, 0.9).bare().tone(1).limb(kWhite, 23.4, y, 34, y, 0.7).bare().tone(1);
  if (which == 1) f.ellipse(kCoin, 27, 9, 4, 5).bulge(1.6);
  if (which == 2) {
    f.circle(kVioletCloth, 27, 9, 5).bulge(2);
    f.dot(kDark, 0, 25, 8, 1, 2).dot(kDark, 0, 28, 8, 1, 2);
  }
  if (which == 3)
    f.ring(kRedShell, 27, 9, 5, 5, 1.5).limb(kRedShell, 23.8, 12.2, 30.2, 5.8, 0.8).soft();
  return f;
}

Figure banner(Style, int) { return felt(1, 1, 274, 49, 6); }

const Pictures pictures = {
    panel({"spr_bg_selection", "Tema", 66, 202, 184}),
    in_style(KAVRA, "spr_bg1", {.width = 42, .height = 21, .frames = 2}, theme_back),
    in_style(KAVRA, "spr_night_change", {.width = 21, .height = 21, .frames = 2}, day_or_night),

    panel({"spr_apariencia", "Estilo", 59, 157, 121}),

    panel({"spr_time", "Tiempo", 59, 162, 184}),
    in_style(KAVRA, "spr_cronometro", {.width = 36, .height = 36, .frames = 4}, stopwatch),
    in_style(KAVRA, "spr_button_time", {.width = 22, .height = 14, .frames = 2}, arrow_button),

    panel({"spr_autoavance", "Avance automático", 59, 202, 184}),
    speeds(),

    panel({"spr_condiciones", "Condición para superar el nivel", 59, 327, 180, 4, "RETO"}),
    in_style(KAVRA, "spr_tabs_condiciones", {.width = 54, .height = 18, .frames = 2}, tab),
    in_style(KAVRA, "spr_tabs_icons", {.width = 54, .height = 18, .frames = 4}, tab_icon),
    in_style(KAVRA, "spr_condiciones_button", {.width = 22, .height = 14, .frames = 2},
             arrow_button),
    in_style(KAVRA, "spr_alert_condicion", {.width = 276, .height = 51, .yorigin = 3}, banner),
};

}  // namespace
}  // namespace art

/*
 * Draws the signs of the editor's special modes and a set of small sound icons, and lists them
 * with their frame sizes in the table at the end. The eraser's glow is computed for each point,
 * while the rest is put together from shapes. For the sounds, face(), note() and star_burst()
 * supply parts that sound() picks by frame number and completes with a few strokes. Names, inks
 * and switch cases are matched by position or number alone, so their order has to agree with the
 * frames that are asked for.
 */
#include <cmath>

#include "art/editor/cloth.h"
#include "art/lettering.h"
#include "art/picture.h"

// What tells that the pointer does something else than usual, and the signs of the sounds that one
// can place.
namespace art {
namespace {

constexpr int kWidth = 384, kHeight = 216;
// The number of frames of spr_sound_icons; sound() has to cope with each number below it.
constexpr int kSounds = 24;

// clang-format off
constexpr Material kRubber {{0x7a2348, 0xb83c68, 0xf0719a, 0xffa6bd, 0xffdce4}};
// clang-format on

// A rose glow from the view's borders that breathes.
Figure eraser_frame(Style, int frame) {
  const double breath = 0.34 + 0.08 * (frame % 2);
  // `breath` is captured by value, so the function stays valid even if it is called after
  // eraser_frame() has returned.
  return Figure().fill(kRubber, kWidth, kHeight).tone(0.6).opacity([breath](double x, double y) {
    // 0 at the border, 1 at 70 pixels from it. In frame 0, a point 35 pixels in gets 0.34 * 0.5 *
    // 0.5 = 0.085.
    const double near = std::min({x, kWidth - x, y, kHeight - y}) / 70;
    // The lower limit of 0 keeps the middle clear: further in than 70 pixels, 1 - near is
    // negative, and squaring it would make the glow rise again.
    return breath * std::pow(std::max(0.0, 1 - near), 2);
  });
}

Figure veil(Style, int) { return Figure().fill(kFelt, 16, 16).tone(0.3).opacity(0.35); }

Figure label(Style, int which) {
  // One name and one ink for each frame, in the same order; a new label needs an entry in both
  // lists and one more frame in the table.
  constexpr const char* kNames[] = {"SONIDOS", "AGUA", "LAVA", "BORRAR"};
  const Material* kInks[] = {&kVioletCloth, &kPipe, &kGlow, &kRubber};
  const int width = small_text_width(kNames[which]);
  Figure f;
  // The tab fits its word, with 5 pixels free on both sides: it starts at 1, the text at 6. Its
  // right edge lies at the text's width + 11, so a word wider than 59 would leave the 70 pixel
  // frame.
  f.box(*kInks[which], 1, 1, width + 10, 13, 3).bulge(1.4);
  return f.add(small_text(kNames[which], 6, 2, kWhite));
}

// --- Sounds ----------------------------------------------------------------------------------

Figure face(const Material& skin, double mouth_width, double mouth_height, bool shut = false) {
  // Laid out for a frame of 22 by 22 with its middle at 11, 11. `shut` replaces the two eye dots
  // by small peaks.
  Figure f;
  f.circle(skin, 11, 11, 8.4).bulge(4);
  if (shut)
    f.path(kDark, {{6.4, 9.4}, {8, 8}, {9.6, 9.4}}, 0.6)
        .bare()
        .tone(0)
        .path(kDark, {{12.4, 9.4}, {14, 8}, {15.6, 9.4}}, 0.6)
        .bare()
        .tone(0);
  else
    f.dot(kDark, 0, 7.5, 7.5, 1.5, 2.5).dot(kDark, 0, 13, 7.5, 1.5, 2.5);
  return f.ellipse(kRedShell, 11, 14.2, mouth_width, mouth_height).bare().tone(0.1);
}

// x and y are the middle of the head; the stem stands 2 to the right and rises 8, and the flag
// starts at its tip.
Figure note(const Material& ink, double x, double y) {
  Figure f;
  f.limb(ink, x + 2, y, x + 2, y - 8, 0.8)
      .curve(ink, {x + 2, y - 8}, {x + 5, y - 7}, {x + 5, y - 4}, 0.8)
      .soft();
  return f.ellipse(ink, x, y, 2.6, 2, 20).soft();
}

// The first ray points up and the others follow clockwise. Each begins at 35% of the radius, which
// leaves the middle open: with radius 5, from 1.75 to 5.
Figure star_burst(const Material& ink, double x, double y, double radius, int rays) {
  Figure f;
  for (int i = 0; i < rays; ++i) {
    const double angle = 6.2832 * i / rays;
    f.limb(ink, x + radius * 0.35 * std::sin(angle), y - radius * 0.35 * std::cos(angle),
           x + radius * std::sin(angle), y - radius * std::cos(angle), 0.9, 0.6);
  }
  return f;
}

// `which` is the frame number. A number without a case of its own gives the empty figure.
Figure sound(Style, int which) {
  Figure f;
  switch (which) {
    case 0:
      return face(kSkin, 1.6, 1.6);
    case 1:
      return face(kCoin, 3, 2.4);
    case 2:
      return face(kCoin, 4, 2.4, true);
    case 3:
      return face(kRoseCloth, 2.4, 2.4, true).limb(kSand, 11, 3, 13, 1.6, 0.9);
    case 4:
      f.polygon(kVioletCloth, {{3, 19}, {8, 9}, {13, 14}}, 0.6).bulge(1.4);
      return f.add(star_burst(kCoin, 15, 7, 5, 6))
          .circle(kRedShell, 9, 4, 1)
          .circle(kLeaf, 18, 14, 1);
    case 5:
      f.ellipse(kSkin, 8, 12, 3.4, 6, 24).ellipse(kSkin, 14, 12, 3.4, 6, -24);
      return f.limb(kCoin, 11, 4.4, 11, 2.4, 0.7)
          .limb(kCoin, 6, 4.6, 5, 3, 0.7)
          .limb(kCoin, 16, 4.6, 17, 3, 0.7);
    case 6:
      return face(kBlueCloth, 2, 2.8);
    case 7:
      return face(kBlueCloth, 1.4, 1, true);
    case 8:
      f.polygon(kGold, {{7, 10}, {18, 4.6}, {18, 17}, {7, 13}}, 1).bulge(2);
      return f.circle(kRedShell, 5, 11.5, 2.8);
    case 9:
      // The snout covers the tiny mouth that face() always draws, and the nostrils have to follow
      // it to be seen.
      f = face(kRoseCloth, 0.5, 0.5).ellipse(kRubber, 11, 13, 3.6, 2.6);
      return f.dot(kDark, 0, 9.5, 12.5, 1, 1.5).dot(kDark, 0, 12, 12.5, 1, 1.5);
    case 10:
      f.circle(kCoin, 11, 9, 6).bulge(4).box(kIron, 8.6, 14.6, 4.8, 4, 1);
      return f.path(kRedShell, {{9, 11}, {10, 8}, {11, 10}, {12, 8}, {13, 11}}, 0.5)
          .bare()
          .tone(0.4);
    case 11:
      return f.limb(kRedShell, 5, 5, 17, 17, 2.2).limb(kRedShell, 17, 5, 5, 17, 2.2).soft();
    case 12:
      return note(kFelt, 9, 16);
    case 13:
      return f.path(kPipe,
                    {{11, 11},
                     {13, 10},
                     {13, 13},
                     {9, 14},
                     {7, 10},
                     {10, 6.4},
                     {16, 7.4},
                     {17.4, 13},
                     {13, 18}},
                    1.1);
    case 14:
      return f.add(star_burst(kRedShell, 8, 8, 6, 8)).add(star_burst(kLeaf, 15, 14, 5, 7));
    case 15:
      f.polygon(kCoin, {{11, 2}, {13, 9}, {20, 11}, {13, 13}, {11, 20}, {9, 13}, {2, 11}, {9, 9}},
                0.3)
          .bulge(2);
      return f;
    case 16:
      f.ellipse(kSand, 11, 14, 4.6, 4);
      // Four toes in an arch over the pad: the outer two sit at 9.4, the inner two higher, at 6.8.
      for (double x : {5.4, 9.0, 13.0, 16.6})
        f.ellipse(kSand, x, x < 6 || x > 16 ? 9.4 : 6.8, 1.8, 2.4);
      return f;
    case 17:
      return f.polygon(kCoin, {{13, 2}, {6, 12}, {10.4, 12}, {8, 20}, {16.4, 9}, {11.6, 9}}, 0.4)
          .bulge(1.4);
    case 18:
      // The same note on a disc three times, here and in cases 20 and 22; only the ink of the disc
      // tells them apart.
      return f.circle(kVioletCloth, 11, 11, 9).bulge(2).add(note(kWhite, 9, 14.6));
    case 20:
      return f.circle(kLeaf, 11, 11, 9).bulge(2).add(note(kWhite, 9, 14.6));
    case 22:
      return f.circle(kRedShell, 11, 11, 9).bulge(2).add(note(kWhite, 9, 14.6));
    default:
      return f;
  }
}

// An origin of -6 lies above the picture, so a sound icon appears 6 pixels below the point where
// it is placed, just like the icons of the things.
const Pictures pictures = {
    in_style(PELK, "spr_bg_goma_de_borrar", {.width = kWidth, .height = kHeight, .frames = 2},
             eraser_frame),
    in_style(KAVRA, "spr_sounds_veil", {.width = 16, .height = 16}, veil),
    in_style(KAVRA, "spr_minitabs", {.width = 70, .height = 16, .frames = 4}, label),
    in_style(KAVRA, "spr_sound_icons",
             {.width = 22, .height = 22, .yorigin = -6, .frames = kSounds}, sound),
};

}  // namespace
}  // namespace art

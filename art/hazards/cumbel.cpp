#include <cmath>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A gull in a raincoat, astride a hand mixer that flies. It has a burr in its beak.
namespace art {
namespace {

constexpr Material kOilskin{{0x744408, 0xb87810, 0xf4b820, 0xffdc50, 0xfff8b8}};
constexpr int kSway = 4, kSmoothSway = 12;
constexpr int kThrow = 4, kSmoothThrow = 10;  // the first half, or three of four, lifts the wing

constexpr Material kBeak{{0x7c3408, 0xc05c10, 0xf88c1c, 0xffb850, 0xffe4a8}};

// `lift` says how far it has thrown back its head with the burr; thrown, the burr has gone.
Figure gull(Style style, double way, double lift, bool thrown) {
  const double sway = 0.6 * rise(way / 2);
  const double x = 9 - 1.4 * lift, y = 9 + sway;
  Figure f;
  f.polygon(kWhite, {{8, 19.6}, {1.6, 18.6}, {3.4, 22.6}, {8, 22.6}}, 0.3);  // its tail
  f.ellipse(kOilskin, 11, 18.4, 5, 4.6);
  f.limb(kOilskin, 10, 16.6, 5, 20 - 2 * lift, 2, 1.2);
  Figure beak;
  beak.polygon(kBeak, {{x + 2, y - 2.4}, {x + 8.6, y - 2.4}, {x + 9.4, y - 0.6}, {x + 3, y}}, 0.3);
  beak.polygon(kBeak, {{x + 2, y + 2.8}, {x + 8.6, y + 2.8}, {x + 3, y}}, 0.3).tone(0.3);
  if (!thrown) beak.add(closed_burr(style, 0).scale(0.55, 0.55, 8, 8.4), x + 1.8, y - 8.2);
  f.add(beak.turn(32 * lift, x, y));
  f.circle(kWhite, x, y, 4.4);
  return f.add(face(std::round(x - 1), 6, {"###..", "..###", "...#."})).as_drawn();
}

Figure swaying(Style style, int frame) {
  // Orvo has both poses in one picture.
  if (style == ORVO) return gull(style, 0, frame, false);
  return gull(style, frame / double(style == KAVRA ? kSmoothSway : kSway), 0, false);
}
Figure throwing(Style style, int frame) {
  const int lifted = style == KAVRA ? kSmoothThrow / 2 : kThrow - 1;
  if (frame < lifted) return gull(style, 0, (frame + 1.0) / lifted, false);
  return gull(style, 0, 0, true);
}
Figure fallen(Style style, int) { return gull(style, 0, 0, true).scale(0.9, 0.9, 12, 12).flip(12); }

// Its mixer is a picture of its own, drawn at the same place.
Frame frame(int frames, int kavra_frames = 0) {
  return {.width = 24,
          .height = 24,
          .xorigin = 12,
          .yorigin = 22,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {5, 3, 18, 22}};
}

const Pictures pictures = {
    as(Role::enemy, in_style(ORVO, "spr_ORVO_cumbel", frame(2), swaying)),
    as(Role::enemy, in_styles({TESK, PELK, KAVRA}, "cumbel", frame(kSway, kSmoothSway), swaying)),
    as(Role::enemy,
       in_styles({TESK, PELK, KAVRA}, "cumbel_throw", frame(kThrow, kSmoothThrow), throwing)),
    as(Role::enemy, one_sheet("spr_cumbel_deads",
                              {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12}, fallen)),
    as(Role::enemy, placeholder("spr_cumbel_res", frame(1), swaying, 8, 16)),
};

}  // namespace
}  // namespace art

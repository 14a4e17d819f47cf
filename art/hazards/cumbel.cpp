#include <cmath>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A gull in a raincoat, astride a hand mixer that flies. It has a burr ready, behind its bare head.
namespace art {
namespace {

constexpr Material kOilskin{{0x744408, 0xb87810, 0xf4b820, 0xffdc50, 0xfff8b8}};
constexpr int kSway = 4, kSmoothSway = 12;
constexpr int kThrow = 4, kSmoothThrow = 10;  // the first half, or three of four, lifts the wing

constexpr Material kBeak{{0x7c3408, 0xc05c10, 0xf88c1c, 0xffb850, 0xffe4a8}};

// `lift` says how far it has raised the burr; thrown, its wing swings forward, and the burr has
// gone.
Figure gull(Style style, double way, double lift, bool thrown) {
  const double sway = 0.6 * rise(way / 2);
  const Point tip = thrown ? Point{19, 16} : Point{5.6, 13.4 + sway - 3.6 * lift};
  Figure f;
  f.polygon(kWhite, {{9, 19.6}, {3, 19.6}, {4.4, 22.6}, {9, 22.6}}, 0.3);  // its tail
  if (!thrown) f.add(closed_burr(style, 0).scale(0.72, 0.72, 8, 8.4), tip.x - 8, tip.y - 13);
  f.ellipse(kOilskin, 12.6, 18.4, 4.8, 4.6);
  f.limb(kOilskin, 11, 15.8, tip.x, tip.y, 1.7, 1.4);
  f.polygon(kBeak,
            {{16, 8 + sway},
             {21.4, 8.4 + sway},
             {22.4, 10 + sway},
             {21.6, 13 + sway},
             {20, 11.4 + sway},
             {16, 11.6 + sway}},
            0.3);
  f.circle(kWhite, 14.2, 9 + sway, 4.4);
  f.dot(kCoin, 2, 13, 7, 3, 2);
  return f.add(face(13, 6, {"###..", "..###", "...#."})).as_drawn();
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

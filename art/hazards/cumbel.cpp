#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A pelican in a raincoat, who sails in an umbrella and throws what its bill holds.
namespace art {
namespace {

constexpr Material kOilskin{{0x744408, 0xb87810, 0xf4b820, 0xffdc50, 0xfff8b8}};
constexpr int kSway = 4, kSmoothSway = 12;
constexpr int kThrow = 4, kSmoothThrow = 10;  // the first half, or three of four, lifts the wing

// `lift` says how far he has raised his wing, and opened his bill; thrown, both swing forward, and
// the burr in it has gone.
Figure pelican(double way, double lift, bool thrown) {
  const double sway = 0.6 * rise(way / 2), open = 2.6 + 1.6 * lift;
  const Point tip = thrown ? Point{15.4, 18} : Point{5 - 2.4 * lift, 18 - 11 * lift};
  Figure f;
  f.curve(kBone, {10, 15}, {13.6, 12}, {10.6, 8 + sway}, 2.2);
  f.ellipse(kOilskin, 10, 18.4, 4.6, 4.6);  // the coat
  f.limb(kOilskin, 8, 16, tip.x, tip.y, 1.9, 1.5);
  // Its bill is a ladle with a lid.
  f.limb(kBulb, 12.4, 8 + sway, 19.4, 4.6 + sway - open, 1.1, 0.7);
  if (!thrown) {
    const double y = 9 + sway + 0.4 * open;
    for (double x : {-2.8, 0.0, 2.8})
      f.polygon(kBone,
                {{17.6 + 0.5 * x - 1.1, y},
                 {17.6 + 1.1 * x, y - 4 + 0.4 * std::abs(x)},
                 {17.6 + 0.5 * x + 1.1, y}},
                0.1);
    f.circle(kHusk, 17.6, y + 0.4, 2.7);
  }
  f.polygon(kBulb,
            {{12, 9.6 + sway},
             {21.6, 9.6 + open + sway},
             {18.6, 14.4 + sway + 0.4 * open},
             {14, 14.4 + sway}},
            0.8);
  f.circle(kBone, 10.8, 8 + sway, 3.6);
  f.ellipse(kOilskin, 9.6, 5 + sway, 5.6, 1.3)
      .ellipse(kOilskin, 10.4, 3.6 + sway, 3.4, 2.2)
      .soft();  // the hat
  return f.add(slit(10, 6));
}

Figure swaying(Style style, int frame) {
  // Orvo has both poses in one picture.
  if (style == ORVO) return pelican(0, frame, false);
  return pelican(frame / double(style == KAVRA ? kSmoothSway : kSway), 0, false);
}
Figure throwing(Style style, int frame) {
  const int lifted = style == KAVRA ? kSmoothThrow / 2 : kThrow - 1;
  if (frame < lifted) return pelican(0, (frame + 1.0) / lifted, false);
  return pelican(0, 1 - (frame - lifted) / double(lifted), true);
}
Figure fallen(Style, int) { return pelican(0, 0.4, false).scale(0.9, 0.9, 12, 12).flip(12); }

// His umbrella is a picture of its own, drawn at the same place.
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

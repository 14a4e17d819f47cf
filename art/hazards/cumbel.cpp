#include "art/enemies/parts.h"
#include "art/picture.h"

// A pelican in a raincoat, who sails in an umbrella and throws what its bill holds.
namespace art {
namespace {

constexpr Material kOilskin{{0x281c50, 0x503c88, 0x8464c4, 0xb494ec, 0xe4d4ff}};
constexpr int kSway = 4, kSmoothSway = 12;
constexpr int kThrow = 4, kSmoothThrow = 10;  // the first half, or three of four, lifts the wing

// `lift` says how far he has raised his wing, and opened his bill; thrown, both swing forward.
Figure pelican(double way, double lift, bool thrown) {
  const double sway = 0.6 * rise(way / 2), open = 3.6 * lift;
  const Point tip = thrown ? Point{15.4, 18} : Point{5 - 2.4 * lift, 19 - 12 * lift};
  Figure f;
  f.curve(kBone, {10, 15}, {13.6, 12}, {10.6, 8 + sway}, 2.2);
  f.polygon(kOilskin, {{4.6, 22}, {7, 13}, {13, 13}, {15.6, 22}}, 0.8);  // the coat
  f.limb(kOilskin, 8, 15, tip.x, tip.y, 1.7);
  f.polygon(kBulb,
            {{12, 9 + sway}, {22, 10.4 + open + sway}, {16, 15 + open + sway}, {12.4, 13 + sway}},
            0.6);
  f.limb(kSand, 12, 8.6 + sway, 22, 9.6 + sway - open, 1.2, 0.8);
  f.circle(kBone, 10.8, 8 + sway, 3.6);
  f.ellipse(kOilskin, 9.6, 5 + sway, 5.6, 1.3)
      .ellipse(kOilskin, 10.4, 3.6 + sway, 3.4, 2.2)
      .soft();                         // the hat
  for (double x : {14.6, 17.6, 20.4})  // a bill with teeth
    f.polygon(kWhite,
              {{x - 1.2, 10 + sway - 0.5 * open},
               {x + 1.2, 10 + sway - 0.5 * open},
               {x, 12.8 + sway - 0.5 * open}},
              0.1);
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

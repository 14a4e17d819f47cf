#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A pelican, astride a hand mixer that flies. It has brushes in its pouch.
namespace art {
namespace {

constexpr Material kPouch{{0x744408, 0xb87810, 0xf4b820, 0xffdc50, 0xfff8b8}};
constexpr Material kBeak{{0x7c3408, 0xc05c10, 0xf88c1c, 0xffb850, 0xffe4a8}};
constexpr int kSway = 4, kSmoothSway = 12;
constexpr int kThrow = 4, kSmoothThrow = 10;  // in three of four, or half, its head goes back

// `lift` says how far it has thrown back its head; thrown, its pouch is empty.
Figure pelican(double way, double lift, bool thrown) {
  const double sway = 0.6 * rise(way / 2);
  const double x = 9.2 - 0.4 * lift, y = 8 + sway, open = thrown ? 26 : 0;
  Figure f;
  f.polygon(kWhite, {{8, 19.6}, {1.6, 18.6}, {3.4, 22.6}, {8, 22.6}}, 0.3);  // its tail
  f.ellipse(kWhite, 11, 18.4, 5, 4.6);
  f.limb(kIron, 10, 16.6, 5, 20 - 2 * lift, 2, 1.2);
  Figure beak;
  const double deep = thrown ? 2.6 : 6.4;
  beak.polygon(kPouch,
               {{x + 2, y + 0.6},
                {x + 12.4, y + 1},
                {x + 11.6, y + 0.6 * deep},
                {x + 8, y + deep},
                {x + 4.6, y + deep},
                {x + 2, y + 0.6 * deep}},
               0.6)
      .tone(0.7);
  beak.add(Figure()
               .polygon(kBeak,
                        {{x + 2, y - 2.4}, {x + 12.6, y - 0.6}, {x + 13, y + 1}, {x + 2, y + 1}},
                        0.3)
               .tone(0.4)
               .turn(open, x, y));
  f.add(beak.turn(22 * lift, x, y));
  f.circle(kWhite, x, y, 4.2);
  return f.add(face(std::round(x), 5, {"###..", "..###", "...#."})).as_drawn();
}

Figure swaying(Style style, int frame) {
  // Orvo has both poses in one picture.
  if (style == ORVO) return pelican(0, frame, false);
  return pelican(frame / double(style == KAVRA ? kSmoothSway : kSway), 0, false);
}
Figure throwing(Style style, int frame) {
  const int lifted = style == KAVRA ? kSmoothThrow / 2 : kThrow - 1;
  if (frame < lifted) return pelican(0, (frame + 1.0) / lifted, false);
  return pelican(0, 0, true);
}
Figure fallen(Style, int) { return pelican(0, 0, true).scale(0.9, 0.9, 12, 12).flip(12); }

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

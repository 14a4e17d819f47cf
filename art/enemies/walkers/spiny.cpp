#include <array>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/brush.h"
#include "art/picture.h"

// A scrubbing brush that walks with its bristles up.
namespace art {
namespace {

constexpr int kTumble = 4;  // frames of half a turn

// How many bristles one sees, and how thick they are.
struct Bristles {
  int count;
  double thick;
};
constexpr std::array<Bristles, kStyles> kBristles = {{{4, 1.1}, {6, 0.9}, {5, 1.2}, {6, 1}}};

}  // namespace

Figure scrubbing_brush(Style style, double x, double y, double high) {
  constexpr double kHalf = 6, kThick = 4.4, kLean = 0.24;
  const auto [count, thick] = kBristles[style];
  Figure f;
  for (int i = 0; i < count; ++i) {
    const double away = (kHalf - thick) * (2.0 * i / (count - 1) - 1),
                 tip = y - (5 + 0.7 * (i % 2)) * high;
    f.polygon(kBristle,
              {{x + away - thick, y + 1}, {x + away * (1 + kLean), tip}, {x + away + thick, y + 1}})
        .tone(style == ORVO ? 0.3 : 0.8);
  }
  return f.box(kBrush, x - kHalf, y, 2 * kHalf, kThick, 1.6).as_drawn();
}

Figure tumbling_brush(Style style, int turn) {
  constexpr double kMiddle = 8;
  Figure f = scrubbing_brush(style, kMiddle, kMiddle - 2, 0.9);
  f.add(scrubbing_brush(style, kMiddle, kMiddle - 2, 0.9).turn(180, kMiddle, kMiddle));
  return f.turn(180.0 * turn / kTumble, kMiddle, kMiddle);
}

namespace {

Figure body(Style style, double up) {
  return scrubbing_brush(style, 8, 8.6).add(glare(10, 9)).move(0, -up);
}

Figure walking(Style style, int frame) {
  const double way = stride(style, frame);
  return feet(kLeather, way, 8, 5.6).add(body(style, 0.7 * rise(way)));
}

// On wings the feet trail behind.
Figure flying(Style style, int frame) {
  const double way = stride(style, frame);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 7 + side * 2.6, 12, 5 + side * 2.8, 14 + side * 0.5 * foot(way).reach, 1.2);
  return f.add(body(style, 0.4));
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
constexpr Frame kFlying{
    .width = 16, .height = 16, .xorigin = 8, .frames = 1, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("spiny", kWalker, walking),
    one_sheet("spr_spiny_wings", kFlying, flying),
    in_style(KAVRA, "spr_KAVRA_spiny_wings", kWalker, flying),
    in_all_styles(
        "spiny_ball",
        {.width = 16, .height = 16, .xorigin = 8, .frames = kTumble, .box = {2, 2, 13, 15}},
        [](Style style, int frame) {
          return tumbling_brush(style, frame).dot(kWhite, 4, 6, 7, 1, 2).dot(kWhite, 4, 9, 7, 1, 2);
        }),
    placeholder("spr_spiny_wings_res", kWalker, flying),
};

}  // namespace
}  // namespace art

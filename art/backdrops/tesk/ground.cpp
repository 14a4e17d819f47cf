#include <cmath>

#include "art/backdrops/tesk/print.h"

// Terraces that climb to the horizon, an aqueduct across them, and wheels that its water turns.
namespace art {
namespace {

Figure aqueduct(double from, double to, double top) {
  constexpr double kArch = 20;
  Figure f;
  f.box(kCream, from, top, to - from, 5, 0);
  for (double x = from; x < to; x += kArch)
    for (auto [spring, high] : {Point{top + 16, 12}, {top + 38, 60}}) {
      f.box(kCream, x, spring - 11, 4, high + 11, 0)
          .box(kCream, x + kArch - 4, spring - 11, 4, high + 11, 0);
      f.arc(kCream, x + kArch / 2, spring, kArch / 2 - 1, 0, 180, 5);
    }
  return f.box(kCream, from, top + 22, to - from, 4, 0);
}

Figure wheel(double x, double y, double r) {
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const double turn = i * 0.7854;
    f.limb(kClay, x, y, x + r * std::cos(turn), y + r * std::sin(turn), 1);
    f.limb(kClay, x + r * 1.1 * std::cos(turn), y + r * 1.1 * std::sin(turn),
           x + r * 0.9 * std::cos(turn + 0.2), y + r * 0.9 * std::sin(turn + 0.2), 2);
  }
  return f.ring(kClay, x, y, r, r, 3).circle(kOchre, x, y, 4);
}

Figure hamlet(double x, double y, bool lit) {
  Figure f;
  for (auto [dx, dy, size] : {std::array{-16.0, -3.0, 8.0}, {14, -4, 9}, {0, 0, 11}}) {
    f.box(kLightCream, x + dx - size, y + dy - size, 2 * size, size + 4, 0);
    f.polygon(kClay, {{x + dx - size - 2, y + dy - size},
                      {x + dx - size * 0.5, y + dy - size * 1.9},
                      {x + dx + size * 0.5, y + dy - size * 1.9},
                      {x + dx + size + 2, y + dy - size}});
  }
  if (lit)
    for (double window : {-18.0, -3.0, 12.0}) f.box(kWindow, x + window, y - 7, 3, 4, 0).bare();
  return f;
}

Figure country(bool night) {
  struct Field {
    double top;
    Material ground;
    Wave large, small;
  };
  const Field fields[] = {
      {282, kPaleSlate, {12, 2, 0.1}, {5, 5, 0.3}}, {296, kPaleSage, {14, 3, 0.5}, {4, 7, 0.2}},
      {312, kPaleOchre, {13, 2, 0.8}, {5, 6, 0.6}}, {328, kSage, {12, 3, 0.15}, {4, 8, 0.1}},
      {344, kCream, {10, 4, 0.6}, {3, 9, 0.5}},     {358, kPaleSage, {9, 3, 0.3}, {3, 7, 0.9}},
      {372, kPaleOchre, {6, 4, 0.75}, {2, 9, 0.2}}};
  Figure f;
  int row = 0;
  for (const Field& field : fields) {
    const Line top = waves(field.top, {field.large, field.small});
    f.add(terrace(field.ground, top, 1));
    if (row == 1)
      f.add(hamlet(98, top(98) + 2, night))
          .add(hamlet(560, top(560) + 2, night))
          .add(hamlet(884, top(884) + 2, night));
    if (row == 3) f.add(aqueduct(196, 376, 294)).add(aqueduct(700, 840, 300));
    if (row == 4) f.add(wheel(176, 334, 20)).add(wheel(470, 336, 26)).add(wheel(1010, 332, 22));
    ++row;
  }
  return f;
}

const Pictures pictures = {
    view(TESK, "ground",
         [](int) {
           return sunny(0xf4ead0, {288, 262}, 36).add(country(false));
         }),
    view(
        TESK, "night_ground", [](int) { return print_night(country(true), 0x24506c); }, 1, 216),
};

}  // namespace
}  // namespace art

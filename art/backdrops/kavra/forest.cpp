#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// Trees so old that a village lives between their boughs. The sun falls in from the left; by night
// the mushrooms shine.
namespace art {
namespace {

constexpr Material kFaint{{0xb4dcb4, 0xbfe3b8, 0xcbeabd, 0xd8f0c4, 0xe8f7d0}};
constexpr Material kFar{{0x97cdb0, 0xa3d5b4, 0xb2ddb8, 0xc4e6bf, 0xdaf0ca}};
constexpr Material kMiddle{{0x76b4a4, 0x84bfa8, 0x97ccae, 0xafdab4, 0xcde9bd}};
constexpr Material kNear{{0x5a9c98, 0x68a99c, 0x7cb9a2, 0x98cba8, 0xbbdfb2}};
constexpr Material kDew{{0x98cd98, 0x98cd98, 0x98cd98, 0x98cd98, 0x98cd98}};
constexpr Material kFerns{{0x4f9488, 0x5ea48c, 0x76b890, 0x98cd98, 0xc2e4a8}};
constexpr Material kLight{{0xf4f6c4, 0xf8f8d0, 0xfafade, 0xfdfdea, 0xfffff4}};
constexpr Material kHut{{0x86a890, 0xa3bc9c, 0xc4d0ac, 0xdfe4c0, 0xf4f3d8}};
constexpr Material kMoss{{0x729c84, 0x8fb088, 0xb0c690, 0xcddaa0, 0xe6ecba}};
constexpr Material kPlank{{0x86907a, 0x9ea486, 0xbcbc98, 0xd6d2ac, 0xeae6c4}};
constexpr Material kShine{{0x3a5cb0, 0x4f8cd0, 0x68c0e0, 0x9ae6ee, 0xe0fffa}};
constexpr Material kFirefly{{0x7ca040, 0xa0c850, 0xc8e870, 0xe4f898, 0xfaffd0}};

Figure glade() {
  auto sun = [](double x, double y) {
    return 1.4 * std::exp(-std::hypot(across(x, 210), (y - 250) * 1.3) / 110);
  };
  return sky(
      {0x74b69c, 0x80c0a0, 0x90caa4, 0xa2d5aa, 0xb6e0b0, 0xcaeab8, 0xdcf2c2, 0xecf8ce, 0xf8fbdc},
      400, sun);
}

// A trunk from the ground to beyond the top, wide at its roots.
Figure giant(const Material& material, double x, double width, unsigned seed) {
  constexpr double kRoots = 404, kRootHeight = 20;
  const double sway = width * 0.16;
  auto middle = [=](double y) { return x + sway * std::sin(y / 80 + seed); };
  auto half = [=](double y) {
    return width / 2 *
           (0.86 + 0.75 * std::exp((y - kRoots) / kRootHeight) + 0.5 * std::exp(-y / 70));
  };
  const Noise bark(seed, std::max(3.0, width / 8), 70, 2), edge(seed + 1, 12, 24, 2);
  const double reach = half(kBackdropHeight) + sway;
  return painted(
      material, {x - reach, 0, x + reach, kBackdropHeight},
      [=](double px, double py) {
        return half(py) - std::abs(px - middle(py)) + (edge(px, py) - 0.5) * width * 0.1;
      },
      [=](double px, double py) {
        double across = (px - middle(py)) / half(py);
        double light = 0.58 - 0.36 * across + (bark(px - middle(py), py) - 0.5) * 0.7;
        return std::clamp(light, 0.25, 0.9);
      });
}

struct Trunk {
  double x, width;
};
Figure giants(const Material& material, std::initializer_list<Trunk> all, unsigned seed) {
  Figure f;
  for (auto [x, width] : all) f.add(giant(material, x, width, ++seed));
  return f;
}

Figure faint_trunks() {
  return giants(kFaint,
                {{24, 16},
                 {92, 22},
                 {168, 14},
                 {232, 20},
                 {306, 15},
                 {372, 24},
                 {452, 16},
                 {520, 22},
                 {600, 15},
                 {668, 24},
                 {736, 15}},
                3);
}

Figure canopy(const Material& material, double low, double ragged, unsigned seed) {
  Line line = waves(
      low,
      {{ragged, 3, seed * 0.3}, {ragged * 0.6, 7, seed * 0.7}, {ragged * 0.4, 13, seed * 0.1}});
  return foliage(
      material, {0, 0, double(backdrop_width()), low + ragged * 3},
      [=](double x, double y) { return line(x) - y; }, 26, seed);
}

Figure far_trunks() {
  Figure f = giants(kFar, {{62, 34}, {204, 28}, {338, 38}, {486, 30}, {634, 36}}, 20);
  return f.add(canopy(kFar, 196, 14, 4));
}

Figure shafts() {
  Figure f;
  struct Shaft {
    double x, width, strength;
  };
  for (auto [x, width, strength] : {Shaft{60, 34, 0.4},
                                    {120, 20, 0.3},
                                    {250, 46, 0.45},
                                    {330, 18, 0.3},
                                    {470, 40, 0.4},
                                    {590, 24, 0.35},
                                    {650, 50, 0.4}}) {
    constexpr double kSlant = 120, kTop = 150, kFoot = 410;
    f.polygon(
         kLight,
         {{x, kTop}, {x + width, kTop}, {x + width * 1.7 + kSlant, kFoot}, {x + kSlant, kFoot}})
        .tone(1)
        .bare()
        .opacity([=](double, double y) { return strength * (1 - (y - kTop) / (kFoot - kTop)); });
  }
  return f;
}

// A round house around a trunk, on a platform of planks.
Figure hut(double x, double y, double size) {
  auto at = [=](double dx, double dy) { return Point{x + dx * size, y + dy * size}; };
  auto bar = [&](Figure& f, Point a, Point b, double r) {
    f.limb(kPlank, a.x, a.y, b.x, b.y, r * size);
  };
  Figure f;
  bar(f, at(-0.6, 0.45), at(-0.95, 0.05), 0.04);
  bar(f, at(0.6, 0.45), at(0.95, 0.05), 0.04);
  f.box(kHut, x - 0.72 * size, y - 0.78 * size, 1.44 * size, 0.8 * size, 0.2 * size);
  bar(f, at(-1.15, 0), at(1.15, 0), 0.075);
  f.polygon(kMoss,
            {at(-1.05, -0.62), at(-0.62, -1.1), at(-0.2, -1.42), at(0.1, -1.75), at(0.26, -1.4),
             at(0.66, -1.06), at(1.05, -0.62), at(0.5, -0.5), at(-0.5, -0.5)},
            0.05 * size);
  f.ellipse(kPlank, x + 0.24 * size, y - 0.26 * size, 0.16 * size, 0.27 * size).tone(0.25).bare();
  f.circle(kLamp, x - 0.28 * size, y - 0.32 * size, 0.14 * size).tone(0.9).bare();
  return f;
}

// Planks between two ropes; x, y and right, end are where one steps on it.
Figure rope_bridge(double x, double y, double right, double end) {
  constexpr double kRail = 8, kPost = 9;
  const double bend = (right - x) * 0.2;
  auto height = [=](double way) { return y + (end - y) * way + bend * 2 * way * (1 - way); };
  Figure f;
  const int posts = static_cast<int>((right - x) / kPost);
  std::vector<Point> planks, rail;
  for (int i = 0; i <= posts; ++i) {
    double way = double(i) / posts, px = x + (right - x) * way;
    planks.push_back({px, height(way)});
    rail.push_back({px, height(way) - kRail});
    if (i % 2) f.limb(kPlank, px, height(way), px, height(way) - kRail, 0.4).tone(0.25).bare();
  }
  f.path(kPlank, rail, 0.45).tone(0.25).bare();
  return f.path(kPlank, planks, 1.1).tone(0.5);
}

Figure village() {
  Figure f = giants(kMiddle, {{146, 46}, {290, 38}, {420, 50}, {560, 40}, {700, 54}}, 40);
  f.add(rope_bridge(164, 318, 276, 302)).add(rope_bridge(304, 302, 400, 326));
  f.add(rope_bridge(576, 300, 680, 322));
  f.add(hut(150, 318, 21)).add(hut(290, 302, 17)).add(hut(418, 326, 22));
  f.add(hut(560, 300, 18)).add(hut(700, 322, 23));
  return f.add(canopy(kMiddle, 158, 18, 6));
}

Figure near_trunks() {
  Figure f = giants(kNear, {{8, 58}, {356, 64}, {486, 40}}, 60);
  return f.add(canopy(kNear, 112, 16, 9));
}

Figure ferns() {
  Line line = waves(382, {{12, 3, 0.2}, {7, 8, 0.6}});
  return foliage(
             kFerns, {0, 350, double(backdrop_width()), kBackdropHeight},
             [=](double x, double y) { return y - line(x); }, 22, 12)
      .add(mist(
          kDew, [](double) { return 384.0; }, 16, 0.85));
}

// Shining mushrooms on a trunk or in the moss.
Figure mushrooms(double x, double y, double size) {
  Figure f = glow(kShine, x, y - size, size * 6, 0.55);
  for (auto [dx, dy, part] : {std::array{-0.9, 0.2, 0.7}, {1.1, 0.4, 0.6}, {0.0, 0.0, 1.0}}) {
    double cap = size * part, cx = x + dx * size, cy = y + dy * size;
    f.limb(kShine, cx, cy, cx, cy - cap * 1.3, cap * 0.2).tone(0.5).bare();
    f.ellipse(kShine, cx, cy - cap * 1.4, cap, cap * 0.6).bare();
  }
  return f;
}

Figure night() {
  Figure wood;
  for (auto part : {faint_trunks, far_trunks, shafts, village, near_trunks, ferns})
    wood.add(part());
  Figure f = sky({0x0c1c30, 0x0f2438, 0x132e44, 0x193b52, 0x214a62, 0x2c5c72, 0x3a7084}, 400);
  f.add(relit(wood, 0x060c22, 0x5fa4b0, 0.3));
  for (auto [x, y] : {std::array{144.0, 311.0}, {285, 297}, {412, 319}, {555, 294}, {694, 315}})
    f.add(glow(kLamp, x, y, 20, 0.7)).circle(kLamp, x, y, 2.8).tone(0.9).bare();
  for (auto [x, y, size] : {std::array{26.0, 372.0, 5.0},
                            {112, 384, 4},
                            {210, 366, 3.4},
                            {334, 350, 4.5},
                            {384, 376, 3.4},
                            {470, 366, 4.4},
                            {610, 380, 4},
                            {734, 372, 5}})
    f.add(mushrooms(x, y, size));
  Scatter some(5);
  for (int i = 0; i < 60; ++i) {
    double x = std::floor(some(0, backdrop_width())), y = std::floor(some(150, 390));
    f.add(glow(kFirefly, x + 0.5, y + 0.5, 5, 0.5)).dot(kFirefly, 4, x, y);
  }
  return f;
}

// Each canopy hides what is higher in the layers behind it.
const Layer kGlade = {glade}, kFaintTrunks = {faint_trunks, 140}, kFarTrunks = {far_trunks, 100},
            kShafts = {shafts, 150, 410}, kVillage = {village, 64}, kNearTrunks = {near_trunks},
            kUndergrowth = {ferns, 340};

constexpr Air kDayAir{0xe4fcff, 0.42}, kNightAir{0x041450, 0.4};

const Pictures pictures = {
    as_layers("forest", through(kDayAir, {kGlade, kFaintTrunks, kFarTrunks, kShafts, kVillage,
                                          kNearTrunks, kUndergrowth})),
    as_one("forest_night", through(kNightAir, aglow(0x148058, {{night}}))),
};

}  // namespace
}  // namespace art

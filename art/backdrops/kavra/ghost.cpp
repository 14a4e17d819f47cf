#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/rock.h"
#include "art/backdrops/scene.h"

// A hall in a house that nobody lives in. The fire is green, and somebody has just sat there.
namespace art {
namespace {

constexpr Material kPaper{{0x1e2838, 0x273444, 0x324152, 0x405060, 0x516472}};
constexpr Material kWood{{0x17161f, 0x20202a, 0x2b2b36, 0x3a3a45, 0x4e4e57}};
constexpr Material kGilt{{0x2c2a2e, 0x403c3a, 0x5a5448, 0x7a7258, 0x9c946c}};
constexpr Material kCanvas{{0x12161f, 0x1a202b, 0x232c38, 0x2f3c47, 0x3e4e58}};
constexpr Material kPale{{0x4a5e68, 0x647c82, 0x84a09e, 0xa8c4b8, 0xcce4d2}};
constexpr Material kFire{{0x1c463f, 0x2a6654, 0x478c6c, 0x78b48c, 0xb4e0b4}};
constexpr Material kCurtain{{0x261c34, 0x302442, 0x3d2f51, 0x4c3d61, 0x625376}};
constexpr Material kChair{{0x1f1c2a, 0x282434, 0x332e40, 0x423c50, 0x565064}};
constexpr Material kBough{{0x2a2848, 0x343256, 0x423f66, 0x545078, 0x6c688e}};
constexpr Material kWisp{{0x3a4a70, 0x465980, 0x586e92, 0x6e86a6, 0x8aa4bc}};
constexpr Material kMoon{{0x7c78a4, 0x9c98bc, 0xbcb8d2, 0xdcd8e6, 0xf4f2f4}};

constexpr double kDado = 338;    // below it the wall is panelled
constexpr double kBoards = 380;  // of the floor
constexpr double kWindows[] = {64, 452, 556}, kHalf = 30, kSpring = 250, kSill = 326;
constexpr Point kHearth = {236, 384};

double opening(double x, double y) {
  double in = -1e9;
  for (double middle : kWindows) {
    double side = kHalf - std::abs(x - middle);
    if (y < kSpring) side = kHalf - std::hypot(x - middle, y - kSpring);
    in = std::max(in, std::min(side, kSill - y));
  }
  return in;
}

Figure bare_tree(double x, double y, double size, unsigned seed) {
  Scatter some(seed);
  Figure f;
  auto grow = [&](auto&& self, Point from, double angle, double length, double thick) -> void {
    Point to = {from.x + std::cos(angle) * length, from.y - std::sin(angle) * length};
    f.limb(kBough, from.x, from.y, to.x, to.y, thick, thick * 0.7).tone(0.25).bare();
    if (length < size * 0.09) return;
    for (double turn : {some(0.25, 0.7), some(-0.7, -0.25)})
      self(self, to, angle + turn, length * some(0.62, 0.8), thick * 0.65);
  };
  grow(grow, {x, y}, 1.57 + some(-0.15, 0.15), size * 0.3, size * 0.035);
  return f;
}

Figure garden() {
  Figure f = sky({0x2a2a50, 0x383660, 0x4c4874, 0x665e8a, 0x847a9e, 0xa498ae}, 340);
  f.add(glow(kMoon, 84, 262, 60, 0.5)).circle(kMoon, 84, 262, 11).bare().tone(0.9);
  f.add(bare_tree(52, 336, 90, 4)).add(bare_tree(470, 338, 84, 5)).add(bare_tree(560, 336, 96, 7));
  f.add(mist(kMoon, waves(300, {{5, 4, 0.2}}), 40, 0.4, 340));
  return f;
}

Figure curtains(double x) {
  Figure f;
  for (double side : {-1.0, 1.0}) {
    f.curve(kCurtain, {x + side * 26, kSpring - 26}, {x + side * 20, 280}, {x + side * 31, 300}, 8,
            4);
    f.curve(kCurtain, {x + side * 31, 300}, {x + side * 36, 318}, {x + side * 33, 344}, 3, 6.5);
    f.limb(kGilt, x + side * 26, 300, x + side * 36, 300, 1.2);
  }
  return f.limb(kGilt, x - 40, kSpring - 34, x + 40, kSpring - 34, 1.8);
}

Figure window(double x) {
  Figure f;
  f.limb(kWood, x - kHalf, kSill, x - kHalf, kSpring, 2.4)
      .limb(kWood, x + kHalf, kSill, x + kHalf, kSpring, 2.4);
  f.arc(kWood, x, kSpring, kHalf, 0, 180, 4.8).soft();
  f.limb(kWood, x, kSpring - kHalf, x, kSill, 1.2).soft();
  for (double y : {kSpring, 288.0}) f.limb(kWood, x - kHalf, y, x + kHalf, y, 1.2).soft();
  f.box(kWood, x - kHalf - 7, kSill - 1, 2 * kHalf + 14, 5, 1);
  return f.add(curtains(x));
}

// One of the family, head and shoulders.
enum Relative { uncle, aunt, child };

Figure relative(Relative who, double size) {
  const double head = who == child ? 0.16 : 0;
  Figure f;
  f.ellipse(kCurtain, 0, 0.6, who == child ? 0.3 : 0.44, 0.34).soft();
  if (who == aunt)
    f.ellipse(kCanvas, 0, -0.12, 0.38, 0.42).soft().circle(kCanvas, 0, -0.52, 0.17).soft();
  f.ellipse(kPale, 0, head, 0.24, 0.3).soft();
  if (who == uncle)
    f.box(kCanvas, -0.34, -0.3, 0.68, 0.09, 0.02)
        .soft()
        .box(kCanvas, -0.2, -0.62, 0.4, 0.36, 0.02)
        .soft()
        .ellipse(kGilt, 0, 0.24, 0.2, 0.14)
        .soft();
  if (who == child) f.limb(kCurtain, -0.14, -0.16, 0.14, -0.16, 0.1).soft();
  for (double side : {-0.1, 0.1}) f.dot(kCanvas, 0, side - 0.5, head - 1.04, 1, 2);
  return f.scale(size, size, 0, 0);
}

Figure portrait(Relative who, double x, double y, double size, bool at_home) {
  Figure f;
  f.ellipse(kGilt, 0, 0, size * 0.82, size)
      .ellipse(kCanvas, 0, 0, size * 0.64, size * 0.8)
      .tone(0.25);
  if (at_home) f.add(relative(who, size));
  return f.move(x, y);
}

Figure flames() {
  constexpr int kEach = 2;  // to both sides
  const auto [x, y] = kHearth;
  Figure f = glow(kFire, x, y - 20, 110, 0.42);
  for (auto [high, thick, tone] : {std::array{31.0, 5.0, 0.25}, {18, 3, 0.5}})
    for (int i = -kEach; i <= kEach; ++i) {
      double up = (high - std::abs(i) * high * 0.24) * (1 + 0.2 * std::sin(i * 2.1));
      double lean = 3 * std::sin(i), from = x + i * 6.5;
      f.curve(kFire, {from, y - 11}, {from + lean, y - 11 - up / 2}, {from - lean, y - 11 - up},
              thick, 0.3)
          .tone(tone)
          .bare();
    }
  return f;
}

Figure hearth() {
  const auto [x, y] = kHearth;
  Figure f;
  f.box(kWood, x - 50, y - 66, 100, 70, 1);
  f.box(kCanvas, x - 30, y - 48, 60, 52, 8).tone(0);
  for (double side : {-1.0, 1.0}) f.box(kWood, x + side * 41 - 7, y - 62, 14, 66, 1);
  f.box(kWood, x - 58, y - 72, 116, 7, 1);
  f.limb(kWood, x - 18, y - 5, x + 18, y - 7, 3).limb(kWood, x - 16, y - 9, x + 15, y - 4, 2.6);
  for (double side : {-48.0, 46.0})
    f.limb(kGilt, x + side, y - 73, x + side, y - 82, 1)
        .box(kPale, x + side - 1.5, y - 92, 3, 10, 0);
  return f;
}

// Its back to us; a hat shows over it.
Figure armchair(double x, double y) {
  Figure f;
  f.ellipse(kCanvas, x + 1, y - 52, 8, 3).box(kCanvas, x - 4, y - 64, 10, 11, 1);
  f.box(kChair, x - 17, y - 50, 34, 46, 8);
  f.limb(kChair, x - 18, y - 24, x - 18, y - 8, 4.5)
      .limb(kChair, x + 18, y - 24, x + 18, y - 8, 4.5);
  return f.limb(kWood, x - 15, y - 5, x - 17, y + 1, 1.6)
      .limb(kWood, x + 15, y - 5, x + 17, y + 1, 1.6);
}

Figure clock(double x, double y) {
  Figure f;
  f.box(kWood, x - 13, y - 28, 26, 30, 1)
      .box(kWood, x - 9, y - 92, 18, 66, 1)
      .box(kWood, x - 13, y - 120, 26, 30, 2);
  f.polygon(kWood, {{x - 14, y - 119}, {x, y - 132}, {x + 14, y - 119}}, 1);
  f.circle(kPale, x, y - 105, 9).soft();
  f.limb(kCanvas, x, y - 105, x, y - 111, 0.6)
      .tone(0)
      .limb(kCanvas, x, y - 105, x - 3, y - 107, 0.6)
      .tone(0);
  f.box(kCanvas, x - 5, y - 84, 10, 50, 1).tone(0.25);
  return f.limb(kGilt, x, y - 84, x + 2, y - 50, 0.5).circle(kGilt, x + 2, y - 48, 3.2);
}

Figure shelves(double x, double y) {
  Figure f;
  f.box(kWood, x - 44, y - 138, 88, 140, 1);
  Scatter some(9);
  constexpr Material kBinding[] = {kCurtain, kGilt, kPaper, kCanvas};
  for (double shelf = y - 8; shelf > y - 130; shelf -= 26) {
    f.box(kCanvas, x - 40, shelf - 22, 80, 22, 0).tone(0);
    for (double at = x - 39; at < x + 33; at += some(4, 7)) {
      if (some(0, 1) < 0.1) at += 8;
      f.box(kBinding[int(some(0, 3.99))], at, shelf - some(13, 20), 4, 20, 0).soft();
    }
    f.box(kWood, x - 42, shelf, 84, 4, 0);
  }
  return f;
}

Figure cobweb(double x, double y, double size, double side) {
  Figure f;
  for (double angle : {0.0, 0.4, 0.8, 1.2, 1.57})
    f.limb(kPale, x, y, x + side * std::cos(angle) * size, y + std::sin(angle) * size, 0.3)
        .tone(0.25)
        .bare();
  for (double r : {0.35, 0.6, 0.85})
    f.arc(kPale, x, y, r * size, side > 0 ? -90 : -180, side > 0 ? 0 : -90, 0.6).tone(0.25).bare();
  return f;
}

Figure chandelier(double x, double y) {
  Figure f;
  f.limb(kGilt, x, 0, x, y - 30, 0.8).limb(kGilt, x, y - 30, x, y + 4, 2.4, 1.2);
  for (double reach : {-34.0, -18.0, 18.0, 34.0}) {
    f.curve(kGilt, {x, y}, {x + reach * 0.6, y + 9}, {x + reach, y - 5}, 1);
    f.box(kPale, x + reach - 1.5, y - 15, 3, 9, 0).tone(0.5);
  }
  return f.add(cobweb(x + 4, y - 18, 15, 1));
}

Figure door(double x, double y, bool ajar) {
  Figure f;
  f.box(kWood, x - 21, y - 70, 42, 72, 1).box(kCanvas, x - 17, y - 66, 34, 68, 0).tone(0);
  if (ajar)
    f.box(kFire, x + 9, y - 66, 8, 68, 0)
        .tone(0.5)
        .soft()
        .add(glow(kFire, x + 13, y - 30, 46, 0.35));
  f.box(kWood, x - 17, y - 66, ajar ? 26 : 34, 68, 0);
  for (double up : {60.0, 30.0}) f.box(kWood, x - 13, y - up, ajar ? 18 : 26, 24, 0).soft();
  return f.circle(kGilt, x + (ajar ? 5 : 12), y - 33, 1.6);
}

// The upper floor.
Figure gallery(bool at_home) {
  constexpr double kFloor = 196, kRail = 168;
  Figure f;
  f.add(door(96, kFloor, false)).add(door(350, kFloor, true)).add(door(640, kFloor, false));
  f.add(portrait(child, 224, 122, 22, at_home)).add(portrait(uncle, 500, 126, 22, at_home));
  for (double x = 8; x < backdrop_width(); x += 16)
    f.limb(kWood, x, kRail, x, kFloor, 1.4).ellipse(kWood, x, kFloor - 9, 2.6, 5);
  f.add(band(kWood, kRail - 3, kRail + 2))
      .add(band(kWood, kFloor, kFloor + 11))
      .add(band(kWood, 0, 16));
  return f.add(chandelier(224, 76)).add(chandelier(608, 66)).add(cobweb(0, 16, 34, 1));
}

Texture paper() {
  // Rows of the same flower between stripes; the upper floor lies in shadow.
  return [](double x, double y) {
    double u = std::fmod(x, 32) - 16;
    double v = std::fmod(y + (std::fmod(x, 64) < 32 ? 0 : 20), 40) - 20;
    double petal = 7 + 3.5 * std::cos(4 * std::atan2(v, u)), far = std::hypot(u, v * 0.8);
    double light = std::abs(u) > 14.5 ? 0.7 : far > 2.5 && far < petal ? 0.3 : 0.45;
    return light - 0.2 * smooth_step(260, 120, y);
  };
}

Figure hall(bool at_home) {
  Figure f;
  f.fill(kPaper, backdrop_width(), kBackdropHeight).texture(paper()).opacity(pierced(opening));
  f.add(band(kWood, kDado, kBackdropHeight));
  for (double x = 0; x < backdrop_width(); x += 48)
    f.box(kWood, x + 7, kDado + 10, 34, 28, 1).soft();
  f.add(band(kWood, kDado - 2, kDado + 3)).add(band(kWood, kBoards, kBackdropHeight));
  for (double x : kWindows) f.add(window(x));
  f.add(gallery(at_home)).add(hearth());
  f.add(portrait(aunt, 236, 262, 35, at_home)).add(portrait(child, 338, 276, 23, at_home));
  f.add(portrait(uncle, 142, 280, 25, at_home).turn(-8, 142, 255));
  f.add(clock(392, 384)).add(shelves(660, 384));
  for (double x : kWindows) f.add(shaft(kMoon, {{x, 236}, {x - 46, 404}, 28, 34, 0.34}));
  return f;
}

// Out of the frame, in a sheet that the draught carries along.
Figure ghost(Relative who, double x, double y, double size) {
  Figure f = glow(kWisp, 0, size * 0.4, size * 2, 0.3);
  f.curve(kWisp, {0, size * 0.45}, {-size * 0.1, size * 1.5}, {-size * 1.1, size * 1.6},
          size * 0.42, 0.5);
  f.curve(kWisp, {size * 0.2, size * 0.5}, {size * 0.7, size * 0.8}, {size * 0.9, size * 0.5},
          size * 0.12, 0.5)
      .soft();
  return f.add(relative(who, size).recolour(kCurtain, kWisp).recolour(kPale, kWisp)).move(x, y);
}

// The fire is out. So is the family.
Figure night() {
  auto moonlit = [](const Figure& figure) { return relit(figure, 0x080a20, 0xb4ccf8, 0.4, 1); };
  Figure f = moonlit(garden()).add(moonlit(hall(false)));
  f.add(moonlit(armchair(300, 386)));
  return f.add(ghost(uncle, 190, 300, 17))
      .add(ghost(aunt, 500, 270, 20))
      .add(ghost(child, 600, 330, 13))
      .add(ghost(aunt, 420, 110, 18))
      .add(ghost(child, 130, 90, 12));
}

const std::vector<Layer> kDay = {
    {garden, 200, 340}, {[]() { return hall(true).add(flames()).add(armchair(300, 386)); }}};

constexpr Air kDayAir{0x100c60, 0.45}, kNightAir{0x0c0c58, 0.3};

const Pictures pictures = {
    as_layers("ghost", through(kDayAir, kDay)),
    as_one("ghost_night", through(kNightAir, {{night}})),
};

}  // namespace
}  // namespace art

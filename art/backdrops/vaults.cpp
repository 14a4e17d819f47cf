#include <cmath>
#include <numbers>

#include "art/backdrops/scene.h"

// Orvo's caves, castles and haunted houses all stand over the same old vaults.
namespace art {
namespace {

constexpr Material kDark{{0x000000, 0x000020, 0x181830, 0x202040, 0x303050}};
constexpr Material kWall{{0x000020, 0x181838, 0x303058, 0x404070, 0x505088}};
constexpr Material kLamp{{0x200800, 0x402010, 0x603820, 0xa06830, 0xf0c860}};

constexpr double kBay = 128, kFloor = 390;

Figure opening(const Material& material, double tone, double x, double spring, double radius,
               double foot) {
  Figure f;
  f.ellipse(material, x, spring, radius, radius).tone(tone).bare();
  return f.box(material, x - radius, spring, 2 * radius, foot - spring, 0).tone(tone).bare();
}

// An arch of wedge stones on two pillars, and darkness behind.
Figure arch(double x, double spring, double radius, double thick, double foot) {
  constexpr int kStones = 9;
  constexpr double kJoint = 0.035;
  Figure f;
  for (int i = 0; i < kStones; ++i) {
    double from = std::numbers::pi * (i + kJoint * 2) / kStones,
           to = std::numbers::pi * (i + 1 - kJoint * 2) / kStones;
    auto at = [&](double angle, double r) {
      return Point{x - std::cos(angle) * r, spring - std::sin(angle) * r};
    };
    double out = radius + thick + (i == kStones / 2 ? 4 : 0);
    f.polygon(kWall, {at(from, radius), at(from, out), at(to, out), at(to, radius)})
        .tone(i < 4 ? 1 : 0.75)
        .bare();
  }
  for (double side : {-1.0, 1.0}) {
    double left = side < 0 ? x - radius - thick : x + radius;
    f.box(kWall, left - 2, spring + 1, thick + 4, 5, 0).tone(side < 0 ? 1 : 0.75).bare();
    for (double y = spring + 8; y < foot; y += 18)
      f.box(kWall, left, y, thick, std::min(16.0, foot - y), 0).tone(side < 0 ? 0.75 : 0.5).bare();
  }
  return f.add(opening(kDark, 0.25, x, spring, radius, foot));
}

Figure chain(double x, double from, double to) {
  Figure f;
  for (double y = from; y < to; y += 6)
    f.box(kWall, x - 1.5, y, 3, 4, 0)
        .tone(0.75)
        .bare()
        .box(kDark, x - 0.5, y + 1, 1, 2, 0)
        .tone(0.25)
        .bare();
  return f.arc(kWall, x, to + 4, 5, 90, 360, 2).tone(0.75).bare();
}

Figure cobweb(double x, double y) {
  Figure f;
  for (double angle : {0.0, 22.0, 45.0, 68.0, 90.0}) {
    double a = angle * std::numbers::pi / 180;
    f.limb(kWall, x, y, x + std::cos(a) * 26, y + std::sin(a) * 26, 0.5).tone(0.75).bare();
  }
  for (double r : {9.0, 16.0, 23.0}) f.arc(kWall, x, y, r, -90, 0, 1).tone(0.75).bare();
  return f;
}

Figure grate(double x, double top, double foot) {
  Figure f;
  for (double at = -28; at <= 28; at += 14)
    f.box(kWall, x + at - 1.5, top + std::abs(at) * 0.3, 3, foot - top, 0).tone(0.5).bare();
  for (double y = top + 22; y < foot; y += 28) f.box(kWall, x - 42, y, 84, 3, 0).tone(0.5).bare();
  return f;
}

Figure rubble(double x, double y) {
  Figure f;
  for (auto [dx, dy, r] :
       {std::array{-26.0, 0.0, 12.0}, {-8, 2, 17}, {14, 0, 13}, {32, 3, 9}, {2, -14, 10}})
    f.polygon(kWall, {{x + dx - r, y + dy},
                      {x + dx - r * 0.7, y + dy - r * 0.8},
                      {x + dx + r * 0.5, y + dy - r},
                      {x + dx + r, y + dy}})
        .tone(dx < 0 ? 0.75 : 0.5)
        .bare();
  return f;
}

Figure jar(double x, double y, double size) {
  Figure f;
  f.ellipse(kWall, x, y - size, size * 0.75, size).tone(0.5).bare();
  f.ellipse(kWall, x - size * 0.2, y - size * 1.1, size * 0.35, size * 0.6).tone(0.75).bare();
  return f.box(kWall, x - size * 0.45, y - size * 2.25, size * 0.9, size * 0.5, 0)
      .tone(0.75)
      .bare();
}

// Somebody is on the way with a lantern.
Figure passage(double x) {
  Figure f = opening(kLamp, 0.25, x, 336, 18, kFloor);
  f.add(opening(kLamp, 0.5, x, 350, 10, kFloor));
  f.polygon(
       kLamp,
       {{x - 10, kFloor - 2}, {x + 10, kFloor - 2}, {x + 24, kFloor + 12}, {x - 24, kFloor + 12}})
      .tone(0.25)
      .bare();
  return f.dot(kLamp, 3, x - 2, 364, 5, 6).dot(kLamp, 4, x - 1, 365, 3, 4);
}

Figure masonry() {
  Figure f;
  Scatter some(6);
  for (int i = 0; i < 34; ++i) {
    double y = std::floor(some(0, 6)) * 14 + 4, x = std::floor(some(0, backdrop_width() / 28)) * 28;
    f.box(kWall, x + std::fmod(y, 28) / 2, y, 26, 12, 0).tone(0.5).bare();
  }
  return f;
}

// Up and out.
Figure steps(double x) {
  constexpr double kRise = 11, kTread = 11;
  Figure f;
  for (int i = 0; i < 7; ++i) {
    const double left = x - 42 + i * kTread, top = kFloor - (i + 1) * kRise;
    f.box(kWall, left, top, x + 44 - left, kRise, 0).tone(0.5).bare();
    f.box(kWall, left, top, x + 44 - left, 3, 0).tone(0.75).bare();
  }
  return f;
}

Figure vaults(Style, int) {
  Figure f;
  f.fill(kWall, backdrop_width(), kBackdropHeight).tone(0.25);
  f.add(masonry());
  for (double x = kBay / 4; x < backdrop_width(); x += kBay / 2) f.add(arch(x, 132, 18, 6, 196));
  f.box(kWall, -2, 200, backdrop_width() + 4, 6, 0).tone(0.75).bare();
  f.box(kWall, -2, 206, backdrop_width() + 4, 4, 0).tone(0.5).bare();
  for (double x = 8; x < backdrop_width(); x += 32) f.box(kWall, x, 210, 8, 7, 0).tone(0.5).bare();
  for (double x = kBay / 2; x < backdrop_width(); x += kBay) {
    f.add(arch(x, 292, 44, 11, kFloor));
    f.add(opening(kDark, 0.75, x, 334, 22, kFloor)).add(opening(kDark, 0.25, x, 336, 18, kFloor));
  }
  f.add(chain(48, 256, 300)).add(cobweb(kBay * 1.5 - 32, 262)).add(rubble(kBay * 2.5, kFloor));
  f.dot(kLamp, 4, kBay * 3.5 - 6, 352, 3, 4).dot(kLamp, 4, kBay * 3.5 + 3, 352, 3, 4);
  f.add(passage(kBay * 1.5)).add(grate(kBay * 4.5, 248, kFloor - 5));
  f.add(chain(kBay * 6.5, 256, 330)).add(jar(kBay * 6.5, 362, 11)).add(steps(kBay * 7.5));
  f.add(cobweb(kBay * 8.5 - 32, 262)).add(jar(kBay * 8.5 + 20, kFloor, 15));
  return f.add(jar(kBay * 5.5 - 26, kFloor, 12)).add(jar(kBay * 5.5 + 30, kFloor, 9));
}

constexpr Air kAir{0x0a0a68, 0.3, 0x97adc3};

const Pictures pictures = {as_one(ORVO, "underground", through(kAir, {{vaults}}))};

}  // namespace
}  // namespace art

#include <array>
#include <cmath>

#include "art/backdrops/paint.h"
#include "art/enemies/walkers/tailorbird.h"
#include "art/hero/actions.h"

// The opening scene: a clearing before sunrise, the hero in it, and the spool that comes sliding.
namespace art {
namespace {

constexpr double kWide = 384, kHigh = 216;
constexpr double kGround = 184;  // the top of the grass
constexpr double kSunX = 206;    // still below the mountains

const Colours kFirstLight = {0x0c1236, 0x141c4c, 0x222c68, 0x3a3f86, 0x5f559c,
                             0x906ea6, 0xc98ca2, 0xf2b092, 0xffd79c, 0xffedc4};
constexpr Material kStar{{0x3a4a90, 0x6a7ac0, 0x9cace4, 0xd0dcfa, 0xffffff}};
constexpr Material kPeaks{{0x4a4586, 0x5b5294, 0x7561a0, 0xa87ba8, 0xe8a99c}};
constexpr Material kHaze{{0x5a4f92, 0x765f9c, 0x9a74a4, 0xc08ca6, 0xe0a4a2}};
constexpr Material kFarWood{{0x2c3272, 0x363c80, 0x43488c, 0x565596, 0x7666a0}};
constexpr Material kWood{{0x141c4a, 0x1b2658, 0x243467, 0x33467a, 0x54609a}};
constexpr Material kNearWood{{0x0b1234, 0x101a40, 0x16254e, 0x20365e, 0x3a5276}};
constexpr Material kGrass{{0x0f3346, 0x18504c, 0x2c7a50, 0x58a558, 0xb4d670}};
constexpr Material kSoil{{0x1d1436, 0x2c1d44, 0x412a50, 0x5a3b5a, 0x7a5464}};

// Woods whose tops follow a line, with a clearing in the middle.
Figure woods(const Material& material, double foot, double small, double tall, double apart,
             double clearing, unsigned seed) {
  Figure f;
  Scatter some(seed);
  for (double x = -4; x < kWide + 8; x += some(0.5, 1.5) * apart) {
    double aside = std::abs(x - kSunX) / (kWide / 2);
    if (aside < clearing) continue;
    f.add(fir(material, x, foot, some(0.75, 1) * (small + (tall - small) * aside), 0, ++seed));
  }
  return f;
}

Figure backdrop(Style, int) {
  auto glow = [](double x, double y) {
    double far = std::hypot((x - kSunX) / 2.2, y - 150);
    return 2.3 * std::exp(-far / 26) - 0.9 * smooth_step(60, 190, std::abs(x - kSunX));
  };
  Figure f = sky(kFirstLight, 168, glow);
  f.add(stars(kStar, 50, 84, 5, static_cast<int>(kWide)));
  f.add(relief(kPeaks,
               {{44, 104, 90, 100}, {118, 124, 70, 60}, {300, 112, 80, 90}, {366, 96, 90, 80}},
               {.foot = 170, .bend = 1.2, .rough = 9, .lean = 0.2, .haze = 44, .seed = 4}));
  f.add(woods(kHaze, 172, 16, 26, 6, 0, 8));
  f.add(woods(kFarWood, 180, 26, 38, 8, 0, 3));
  f.add(mist(
      kHaze, [](double) { return 162; }, 26, 0.45, kGround + 4, static_cast<int>(kWide)));
  f.add(woods(kWood, 182, 18, 70, 15, 0.3, 17));
  f.add(woods(kNearWood, 188, 20, 104, 30, 0.66, 31));

  f.box(kSoil, -4, kGround + 3, kWide + 8, 40).bulge(3);
  Scatter some(12);
  for (int i = 0; i < 54; ++i) {
    double size = some(1.2, 3);
    f.ellipse(kSoil, some(0, kWide), some(kGround + 10, kHigh), size, size * 0.55)
        .tone(i % 3 ? 0.7 : 0.05)
        .bare();
  }
  f.limb(kGrass, -6, kGround + 3, kWide + 6, kGround + 3, 3);
  for (double x = 0; x < kWide; x += some(3, 6))
    f.limb(kGrass, x, kGround + 4, x + some(-1, 1), kGround + some(6, 10), 1.8, 0.7).soft();
  for (double x = 2; x < kWide; x += some(6, 22))
    for (double lean : {-1.6, 0.2, 1.8})
      f.limb(kGrass, x, kGround + 2, x + lean, kGround - some(1.5, 4), 0.8, 0.4).soft();
  return f.runs_on();
}

Figure hero(Style, int knocked) {
  return wanderer(kPelto, kBig, knocked ? kDead.poses[0] : kIdle.poses[0])
      .move(16 - kHeroMiddle, 0);
}

// It spins on its foot.
Figure sliding_spool(Style, int frame) {
  return spool(kRedTailorbird, 10, 9, 6.7, 5.8, frame / 4.0);
}

Figure calendar(Style, int) {
  Figure f;
  f.box(kWhite, 1, 2, 12, 11, 1).bulge(1);
  f.box(kRedShell, 1, 2, 12, 3.4, 1).bulge(1).soft();
  for (double x : {4.0, 10.0}) f.limb(kIron, x, 1.4, x, 3, 0.8).soft();
  for (double y : {7.0, 10.0})
    for (double x : {3.0, 6.0, 9.0}) f.dot(kDark, y > 8 && x > 8 ? 3 : 2, x, y, 2, 1);
  return f;
}

const Pictures pictures = {
    in_style(KAVRA, "bg_intro", {.width = 384, .height = 216}, backdrop),
    in_style(KAVRA, "spr_intro_pelto",
             {.width = 32,
              .height = 32,
              .xorigin = 16,
              .yorigin = 16,
              .frames = 2,
              .box = {11, 3, 20, 31}},
             hero),
    in_style(KAVRA, "spr_intro_shell",
             {.width = 20, .height = 16, .xorigin = 10, .yorigin = 16, .frames = 4}, sliding_spool),
    in_style(KAVRA, "spr_intro_date", {.width = 14, .height = 14, .yorigin = 4}, calendar),
};

}  // namespace
}  // namespace art

#include <array>
#include <cmath>

#include "art/hero/actions.h"

// The opening scene: a clearing before sunrise, the hero in it, and the shell that comes sliding.
namespace art {
namespace {

constexpr double kWide = 384, kHigh = 216;
constexpr double kGround = 184;  // the top of the grass

constexpr Material kNight{{0x0f1638, 0x1d2a63, 0x35509a, 0x6f86c8, 0xf0b8a0}};
constexpr Material kNightHill{{0x16224f, 0x22346f, 0x30488c, 0x4460a8, 0x5f80c0}};
constexpr Material kNightWood{{0x0f1d3a, 0x172b4c, 0x20405f, 0x2f5c74, 0x47808a}};
constexpr Material kNightGrass{{0x0d3340, 0x175148, 0x2c7a4e, 0x55a458, 0x9ccf6e}};
constexpr Material kNightSoil{{0x231630, 0x3a2340, 0x55344c, 0x744a56, 0x9a6a64}};

Figure fir(double height) {
  Figure f;
  f.limb(kNightWood, 0, 0, 0, -height * 0.3, 1.6);
  for (double part : {0.0, 0.28, 0.54}) {
    double y = -height * (0.16 + part), reach = height * (0.26 - part * 0.24);
    f.polygon(kNightWood, {{-reach, y}, {0, y - height * 0.42}, {reach, y}}, 1.2).bulge(5);
  }
  return f;
}

Figure backdrop(Style, int) {
  Figure f;
  f.box(kNight, -2, -2, kWide + 4, kHigh + 4).fade(0.05, 1.05).bare();
  for (int i = 0; i < 46; ++i) {  // spread without a pattern one could see
    double x = std::fmod(i * 97.3 + 11, kWide), y = std::fmod(i * 41.7 + 5, 118);
    f.dot(kWhite, i % 3 ? 2 : 4, std::floor(x), std::floor(y)).opacity(i % 3 ? 0.45 : 0.9);
  }
  for (auto [x, rx, ry] :
       {std::array{60.0, 110.0, 70.0}, {215.0, 100.0, 52.0}, {350.0, 90.0, 76.0}})
    f.ellipse(kNightHill, x, kGround + 8, rx, ry).bulge(ry * 0.8);
  for (auto [x, height] : {std::array{22.0, 62.0},
                           {48.0, 44.0},
                           {84.0, 52.0},
                           {132.0, 34.0},
                           {262.0, 38.0},
                           {306.0, 56.0},
                           {338.0, 42.0},
                           {368.0, 64.0}})
    f.add(fir(height), x, kGround + 2);
  f.box(kNightSoil, -4, kGround + 3, kWide + 8, 40).bulge(3);
  for (int i = 0; i < 40; ++i) {
    double x = std::fmod(i * 61.7, kWide), y = kGround + 11 + std::fmod(i * 7.9, 19);
    f.ellipse(kNightSoil, x, y, 2.4, 1.2).tone(i % 2 ? 0.75 : 0.1).bare();
  }
  f.limb(kNightGrass, -6, kGround + 3, kWide + 6, kGround + 3, 3);
  for (int i = 0; i < 64; ++i)
    f.limb(kNightGrass, i * 6 + 2, kGround + 4, i * 6 + 2.6, kGround + 7 + i * 5 % 3, 1.9, 0.8)
        .soft();
  return f;
}

Figure hero(Style, int knocked) {
  return wanderer(kPelto, kBig, knocked ? kDead.poses[0] : kIdle.poses[0])
      .move(16 - kHeroMiddle, 0);
}

// It spins: the dark openings pass by, a quarter of a turn each frame.
Figure shell(Style, int frame) {
  Figure f;
  f.ellipse(kBone, 10, 12, 8.6, 2.8);
  f.ellipse(kShell, 10, 8.4, 8.4, 6.6);
  f.limb(kBone, 2.6, 12, 17.4, 12, 1.2).soft();
  constexpr double kTurnWidth = 16;
  for (int plate = 0; plate < 2; ++plate) {
    double x = std::fmod(frame * kTurnWidth / 4 + plate * kTurnWidth / 2, kTurnWidth) - 8;
    double flat = std::sqrt(1 - x * x / 81);
    f.ellipse(kShell, 10 + x * 0.75, 7.2, 2.6 * flat, 2.8).tone(0.15).bare();
  }
  return f;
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
             {.width = 20, .height = 16, .xorigin = 10, .yorigin = 16, .frames = 4}, shell),
    in_style(KAVRA, "spr_intro_date", {.width = 14, .height = 14, .yorigin = 4}, calendar),
};

}  // namespace
}  // namespace art

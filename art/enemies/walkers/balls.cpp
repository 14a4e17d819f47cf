#include "art/enemies/walkers/balls.h"

#include <cmath>
#include <numbers>

#include "art/picture.h"

// Balls that roll: sea urchins of iron, and heads of snowmen. Each has a small and a big form.
namespace art {
namespace {

constexpr Material kSnow{{0x242868, 0x4c60b4, 0x94acec, 0xe8f2ff, 0xffffff}};
constexpr Material kCarrot{{0x6c2010, 0xac3c14, 0xf0701c, 0xffa448, 0xffdc90}};

}  // namespace

// --- Urchins ---------------------------------------------------------------------------------

Figure urchin(const Material& iron) {
  Figure f;
  for (int i = 0; i < 6; ++i) {  // they bend back: it rolls to the right
    Figure spike;
    f.add(spike.polygon(iron, {{5.6, 5}, {5, 0.9}, {10, 4.2}}, 0.1).turn(i * 60, 8, 8));
  }
  return f.circle(iron, 8, 8, 4.2)
      .curve(kWhite, {5.6, 8.4}, {6, 5.8}, {8.6, 5.6}, 0.6)
      .bare()
      .tone(1);
}

namespace {

// Riveted together from plates.
Figure great_urchin(const Material& iron) {
  constexpr int kSpikes = 8;
  Figure f;
  for (int i = 0; i < kSpikes; ++i) {
    Figure spike;
    f.add(spike.polygon(iron, {{11.4, 9}, {10, 2.4}, {19.6, 7.6}}, 0.2)
              .turn(i * 360.0 / kSpikes, 16, 16));
  }
  f.circle(iron, 16, 16, 10);
  f.curve(kDark, {7, 12}, {16, 19}, {25, 12}, 0.5).bare().tone(0.5);
  f.curve(kDark, {16, 16}, {15, 21}, {16, 25}, 0.5).bare().tone(0.5);
  for (Point rivet : {Point{9.6, 15.6}, {22.4, 15.6}, {13, 20.6}, {19, 20.6}})
    f.circle(kCoin, rivet.x, rivet.y, 0.9).bare();
  return f.dot(kWhite, 4, 11, 9, 4).dot(kWhite, 4, 10, 10, 2);
}

// A plate of its shell, with what is left of a spike.
Figure piece(const Material& iron, int look) {
  Figure f;
  if (look % 2 == 0) f.polygon(iron, {{8.6, 7}, {13.4, 5}, {10.4, 10}}, 0.2);
  f.polygon(iron, {{4.4, 6}, {9, 4.4}, {10.6, 9}, {7, 11.4}}, 0.5).bulge(1.6);
  if (look >= 2) f.dot(kCoin, 3, 6, 7, 2);
  return f.turn(90 * look, 8, 8);
}

}  // namespace

// --- Snow ------------------------------------------------------------------------------------

// A snowman's head that has rolled off: coals and a long carrot show it before clouds and snow. It
// laughs, for it hurts nobody.
Figure snow(double middle, double radius) {
  const double size = radius / 6.4;
  auto at = [&](double away) { return middle + away * size; };
  Figure f;
  f.circle(kSnow, middle, middle, radius).bulge(0.4 * radius);
  auto coal = [&](double x, double y, double wide) {
    f.dot(kDark, 0, std::round(at(x)), std::round(at(y)), std::round(wide * size),
          std::round(wide * size));
  };
  for (double x : {-4.0, 0.0}) coal(x, -4, 2);
  for (Point tooth : {Point{-4, 1}, {-3, 3}, {-1, 4}, {1, 3}}) coal(tooth.x, tooth.y, 1);
  return f.limb(kCarrot, at(-0.4), at(0.4), at(5), at(1.2), 1.3 * size, 0.3 * size);
}

namespace {

constexpr int kBurst = 6;
// Clods and flakes fly apart.
Figure burst(Style, int frame) {
  constexpr int kClods = 7;
  const double old = (frame + 0.5) / kBurst;
  Figure f;
  for (int i = 0; i < kClods; ++i) {
    const double angle = 2 * std::numbers::pi * (i + 0.3) / kClods;
    const double reach = (i % 2 ? 13 : 9) * std::sqrt(old);
    f.circle(kSnow, 16 + reach * std::cos(angle), 16 - reach * std::sin(angle) + 4 * old * old,
             (i % 2 ? 2.2 : 4) * (1.05 - old));
  }
  for (int i = 0; i < kClods && frame > 1; ++i) {
    const double angle = 2 * std::numbers::pi * i / kClods;
    f.dot(kWhite, 4, std::round(16 + 12 * old * std::cos(angle)),
          std::round(16 - 12 * old * std::sin(angle)));
  }
  return f.ghostly(1 - 0.5 * old);
}

// --- Looks -----------------------------------------------------------------------------------

enum { DAY_LOOK, DARK_LOOK, OF_SNOW, kLooks };

Figure small(Style, int look) {
  return look == OF_SNOW ? snow(8, 6.4) : urchin(look == DAY_LOOK ? kUrchin : kMoonUrchin);
}
Figure big(Style, int look) {
  return look == OF_SNOW ? snow(16, 14) : great_urchin(look == DAY_LOOK ? kUrchin : kMoonUrchin);
}
Drawing always(const Drawing& drawing, int look) {
  return [=](Style style, int) { return drawing(style, look); };
}
Drawing pieces(const Material& iron) {
  return [&iron](Style, int look) { return piece(iron, look); };
}

// The big one in the editor.
const std::vector<Style> kPlaced = {ORVO, ORVO, TESK, TESK,  PELK, KAVRA,
                                    ORVO, TESK, PELK, KAVRA, PELK, KAVRA};
constexpr int kPlacedLooks[] = {DAY_LOOK, DARK_LOOK, DAY_LOOK, DARK_LOOK, DAY_LOOK,  DAY_LOOK,
                                OF_SNOW,  OF_SNOW,   OF_SNOW,  OF_SNOW,   DARK_LOOK, DARK_LOOK};
Figure placed(Style style, int frame) { return big(style, kPlacedLooks[frame]); }

constexpr Frame kBall{.width = 16, .height = 16, .xorigin = 8, .box = {2, 2, 13, 15}};
constexpr Frame kTurning{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kLooks, .box = {2, 2, 13, 15}};
constexpr Frame kBig{.width = 32,
                     .height = 32,
                     .xorigin = 16,
                     .yorigin = 16,
                     .frames = kLooks,
                     .box = {3, 3, 28, 31}};
constexpr Frame kPiece{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 4};
constexpr Frame kCloud{.width = 32, .height = 32, .xorigin = 16, .yorigin = 8, .frames = kBurst};

const Pictures pictures = {
    as(Role::danger, in_all_styles("spike_ball", kTurning, small)),
    as(Role::danger, in_all_styles("spike_ball_b", kBig, big)),
    as(Role::danger, in_all_styles("spike_ball_part", kPiece, pieces(kUrchin))),
    as(Role::danger, in_styles({ORVO, TESK}, "spike_ball_part_night", kPiece, pieces(kMoonUrchin))),
    as(Role::danger, placeholder("spr_spike_ball_res", kBall, always(small, DAY_LOOK))),
    as(Role::danger, placeholder("spr_spike_ball_night_res", kBall, always(small, DARK_LOOK))),
    as(Role::danger,
       mixed_sheet("spr_spike_ball_b_res",
                   {.width = 32, .height = 32, .frames = static_cast<int>(kPlaced.size())}, kPlaced,
                   placed)),
    as(Role::danger, with_placeholder("snow_ball", kBall, always(small, OF_SNOW))),
    as(Role::plain, in_styles({TESK, PELK, KAVRA}, "snow_ball_effect", kCloud, burst)),
};

}  // namespace
}  // namespace art

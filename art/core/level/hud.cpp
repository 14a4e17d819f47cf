#include <algorithm>
#include <string>

#include "art/hero/wanderer.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// The display's pictures. Numbers stand right beside the icons, which therefore start in the
// frame's top left corner in every style.
namespace art {
namespace {

// clang-format off
constexpr Material kPinkCoin {{0x6e1747, 0xb02a70, 0xee5aa0, 0xff9ccb, 0xffe0f0}};
constexpr Material kSocket   {{0x1a1830, 0x2c2a48, 0x423f64, 0x5a577e, 0x7a78a0}};
constexpr Material kHollow   {{0x34325a, 0x64628c, 0x9896bc, 0xb8b6d6, 0xdcdcf0}};
constexpr Material kFelt    {{0x1c2c50, 0x2c4878, 0x3c64a0, 0x5484c0, 0x80b0dc}};
constexpr Material kWater    {{0x12407e, 0x1f66b8, 0x3a98e6, 0x7cc8fa, 0xd8f4ff}};
// clang-format on

void times_sign(Figure& f, double x, double y) {
  const char* sign[] = {"#...#", "##.##", ".###.", "##.##", "#...#"};
  for (Point by : {Point{0, 1}, {1, 0}})
    for (int row = 0; row < 5; ++row) f.dots(kDark, "#", x + by.x, y + row + by.y, {sign[row]});
  for (int row = 0; row < 5; ++row) f.dots(kWhite, "    #", x, y + row, {sign[row]});
}

Figure coin(Style style, int) {
  Figure f;
  if (style == KAVRA) {
    f.ellipse(kCoin, 6.5, 7.5, 4.8, 6).bulge(2);
    f.add(star(kCoin, 6.5, 7.5, 3.9, 0.85).tone(0.2).bare());
    for (double side : {-1.0, 1.0}) f.limb(kWhite, 17 - 2 * side, 6, 17 + 2 * side, 10, 0.8);
  } else {
    f.ellipse(kCoin, 4.5, 4.5, 3, 3.5).bulge(1.4);
    f.dot(kCoin, 1, 4, 3, 1, 3).dot(kCoin, 1, 3, 4, 3);
    times_sign(f, 10, 2);
  }
  return f;
}

Figure clock(Style style, int) {
  const double r = style == KAVRA ? 4.6 : 3.4, middle = r + 1.1;
  Figure f;
  f.circle(kRedShell, middle, middle, r).bulge(1);
  f.circle(kWhite, middle, middle, r - 1.2).tone(1).bare();
  if (style == KAVRA) {
    f.limb(kDark, middle, middle, middle, middle - 2.2, 0.5).tone(0).bare();
    f.limb(kDark, middle, middle, middle + 1.6, middle + 0.8, 0.5).tone(0).bare();
  } else {
    f.dot(kDark, 0, 4, 2, 1, 3).dot(kDark, 0, 5, 4, 1, 1);
  }
  return f;
}

Figure lives(Style, int character) {
  const Character* heroes[] = {&kPelto, &kBrask, &kQuib, &kLirra};
  const Character& hero = *heroes[character];
  Figure f = portrait(hero, {10, 9});
  f.limb(hero.scarf, 7, 14.6, 13, 14.6, 1.2);
  times_sign(f, 17, 7);
  return f;
}

// Three leaves that turn green, one for each life earned. They begin behind the condition.
Figure lives_earned(Style, int earned) {
  Figure f;
  for (int i = 0; i < 3; ++i) {
    const Material& leaf = i < earned ? kGrass : kSocket;
    const double x = 12 + i * 11;
    f.ellipse(leaf, x - 1.6, 5, 1.9, 2.9, 35).ellipse(leaf, x + 1.6, 5, 1.9, 2.9, -35);
    f.limb(leaf, x, 6, x, 8.6, 0.8).soft();
  }
  return f;
}

// It has to fit between the lives and those earned.
Figure condition(Style, int which) {
  Figure f;
  f.circle(kWhite, 9, 8, 6.2).tone(0.85);
  if (which == 0)  // unhurt
    f.dots(kRedShell, " abc", 5.5, 5,
           {".bb.bb.", "bcbbbbb", "bbbbbbb", ".bbbbb.", "..bbb..", "...a..."});
  if (which == 1) {  // off the ground
    f.dots(kRedShell, " abc", 5.5, 3,
           {"...b...", "..bbb..", ".bbbbb.", "bb.b.bb", "...b...", "...b..."});
    f.dots(kLeaf, " ab", 5.5, 11, {"bbbbbbb"});
  }
  if (which == 2)  // in the water
    f.dots(kWater, " abcd", 6, 4,
           {"...b..", "..bb..", "..bbb.", ".bcbbb", ".bcbbb", ".bbbba", "..baa."});
  if (which == 3) {  // no coins
    f.ellipse(kCoin, 9, 8, 3, 3.8).bulge(1.4);
    f.limb(kRedShell, 5.5, 11.5, 12.5, 4.5, 0.9);
  }
  return f;
}

// A needle sews its way along a band of felt, stitch by stitch; then the button at the end flashes.
Figure run_meter(Style, int speed) {
  constexpr int kFull = 6;
  constexpr double kStitch = 6;
  const Material& thread = speed > kFull ? kCoin : kRedShell;
  const int sewn = std::min(speed, kFull);
  Figure f;
  f.box(kFelt, 1, 1.6, 43, 5.8, 2.4).bulge(1);
  for (int i = 0; i < kFull; ++i) {
    const double x = 4 + i * kStitch;
    if (i < sewn)
      f.dot(thread, 3, x, 3, 4, 2).dot(thread, 1, x, 5, 4, 1);
    else
      f.dot(kWhite, 3, x + 1, 4, 2, 1);
  }
  if (sewn < kFull) {
    const double eye = 4 + sewn * kStitch;
    f.dot(kWhite, 4, eye, 3, 3, 3).dot(kDark, 0, eye + 1, 4).dot(kWhite, 4, eye + 3, 4, 5);
    f.dot(kFelt, 0, eye + 3, 5, 4);  // its shadow
  }
  const Material& button = speed > kFull ? kCoin : speed == kFull ? kWhite : kHollow;
  f.circle(button, 49.5, 4.5, 3.6).bulge(1);
  for (int hole : {48, 50}) f.dot(kDark, 0, hole, 3).dot(kDark, 0, hole, 5);
  return f;
}

Drawing pink_coins(int total) {
  return [total](Style, int found) {
    Figure f;
    for (int i = 0; i < total; ++i)
      f.ellipse(i < found ? kPinkCoin : kSocket, 6 + i * 12, 6.5, 4, 5).bulge(1.6);
    return f;
  };
}

Entries pink_coin_counters() {
  Entries all;
  for (int total = 1; total <= 10; ++total)
    all.push_back(in_style(PELK, "spr_pink_coins" + std::to_string(total),
                           {.width = total * 12 + 1, .height = 13, .frames = total + 1},
                           pink_coins(total))[0]);
  return all;
}

const Pictures pictures = {
    one_sheet("spr_coinhud", {.width = 21, .height = 15}, coin),
    one_sheet("spr_timehud", {.width = 12, .height = 12}, clock),
    in_style(PELK, "spr_player_lives", {.width = 24, .height = 17, .frames = 4}, lives),
    in_style(PELK, "spr_cont_lives", {.width = 40, .height = 11, .frames = 4}, lives_earned),
    in_style(PELK, "spr_cond_hud", {.width = 17, .height = 16, .frames = 4}, condition),
    in_style(TESK, "spr_pmeter", {.width = 56, .height = 10, .frames = 8}, run_meter),
    pink_coin_counters(),
};

}  // namespace
}  // namespace art

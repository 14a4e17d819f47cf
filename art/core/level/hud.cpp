#include <algorithm>
#include <string>

#include "art/hero/wanderer.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"
#include "art/shared.h"
#include "art/ui/number_plates.h"

// The display's pictures. Numbers stand right beside the icons, which therefore start in the
// frame's top left corner in every style.
namespace art {
namespace {

// clang-format off
constexpr Material kPinkCoin {{0x6e1747, 0xb02a70, 0xee5aa0, 0xff9ccb, 0xffe0f0}};
constexpr Material kSocket   {{0x1a1830, 0x2c2a48, 0x423f64, 0x5a577e, 0x7a78a0}};
constexpr Material kHollow   {{0x34325a, 0x64628c, 0x9896bc, 0xb8b6d6, 0xdcdcf0}};
constexpr Material kWater    {{0x12407e, 0x1f66b8, 0x3a98e6, 0x7cc8fa, 0xd8f4ff}};
// clang-format on

void times_sign(Figure& f, double x, double y, const Material& ink, int tone) {
  const std::string key = std::string(static_cast<std::size_t>(tone), ' ') + '#';
  f.dots(ink, key.c_str(), x, y, {"#...#", "##.##", ".###.", "##.##", "#...#"});
}
void times_sign(Figure& f, double x, double y) {
  for (Point by : {Point{0, 1}, {1, 0}}) times_sign(f, x + by.x, y + by.y, kDark, 0);
  times_sign(f, x, y, kWhite, 4);
}

Figure coin(Style style, int) {
  Figure f;
  if (style == KAVRA) {
    f.ellipse(kCoin, 6.5, 7.5, 4.8, 6).bulge(2);
    f.add(star(kCoin, 6.5, 7.5, 3.9, 0.85).tone(0.2).bare());
    for (double side : {-1.0, 1.0}) f.limb(kWhite, 17 - 2 * side, 6, 17 + 2 * side, 10, 0.8);
    return f;
  }
  constexpr int kSign = 9, kNumbers = 17;  // where the plate begins, and where the numbers'
  if (style == TESK) f.add(type_plate(kSign, kNumbers - kSign));
  if (style == PELK) f.add(ribbon(kSign, kNumbers - kSign));
  f.ellipse(kCoin, 4.5, 4.5, 3, 3.5).bulge(1.4);
  if (style == ORVO) f.dot(kCoin, 1, 4, 3, 1, 3).dot(kCoin, 1, 3, 4, 3);
  if (style == TESK) f.dot(kCoin, 0, 3, 3, 3, 3);
  if (style == PELK)
    for (int hole : {3, 5}) f.dot(kCoin, 0, hole, 3).dot(kCoin, 0, hole, 5);
  if (style == ORVO) times_sign(f, 10, 2, kPaperNumbers, 1);
  if (style == TESK) times_sign(f, 10, 2, kTypeInk, 0);
  if (style == PELK) times_sign(f, 10, 2, kStitches, 3);
  return f;
}

// A paper clock, an hourglass, an embroidered watch.
Figure clock(Style style, int) {
  Figure f;
  if (style == TESK)
    return type_plate(0, 9).dots(
        kTypeInk, "#", 1, 1,
        {"#######", ".#...#.", ".##.##.", "..###..", "..#.#..", ".#.#.#.", "#######"});
  if (style == PELK)
    return ribbon(0, 9).dots(
        kStitches, "..#o", 1, 1,
        {"..ooo..", ".#.o.#.", "#..o..#", "#..oo.#", "#.....#", ".#...#.", "..###.."});
  if (style == ORVO)
    return f.dots(kPaperNumbers, " #", 1, 1,
                  {"..###..", ".#...#.", "#..#..#", "#..##.#", "#.....#", ".#...#.", "..###.."});
  constexpr double r = 4.6, middle = r + 1.1;
  f.circle(kRedShell, middle, middle, r).bulge(1);
  f.circle(kWhite, middle, middle, r - 1.2).tone(1).bare();
  f.limb(kDark, middle, middle, middle, middle - 2.2, 0.5).tone(0).bare();
  return f.limb(kDark, middle, middle, middle + 1.6, middle + 0.8, 0.5).tone(0).bare();
}

Figure lives(Style style, int character) {
  const Character* heroes[] = {&kPelto, &kBrask, &kQuib, &kLirra};
  const Character& hero = *heroes[character];
  Figure f = portrait(hero, {10, 9}, style);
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

// A roller inks its way along a strip of paper; then the seal at the end flashes.
Figure run_meter(Style, int speed) {
  constexpr int kFull = 6, kLength = 42, kStep = 6;
  static constexpr std::initializer_list<const char*> kRoller = {".....", "#####", "#ooo#", "#ooo#",
                                                                 "#ooo#", "#####", "..#.."};
  const Material& ink = speed > kFull ? kRedShell : kTypeInk;
  const int inked = std::min(speed, kFull) * kStep;
  Figure f;
  f.dot(kTypeInk, 0, 0, 1, kLength + 2, 8).dot(kTypeInk, 4, 1, 2, kLength, 6);
  f.dot(ink, speed > kFull ? 2 : 1, 1, 3, inked + (speed < kFull ? 0 : kLength - inked), 4);
  if (speed < kFull) {
    f.dots(kTypeInk, "# o", 1 + inked, 1, kRoller);
  }
  const Material& seal = speed > kFull ? kCoin : speed == kFull ? kWhite : kHollow;
  f.circle(seal, 49.5, 4.8, 3.6).bulge(1);
  return f.dot(kTypeInk, 0, 49, 3, 1, 3).dot(kTypeInk, 0, 48, 4, 3);
}

// A page of an album: pale prints show where a stamp belongs, and those that he has stick there.
Drawing pink_coins(int total) {
  return [total](Style, int found) {
    constexpr int kPlace = 12;
    const Material pale = mixed(kPinkCoin, kBone.tones[4], 0.4);
    Figure f;
    f.dot(kDark, 0, 0, 0, total * kPlace + 1, 13).dot(kBone, 4, 1, 1, total * kPlace - 1, 11);
    for (int i = 0; i < total; ++i)
      f.dots(
          i < found ? kPinkCoin : pale, i < found ? "k #o" : "  k#o", i * kPlace + 3, 3,
          {"#######", "#okkko#", "#okoko#", "#okkko#", "#ookoo#", "#ookko#", "#ookoo#", "#######"});
    return f;
  };
}

Entries pink_coin_counters() {
  Entries all;
  for (int total = 1; total <= 10; ++total)
    all += shared("spr_pink_coins" + std::to_string(total),
                  {.width = total * 12 + 1, .height = 13, .frames = total + 1}, pink_coins(total));
  return all;
}

const Pictures pictures = {
    one_sheet("spr_coinhud", {.width = 21, .height = 15}, coin),
    one_sheet("spr_timehud", {.width = 12, .height = 12}, clock),
    shared("spr_player_lives", {.width = 24, .height = 17, .frames = 4}, lives),
    shared("spr_cont_lives", {.width = 40, .height = 11, .frames = 4}, lives_earned),
    in_style(PELK, "spr_cond_hud", {.width = 17, .height = 16, .frames = 4}, condition),
    in_style(TESK, "spr_pmeter", {.width = 56, .height = 10, .frames = 8}, run_meter),
    pink_coin_counters(),
};

}  // namespace
}  // namespace art

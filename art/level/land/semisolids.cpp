#include <array>
#include <cmath>
#include <numbers>

#include "art/level/land/covers.h"

// Platforms that one can jump through: a beam to stand on with an embroidered cloth hanging from
// it, in three colours for each theme. Frames as level/land/sizable.cpp puts them together: three
// of the top, twice three of the body, three of the bottom; left, middle and right.
namespace art {
namespace {

// A stitched figure; the body changes between two of them.
using Stitches = std::array<const char*, 10>;

// clang-format off
constexpr Stitches
    kLeafStitch  {"......aa..", "....aaaa..", "...aabaaa.", "..aabaaaa.", "..abaaaa..", ".ababaaa..", ".aab.aa...", "..b.......", ".b........", ".........."},
    kSunStitch   {"....a.....", ".a..a..a..", "..abbba...", "..bbbbb...", "aabbbbbaa.", "..bbbbb...", "..abbba...", ".a..a..a..", "....a.....", ".........."},
    kGemStitch   {"....aa....", "...abba...", "..abbbba..", ".abbaabba.", "abba..abba", "abba..abba", ".abbaabba.", "..abbbba..", "...abba...", "....aa...."},
    kCrossStitch {"...a..a...", "...abba...", "a...bb...a", ".bb.bb.bb.", "..bbbbbb..", "..bbbbbb..", ".bb.bb.bb.", "a...bb...a", "...abba...", "...a..a..."},
    kTowerStitch {".a.aa.a...", ".aaaaaa...", "..abba....", "..abba....", "..aaaa....", "..abba....", "..abba....", ".aaaaaa...", ".aa..aa...", ".........."},
    kWaveStitch  {"..........", ".aa....aa.", "a..a..a..a", "....aa....", "..........", ".bb....bb.", "b..b..b..b", "....bb....", "..........", ".........."},
    kFishStitch  {"..........", "...aaa...a", "..aaaaa.aa", ".abaaaaaa.", ".aaaabaaa.", "..aaaaa.aa", "...aaa...a", "..........", "..........", ".........."},
    kMoonStitch  {"...aaa....", "..aab.....", ".aab....b.", ".aa.......", ".aa....b..", ".aab......", "..aab...a.", "...aaaaa..", "....aaa...", ".........."},
    kEyeStitch   {"..........", "..........", "...aaaa...", ".aab..baa.", "aab.bb.baa", "aab.bb.baa", ".aab..baa.", "...aaaa...", "..........", ".........."},
    kWheelStitch {"...aaaa...", ".aa.bb.aa.", ".ab.bb.ba.", "a..bbbb..a", "abbb..bbba", "abbb..bbba", "a..bbbb..a", ".ab.bb.ba.", ".aa.bb.aa.", "...aaaa..."},
    kRopeStitch  {"....aa....", "...a..a...", "...a..a...", "..b.aa.b..", "....aa....", "a...aa...a", "aa..aa..aa", ".aa.aa.aa.", "..aaaaaa..", "....aa...."},
    kStarStitch  {"....a.....", "....a.....", "...aba....", "aaabbbaaa.", ".abbbbba..", "..abbba...", "..abbba...", ".abaaaba..", ".aa...aa..", ".........."},
    kFlakeStitch {"....aa....", ".a..aa..a.", "..b.aa.b..", "...baab...", "aaaabbaaaa", "aaaabbaaaa", "...baab...", "..b.aa.b..", ".a..aa..a.", "....aa...."},
    kPineStitch  {"....aa....", "...aaaa...", "..aabbaa..", "....aa....", "...aaaa...", "..aabbaa..", ".aaaaaaaa.", "....bb....", "....bb....", ".........."},
    kStepStitch  {"....aa....", "...abba...", "..ab..ba..", ".ab.aa.ba.", "ab.aaaa.ba", "ab.aaaa.ba", ".ab.aa.ba.", "..ab..ba..", "...abba...", "....aa...."},
    kCactusStitch{"....aa....", "....aa..a.", ".a..aa..a.", ".a..aaaaa.", ".aaaaa....", "....aa....", "....aa....", "...bbbb...", "..bbbbbb..", ".........."},
    kAcornStitch {"....a.....", "..bbbbb...", ".bbbbbbb..", ".bbbbbbb..", "..aaaaa...", "..aaaaa...", "..aaaaa...", "...aaa....", "....a.....", ".........."},
    kShellStitch {"..........", "...aaaa...", "..abaaba..", ".ababbaba.", ".ababbaba.", ".ababbaba.", "..abbbba..", "...aaaa...", "..aa..aa..", ".........."};
// clang-format on

struct Cloth {
  const char* theme;
  const Material* beam;
  const Material* thread;
  Stitches one, other;
  std::uint32_t colours[3];
  std::vector<Style> nights;
  bool snow = false;
};

const Cloth kCloths[] = {
    {"ground", &kWood, &kWhite, kLeafStitch, kSunStitch, {0xc84a62, 0x3a9ab8, 0xe2a83c}, {KAVRA}},
    {"underground", &kStone, &kGold, kGemStitch, kCrossStitch, {0x9a4ab0, 0x2a9a90, 0xc0663c}, {}},
    {"castle", &kIron, &kGold, kTowerStitch, kCrossStitch, {0xb8343c, 0x3c5cb0, 0x5a8a44}, {}},
    {"underwater",
     &kBone,
     &kWhite,
     kFishStitch,
     kWaveStitch,
     {0xe8786a, 0x2aa8a0, 0xf0b84a},
     {ORVO}},
    {"ghost", &kWood, &kBone, kMoonStitch, kEyeStitch, {0x6a8a5a, 0x8a5aa0, 0xa85a5a}, {}},
    {"airship",
     &kGold,
     &kWhite,
     kWheelStitch,
     kRopeStitch,
     {0xc8443c, 0x3a6ab0, 0x3c946a},
     {ORVO, KAVRA}},
    {"sky", &kGold, &kWhite, kStarStitch, kSunStitch, {0xf0847c, 0x5a8ae8, 0xb07ae0}, {}},
    {"forest", &kWood, &kLeaf, kLeafStitch, kAcornStitch, {0xa8583a, 0x6a5aa8, 0xd09a3a}, {}},
    {"snow",
     &kWood,
     &kWhite,
     kFlakeStitch,
     kPineStitch,
     {0xc8404a, 0x3a70b8, 0x3a9070},
     {ORVO, TESK, PELK, KAVRA},
     true},
    {"desert", &kWood, &kBone, kStepStitch, kCactusStitch, {0xb83c3a, 0x2a8a94, 0x8a4a8a}, {KAVRA}},
    {"fall", &kWood, &kGold, kAcornStitch, kLeafStitch, {0xa83c34, 0x6a7a34, 0x7a4a80}, {KAVRA}},
    {"beach",
     &kBone,
     &kWhite,
     kShellStitch,
     kWaveStitch,
     {0xf07a5a, 0x2aa0c8, 0xf0b83c},
     {TESK, KAVRA}},
};

constexpr int kWide = 20;  // from a cell well into the next

Figure cell(const Cloth& cloth, int colour, int frame) {
  const int row = frame / 3, column = frame % 3;
  const bool left = column == 0, right = column == 2, top = row == 0, bottom = row == 3;
  const Material dye = dyed(cloth.colours[colour]);
  const double from = left ? 2 : -4, to = right ? 14 : kWide;
  const double hem = bottom ? 11 : kWide;

  Figure f;
  if (bottom)  // tassels
    for (int x = left ? 4 : 0; x <= (right ? 12 : 16); x += 4)
      f.limb(*cloth.thread, x, 11, x, 13.6, 0.9, 1.1);
  f.box(dye, from, top ? 4 : -4, to - from, hem - (top ? 4 : -4), 0.2).soft();
  f.texture([](double x, double) {
    return 0.53 + 0.15 * std::sin((x + 3) * 2 * std::numbers::pi / kCell);
  });
  const double first = from + 1, last = to - 1;  // of the hem
  if (left) f.dot(*cloth.thread, 2, first, -4, 1, bottom ? 14 : 24);
  if (right) f.dot(*cloth.thread, 2, last - 1, -4, 1, bottom ? 14 : 24);
  if (bottom) f.dot(*cloth.thread, 2, first, 9, last - first);
  if (row == 1 || row == 2)
    for (int y = 0; y < 10; ++y)
      f.dots(dye, "   ab", 3 + left - right, 3 + y, {(row == 1 ? cloth.one : cloth.other)[y]});
  if (top) {
    f.box(*cloth.beam, left ? 1 : -4, 1, (right ? 15 : kWide) - (left ? 1 : -4), 5, 1);
    if (left) f.dot(*cloth.beam, 0, 4, 2, 1, 4);
    if (right) f.dot(*cloth.beam, 0, 11, 2, 1, 4);
    if (cloth.snow) snow(f, {0, 0, left, right});
  }
  return f.runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 12};

Entries strips() {
  Entries all;
  for (const Cloth& cloth : kCloths) {
    for (int colour = 0; colour < 3; ++colour) {
      const std::string name = "semisolid" + std::to_string(colour + 1) + "_" + cloth.theme;
      auto day = [&cloth, colour](Style, int frame) { return cell(cloth, colour, frame); };
      all += in_all_styles(name, kStrip, day);
      all += in_styles(cloth.nights, name + "_night", kStrip, by_night(day));
    }
  }
  return all;
}

const Pictures pictures = {strips()};

}  // namespace
}  // namespace art

#include <algorithm>
#include <cmath>

#include "art/level/land/covers.h"

// Platforms on a stalk, in three colours: paper parasols on drinking straws, tables turned from
// wood, cushions on spools and mushrooms. Frames as level/land/sizable.cpp puts them together: the
// cap's left end, middle and right end; the stalk under the cap, one cell wide and in two halves;
// the same for the rest of the stalk.
namespace art {
namespace {

// Marks on each cell of the cap. They keep away from its borders, where the cap may end.
void glow(Figure& f, const Material& cap, double x) {
  f.circle(cap, x + 5, 6, 1.7).soft().tone(0.95).circle(cap, x + 11.5, 8.2, 1.3).soft().tone(0.95);
}
void studs(Figure& f, const Material&, double x) {
  f.circle(kGold, x + 4.5, 7, 1.6).circle(kGold, x + 11.5, 7, 1.6);
}
void stripes(Figure& f, const Material&, double x) {
  f.limb(kWhite, x + 6, 3, x + 5, 11.4, 1.7).soft();
}
void pores(Figure& f, const Material& cap, double x) {
  for (int i = 0; i < 3; ++i)
    f.ellipse(cap, x + 4 + 4 * i, i % 2 ? 8.6 : 6, 1.3, 1.7).soft().tone(i % 2 ? 0.25 : 0.95);
}

struct Kind {
  const char* theme;
  void (*marks)(Figure& f, const Material& cap, double x);  // on each cell of the cap; none: snow
  const Material* stalk;
  std::uint32_t colours[3];
  std::vector<Style> styles, nights;
};

const Kind kKinds[] = {
    {"ground", glow, &kSand, {0x6a78d0, 0x3aa84a, 0xd8c060}, {ORVO, TESK, PELK, KAVRA}, {KAVRA}},
    {"underground", glow, &kBlueScale, {0x8a4ad0, 0x1ab0a0, 0x9a78d8}, {ORVO, TESK, KAVRA}, {}},
    {"castle", studs, &kStone, {0x7a5aa0, 0x3a58a8, 0x4a7a4a}, {TESK, KAVRA}, {}},
    {"underwater",
     pores,
     &kBone,
     {0xb880d0, 0x30b8a8, 0xd8c878},
     {ORVO, TESK, PELK, KAVRA},
     {KAVRA}},
    {"ghost", glow, &kBone, {0x7a9a6a, 0x8a68b0, 0x7a88b0}, {KAVRA}, {}},
    {"airship",
     stripes,
     &kWood,
     {0x8a84b8, 0x3a70b8, 0x3a9a68},
     {ORVO, TESK, PELK, KAVRA},
     {KAVRA}},
    {"snow",
     nullptr,
     &kSand,
     {0x8878d0, 0x3a78c0, 0x3a9878},
     {ORVO, TESK, PELK, KAVRA},
     {ORVO, TESK, PELK, KAVRA}},
    {"desert", glow, &kSand, {0xa880b0, 0x3a9080, 0xd0b870}, {KAVRA}, {}},
};

enum Piece {
  CAP = 0,
  NARROW_TOP = 3,
  LEFT_TOP = 4,
  RIGHT_TOP = 5,
  NARROW = 6,
  LEFT = 7,
  RIGHT = 8
};
constexpr double kStalk = 4.2;  // half as wide as a narrow one
constexpr int kFar = 40;        // its ends do not show

constexpr Material kPaper{{0x1c2450, 0xb89c68, 0xe8d4a0, 0xf8ecc8, 0xfffae8}};

// Stripes of two tones, half a cell each.
double striped(double x, double) { return std::remainder(x, kCell) < 0 ? 0.75 : 0.5; }
double spiral(double x, double y) { return std::remainder(x + y, 8) < 0 ? 1 : 0.5; }
double wound(double x, double y) { return std::remainder(y + x / 4, 4) < -0.6 ? 0.25 : 0.5; }
double turned(double x, double) {  // smooth: rings would be taken for a ladder's rungs
  return std::remainder(x, 8) > 1 ? 0.25 : 0.5;
}

Figure cap(Style style, const Kind& kind, const Material& colour, bool left, bool right) {
  const double from = left ? 1 : -8, to = right ? 15 : kCell + 8;
  Figure f;
  switch (style) {
    case ORVO:
      for (double x = left ? 4.5 : -4; x < to; x += 8)
        f.circle(colour, std::min(x, to - 3.5), 11.6, 3.4).paint(striped).soft();
      f.box(colour, from, 1, to - from, 11, 1.4).paint(striped).soft();
      return f.dot(kWhite, 4, from + 1, 1, to - from - 2);
    case TESK:
      f.box(colour, from + 1, 4, to - from - 2, 11, 0).paint([](double x, double y) {
        return std::abs(std::remainder(x - y, 8)) < 1 ? 0 : 0.25;
      });
      return f.box(kPaper, from, 1, to - from, 3.4, 0.4).tone(0.75);
    case PELK:
      for (double x = left ? 4 : -4; x < to - 1; x += 8)
        f.limb(kGold, x, 10, x, 12.4, 1, 1.4).soft();
      f.limb(kGold, from + 2, 14, to - 2, 14, 1);  // it lies on a board
      f.limb(colour, from + 4.6, 6, to - 4.6, 6, 4.6);
      f.dot(kGold, 3, from + 1, 7, to - from - 2).dot(kGold, 1, from + 1, 8, to - from - 2);
      return f;
    case KAVRA:
      break;
  }
  f.limb(*kind.stalk, from + 6.8, 11.6, to - 6.8, 11.6, 3.6);
  for (int x = left ? 6 : 2; x < (right ? 12 : 16); x += 4) f.dot(*kind.stalk, 1, x, 12, 1, 2);
  f.box(colour, from, 1, to - from, 11, 3).bulge(2.6);  // flat: he stands on it and isn't thrown
  if (kind.marks != nullptr)
    for (int cell = left ? 0 : -1; cell <= (right ? 0 : 1); ++cell)
      kind.marks(f, colour, cell * kCell);
  else
    snow(f, {0, 0, left, right});
  return f;
}

Figure stalk(Style style, const Kind& kind, const Material& colour, int piece) {
  const bool wide = piece != NARROW_TOP && piece != NARROW;
  const bool right = piece == RIGHT_TOP || piece == RIGHT;
  const double middle = !wide ? 8 : right ? 0 : 16, half = wide ? 2 * kStalk : kStalk;
  Figure f;
  f.box(style == KAVRA  ? *kind.stalk
        : style == TESK ? kPaper
                        : colour,
        middle - half, -kFar, 2 * half, kCell + 2 * kFar, 0.2)
      .bulge(half);
  if (style == ORVO) f.paint(spiral);
  if (style == TESK) f.paint(turned);
  if (style == PELK) f.paint(wound);
  if (piece >= NARROW || style != KAVRA) return f;
  return f.limb(*kind.stalk, middle - half, 5, middle + half, 5, 2.2);  // a ring
}

Figure frame_of(Style style, const Kind& kind, int colour, int frame) {
  constexpr std::uint32_t kDusk = 0x8c5080;
  const Material dye = dyed(mixed(kind.colours[colour], kDusk, style == PELK ? 0.45 : 0));
  Figure f = frame < NARROW_TOP ? cap(style, kind, dye, frame == 0, frame == 2)
                                : stalk(style, kind, dye, frame);
  return f.runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 9};

Entries strips() {
  Entries all;
  for (const Kind& kind : kKinds) {
    for (int colour = 0; colour < 3; ++colour) {
      const std::string name = "mushroom" + std::to_string(colour + 1) + "_" + kind.theme;
      auto day = [&kind, colour](Style style, int frame) {
        return frame_of(style, kind, colour, frame);
      };
      all += in_styles(kind.styles, name, kStrip, day);
      all += in_styles(kind.nights, name + "_night", kStrip, by_night(day));
    }
  }
  return all;
}

const Pictures pictures = {strips()};

}  // namespace
}  // namespace art

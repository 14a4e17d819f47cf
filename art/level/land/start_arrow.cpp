#include "art/picture.h"
#include "art/shared.h"

// The signpost on a level's first ground, which shows the way. Its frame follows the theme.
namespace art {
namespace {

enum Cover { PLAIN, SNOWY };

// A paper flag on a straw, a printed board, an embroidered pennant, an enamel plate.
struct Sign {
  Material post, board, arrow;
};
constexpr Material kStraw{{0x3c68b0, 0x68a0e0, 0xf8f8ff, 0xffffff, 0xffffff}};
constexpr Material kFlag{{0x5c3080, 0x8850b8, 0xb880e8, 0xd8b0ff, 0xf4e4ff}};
constexpr Material kInked{{0x1c2450, 0x8c6838, 0xc09c58, 0xe0c484, 0xf8e8b8}};
constexpr Material kPrinted{{0x1c2450, 0xd8c088, 0xf0deac, 0xf8ecc8, 0xfffae8}};
constexpr Material kInk{{0x141a40, 0x1c2450, 0x1c2450, 0x2c3868, 0x50609c}};
constexpr Material kPennant{{0x4c1838, 0x7c2c50, 0xa44c6c, 0xcc7c8c, 0xf4c0b8}};
constexpr Material kOldGold{{0x6c4420, 0xa87430, 0xdca848, 0xf4d07c, 0xfff0bc}};
constexpr Material kBronze{{0x2c1c30, 0x503444, 0x80584c, 0xb88c60, 0xf0cc90}};
constexpr Material kEnamel{{0x103c54, 0x18647c, 0x2c94a4, 0x70ccc8, 0xd0fcec}};
constexpr Sign kSigns[] = {{kStraw, kFlag, kWhite},
                           {kInked, kPrinted, kInk},
                           {kOldGold, kPennant, kOldGold},
                           {kBronze, kEnamel, kCoin}};

// Their boards end in a point, in a straight edge, in two tips.
std::vector<Point> board(Style style, double x, double y, double width, double height) {
  const double middle = y + height / 2, point = height / 2;
  if (style == TESK) return {{x, y}, {x + width, y}, {x + width, y + height}, {x, y + height}};
  if (style == PELK)
    return {{x, y},
            {x + width, y},
            {x + width - point / 2, middle},
            {x + width, y + height},
            {x, y + height}};
  return {{x, y},
          {x + width - point, y},
          {x + width, middle},
          {x + width - point, y + height},
          {x, y + height}};
}

Figure post(Style style, bool snow) {
  const Sign& sign = kSigns[style];
  Figure f;
  f.limb(sign.post, 16, 16, 16, 47, 2.3, 2.6);
  f.polygon(sign.board, board(style, 3, 10, 26, 14), 0.8).bulge(2);
  f.polygon(sign.arrow,
            {{8, 15.4}, {15, 15.4}, {15, 12.8}, {21, 17}, {15, 21.2}, {15, 18.6}, {8, 18.6}}, 0.2);
  if (snow) {
    f.path(kCloud, {{3.4, 9.4}, {12, 8.4}, {22, 9.2}}, 1.8);
    f.ellipse(kCloud, 16, 46, 6, 1.8);
  } else {
    for (double x : {11.5, 20.0})
      f.curve(kLeaf, {x, 47}, {x, 43}, {x + (x < 16 ? -3 : 3), 41}, 0.8);
  }
  return f.runs_on();
}

Figure classic(Style style, int frame) { return post(style, frame == SNOWY); }
Figure modern(Style style, int frame) { return post(style, frame == 6 || frame == 7); }

// Where the view moves on by itself: it covers the usual one, and hurries.
Figure big(Style style, int frame) {
  const Sign& sign = kSigns[style];
  Figure f;
  f.limb(sign.post, 24, 20, 24, 63, 2.8, 3.2);
  f.polygon(sign.board, board(style, 4, 8, 41, 24), 1).bulge(2.5);
  for (double x : {8.0, 18.0, 28.0})
    f.polygon(sign.arrow,
              {{x, 13}, {x + 3.4, 13}, {x + 9, 20}, {x + 3.4, 27}, {x, 27}, {x + 5.6, 20}}, 0.3);
  if (frame == SNOWY) {
    f.path(kCloud, {{4.5, 7}, {18, 5.8}, {34, 6.8}}, 2.2);
    f.ellipse(kCloud, 24, 62, 8, 2);
  } else {
    for (double x : {18.0, 30.0}) f.curve(kLeaf, {x, 63}, {x, 58}, {x + (x < 24 ? -4 : 4), 55}, 1);
  }
  return f.runs_on();
}

constexpr Frame kSign{.width = 32, .height = 48, .frames = 2, .box = kNoBox};
constexpr Frame kBigSign{
    .width = 48, .height = 64, .xorigin = 24, .yorigin = 64, .frames = 2, .box = kNoBox};
constexpr Frame kModernSign{.width = 32, .height = 48, .frames = 10, .box = kNoBox};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_start_arrow", kSign, classic),
    in_style(TESK, "spr_TESK_start_arrow", kSign, classic),
    in_style(PELK, "spr_start_arrow", kSign, classic),
    in_style(KAVRA, "spr_KAVRA_start_arrow", kModernSign, modern),
    in_style(ORVO, "spr_ORVO_arrow_big", kBigSign, big),
    in_style(TESK, "spr_TESK_arrow_big", kBigSign, big),
    shared("spr_arrow_big", kBigSign, big),
};

}  // namespace
}  // namespace art

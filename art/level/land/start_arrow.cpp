#include "art/picture.h"

// The signpost on a level's first ground, which shows the way. Its frame follows the theme.
namespace art {
namespace {

enum Cover { PLAIN, SNOWY };

Figure post(bool snow) {
  Figure f;
  f.limb(kWood, 16, 16, 16, 47, 2.3, 2.6);
  f.polygon(kWood, {{3, 10}, {22, 10}, {29, 17}, {22, 24}, {3, 24}}, 0.8).bulge(2);
  f.polygon(kCoin, {{8, 15.4}, {15, 15.4}, {15, 12.8}, {21, 17}, {15, 21.2}, {15, 18.6}, {8, 18.6}},
            0.2);
  if (snow) {
    f.path(kCloud, {{3.4, 9.4}, {12, 8.4}, {22, 9.2}}, 1.8);
    f.ellipse(kCloud, 16, 46, 6, 1.8);
  } else {
    for (double x : {11.5, 20.0})
      f.curve(kLeaf, {x, 47}, {x, 43}, {x + (x < 16 ? -3 : 3), 41}, 0.8);
  }
  return f.runs_on();
}

Figure classic(Style, int frame) { return post(frame == SNOWY); }
Figure modern(Style, int frame) { return post(frame == 6 || frame == 7); }

// Where the view moves on by itself: it covers the usual one, and hurries.
Figure big(Style, int frame) {
  Figure f;
  f.limb(kWood, 24, 20, 24, 63, 2.8, 3.2);
  f.polygon(kWood, {{4, 8}, {34, 8}, {45, 20}, {34, 32}, {4, 32}}, 1).bulge(2.5);
  for (double x : {8.0, 18.0, 28.0})
    f.polygon(kCoin, {{x, 13}, {x + 3.4, 13}, {x + 9, 20}, {x + 3.4, 27}, {x, 27}, {x + 5.6, 20}},
              0.3);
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
    in_style(PELK, "spr_arrow_big", kBigSign, big),
};

}  // namespace
}  // namespace art

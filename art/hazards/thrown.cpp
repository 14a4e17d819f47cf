#include "art/hazards/thrown.h"

#include "art/picture.h"

// What is thrown at the hero: forks and seeds. They spin about their middle.
namespace art {

Figure mallet(double size) {
  constexpr Material kTooth = kWhite;
  Figure f;
  f.limb(kWood, 0, 3.4, 0, -4, 1);
  for (double side : {-1.0, 1.0})
    for (double y : {-6.6, -3.8})
      f.polygon(kTooth, {{3 * side, y - 1.3}, {6.2 * side, y}, {3 * side, y + 1.3}}, 0.1);
  return f.box(kRedShell, -3.6, -8, 7.2, 5.6, 0.5).bulge(1.4).scale(size, size, 0, 0);
}

Figure fork() {
  Figure f;
  f.box(kRedShell, -1, -3.4, 2, 4.4, 0.3).box(kSteel, -0.5, -5, 1, 2, 0).tone(0.75);
  f.box(kSteel, -2.5, -6, 5, 1, 0).tone(0.75).soft();
  for (double tine : {-2.5, 1.5}) f.box(kSteel, tine, -9, 1, 4, 0).tone(1).soft();
  return f;
}

namespace {

constexpr Frame kThrown = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {3, 3, 12, 12}};

Figure small_one(Style, int) { return fork().move(8.5, 12); }
Figure great_one(Style, int) { return fork().scale(1.5, 1.5, 0, 0).move(12, 18); }

// A sunflower seed. Where pictures don't turn, its frames do.
constexpr int kTurns = 8;
Figure seed(Style style, int frame) {
  Figure f;
  f.polygon(kBone,
            {{8, 2}, {10.4, 6.4}, {11.2, 10.6}, {9.4, 13.4}, {6.6, 13.4}, {4.8, 10.6}, {5.6, 6.4}},
            0.3)
      .tone(0.9);
  for (double side : {-1.0, 1.0})
    f.limb(kDark, 8 + 0.6 * side, 5, 8 + 1.8 * side, 11.6, 0.5, 0.7).tone(0.2).bare();
  return f.turn(style == KAVRA ? 0 : -360.0 / kTurns * frame, 8, 8);
}

const Pictures pictures = {
    in_styles({ORVO, PELK, KAVRA}, "hammer", kThrown, small_one),
    in_style(TESK, "spr_TESK_hammergrun_hammer", kThrown, small_one),  // the hero has one there
    in_style(KAVRA, "spr_KAVRA_hammer2",
             {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .box = {5, 5, 18, 18}},
             great_one),
    in_all_styles("wrench",
                  {.width = 16,
                   .height = 16,
                   .xorigin = 8,
                   .yorigin = 8,
                   .frames = kTurns,
                   .kavra_frames = 1,
                   .box = {3, 3, 12, 12}},
                  seed),
};

}  // namespace
}  // namespace art

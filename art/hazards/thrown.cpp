#include "art/picture.h"

// What is thrown at the hero: mallets and wrenches. They spin about their middle.
namespace art {
namespace {

// clang-format off
constexpr Material kSteel {{0x202840, 0x485878, 0x8498b8, 0xc0d0e0, 0xffffff}};
// clang-format on

constexpr Frame kThrown = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {3, 3, 12, 12}};

// A head of iron on both sides of a short handle, held by a red band.
Figure mallet(const Material& head, double size) {
  Figure f;
  f.limb(kWood, 8, 6, 8, 14, 1.1);
  f.box(head, 2, 1.8, 12, 5.6, 1).bulge(1.6);
  f.box(kRoseCloth, 6.8, 1.6, 2.4, 6, 0.2).soft();
  return f.dot(head, 4, 3, 3, 2, 1).scale(size, size, 8, 8);
}
Drawing mallet(const Material& head) {
  return [&head](Style, int) { return mallet(head, 1); };
}
// The heavy thrower's is all stone.
Figure great_mallet(Style, int) { return mallet(kStone, 1).scale(1.5, 1.5, 8, 8).move(4, 4); }

// Open jaws at one end, a ring at the other. Where pictures don't turn, its frames do.
constexpr int kTurns = 8;
Figure wrench(Style style, int frame) {
  Figure f;
  f.limb(kSteel, 8, 6.4, 8, 11, 1.3);
  for (double way : {-1.0, 1.0})
    f.limb(kSteel, 8, 6.4, 8 + 2.8 * way, 4.6, 1.3)
        .soft()
        .limb(kSteel, 8 + 2.8 * way, 4.6, 8 + 2.4 * way, 2, 1.2, 0.9)
        .soft();
  f.circle(kSteel, 8, 12, 2.6).soft().circle(kDark, 8, 12, 0.9).bare().tone(0.2);
  return f.turn(style == KAVRA ? 0 : -360.0 / kTurns * frame, 8, 8);
}

const Pictures pictures = {
    in_styles({ORVO, PELK, KAVRA}, "hammer", kThrown, mallet(kIron)),
    in_style(KAVRA, "spr_KAVRA_hammer2",
             {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .box = {5, 5, 18, 18}},
             great_mallet),
    in_all_styles("wrench",
                  {.width = 16,
                   .height = 16,
                   .xorigin = 8,
                   .yorigin = 8,
                   .frames = kTurns,
                   .kavra_frames = 1,
                   .box = {3, 3, 12, 12}},
                  wrench),
};

}  // namespace
}  // namespace art

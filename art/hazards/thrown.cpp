#include "art/picture.h"

// What is thrown at the hero: mallets and pins. They spin about their middle.
namespace art {
namespace {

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

// A pin with a glass head. Where pictures don't turn, its frames do.
constexpr int kTurns = 8;
Figure pin(Style style, int frame) {
  Figure f;
  f.limb(kIron, 8.5, 6, 8.5, 14, 0.6, 0.5).tone(0.7).circle(kOrangeCloth, 8.5, 4.4, 2.5);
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
                  pin),
};

}  // namespace
}  // namespace art

/*
 * Paints the sheets of a large boss and lists them for each hand that draws him. A sheet's entry
 * joins its name, its frame layout and a painter that gets the hand and a frame number. For the
 * body these painters only choose a Stance, fixed, listed or reckoned from the frame, and hand it
 * to stove, which does the drawing. The fire he throws is drawn here from curves and has small
 * frames of its own. Frame counts in the table and the arithmetic in the painters depend on each
 * other, so change them together.
 */
#include "art/bosses/enamel.h"
#include "art/bosses/stove.h"
#include "art/enemies/parts.h"

namespace art {
namespace {

// Fields left out keep the defaults of Stance, so kStands is the plain figure. C++ wants the named
// fields in the order in which Stance declares them.
constexpr Stance kStands{}, kInhales{.rise = 1, .lean = -3, .look = 16, .heat = 0.9, .arms = 0.3},
    kBlows{.rise = -2, .lean = 4, .look = -12, .jaw = 1, .heat = 1},
    kBlowsUp{.rise = -1, .lean = -1, .look = 34, .jaw = 1, .heat = 1, .arms = 0.2},
    kCrouches{.rise = -5, .lean = 4, .look = -6, .heat = 0.5},
    kLeaps{.rise = 2, .lean = 3, .look = 10, .jaw = 0.4, .heat = 0.5, .arms = 0.9, .legs = 3},
    kDrops{.rise = 5, .look = -16, .jaw = 0.5, .heat = 0.6, .arms = 1, .legs = 7},
    kFalls{.rise = 2, .lean = 2, .look = -14, .heat = 0.3, .arms = 0.5, .legs = 2};

// All his pictures have one box, or he would sink and hop as they change.
constexpr Frame moving(int frames) {
  // Columns 16 to 47 leave 16 free on either side of the 64, and row 55 is the last of the 56, so
  // the box stands on the bottom edge.
  return {.width = 64,
          .height = 56,
          .xorigin = 32,
          .yorigin = 40,
          .frames = frames,
          .box = {16, 24, 47, 55}};
}

// kHop must equal the number of stances in walking's array. Half of kFine is 17, which puts the
// second step just half a cycle after the first.
constexpr int kHop = 3, kFine = 34;  // frames; his feet are heard with the first and the 17th

// In Tesk he moves in hops: he stands, is in the air, and crouches before a great leap.
Figure walking(Style style, int frame) {
  // The frame is the index, unchecked, so a Tesk sheet with this painter may have at most three
  // frames.
  if (style == TESK) return stove(std::array{kStands, kFalls, kCrouches}[frame], 0);
  // The double keeps the fraction: frame 17 of 34 gives 0.5, where whole numbers would give 0. The
  // way stays below 1, so the last frame leads into the first without showing it twice.
  return stove({.way = frame / double(style == KAVRA ? kFine : kStride), .hand = style}, frame);
}

// On its back, and smoking. Its feet still tread the air.
Figure dying(Style style, int frame) {
  // These are the same counts as in the table's entries for the dead; with others the treading
  // would jump where the sheet repeats.
  const int frames = style == KAVRA ? kSmoothStride : kStride;
  const double way = frame / double(frames);
  Figure f =
      stove({.way = way, .look = 10, .jaw = 0.6, .heat = 0, .arms = 0.2, .dazed = 1, .hand = style},
            frame);
  // He is drawn upright and then tipped as a whole. Shrinking about row 55 comes after the turn,
  // so that it draws him towards the ground and not away from it.
  f.turn(82, 32, 32).scale(0.94, 0.94, 32, 55).move(1, 1.4);
  // The puffs are added after the turn, or they would be tipped over with him.
  for (int i = 0; i < 3; ++i) {
    // Age of a puff from 0 to 1, each a third apart. At way 0.5 they are 0.5, 0.83 and, wrapped by
    // fmod, 0.17, so one is always young while another fades.
    const double old = std::fmod(way + i / 3.0, 1.0);
    // With age a puff climbs from row 40 to row 10 and shrinks from 3.4 to about 1; at 0.5 it is
    // at row 25 with a radius of 2.2.
    f.circle(kStone, 7 + 3 * std::sin(old * 5 + i), 40 - 30 * old, 3.4 * (1 - 0.7 * old)).soft();
  }
  return f;
}

// What he throws into the sky, and what comes down from there.
Figure thrown(Style, int frame) {
  // The bend and the tip of the tail swing opposite ways: on even frames to columns 5 and 9, on
  // odd ones to 11 and 7.
  const double flicker = frame % 2 ? 1 : -1;
  Figure f;
  // The tail hangs down to row 22 because this one flies up; hence a frame taller than that of
  // rain, with the origin still at the ball.
  return f.curve(kCoals, {8, 9}, {8 + flicker * 3, 15}, {8 - flicker, 22}, 5, 0.8)
      .circle(kCoin, 8, 8.4, 3)
      .soft();
}
Figure rain(Style, int frame) {
  // Middle, left and right in a round of four, with the middle twice, so that the flame swings
  // back instead of jumping. The table has to have as many entries as the sheet has frames.
  const double sway = std::array{-1.4, 0.0, 1.4, 0.0}[static_cast<std::size_t>(frame)];
  Figure f;
  // As one outer tongue grows the other sinks: at sway 1.4 the right tip is at row 3.7 and the
  // left at 6.3.
  for (double side : {-3.6, 3.6})
    f.curve(kCoals, {8 + side * 0.6, 11.4}, {8 + side, 7}, {8 + side + sway, 5 - sway * side / 4},
            2.6, 0.6);
  return f.curve(kCoals, {8, 11}, {8 - sway, 6}, {8 + sway, 2}, 3.6, 0.7)
      .ellipse(kCoin, 8, 11.6, 3, 2.2)
      .soft();
}

// Only the angle differs between these, so a turning sheet is a list of degrees.
Stance turned(double degrees) { return {.look = 4, .turn = degrees}; }

// With poses, give one stance for each frame. With through, the number beside a stance is a frame,
// counted from 0: key 51 of 52 frames is the last one drawn, while key 36 of 36 lies just past the
// end, so the sheet stops shortly before that stance.
const Pictures pictures = {
    placeholder("spr_vorgo_res", moving(1), walking, 16, 16),

    in_style(ORVO, "spr_ORVO_vorgo", moving(kStride), walking),
    in_style(ORVO, "spr_ORVO_vorgo_fire", moving(2), poses(stove, {kBlows, kBlows})),
    in_style(ORVO, "spr_ORVO_vorgo_dead", moving(kStride), dying),

    in_style(TESK, "spr_TESK_vorgo_walk", moving(kHop), walking),
    in_style(TESK, "spr_TESK_vorgo_fire", moving(4),
             poses(stove, {kInhales, kInhales, kInhales, kBlows})),
    in_style(TESK, "spr_TESK_vorgo_turning", moving(4),
             poses(stove, {turned(30), turned(70), turned(110), turned(150)})),
    in_style(TESK, "spr_TESK_vorgo_attack", moving(2), poses(stove, {kDrops, kCrouches})),
    in_style(
        TESK, "spr_TESK_vorgo_search", moving(6),
        poses(stove, {kCrouches, turned(35), turned(80), turned(130), turned(80), turned(35)})),
    in_style(TESK, "spr_TESK_vorgo_dead", moving(kStride), dying),

    in_style(PELK, "spr_vorgo_walk", moving(kStride), walking),
    in_style(PELK, "spr_vorgo_turning", moving(3),
             poses(stove, {turned(40), turned(90), turned(140)})),
    in_style(PELK, "spr_vorgo_fire", moving(2), poses(stove, {kInhales, kBlows})),
    in_style(PELK, "spr_vorgo_jump", moving(1), poses(stove, {kFalls})),
    in_style(PELK, "spr_vorgo_atack", moving(4),
             through(stove, {{0, kStands}, {2, kCrouches}, {3, kLeaps}})),
    in_style(PELK, "spr_vorgo_prepare_fire", moving(5),
             through(stove, {{0, kStands}, {4, kInhales}})),
    in_style(PELK, "spr_vorgo_big_fire", moving(2), poses(stove, {kBlowsUp, kBlowsUp})),

    as(Role::danger, in_style(PELK, "spr_vorgofire_up",
                              {.width = 16,
                               .height = 24,
                               .xorigin = 8,
                               .yorigin = 8,
                               .frames = 2,
                               .box = {3, 3, 12, 15}},
                              thrown)),
    as(Role::danger, in_style(PELK, "spr_vorgo_fire_down",
                              {.width = 16,
                               .height = 16,
                               .xorigin = 8,
                               .yorigin = 8,
                               .frames = 4,
                               .box = {3, 3, 12, 15}},
                              rain)),

    // In Kavra the frames drive him: at these he leaves the ground, breathes and lands.
    in_style(KAVRA, "spr_KAVRA_vorgo_walk", moving(kFine), walking),
    in_style(KAVRA, "spr_KAVRA_vorgo_turning", moving(27),
             through(stove, {{0, kStands}, {26, {.turn = 180}}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_fire", moving(36),
             through(stove, {{0, kStands},
                             {14, kInhales},
                             {20, kInhales},
                             {24, kBlows},
                             {28, kBlows},
                             {36, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_fire_up", moving(62),
             through(stove, {{0, kStands},
                             {14, kInhales},
                             {22, kInhales},
                             {26, kBlows},
                             {33, kBlows},
                             {48, kBlowsUp},
                             {54, kBlowsUp},
                             {62, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_jump", moving(52),
             through(stove,
                     {{0, kStands}, {14, kCrouches}, {19, kCrouches}, {23, kLeaps}, {51, kLeaps}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_fire_jump", moving(44),
             through(stove, {{0, kStands},
                             {8, kCrouches},
                             {12, kCrouches},
                             {16, kLeaps},
                             {26, kInhales},
                             {33, kBlows},
                             {37, kBlows},
                             {43, kFalls}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_fall", moving(31),
             through(stove, {{0, kLeaps},
                             {12, kFalls},
                             {14, kFalls},
                             {17, kCrouches},
                             {22, kCrouches},
                             {30, kStands}})),
    in_style(KAVRA, "spr_KAVRA_vorgo_dead", moving(kSmoothStride), dying),
};

}  // namespace
}  // namespace art

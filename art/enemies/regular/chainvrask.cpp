#include "art/enemies/parts.h"
#include "art/picture.h"

// A purse that bites. Its frame gapes upwards, full of needles, so nobody lands on it; and behind
// it trails what is left of the ribbon on which it hung.
namespace art {
namespace {

constexpr int kSnap = 4;
constexpr Material kBrass{{0x54280c, 0x985c18, 0xd89c30, 0xf8d468, 0xfff8c0}};
constexpr Material kThroat{{0x2c0818, 0x5c1024, 0x9c1c30, 0xc83040, 0xf05858}};
constexpr Material kMoonBrass{{0x14284c, 0x28548c, 0x4c90c4, 0x90ccec, 0xe4faff}};
constexpr Material kVelvet{{0x340c3c, 0x641c5c, 0xa03484, 0xdc6cac, 0xffc4dc}};

// From above: the back of its frame, the needles in both halves, and the bag with its pleats.
Figure purse(const Material& brass, bool shut) {
  const double back = shut ? 5.4 : 3.2, front = shut ? 7.2 : 8.6;
  Figure f;
  for (double x : {4.4, 8.0, 11.6})  // they stand out above it
    f.polygon(kIron,
              {{x - 1.2, back + 1.4}, {x + 0.16 * (x - 8), back - 2.2}, {x + 1.2, back + 1.4}},
              0.1);
  f.polygon(kThroat, {{2.8, 7}, {5, back}, {11, back}, {13.2, 7}, {11, front}, {5, front}}, 0.2)
      .tone(0.2);
  f.path(brass, {{2.4, 7}, {5, back}, {11, back}, {13.6, 7}}, 0.8);
  f.polygon(kVelvet, {{3, 7.6}, {13, 7.6}, {14, 12}, {11.6, 14.2}, {4.4, 14.2}, {2, 12}}, 0.6);
  if (!shut)
    for (double x : {5.6, 8.0, 10.4})
      f.polygon(kWhite, {{x - 1.1, front}, {x, front - 3.2}, {x + 1.1, front}}, 0.1).tone(1);
  f.path(brass, {{2.4, 7}, {5, front}, {11, front}, {13.6, 7}}, 0.9);
  return f;
}
Figure small(const Material& brass, int frame) {
  return purse(brass, frame % 2).add(face(6, 10, {"##..##", "yy##yy", "yy..yy"}));
}
// The big one is embroidered, and has a pair of clasps.
Figure great(const Material& brass, int frame) {
  const bool shut = frame % 2;
  Figure f = purse(brass, shut).scale(2, 2, 0, 0);
  for (double x : {7.0, 25.0})
    f.curve(kRoseCloth, {x, 20}, {x + (x < 16 ? -2.0 : 2.0), 24}, {x, 27}, 0.6).bare().tone(0.8);
  f.circle(brass, 14.4, shut ? 10.4 : 7, 1.9).circle(brass, 17.8, shut ? 13.4 : 16.4, 1.9);
  return f.add(face(10, 20,
                    {"###......###", "#####..#####", "yyy######yyy", "yyyy#..#yyyy", "yyyy....yyyy",
                     ".yy......yy."}));
}

Drawing snapping(const Material& brass, Figure (*drawing)(const Material&, int)) {
  return [&brass, drawing](Style, int frame) { return drawing(brass, frame); };
}

// The moon changes it in the two oldest styles only.
Drawing in_moonlight(Figure (*drawing)(const Material&, int)) {
  return [drawing](Style style, int frame) {
    return drawing(style == ORVO || style == TESK ? kMoonBrass : kBrass, frame);
  };
}

// By day and in the dark. The purse pulls to the right; each piece of the ribbon ends in a notch,
// and so does the last.
Drawing ribbon(double size) {
  return [size](Style, int dark) {
    const double wide = 0.7 * size + 0.3;
    const Material& silk = dark ? kMoonBrass : kRoseCloth;
    Figure f;
    return f.polygon(silk, {{0.9, 3.2}, {9, 3.2}, {9, 6.8}, {0.9, 6.8}, {2.9, 5}}, 0.1)
        .limb(silk, 3.4, 5, 8.6, 5, 0.4)
        .tone(0.2)
        .bare()
        .scale(size, wide, 0, 0)
        .move(0, 5 * (size - wide))
        .as_drawn();
  };
}
constexpr Frame link(int size) {
  return {.width = 10 * size,
          .height = 10 * size,
          .xorigin = 5 * size,
          .yorigin = 5 * size,
          .frames = 2};
}

constexpr Frame kGreatPurse{.width = 32,
                            .height = 32,
                            .xorigin = 16,
                            .yorigin = 16,
                            .frames = kSnap,
                            .box = {4, 5, 27, 31}};
constexpr Frame kPurse{
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kSnap, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("chainvrask", kPurse, snapping(kBrass, small), 8, 8),
    in_styles({ORVO, TESK}, "chainvrask_night", kPurse, in_moonlight(small)),
    placeholder("spr_chainvrask_night_res", kPurse, in_moonlight(small), 8, 8),
    with_placeholder("chainvrask_b", kGreatPurse, snapping(kBrass, great), 16, 16),
    in_styles({ORVO, TESK}, "chainvrask_night_b", kGreatPurse, in_moonlight(great)),
    placeholder("spr_chainvrask_night_b_res", kGreatPurse, in_moonlight(great), 16, 16),
    in_all_styles("vrask_chain", link(1), ribbon(1)),
    in_all_styles("vrask_chain_b", link(2), ribbon(2)),
};

}  // namespace
}  // namespace art

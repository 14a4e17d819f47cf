#include <cmath>
#include <numbers>
#include <utility>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The muncher: a pincushion in an iron pot that is riveted to the ground. Its needles close over
// whatever falls in.
namespace art {
namespace {

constexpr int kFrames = 4, kSmoothFrames = 12;

// clang-format off
constexpr Material kFelt      {{0x3c0a20, 0x7c142c, 0xc42440, 0xf05c5c, 0xffb094}};
constexpr Material kGloomyFelt{{0x14204c, 0x24408a, 0x3c6cc0, 0x78a8e8, 0xd0e8ff}};
constexpr Material kPot       {{0x14182c, 0x2c3450, 0x4c587c, 0x8494b8, 0xd0dcf0}};
// clang-format on

// How wide it gapes, 0 to 1: it opens slowly and snaps shut.
double gape(double way) {
  return way < 0.75 ? std::sin(way / 0.75 * std::numbers::pi / 2) : 1 - (way - 0.75) * 4;
}

// A needle, `high` px. They lean out while it gapes, and together when it is shut.
Figure needle(double x, double lip, double high, double wide, double open) {
  const double aside = (x - 8) / 6, lean = aside * (2.6 * open - 1);
  Figure f;
  return f.polygon(kSteel, {{x - wide, lip}, {x + wide, lip}, {x + lean, lip - high}}, 0.1);
}

Figure muncher(const Material& felt, double way) {
  const double open = gape(way);
  Figure f;
  for (double x : {3.6, 7.5, 12.4}) f.add(needle(x, 9, 7.8, 1.9, open));
  f.box(felt, 2.2, 7.6, 11.6, 6, 1.2).tone(0.5);
  f.polygon(kPot, {{2.4, 12.6}, {13.6, 12.6}, {15, 13.6}, {15, 15}, {1, 15}, {1, 13.6}}, 0);
  return f;
}

// The large one has one needle more, and shows its rivets.
Figure large_muncher(const Material& felt, double way) {
  const double open = gape(way);
  Figure f;
  for (double x : {3.2, 6.4, 9.6, 12.8}) f.add(needle(x, 9, 8, 1.2, open));
  f.box(felt, 2.2, 7.8, 11.6, 5, 1.4);
  f.polygon(kPot, {{2.4, 12.6}, {13.6, 12.6}, {15, 13.6}, {15, 15}, {1, 15}, {1, 13.6}}, 0);
  for (double x : {3.6, 12.4}) f.circle(kPot, x, 13.6, 0.5).bare().tone(1);
  return f.scale(2, 2, 0, 0);
}

Figure muncher(const Material& felt, double way, int size) {
  return size == 1 ? muncher(felt, way) : large_muncher(felt, way);
}

double way(Style style, int frame) {
  return frame / double(style == KAVRA ? kSmoothFrames : kFrames);
}

Drawing biting(const Material& felt, int size = 1) {
  return [&felt, size](Style style, int frame) { return muncher(felt, way(style, frame), size); };
}

Frame frame(int size, int frames, int kavra_frames = 0) {
  return {.width = 16 * size,
          .height = 16 * size,
          .xorigin = 8 * size,
          .frames = frames,
          .kavra_frames = kavra_frames};
}

// The four styles, then as they look in the dark: only the older ones differ there.
Drawing still(int size) {
  return [size](Style style, int gloomy) {
    const Material& felt = gloomy && style <= TESK ? kGloomyFelt : kFelt;
    return muncher(felt, 0.3, size);
  };
}
Entries corpses(const char* name, int size) {
  return one_sheet(
      name,
      {.width = 16 * size,
       .height = 16 * size,
       .xorigin = 8 * size,
       .yorigin = 8 * size,
       .frames = 2},
      [size](Style style, int gloomy) { return still(size)(style, gloomy).flip(8 * size); });
}

const Pictures pictures = {
    in_all_styles("muncher", frame(1, kFrames, kSmoothFrames), biting(kFelt)),
    in_style(ORVO, "spr_ORVO_muncher_night", frame(1, kFrames), biting(kGloomyFelt)),
    in_style(TESK, "spr_TESK_muncher_night", frame(1, kFrames), biting(kGloomyFelt)),
    in_all_styles("muncher_b", frame(2, kFrames, kSmoothFrames), biting(kFelt, 2)),
    in_style(ORVO, "spr_ORVO_muncher_night_b", frame(2, kFrames), biting(kGloomyFelt, 2)),
    in_style(TESK, "spr_TESK_muncher_night_b", frame(2, kFrames), biting(kGloomyFelt, 2)),
    placeholder("spr_muncher_res", frame(1, 1), biting(kFelt)),
    one_sheet("spr_muncher_night_res", {.width = 16, .height = 16},
              [](Style style, int) { return still(1)(style, 1); }),
    one_sheet("spr_muncher_b_res",
              {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 2}, still(2)),
    corpses("spr_muncher_deads", 1),
    corpses("spr_muncher_b_deads", 2),
};

}  // namespace
}  // namespace art

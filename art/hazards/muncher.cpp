#include <cmath>
#include <numbers>
#include <utility>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The muncher: a squat pod that is nearly all mouth. It lies open to the sky, and its fangs close
// over whatever falls in.
namespace art {
namespace {

constexpr int kFrames = 4, kSmoothFrames = 12;

// clang-format off
constexpr Material kPod       {{0x3c0a20, 0x7c142c, 0xc42440, 0xf05c5c, 0xffb094}};
constexpr Material kGloomyPod {{0x14204c, 0x24408a, 0x3c6cc0, 0x78a8e8, 0xd0e8ff}};
constexpr Material kThroat    {{0x2c0818, 0x4c1024, 0x7c1c30, 0xa83040, 0xd86058}};
// clang-format on

// How wide it gapes, 0 to 1: it opens slowly and snaps shut.
double gape(double way) {
  return way < 0.75 ? std::sin(way / 0.75 * std::numbers::pi / 2) : 1 - (way - 0.75) * 4;
}

// A fang on the lip, `high` px. They lean out while it gapes, and together when it is shut.
Figure fang(double x, double lip, double high, double wide, double open) {
  const double aside = (x - 8) / 6, lean = aside * (2.6 * open - 1);
  Figure f;
  return f.polygon(kBone, {{x - wide, lip}, {x + wide, lip}, {x + lean, lip - high}}, 0.1);
}

Figure muncher(const Material& pod, double way) {
  const double open = gape(way), lip = 8.4;
  Figure f;
  f.ellipse(kThroat, 8, lip, 5, 1.6).tone(0.1);
  f.limb(kLeaf, 8, 14, 2.6, 14, 1.2, 0.7).limb(kLeaf, 8, 14, 13.4, 14, 1.2, 0.7);
  f.polygon(pod, {{2.4, 8.8}, {13.6, 8.8}, {12.4, 13.6}, {3.6, 13.6}}, 1);
  for (double x : {3.6, 8.0, 12.4}) f.add(fang(x, lip + 1.4, 8.6, 2, open));
  return f.add(slits(4, 10));
}

// The large one has grown gums, thorns and one fang more.
Figure large_muncher(const Material& pod, double way) {
  const double open = gape(way);
  Figure f;
  f.ellipse(kThroat, 8, 8.4, 5.2, 1.6).tone(0.1).ellipse(kRoseCloth, 8.6, 9, 2.8, 1);
  for (double x : {2.4, 13.6}) f.limb(kLeaf, 8, 14, x, 14.2, 1.2, 0.5);
  for (double side : {-1.0, 1.0})
    for (double y : {10.4, 12.8})
      f.polygon(kBone, {{8 + 5 * side, y - 0.9}, {8 + 5 * side, y + 0.9}, {8 + 7 * side, y - 0.4}},
                0);
  f.polygon(pod, {{2.8, 8.8}, {13.2, 8.8}, {12.2, 13.6}, {3.8, 13.6}}, 1);
  f.limb(kThroat, 2.8, 9.2, 13.2, 9.2, 0.7).soft();
  for (double x : {3.2, 6.4, 9.6, 12.8}) f.add(fang(x, 9.4, 8.2, 1.5, open));
  f.scale(2, 2, 0, 0);
  return f.add(face(8, 20,
                    {"###..........###", ".####......####.", "yy####....####yy", "yyyy##....##yyyy",
                     ".yyy##....##yyy."}));
}

Figure muncher(const Material& pod, double way, int size) {
  return size == 1 ? muncher(pod, way) : large_muncher(pod, way);
}

double way(Style style, int frame) {
  return frame / double(style == KAVRA ? kSmoothFrames : kFrames);
}

Drawing biting(const Material& pod, int size = 1) {
  return [&pod, size](Style style, int frame) { return muncher(pod, way(style, frame), size); };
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
    const Material& pod = gloomy && style <= TESK ? kGloomyPod : kPod;
    return muncher(pod, 0.3, size);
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
    in_all_styles("muncher", frame(1, kFrames, kSmoothFrames), biting(kPod)),
    in_style(ORVO, "spr_ORVO_muncher_night", frame(1, kFrames), biting(kGloomyPod)),
    in_style(TESK, "spr_TESK_muncher_night", frame(1, kFrames), biting(kGloomyPod)),
    in_all_styles("muncher_b", frame(2, kFrames, kSmoothFrames), biting(kPod, 2)),
    in_style(ORVO, "spr_ORVO_muncher_night_b", frame(2, kFrames), biting(kGloomyPod, 2)),
    in_style(TESK, "spr_TESK_muncher_night_b", frame(2, kFrames), biting(kGloomyPod, 2)),
    placeholder("spr_muncher_res", frame(1, 1), biting(kPod)),
    one_sheet("spr_muncher_night_res", {.width = 16, .height = 16},
              [](Style style, int) { return still(1)(style, 1); }),
    one_sheet("spr_muncher_b_res",
              {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 2}, still(2)),
    corpses("spr_muncher_deads", 1),
    corpses("spr_muncher_b_deads", 2),
};

}  // namespace
}  // namespace art

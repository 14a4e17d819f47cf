#include <cmath>
#include <numbers>
#include <utility>

#include "art/picture.h"

// The muncher: a squat pod that is nearly all mouth, and bites the air.
namespace art {
namespace {

constexpr int kFrames = 4, kSmoothFrames = 12;

// clang-format off
constexpr Material kPod       {{0x48103c, 0xb02460, 0xff5c80, 0xffa49c, 0xffd0c0}};
constexpr Material kGloomyPod {{0x14204c, 0x24408a, 0x3c6cc0, 0x78a8e8, 0xd0e8ff}};
constexpr Material kThroat    {{0x2c0818, 0x4c1024, 0x7c1c30, 0xa83040, 0xd86058}};
// clang-format on

// How wide it gapes, 0 to 1: it opens slowly and snaps shut.
double gape(double way) {
  return way < 0.75 ? std::sin(way / 0.75 * std::numbers::pi / 2) : 1 - (way - 0.75) * 4;
}

Figure jaw(const Material& pod, double teeth) {
  Figure f;
  f.ellipse(pod, 8, 5.4, 6, 3.6);
  for (double x : {4.2, 7.0, 9.8}) f.polygon(kBone, {{x - 1, 7}, {x + 2, 7}, {x + 0.5, 7 + teeth}});
  return f;
}

Figure muncher(const Material& pod, double way) {
  double open = gape(way);
  Figure f;
  // Leaves that it stands on.
  f.limb(kLeaf, 8, 14, 2.6, 14, 1.4, 0.8).limb(kLeaf, 8, 14, 13.4, 14, 1.4, 0.8);
  f.ellipse(kThroat, 8, 8.6, 4.8, 2 + 2 * open);
  Figure lower = jaw(pod, 2.6).flip(8);
  f.add(lower, 0, 1.2);
  f.add(jaw(pod, 2.6), 0, -0.2 - 1.6 * open + 1.4);
  double eyes = std::round(4.6 - 1.6 * open);
  for (int x : {4, 10}) f.dot(kWhite, 4, x, eyes, 2, 2).dot(kDark, 0, x < 8 ? x + 1 : x, eyes + 1);
  return f;
}

// The large one has grown thorns, gums, a tongue and a temper.
Figure large_jaw(const Material& pod) {
  Figure f;
  f.ellipse(pod, 16, 10.8, 12, 7.2).limb(kThroat, 6.6, 14, 25.4, 14, 1.5);
  for (auto [x, length] : {std::pair{6.4, 4.0}, {11.0, 5.6}, {15.4, 3.4}, {19.6, 5.6}, {24.0, 4.0}})
    f.polygon(kBone, {{x - 1.7, 14}, {x + 2.3, 14}, {x + 0.3, 14 + length}}, 0.2);
  return f;
}

Figure large_muncher(const Material& pod, double way) {
  const double open = gape(way), up = 3.2 * open - 2.4;
  Figure f;
  for (double toe : {4.0, 28.0}) f.limb(kLeaf, 16, 28, toe, 29, 2.6, 1);
  f.ellipse(kThroat, 16, 17.2, 9.6, 4 + 4 * open).ellipse(kRoseCloth, 17, 20, 5, 2.4);
  f.add(large_jaw(pod).flip(16), 0, 2.4);
  for (double x : {8.0, 16.0, 24.0}) {
    const double root = x == 16 ? 5 : 7.4;
    f.polygon(kBone, {{x - 2, root - up}, {x + 2, root - up}, {x + (x - 16) / 5, root - 4 - up}});
  }
  f.add(large_jaw(pod), 0, -up);
  const double eyes = std::round(8.4 - up);
  for (int x : {9, 19})
    f.dot(kWhite, 4, x, eyes, 4, 3).dot(kDark, 0, x < 16 ? x + 2 : x, eyes, 2, 3);
  f.limb(kDark, 7.6, eyes - 2.4, 13.6, eyes + 0.2, 0.9).bare();
  return f.limb(kDark, 24.4, eyes - 2.4, 18.4, eyes + 0.2, 0.9).bare();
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

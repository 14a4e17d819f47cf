#include <cmath>
#include <numbers>

#include "art/picture.h"

// A whirlwind that walks, and the updraft above it.
namespace art {
namespace {

constexpr int kWide = 32, kHigh = 112, kFrames = 4;
constexpr Material kAir{{0x5c84b8, 0x84b0d8, 0xb4d8f0, 0xdcf2fc, 0xffffff}};
constexpr Material kGust{{0x1c4c84, 0x2c70b0, 0x4c9cd8, 0x8cc8f0, 0xd8f0ff}};
constexpr double kTurn = 2 * std::numbers::pi;

// A funnel that stands on its tip, wound of slanting bands, and open above. What it has picked up
// rises out of it.
Figure whirl(Style, int frame) {
  constexpr double kFoot = 14.6, kRim = 4.6, kHalf = 6.4;
  Figure f;
  f.polygon(kGust, {{8 - kHalf, kRim}, {8 + kHalf, kRim}, {9, kFoot}, {7, kFoot}}, 0.4).tone(0.5);
  for (int i = 0; i < 3; ++i) {
    const double down = (i + 1 - frame / double(kFrames)) / 3,
                 y = std::lerp(kRim + 1.4, kFoot - 1, down), half = std::lerp(kHalf, 1.4, down);
    f.limb(kAir, 8 - half, y - 0.6, 8 + half, y + 0.8, 0.7).tone(1).bare();
  }
  f.ellipse(kAir, 8, kRim, kHalf, 1.8).tone(0.9).ellipse(kGust, 8, kRim, 4.6, 0.9).tone(0).bare();
  const double up = frame % 2;
  f.path(kAir, {{5, 4 - up}, {8, 1.8 - up * 0.5}, {11, 4 - up}}, 0.9).tone(1).soft();
  return f;
}

// Gusts like arrowheads that rise, and what they carry along; at the start they only reach so far.
Figure draught(int frame, double reach) {
  constexpr int kGusts = 6;
  Figure f;
  for (int i = 0; i < kGusts; ++i) {
    const double up = std::fmod((i + frame / double(kFrames)) / kGusts, 1);
    if (up > reach) continue;
    const double y = kHigh - 14 - up * (kHigh - 22), half = 7 + 5 * up, fades = 1 - up * 0.5;
    f.path(kGust, {{16 - half, y + 6}, {16, y}, {16 + half, y + 6}}, 1.8, 1.8).tone(0.5).bare();
    f.opacity(0.7 * fades);
    f.path(kAir, {{16 - half, y + 5}, {16, y - 1}, {16 + half, y + 5}}, 1, 1).tone(1).bare();
    f.opacity(fades);
  }
  return f;
}
Figure start(Style, int frame) { return draught(frame, (frame + 1.0) / kFrames); }
Figure loop(Style, int frame) { return draught(frame, 1); }

constexpr Frame kWhirl = {.width = 16, .height = 16, .frames = kFrames};
constexpr Frame kColumn = {
    .width = kWide, .height = kHigh, .xorigin = 8, .yorigin = kHigh - 16, .frames = kFrames};

const Pictures pictures = {
    in_all_styles("torbellino", kWhirl, whirl),
    in_style(PELK, "spr_bortice_start", kColumn, start),
    in_style(PELK, "spr_bortice", kColumn, loop),
    in_style(KAVRA, "spr_KAVRA_bortice_start", kColumn, start),
    in_style(KAVRA, "spr_KAVRA_bortice", kColumn, loop),
};

}  // namespace
}  // namespace art

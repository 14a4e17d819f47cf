#include <cmath>
#include <numbers>

#include "art/picture.h"

// A whirlwind that walks, and the updraft above it.
namespace art {
namespace {

constexpr int kWide = 32, kHigh = 112, kFrames = 4;
constexpr Material kAir{{0x4c6c70, 0x7c9c9c, 0xb0ccc8, 0xdcf0e8, 0xffffff}};
constexpr Material kGust{{0x14583c, 0x1c8858, 0x40b87c, 0x8ce0ac, 0xe0fff0}};
constexpr double kTurn = 2 * std::numbers::pi;

// Rings of wind, one on the other, with a bent tail: each swings after the one above it.
Figure whirl(Style, int frame) {
  constexpr struct {
    double x, y, half;
  } kRings[] = {{8, 3.2, 6.3}, {8.8, 6, 4.8}, {8, 8.7, 3.5}, {6.4, 11.2, 2.4}, {5, 13.4, 1.6}};
  Figure f;
  for (int i = 4; i >= 0; --i) {
    const auto [x, y, half] = kRings[i];
    const double swing = i == 0 ? 0 : 0.8 * std::sin((frame / double(kFrames) - i / 4.0) * kTurn);
    f.ellipse(kAir, x + swing, y, half, 1.7).tone(i % 2 ? 0.6 : 1);
  }
  return f.ellipse(kGust, 8, 2.8, 4, 0.7).tone(0.2).bare();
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

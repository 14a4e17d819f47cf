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

// A funnel wound of broad bands, which swing; it looks up to where it blows.
Figure whirl(Style, int frame) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    const double swing = std::sin(kTurn * (frame / double(kFrames) + i * 0.23));
    f.ellipse(i % 2 ? kGust : kAir, 8 + 0.9 * swing, 13 - 3.3 * i, 2.2 + 1.35 * i, 1.9);
  }
  return f.dot(kWhite, 4, 5, 5, 2, 3)
      .dot(kWhite, 4, 9, 5, 2, 3)
      .dot(kDark, 0, 5, 5, 2, 2)
      .dot(kDark, 0, 9, 5, 2, 2);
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

#include <cmath>
#include <numbers>

#include "art/picture.h"

// A whirlwind that walks, and the updraft above it.
namespace art {
namespace {

constexpr int kWide = 32, kHigh = 112, kFrames = 4;
constexpr Material kAir{{0x5c84b8, 0x84b0d8, 0xb4d8f0, 0xdcf2fc, 0xffffff}};
constexpr double kTurn = 2 * std::numbers::pi;

Figure whirl(Style, int frame) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    const double swing = std::sin(kTurn * (frame / double(kFrames) + i * 0.23));
    f.ellipse(kAir, 8 + swing, 13 - 3.2 * i, 2.2 + 1.3 * i, 1.8);
  }
  return f.dot(kDark, 0, 6, 6, 1, 2).dot(kDark, 0, 10, 6, 1, 2);
}

// Wisps that rise; at the start they only reach so far.
Figure draught(int frame, double reach) {
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const double up = std::fmod(i / 8.0 + frame / double(kFrames) / 8, 1);
    if (up > reach) continue;
    const double y = kHigh - 10 - up * (kHigh - 16), half = 8 + 5 * up;
    f.curve(kAir, {16 - half, y}, {16, y + 6}, {16 + half, y - 1}, 1.1, 0.5).tone(1).bare();
    f.opacity(0.75 * (1 - up * 0.6));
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

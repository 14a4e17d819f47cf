#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A spray bottle from beside the ironing board, in the air by itself. It fills itself up, then
// pulls its own trigger and sprays fog.
namespace art {
namespace {

constexpr int kBreathes = 12, kDraws = 32, kBlows = 6, kBreaksUp = 10;
constexpr Material kMist{{0x34346c, 0x54589c, 0x98a2d8, 0xdce4f8, 0xffffff}};
constexpr Material kGlass{{0x3c5c88, 0x7ca4cc, 0xc0dcf0, 0xe4f4fc, 0xffffff}};
constexpr Material kWater{{0x10407c, 0x1c6cb8, 0x34a0e8, 0x84d0fc, 0xe0f6ff}};

// `full`: how high the water stands in it, 0 to 1; `pulled`: its trigger.
Figure sprayer(double full, bool pulled) {
  const double out = pulled ? 0 : 1.8;
  Figure f;
  f.polygon(kGlass, {{3.4, 7}, {6, 7}, {8.8, 10}, {9, 14.4}, {1.6, 14.4}, {1.6, 10}}, 0.5);
  const double water = 13.4 - 4 * full;
  f.polygon(kWater, {{2.2, water}, {7.6, water}, {7.8, 14}, {2, 14}}, 0.2).soft();
  f.box(kIron, 3, 5, 3.4, 2, 0);
  f.curve(kOrangeCloth, {6.6, 5}, {7.6 + out, 7}, {8.4 + out, 9.8}, 1);
  f.polygon(kOrangeCloth, {{1.4, 1.4}, {7.4, 1.4}, {7.4, 4.6}, {3, 4.6}}, 0.4);
  // A flat bank of fog hangs at its nozzle: that is all it has.
  f.limb(kMist, 10.4, 4.4, 13.2, 4.4, 1.5).tone(0.9).circle(kMist, 11.6, 3, 1.6).tone(0.9).soft();
  return f.add(eye(4, 10)).add(eye(7, 10));
}
Figure idle(Style style, int frame) {
  if (style != KAVRA) return sprayer(0.9, false);
  const double breath = std::sin(2 * std::numbers::pi * frame / kBreathes);
  return sprayer(0.85 + 0.1 * breath, false).scale(1 + 0.02 * breath, 1 + 0.04 * breath, 8, 9);
}
Figure blowing(Style, int frame) {
  return sprayer(0.1, true).scale(frame % 2 ? 1.04 : 1, frame % 2 ? 0.94 : 1, 8, 9);
}
// Kavra: it swells, leans back, and holds it.
Figure drawing_breath(Style, int frame) {
  const double full = std::min(1.0, frame / 24.0);
  Figure f = sprayer(full, false);
  return f.scale(1 + 0.04 * full, 1 + 0.06 * full, 8, 11).turn(8 * full, 8, 9);
}
Figure breaking_up(Style, int frame) {
  const double gone = frame / double(kBreaksUp);
  Figure f = sprayer(0, true);
  return f.scale(1 + 0.1 * gone, 1 - 0.6 * gone, 8, 9).ghostly(1 - 0.7 * gone);
}

// Balls of dust fly apart from the middle.
Figure burst(Style, int frame) {
  Figure f;
  for (int i = 0; i < 6; ++i) {
    const double angle = i * std::numbers::pi / 3, far = 3 + 1.6 * frame;
    f.circle(kMist, 16 + far * std::cos(angle), 16 + far * std::sin(angle), 3.6 - 0.5 * frame)
        .soft();
  }
  return f.ghostly(1 - frame * 0.12);
}

// Plain and soft at its edge, so that many of them make one bank.
Drawing fog(double strength) {
  return [strength](Style, int) {
    constexpr double kMiddle = 32;
    Figure f;
    f.fill(kMist, 2 * kMiddle, 2 * kMiddle).tone(1).opacity([strength](double x, double y) {
      const double dx = x - kMiddle, dy = y - kMiddle, turn = std::atan2(dy, dx);
      const double ragged = 26 + 1.6 * std::sin(3 * turn) + 1.4 * std::sin(7 * turn + 1);
      return strength * std::clamp((ragged - std::hypot(dx, dy)) / 12, 0.0, 1.0);
    });
    return f;
  };
}

constexpr Frame cloud(int frames, int kavra_frames = 0) {
  return {.width = 16,
          .height = 16,
          .xorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2, 3, 13, 13}};
}
constexpr Frame kBank{
    .width = 64, .height = 64, .xorigin = 32, .yorigin = 32, .box = {12, 12, 51, 51}};

const Pictures pictures = {
    with_placeholder("soplon", cloud(1, kBreathes), idle),
    in_all_styles("soplon_mist", cloud(2, kBlows), blowing),
    in_style(KAVRA, "spr_KAVRA_soplon_breath", cloud(kDraws), drawing_breath),
    in_style(KAVRA, "spr_KAVRA_soplon_dead", cloud(kBreaksUp), breaking_up),
    in_style(KAVRA, "spr_KAVRA_soplon_smoke", centred(32, 6), burst),
    as(Role::plain, in_style(PELK, "spr_soplon_fog", kBank, fog(0.75))),
    as(Role::plain, in_style(KAVRA, "spr_KAVRA_soplon_fog", kBank, fog(0.6))),
};

}  // namespace
}  // namespace art

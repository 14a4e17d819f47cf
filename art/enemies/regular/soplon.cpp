#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// An enamel kettle that floats about. It comes to the boil, then blows steam out of its spout.
namespace art {
namespace {

constexpr int kBreathes = 12, kDraws = 32, kBlows = 6, kBreaksUp = 10;
constexpr Material kMist{{0x34346c, 0x54589c, 0x98a2d8, 0xdce4f8, 0xffffff}};
constexpr Material kEnamel{{0x44548c, 0x7c90c4, 0xc4d4f0, 0xf0f4fc, 0xffffff}};
constexpr Material kFog{{0xa8b4c8, 0xc4ccdc, 0xdce2ec, 0xeef2f8, 0xffffff}};

// Its lid rises with the steam in it, 0 to 1.
Figure kettle(double steam, bool blows) {
  Figure f;
  f.path(kWood, {{3.2, 9}, {3.2, 4.4}, {4.8, 2.4}, {9, 2.4}, {10.6, 4.4}, {10.6, 9}}, 0.6);
  f.curve(kEnamel, {9, 12}, {12.6, 12}, {13.6, blows ? 8.4 : 7}, 1.7, blows ? 1.3 : 1);
  f.limb(kBlueCloth, 5.6, 8 - 1.4 * steam, 8.2, 8 - 1.4 * steam, 0.9);  // the lid
  f.ellipse(kEnamel, 7, 10.8, 4.9, 3.2).limb(kBlueCloth, 4.4, 13.8, 9.6, 13.8, 0.4);
  if (blows) return f.dot(kDark, 0, 5, 10, 2).dot(kDark, 0, 9, 10, 2);
  return f.dot(kDark, 0, 6, 9, 1, 3).dot(kDark, 0, 9, 9, 1, 3);
}
Figure idle(Style style, int frame) {
  if (style != KAVRA) return kettle(0.8, false);
  const double breath = std::sin(2 * std::numbers::pi * frame / kBreathes);
  return kettle(0.5 + 0.2 * breath, false).scale(1 + 0.03 * breath, 1 + 0.05 * breath, 8, 9);
}
Figure blowing(Style, int frame) {
  return kettle(0.2, true).scale(frame % 2 ? 1.04 : 1, frame % 2 ? 0.96 : 1, 8, 9);
}
// Kavra: it swells, leans back, and holds it.
Figure drawing_breath(Style, int frame) {
  const double full = std::min(1.0, frame / 24.0);
  Figure f = kettle(full, false);
  return f.scale(1 + 0.1 * full, 1 + 0.12 * full, 8, 13).turn(10 * full, 8, 9);
}
Figure breaking_up(Style, int frame) {
  const double gone = frame / double(kBreaksUp);
  Figure f = kettle(0, true);
  return f.scale(1 + 0.16 * gone, 1 - 0.6 * gone, 8, 9).ghostly(1 - 0.7 * gone);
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

// Soft at its edge, so that many of them make one bank.
Drawing fog(double strength) {
  return [strength](Style, int) {
    constexpr double kMiddle = 32;
    Figure f;
    f.fill(kFog, 2 * kMiddle, 2 * kMiddle)
        .texture([](double x, double y) {
          return 0.7 + 0.25 * std::sin(x / 7 + 1.3 * std::sin(y / 9)) * std::cos(y / 6);
        })
        .opacity([strength](double x, double y) {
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
    as(Role::decoration, in_style(PELK, "spr_soplon_fog", kBank, fog(0.75))),
    as(Role::decoration, in_style(KAVRA, "spr_KAVRA_soplon_fog", kBank, fog(0.6))),
};

}  // namespace
}  // namespace art

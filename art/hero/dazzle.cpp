#include <cmath>
#include <numbers>

#include "art/hero/dizzy.h"
#include "art/shared.h"

// What whirls around the hero: the lights of the mirror ball while nothing can hurt him, and moths
// when he is stunned.
namespace art {
namespace {

constexpr int kLightsTurn = 8, kMothsTurn = 8;  // frames

// clang-format off
constexpr Material kLights[] = {{{0xb02838, 0xe04048, 0xff6c60, 0xffa088, 0xffe0c8}},
                                {{0xc87818, 0xf0a828, 0xffd850, 0xfff090, 0xffffff}},
                                {{0x107878, 0x18a8a0, 0x40d8c0, 0x98f4dc, 0xf0fffa}},
                                {{0x5c38b8, 0x8458e8, 0xa888ff, 0xd0bcff, 0xf8f0ff}}};
constexpr Material kMoth     {{0x54382c, 0x94684c, 0xd8a878, 0xf4d8a8, 0xfff8e0}};
// clang-format on

// Patches of light, as a mirror throws them: each lights up and goes out in its turn.
Figure lights(Style, int frame) {
  static constexpr Point kPlaces[] = {{9, 10}, {31, 16}, {12, 31}, {28, 34},
                                      {20, 6}, {7, 21},  {33, 27}, {20, 37}};
  Figure f;
  for (int i = 0; i < 8; ++i) {
    const int age = (frame - i * 3 % kLightsTurn + kLightsTurn) % kLightsTurn;
    if (age > 2) continue;
    const double half = age == 1 ? 2.4 : 1.4;
    const auto& [x, y] = kPlaces[i];
    f.polygon(kLights[i % 4],
              {{x - half, y - half + 0.6},
               {x + half, y - half - 0.6},
               {x + half, y + half - 0.6},
               {x - half, y + half + 0.6}},
              0.2)
        .tone(0.7);
  }
  return f;
}

// It beats its wings.
Figure moth(double x, double y, double size, bool up) {
  Figure f;
  for (double side : {-1.0, 1.0})
    f.limb(kMoth, x, y, x + 1.7 * side * size, y + (up ? -1.3 : 0.5) * size, 0.5 * size, size)
        .tone(0.75)
        .soft();
  return f.limb(kDark, x, y - 0.6 * size, x, y + 1.1 * size, 0.5 * size).tone(0.2).bare();
}

Figure stunned(Style, int frame) { return dizzy(16, 8, 10, frame / double(kMothsTurn)); }

constexpr Frame kAura = {.width = 40,
                         .height = 44,
                         .xorigin = 20,
                         .yorigin = 6,
                         .frames = kLightsTurn,
                         .box = {13, 16, 26, 37}};  // what his power touches

const Pictures pictures = {
    in_style(PELK, "spr_invincibility", kAura, lights),
    in_style(KAVRA, "spr_KAVRA_invincibility", kAura, lights),
    shared("spr_shake_pelto",
           {.width = 32, .height = 16, .xorigin = 16, .yorigin = 8, .frames = kMothsTurn}, stunned),
};

}  // namespace

Figure dizzy(double x, double y, double reach, double way) {
  constexpr int kMoths = 3, kBeats = 4;
  Figure f;
  for (int i = 0; i < kMoths; ++i) {
    const double angle = (way + i) / kMoths * 2 * std::numbers::pi;
    const double near = (1 - std::sin(angle)) / 2;
    f.add(moth(x + reach * std::cos(angle), y - 0.3 * reach * std::sin(angle), 1 + 0.5 * near,
               static_cast<int>(way * kBeats + 0.01) % 2 == i % 2));
  }
  return f;
}

}  // namespace art

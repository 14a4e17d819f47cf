#include <cmath>
#include <numbers>

#include "art/hero/wanderer.h"
#include "art/items/blocks/blocks.h"
#include "art/shared.h"

// Stars around the hero: those of star power, and those that he sees when he is stunned.
namespace art {
namespace {

constexpr int kTwinkle = 8, kRound = 8;

// clang-format off
constexpr Material kGlitter {{0xc87818, 0xf0a828, 0xffd850, 0xfff090, 0xffffff}};
// clang-format on

// Each lights up and goes out in its turn, all around him.
Figure glitter(Style, int frame) {
  static constexpr Point kPlaces[] = {{9, 10}, {31, 16}, {12, 31}, {28, 34},
                                      {20, 6}, {7, 21},  {33, 27}, {20, 37}};
  Figure f;
  for (int i = 0; i < 8; ++i) {
    int age = (frame - i * 3 % kTwinkle + kTwinkle) % kTwinkle;
    if (age < 3) f.add(star(kGlitter, kPlaces[i].x, kPlaces[i].y, age == 1 ? 4 : 2.4));
  }
  return f;
}

// Three of them go round his head; those behind it are smaller.
Figure dizzy(Style, int frame) {
  Figure f;
  for (int i = 0; i < 3; ++i) {
    double angle = (frame / double(kRound) / 3 + i / 3.0) * 2 * std::numbers::pi;
    double near = (1 - std::sin(angle)) / 2;
    f.add(star(kGlitter, 16 + 10 * std::cos(angle), 8 - 3 * std::sin(angle), 2.2 + 1.6 * near));
  }
  return f;
}

constexpr Frame kAura = {.width = 40,
                         .height = 44,
                         .xorigin = 20,
                         .yorigin = 6,
                         .frames = kTwinkle,
                         .box = {13, 16, 26, 37}};  // what star power touches

const Pictures pictures = {
    in_style(PELK, "spr_invincibility", kAura, glitter),
    in_style(KAVRA, "spr_KAVRA_invincibility", kAura, glitter),
    shared("spr_shake_pelto",
           {.width = 32, .height = 16, .xorigin = 16, .yorigin = 8, .frames = kRound}, dizzy),
};

}  // namespace
}  // namespace art

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// The turtle: a smooth pebble for a house, a long neck, sleepy eyes. Green and red, small and big.
namespace art {
namespace {

constexpr int kFrames = 2, kSmoothFrames = 8, kFlight = 8;
constexpr double kGround = 23;

struct Turtle {
  const Material& shell;
  double size;  // 2: the big one
};
const Turtle kGreen{kShell, 1}, kRed{kRedShell, 1}, kBigGreen{kShell, 2}, kBigRed{kRedShell, 2};

Figure pebble(const Material& shell, double x, double y) {
  Figure f;
  f.ellipse(kBone, x - 0.2, y + 2.2, 5.8, 3.6);
  f.ellipse(shell, x, y, 6.1, 5.2, 12);
  return f;
}

Figure head(double x, double y) {
  Figure f;
  f.ellipse(kSand, x, y, 3.1, 2.9).ellipse(kSand, x + 1.8, y + 1.2, 1.8, 1.4).soft();
  f.dot(kWhite, 4, std::round(x), std::round(y) - 2, 2, 3);
  f.dot(kDark, 0, std::round(x) + 1, std::round(y) - 1, 1, 2);
  return f.dot(kDark, 0, std::round(x), std::round(y) - 2, 2);  // a heavy lid
}

// `way` runs from 0 to 1 over two steps.
Figure walking(const Turtle& turtle, double way) {
  double swing = std::cos(way * 2 * std::numbers::pi), bob = std::abs(swing) * 0.5;
  Figure f;
  for (int side : {-1, 1}) {
    double x = 6.4 + side * 2.8, foot = x + side * swing * 1.6;
    double y = kGround - 1.2 - std::max(0.0, side * swing) * 1.2;
    f.limb(kSand, x, 19, foot, y, 1.5).limb(kSand, foot, y, foot + 1.4, y, 1.1);
  }
  double xhead = 11.6 + swing * 0.4, yhead = 5 + bob;
  f.curve(kSand, {9.4, 15}, {12.2, 13}, {xhead - 0.6, yhead + 2}, 1.9, 1.6);
  f.add(pebble(turtle.shell, 6.6, 14.8 + bob)).add(head(xhead, yhead));
  return f.scale(turtle.size, turtle.size, 0, 0);
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Turtle& turtle, double way) {
  double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 6 + side * 2.4, 18.5, 3.4 + side * 2.4, 21 + side * kick * 0.8, 1.4, 1.1);
  f.curve(kSand, {9.4, 15}, {12.6, 13}, {11.6, 7}, 1.9, 1.6);
  f.add(pebble(turtle.shell, 6.6, 14.8)).add(head(12, 5 + kick * 0.4));
  return f.scale(turtle.size, turtle.size, 0, 0);
}

Drawing walk(const Turtle& turtle) {
  return [&turtle](Style style, int frame) {
    return walking(turtle, frame / double(style == KAVRA ? kSmoothFrames : kFrames));
  };
}
Drawing fly(const Turtle& turtle) {
  return [&turtle](Style, int frame) { return flying(turtle, frame / double(kFlight)); };
}
// The house alone, on its back.
Drawing overturned(const Turtle& turtle) {
  return [&turtle](Style, int) {
    return pebble(turtle.shell, 8, 8).flip(8).scale(turtle.size, turtle.size, 0, 0);
  };
}

// The rules see the body, without the head above it.
Frame walker(const Turtle& turtle, int frames, int kavra_frames = 0) {
  int size = static_cast<int>(turtle.size);
  return {.width = 16 * size,
          .height = 24 * size,
          .xorigin = 8 * size,
          .yorigin = size == 1 ? 8 : 32,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2.0 * size, 8.0 * size, 14.0 * size - 1, 24.0 * size - 1}};
}
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};
constexpr Frame kBigCorpse{.width = 32, .height = 32, .xorigin = 16, .yorigin = 16};

const Pictures pictures = {
    in_all_styles("quelo", walker(kGreen, kFrames, kSmoothFrames), walk(kGreen)),
    in_all_styles("quelo_b", walker(kBigGreen, kFrames, kSmoothFrames), walk(kBigGreen)),
    in_all_styles("quelo_red", walker(kRed, kFrames, kSmoothFrames), walk(kRed)),
    in_all_styles("quelo_red_b", walker(kBigRed, kFrames, kSmoothFrames), walk(kBigRed)),
    in_style(KAVRA, "spr_KAVRA_quelo_fly", walker(kGreen, kFlight), fly(kGreen)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_fly", walker(kBigGreen, kFlight), fly(kBigGreen)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_fly", walker(kRed, kFlight), fly(kRed)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_fly", walker(kBigRed, kFlight), fly(kBigRed)),
    in_all_styles({"spr_ORVO_shell_deads", "spr_TESK_quelo_deads", "spr_shell_deads",
                   "spr_KAVRA_shell_deads"},
                  kCorpse, overturned(kGreen)),
    in_all_styles({"spr_ORVO_shell_red_deads", "spr_TESK_quelo_red_deads", "spr_shell_red_deads",
                   "spr_KAVRA_shell_red_deads"},
                  kCorpse, overturned(kRed)),
    in_all_styles("shell_b", kBigCorpse, overturned(kBigGreen)),
    in_all_styles("shell_red_b", kBigCorpse, overturned(kBigRed)),
};

}  // namespace
}  // namespace art

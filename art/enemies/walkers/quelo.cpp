#include <cmath>
#include <numbers>

#include "art/enemies/gait.h"
#include "art/picture.h"

// The turtle: a smooth pebble for a house, a long neck, sleepy eyes. Green and red, small and big.
namespace art {
namespace {

constexpr int kFrames = 4, kSmoothFrames = 12, kFlight = 8;
constexpr double kGround = 23;

struct Turtle {
  const Material& shell;
  double size;  // 2: the big one
};
const Turtle kGreen{kShell, 1}, kRed{kRedShell, 1}, kBigGreen{kShell, 2}, kBigRed{kRedShell, 2};

// A dome on a pale rim.
Figure pebble(const Material& shell, double x, double y) {
  Figure f;
  f.ellipse(kBone, x, y + 2.4, 5.6, 2.9).ellipse(shell, x, y, 5.9, 4.6, 8);
  return f;
}

// A sleepy eye: whole pixels in each size.
Figure eye(double x, double y, double size) {
  double left = std::round((x - 1) * size), top = std::round((y - 1.4) * size);
  Figure f;
  f.dot(kWhite, 4, left, top, 3 * size, 3 * size);
  f.dot(kDark, 0, left + size, top + size, 2 * size, 2 * size);
  return f.dot(kSand, 0, left, top, 3 * size, size);  // a heavy lid
}

Figure neck(double xhead, double yhead) {
  Figure f;
  f.curve(kSand, {8.6, 15}, {12, 13.6}, {xhead - 0.4, yhead + 2}, 2, 1.6);
  return f;
}

Figure finish(Figure f, const Turtle& turtle, double xhead, double yhead) {
  f.ellipse(kSand, xhead, yhead, 3.5, 3.3).scale(turtle.size, turtle.size, 0, 0);
  return f.add(eye(xhead, yhead, turtle.size));
}

Figure walking(const Turtle& turtle, double way) {
  double up = 0.9 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    Foot step = foot(way + late);
    double hip = late > 0 ? 4.8 : 8, toe = hip + step.reach * 1.9;
    double y = kGround - 1.2 - step.lift * 1.5;
    f.limb(kSand, hip, 18, toe, y, 1.4).limb(kSand, toe, y, toe + 1.4, y, 1.15).soft();
  }
  double xhead = 11.4 - 0.5 * std::abs(foot(way).reach), yhead = 5.2 - up;
  f.add(neck(xhead, yhead)).add(pebble(turtle.shell, 6.8, 15 - up));
  return finish(f, turtle, xhead, yhead);
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Turtle& turtle, double way) {
  double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 6.4 + side * 2.2, 18, 3.6 + side * 2.2, 21 + side * kick * 0.9, 1.4, 1.1);
  double yhead = 5 + kick * 0.4;
  f.add(neck(11.4, yhead)).add(pebble(turtle.shell, 6.8, 15));
  return finish(f, turtle, 11.4, yhead);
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
    placeholder("spr_quelo_res", walker(kGreen, 1), walk(kGreen)),
    placeholder("spr_quelo_red_res", walker(kRed, 1), walk(kRed)),
    placeholder("spr_quelo_b_res", walker(kBigGreen, 1), walk(kBigGreen), 16, 16),
    placeholder("spr_quelo_red_b_res", walker(kBigRed, 1), walk(kBigRed), 16, 16),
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

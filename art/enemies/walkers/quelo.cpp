#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/turtle.h"
#include "art/picture.h"

// The turtle: a plated house, a beak and a frown. Green and red, small and big.
namespace art {

Figure turtle_head(const Turtle& turtle, double x, double y) {
  Figure f;
  f.ellipse(kSand, x, y, 3.9, 3.3);
  // The beak is the lower half of its face, and hooks down.
  f.polygon(kSand, {{x, y}, {x + 3.6, y - 0.2}, {x + 4.4, y + 2.8}, {x + 0.4, y + 3}}, 0.5);
  f.tone(0.8).soft();
  if (turtle.size > 1) f.circle(kSand, x - 1.6, y + 1.2, 0.5).tone(0.25).bare();
  return f;
}

Figure turtle_eye(double x, double y, double size) {
  const double left = std::round((x - 0.6) * size), top = std::round((y - 1.4) * size);
  Figure f;
  f.dot(kWhite, 4, left, top, 2 * size, 3 * size);
  f.dot(kDark, 0, left + size, top + size, size, 2 * size);
  f.dot(kDark, 0, left - size, top - size, 2 * size, size);
  f.dot(kDark, 0, left + size, top, size, size);
  return f.dot(kDark, 1, left + size, top + 4 * size, 3 * size, size);  // its mouth
}

namespace {

constexpr int kFlight = 8;
constexpr double kGround = 23;

constexpr int kWaking = 40;  // its rules wait for the 38th

// A dome of plates on a pale rim. The big one has more of them, and notches in the rim.
Figure house(const Turtle& turtle, double x, double y) {
  const Material& shell = turtle.shell;
  Figure f;
  f.ellipse(kBone, x, y + 2.4, 5.6, 2.9).ellipse(shell, x, y, 5.9, 4.6, 8);
  if (turtle.size == 1) return f.ellipse(shell, x - 0.2, y - 0.7, 2.6, 2).tone(0.75);
  for (Point seam : {Point{-4.6, -1.6}, {-3.6, 2.4}, {0, 3.8}, {3.8, 2.4}, {4.8, -1}})
    f.limb(shell, x, y - 0.6, x + seam.x, y + seam.y, 0.3).tone(0).bare();
  for (Point plate : {Point{-3.6, 0.2}, {3.7, 0.4}, {0, -0.8}})
    f.polygon(shell,
              {{x + plate.x - 1.4, y + plate.y},
               {x + plate.x - 0.8, y + plate.y - 1.4},
               {x + plate.x + 0.8, y + plate.y - 1.4},
               {x + plate.x + 1.4, y + plate.y},
               {x + plate.x + 0.7, y + plate.y + 1.4},
               {x + plate.x - 0.7, y + plate.y + 1.4}},
              0.3);
  for (double notch : {-3.6, -1.2, 1.2, 3.6})
    f.limb(kBone, x + notch, y + 4.2, x + notch * 1.05, y + 5, 0.25).tone(0).bare();
  return f;
}

Figure neck(double xhead, double yhead) {
  Figure f;
  f.curve(kSand, {8.6, 16}, {11.4, 15}, {xhead - 0.2, yhead + 1.4}, 2.4, 2.2);
  return f;
}

Figure finish(Figure f, const Turtle& turtle, double xhead, double yhead) {
  f.add(turtle_head(turtle, xhead, yhead)).scale(turtle.size, turtle.size, 0, 0);
  return f.add(turtle_eye(xhead, yhead, turtle.size));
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
  double xhead = 10.4 - 0.5 * std::abs(foot(way).reach), yhead = 10.2 - up;
  f.add(neck(xhead, yhead)).add(house(turtle, 6.8, 15.4 - up));
  return finish(f, turtle, xhead, yhead);
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Turtle& turtle, double way) {
  double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 6.4 + side * 2.2, 18, 3.6 + side * 2.2, 21 + side * kick * 0.9, 1.4, 1.1);
  double yhead = 10 + kick * 0.4;
  f.add(neck(10.6, yhead)).add(house(turtle, 6.8, 15.4));
  return finish(f, turtle, 10.6, yhead);
}

// Out of its house: that shakes, the legs lift it, and the head comes last.
Figure waking(const Turtle& turtle, double way) {
  const double legs = std::clamp((way - 0.35) / 0.25, 0.0, 1.0);
  const double head = std::clamp((way - 0.6) / 0.3, 0.0, 1.0);
  const double shake = way < 0.35 ? std::sin(way * 40) * 0.7 : 0;
  const double top = 18.2 - 2.8 * legs;
  Figure f;
  for (double hip : {4.8, 8.0})
    if (legs > 0) f.limb(kSand, hip, top + 2.6, hip + 0.9, kGround - 1.2, 1.4).soft();
  const double xhead = 7.6 + 3 * head, yhead = top - 5.2 * head;
  if (head > 0) f.add(neck(xhead, yhead));
  f.add(house(turtle, 6.8 + shake, top));
  if (head > 0.4) return finish(f, turtle, xhead, yhead);
  return f.scale(turtle.size, turtle.size, 0, 0);
}

Drawing walk(const Turtle& turtle) {
  return in_stride([&turtle](double way) { return walking(turtle, way); });
}
Drawing fly(const Turtle& turtle) {
  return [&turtle](Style, int frame) { return flying(turtle, frame / double(kFlight)); };
}
Drawing wake(const Turtle& turtle) {
  return [&turtle](Style, int frame) { return waking(turtle, frame / double(kWaking)); };
}
// The house alone, on its back.
Drawing overturned(const Turtle& turtle) {
  return [&turtle](Style, int) {
    return house(turtle, 8, 8).flip(8).scale(turtle.size, turtle.size, 0, 0);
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

const Pictures pictures = {
    with_placeholder("quelo", walker(kGreenTurtle, kStride, kSmoothStride), walk(kGreenTurtle)),
    with_placeholder("quelo_b", walker(kBigGreenTurtle, kStride, kSmoothStride),
                     walk(kBigGreenTurtle), 16, 16),
    with_placeholder("quelo_red", walker(kRedTurtle, kStride, kSmoothStride), walk(kRedTurtle)),
    with_placeholder("quelo_red_b", walker(kBigRedTurtle, kStride, kSmoothStride),
                     walk(kBigRedTurtle), 16, 16),
    in_style(KAVRA, "spr_KAVRA_quelo_fly", walker(kGreenTurtle, kFlight), fly(kGreenTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_fly", walker(kBigGreenTurtle, kFlight),
             fly(kBigGreenTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_fly", walker(kRedTurtle, kFlight), fly(kRedTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_fly", walker(kBigRedTurtle, kFlight),
             fly(kBigRedTurtle)),
    in_all_styles({"spr_ORVO_shell_deads", "spr_TESK_quelo_deads", "spr_shell_deads",
                   "spr_KAVRA_shell_deads"},
                  kCorpse, overturned(kGreenTurtle)),
    in_all_styles({"spr_ORVO_shell_red_deads", "spr_TESK_quelo_red_deads", "spr_shell_red_deads",
                   "spr_KAVRA_shell_red_deads"},
                  kCorpse, overturned(kRedTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_wakeup", walker(kGreenTurtle, kWaking), wake(kGreenTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_wakeup", walker(kBigGreenTurtle, kWaking),
             wake(kBigGreenTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_wakeup", walker(kRedTurtle, kWaking), wake(kRedTurtle)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_wakeup", walker(kBigRedTurtle, kWaking),
             wake(kBigRedTurtle)),
};

}  // namespace
}  // namespace art

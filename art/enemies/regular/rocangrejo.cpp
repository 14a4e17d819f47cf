#include <algorithm>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A crab with one long claw, in which it holds the next stone well away from its round head.
namespace art {
namespace {

constexpr int kSway = 4, kKavraSway = 12, kSwing = 5, kKavraSwing = 28, kLetsGo = 2,
              kKavraLetsGo = 20;

constexpr Material kPebble{{0x2c303c, 0x5c6474, 0x98a0b0, 0xccd2dc, 0xf4f6fa}};

// With edges, around 0, 0: lit from above.
Figure boulder(double size) {
  const double s = size;
  Figure f;
  f.polygon(kPebble,
            {{-s, 0.2 * s},
             {-0.6 * s, -0.8 * s},
             {0.3 * s, -s},
             {s, -0.3 * s},
             {0.8 * s, 0.7 * s},
             {-0.2 * s, s}},
            0.1)
      .tone(0.5);
  f.polygon(kPebble,
            {{-0.7 * s, -0.2 * s}, {-0.4 * s, -0.7 * s}, {0.3 * s, -0.8 * s}, {0.2 * s, -0.1 * s}},
            0.1)
      .tone(0.85)
      .bare()
      .soft();
  return f;
}

// It draws its claw back by so many px, and reaches forward above 0.
struct Pose {
  double sway = 0, lift = 0, reach = 0;
  bool armed = true;
  double legs = 0;  // drawn in
};

Figure crab(const Pose& pose) {
  const double up = pose.lift - pose.sway, low = 17.4 - 0.4 * up;
  const Point claw{18 + 0.4 * pose.reach, 12 - up + 0.6 * std::max(pose.reach, 0.0)};
  Figure f;
  for (double side : {-1.0, 1.0})
    for (double x : {4.4, 7.0})
      f.path(kBulb,
             {{8 + side * (x - 2), low + 1},
              {8 + side * x, low + 1.4},
              {8 + side * (x - 0.6), 22.2 - pose.legs}},
             0.7);
  f.path(kBulb, {{12, low}, {16.6, low - 1.6}, claw}, 0.8);
  if (pose.armed) f.add(boulder(3.2).held(), claw.x, claw.y - 5.6);
  for (double side : {-1.0, 1.0})
    f.path(kBulb,
           {{claw.x, claw.y}, {claw.x + 3 * side, claw.y - 1.6}, {claw.x + 3.2 * side, claw.y - 4}},
           1.1, 0.6)
        .soft();
  for (double x : {7.8, 12.2}) f.limb(kBulb, x, low, x, low - 4, 0.8);
  f.ellipse(kBulb, 8, low, 5.8, 3.4).ellipse(kSand, 8.6, low + 1.8, 3.4, 1.2).soft();
  for (double x : {7.8, 12.2}) f.circle(kWhite, x, low - 5, 1.9).tone(1);
  const double pupil = std::round(low - 6);
  for (double x : {7.8, 12.2}) f.dot(kDark, 0, std::floor(x + 0.9), pupil, 1, 2);
  return f.as_drawn();
}

Figure idle(Style style, int frame) {
  if (style != KAVRA) return crab({.sway = frame % 2 ? 0.6 : 0, .lift = frame / 2 ? 0.5 : 0});
  const double way = std::sin(frame * 2 * std::numbers::pi / kKavraSway);
  return crab({.sway = 0.3 + 0.3 * way, .lift = 0.25 - 0.25 * way});
}
// Back, then forward; without the stone since it has let go.
Figure swinging(Style style, int frame) {
  const int lets_go = style == KAVRA ? kKavraLetsGo : kLetsGo;
  const int last = (style == KAVRA ? kKavraSwing : kSwing) - 1;
  if (frame < lets_go) return crab({.reach = -4.0 * (frame + 1) / lets_go});
  const double done = (frame - lets_go) / double(last - lets_go);
  return crab({.reach = 5 * (1 - done), .armed = false});
}
Figure hopping(Style, int) { return crab({.lift = 1.5, .armed = false, .legs = 2}); }
Figure corpse(Style, int) {
  Figure f;
  for (double side : {-1.0, 1.0}) {
    for (double x : {1.6, 3.8})
      f.path(kBulb, {{8 + side * x, 8}, {8 + side * (x + 1), 5.4}, {8 + side * (x - 0.4), 3.4}},
             0.8);
    f.limb(kBulb, 8 + side * 4.6, 9, 8 + side * 5.4, 11.6, 1.2)
        .circle(kBulb, 8 + side * 4.8, 12.4, side > 0 ? 2 : 1.7);
  }
  f.ellipse(kBulb, 8, 9, 5, 3.2).ellipse(kSand, 8, 8, 3.4, 1.4).soft();
  for (int x : {5, 9}) f.dot(kWhite, 4, x, 10, 2, 2).dot(kDark, 0, x + 1, 10);
  return f;
}
Figure rock(Style, int) {
  Figure f;
  return f.add(boulder(4.9), 8, 8);
}

constexpr Frame standing(int frames, int kavra_frames) {
  return {.width = 24,
          .height = 24,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2, 12, 13, 23}};
}
constexpr Frame kPlaced{
    .width = 24, .height = 24, .xorigin = 8, .yorigin = 8, .box = {0, 0, 15, 23}};
constexpr Frame kRock{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .box = {4, 4, 12, 12}};

const Pictures pictures = {
    in_all_styles("rocangrejo_idle", standing(kSway, kKavraSway), idle),
    in_all_styles("rocangrejo_throw", standing(kSwing, kKavraSwing), swinging),
    in_all_styles("rocangrejo_jump", standing(1, 1), hopping),
    one_sheet("spr_rocangrejo_deads", centred(16), corpse),
    as(Role::danger, one_sheet("spr_rorock", kRock, rock)),
    placeholder("spr_rocangrejo_res", kPlaced, idle),
};

}  // namespace
}  // namespace art

#include <algorithm>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A crab with one claw much larger than the other. That is drawn far back with the next clod in it,
// and leaves its round head free.
namespace art {
namespace {

constexpr int kSway = 4, kKavraSway = 12, kSwing = 5, kKavraSwing = 28, kLetsGo = 2,
              kKavraLetsGo = 20;

constexpr Material kClod{{0x2c1418, 0x54281c, 0x844a28, 0xb47c44, 0xe0b880}};

// With edges, around 0, 0.
Figure boulder(double size) {
  const double s = size;
  Figure f;
  f.polygon(kClod,
            {{-s, 0.2 * s},
             {-0.6 * s, -0.8 * s},
             {0.3 * s, -s},
             {s, -0.3 * s},
             {0.8 * s, 0.7 * s},
             {-0.2 * s, s}},
            0.1);
  return f.path(kClod, {{-0.3 * s, -0.6 * s}, {0.2 * s, 0.1 * s}, {-0.1 * s, 0.8 * s}}, 0.4)
      .tone(0)
      .bare()
      .limb(kClod, 0.2 * s, 0.1 * s, 0.7 * s, -0.1 * s, 0.4)
      .tone(0)
      .bare();
}

// Its great claw reaches forward by so many px, and back below 0.
struct Pose {
  double sway = 0, lift = 0, reach = 0;
  bool armed = true;
  double legs = 0;  // drawn in
};

Figure crab(const Pose& pose) {
  const double sway = pose.sway, lift = pose.lift, reach = pose.reach;
  Figure f;
  for (double x : {3.0, 5.6, 10.4, 13.0})
    f.path(kBulb, {{8 + (x - 8) * 0.6, 19}, {x + (x < 8 ? -0.8 : 0.8), 20}, {x, 22.4 - pose.legs}},
           0.8);
  const Point claw{4.6 + 2.2 * std::max(reach, 0.0), 9.8 + sway + 0.9 * std::max(reach, 0.0) -
                                                         0.3 * lift + 0.2 * std::min(reach, 0.0)};
  if (pose.armed) f.add(boulder(3.4).held(), claw.x + 0.1, claw.y - 4);
  f.path(kBulb,
         {{6, 19}, {std::min(2.2 + std::max(reach, 0.0), 6.0), 16}, {claw.x - 0.6, claw.y + 1.6}},
         1.2);
  f.limb(kBulb, claw.x - 1, claw.y + 1, claw.x - 2.7, claw.y - 2.6, 1.4, 0.6)
      .limb(kBulb, claw.x + 0.8, claw.y + 1, claw.x + 3, claw.y - 2, 1.4, 0.6)
      .soft();
  f.ellipse(kBulb, 10, 18, 4.6, 3.6).ellipse(kSand, 10, 20.2, 3, 1).soft();
  f.limb(kBulb, 12.8, 19.4, 14.5, 18.6, 1, 0.6).limb(kBulb, 12.8, 20, 14.5, 20.8, 1, 0.5).soft();
  return f.add(glare(8, 16)).add(glare(12, 16));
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
  if (frame < lets_go) return crab({.reach = -3.0 * (frame + 1) / lets_go});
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
constexpr Frame kPlaced{.width = 16, .height = 24, .xorigin = 8, .yorigin = 8};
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

#include <cmath>
#include <numbers>

#include "art/picture.h"

// What one takes hold of to make something larger: a round knob with arrows for the ways it goes.
// Held, the arrows reach out by turns.
namespace art {
namespace {

enum Way { UP_AND_DOWN, SIDEWAYS, ALL_AROUND };
constexpr int kHeld = 2;

Drawing knob(Way way) {
  return [way](Style, int frame) {
    const double out = frame ? 0.8 : 0;
    Figure f;
    f.circle(kBlueCloth, 8, 8, 6.4).bulge(1.6);
    auto arrow = [&f, out](double angle) {
      Figure one;
      one.polygon(kWhite, {{8, 2.6 - out}, {10.4, 5.6 - out}, {5.6, 5.6 - out}}, 0.2).bare();
      f.add(one.turn(angle, 8, 8));
    };
    if (way != SIDEWAYS) {
      arrow(0);
      arrow(180);
    }
    if (way != UP_AND_DOWN) {
      arrow(90);
      arrow(270);
    }
    return f;
  };
}

// Turns a placed thing: the arrow tells where it looks now.
Figure turner(Style, int) {
  Figure f;
  f.circle(kBlueCloth, 8, 8, 5.4).bulge(1.4);
  return f.polygon(kWhite, {{6.4, 4.8}, {11, 8}, {6.4, 11.2}}, 0.2).bare();
}

// The same for what is large: bullets by where they fly, presses by where they strike.
Figure large_turner(Style, int presses) {
  Figure f;
  f.circle(kBlueCloth, 11, 11, 9.4).bulge(2);
  Figure arrow;
  arrow
      .polygon(kWhite, {{4.6, 11}, {11, 5}, {11, 8.6}, {17, 8.6}, {17, 13.4}, {11, 13.4}, {11, 17}},
               0.3)
      .bare();
  return f.add(presses ? arrow.turn(90, 11, 11) : arrow);
}

// Which way the red-hot fork turns.
Figure sense(Style, int clockwise) {
  Figure f, arc;
  f.circle(kBlueCloth, 8, 8, 5.4).bulge(1.4);
  arc.curve(kWhite, {10.8, 10}, {11.4, 4.4}, {6.4, 5}, 0.8)
      .bare()
      .polygon(kWhite, {{7.2, 2.8}, {7.2, 7.6}, {4, 5.4}}, 0.2)
      .bare();
  return f.add(clockwise ? arc.mirror(8) : arc);
}

// Where a platform sets off: down, right, up or left.
Figure signpost(Style, int way) {
  Figure f;
  f.circle(kBlueCloth, 9, 10, 7).bulge(1.6);
  Figure one;
  one.polygon(kWhite, {{9, 15}, {4.6, 10}, {7.4, 10}, {7.4, 5}, {10.6, 5}, {10.6, 10}, {13.4, 10}},
              0.2)
      .bare();
  return f.add(one.turn(90 * way, 9, 10));
}

// The hand that says: not here.
Figure lock(Style, int) {
  Figure f;
  for (int i = -3; i < 15; ++i)
    f.polygon(i % 2 ? kWhite : kRedShell,
              {{i * 8.0 - 4, 48}, {i * 8.0 + 4, 48}, {i * 8.0 + 28, 0}, {i * 8.0 + 20, 0}})
        .tone(0.6)
        .bare()
        .opacity(0.3);
  f.ring(kRedShell, 56, 24, 13, 13, 3.6);
  f.limb(kRedShell, 47.5, 15.5, 64.5, 32.5, 1.9).soft();
  return f;
}

Figure ripple(Style, int frame) {
  const double way = frame / 7.0;
  Figure f;
  return f.ring(kWhite, 16, 16, 3 + 11 * way, 3 + 11 * way, 2.2 * (1 - way) + 0.4)
      .bare()
      .opacity(1 - way * 0.8);
}

// In the mouth of a pipe that opens up; the pipe turns it along.
Figure in_mouth(Style style, int frame) {
  Figure f;
  return f.add(knob(ALL_AROUND)(style, frame), 8, -1);
}
constexpr Frame kHandle{.width = 16, .height = 16};
constexpr Frame kTurning{.width = 16, .height = 16, .frames = kHeld};

const Pictures pictures = {
    in_style(KAVRA, "spr_move_lianas", kTurning, knob(UP_AND_DOWN)),
    in_style(KAVRA, "spr_move_puentes", kTurning, knob(SIDEWAYS)),
    in_style(KAVRA, "spr_move_semisolid", kTurning, knob(ALL_AROUND)),
    in_style(KAVRA, "spr_change_direction", {.width = 18, .height = 20, .frames = 4, .box = kNoBox},
             signpost),
    in_style(KAVRA, "spr_move_ground3", kHandle, knob(ALL_AROUND)),
    in_style(KAVRA, "spr_move_ground3_move", kTurning, knob(ALL_AROUND)),
    in_style(KAVRA, "spr_button_change_32x32", centred(16), turner),
    in_style(KAVRA, "spr_button_change", centred(22, 2), large_turner),
    in_style(KAVRA, "spr_button_change_firebar", centred(16, 2), sense),
    in_style(KAVRA, "spr_firebar_move", centred(16, kHeld), knob(ALL_AROUND)),
    in_style(KAVRA, "spr_tuberias_move", centred(32), in_mouth),
    in_style(KAVRA, "spr_pipes_move_drag", centred(32, kHeld), in_mouth),
    in_style(KAVRA, "spr_button_change_granth",
             {.width = 18, .height = 20, .xorigin = 9, .yorigin = 10, .box = kNoBox}, signpost),
    in_style(KAVRA, "spr_arrow_lock", {.width = 112, .height = 48}, lock),
    in_style(KAVRA, "spr_effect_touch", centred(32, 8), ripple),
};

}  // namespace
}  // namespace art

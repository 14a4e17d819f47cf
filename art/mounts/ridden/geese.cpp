#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// What flies with one aboard: a goose whose face tells how it fares, and the mixer that a
// thrower leaves behind. Both face right.
namespace art {
namespace {

constexpr int kStroke = 4;  // frames of its wings' beat

// clang-format off
constexpr Material kTealFelt {{0x1c3c5c, 0x2c6888, 0x48a0b4, 0x8cd4d4, 0xe0fcf0}};
constexpr Material kFurnace  {{0x4c1018, 0x8c2424, 0xd04c30, 0xf89050, 0xffd898}};
constexpr Material kSail     {{0x786c8c, 0xb0a4b8, 0xe8dcdc, 0xfcf6ec, 0xffffff}};
// clang-format on

enum Mood { CALM, BLINKING, ANGRY, HURT, PROUD };

// Its crest tells how it fares.
Figure head(const Material& cloth, int mood, bool fire) {
  Figure f;
  const Material& feathers = fire ? kCoin : kSail;
  switch (mood) {  // its crest tells most
    case ANGRY:    // bristles
      for (Point tip : {Point{18.6, 6.6}, {20.4, 2.4}, {24.8, 1.6}, {29, 3.4}})
        f.limb(feathers, 24.6, 10, tip.x, tip.y, 1.8, 0.4);
      break;
    case HURT:  // hangs
      f.curve(feathers, {24, 12}, {19, 10}, {17.6, 16}, 2, 0.6);
      break;
    case PROUD:  // stands up
      f.curve(feathers, {25.4, 9}, {23, 5}, {24.4, 1.8}, 2.2, 0.8);
      f.curve(feathers, {24, 9}, {19.6, 6}, {19.4, 2.6}, 1.8, 0.6);
      break;
    default:
      f.curve(feathers, {25.4, 9}, {25, 4}, {20.6, 2.6}, 2, 0.5);
  }
  f.limb(cloth, 25, 21, 25.4, 12, 3.4, 4.4);
  f.limb(kGold, 28, mood == ANGRY ? 12 : 13.4, 30.2, 14.4, 2, 0.5);
  if (fire && mood == ANGRY) f.limb(kGold, 27.4, 16, 29.6, 17.4, 1.4, 0.5);
  if (mood == BLINKING) return f.dot(kDark, 0, 24, 13, 3, 1);
  if (mood == HURT)
    return f.dot(kDark, 0, 24, 11)
        .dot(kDark, 0, 26, 11)
        .dot(kDark, 0, 25, 12)
        .dot(kDark, 0, 24, 13)
        .dot(kDark, 0, 26, 13);
  f.dot(kWhite, 4, 24, 10, 3, 4).dot(kDark, 0, 25, mood == PROUD ? 10 : 11, 2, 3);
  if (mood == ANGRY) f.dot(kDark, 0, 23, 9, 2, 1).dot(kDark, 0, 25, 10, 2, 1);
  return f;
}

// It flies: its near wing is spread behind the saddle.
Figure wing(double beat) {
  Figure f;
  for (Point tip : {Point{2.8, 15}, {2.4, 19.4}, {2.4, 23.8}, {3, 28}, {5, 31.6}})
    f.limb(kSail, 13, 31, tip.x, tip.y, 2.8, 1.3).soft();
  return f.circle(kSail, 13, 31, 3.4).soft().scale(1, 0.86 + 0.14 * beat, 12, 31);
}

// A stuffed goose with a saddle, so stout that its back hides the feet of who sits there.
Figure goose(const Material& cloth, int mood, bool fire, int frame) {
  const double beat = std::sin(frame * 2 * std::numbers::pi / kStroke);
  Figure f;
  f.add(head(cloth, mood, fire), 0, mood == HURT ? 4 : 0);            // its neck is pulled in
  f.polygon(cloth, {{8, 25}, {1.6, 19}, {2.6, 25.4}, {5, 31}}, 0.7);  // its tail
  f.limb(kGold, 9, 34.4, 3.4, 37.6, 1.4, 1.8);                        // its feet trail behind
  f.ellipse(cloth, 14.8, 30.4, 11.6, 9.4);
  const Material& saddle = fire ? kBlueCloth : kVioletCloth;
  f.polygon(saddle, {{11, 22}, {21, 22}, {20.4, 27}, {11.6, 27}}, 0.8).bulge(1.4);
  f.limb(kCoin, 11.4, 28, 20.6, 28, 0.7);
  f.curve(saddle, {8, 18.6}, {14.4, 24.6}, {22, 19.6}, 1.5, 1.3);
  if (fire) {  // a pepper mill at her breast, aimed ahead
    Figure mill;
    mill.limb(kIron, 17, 32, 26, 32, 2.2, 2.8).circle(kCoin, 16, 32, 1.6);
    mill.ellipse(kIron, 27.2, 32, 2.4, 3.8)
        .tone(0.9)
        .ellipse(kDark, 27.8, 32, 1.5, 2.6)
        .tone(0)
        .bare();
    f.add(mill, 0, -3);
  }
  return f.add(wing(beat));
}
Drawing goose(bool fire, int mood) {
  return [=](Style, int frame) { return goose(fire ? kFurnace : kTealFelt, mood, fire, frame); };
}

// A hand mixer with a saddle cloth; its blades keep it in the air. It looks the same from both
// sides, and is so low that it leaves the face of who sits on it free.
Figure mixer(Style, int frame) {
  const double tilt = frame % 2 ? 0.6 : -0.6;
  Figure f;
  f.limb(kIron, 16, 12, 16, 16.4, 1);
  for (double side : {-1.0, 1.0})  // two blades
    f.limb(kSteel, 16 + 2 * side, 16.4, 16 + 11.6 * side, 16.4 + tilt * side, 0.6, 1.4).tone(0.85);
  f.limb(kBlueCloth, 7.8, 10, 24.2, 10, 2.9);
  f.limb(kCoin, 6.4, 10.6, 25.6, 10.6, 0.6).tone(0.75).bare();
  return f.polygon(kBone, {{12, 7}, {20, 7}, {21, 11}, {11, 11}}, 0.3).tone(0.75).as_drawn();
}

// The red goose's shot: a ball of embers with a tail.
Figure shot(Style, int frame) {
  Figure f;
  for (double side : {-3.0, 0.0, 3.0})
    f.limb(kFurnace, 14, 12 + side, 3 + (frame + (side == 0 ? 1 : 0)) % 2 * 3, 12 + side * 1.6, 3,
           0.5);
  return f.circle(kFurnace, 15, 12, 6.6).circle(kCoin, 16, 12, 3.6).soft();
}

constexpr Frame kGoose = {.width = 32,
                          .height = 44,
                          .xorigin = 16,
                          .yorigin = 28,
                          .frames = kStroke,
                          .box = {2, 20, 29, 43}};
constexpr Frame kMixer = {
    .width = 32, .height = 20, .xorigin = 16, .yorigin = 5, .frames = 2, .box = {2, 4, 29, 17}};

Entries geese(const std::string& name, bool fire) {
  Entries all = in_all_styles(name, kGoose, goose(fire, CALM));
  for (auto [word, mood] :
       {std::pair{"_eyes", BLINKING}, {"_evil", ANGRY}, {"_damage", HURT}, {"_kest", PROUD}})
    all += in_all_styles(name + word, kGoose, goose(fire, mood));
  return all;
}

constexpr Frame kShot = {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 2};

const Pictures pictures = {
    geese("clown", false),
    geese("clown_fire", true),
    in_all_styles("cloud_cumbel", kMixer, mixer),
    as(Role::danger, in_all_styles({"spr_ORVO_fire_clown", "spr_TESK_fire_clown_big",
                                    "spr_fire_clown_big", "spr_KAVRA_fire_clown"},
                                   kShot, shot)),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>

#include "art/picture.h"

// What flies with one aboard: a boat with a figurehead that tells how it fares, and the cloud that
// a thrower leaves behind. Both face right.
namespace art {
namespace {

constexpr int kStroke = 4;  // frames of its wings' beat

// clang-format off
constexpr Material kHull   {{0x1c3c5c, 0x2c6888, 0x48a0b4, 0x8cd4d4, 0xe0fcf0}};
constexpr Material kFurnace{{0x4c1018, 0x8c2424, 0xd04c30, 0xf89050, 0xffd898}};
constexpr Material kSail   {{0x786c8c, 0xb0a4b8, 0xe8dcdc, 0xfcf6ec, 0xffffff}};
// clang-format on

enum Mood { CALM, BLINKING, ANGRY, HURT, PROUD };

// A bird's head at the bow.
Figure figurehead(const Material& hull, int mood, bool fire) {
  Figure f;
  f.limb(hull, 24, 19, 26, 13, 3, 3.4);
  f.limb(kGold, 27.6, mood == ANGRY ? 12.4 : 13.6, 30, 14.4, 1.7, 0.5);
  if (fire && mood == ANGRY) f.limb(kGold, 27.4, 15.8, 29.4, 17, 1.3, 0.5);
  f.curve(fire ? kCoin : kSail, {24.6, 10.6}, {22, 6}, {18.6, 7}, 1.5, 0.4);
  if (mood == BLINKING) return f.dot(kDark, 0, 25, 13, 2, 1);
  if (mood == HURT)
    return f.dot(kDark, 0, 25, 11)
        .dot(kDark, 0, 27, 11)
        .dot(kDark, 0, 26, 12)
        .dot(kDark, 0, 25, 13)
        .dot(kDark, 0, 27, 13);
  f.dot(kWhite, 4, 25, 11, 3, 3).dot(kDark, 0, 26, mood == PROUD ? 11 : 12, 2, 2);
  if (mood == ANGRY) f.dot(kDark, 0, 24, 10, 2, 1).dot(kDark, 0, 26, 11, 2, 1);
  return f;
}

Figure boat(const Material& hull, int mood, bool fire, int frame) {
  const double beat = std::sin(frame * 2 * std::numbers::pi / kStroke);
  Figure f = figurehead(hull, mood, fire);
  f.curve(hull, {6, 19}, {2, 17}, {2.6, 12}, 2, 0.8);  // the stern curls up
  f.polygon(hull, {{4, 18}, {27, 18}, {24, 27}, {19, 29.4}, {11, 29.4}, {6, 26}}, 1.2).bulge(4);
  f.limb(kWood, 3.4, 17.6, 27, 17.6, 1.4);
  if (fire) f.circle(kDark, 20.6, 23.6, 3).bulge(1).circle(kCoin, 20.6, 23.6, 1.6).soft();
  for (double back : {0.0, 3.4})
    f.limb(kSail, 14 - back * 0.4, 22, 6.4 - back * 0.3, 24 - beat * 4 + back, 1.9, 1.2);
  return f;
}
Drawing boat(bool fire, int mood) {
  return [=](Style, int frame) { return boat(fire ? kFurnace : kHull, mood, fire, frame); };
}

Figure cloud(Style, int frame) {
  const double puff = frame % 2 ? 0.5 : 0;
  Figure f;
  f.circle(kCloud, 7, 10, 5).circle(kCloud, 25, 10, 5 - puff).soft();
  f.circle(kCloud, 12.4, 7.4 - puff, 5.4).soft().circle(kCloud, 19.6, 7.4, 5.4 + puff).soft();
  return f.limb(kCloud, 7, 13, 25, 13, 4.6)
      .soft()
      .limb(kPipe, 11, 15.4, 21, 15.4, 0.6)
      .tone(0.8)
      .bare();
}

// The car's shot: a ball of embers with a tail.
Figure shot(Style, int frame) {
  Figure f;
  for (double side : {-3.0, 0.0, 3.0})
    f.limb(kFurnace, 14, 12 + side, 3 + (frame + (side == 0 ? 1 : 0)) % 2 * 3, 12 + side * 1.6, 3,
           0.5);
  return f.circle(kFurnace, 15, 12, 6.6).circle(kCoin, 16, 12, 3.6).soft();
}

constexpr Frame kBoat = {.width = 32,
                         .height = 32,
                         .xorigin = 16,
                         .yorigin = 16,
                         .frames = kStroke,
                         .box = {3, 10, 28, 30}};

Entries boats(const std::string& name, bool fire) {
  Entries all = in_all_styles(name, kBoat, boat(fire, CALM));
  for (auto [word, mood] :
       {std::pair{"_eyes", BLINKING}, {"_evil", ANGRY}, {"_damage", HURT}, {"_kest", PROUD}})
    all += in_all_styles(name + word, kBoat, boat(fire, mood));
  return all;
}

constexpr Frame kShot = {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 2};

const Pictures pictures = {
    boats("clown", false),
    boats("clown_fire", true),
    in_all_styles("cloud_cumbel",
                  {.width = 32, .height = 20, .xorigin = 16, .yorigin = 8, .frames = 2}, cloud),
    as(Role::danger, in_all_styles({"spr_ORVO_fire_clown", "spr_TESK_fire_clown_big",
                                    "spr_fire_clown_big", "spr_KAVRA_fire_clown"},
                                   kShot, shot)),
};

}  // namespace
}  // namespace art

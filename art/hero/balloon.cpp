#include "art/hero/wanderer.h"

// Blown up: his cloak is a balloon, knotted below, with its string.
// Only his head and the ends of his scarf look out.
namespace art {
namespace {

constexpr Material kRubber{{0x7c1430, 0xb82040, 0xf04058, 0xff8c90, 0xffe0dc}};

// Round his middle. He paddles with his scarf, or holds his breath.
Figure balloon(const Character& hero, int frame) {
  const double flaps = frame == 1 ? 2.4 : 0, puffs = frame == 2 ? 0.8 : 0;
  const double middle = 1.6, radius = 7.8 + puffs;
  Figure f;
  for (double side : {-1.0, 1.0})
    f.curve(hero.scarf, {side * 4, -3}, {side * 9, -5 + flaps}, {side * 11.6, -2.6 - flaps}, 1.1,
            1.7);
  f.curve(kBone, {0, 9}, {-3, 11}, {-5.6, 10}, 0.5);  // a string, and the knot above it
  f.polygon(kRubber, {{-2.6, 11}, {2.6, 11}, {0, 7}}, 0.3);
  f.circle(kRubber, 0, middle - 0.6, radius).tone(0.5);
  f.limb(kRubber, 0, middle + 2, 0, 7.4, 6, 1.4).soft().tone(0.5);  // it narrows to the knot
  f.limb(kWhite, -5, 0, -4, -2.4, 0.8).tone(1).bare();
  f.limb(hero.scarf, -4.6, -2.4, 4.6, -2.4, 1.5);
  return f.add(portrait(hero, {0, -6}, PELK));
}

// The breath that drives him, in three small clouds.
Figure breath(Style, int frame) {
  double t = frame / 6.0;
  Figure f;
  for (double side : {-1.0, 0.0, 1.0})
    f.circle(kCloud, 9 - 6 * t, 8 + side * (2 + 4 * t), (side == 0 ? 3.2 : 2.4) * (1.1 - t));
  return f;
}

Entries each_hero(const std::string& name, const Frame& frame, double x, double y, double turn) {
  Entries made;
  const std::pair<const char*, const Character&> heroes[] = {
      {"spr_pelto_", kPelto}, {"spr_brask_", kBrask}, {"spr_quib_", kQuib}, {"spr_lirra_", kLirra}};
  for (const auto& [word, hero] : heroes)
    made.push_back(
        {word + name, frame,
         [=, &hero](Style, int i) { return balloon(hero, i).turn(turn, 0, 0).move(x, y); }, PELK});
  return made;
}

const Pictures pictures = {
    // What carries him points to the right, where its heading is 0.
    each_hero("pballon",
              {.width = 32,
               .height = 32,
               .xorigin = 16,
               .yorigin = 16,
               .frames = 3,
               .box = {4, 4, 27, 27}},
              16, 16, -90),
    each_hero("balloon", {.width = kHeroWidth, .height = kHeroHeight, .xorigin = kHeroWidth / 2},
              kHeroMiddle, 19.6, 0),
    in_style(PELK, "spr_smoke_pballoon",
             {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 6}, breath),
};

}  // namespace
}  // namespace art

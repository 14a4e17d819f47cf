#include "art/hero/wanderer.h"

// Blown up like a balloon.
namespace art {
namespace {

// Round his middle: puffed up, his arms and legs stick out. He paddles, or blows his cheeks up.
Figure balloon(const Character& hero, int frame) {
  double paddle = frame == 1 ? 1.4 : 0;
  bool puffs = frame == 2;
  Figure f;
  f.limb(hero.hood, -1, -9, -5, -12.4, 2.2, 1);
  for (double side : {-1.0, 1.0}) {
    f.limb(hero.shoes, side * 3.6, 10.2, side * 4.6, 11 - paddle * side, 1.7);
    f.limb(hero.scarf, side * 9.6, puffs ? 4 : 1, side * 11.6, puffs ? 6 : 1 - paddle * side, 1.5);
  }
  f.circle(hero.hood, 0, 0, 10.4);
  f.limb(hero.scarf, -7.8, 5.4, 7.8, 5.4, 1.3);
  f.ellipse(kSkin, 1.4, -2, 6.4, 5.2).tone(0.75);
  for (double x : {-1.0, 3.0}) f.dot(kDark, 0, x, -4, 2, 3).dot(kWhite, 4, x, -4);
  for (double x : {-4.0, 5.0}) f.circle(kRoseCloth, x + 0.5, 0.5, puffs ? 1.5 : 1).tone(0.6).bare();
  return f.dot(kSkin, 0, 1, 1, puffs ? 1 : 2, 1);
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

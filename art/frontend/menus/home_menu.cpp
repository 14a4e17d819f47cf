#include <string>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/level_card.h"
#include "frontend/icon_names.h"

// The home menu: a sheet at the right with the ways to the other screens, one patch for each.
namespace art {
namespace {

constexpr double kWide = 160, kHigh = 32;

// --- Signs, 24 px wide -----------------------------------------------------------------------

Figure blocks() {
  Figure f;
  f.add(small_block(TESK, 3.5, 15.5, 8)).add(small_block(KAVRA, 12, 15.5, 8));
  return f.add(small_block(PELK, 3.5, 7.5, 8)).add(small_block(ORVO, 14, 4, 8));
}

Figure cup() {
  Figure f;
  f.ring(kGold, 7, 9, 4, 4, 1.6).ring(kGold, 17, 9, 4, 4, 1.6);
  f.polygon(kGold, {{6.4, 5}, {17.6, 5}, {15.4, 14}, {8.6, 14}}, 1).bulge(2.4);
  return f.limb(kGold, 12, 14, 12, 19, 1.2).box(kWood, 7.6, 19, 8.8, 4, 0.8).bulge(1.2);
}

Figure globe() {
  Figure f;
  f.circle(kPipe, 12, 13.4, 9.4).bulge(5);
  f.ellipse(kLeaf, 9, 10, 4, 3, 20)
      .soft()
      .bulge(2)
      .ellipse(kLeaf, 15.6, 16, 3.4, 4, -20)
      .soft()
      .bulge(2);
  return f.ellipse(kLeaf, 7.6, 18, 2, 1.4).soft().bulge(1);
}

Figure books() {
  Figure f;
  f.box(kRedShell, 3.6, 6, 5, 17, 0.8).bulge(1.4).box(kLeaf, 9.2, 4, 5, 19, 0.8).bulge(1.4);
  Figure leaning;
  leaning.box(kBlueScale, 15, 6, 5, 17, 0.8).bulge(1.4).turn(10, 17, 23);
  return f.add(leaning).dot(kCoin, 3, 5, 9, 2, 2).dot(kCoin, 3, 11, 8, 2, 2);
}

Drawing big(const Material& cloth, const Material& ink) {
  return [&cloth, &ink](Style, int where) {
    using enum menu_icon::HomeButton;
    const auto [word, sign] = where == EDITOR      ? std::pair("EDITOR", blocks())
                              : where == CHALLENGE ? std::pair("RETOS", cup())
                              : where == ONLINE    ? std::pair("MUNDIALES", globe())
                                                   : std::pair("BIBLIOTECA", books());
    Figure f = patch(1, 1, kWide - 2, kHigh - 2, cloth);
    f.add(sign, 8, 2.4);
    return f.add(big_text(word, 42, 10.6, 11, 2.6, ink));
  };
}

// --- The small buttons -----------------------------------------------------------------------

Figure gear(double x, double y, double size, const Material& metal) {
  Figure f;
  for (int i = 0; i < 4; ++i)
    f.add(Figure().limb(metal, x - size, y, x + size, y, size * 0.26).turn(i * 45, x, y));
  return f.circle(metal, x, y, size * 0.74)
      .soft()
      .bulge(size * 0.3)
      .circle(kFelt, x, y, size * 0.3)
      .bare()
      .tone(0.5);
}

Figure way_out(const Material& door) {
  Figure f;
  f.box(door, 5, 4.4, 9, 14, 0.8).bulge(1.4).dot(kCoin, 3, 11, 11, 1.5, 1.5);
  return f
      .path(kGlow, {{12.4, 11.4}, {19, 11.4}, kLift, {16.2, 8.6}, {19, 11.4}, {16.2, 14.2}}, 1.1)
      .bulge(0.8);
}

Figure small(Style, int does) {
  using enum menu_icon::SmallButton;
  Figure f = patch(1, 1, 22, 21);
  if (does == SETTINGS) f.add(gear(12, 11.5, 7.2, kIron));
  if (does == EXIT) f.add(way_out(kWood));
  if (does == LOG_OUT)
    f.circle(kBlueScale, 9.4, 8.4, 3)
        .add(Figure().limb(kBlueScale, 6.4, 16, 12.4, 16, 2.4))
        .path(kRedShell, {{15, 6}, {19.4, 10.4}, kLift, {19.4, 6}, {15, 10.4}}, 1)
        .bulge(0.8);
  return f;
}

// She has nothing to do and is pleased about every visit.
Figure dove(Style, int awake) {
  Figure f;
  f.limb(kOrangeCloth, 14, 26, 14, 30, 0.8).limb(kOrangeCloth, 18, 26, 18, 30, 0.8);
  f.polygon(kCloud, {{4, 16}, {13, 17}, {11, 24}}, 1).bulge(1.6);
  f.ellipse(kCloud, 16, 21, 8, 6, 14).circle(kCloud, 22, 13, 4.6).soft();
  f.polygon(kOrangeCloth, {{26, 12}, {30, 13.6}, {26, 15}}, 0.4).dot(kDark, 0, 23, 11, 1.5, 2);
  Figure wing;
  wing.ellipse(kFarHill, 13, 20, 5.6, 3.4, 10).bulge(2);
  if (awake) wing.turn(-46, 17, 20).move(0, -2);
  return f.add(wing).move(0, awake ? -2 : 0);
}

// --- The sheet -------------------------------------------------------------------------------

// At the left the four who live here look on from a quilt that they have just sewn.
Figure sheet(Style, int) {
  constexpr double kLeft = 200, kTop = 4, kWall = 168;
  Figure f = felt(kLeft, kTop, 180, 208, 7);
  f.add(big_text("MENU", kLeft + 12, kTop + 9, 14, 3.4, kLinen));
  const Material* cloths[] = {&kTealCloth, &kVioletCloth, &kBlueCloth, &kRoseCloth};
  for (int row = 0; row < 3; ++row)
    for (int column = 0; column < 11; ++column)
      f.add(quilt_patch(12 + column * 16, kWall + row * 16, 16, *cloths[(row * 3 + column) % 4]));
  const Character* all[] = {&kPelto, &kBrask, &kQuib, &kLirra};
  const Pose poses[] = {kGoal.poses[0], kIdle.poses[0], kUp.poses[0], kWalk.poses[1]};
  for (int i = 0; i < 4; ++i)
    f.add(wanderer(*all[i], kBig, poses[i]).scale(1.5, 1.5, kHeroMiddle, kHeroGround),
          34 + i * 42 - kHeroMiddle, kWall - kHeroGround);
  return f;
}

const Pictures pictures = {
    in_style(KAVRA, "spr_edit_menu", {.width = 384, .height = 216}, sheet),
    in_style(KAVRA, "spr_button_home", {.width = 160, .height = 32, .frames = 4},
             big(kLinen, kFelt)),
    in_style(KAVRA, "spr_button_home_pressed", {.width = 160, .height = 32, .frames = 4},
             big(kGlow, kWhite)),
    in_style(KAVRA, "spr_paloma", {.width = 34, .height = 33, .frames = 2}, dove),
    in_style(KAVRA, "spr_settings_button", {.width = 24, .height = 23, .frames = 3}, small),
};

}  // namespace
}  // namespace art

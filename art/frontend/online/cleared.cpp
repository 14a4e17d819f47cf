#include <cmath>

#include "art/hero/actions.h"
#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "art/ui/sewn_land.h"

// What follows a cleared level, and the two hearts with which one judges it.
namespace art {
namespace {

// --- The quilt -------------------------------------------------------------------------------

Figure patch_of_quilt(Style, int which) {
  const Material* cloths[] = {&kTealCloth, &kVioletCloth, &kBlueCloth, &kFelt, &kTealCloth};
  const Material& cloth = *cloths[which % 5];
  Figure f;
  f.box(cloth, 0, 0, 24, 24, 1).bare().tone(0.28).box(cloth, 0.8, 0.8, 22.4, 22.4, 1.6).bulge(1.4);
  return f.add(seam(4, 3.2, 20, 3.2)).add(seam(4, 20.8, 20, 20.8));
}

// One letter a frame, around its middle.
constexpr const char* kCheer = "¡SUPERADO!";
Figure cheer(Style, int which) {
  constexpr double kLetter = 34, kStroke = 8, kMiddle = 20;
  const char32_t letter = letters_of(kCheer)[static_cast<std::size_t>(which)];
  const double x = kMiddle - big_letter_width(letter, kLetter, kStroke) / 2;
  Figure f = big_letter(letter, x, 4.4, kLetter, kStroke, kDark);
  return f.add(big_letter(letter, x, 2, kLetter, kStroke, which % 2 ? kCoin : kOrangeCloth));
}

// Below what is told he stands in his sewn world and cheers.
Figure panel(Style, int) {
  constexpr double kLeft = 14, kWide = 276, kFoot = 124;
  Figure f = felt(1, 1, 302, 166, 7);
  f.box(kLinen, 12, 25, 280, 1, 0).bare().tone(0.3).opacity(0.4);
  Figure land;
  land.add(felt_hill(kBlueCloth, kThread, 96, kFoot, 74, 26))
      .add(felt_hill(kBlueCloth, kThread, 214, kFoot, 70, 30));
  land.add(pin_tree(kRoseCloth, 84, kFoot - 22, 12, -1))
      .add(pin_tree(kCoin, 218, kFoot - 28, 14, 1));
  land.add(felt_hill(kTealCloth, kThread, 52, kFoot, 38, 14))
      .add(felt_hill(kTealCloth, kThread, 250, kFoot, 40, 16))
      .add(felt_hill(kTealCloth, kThread, 152, kFoot, 76, 10))
      .add(reel_house(kRoseCloth, 36, kFoot - 10, 0.9));
  f.add(land).add(seam(kLeft, kFoot + 1, kLeft + kWide, kFoot + 1));
  Figure hero = wanderer(kPelto, kBig, kGoal.poses[0]);
  return f.add(hero.scale(1.3, 1.3, kHeroMiddle, kHeroGround), 66 - kHeroMiddle,
               kFoot - 12 - kHeroGround);
}

Figure icon(Style, int clock) {
  Figure f;
  if (clock) {
    f.circle(kWhite, 7, 7.4, 5.4).bulge(1.2);
    return f.path(kDark, {{7, 4.4}, {7, 7.6}, {9.4, 8.8}}, 0.6).bare().tone(0.2);
  }
  f.polygon(kGold, {{2, 4}, {8, 4}, {12, 7.4}, {8, 10.8}, {2, 10.8}}, 0.8).bulge(1.2);
  return f.circle(kDark, 8.6, 7.4, 0.9).bare().tone(0.3);
}

// A rosette; the light runs over it.
Drawing badge(const Material& cloth, const char* above, const char* below) {
  return [&cloth, above, below](Style, int frame) {
    Figure f;
    f.polygon(cloth, {{16, 36}, {11, 53}, {17, 50}, {22, 54}, {24, 38}}, 0.6).bulge(1.4);
    f.polygon(cloth, {{36, 36}, {41, 53}, {35, 50}, {30, 54}, {28, 38}}, 0.6).bulge(1.4);
    for (int i = 0; i < 12; ++i)
      f.circle(cloth, 26 + 18 * std::sin(i * 0.5236), 23 - 18 * std::cos(i * 0.5236), 4).soft();
    f.circle(kGold, 26, 23, 17).bulge(2);
    const double light = frame * 0.7854;
    f.circle(kWhite, 26 + 14 * std::sin(light), 23 - 14 * std::cos(light), 1.6)
        .bare()
        .tone(1)
        .opacity(0.8);
    auto line = [&f](const char* text, double y) {
      f.add(big_text(text, 26 - big_text_width(text, 5.6, 1.4, 0.5) / 2, y, 5.6, 1.4, kDark, 0.5));
    };
    line(above, 15);
    line(below, 24);
    return f;
  };
}

// --- Hearts ----------------------------------------------------------------------------------

Figure button(Style, int state) {
  const Material* cloths[] = {&kLinen, &kRoseCloth, &kBlueCloth, &kFaded};
  return patch(1, 1, 54, 34, *cloths[state]);
}

Drawing heart(bool broken) {
  return [broken](Style, int state) {
    enum { PLAIN, CHOSEN, GREY };
    const Material& colour = state == GREY     ? kFaded
                             : state == CHOSEN ? kWhite
                             : broken          ? kBlueCloth
                                               : kRoseCloth;
    Figure f;
    f.polygon(
         colour,
         {{9, 15}, {3, 8}, {3.6, 4.4}, {6.6, 3.4}, {9, 5.6}, {11.4, 3.4}, {14.4, 4.4}, {15, 8}}, 1)
        .bulge(2);
    if (broken) f.path(kDark, {{9.8, 5}, {7.6, 8}, {10.4, 9.8}, {8.6, 14}}, 0.6).bare().tone(0.2);
    return f;
  };
}

constexpr Frame kHeart{.width = 18, .height = 18, .xorigin = 9, .yorigin = 9, .frames = 3};
constexpr Frame kBadge{.width = 52, .height = 56, .xorigin = 26, .yorigin = 28, .frames = 8};
const Pictures pictures = {
    in_style(KAVRA, "spr_superado_bg",
             {.width = 24, .height = 24, .xorigin = 12, .yorigin = 12, .frames = 5},
             patch_of_quilt),
    in_style(KAVRA, "spr_superado_texto",
             {.width = 40, .height = 42, .xorigin = 20, .yorigin = 20, .frames = 10}, cheer),
    in_style(KAVRA, "spr_superado_panel", {.width = 304, .height = 168}, panel),
    in_style(KAVRA, "spr_superado_icons", {.width = 14, .height = 14, .frames = 2}, icon),
    in_style(KAVRA, "spr_superado_first", kBadge, badge(kRedShell, "PRIMERA", "VEZ")),
    in_style(KAVRA, "spr_superado_record", kBadge, badge(kBlueCloth, "NUEVO", "RECORD")),
    in_style(KAVRA, "spr_nm_heart",
             {.width = 56, .height = 36, .xorigin = 28, .yorigin = 18, .frames = 4}, button),
    in_style(KAVRA, "spr_nm_like", kHeart, heart(false)),
    in_style(KAVRA, "spr_nm_dislike", kHeart, heart(true)),
};

}  // namespace
}  // namespace art

#include <cmath>

#include "art/picture.h"

// What blasters and cannons fire: iron pikes that swim through the air, large ones drawn with all
// their teeth, and plain balls. Red ones turn after the hero.
namespace art {
namespace {

// clang-format off
constexpr Material kIronScale {{0x10142c, 0x283458, 0x4a6290, 0x84a4c4, 0xd8ecf8}};
constexpr Material kNightScale{{0x14203c, 0x1c4870, 0x3478a0, 0x70b0c8, 0xcceef4}};
constexpr Material kRedScale  {{0x4c0c1c, 0x8c182c, 0xd83838, 0xfc7c5c, 0xffd0a8}};
// clang-format on
constexpr Material kBlast{{0x9c3010, 0xe06818, 0xffa830, 0xffdc70, 0xfffbd8}};

const Material& scale_of(int look) {  // by day, in the dark, hunting
  static constexpr const Material* kScales[] = {&kIronScale, &kNightScale, &kRedScale};
  return *kScales[look];
}
enum { DAY_LOOK, DARK_LOOK, HUNTING };

// It faces right, in a case of brass, and fire drives it.
Figure pike(const Material& scale, int frame) {
  const double flare = frame % 2 ? 1 : 0;
  Figure f;
  for (double side : {-2.0, 2.0})
    f.limb(kBlast, 4.4, 8 + side * 0.7, 1.6 + flare, 8 + side, 1.6, 0.4).soft();
  f.limb(kBlast, 4.4, 8, 2 - flare, 8, 1.8, 0.5).soft();
  f.limb(scale, 7, 8, 9.6, 8, 3.6, 4.2)
      .polygon(scale, {{9, 3.8}, {14.8, 8.2}, {9, 12.2}}, 0.4)
      .soft();
  f.box(kGold, 3.8, 4, 3.6, 8, 0.8).bulge(1.6).dot(kGold, 0, 5, 5).dot(kGold, 0, 5, 10);
  if (scale == kRedScale)  // hunters wear a white stripe
    f.limb(kBone, 8.6, 5.6, 8.6, 11, 0.8).bare().tone(0.9);
  f.dot(kDark, 0, 10, 10, 4, 1).dot(kWhite, 4, 11, 9);
  return f.dot(kWhite, 4, 9, 5, 2, 2).dot(kDark, 0, 10, 6).dot(kDark, 0, 9, 4, 2, 1);
}
Drawing pikes(int look) {
  return [look](Style, int frame) { return pike(scale_of(look), frame); };
}
Figure by_look(Style, int look) { return pike(scale_of(look), 0); }
// Turned to the left about its middle, the second one is upright again.
Figure hunting(Style, int frame) {
  return frame == 0 ? pike(scale_of(HUNTING), 0) : pike(scale_of(HUNTING), 0).flip(8);
}

// Four cells long, facing left.
Figure great_pike(const Material& scale) {
  Figure f;
  f.polygon(scale, {{48, 32}, {62, 12}, {57, 32}, {62, 52}}, 1).bulge(4);
  f.polygon(scale, {{28, 14}, {46, 4}, {44, 18}}, 0.8).bulge(3);
  f.ellipse(scale, 31, 32, 23, 20)
      .polygon(scale, {{20, 13}, {3, 30}, {10, 36}, {24, 34}}, 2)
      .soft();
  f.polygon(scale, {{24, 50}, {6, 46}, {12, 37}, {26, 38}}, 1.6).soft();
  f.polygon(kDark, {{6, 35}, {28, 33}, {30, 37}, {26, 40}, {9, 44}}, 0.6).tone(0).bare();
  for (int i = 0; i < 5; ++i) {
    const double x = 8 + i * 4;
    f.polygon(kBone, {{x, 34.4}, {x + 3.4, 34.2}, {x + 1.4, 38.4}}, 0.1).bare().tone(0.9);
    f.polygon(kBone, {{x + 2, 42.4 - i * 0.6}, {x + 5, 41.8 - i * 0.6}, {x + 3.6, 38.6}}, 0.1)
        .bare()
        .tone(0.7);
  }
  f.circle(kWhite, 22, 24, 4.6).tone(0.9).circle(kDark, 20, 24.6, 2).tone(0).bare();
  f.limb(scale, 14, 19.4, 27, 18, 1.9);
  if (scale == kRedScale) f.curve(kBone, {31, 14}, {37, 32}, {31, 50}, 1.6).bare().tone(0.9);
  // Gill plates and rivets.
  f.curve(kDark, {36, 18}, {43, 32}, {36, 46}, 0.7)
      .bare()
      .curve(kDark, {41, 20}, {47, 32}, {41, 44}, 0.6)
      .bare();
  for (double y : {24.0, 32.0, 40.0}) f.circle(kCoin, 51 - std::abs(y - 32) * 0.3, y, 1.2).bare();
  return f;
}
Figure great(Style, int look) { return great_pike(scale_of(look)); }
// By theme: land, caves and nights, castle, haunted, wood, desert, sky.
Figure great_by_theme(Style, int theme) {
  constexpr std::uint32_t kLights[] = {0, 0, 0x505060, 0x58406c, 0x2c6c48, 0xc08848, 0xa8c8f4};
  const Material& scale = scale_of(theme == 1 ? DARK_LOOK : DAY_LOOK);
  return great_pike(theme < 2 ? scale : mixed(scale, kLights[theme], 0.35));
}
Figure great_hunter(Style, int) { return great_pike(scale_of(HUNTING)); }
Figure to_the_right(Style, int) { return great_pike(scale_of(HUNTING)).mirror(32); }
Figure turned_over(Style, int) { return great_pike(scale_of(HUNTING)).mirror(32).flip(32); }

Figure ball(Style, int look) {
  Figure f;
  f.circle(scale_of(look), 8, 8, 5.6);
  return f.limb(kCoin, 3.4, 9.6, 12.6, 6.4, 0.7).bare().tone(0.7).dot(kWhite, 4, 5, 4, 2, 1);
}

constexpr Frame kSmall = {.width = 16, .height = 16, .xorigin = 8, .frames = 2};
constexpr Frame middle(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = frames};
}
constexpr Frame large(int frames) {
  return {.width = 64,
          .height = 64,
          .xorigin = 32,
          .yorigin = 32,
          .frames = frames,
          .box = {5, 12, 58, 51}};
}

const Pictures pictures = {
    in_styles({ORVO, TESK, PELK}, "bulletzorb", kSmall, by_look),
    in_style(KAVRA, "spr_KAVRA_bulletzorb", kSmall, pikes(DAY_LOOK)),
    in_all_styles({"spr_ORVO_bulletzorb_deads", "spr_TESK_bulletzorb_deads", "spr_zorb_deads",
                   "spr_KAVRA_bulletzorb_deads"},
                  middle(3), by_look),
    in_styles({ORVO, TESK, PELK}, "bulletzorb_red", middle(2), hunting),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_right", middle(2), pikes(HUNTING)),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_left", middle(2),
             [](Style, int frame) { return pike(scale_of(HUNTING), frame).flip(8); }),
    in_styles({ORVO, TESK, PELK}, "gigazorb", large(2), great),
    in_style(KAVRA, "spr_KAVRA_gigazorb", large(7), great_by_theme),
    one_sheet("spr_zorbgiga_red", large(1), to_the_right),
    one_sheet("spr_zorbgiga_red_i", large(1), turned_over),
    one_sheet("spr_zorbgiga_red_res", large(1), great_hunter),
    in_all_styles("cannonball", middle(3), ball),
};

}  // namespace
}  // namespace art

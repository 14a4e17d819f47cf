#include "art/picture.h"

// What blasters and cannons fire: harpoons through a reel, whose thread trails behind them, glowing
// flat-irons, and plain balls. Red ones have an eye: they turn after the hero.
namespace art {
namespace {

// clang-format off
constexpr Material kDayColour  {{0x10142c, 0x283458, 0x4a6290, 0x84a4c4, 0xd8ecf8}};
constexpr Material kNightColour{{0x14203c, 0x1c4870, 0x3478a0, 0x70b0c8, 0xcceef4}};
constexpr Material kRedColour  {{0x4c0c1c, 0x8c182c, 0xd83838, 0xfc7c5c, 0xffd0a8}};
// clang-format on
constexpr Material kBlast{{0x9c3010, 0xe06818, 0xffa830, 0xffdc70, 0xfffbd8}};

const Material& colour_of(int look) {  // by day, in the dark, hunting
  static constexpr const Material* kColours[] = {&kDayColour, &kNightColour, &kRedColour};
  return *kColours[look];
}
enum { DAY_LOOK, DARK_LOOK, HUNTING };

// It flies to the right.
Figure reel(const Material& thread, int frame) {
  const double wave = frame % 2 ? 1.4 : -1.4;
  const bool hunts = thread == kRedColour;
  Figure f;
  f.curve(thread, {4, 8}, {2.6, 8 - wave * 2}, {1.4, 8 + wave}, 0.8);
  f.limb(kSteel, 3, 8, 11, 8, 0.9);
  f.polygon(kSteel, {{9, 2.6}, {14.9, 8}, {9, 13.4}, {10.4, 8}}, 0.1);
  f.box(thread, 4, 4.8, 4.4, 6.4, 0.6).tone(0.6);
  if (hunts) {  // with an eye, and fins to steer with
    f.circle(kBone, 6.4, 8, 2.4).bare().tone(1).circle(kDark, 7, 8, 1.1).bare().tone(0);
    for (double side : {-1.0, 1.0})
      f.polygon(kBone, {{5.4, 8 + 3.6 * side}, {1.4, 8 + 6.6 * side}, {2.2, 8 + 2.6 * side}}, 0.2);
    return f;
  }
  f.dot(thread, 1, 5, 5, 1, 6).dot(thread, 1, 7, 5, 1, 6);
  for (double x : {3.6, 8.8}) f.limb(kWood, x, 4, x, 12, 0.9);
  return f;
}
Drawing reels(int look) {
  return [look](Style, int frame) { return reel(colour_of(look), frame); };
}
Figure by_look(Style, int look) { return reel(colour_of(look), 0); }
// Turned to the left about its middle, the second one is upright again.
Figure hunting(Style, int frame) {
  return frame == 0 ? reel(colour_of(HUNTING), 0) : reel(colour_of(HUNTING), 0).flip(8);
}

// Four cells long, facing left, with a solid round grip: there one may land. Embers burn in it.
Figure flat_iron(const Material& metal) {
  Figure f;
  f.limb(kWood, 28, 22, 50, 22, 5.6).limb(kIron, 34, 27, 45, 27, 4);
  f.polygon(metal, {{6, 44}, {12, 36}, {24, 28}, {38, 25}, {54, 27}, {58, 33}, {58, 44}}, 1.6)
      .bulge(6);
  f.polygon(kBlast, {{3.4, 45.6}, {59, 45.6}, {59, 50}, {10, 50}}, 1).bulge(2);
  if (metal == kRedColour) {  // it aims, and turns
    f.circle(kGold, 19.4, 36.6, 6.8).circle(kBone, 19, 36.6, 5).bare().tone(1);
    f.circle(kDark, 16.6, 37, 2.8).bare().tone(0).dot(kWhite, 4, 15, 35, 2, 2);
  } else {  // straight ahead, whoever is in its way
    for (double x : {30.0, 39.0, 48.0})
      f.path(kBlast, {{x + 2, 33}, {x - 3, 37}, {x + 2, 41}}, 1.3).tone(0.8);
  }
  f.scale(0.86, 1, 5, 32);
  Figure jet;  // it flies
  jet.polygon(kBlast, {{48, 28}, {56, 31}, {55, 34}, {62, 37}, {55, 40}, {56, 43}, {48, 45}}, 0.4)
      .tone(0.75);
  return jet.add(f);
}
Figure great(Style, int look) { return flat_iron(colour_of(look)); }
// By theme: land, caves and nights, castle, haunted, wood, desert, sky.
Figure great_by_theme(Style, int theme) {
  constexpr std::uint32_t kLights[] = {0, 0, 0x505060, 0x58406c, 0x2c6c48, 0xc08848, 0xa8c8f4};
  const Material& colour = colour_of(theme == 1 ? DARK_LOOK : DAY_LOOK);
  return flat_iron(theme < 2 ? colour : mixed(colour, kLights[theme], 0.35));
}
Figure great_hunter(Style, int) { return flat_iron(colour_of(HUNTING)); }
Figure to_the_right(Style, int) { return flat_iron(colour_of(HUNTING)).mirror(32); }
Figure turned_over(Style, int) { return flat_iron(colour_of(HUNTING)).mirror(32).flip(32); }

Figure ball(Style, int look) {
  Figure f;
  f.circle(colour_of(look), 8, 8, 5.6);
  f.curve(kBlast, {3.4, 9.6}, {7, 11.4}, {12.4, 7}, 0.7).bare().tone(0.5);  // it still glows
  return f.curve(kBlast, {7, 10.4}, {6.4, 7.4}, {8.6, 5}, 0.6)
      .bare()
      .tone(0.5)
      .dot(kWhite, 4, 5, 4, 2);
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
    in_style(KAVRA, "spr_KAVRA_bulletzorb", kSmall, reels(DAY_LOOK)),
    in_all_styles({"spr_ORVO_bulletzorb_deads", "spr_TESK_bulletzorb_deads", "spr_zorb_deads",
                   "spr_KAVRA_bulletzorb_deads"},
                  middle(3), by_look),
    in_styles({ORVO, TESK, PELK}, "bulletzorb_red", middle(2), hunting),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_right", middle(2), reels(HUNTING)),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_left", middle(2),
             [](Style, int frame) { return reel(colour_of(HUNTING), frame).flip(8); }),
    in_styles({ORVO, TESK, PELK}, "gigazorb", large(2), great),
    in_style(KAVRA, "spr_KAVRA_gigazorb", large(7), great_by_theme),
    one_sheet("spr_zorbgiga_red", large(1), to_the_right),
    one_sheet("spr_zorbgiga_red_i", large(1), turned_over),
    one_sheet("spr_zorbgiga_red_res", large(1), great_hunter),
    in_all_styles("cannonball", middle(3), ball),
};

}  // namespace
}  // namespace art

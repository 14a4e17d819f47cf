#include "art/picture.h"

// What blasters and cannons fire: harpoons through a reel, whose thread trails behind them, and
// plain balls; and the sewing machines that come from nowhere. What turns after the hero is a
// magnet, small or great: it is drawn to him.
namespace art {
namespace {

// clang-format off
constexpr Material kDayColour  {{0x10142c, 0x283458, 0x4a6290, 0x84a4c4, 0xd8ecf8}};
constexpr Material kNightColour{{0x14203c, 0x1c4870, 0x3478a0, 0x70b0c8, 0xcceef4}};
constexpr Material kRedColour  {{0x4c0c1c, 0x8c182c, 0xd83838, 0xfc7c5c, 0xffd0a8}};
// clang-format on
constexpr Material kVelvet{{0x5c1454, 0x9c2c80, 0xe060a8, 0xfca0cc, 0xffe4f0}};
constexpr Material kRuler{{0x6c4410, 0xb47c1c, 0xecb434, 0xfcd860, 0xfff4b8}};

const Material& colour_of(int look) {  // by day, in the dark, hunting
  static constexpr const Material* kColours[] = {&kDayColour, &kNightColour, &kRedColour};
  return *kColours[look];
}
enum { DAY_LOOK, DARK_LOOK, HUNTING };

// It flies to the right.
Figure reel(const Material& thread, int frame) {
  const double wave = frame % 2 ? 1.4 : -1.4;
  Figure f;
  f.curve(thread, {4, 8}, {2.6, 8 - wave * 2}, {1.4, 8 + wave}, 0.8);
  f.limb(kSteel, 3, 8, 11, 8, 0.9);
  f.polygon(kSteel, {{9, 2.6}, {14.9, 8}, {9, 13.4}, {10.4, 8}}, 0.1);
  f.box(thread, 4, 4.8, 4.4, 6.4, 0.6).tone(0.6);
  f.dot(thread, 1, 5, 5, 1, 6).dot(thread, 1, 7, 5, 1, 6);
  for (double x : {3.6, 8.8}) f.limb(kWood, x, 4, x, 12, 0.9);
  return f;
}
Figure by_day(Style, int frame) { return reel(colour_of(DAY_LOOK), frame); }

// Its poles go ahead, to the right, and pins cling to them.
Figure small_magnet(int frame) {
  const double sway = frame % 2 ? 0.6 : -0.6;
  Figure f;
  for (double y : {4.4, 11.6}) f.limb(kSteel, 11, y, 14.4, y + (y < 8 ? sway : -sway), 0.6);
  f.path(kRedColour, {{10, 4.4}, {6, 4.4}, {3.6, 8}, {6, 11.6}, {10, 11.6}}, 1.9);
  for (double y : {2.6, 9.8}) f.box(kSteel, 9, y, 2.6, 3.6, 0.2).tone(0.95);
  return f.dot(kWhite, 4, 6, 3, 2);  // light falls from above
}
Figure by_look(Style, int look) {
  return look == HUNTING ? small_magnet(0) : reel(colour_of(look), 0);
}
Figure hunting(Style, int frame) { return small_magnet(frame); }
// Turned to the left about its middle, it is upright again.
Figure hunting_left(Style, int frame) { return small_magnet(frame).flip(8); }
Figure either_way(Style, int left) { return left ? small_magnet(0).flip(8) : small_magnet(0); }

// Strapped on where one may land: a pincushion without pins, soft and flat.
Figure saddle(double x, double top, double half, double arm) {
  Figure f;
  for (double side : {-1.0, 1.0})
    f.box(kGold, x + side * 0.66 * half - 1.2, top + 3, 2.4, arm, 0.2).tone(0.6);
  f.box(kVelvet, x - half, top, 2 * half, 6.4, 2.6).bulge(2);
  for (double tuft : {-0.5, 0.0, 0.5})
    f.circle(kGold, x + tuft * half, top + 2.6, 0.9).bare().tone(0.9);
  return f;
}

// Four cells long, an aeroplane with rulers for wings. It flies to the left, its needle ahead of
// all, and thread trails behind.
Figure sewing_machine(const Material& metal) {
  Figure f;
  f.curve(kVelvet, {50, 30}, {58, 29}, {62, 36}, 0.9);
  f.polygon(kRuler, {{43, 20}, {52, 20}, {61.4, 7}, {54, 7}}, 0.3).tone(0.75);
  f.limb(kSteel, 10, 32, 7.4, 39, 2.2).polygon(kSteel, {{5.4, 37}, {9.8, 38.8}, {2.2, 49}}, 0.1);
  f.circle(kWood, 52, 23, 6.4).bulge(2).circle(kGold, 53.6, 23, 3);
  f.box(metal, 6, 15, 45, 15, 4).bulge(4);
  f.polygon(metal, {{7, 17}, {19, 17}, {16, 35}, {5, 33}}, 2).bulge(4).soft();
  f.polygon(kRuler, {{21, 26}, {37, 26}, {57, 50}, {45, 50}}, 0.4).tone(0.75);
  for (int i = 0; i < 6; ++i) {
    const double x = 24 + 3.6 * i, y = 28.4 + 3.6 * i;
    f.limb(kDark, x, y, x + (i % 2 ? 3 : 6), y, 0.5).bare().tone(0.2);
  }
  return f.add(saddle(29, 10.4, 16, 12));
}
Figure great(Style, int look) { return sewing_machine(colour_of(look)); }
// By theme: land, caves and nights, castle, haunted, wood, desert, sky.
Figure great_by_theme(Style, int theme) {
  constexpr std::uint32_t kLights[] = {0, 0, 0x505060, 0x58406c, 0x2c6c48, 0xc08848, 0xa8c8f4};
  const Material& colour = colour_of(theme == 1 ? DARK_LOOK : DAY_LOOK);
  return sewing_machine(theme < 2 ? colour : mixed(colour, kLights[theme], 0.35));
}

// Its poles go ahead, to the left, and pins cling to them.
Figure great_magnet() {
  constexpr double kMiddle = 32, kArm = 12.4;
  Figure f;
  for (Point tip : {Point{4, 15}, {3.4, 21}, {6, 27}})
    for (double side : {-1.0, 1.0})
      f.limb(kSteel, 17, kMiddle - side * kArm, tip.x, kMiddle + side * (tip.y - kMiddle), 0.8);
  f.path(kRedColour,
         {{18, kMiddle - kArm},
          {40, kMiddle - kArm},
          {48, kMiddle - 8},
          {51, kMiddle},
          {48, kMiddle + 8},
          {40, kMiddle + kArm},
          {18, kMiddle + kArm}},
         6.4);
  for (double side : {-1.0, 1.0})
    f.box(kSteel, 12, kMiddle + side * kArm - 6.4, 10, 12.8, 0.6).bulge(3);
  return f.add(saddle(36, 10.4, 13, 12.4));
}
Figure great_hunter(Style, int) { return great_magnet(); }
Figure to_the_right(Style, int) { return great_magnet().mirror(32); }
Figure turned_over(Style, int) { return great_magnet().mirror(32).flip(32); }

Figure ball(Style, int look) {
  Figure f;
  f.circle(colour_of(look), 8, 8, 5.6);
  f.curve(kGunFire, {3.4, 9.6}, {7, 11.4}, {12.4, 7}, 0.7).bare().tone(0.5);  // it still glows
  return f.curve(kGunFire, {7, 10.4}, {6.4, 7.4}, {8.6, 5}, 0.6)
      .bare()
      .tone(0.5)
      .dot(kWhite, 4, 5, 4, 2);
}

constexpr Frame kSmall = {.width = 16, .height = 16, .xorigin = 8, .frames = 2};
constexpr Frame middle(int frames) {
  return {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = frames};
}
constexpr Frame large(int frames, Box box = {5, 12, 58, 51}) {
  return {.width = 64, .height = 64, .xorigin = 32, .yorigin = 32, .frames = frames, .box = box};
}

const Pictures pictures = {
    in_styles({ORVO, TESK, PELK}, "bulletzorb", kSmall, by_look),
    in_style(KAVRA, "spr_KAVRA_bulletzorb", kSmall, by_day),
    in_all_styles({"spr_ORVO_bulletzorb_deads", "spr_TESK_bulletzorb_deads", "spr_zorb_deads",
                   "spr_KAVRA_bulletzorb_deads"},
                  middle(3), by_look),
    in_styles({ORVO, TESK, PELK}, "bulletzorb_red", middle(2), either_way),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_right", middle(2), hunting),
    in_style(KAVRA, "spr_KAVRA_bulletzorb_red_left", middle(2), hunting_left),
    in_styles({ORVO, TESK, PELK}, "gigazorb", large(2), great),
    in_style(KAVRA, "spr_KAVRA_gigazorb", large(7), great_by_theme),
    one_sheet("spr_zorbgiga_red", large(1), to_the_right),
    one_sheet("spr_zorbgiga_red_i", large(1), turned_over),
    one_sheet("spr_zorbgiga_red_res", large(1), great_hunter),
    one_sheet("spr_gigazorb_mask_upright", large(1, {12, 5, 51, 58}), great_hunter),
    in_all_styles("cannonball", middle(3), ball),
};

}  // namespace
}  // namespace art

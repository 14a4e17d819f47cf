#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A flame wears a striped nightshirt. Behind the hero's back it burns high and raises its sleeves;
// looked at, it ducks into the collar. Where it finds a floor it is stretched along it and soaks
// away.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr int kWaves = 6, kHides = 3, kSinks = 6, kKavraSinks = 16, kStretchWaves = 12;
constexpr Material kLinen{{0x0c3c7c, 0x1c68b8, 0x2c94e8, 0x78c4fc, 0xc8ecff}};
constexpr Material kStripe{{0x7088b0, 0xa8c4dc, 0xdcf0f4, 0xf4fcfc, 0xffffff}};
constexpr Material kFire{{0x8c1c0c, 0xd84414, 0xff8418, 0xffc030, 0xfff09c}};
constexpr Material kLamp{{0x6c7434, 0xa8b850, 0xdce884, 0xf8fcc0, 0xffffff}};  // in a haunted house

// It stands on x, y and `burns` 0 to 1.
Figure flame(double x, double y, double burns) {
  const double tip = 8.6 * burns;
  Figure f;
  f.polygon(kFire,
            {{x - 2.6, y},
             {x - 4, y - 0.26 * tip},
             {x - 3.8, y - 0.56 * tip},
             {x - 3.2, y - 0.76 * tip},
             {x - 1.6, y - 0.66 * tip},
             {x + 2.4, y - tip},
             {x + 2.6, y - 0.7 * tip},
             {x + 4, y - 0.46 * tip},
             {x + 3.8, y - 0.2 * tip},
             {x + 2.6, y}},
            0.3)
      .tone(0.5);
  f.ellipse(kCoin, x, y - 0.24 * tip, 2.8, 0.34 * tip).bare().soft().tone(0.8);
  return f;
}

// `hides`, 0 to 1: its sleeves sink, and its fire ducks into the collar.
Figure nightshirt(double hides, double wave) {
  const double trail = 1.2 * (1 - hides);
  Figure f = flame(8, 9, std::lerp(1, 0.4, hides));
  f.polygon(kLinen,
            {{3, 7.4}, {13, 7.4}, {12, 10}, {12 - trail, 14.4}, {4 - trail, 14.4 + wave}, {4, 10}})
      .tone(0.5);
  f.limb(kStripe, 5, 13.4 + wave / 2, 10.6, 13.4, 0.7).tone(0.9).soft();
  for (double side : {-1.0, 1.0}) {
    const double cuff = std::round(std::lerp(6, 11, hides));
    f.limb(kLinen, 8 + side * 4.2, 9, 8 + side * (5.8 - hides), cuff + 1, 1.4).tone(0.5);
    f.dot(kStripe, 3, side < 0 ? 1 + hides : 13 - hides, cuff, 2, 2);
  }
  for (double eye : {6, 9}) f.dot(kDark, 0, eye, hides < 0.5 ? 4 : 6, 1, hides < 0.5 ? 3 : 1);
  return f.as_drawn();
}
double wave(int frame, int frames) { return 0.7 * std::sin(2 * std::numbers::pi * frame / frames); }
Figure floating(Style style, int frame) {
  return style == KAVRA ? nightshirt(0, wave(frame, kWaves)) : nightshirt(frame == HIDING, 0);
}
Figure hidden(Style, int frame) { return nightshirt((frame + 1.0) / kHides, 0); }
Drawing by_lamplight(Drawing shirt) {
  return [shirt = std::move(shirt)](Style style, int frame) {
    return shirt(style, frame).recolour(kLinen, kLamp);
  };
}
Figure glow(Style, int) {
  Figure f;
  return f.circle(kLamp, 16, 16, 14).bare().tone(0.8).opacity([](double x, double y) {
    return std::max(0.0, 0.5 - std::hypot(x - 16, y - 16) / 28);
  });
}

// Lies over a floor and lifts its head. What has soaked away is `gone`, 0 to 1.
Figure stretched(double gone, double wave) {
  const double height = 1 - gone;
  Figure f = flame(21, 11, 1).turn(20, 21, 11);
  f.path(kLinen, {{3, 13.4}, {9, 13.4}, {16, 12.6 + wave * 0.4}, {21, 11.6}}, 2.2, 3.4);
  f.limb(kLinen, 12, 12.6 + wave * 0.5, 16, 10.4 - wave * 0.5, 1.4, 1.7);
  f.limb(kLinen, 23.4, 12.8, 28, 11.4 + wave, 1.4, 1.7);
  f.limb(kStripe, 27.6, 11.5 + wave, 28, 11.4 + wave, 1.7).soft();
  if (gone < 0.8)
    for (double eye : {20, 23}) f.dot(kDark, 0, eye, 6, 1, 3);
  return f.scale(1 + 0.05 * gone, 0.08 + 0.92 * height, 16, 16);
}
Figure lying(Style style, int frame) {
  return stretched(0, style == KAVRA ? 1.4 * wave(frame, kStretchWaves) : 0);
}
Figure soaking(Style style, int frame) {
  return stretched(frame / double((style == KAVRA ? kKavraSinks : kSinks) - 1), 0);
}

constexpr Frame floats(int frames, int kavra_frames = 0) {
  return {.width = 16,
          .height = 16,
          .xorigin = 8,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {3, 3, 12, 12}};
}
constexpr Frame lies(int frames, int kavra_frames = 0) {
  return {.width = 32,
          .height = 16,
          .xorigin = 16,
          .yorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {4, 5, 27, 15}};
}
constexpr Frame kPlaced{.width = 16, .height = 16};

const Pictures pictures = {
    in_all_styles("espectro", floats(kLooks, kWaves), floating),
    in_style(KAVRA, "spr_KAVRA_espectro_hidden", floats(kHides), hidden),
    in_style(KAVRA, "spr_KAVRA_espectro_ghost", floats(kWaves), by_lamplight(floating)),
    in_style(KAVRA, "spr_KAVRA_espectro_ghost_hidden", floats(kHides), by_lamplight(hidden)),
    as(Role::decoration, in_style(KAVRA, "spr_KAVRA_espectro_glow", centred(32), glow)),
    one_sheet("spr_espectro_stretch", lies(1), lying),
    in_style(KAVRA, "spr_KAVRA_espectro_stretch", lies(kStretchWaves), lying),
    in_all_styles("espectro_sink", lies(kSinks, kKavraSinks), soaking),
    in_styles({ORVO, TESK, PELK}, "espectro_res", kPlaced, floating),
    in_styles({KAVRA}, "espectro_ghost_res", kPlaced, by_lamplight(floating)),
    in_styles({KAVRA}, "espectro_overworld_res", kPlaced, floating),
    placeholder("spr_espectro_stretch_res", lies(1), lying, 8, 8),
};

}  // namespace
}  // namespace art

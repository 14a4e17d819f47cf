#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A striped nightshirt. Behind the hero's back it is awake: eyes glow in its collar and its sleeves
// are raised. Looked at, it hangs from two pegs and plays washing. Where it finds a floor it is
// stretched along it and soaks away.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr int kWaves = 6, kHides = 3, kSinks = 6, kKavraSinks = 16, kStretchWaves = 12;
constexpr Material kLinen{{0x182c74, 0x2c50b4, 0x4c80e4, 0x80b0f8, 0xc8e4ff}};
constexpr Material kStripe{{0x7088b0, 0xa8c4dc, 0xdcf0f4, 0xf4fcfc, 0xffffff}};
constexpr Material kLamp{{0x6c7434, 0xa8b850, 0xdce884, 0xf8fcc0, 0xffffff}};  // in a haunted house

Figure needle(double x, double y, double lean, double length) {
  Figure f;
  return f.limb(kSteel, x, y, x + lean, y - length, 0.9, 0.2);
}

// The dark in its collar, 6 px wide. Eyes glow in it, or hardly peep out.
Figure collar(double x, double y, bool awake) {
  Figure f;
  f.dot(kDark, 0, x, y, 6, 4).dot(kDark, 0, x + 1, y + 4, 4);
  for (double eye : {1, 4}) f.dot(kCoin, 3, x + eye, y + (awake ? 1 : 3), 1, awake ? 3 : 1);
  return f;
}

// `hides`, 0 to 1: its sleeves sink.
Figure nightshirt(double hides, double wave) {
  const bool awake = hides < 0.5;
  const double trail = 1.2 * (1 - hides);
  Figure f;
  f.polygon(
       kLinen,
       {{4, 3}, {12, 3}, {11.8, 8}, {12.4 - trail, 12.6}, {3.6 - trail, 12.6 + wave}, {4.2, 8}},
       0.4)
      .tone(0.5);
  for (double stripe : {4.5, 11.5})
    f.limb(kStripe, stripe, 7.5, stripe - 0.9 * trail, 12, 0.5).tone(0.75).soft();
  for (double y : {7.0, 9.0, 11.0}) f.dot(kStripe, 4, 7 - std::round(trail * (y - 7) / 6), y, 2);
  for (double side : {-1.0, 1.0}) {
    const Point shoulder{8 + side * 4, 5}, cuff{8 + side * 5.4, std::lerp(3.4, 9.6, hides)};
    f.limb(kLinen, shoulder.x, shoulder.y, cuff.x, cuff.y, 1.4).tone(0.5);
    f.box(kStripe, side < 0 ? 1 : 12, std::round(cuff.y) - (awake ? 2 : 0), 3, 2, 0).tone(1).soft();
  }
  f.add(collar(5, awake ? 2 : 3, awake));
  if (!awake) {
    f.dot(kDark, 1, 0, 2, 16);
    for (double peg : {2, 12}) f.box(kWood, peg, 1, 2, 4, 0).tone(0.75);
  }
  return f.as_drawn();
}
double wave(int frame, int frames) { return 0.7 * std::sin(2 * std::numbers::pi * frame / frames); }
Figure floating(Style style, int frame) {
  return style == KAVRA ? nightshirt(0, wave(frame, kWaves)) : nightshirt(frame == HIDING, 0);
}
Figure hidden(Style, int frame) { return nightshirt((frame + 1.0) / kHides, 0); }
Drawing by_lamplight(Drawing ghost) {
  return [ghost = std::move(ghost)](Style style, int frame) {
    return ghost(style, frame).recolour(kLinen, kLamp);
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
  Figure f;
  const double height = 1 - gone;
  for (double x : {8.0, 14.0, 20.0}) f.add(needle(x, 12.4 - 0.14 * x, 0.5, 5.4));
  f.path(kLinen, {{3, 13.4}, {9, 13.4}, {16, 12.6 + wave * 0.4}, {21, 11.6}}, 2.2, 3.4);
  f.limb(kLinen, 12, 12.6 + wave * 0.5, 16, 10.4 - wave * 0.5, 1.4, 1.7);
  f.limb(kLinen, 23.4, 12.8, 28, 11.4 + wave, 1.4, 1.7);
  f.limb(kStripe, 27.6, 11.5 + wave, 28, 11.4 + wave, 1.7).soft();
  if (gone < 0.8) f.add(collar(18, 8, true));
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

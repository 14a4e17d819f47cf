#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A striped pyjama jacket with nobody in it but two eyes in the dark that rises from its collar. It
// spreads its empty sleeves, and its hem is hardly there. Looked at, it covers them with its
// cuffs and stays where it is. Where it finds a floor it is stretched along it and soaks away.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr int kWaves = 6, kHides = 3, kSinks = 6, kKavraSinks = 16, kStretchWaves = 12;
constexpr Material kLinen{{0x4c6c8c, 0x84acb8, 0xbcdcd4, 0xe4f8e8, 0xffffff}};
constexpr Material kLamp{{0x6c7434, 0xa8b850, 0xdce884, 0xf8fcc0, 0xffffff}};  // in a haunted house

constexpr Material kStripe{{0x24486c, 0x3c6c98, 0x6098c4, 0x98c4e0, 0xd8f0ff}};

// In the collar there is only the dark. Its eyes are `shut` to slits.
Figure eyes(double x, double y, bool shut = false) {
  Figure f;
  f.dot(kDark, 0, x - 1, y - 1, 7, 3).dot(kDark, 0, x, y + 2, 5, 1);
  for (double left : {0.0, 3.0}) f.dot(kPipe, 3, x + left, y + shut, 2, shut ? 1 : 2);
  return f;
}
Figure needle(double x, double y, double lean, double length) {
  Figure f;
  return f.limb(kSteel, x, y, x + lean, y - length, 0.9, 0.2);
}

// It reaches out with both sleeves, and puts them before its eyes as it `hides`, 0 to 1: it still
// peeps over them. Its torn hem waves, well over the ground.
Figure pyjama(double hides, double wave) {
  Figure f;
  f.polygon(kStripe,
            {{2.6, 8.4},
             {11.4, 8.4},
             {12, 12 - wave},
             {9.6, 14.4 - wave},
             {8, 12},
             {6, 14 + wave},
             {4.6, 12},
             {2, 13.4 + wave}},
            0.2)
      .tone(0.75)
      .opacity([](double, double y) { return std::clamp((15.6 - y) / 5, 0.0, 1.0); });
  for (double x : {3.0, 6.0, 9.0}) f.dot(kLinen, 4, x, 10, 1, 2);
  f.curve(kDark, {7.4, 5}, {7.6, 2.4}, {3.4, 1.8 + 0.5 * wave}, 3, 0.5).tone(0);  // like smoke
  f.ellipse(kDark, 7, 6.4, 4.8, 3.6).soft().tone(0);
  f.polygon(kLinen, {{3, 8.2}, {7, 10.4}, {11, 8.2}, {11, 10}, {7, 11.6}, {3, 10}}, 0.2).tone(1);
  for (double left : {4.0, 8.0}) f.dot(kPipe, 4, left, 4, 2, hides == 1 ? 1 : 3);
  for (double side : {-1.0, 1.0}) {
    const Point elbow{std::lerp(11.0, 7 + 4.8 * side, hides), std::lerp(9.6 + side, 11.4, hides)},
        cuff{std::lerp(14.0, 7 + 2.4 * side, hides), std::lerp(8.6 + 1.8 * side, 6.6, hides)};
    f.limb(kStripe, elbow.x, elbow.y, cuff.x, cuff.y, 1.2).tone(0.5);
    f.dot(kLinen, 4, std::round(cuff.x - 1.5), std::round(cuff.y - 1), hides > 0 ? 3 : 2,
          hides > 0 ? 3 : 2);
  }
  return f.as_drawn();
}
double wave(int frame, int frames) { return 0.7 * std::sin(2 * std::numbers::pi * frame / frames); }
Figure floating(Style style, int frame) {
  return style == KAVRA ? pyjama(0, wave(frame, kWaves)) : pyjama(frame == HIDING, 0);
}
Figure hidden(Style, int frame) { return pyjama((frame + 1.0) / kHides, 0); }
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
  for (double x : {6.0, 10.0, 14.0}) f.limb(kStripe, x, 12, x, 15, 0.5).bare().tone(0.6);
  if (gone < 0.8) f.add(eyes(20, 8));
  f.limb(kLinen, 12, 12.6 + wave * 0.5, 16, 10.4 - wave * 0.5, 1.4, 1.7);
  f.limb(kLinen, 23.4, 12.8, 28, 11.4 + wave, 1.4, 1.7);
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

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A nightshirt off the washing line, with nobody in it but two large dark eyes. It floats with its
// sleeves stretched out. Looked at, it holds them before its face, peeps over them and stays where
// it is. Where it finds a floor it is stretched along it and soaks away.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr int kWaves = 6, kHides = 3, kSinks = 6, kKavraSinks = 16, kStretchWaves = 12;
constexpr Material kLinen{{0x4c6c8c, 0x84acb8, 0xbcdcd4, 0xe4f8e8, 0xffffff}};
constexpr Material kLamp{{0x6c7434, 0xa8b850, 0xdce884, 0xf8fcc0, 0xffffff}};  // in a haunted house

constexpr Material kCuff{{0x24486c, 0x3c6c98, 0x6098c4, 0x98c4e0, 0xd8f0ff}};

// Empty holes.
Figure eyes(double x, double y) {
  return Figure().dot(kDark, 0, x, y, 2, 4).dot(kDark, 0, x + 4, y, 2, 4);
}
Figure needle(double x, double y, double lean, double length) {
  Figure f;
  return f.limb(kSteel, x, y, x + lean, y - length, 0.9, 0.2);
}

// Its torn hem trails behind it, well over the ground. `hides`, 0 to 1: its sleeves rise.
Figure nightshirt(double hides, double wave) {
  Figure f;
  f.polygon(kLinen,
            {{6, 2},
             {10.4, 2},
             {12.4, 4.4},
             {12.8, 9},
             {11.6, 12.6 - wave},
             {9.6, 11},
             {7.4, 13.6 + wave},
             {5.4, 11.6},
             {1.4, 14 - wave},
             {3, 9},
             {3.8, 4.4}},
            0.6)
      .fade(1, 0.7)
      .opacity([](double, double y) { return std::clamp((19 - y) / 14, 0.3, 0.9); });
  f.add(eyes(6, 4));
  for (double side : {0.0, 1.0}) {
    const Point shoulder{std::lerp(7 + 2 * side, 3.4 + 9.4 * side, hides), 9.6},
        cuff{std::lerp(13.6 - side, 7 + 4 * side, hides), std::lerp(8 + 3 * side, 7.4, hides)};
    f.limb(kLinen, shoulder.x, shoulder.y, cuff.x, cuff.y, 1.2).tone(1);
    f.dot(kCuff, 2, std::round(cuff.x - 1), std::round(cuff.y - 1), hides > 0 ? 3 : 2, 3);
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
  if (gone < 0.8) f.add(eyes(19, 8));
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

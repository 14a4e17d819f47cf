#include <cmath>
#include <numbers>

#include "art/picture.h"

// A nightshirt with nobody in it. Looked at, it hides behind its sleeves. Where it finds a floor it
// is stretched along it, like washing, and soaks away.
namespace art {
namespace {

enum Look { CHASING, HIDING, kLooks };
constexpr int kWaves = 6, kHides = 3, kSinks = 6, kKavraSinks = 16, kStretchWaves = 12;
constexpr Material kLinen{{0x4c6c8c, 0x84acb8, 0xbcdcd4, 0xe4f8e8, 0xffffff}};
constexpr Material kLamp{{0x6c7434, 0xa8b850, 0xdce884, 0xf8fcc0, 0xffffff}};  // in a haunted house

Figure eyes(double x, double y) {
  Figure f;
  return f.dot(kDark, 0, x, y, 2, 3)
      .dot(kDark, 0, x + 3, y, 2, 3)
      .dot(kRedShell, 3, x + 1, y + 1)
      .dot(kRedShell, 3, x + 4, y + 1);
}

// The sleeves go up as it `hides`, 0 to 1; the hem waves.
Figure shirt(double hides, double wave) {
  Figure f;
  f.curve(kLinen, {7, 10}, {4.4, 14.4 + wave}, {1.8, 12.6 - wave}, 3.2, 0.7);  // trails behind
  f.ellipse(kLinen, 8.6, 7.6, 5, 5.6).soft();
  f.limb(kBlueCloth, 6, 3.4, 2.6, 2.4 + wave * 0.5, 1.7, 0.8)
      .limb(kBlueCloth, 5.4, 3.8, 11.4, 3, 1.4)
      .soft()
      .circle(kCoin, 2.4, 3 + wave * 0.5, 1.2);
  if (hides < 1) f.add(eyes(8, 6));
  const double up = hides;
  f.limb(kLinen, 6.4 - 0.8 * up, 10, 9.2 + 0.2 * up, 11.6 - 4 * up, 1.3 + 0.3 * up);
  return f.limb(kLinen, 12.4 + up, 9.6 + 0.4 * up, 14.4 - 3 * up, 8.4 - up, 1.3 + 0.3 * up);
}
double wave(int frame, int frames) { return 0.7 * std::sin(2 * std::numbers::pi * frame / frames); }
Figure floating(Style style, int frame) {
  return style == KAVRA ? shirt(0, wave(frame, kWaves)) : shirt(frame == HIDING, 0);
}
Figure hidden(Style, int frame) { return shirt((frame + 1.0) / kHides, 0); }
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
  f.path(kLinen, {{3, 13.4}, {9, 13.6}, {16, 13 + wave * 0.4}, {22, 13.4}, {28, 13.8}}, 2.2);
  f.ellipse(kLinen, 21, 9.4, 5.4, 6).soft();
  f.limb(kLinen, 9, 12.6 + wave * 0.5, 13, 10.4 - wave * 0.5, 1.8).soft();
  f.limb(kBlueCloth, 18, 4.8, 14.6, 4.4 + wave, 1.7, 0.8)
      .limb(kBlueCloth, 17.8, 5, 24, 4.2, 1.4)
      .soft()
      .circle(kCoin, 14.2, 5 + wave, 1.2);
  if (gone < 0.8) f.add(eyes(21, 8));
  f.limb(kLinen, 24, 12.6, 28, 11.4 + wave, 1.4);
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

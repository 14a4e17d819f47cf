#include "art/enemies/parts.h"
#include "art/picture.h"

// A toad with a mouth as wide as itself: there is a ball in it, of spikes or of snow.
namespace art {
namespace {

constexpr Material kToad{{0x243c1c, 0x44682c, 0x749c3c, 0xb0cc64, 0xecf4b4}};
constexpr Material kUrchin{{0x1c2030, 0x3c4460, 0x687090, 0xa0acc8, 0xe8f0fc}};
constexpr Material kMoonUrchin{{0x1c1844, 0x383478, 0x6058b0, 0x988ee0, 0xe0dcff}};

Figure ball(const Material& iron) {
  Figure f;
  for (int i = 0; i < 8; ++i) {
    Figure spike;
    f.add(spike.polygon(iron, {{6, 4.4}, {8, 0.8}, {10, 4.4}}, 0.1).turn(i * 45, 8, 8));
  }
  return f.circle(iron, 8, 8, 4.8).dot(kWhite, 4, 6, 5, 2).dot(kWhite, 4, 5, 6);
}
Figure snow_ball(Style, int) {
  Figure f;
  return f.circle(kCloud, 8, 8, 6.4).arc(kCloud, 8, 8, 3.8, 190, 290, 0.7).tone(0.1).bare();
}

Figure toad(double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(kToad, way, 7.6, 7, 15, 1.5);
  f.ellipse(kToad, 7.6, 9.4 - up, 6, 4.8);
  for (double x : {6.0, 11.0}) f.circle(kToad, x, 4.8 - up, 2.3);
  f.ellipse(kRedShell, 9, 10.6 - up, 4.6, 2.2).ellipse(kDark, 9, 10.4 - up, 3.4, 1.3).bare();
  const double top = std::round(4 - up);
  return f.add(eye(6, top, 2)).add(eye(11, top, 2));
}
Figure walk(Style style, int frame) { return toad(stride(style, frame)); }
Drawing still(const Material& iron) {
  return [&iron](Style, int) { return ball(iron); };
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
constexpr Frame kBall{.width = 16, .height = 16, .xorigin = 8, .box = {2, 2, 13, 15}};

const Pictures pictures = {
    in_all_styles("spike", kWalker, walk),
    placeholder("spr_spike_res", kWalker, walk),
    as(Role::danger, placeholder("spr_spike_ball_res", kBall, still(kUrchin))),
    as(Role::danger, placeholder("spr_spike_ball_night_res", kBall, still(kMoonUrchin))),
    in_all_styles("snow_ball", kBall, snow_ball),
    placeholder("spr_snow_ball_res", kBall, snow_ball),
};

}  // namespace
}  // namespace art

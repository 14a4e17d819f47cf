#include <algorithm>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/balls.h"
#include "art/picture.h"

// A toad with a mouth as wide as itself: there is a ball in it, of spikes or of snow.
namespace art {
namespace {

constexpr Material kToad{{0x243c1c, 0x44682c, 0x749c3c, 0xb0cc64, 0xecf4b4}};

enum Ball { NO_BALL, URCHIN, MOON_URCHIN, SNOW };
Figure ball(Ball kind) {
  return kind == SNOW ? snow(8, 6.4) : urchin(kind == URCHIN ? kUrchin : kMoonUrchin);
}

// The ball is `out` px over its mouth. Its arms hold that up, or `swing` forward, 0 to 1.
struct Pose {
  double out = 0;
  Ball held = NO_BALL;
  double swing = 0;
};
Figure toad(double way, const Pose& pose = {}) {
  const double up = 0.7 * rise(way);
  const bool full = pose.held != NO_BALL;
  Figure f = feet(kToad, way, 7.6, 7, 15, 1.5);
  f.ellipse(kToad, 7.6, 9.4 - up, 6, 4.8);
  for (double x : {6.0, 11.0}) f.circle(kToad, x, 4.8 - up, 2.3);
  f.ellipse(kRedShell, 9, 10.6 - up, 4.6, 2.2)
      .ellipse(kDark, 9, 10.4 - up, 3.4, full ? 1.9 : 1.3)
      .bare();
  const double top = std::round(4 - up);
  f.add(eye(6, top, 2)).add(eye(11, top, 2));
  if (full) f.add(ball(pose.held), 0, 2 - pose.out);
  if (pose.out < 12 && pose.swing == 0) return f;
  for (double side : {-1.0, 1.0})
    f.limb(kToad, 7.6 + 5 * side, 9, 7.6 + 5 * side + 5 * pose.swing, 1 + 5 * pose.swing, 1.3);
  return f;
}

constexpr int kOverHead = 24;  // px that the ball needs there
constexpr int kThrow = 12, kKavraThrow = 32, kHasBall = 8, kKavraLetsGo = 24;

// It spits the ball up, catches it over its head, and throws it at the end.
Drawing throwing(Ball held) {
  return [held](Style style, int frame) {
    const double out = 20 * std::min(1.0, (frame + 1) / double(kHasBall));
    Pose pose{.out = out, .held = held};
    if (style == KAVRA && frame >= kKavraLetsGo)
      pose = {.swing = 1 - (frame - kKavraLetsGo) / double(kKavraThrow - kKavraLetsGo)};
    return toad(0, pose).move(0, kOverHead);
  };
}
Figure corpse(Style, int) { return toad(0).scale(0.86, 0.86, 8, 8.6).flip(8); }

constexpr Frame kThrowing{.width = 24,
                          .height = 16 + kOverHead,
                          .xorigin = 8,
                          .yorigin = kOverHead,
                          .frames = kThrow,
                          .kavra_frames = kKavraThrow,
                          .box = {2, 27, 13, 39}};

const Pictures pictures = {
    with_placeholder("spike", striding(16, 16, {2, 3, 13, 15}),
                     in_stride([](double way) { return toad(way); })),
    in_all_styles("spike_throw", kThrowing, throwing(URCHIN)),
    in_all_styles("spike_throw_snow", kThrowing, throwing(SNOW)),
    in_styles({ORVO, TESK}, "spike_throw_night", kThrowing, throwing(MOON_URCHIN)),
    one_sheet("spr_spike_deads", centred(16), corpse),
};

}  // namespace
}  // namespace art

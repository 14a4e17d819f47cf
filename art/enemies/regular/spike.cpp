#include <algorithm>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/balls.h"
#include "art/picture.h"

// A crock on feet. It carries a ball on its rim, of spikes or of snow, and throws it.
namespace art {
namespace {

constexpr Material kClay{{0x4a2030, 0x943c34, 0xd8744c, 0xf8b478, 0xffe4b8}};
constexpr Material kGlaze{{0x163a5c, 0x20608c, 0x3494b8, 0x7cd0dc, 0xd8f8f0}};

enum Ball { NO_BALL, URCHIN, MOON_URCHIN, SNOW };
Figure ball(Ball kind) {
  return kind == SNOW ? snow(8, 6.4) : urchin(kind == URCHIN ? kUrchin : kMoonUrchin);
}

// The ball is `out` px over its rim. Its handles hold that up, or `swing` forward, 0 to 1. While it
// walks, its rim `sits` lower by so much, and both handles hold the ball there.
struct Pose {
  double out = 0;
  Ball held = NO_BALL;
  double swing = 0;
  double sits = 0;
};
// Its spikes lie flat so far: one may land on it.
Figure load() {
  Figure f;
  f.circle(kUrchin, 7.6, 5, 4);
  for (Point spike : {Point{5, 3}, {9, 3}, {7, 5}, {10, 6}, {4, 6}})
    f.dot(kWhite, 4, spike.x, spike.y);
  return f.held();
}
Figure crock(double way, const Pose& pose = {}) {
  const double up = 0.7 * rise(way), rim = 3.4 - up + pose.sits;
  Figure f = feet(kClay, way, 7.6, 5, 15, 1.1);
  if (pose.held != NO_BALL && pose.sits == 0) {
    const double grown = std::min(1.0, 0.4 + pose.out / 10);  // it is squeezed through the neck
    f.add(ball(pose.held).scale(grown, grown, 8, 6.4).held(), 0, 2 - pose.out);
  }
  for (double side : {-1.0, 1.0})
    if (pose.sits > 0)
      f.path(kClay,
             {{7.6 + 4 * side, 11.4 - up}, {7.6 + 5.8 * side, 8.6 - up}, {7.8 + 5 * side, 5 - up}},
             1.2);
    else if (pose.out >= 12 || pose.swing > 0)
      f.limb(kClay, 7.6 + 4.6 * side, 9, 7.6 + 5 * side + 5 * pose.swing, 1 + 5 * pose.swing, 1.2);
    else
      f.ring(kClay, 7.6 + 5 * side, 9 - up, 1.9, 2.6, 1);
  const double squat = pose.sits > 0 ? 1 : 0;
  f.ellipse(kClay, 7.6, 10 + squat - up, 4.9, 4 - squat);
  // Its mouth aims ahead until the ball is in it.
  const double ahead = pose.held == NO_BALL ? 1.6 : 0, tilt = -14 * ahead;
  if (pose.sits == 0) f.limb(kClay, 7.6 + ahead, rim + 1.4, 7.6, 8 - up, 2.6, 3.4).soft();
  f.ellipse(kClay, 7.6 + ahead, rim, 4.6, pose.sits > 0 ? 1 : 1.9, tilt).tone(0.8);
  if (pose.sits == 0) f.ellipse(kDark, 7.8 + ahead, rim - 0.1, 3.4, 1, tilt).bare().tone(0);
  f.limb(kGlaze, 3.8, 12.6 - up, 11.4, 12.6 - up, 0.7).bare();
  const double eyes = std::round(7 - up + 0.5 * pose.sits);
  f.add(glare(6, eyes)).add(glare(10, eyes));
  if (pose.sits > 0) return f.add(load());
  return f.dots(kDark, "#", 6, eyes + 4, {"######", "#.##.#"})
      .dots(kWhite, "    o", 6, eyes + 4, {"", ".o..o."});
}

constexpr Pose kLoaded{.held = URCHIN, .sits = 5};
constexpr int kOverHead = 24;  // px that the ball needs there
constexpr int kThrow = 12, kKavraThrow = 32, kHasBall = 8, kKavraLetsGo = 24;

// It spits the ball up, catches it over its head, and throws it at the end.
Drawing throwing(Ball held) {
  return [held](Style style, int frame) {
    const double out = 20 * std::min(1.0, (frame + 1) / double(kHasBall));
    Pose pose{.out = out, .held = held};
    if (style == KAVRA && frame >= kKavraLetsGo)
      pose = {.swing = 1 - (frame - kKavraLetsGo) / double(kKavraThrow - kKavraLetsGo)};
    return crock(0, pose).move(0, kOverHead);
  };
}
Figure corpse(Style, int) { return crock(0).scale(0.86, 0.86, 8, 8.6).flip(8); }

constexpr Frame kThrowing{.width = 24,
                          .height = 16 + kOverHead,
                          .xorigin = 8,
                          .yorigin = kOverHead,
                          .frames = kThrow,
                          .kavra_frames = kKavraThrow,
                          .box = {2, 27, 13, 39}};

const Pictures pictures = {
    with_placeholder("spike", striding(16, 16, {2, 3, 13, 15}),
                     in_stride([](double way) { return crock(way, kLoaded); })),
    in_all_styles("spike_throw", kThrowing, throwing(URCHIN)),
    in_all_styles("spike_throw_snow", kThrowing, throwing(SNOW)),
    in_styles({ORVO, TESK}, "spike_throw_night", kThrowing, throwing(MOON_URCHIN)),
    one_sheet("spr_spike_deads", centred(16), corpse),
};

}  // namespace
}  // namespace art

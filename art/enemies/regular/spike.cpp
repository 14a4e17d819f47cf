#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/balls.h"
#include "art/picture.h"

// A soup pot on feet, with a long ladle that leans far back. In that lies a ball, of spikes
// or of snow: it lifts the ladle, and flings the ball. The pot has a broad flat rim.
namespace art {
namespace {

constexpr Material kEnamel{{0x163a5c, 0x20608c, 0x3494b8, 0x7cd0dc, 0xd8f8f0}};

enum Ball { NO_BALL, URCHIN, MOON_URCHIN, SNOW };
Figure ball(Ball kind) {
  return kind == SNOW ? snow(8, 6.4) : urchin(kind == URCHIN ? kUrchin : kMoonUrchin);
}

// The ladle's bowl is at `bowl`; its ball has `grown` to that part of its size.
struct Pose {
  Point bowl{3.9, 4};
  double grown = 0.4;
  Ball held = URCHIN;
};
constexpr Point kOnShoulder{3.9, 4}, kUp{8, -10}, kForward{18, -4};

Figure pot(double way, const Pose& pose = {}) {
  const double up = std::round(0.7 * rise(way)), wide = 1.2 + 3 * pose.grown, rim = 8 - up;
  const Point bowl{pose.bowl.x, pose.bowl.y - up};
  Figure f = feet(kLeather, way, 9, 5, 15, 1);
  // It holds the ladle by a handle at its back: one that stood in the pot would be a plant.
  f.path(kEnamel, {{4, 11.6 - up}, {1.8, 9 - up}, {bowl.x - 0.6, bowl.y + wide}}, 0.8);
  f.curve(kEnamel, {bowl.x - wide, bowl.y + 0.6 * wide}, {bowl.x, bowl.y + 2.2 * wide},
          {bowl.x + wide, bowl.y + 0.6 * wide}, 0.8);
  if (pose.held != NO_BALL)
    f.add(ball(pose.held).scale(pose.grown, pose.grown, 8, 8).held(), bowl.x - 8, bowl.y - 8);
  f.polygon(kOrangeCloth, {{4.4, rim}, {14, rim}, {13, 13.8 - up}, {5.4, 13.8 - up}}, 0.4);
  f.limb(kBone, 4.4, rim, 14, rim, 0.7);
  return f.add(glare(7, rim + 2)).add(glare(11, rim + 2)).as_drawn();
}

Point between(Point from, Point to, double way) {
  return {std::lerp(from.x, to.x, way), std::lerp(from.y, to.y, way)};
}

constexpr int kOverHead = 24;  // px that the ball needs there
constexpr int kThrow = 12, kKavraThrow = 32, kHasBall = 8, kKavraLetsGo = 24;

// It lifts the ball over its head, and flings it at the end.
Drawing throwing(Ball held) {
  return [held](Style style, int frame) {
    const double lifted = std::min(1.0, (frame + 1) / double(kHasBall));
    Pose pose{between(kOnShoulder, kUp, lifted), std::lerp(0.4, 1, lifted), held};
    if (style == KAVRA && frame >= kKavraLetsGo) {
      const double after = (frame - kKavraLetsGo) / double(kKavraThrow - kKavraLetsGo);
      pose = {between(kUp, kForward, std::sin(after * std::numbers::pi)), 0.6, NO_BALL};
    }
    return pot(0, pose).move(0, kOverHead);
  };
}
Figure corpse(Style, int) { return pot(0, {.held = NO_BALL}).scale(0.86, 0.86, 8, 8.6).flip(8); }

constexpr Frame kThrowing{.width = 24,
                          .height = 16 + kOverHead,
                          .xorigin = 8,
                          .yorigin = kOverHead,
                          .frames = kThrow,
                          .kavra_frames = kKavraThrow,
                          .box = {2, 27, 13, 39}};

const Pictures pictures = {
    with_placeholder("spike", striding(16, 16, {2, 3, 13, 15}),
                     in_stride([](double way) { return pot(way); })),
    in_all_styles("spike_throw", kThrowing, throwing(URCHIN)),
    in_all_styles("spike_throw_snow", kThrowing, throwing(SNOW)),
    in_styles({ORVO, TESK}, "spike_throw_night", kThrowing, throwing(MOON_URCHIN)),
    one_sheet("spr_spike_deads", centred(16), corpse),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>
#include <vector>

#include "art/hero/outfits.h"

// The blue cape behind the big form.
namespace art {
namespace {

constexpr int kWave = 4, kChange = 4;  // frames

struct Hang {
  double angle;  // where the hem is from the neck, in degrees: 270 hangs, 180 streams behind
  double length = 14;
  double width = 11;  // of the hem
  double wave = 0;    // pixels that the middle bends to one side and the hem to the other
};

// From the shoulders to the hem, with a fold on either side of the middle.
Figure cloth(const Hang& hang, Point neck) {
  double angle = hang.angle * std::numbers::pi / 180;
  auto at = [&](double along, double across) {
    double half = (2 + (hang.width / 2 - 2) * along) * across;
    half += hang.wave * std::sin(along * std::numbers::pi * 1.5);
    double way = hang.length * along * (1 - 0.1 * across * across);
    return Point{neck.x + way * std::cos(angle) + half * std::sin(angle),
                 neck.y - way * std::sin(angle) + half * std::cos(angle)};
  };
  std::vector<Point> edge;
  for (double along : {0.0, 0.35, 0.7, 1.0}) edge.push_back(at(along, -1));
  for (double along : {1.0, 0.7, 0.35, 0.0}) edge.push_back(at(along, 1));
  Figure f;
  f.polygon(kCape, edge, 0.6).bulge(2.5);
  for (double fold : {-0.35, 0.4})
    f.path(kCape, {at(0.3, fold), at(0.65, fold), at(0.95, fold)}, 0.5).bare().tone(0.25);
  return f;
}

constexpr Point kNeck = {kHeroMiddle - 2, 17};

Figure cape(const Hang& hang) { return cloth(hang, kNeck); }

double mix(double from, double to, double share) { return from + (to - from) * share; }
double wave(int frame) { return std::sin(frame * 2 * std::numbers::pi / kWave); }

constexpr Hang kHanging{.angle = 246}, kStreaming{.angle = 192}, kBlown{.angle = 138};

Figure between(const Hang& from, const Hang& to, double share) {
  return cape({.angle = mix(from.angle, to.angle, share), .wave = std::sin(share * 3.1) * 0.8});
}

Figure hangs(Style, int) { return cape(kHanging); }
Figure lifts_off(Style, int i) { return between(kHanging, kStreaming, (i + 1.0) / (kChange + 1)); }
Figure settles(Style, int i) { return between(kStreaming, kHanging, (i + 1.0) / (kChange + 1)); }
Figure streams(Style, int i) {
  return cape({.angle = kStreaming.angle + 5 * wave(i), .wave = 1.3 * wave(i + 1)});
}
Figure blows_up(Style, int i) { return between(kHanging, kBlown, (i + 1.0) / (kChange + 1)); }
Figure billows(Style, int i) {
  return cape({.angle = kBlown.angle + 6 * wave(i), .width = 11, .wave = 1.2 * wave(i + 1)});
}

// Seen from behind, over his back.
Figure on_back(Style, int i) {
  return cloth({.angle = 270.0 + (i % 2 ? 4 : -4), .length = 11}, {kHeroMiddle, 17.4});
}

// Whirls around him as he turns: to the left, to both sides, to the right, and over his back.
Figure whirl(int frame, double rise) {
  const Point neck = {kHeroMiddle, 18};
  double droop = 15 - 30 * rise;
  Figure f;
  if (frame == 3) return f.add(cloth({.angle = 270, .length = 11 - 4 * rise, .width = 22}, neck));
  if (frame < 2) f.add(cloth({.angle = 180 + droop}, neck));
  if (frame > 0) f.add(cloth({.angle = -droop}, neck));
  return f;
}
Figure spins(Style, int i) { return whirl(i, 0); }
Figure spins_down(Style, int i) { return whirl(i, 1); }

Frame frame(int frames, Box box = {kHeroMiddle - 10, 16, kHeroMiddle - 1, 30}) {
  return {.width = kHeroWidth,
          .height = kHeroHeight,
          .xorigin = kHeroWidth / 2,
          .frames = frames,
          .box = box};
}
constexpr Box kWhirl = {kHeroMiddle - 15, 14, kHeroMiddle + 14, 30};  // what the spin strikes

// Shorter where he sits.
Drawing seated(Figure (*drawing)(Style, int)) {
  return [drawing](Style style, int i) {
    return drawing(style, i).scale(0.9, 0.75, kNeck.x, kNeck.y);
  };
}

const Pictures pictures = {
    in_style(PELK, "spr_cap_stay", frame(1), hangs),
    in_style(PELK, "spr_cap_stay_start", frame(kChange), lifts_off),
    in_style(PELK, "spr_cap_start_stay", frame(kChange), settles),
    in_style(PELK, "spr_cap_run", frame(kWave), streams),
    in_style(PELK, "spr_cap_stay_fall", frame(kChange), blows_up),
    in_style(PELK, "spr_cap_fall", frame(kWave), billows),
    in_style(PELK, "spr_cap_climb", frame(2), on_back),
    in_style(PELK, "spr_cap_spinjump", frame(4, kWhirl), spins),
    in_style(PELK, "spr_cap_spinjump_fall", frame(4, kWhirl), spins_down),
    in_style(PELK, "spr_cap_ride_stay", frame(1), seated(hangs)),
    in_style(PELK, "spr_cap_ride_stay_start", frame(kChange), seated(lifts_off)),
    in_style(PELK, "spr_cap_ride_start_stay", frame(kChange), seated(settles)),
};

}  // namespace
}  // namespace art

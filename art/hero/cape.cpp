#include <cmath>
#include <numbers>

#include "art/hero/outfits.h"

// The kite behind the big form, which serves as a cape.
namespace art {
namespace {

constexpr int kWave = 4, kChange = 4;  // frames

struct Hang {
  double angle;  // where its foot is from the neck, in degrees: 270 hangs, 180 streams behind
  double length = 14;
  double width = 12;  // of its hem
  double wave = 0;    // pixels that the middle bends to one side and the foot to the other
};

// The kite hangs from his neck, with its spar and a pale hem.
Figure cloth(const Hang& hang, Point neck) {
  const double angle = hang.angle * std::numbers::pi / 180;
  auto at = [&](double along, double across) {
    const double aside =
        hang.width / 2 * across + hang.wave * std::sin(along * std::numbers::pi * 1.5);
    const double way = hang.length * along;
    return Point{neck.x + way * std::cos(angle) + aside * std::sin(angle),
                 neck.y - way * std::sin(angle) + aside * std::cos(angle)};
  };
  const Point left = at(1, -1), middle = at(1.1, 0), right = at(1, 1);
  Figure f;
  f.polygon(kCape, {at(0, -0.3), left, middle, right, at(0, 0.3)}, 0.6).tone(0.5);
  f.path(kFeather, {at(0.86, -0.76), at(0.94, 0), at(0.86, 0.76)}, 0.8).tone(0.9).bare();
  return f.path(kFeather, {at(0.2, 0), at(0.8, 0)}, 0.5).tone(0.9).bare();
}

constexpr Point kNeck = {kHeroMiddle - 2, 17};

Figure cape(const Hang& hang) { return cloth(hang, kNeck); }

double mix(double from, double to, double share) { return from + (to - from) * share; }
double wave(int frame) { return std::sin(frame * 2 * std::numbers::pi / kWave); }

constexpr Hang kHanging{.angle = 222}, kStreaming{.angle = 192}, kBlown{.angle = 138};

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

#include <algorithm>
#include <cmath>

#include "art/enemies/parts.h"
#include "art/hero/dizzy.h"
#include "art/picture.h"

// A ram-headed beast that lives in a drum. It runs, beats its forehead against everything, leaps,
// and hides.
namespace art {
namespace {

constexpr double kGround = 31;
constexpr Material kHorn{{0x28100c, 0x4c2414, 0x7c4420, 0xb07038, 0xe0a868}};
constexpr Material kHide{{0x1c1440, 0x342470, 0x5440a8, 0x8c78dc, 0xccc0fc}};

constexpr int kKicks = 6;  // frames in Kavra

enum Face { GLARES, PEEPS, DAZED };

Figure drum(double x, double y) {
  Figure f;
  f.box(kRedShell, x - 8, y - 6, 16, 11.6, 2.4);
  for (int i = 0; i < 4; ++i) {
    const double left = x - 8 + i * 4;
    f.path(kBone, {{left, y - 4}, {left + 2, y + 4}, {left + 4, y - 4}}, 0.5).bare().tone(0.8);
  }
  f.box(kCoin, x - 9, y + 3.4, 18, 2.6, 1).ellipse(kCoin, x, y - 5.4, 9.2, 3.2);
  return f.ellipse(kBone, x, y - 6, 7.4, 2);
}

// A horn curls round beside its cheek, out of the way of whoever comes down.
Figure horn(double x, double y) {
  constexpr double kRound = 3.5, kFrom = 40, kTo = 330;  // degrees
  constexpr int kJoints = 12;
  std::vector<Point> joints;
  for (int i = 0; i <= kJoints; ++i) {
    const double angle = std::lerp(kFrom, kTo, i / double(kJoints)) * std::numbers::pi / 180;
    joints.push_back({x + kRound * std::cos(angle), y - kRound * std::sin(angle)});
  }
  return Figure().path(kHorn, joints, 2, 0.8);
}
// Its bare, pale forehead is the hardest part of it: it rams with that, and there one may jump.
Figure head(double x, double y, Face face) {
  Figure f;
  f.ellipse(kHide, x - 0.6, y, 6.6, 6).limb(kHide, x + 2, y + 3, x + 4, y + 4, 2.9, 2.4).soft();
  f.ellipse(kDark, x + 5, y + 3.4, 0.9, 0.7).bare().tone(0);  // its nostril
  f.ellipse(kBone, x + 2.4, y - 4.2, 4, 2.4, -14).tone(0.9);
  f.add(horn(x - 4, y));
  const double top = std::round(y - 2.6), left = std::round(x);
  if (face == DAZED) return f.dot(kDark, 0, left, top + 1, 3).dot(kDark, 0, left + 1, top, 1, 3);
  if (face == GLARES)
    return f.add(art::face(left - 2, top, {"###...", "y####.", "yy##y#", "yy##yy"}));
  return f.dot(kWhite, 4, left, top + 1, 3, 3).dot(kDark, 0, left + 2, top + 2, 1, 2);
}

Figure leg(double hip, double toe, double y) {
  Figure f;
  return f.limb(kHide, hip, 24, toe, y, 2.8, 2.2)
      .limb(kHide, toe, y, toe + 2.4, y + 0.4, 2, 1.7)
      .soft();
}

Figure running(double way) {
  const double up = 1.2 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 9 : 17;
    f.add(leg(hip, hip + step.reach * 3, kGround - 2.2 - step.lift * 2.4));
  }
  f.limb(kHide, 4, 22 - up, 1.8, 18 - up, 1.6, 0.8);
  f.limb(kHide, 16, 20 - up, 23, 16 - up, 3.8).add(drum(11, 18 - up));
  return f.add(head(23, 14.6 - up, GLARES));
}

// Its legs are bent under it whenever it sits, knees up: it may leap at any time.
Figure bent_leg(double hip, double side) {
  const double knee = hip + side * 4, toe = hip + side * 2.6;
  Figure f;
  f.path(kHide, {{hip, 26}, {knee, 22}, {toe, 28.6}}, 2, 1.7);
  return f.limb(kHide, toe - 0.6, 29, toe + 3, 29.2, 1.7, 1.5).soft();
}

// How far it has come out of its drum: 0 only horns, eyes and haunches, 1 on its feet.
Figure emerging(double out, Face face) {
  const double x = std::lerp(16, 11, out), y = std::lerp(kGround - 7.4, 18, out);
  const bool sits = out < 0.5;
  Figure f;
  if (!sits)
    for (double hip : {9.0, 17.0}) f.add(leg(std::lerp(16, hip, out), hip, kGround - 2.2));
  // It rises behind the rim, then the drum slides onto its back.
  const double brow = sits ? y - std::min(38 * out, 11.4 - 14 * std::max(out - 0.3, 0.0))
                           : std::lerp(12, 14.6, 2 * out - 1);
  const Figure skull = head(std::lerp(17, 23, out), brow, face);
  if (out > 0.1 && sits) f.add(skull);
  f.add(drum(x, y));
  if (!sits) return f.limb(kHide, 16, y + 2, 23, y - 2, 3.8).add(drum(x, y)).add(skull);
  if (out <= 0.1)  // its horns don't fit in
    f.add(horn(x - 9, y - 3)).add(horn(x + 9, y - 3).mirror(x + 9));
  if (out <= 0.1 && face != DAZED)  // two eyes in the dark below the rim
    f.box(kDark, x - 6, y - 3, 12, 7, 1.4)
        .bare()
        .add(art::face(x - 5, y - 2, {"y......y", "yyy..yyy", "yyy..yyy", ".yy..yy."}), 1, 0);
  for (double side : {-1.0, 1.0}) f.add(bent_leg(x + side * std::lerp(8, 5, out), side));
  return f;
}

// It breathes in its drum, and the drum with it.
Figure rest(Style, int frame) {
  const double swell = frame % 2 ? 1.06 : 1;
  return emerging(frame == 3 ? 0.3 : 0, PEEPS).scale(2 - swell, swell, 16, kGround);
}
Figure up(Style, int frame) { return emerging(0.3 + 0.35 * frame, GLARES); }

// Its head rings.
Figure hurt(Style, int frame) {
  const double squash = frame % 2 ? 0.9 : 1.04;
  Figure f = emerging(0.8, DAZED).scale(2 - squash, squash, 16, kGround);
  for (int i = 0; i < 3; ++i) {
    const double angle = (i / 3.0 + frame / 4.0 / 3) * 2 * std::numbers::pi;
    f.circle(kCoin, 21 + 6.5 * std::cos(angle), 4 + 1.8 * std::sin(angle), 1.3);
  }
  return f;
}

// Flat on its back, its legs in the air.
Figure dead(Style, int frame) {
  Figure f;
  for (double hip : {11.0, 20.0}) {
    const double kick = (frame % 2 ? 1.4 : -1.4) * (hip > 15 ? 1 : -1);
    f.limb(kHide, hip, 18, hip + kick, 9, 2.6, 2)
        .limb(kHide, hip + kick, 9, hip + kick + 2, 8, 1.9, 1.5)
        .soft();
  }
  return f.add(drum(15, 23).flip(23)).add(head(24, 24, DAZED));
}

// Then its drum has burst, and moths whirl above it.
Figure burst(Style style, int frame) {
  Figure f = dead(style, frame);
  f.polygon(
       kDark,
       {{9, 20}, {12.4, 21.6}, {14.6, 18.6}, {17, 22}, {21, 20.6}, {18, 25}, {14, 24}, {10.6, 26}},
       0.3)
      .tone(0.1)
      .bare();
  return f.add(dizzy(16, 4.6, 9, frame / double(kKicks)));
}

// --- Kavra's ---------------------------------------------------------------------------------

constexpr int kScrapes = 24, kTurns = 8, kRises = 12, kHides = 8;

// It scrapes the ground with one foot, lower and lower.
Figure scrape(Style, int frame) {
  const double way = frame / double(kScrapes), crouch = std::fmin(way * 2, 1);
  const Foot step = foot(way * 4);
  Figure f;
  f.add(leg(17, 17 + step.reach * 3, kGround - 2.2 - step.lift * 2)).add(leg(9, 8, kGround - 2.2));
  f.limb(kHide, 16, 20 + 2 * crouch, 24, 17 + 3 * crouch, 3.8).add(drum(11, 18 + 2 * crouch));
  return f.add(head(23.6 + crouch, 14.6 + 4 * crouch, GLARES));
}
Figure roll(Style, int frame) {
  Figure f = drum(16, 18);
  f.add(horn(25, 16));
  f.limb(kHide, 10, 25, 5, 23, 2.4, 1.8);
  return f.turn(-frame * 360.0 / kTurns, 16, 18);
}
Figure stand_up(Style, int frame) {
  const double way = frame / double(kRises - 1);
  return emerging(way, way < 0.5 ? PEEPS : GLARES)
      .turn((1 - way) * -12, 16, kGround - 6)
      .move(0, -2 * (1 - way));
}
Figure go_in(Style, int frame) { return emerging(1 - frame / double(kHides - 1), DAZED); }
Figure come_out(Style, int frame) {
  return emerging(frame / double(kHides - 1), frame < 5 ? PEEPS : GLARES);
}

constexpr Box kBody{4, 6, 27, 31}, kDrum{4, 13, 27, 31};  // its head is in it
constexpr Frame kRunner = striding(32, 32, kBody);
constexpr Frame moving(int frames, Box box = kBody) {
  return {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = frames, .box = box};
}

const Pictures pictures = {
    with_placeholder("thudda", kRunner, in_stride(running), 0),
    in_styles({ORVO, TESK, PELK}, "thudda_rest", moving(4, kDrum), rest),
    in_styles({ORVO, TESK, PELK}, "thudda_up", moving(3), up),
    in_styles({ORVO, TESK, PELK}, "thudda_dead", moving(2), dead),
    in_style(PELK, "spr_thudda_hurt", moving(4), hurt),
    in_style(KAVRA, "spr_KAVRA_thudda_run", kRunner, in_stride(running)),
    in_style(KAVRA, "spr_KAVRA_thudda_atack", moving(kScrapes), scrape),
    in_style(KAVRA, "spr_KAVRA_thudda_fly", moving(kTurns), roll),
    in_style(KAVRA, "spr_KAVRA_thudda_standup", moving(kRises), stand_up),
    in_style(KAVRA, "spr_KAVRA_thudda_hurt", moving(kKicks * 2), hurt),
    in_style(KAVRA, "spr_KAVRA_thudda_in", moving(kHides), go_in),
    in_style(KAVRA, "spr_KAVRA_thudda_out", moving(kHides, kDrum), come_out),
    in_style(KAVRA, "spr_KAVRA_thudda_dead", moving(kKicks), dead),
    in_style(KAVRA, "spr_KAVRA_thudda_dead2", moving(kKicks), burst),
};

}  // namespace
}  // namespace art

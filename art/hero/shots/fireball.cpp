#include "art/hero/shots/glow.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What the fire form throws, plain and gold, and how it ends.
namespace art {
namespace {

constexpr int kTurn = 4, kSmoothTurn = 8;  // frames of a roll
constexpr int kBurst = 8, kSpark = 5, kPuff = 6;

// A ball that rolls forward, its flames behind the turn.
Figure ball(const Material& glow, Style style, int frame) {
  double turn = -360.0 * frame / (style == KAVRA ? kSmoothTurn : kTurn);
  Figure f;
  for (int i = 0; i < 3; ++i) {
    double at = turn + 45 + 120 * i;
    f.curve(glow, around(8, 8, at, 1.5), around(8, 8, at + 25, 4.4), around(8, 8, at + 62, 5.2), 2,
            0.7);
  }
  f.circle(glow, 8, 8, 3.4).soft();
  Point light = around(8, 8, turn + 120, 0.9);
  return f.circle(kSeed, light.x, light.y, 1.7).soft().bare().tone(1);
}
Drawing balls(const Material& glow) {
  return [&glow](Style style, int frame) { return ball(glow, style, frame); };
}

Figure ember(Style, int frame) {
  double t = (frame + 0.5) / kPuff;
  Figure f;
  f.circle(kFire, 8, 8 - 3 * t, 2.6 * (1 - t) + 0.5);
  return f;
}

// Tongues of flame that fly apart.
Figure burst(Style, int frame) {
  double t = (frame + 0.5) / kPuff;
  Figure f;
  for (int i = 0; i < 6; ++i) {
    Point from = around(8, 8, 60 * i + 30 * t, 5.5 * t),
          to = around(8, 8, 60 * i + 30 * t, 2 + 5 * t);
    f.limb(kFire, from.x, from.y, to.x, to.y, 1.9 * (1.1 - t), 0.6);
  }
  if (t < 0.4) f.circle(kSeed, 8, 8, 4 * (1 - 2 * t)).soft();
  return f;
}

// A star of gold that opens into a ring.
Figure gold_burst(Style, int frame) {
  double t = (frame + 0.5) / kBurst;
  Figure f;
  f.ring(kSeed, 16, 16, 6 + 9 * t, 6 + 9 * t, 6 * (1.1 - t));
  if (t < 0.5) f.add(star(kGold, 16, 16, 9 + 11 * t, 1.2)).circle(kSeed, 16, 16, 5).soft().tone(1);
  return f;
}

Figure gold_spark(Style, int frame) { return star(kSeed, 4, 4, frame < 3 ? 3.4 : 5.4 - frame); }

constexpr Box kBall = {4, 4, 11, 11};
constexpr Frame kRolling = {.width = 16,
                            .height = 16,
                            .xorigin = 8,
                            .frames = kTurn,
                            .kavra_frames = kSmoothTurn,
                            .box = kBall};
constexpr Frame kTile = {.width = 16, .height = 16, .frames = kPuff};

const Pictures pictures = {
    in_all_styles("fireball", kRolling, balls(kFire)),
    in_all_styles("gold_fireball", kRolling, balls(kGold)),
    in_style(KAVRA, "spr_KAVRA_fireparticle", kTile, ember),
    in_style(KAVRA, "spr_KAVRA_fireball_destroy", kTile, burst),
    in_style(PELK, "spr_gold_explosion",
             {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = kBurst},
             gold_burst),
    in_style(PELK, "spr_gold_spark",
             {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = kSpark}, gold_spark),
};

}  // namespace
}  // namespace art

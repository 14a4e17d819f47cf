#include "art/hero/outfits.h"
#include "art/hero/shots/glow.h"
#include "art/shared.h"

// The knight's arrow is a pin and his bomb a ball of wool whose end burns; the spark where steel
// meets stone, and how he draws his bow.
namespace art {
namespace {

constexpr int kSpark = 5, kDraw = 4;

// Points to the right.
Figure arrow(Style, int) {
  Figure f;
  return f.limb(kWhite, 4, 5, 18, 5, 0.8, 0.4).circle(kRoseCloth, 4, 5, 2.4);
}

// On legs it has woken up and walks.
Figure bomb(bool lit, double stride, bool walks) {
  Figure f;
  if (walks)
    for (double side : {-1.0, 1.0})
      f.limb(kLeather, 8 + side * 2.4, 12.6, 8 + side * (2.6 + stride), 14.2, 1.1);
  f.curve(kVioletCloth, {9.4, 4.4}, {10.8, 2.4}, {12.6, 3}, 0.7);
  f.circle(kFire, 13, 3, lit ? 1.9 : 1.2).bare().tone(lit ? 1 : 0.75);
  const Material& wool = lit ? kRedShell : kVioletCloth;
  f.circle(wool, 8, 9, walks ? 4.8 : 5.2);
  for (double bend : {5.0, 8.4, 11.8})
    f.curve(wool, {4, 10}, {7, bend}, {11.6, 7}, 0.4).bare().tone(0);
  if (walks) return f.dot(kWhite, 4, 8, 7, 2, 3).dot(kDark, 0, 9, 8, 1, 2);
  return f;
}
Figure lying(Style, int frame) { return bomb(frame == 1, 0, false); }
Figure walking(Style, int frame) { return bomb(false, frame ? 1.2 : -0.6, true); }
Figure walking_lit(Style, int frame) { return bomb(true, frame ? 1.2 : -0.6, true); }

Figure spark(Style, int frame) {
  double t = (frame + 0.5) / kSpark;
  Figure f;
  for (int i = 0; i < 6; ++i) {
    double length = i % 2 ? 5 : 7;
    Point from = around(8, 8, 60 * i + 15, length * t),
          to = around(8, 8, 60 * i + 15, 1 + length * (0.4 + 0.6 * t));
    f.limb(kSeed, from.x, from.y, to.x, to.y, 1.3 * (1.1 - t), 0.4);
  }
  if (t < 0.5) f.circle(kSeed, 8, 8, 3 * (1 - t)).soft().tone(1);
  return f;
}

// He takes the bow up and pulls the string.
Figure draw(Style, int frame) {
  double pull = frame / (kDraw - 1.0);
  Pose pose{
      {-1 - pull, 0}, {1 + pull, 0}, {5 - 6 * pull, -4}, {5, -4}, -1.6 * pull, -4 * pull, 20, 0,
      Face::strain};
  pose.prop = -60 + 52 * pull;
  return wanderer(kKest, kSmall, pose, kKnightBow, ORVO);
}

constexpr Frame kBomb = {
    .width = 16, .height = 16, .xorigin = 8, .yorigin = 0, .frames = 2, .box = {3, 4, 12, 14}};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_kest_arrow",
             {.width = 20, .height = 10, .xorigin = 10, .yorigin = 5, .box = {7, 2, 13, 7}}, arrow),
    in_style(ORVO, "spr_ORVO_bomb", kBomb, lying),
    in_style(ORVO, "spr_ORVO_bomb_walk", kBomb, walking),
    in_style(ORVO, "spr_ORVO_bomb_walk2", kBomb, walking_lit),
    shared("spr_boltspark",
           {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = kSpark}, spark, ORVO),
    in_style(
        ORVO, "spr_ORVO_kest_arrow_anim",
        {.width = kHeroWidth, .height = kHeroHeight, .xorigin = kHeroWidth / 2, .frames = kDraw},
        draw),
};

}  // namespace
}  // namespace art

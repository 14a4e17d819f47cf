#include <cmath>

#include "art/items/blocks/blocks.h"
#include "art/mounts/worn/worn.h"

// A block full of coins on a wanderer's head, as the style's hand makes those that break: they fall
// out as he runs. Quib and Lirra have smaller heads and wear a narrower one.
namespace art {
namespace {

constexpr double kMiddle = 8, kBrim = 10;
constexpr int kTurn = 4;  // frames of a turn, in which the coins go around

// The coins in it go around with it.
Figure brick(Style style, bool narrow, int turn = 0, double size = 1) {
  const double half = narrow ? 5.4 : 6.4, rim = 6.6, round = turn / double(kTurn) * 1.6;
  Figure f;
  for (int side : {-1, 1}) {
    const double x = kMiddle + side * half * 0.56 + round;
    f.circle(kCoin, x, 4.6, 2.5).tone(0.5).limb(kCoin, x, 3.6, x, 5, 0.5).bare().tone(0.25);
  }
  f.circle(kCoin, kMiddle + round * 0.5, 4, 2.9).tone(0.75);
  f.limb(kCoin, kMiddle + round * 0.5, 3, kMiddle + round * 0.5, 5, 0.6).bare().tone(0.25);
  const Material& wall = *make_of(style).broken;
  const double left = kMiddle - half, right = kMiddle + half;
  f.polygon(wall, {{left, rim}, {right, rim}, {right - 0.6, kBrim}, {left + 0.6, kBrim}}, 0.2);
  f.tone(0.5).limb(wall, left, rim, right, rim, 0.7).tone(0.75);
  if (style == ORVO)
    for (double x : {kMiddle - 3, kMiddle + 2}) f.dot(wall, 0, x, 7, 1, 3);
  if (style == TESK) f.dot(wall, 0, left + 1, 8, 2 * half - 2);
  if (style == PELK)
    for (double x = left + 1; x < right - 2; x += 3) f.dot(wall, 0, x, 7).dot(wall, 0, x + 1.5, 8);
  return f.scale(size, size, 0, 0);
}

// Room for its corners.
constexpr Frame kRaised = {
    .width = 22, .height = 22, .xorigin = 11, .yorigin = 11, .box = {3, 3, 18, 13}};
constexpr Frame kGiant = {
    .width = 40, .height = 40, .xorigin = 20, .yorigin = 29, .frames = 2, .box = {2, 2, 37, 26}};

Entries kinds(const std::string& end, bool narrow) {
  // Its light stays where it is when he turns back.
  auto two_sides = [narrow](Style style, int left) {
    return left ? brick(style, narrow).mirror(kMiddle) : brick(style, narrow);
  };
  auto giant = [narrow](Style style, int left) {
    constexpr double kSize = 2.25, kLower = 2;
    Figure f = brick(style, narrow, 0, kSize).move(20 - kMiddle * kSize, kLower);
    return left ? f.mirror(20) : f;
  };
  auto turning = [narrow](Style style, int frame) { return brick(style, narrow, frame); };
  auto raised = [narrow](Style style, int) {
    return brick(style, narrow).turn(14, kMiddle, kBrim).move(3, 3);
  };

  Entries all = in_style(ORVO, "spr_ORVO_brickhelmet" + end, worn(2), two_sides);
  all += in_style(ORVO, "spr_ORVO_brickhelmet_mega" + end, kGiant, giant);
  all += in_style(TESK, "spr_TESK_brickhelmet" + end, worn(1), turning);
  all += in_style(TESK, "spr_TESK_brickhelmet_round" + end, worn(kTurn), turning);
  all += in_style(PELK, "spr_brickhelmet" + end, worn(kTurn), turning);
  all += in_style(PELK, "spr_brickhelmet_up" + end, kRaised, raised);
  return all += in_style(PELK, "spr_brickhelmet_drovi" + end, worn(1), turning);
}

const Pictures pictures = {kinds("", false), kinds("_narrow", true)};

}  // namespace
}  // namespace art

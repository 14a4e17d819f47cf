#include <cmath>

#include "art/mounts/worn/worn.h"

// A golden helmet such as builders wear, for all who break bricks with their heads. Quib and Lirra
// have smaller ones and wear a narrower one.
namespace art {
namespace {

constexpr double kMiddle = 8, kBrim = 10;
constexpr int kTurn = 4;  // frames of a turn, in which the ridges go around

// Its ridges go around with it.
Figure brick(bool narrow, int turn = 0, double size = 1) {
  const double half = narrow ? 5.4 : 6.4;
  Figure f;
  f.ellipse(kCoin, kMiddle, kBrim - 1, half, 7.6).bulge(4);
  for (int ridge : {-1, 0, 1}) {
    const double x = (ridge + turn / double(kTurn)) * half * 0.6;
    if (std::abs(x) < half - 1.4)
      f.curve(kCoin, {kMiddle + x, kBrim - 1}, {kMiddle + x, 4}, {kMiddle + x * 0.5, 2.4}, 0.8);
  }
  f.box(kCoin, -4, kBrim - 0.6, 24, 12, 0).cut();
  f.limb(kTealCloth, kMiddle - half + 1, 7.8, kMiddle + half - 1, 7.8, 0.9).soft();
  f.limb(kCoin, kMiddle - half, kBrim - 0.6, kMiddle + half, kBrim - 0.6, 0.8);
  return f.scale(size, size, 0, 0);
}

// Room for its corners.
constexpr Frame kRaised = {
    .width = 22, .height = 22, .xorigin = 11, .yorigin = 11, .box = {3, 3, 18, 13}};
constexpr Frame kGiant = {
    .width = 40, .height = 40, .xorigin = 20, .yorigin = 29, .frames = 2, .box = {2, 2, 37, 26}};

Entries kinds(const std::string& end, bool narrow) {
  // Its light stays where it is when he turns back.
  auto two_sides = [narrow](Style, int left) {
    return left ? brick(narrow).mirror(kMiddle) : brick(narrow);
  };
  auto giant = [narrow](Style, int left) {
    constexpr double kSize = 2.25, kLower = 2;
    Figure f = brick(narrow, 0, kSize).move(20 - kMiddle * kSize, kLower);
    return left ? f.mirror(20) : f;
  };
  auto turning = [narrow](Style, int frame) { return brick(narrow, frame); };
  auto raised = [narrow](Style, int) { return brick(narrow).turn(14, kMiddle, kBrim).move(3, 3); };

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

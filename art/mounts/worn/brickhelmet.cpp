#include <cmath>

#include "art/mounts/worn/worn.h"

// A gold block on a wanderer's head: hollow below, so that it sits like a helmet. Quib and Lirra
// have smaller heads and wear a narrower one.
namespace art {
namespace {

constexpr double kMiddle = 8, kBrim = 10;
constexpr int kCourse = 4;  // px; two courses of bricks lie on each other
constexpr int kTurn = 4;    // frames of a turn, in which the joints go around

Figure brick(bool narrow, int turn = 0, double size = 1) {
  const int left = narrow ? 2 : 1, width = narrow ? 12 : 14;
  Figure f;
  f.block(kCoin, left * size, size, width * size, (2 * kCourse + 1) * size).bulge(1.6 * size);
  auto line = [&](int tone, int x, int y, int columns, int rows) {
    f.dot(kCoin, tone, std::round(x * size), std::round(y * size), std::round(columns * size),
          std::round(rows * size));
  };
  line(0, left, 1 + kCourse, width, 1);
  for (int course : {0, 1}) {
    const int y = 1 + course * (kCourse + 1);
    for (int half : {0, 1}) {
      const int joint = (3 + course * 4 + half * 7 + turn * 3) % width;
      if (joint > 0) line(0, left + joint, y, 1, kCourse);
    }
  }
  line(4, left + 1, 2, 2, 1);
  return f;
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

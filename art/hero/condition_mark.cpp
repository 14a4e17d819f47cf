#include <array>
#include <cmath>
#include <numbers>

#include "art/hero/wanderer.h"

// What floats over the hero's head while the level's condition can still be met: a star with
// ribbons in his own colours.
namespace art {
namespace {

constexpr int kWidth = 38, kHeight = 16;
constexpr double kMiddle = 19, kStarHeight = 7.4;

Figure star(double radius) {
  constexpr int kCorners = 10;
  std::vector<Point> points;
  for (int i = 0; i < kCorners; ++i) {
    double turn = i * 2 * std::numbers::pi / kCorners, reach = i % 2 ? radius * 0.55 : radius;
    points.push_back({kMiddle + std::sin(turn) * reach, kStarHeight - std::cos(turn) * reach});
  }
  return Figure().polygon(kCoin, points, 0.4);
}

Figure mark(Style, int character) {
  const Character* heroes[] = {&kPelto, &kBrask, &kQuib, &kLirra};
  const Character& hero = *heroes[character];
  Figure ribbon;
  ribbon.curve(hero.hood, {kMiddle, 8}, {kMiddle + 6, 5}, {kMiddle + 10, 8.5}, 1.9, 1.3);
  Figure f;
  f.add(ribbon).add(ribbon.mirror(kMiddle)).add(star(5.6));
  return f;
}

constexpr Frame kFrame = {.width = kWidth, .height = kHeight, .frames = 4};

const Pictures pictures = {in_style(TESK, "spr_condition_mark", kFrame, mark),
                           in_style(KAVRA, "spr_condition_mark2", kFrame, mark)};

}  // namespace
}  // namespace art

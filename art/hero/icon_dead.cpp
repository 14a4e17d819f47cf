#include <algorithm>

#include "art/hero/wanderer.h"
#include "art/shared.h"

// Marks the place of a death: a cross, drawn in two strokes.
namespace art {
namespace {

constexpr int kStrokes = 7;  // frames; the last one stays
constexpr Point kMiddle = {kHeroMiddle, 22};
constexpr double kReach = 4.6;

Figure cross(Style, int frame) {
  Figure f;
  auto stroke = [&f](double way, double share) {
    if (share <= 0) return;
    double length = 2 * kReach * std::min(share, 1.0);
    f.limb(kRedShell, kMiddle.x - kReach * way, kMiddle.y - kReach,
           kMiddle.x - (kReach - length) * way, kMiddle.y - kReach + length, 1.7, 1.3);
  };
  stroke(1, (frame + 1) / 3.0);
  stroke(-1, (frame - 2) / 3.0);
  return f;
}

const Pictures pictures = {shared(
    "spr_icon_dead",
    {.width = kHeroWidth, .height = kHeroHeight, .xorigin = kHeroWidth / 2, .frames = kStrokes},
    cross)};

}  // namespace
}  // namespace art

#pragma once
#include <functional>
#include <utility>

#include "art/enemies/gait.h"
#include "art/picture.h"

// What many enemies have alike.
namespace art {

// An eye that looks to the right, `height` px high, and one under a brow that falls to the nose.
inline Figure eye(double x, double y, double height = 3) {
  Figure f;
  return f.dot(kWhite, 4, x, y, 2, height).dot(kDark, 0, x + 1, y + 1, 1, height - 1);
}
inline Figure glare(double x, double y, double height = 3) {
  return eye(x, y, height).dot(kDark, 0, x - 1, y - 1, 2).dot(kDark, 0, x + 1, y);
}

// Eyes and teeth in whole pixels: # is dark, o white, and y glows.
inline Figure face(double x, double y, std::initializer_list<const char*> rows) {
  Figure f;
  return f.dots(kDark, "#", x, y, rows)
      .dots(kWhite, "    o", x, y, rows)
      .dots(kCoin, "    y", x, y, rows);
}
// From the front, 8 px wide: slits under brows that fall to the middle.
inline Figure slits(double x, double y) { return face(x, y, {"##....##", "y##..##y", "yy#..#yy"}); }
// From the side, 4 px wide.
inline Figure slit(double x, double y) { return face(x, y, {"##..", "y##.", "yy#."}); }

// Two short feet on the ground, `apart` px from each other, in a step.
inline Figure feet(const Material& skin, double way, double middle, double apart,
                   double ground = 15, double size = 1.2) {
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double x = middle + (late > 0 ? -0.5 : 0.5) * apart + step.reach * 1.3 * size;
    const double y = ground - size - step.lift * 1.4 * size;
    f.limb(skin, x - 0.7 * size, y, x + 0.9 * size, y, size);
  }
  return f;
}

// How far a step of several frames is: Kavra moves in finer ones.
inline constexpr int kStride = 4, kSmoothStride = 12;
inline double stride(Style style, int frame) {
  return frame / double(style == KAVRA ? kSmoothStride : kStride);
}
// A figure at every point of its walk, 0 to 1.
inline Drawing in_stride(std::function<Figure(double way)> figure) {
  return
      [figure = std::move(figure)](Style style, int frame) { return figure(stride(style, frame)); };
}
// The pictures of a walk; what is taller than a cell stands out above it.
constexpr Frame striding(int width, int height, const Box& box) {
  return {.width = width,
          .height = height,
          .xorigin = width / 2,
          .yorigin = height - 16,
          .frames = kStride,
          .kavra_frames = kSmoothStride,
          .box = box};
}

// A placeholder that the two oldest styles show twice, by day and in the dark, and the others once.
inline Entries placed_by_light(const std::string& name, int size,
                               std::function<Figure(Style style, bool dark)> figure) {
  return mixed_sheet(name, {.width = size, .height = size, .frames = 6},
                     {ORVO, ORVO, TESK, TESK, PELK, KAVRA},
                     [figure = std::move(figure)](Style style, int look) {
                       return figure(style, look == 1 || look == 3);
                     });
}

}  // namespace art

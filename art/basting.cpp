#include "art/basting.h"

#include <cmath>

namespace art {

Figure basting(const Material& thread, const Material& shade, const Box& around, Corners corners) {
  constexpr double kGap = 2;  // px
  const double start = corners == Corners::SEWN ? 0 : 2, longest = start + 4;
  Figure light, dark;  // each stitch throws a shadow, so that it is seen before every sky
  auto sew = [&](double length, auto&& put) {
    const double way = length - 2 * start;
    const double count = std::ceil((way + kGap) / (longest + kGap));
    const double stitch = std::floor((way - kGap * (count - 1)) / count);
    for (int i = 0; i < count; ++i)
      put(start + std::round(i * (way - stitch) / (count - 1)), stitch);
  };
  for (double y : {around.top, around.bottom - 1})
    sew(around.width(), [&](double from, double stitch) {
      dark.dot(shade, 0, around.left + from, y + 1, stitch);
      light.dot(thread, 3, around.left + from, y, stitch);
    });
  for (double x : {around.left, around.right - 1})
    sew(around.height(), [&](double from, double stitch) {
      dark.dot(shade, 0, x + 1, around.top + from, 1, stitch);
      light.dot(thread, 3, x, around.top + from, 1, stitch);
    });
  return dark.add(light);
}

}  // namespace art

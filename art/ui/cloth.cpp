#include "art/ui/cloth.h"

#include <cmath>

namespace art {
namespace {

constexpr double kStitch = 3, kStep = 5.5;  // px: its length, and from one to the next
constexpr double kSeam = 2.6;               // from the edge of the felt

}  // namespace

Figure seam(double x1, double y1, double x2, double y2) {
  const double length = std::hypot(x2 - x1, y2 - y1);
  const int stitches = std::max(1, static_cast<int>((length + kStep - kStitch) / kStep));
  const double rest = (length - (stitches - 1) * kStep - kStitch) / 2;
  Figure f;
  for (int i = 0; i < stitches; ++i) {
    const double from = (rest + i * kStep) / length, to = from + kStitch / length;
    f.limb(kThread, x1 + (x2 - x1) * from, y1 + (y2 - y1) * from, x1 + (x2 - x1) * to,
           y1 + (y2 - y1) * to, 0.45)
        .tone(0.5)
        .bare()
        .opacity(0.8);
  }
  return f;
}

Figure felt(double x, double y, double width, double height, double rounding) {
  Figure f;
  f.box(kFelt, x, y, width, height, rounding).bulge(1.6);
  const double left = x + kSeam, top = y + kSeam, right = x + width - kSeam,
               bottom = y + height - kSeam, turn = rounding * 0.8;
  f.add(seam(left + turn, top, right - turn, top))
      .add(seam(left + turn, bottom, right - turn, bottom));
  f.add(seam(left, top + turn, left, bottom - turn))
      .add(seam(right, top + turn, right, bottom - turn));
  return f;
}

Figure unfolding(double x, double y, double width, double height, int frame, int frames) {
  constexpr double kLeast = 0.2, kOver = 6;  // px that it swings too far
  const double way = (frame + 1.0) / frames;
  const double part = frame == frames - 1   ? 1
                      : frame == frames - 2 ? 1 + kOver / width
                                            : kLeast + way * (1 - kLeast);
  return felt(x, y + height * (1 - way) / 4, width * part, height * (1 + way) / 2, 5);
}

Figure patch(double x, double y, double width, double height, const Material& cloth) {
  return Figure().box(cloth, x, y, width, height, 2.4).bulge(1.4);
}

Figure quilt_patch(double x, double y, double size, const Material& cloth) {
  constexpr double kIn = 2.6;
  Figure f = Figure().box(cloth, x + 0.4, y + 0.4, size - 0.8, size - 0.8, 1.4).bulge(1.4);
  f.add(seam(x + kIn + 1, y + kIn, x + size - kIn - 1, y + kIn));
  return f.add(seam(x + kIn + 1, y + size - kIn, x + size - kIn - 1, y + size - kIn));
}

}  // namespace art

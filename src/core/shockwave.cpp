#include "core/shockwave.h"

#include <algorithm>
#include <cmath>

#include "engine/world.h"

namespace {

constexpr double kAmplitude = 5, kRefraction = 0.4;
constexpr double kWidth = 0.05;  // half the ring's, in heights of the picture

}  // namespace

void draw_shockwave(const Canvas& from, Canvas& to, double x, double y, double time) {
  Canvas bent = from.copy();
  const int width = from.pixel_width(), height = from.pixel_height();
  const double xcentre = x * width / (2 * World::kViewWidth);
  const double ycentre = y * height / (2 * World::kViewHeight);
  const double inner = std::max(0.0, time - kWidth) * height, outer = (time + kWidth) * height;

  for (int row = 0; row < height; ++row) {
    double down = row - ycentre;
    if (std::abs(down) > outer) continue;
    double reach = std::sqrt(outer * outer - down * down);
    int left = static_cast<int>(std::max(0.0, xcentre - reach));
    int right = static_cast<int>(std::min(width - 1.0, xcentre + reach));
    for (int column = left; column <= right; ++column) {
      double across = column - xcentre;
      double distance = std::hypot(across, down);
      if (distance < inner || distance < 1) continue;
      double off = distance / height - time;  // from the ring's middle
      double edge = 1 - (off / kWidth) * (off / kWidth);  // no seam where the ring ends
      if (edge <= 0) continue;
      double push = off * (1 - std::pow(std::abs(off * kAmplitude), kRefraction)) * edge * height;
      int xfrom = static_cast<int>(std::lround(column + across / distance * push));
      int yfrom = static_cast<int>(std::lround(row + down / distance * push));
      bent.pixels()[row * width + column] =
          from.pixels()[std::clamp(yfrom, 0, height - 1) * width + std::clamp(xfrom, 0, width - 1)];
    }
  }
  to.image(bent, 0, 0, to.width() / width);
}

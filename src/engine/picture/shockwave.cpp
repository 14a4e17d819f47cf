#include "engine/picture/shockwave.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/world/world.h"

namespace {

constexpr double kAmplitude = 5, kRefraction = 0.4;
constexpr double kWidth = 0.05;  // half the ring's, in heights of the picture
constexpr int kSteps = 256;      // across the ring

// How far a point is pushed, in heights of the picture; `off` counts from the ring's middle.
double push(double off) {
  double edge = 1 - (off / kWidth) * (off / kWidth);  // no seam where the ring ends
  return off * (1 - std::pow(std::abs(off * kAmplitude), kRefraction)) * edge;
}

}  // namespace

void draw_shockwave(const Canvas& from, Canvas& to, double x, double y, double time) {
  to.image(from, 0, 0, to.width() / from.pixel_width());

  const int width = to.pixel_width(), height = to.pixel_height();
  const double xcentre = x * width / (2 * World::kViewWidth);
  const double ycentre = y * height / (2 * World::kViewHeight);
  const double inner = std::max(0.0, time - kWidth) * height, outer = (time + kWidth) * height;
  const double step = (outer - inner) / kSteps;
  std::array<double, kSteps> pushes;  // for each pixel of distance from the centre
  for (int i = 0; i < kSteps; ++i) {
    double distance = inner + (i + 0.5) * step;
    pushes[static_cast<std::size_t>(i)] = push(distance / height - time) * height / distance;
  }

  const double xscale = double(from.pixel_width()) / width;
  const double yscale = double(from.pixel_height()) / height;
  auto bend = [&](int row, double left, double right) {
    double down = row + 0.5 - ycentre;
    int end = static_cast<int>(std::clamp(right, 0.0, double(width)));
    for (int column = static_cast<int>(std::clamp(left, 0.0, double(width))); column < end;
         ++column) {
      double across = column + 0.5 - xcentre;
      double place = (std::sqrt(across * across + down * down) - inner) / step;
      if (place < 0 || place >= kSteps) continue;
      double pushed = 1 + pushes[static_cast<std::size_t>(place)];
      int xfrom = static_cast<int>((xcentre + across * pushed) * xscale);
      int yfrom = static_cast<int>((ycentre + down * pushed) * yscale);
      to.pixels()[row * width + column] =
          from.pixels()[std::clamp(yfrom, 0, from.pixel_height() - 1) * from.pixel_width() +
                        std::clamp(xfrom, 0, from.pixel_width() - 1)];
    }
  };
  // The ring crosses a row once on either side of the calm inside.
  for (int row = 0; row < height; ++row) {
    double down = row + 0.5 - ycentre;
    if (std::abs(down) >= outer) continue;
    double reach = std::sqrt(outer * outer - down * down);
    double calm = std::sqrt(std::max(0.0, inner * inner - down * down));
    bend(row, xcentre - reach, xcentre - calm + 1);
    bend(row, xcentre + calm, xcentre + reach + 1);
  }
}

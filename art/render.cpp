#include "art/render.h"

#include <algorithm>
#include <cmath>

#include "art/cast.h"
#include "art/field.h"
#include "art/hand.h"
#include "art/painters.h"

namespace art {

namespace {

constexpr Rgb kInk{16, 12, 26};
constexpr int kMargin = 3;  // what lies that near a pixel can change it

Image whole(const Figure& figure, Style style, int width, int height, Role role) {
  if (style == KAVRA) return paint_in_light(figure, width, height, role);
  return paint_in_pixels(figure, style, width, height, role);
}

}  // namespace

Rgb line_of(const Material& material, double style, Role role) {
  const double way = manner(role).outline;
  const Rgb dark = split(material.tones[0]);
  if (way <= 1) return mix(kInk, dark, style * way);
  return mix(mix(kInk, dark, style), split(material.tones[1]), way - 1);
}

Figure made_by(Style style, Role role, Figure figure) {
  figure.repaint(
      [=](const Material& material) { return dyed_by(style, role, worn(material, role)); });
  if (is_acting(role)) figure.reshape([=](Shape& shape) { cut_by(style, role, shape); });
  return figure;
}

Image render(const Figure& figure, Style style, int width, int height, Role role) {
  Figure larger = made_by(style, role, figure);
  if (!figure.is_part()) return whole(larger, style, width, height, role);
  larger.move(kMargin, kMargin);
  Image around = whole(larger, style, width + 2 * kMargin, height + 2 * kMargin, role);
  const int d = density(style), left = kMargin * d;
  Image image{width * d, height * d, {}};
  for (int y = 0; y < image.height; ++y) {
    auto row = around.pixels.begin() + (y + left) * around.width + left;
    image.pixels.insert(image.pixels.end(), row, row + image.width);
  }
  return image;
}

int lost_pixels(const Figure& figure, int width, int height) {
  constexpr int kReach = 16;  // what lies farther out is not looked for
  constexpr double kSeen = 0.5;
  if (figure.is_part() || figure.joined()) return 0;
  const int row = width + 2 * kReach;
  std::vector<char> lost;
  for (const Shape& shape : figure.shapes()) {
    Field field(shape);
    const Extent extent = field.extent(0);
    const bool within =
        extent.left >= 0 && extent.top >= 0 && extent.right <= width && extent.bottom <= height;
    if (within || (shape.cut && lost.empty())) continue;
    lost.resize(static_cast<std::size_t>(row * (height + 2 * kReach)));
    const int left = std::max(-kReach, static_cast<int>(std::floor(extent.left)));
    const int right = std::min(width + kReach, static_cast<int>(std::ceil(extent.right)));
    const int top = std::max(-kReach, static_cast<int>(std::floor(extent.top)));
    const int bottom = std::min(height + kReach, static_cast<int>(std::ceil(extent.bottom)));
    for (int y = top; y < bottom; ++y)
      for (int x = left; x < right; ++x) {
        if (x >= 0 && x < width && y >= 0 && y < height) x = width;  // what is inside is seen
        if (x >= right || field.at(x + 0.5, y + 0.5).distance >= 0) continue;
        if (shape.cut || field.opacity(x + 0.5, y + 0.5) >= kSeen)
          lost[static_cast<std::size_t>((y + kReach) * row + x + kReach)] = !shape.cut;
      }
  }
  return static_cast<int>(std::ranges::count(lost, 1));
}

}  // namespace art

#include "art/miniature.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "art/colour.h"
#include "art/picture.h"
#include "art/recipe.h"

namespace art {

namespace {

// What the view shows of a picture. It keeps its whole height: backdrops change with it.
struct Part {
  Figure figure;
  Style style;
  Role role;
  int width, height;
  int x, y;  // in the room
};
Part part(const Miniature& view, const Placed& placed, int width) {
  const Entry* named = entry_named(placed.picture);
  if (named == nullptr)
    throw std::runtime_error("a view shows what isn't drawn: " + placed.picture);
  const Entry& entry = *named;
  const Frame& frame = entry.frame;
  Part part{entry.drawing(entry.style, placed.frame),
            entry.style,
            entry.role.value_or(Role::plain),
            frame.width,
            frame.height,
            placed.x - frame.xorigin,
            placed.y - frame.yorigin};
  if (part.figure.joined()) {  // a backdrop: no more of it than is seen
    Figure seen;
    part.figure = seen.add(part.figure, part.x - view.left).distant();
    part.width = width * view.shrink;
    part.x = view.left;
  }
  return part;
}

void lay(const Image& image, Image& below, int left = 0, int top = 0) {
  for (int y = std::max(0, -top); y < std::min(image.height, below.height - top); ++y)
    for (int x = std::max(0, -left); x < std::min(image.width, below.width - left); ++x) {
      const std::uint32_t over = image.at(x, y);
      std::uint32_t& under = below.at(x + left, y + top);
      const double rest = 1 - (over >> 24) / 255.0;
      const auto alpha = static_cast<std::uint32_t>((over >> 24) + (under >> 24) * rest + 0.5);
      under = alpha << 24 | joined(split(over) + split(under) * rest);
    }
}

// All colours move away from the mean light.
void strengthen(Image& image, double vivid) {
  double mean = 0;
  for (std::uint32_t pixel : image.pixels) mean += grey(split(pixel));
  mean /= static_cast<double>(image.pixels.size());
  for (std::uint32_t& pixel : image.pixels) {
    Rgb colour = split(pixel);
    for (double& part : colour) part = std::lerp(mean, part, vivid);
    pixel = 0xff000000u | joined(colour);
  }
}

}  // namespace

Image before(const Miniature& view, const Image& drawing) {
  if (view.all.empty()) return drawing;
  const int width = drawing.width, height = drawing.height;
  constexpr int kFine = density(KAVRA);
  const int size = view.shrink * kFine;
  Image large{width * size, height * size, {}};
  large.pixels.resize(static_cast<std::size_t>(large.width * large.height));
  for (const Placed& placed : view.all) {
    const Part one = part(view, placed, width);
    const Image image = render(one.figure, one.style, one.width, one.height, one.role);
    lay(enlarged(image, kFine / density(one.style)), large, (one.x - view.left) * kFine,
        (one.y - view.top) * kFine);
  }
  Image small{width, height, {}};
  for (int y = 0; y < height; ++y)
    for (int x = 0; x < width; ++x) {
      Rgb sum{};
      for (int i = 0; i < size * size; ++i)
        sum = sum + split(large.at(x * size + i % size, y * size + i / size));
      small.pixels.push_back(0xff000000u | joined(sum * (1.0 / (size * size))));
    }
  strengthen(small, view.vivid);
  lay(drawing, small);
  return small;
}

void add(Recipe& recipe, const Miniature& view, int width) {
  for (double value : {double(view.left), double(view.top), double(view.shrink), view.vivid})
    recipe.add(value);
  for (const Placed& placed : view.all) {
    const Part one = part(view, placed, width);
    recipe.add(renderer_recipe(one.role));
    for (int value : {int{one.style}, one.x, one.y}) recipe.add(double(value));
    recipe.add(made_by(one.style, one.role, one.figure), one.width, one.height);
  }
}

}  // namespace art

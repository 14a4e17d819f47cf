#pragma once
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "engine/picture/cels.h"

// The image under a canvas. Everything here is in image pixels.

struct Point {
  double x, y;
};

// A place as a whole pixel from 0 to `size`; none at all counts as 0.
inline int bounded(double place, int size) {
  return place > 0 ? static_cast<int>(std::min(place, static_cast<double>(size))) : 0;
}

struct Canvas::Surface {
  // How the pixels of a source lie on the image: the top left corner of its place 0, 0 and the way
  // from there to the next pixel to the right and to the one below.
  struct Placing {
    Point corner, right, down;
  };

  Surface(double width, double height, double density);

  std::uint32_t* row(int y) { return pixels.data() + static_cast<std::ptrdiff_t>(y) * columns; }

  void put(const Cel& cel, const Area& area, const Placing& placing, PaintRow paint,
           std::uint32_t colour);

  // Calls span(y, from, to) for each row of a shape without dents.
  template <class Fill>
  void fill(const std::vector<Point>& shape, Fill span);
  void fill(const std::vector<Point>& shape, Blend blend, std::uint32_t colour);

  double width, height, density;
  int columns, rows;
  std::vector<Point> round;  // the corners of a circle with a radius of 1
  std::vector<std::uint32_t> pixels;
  std::vector<std::uint32_t> line;              // a row on its way to the image
  std::vector<std::pair<double, double>> ends;  // of a shape in each row, while it is filled

 private:
  void put_upright(const Cel& cel, const Area& area, const Placing& placing, PaintRow paint,
                   std::uint32_t colour);
  void put_turned(const Cel& cel, const Area& area, const Placing& placing, PaintRow paint,
                  std::uint32_t colour);
};

template <class Fill>
void Canvas::Surface::fill(const std::vector<Point>& shape, Fill span) {
  // The first pixel whose middle lies at or past a place.
  auto pixel = [](double place, int size) { return bounded(std::ceil(place - 0.5), size); };
  int first = rows, last = 0;
  ends.resize(static_cast<std::size_t>(rows), {static_cast<double>(columns), 0});
  const Point* before = &shape.back();
  for (const Point& corner : shape) {
    const double slope = (corner.x - before->x) / (corner.y - before->y);
    const int from = pixel(std::min(before->y, corner.y), rows);
    const int to = pixel(std::max(before->y, corner.y), rows);
    for (int y = from; y < to; ++y) {
      const double x = before->x + (y + 0.5 - before->y) * slope;
      auto& [left, right] = ends[static_cast<std::size_t>(y)];
      left = std::min(left, x);
      right = std::max(right, x);
    }
    first = std::min(first, from);
    last = std::max(last, to);
    before = &corner;
  }
  for (int y = first; y < last; ++y) {
    auto& [left, right] = ends[static_cast<std::size_t>(y)];
    int from = pixel(left, columns), to = pixel(right, columns);
    left = columns;
    right = 0;
    if (from < to) span(y, from, to);
  }
}

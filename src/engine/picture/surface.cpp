#include "engine/picture/surface.h"

#include <array>
#include <bit>

namespace {

// Places in a source are counted in fractions of a pixel.
constexpr int kFractionBits = 32;
constexpr std::int64_t kPixel = std::int64_t{1} << kFractionBits;
constexpr double kMost = 1e9;  // nothing is as large or as far away; keeps sums in range

std::int64_t fraction(double pixels) {
  return static_cast<std::int64_t>(std::floor(std::clamp(pixels, -kMost, kMost) * kPixel));
}

struct Span {
  int from, to;
};

// Where one comes by in the source when one walks along the image.
struct Walk {
  std::int64_t start, step;

  std::int64_t at(int pixel) const { return start + pixel * step; }
  int source(int pixel) const { return static_cast<int>(at(pixel) >> kFractionBits); }

  // The pixels of the image at which one is inside a source of this length.
  Span inside(int length, int size) const {
    std::int64_t end = length * kPixel, from = 0, to = size;
    if (step == 0) {
      if (start < 0 || start >= end) to = 0;
    } else if (step > 0) {
      if (start < 0) from = (step - 1 - start) / step;
      to = start >= end ? 0 : (end - start + step - 1) / step;
    } else {
      if (start >= end) from = (start - end) / -step + 1;
      to = start < 0 ? 0 : start / -step + 1;
    }
    return {static_cast<int>(std::min<std::int64_t>(from, size)),
            static_cast<int>(std::min<std::int64_t>(to, size))};
  }
};

// The channels of two pixels, with room to multiply them.
using Bytes [[gnu::vector_size(8)]] = std::uint8_t;
using Channels [[gnu::vector_size(16)]] = std::uint16_t;

Channels mixed(Channels from, Channels to, int part) {  // 0 to 255 of `to`
  const auto more = static_cast<std::uint16_t>(part);
  return (from * static_cast<std::uint16_t>(256 - more) + to * more) >> 8;
}

// An area of a picture.
struct Source {
  const std::uint32_t* pixels;
  int line, width, height;

  std::uint32_t at(std::int64_t u, std::int64_t v) const {
    return pixels[(v >> kFractionBits) * line + (u >> kFractionBits)];
  }
  // Of the four pixels around a place, each by how near it is.
  std::uint32_t around(std::int64_t u, std::int64_t v) const {
    constexpr std::int64_t kToMiddle = kPixel / 2 - kPixel / 512;  // parts are rounded
    u -= kToMiddle;
    v -= kToMiddle;
    auto part = [](std::int64_t place) {
      return static_cast<int>(place >> (kFractionBits - 8) & 255);
    };
    const std::uint32_t* upper = pixels + inside(v, height) * line;
    const std::uint32_t* lower = pixels + inside(v + kPixel, height) * line;
    const std::int64_t left = inside(u, width), right = inside(u + kPixel, width);
    auto column = [=](std::int64_t at) {
      const std::uint32_t both[] = {upper[at], lower[at]};
      return __builtin_convertvector(std::bit_cast<Bytes>(both), Channels);
    };
    const Channels rows = mixed(column(left), column(right), part(u));
    const Channels below = __builtin_shufflevector(rows, rows, 4, 5, 6, 7, 4, 5, 6, 7);
    const Bytes result = __builtin_convertvector(mixed(rows, below, part(v)), Bytes);
    return std::bit_cast<std::array<std::uint32_t, 2>>(result)[0];
  }

 private:
  static std::int64_t inside(std::int64_t place, int size) {
    return std::clamp<std::int64_t>(place >> kFractionBits, 0, size - 1);
  }
};

}  // namespace

Canvas::Surface::Surface(double width, double height, double density)
    : width(width),
      height(height),
      density(density),
      columns(std::max(1, static_cast<int>(std::lround(width * density)))),
      rows(std::max(1, static_cast<int>(std::lround(height * density)))),
      pixels(static_cast<std::size_t>(columns) * static_cast<std::size_t>(rows)),
      line(static_cast<std::size_t>(columns)) {}

void Canvas::Surface::put(const Cel& cel, const Area& area, const Placing& placing, PaintRow paint,
                          std::uint32_t colour) {
  if (area.left >= area.right || area.top >= area.bottom) return;
  const auto& [corner, right, down] = placing;
  for (double value : {corner.x, corner.y, right.x, right.y, down.x, down.y})
    if (!(std::abs(value) < kMost)) return;
  if (right.y == 0 && down.x == 0)
    put_upright(cel, area, placing, paint, colour);
  else
    put_turned(cel, area, placing, paint, colour);
}

void Canvas::Surface::put_upright(const Cel& cel, const Area& area, const Placing& placing,
                                  PaintRow paint, std::uint32_t colour) {
  auto walk = [](double corner, double step, int first) {
    return Walk{fraction((0.5 - corner) / step - first), fraction(1 / step)};
  };
  if (placing.right.x == 0 || placing.down.y == 0) return;
  Walk across = walk(placing.corner.x, placing.right.x, area.left);
  Walk down = walk(placing.corner.y, placing.down.y, area.top);
  Span wide = across.inside(area.right - area.left, columns);
  Span high = down.inside(area.bottom - area.top, rows);
  if (wide.from >= wide.to) return;

  const std::uint32_t* last = nullptr;
  for (int y = high.from; y < high.to; ++y) {
    const std::uint32_t* from = cel.pixels + (area.top + down.source(y)) * cel.width + area.left;
    if (across.step == kPixel) {
      from += across.source(wide.from);
    } else {
      if (from != last) {
        last = from;
        std::int64_t at = across.at(wide.from);
        for (int x = wide.from; x < wide.to; ++x, at += across.step)
          line[static_cast<std::size_t>(x)] = from[at >> kFractionBits];
      }
      from = line.data() + wide.from;
    }
    paint(row(y) + wide.from, from, wide.to - wide.from, colour);
  }
}

void Canvas::Surface::put_turned(const Cel& cel, const Area& area, const Placing& placing,
                                 PaintRow paint, std::uint32_t colour) {
  const auto& [corner, right, down] = placing;
  double size = right.x * down.y - down.x * right.y;
  if (std::abs(size) < 1e-9) return;
  double xleft = area.left, xright = area.right, ytop = area.top, ybottom = area.bottom;
  double ends[] = {xleft * right.y + ytop * down.y, xright * right.y + ytop * down.y,
                   xleft * right.y + ybottom * down.y, xright * right.y + ybottom * down.y};
  auto [highest, lowest] = std::minmax_element(std::begin(ends), std::end(ends));
  int first = bounded(corner.y + *highest, rows), last = bounded(corner.y + *lowest + 1, rows);
  const Source source{cel.pixels + area.top * cel.width + area.left, cel.width,
                      area.right - area.left, area.bottom - area.top};
  const bool smooth = cel.cover == Cover::soft;  // it stays so; others keep their hard pixels
  for (int y = first; y < last; ++y) {
    double dx = 0.5 - corner.x, dy = y + 0.5 - corner.y;
    Walk across{fraction((down.y * dx - down.x * dy) / size - area.left), fraction(down.y / size)};
    Walk along{fraction((right.x * dy - right.y * dx) / size - area.top),
               fraction(-right.y / size)};
    Span a = across.inside(source.width, columns);
    Span b = along.inside(source.height, columns);
    int from = std::max(a.from, b.from), to = std::min(a.to, b.to);
    if (from >= to) continue;
    std::int64_t u = across.at(from), v = along.at(from);
    for (int x = from; x < to; ++x, u += across.step, v += along.step)
      line[static_cast<std::size_t>(x)] = smooth ? source.around(u, v) : source.at(u, v);
    paint(row(y) + from, line.data() + from, to - from, colour);
  }
}

void Canvas::Surface::fill(const std::vector<Point>& shape, Blend blend, std::uint32_t colour) {
  PaintRow paint = row_painter(blend, Ink::own, colour >> 24 == 255 ? Cover::solid : Cover::soft);
  ::fill(line.data(), line.size(), colour);
  fill(shape, [&](int y, int from, int to) { paint(row(y) + from, line.data(), to - from, 0); });
}

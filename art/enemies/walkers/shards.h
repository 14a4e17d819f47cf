#pragma once
#include <algorithm>
#include <cmath>
#include <utility>
#include <vector>

#include "art/picture.h"

// China that breaks and puts itself together again: every shard has its place in the body and in
// the heap. Where two of them meet one sees the crack.
namespace art {

// Dark on its far side: it would vanish before snow and mist where nothing has an outline.
inline constexpr Material kPorcelain{{0x2c3468, 0x8494c4, 0xd4dcf0, 0xf8faff, 0xffffff}};
inline constexpr Material kCobalt{{0x10205c, 0x1c3c9c, 0x2c60d4, 0x5c90f0, 0xb0d0ff}};

// A piece of a round pot, whose middle is lit. No line shows where pieces fit.
inline Figure shard(std::vector<Point> corners, double middle, double half) {
  auto round = [=](double x, double) {
    const double aside = (x - middle) / half;
    return aside < 0 ? 0.95 - 0.15 * aside * aside : 0.95 - 0.5 * aside * aside;
  };
  return Figure().polygon(kPorcelain, std::move(corners), 0.2).texture(round).soft();
}

inline constexpr Material kStaple{{0x54280c, 0x985c18, 0xe0a028, 0xf8d468, 0xfff8c0}};
// Where a crack has been mended before: a staple of brass across it.
inline Figure staple(double x, double y) {
  const double left = std::round(x) - 2, top = std::round(y);
  Figure f;
  f.box(kStaple, left, top, 4, 1, 0).bare().tone(0.5);
  for (double end : {left, left + 3}) f.box(kStaple, end, top + 1, 1, 1, 0).bare().tone(0);
  return f;
}

struct Part {
  Figure figure;      // in the body
  Point joint, lies;  // a point of it there, and in the heap
  double turned = 0;  // degrees, in the heap
  double shown = 1;   // and how much of its size one sees there
  double late = 0;    // 0 to 1: the last go last
};

// 0 whole, 1 a heap.
inline Figure fallen(const std::vector<Part>& parts, double way) {
  Figure f;
  for (Part part : parts) {
    const double own = std::clamp(way * 1.6 - part.late * 0.6, 0.0, 1.0), fall = own * own;
    const auto [x, y] = part.joint;
    if (way > 0)  // each with a line of its own
      part.figure.reshape([](Shape& shape) { shape.line |= shape.kind == Shape::polygon; });
    const double size = 1 - (1 - part.shown) * fall;
    part.figure.turn(part.turned * own, x, y).scale(size, size, x, y);
    f.add(part.figure, (part.lies.x - x) * own, (part.lies.y - y) * fall);
  }
  return f;
}

// Kavra shows the whole way, and how the shards still rattle for a moment. The others see the heap
// when it is still loose, and when it lies.
inline double fall_of(Style style, int frame) {
  constexpr double kFalls = 18;  // frames
  return style == KAVRA ? std::min(frame / kFalls, 1.0) : frame == 0 ? 0.62 : 1;
}
inline double rattle(Style style, int frame) {
  constexpr int kFrom = 18, kTo = 30;
  if (style != KAVRA || frame < kFrom || frame >= kTo) return 0;
  return (frame / 2 % 2 ? 0.5 : -0.5);
}

}  // namespace art

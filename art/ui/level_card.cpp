#include "art/ui/level_card.h"

#include <algorithm>

#include "art/items/blocks/blocks.h"

namespace art {

namespace {

constexpr Material kEvening{{0x5c4c9c, 0x8c74c0, 0xb89cd8, 0xe4c0dc, 0xffe4d4}};
constexpr Material kEarth{{0x1c2450, 0x3c2c68, 0x5c3c80, 0xf8dca0, 0xfff4d0}};

}  // namespace

Figure level_view(double x, double y, double width, double height) {
  const double bottom = y + height, low = bottom - height * 0.3, high = bottom - height * 0.52;
  const double edge = std::max(0.8, height * 0.1);
  Figure f;
  f.box(kEvening, x, y, width, height, 0.3).bare().fade(0.35, 1);
  f.circle(kCoin, x + width * 0.36, low - height * 0.1, height * 0.27).bare().tone(0.75);
  for (auto [left, top] : {Point{x, low}, {x + width * 0.62, high}}) {
    f.box(kEarth, left, top, x + width - left, bottom - top, 0).bare().tone(0.25);
    f.box(kEarth, left, top, x + width - left, edge, 0).bare().tone(0.75);
  }
  return f;
}

Figure level_card(double x, double y, double width, double height) {
  constexpr double kFrame = 1.6;
  Figure f;
  f.box(kWhite, x, y, width, height, 1.4).bulge(0.8);
  return f.add(level_view(x + kFrame, y + kFrame, width - 2 * kFrame, height - 2 * kFrame));
}

Figure small_block(Style hand, double x, double y, double size) {
  const Make& make = make_of(hand);
  Figure f;
  f.box(*make.holder, x, y, size, size, 0.8).bulge(1.2);
  return f.add(star(*make.light, x + size / 2, y + size / 2, size * 0.36, 1.3).tone(0.8).bare());
}

}  // namespace art

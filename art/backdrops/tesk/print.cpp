#include "art/backdrops/tesk/print.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/colour.h"

namespace art {

Figure radiant(std::uint32_t air, std::uint32_t ray, std::uint32_t line, Point middle) {
  constexpr double kRays = 28, kTurn = 2 * std::numbers::pi, kHalf = 0.5;  // px of a line
  constexpr double kEnds[] = {0.94, 0.74};  // of half the way to the next sun
  Figure f = sheet({{line, air, air, ray, ray}});
  return f.paint([=](double x, double y) {
    const double aside = std::remainder(x - middle.x, kBetweenSuns), down = y - middle.y;
    const double at = std::atan2(down, aside) / kTurn * kRays;
    const double end = kEnds[std::lround(std::floor(at)) & 1] * kBetweenSuns / 2;
    const double wide = 0.25 * (1 - std::pow(std::abs(aside) / end, 4));
    const double inside = wide - std::abs(at - std::floor(at) - 0.5);  // of a ray
    if (std::abs(inside) / kRays * kTurn * std::hypot(aside, down) < kHalf) return 0.0;
    return inside > 0 ? 0.75 : 0.25;
  });
}

Figure sunny(std::uint32_t air, Point middle, double radius) {
  Figure f = radiant(air, mixed(air, 0xfff8e4, 0.6), mixed(air, kLine, 0.3), middle);
  for (Point sun : {middle, {middle.x + kBetweenSuns, middle.y}}) {
    f.add(rays(kPaleOchre, sun, radius * 0.9, radius * 1.55, 14, 0.5, 0.11));
    f.circle(kLightCream, sun.x, sun.y, radius * 1.12).circle(kOchre, sun.x, sun.y, radius);
    f.circle(kPaleOchre, sun.x, sun.y, radius * 0.72);
  }
  return f;
}

Figure terrace(const Material& material, const Line& top, int lines) {
  constexpr double kFirst = 4, kApart = 5, kFaint = 0.5;
  const Material cut = flat(mixed(material.tones[2], material.tones[0], kFaint));
  Figure f = strip(material, top);
  for (int i = 0; i < lines; ++i) {
    const double down = kFirst + i * kApart;
    f.add(strip(cut, [=](double x) { return top(x) + down; }).bare());
    f.add(strip(material, [=](double x) { return top(x) + down + 1; }).bare());
  }
  return f;
}

Figure curled_cloud(const Material& material, double width) {
  const double r = width / 7;
  Figure f;
  struct Heap {
    double x, y, size;
  };
  for (const Heap& heap : {Heap{-0.32, -0.7, 1}, {0.3, -0.8, 1.1}, {-0.02, -1.3, 1.5}}) {
    const Point middle{heap.x * width, heap.y * r};
    f.circle(material, middle.x, middle.y, r * heap.size);
    f.add(spiral(kInked, middle, r * heap.size * 0.66, 1.6, 0.5, 2.6)
              .bare()
              .tint(flat(material.tones[0])));
  }
  return f.box(material, -width / 2, -r * 0.5, width, r * 0.9, r * 0.45);
}

Figure print_night(Figure land, std::uint32_t hue) {
  constexpr std::uint32_t kBlack = 0x0c2880, kCut = 0x7c9cc0;
  constexpr double kFrom = 150, kTo = 255, kDeep = 0.3;
  hue = mixed(hue, 0x1c40b8, kDeep);
  return land.repaint([=](const Material& day) {
    if (day == kWindow) return day;
    Material night = day;
    for (std::uint32_t& tone : night.tones)
      tone = mixed(kBlack, hue, std::clamp((grey(split(tone)) - kFrom) / (kTo - kFrom), 0.0, 1.0));
    night.tones[0] = mixed(hue, kCut, 0.3);
    if (day == kInked) night = flat(night.tones[0]);
    return night;
  });
}

}  // namespace art

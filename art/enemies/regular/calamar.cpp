#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A squid like a spearhead, with one large eye. It folds its arms to thrust, and opens them like a
// parachute to sink.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};

Figure squid(double open) {
  const double spread = 0.5 + 0.65 * open;
  Figure f;
  for (double x : {-4.2, -1.5, 1.5, 4.2})
    f.curve(kInk, {8 + x * 0.7, 14}, {8 + x * 1.2 * spread, 18},
            {8 + x * spread, 22.2 - 1.4 * open}, 1.2, 0.7);
  f.polygon(kInk, {{8, 1.6}, {14, 8}, {10.4, 8.6}, {5.6, 8.6}, {2, 8}}, 0.4);
  f.ellipse(kInk, 8, 10.4, 4.2, 5.4).soft();
  f.circle(kWhite, 8.8, 11.6, 2.7).tone(1).dot(kDark, 0, 9, open > 0.5 ? 12 : 10, 2, 2);
  return f.limb(kInk, 5.8, 9, 11.6, 9.6, 0.9).tone(0.1).bare();
}
Figure swimmer(Style style, int frame) {
  if (style != KAVRA) return squid(frame);
  return squid(0.8 + 0.2 * std::cos(2 * std::numbers::pi * frame / kKavraWaves));
}
// Kavra: the arms snap shut and trail behind.
Figure rising(Style, int frame) { return squid(std::max(0.0, 1 - frame / 4.0)); }

constexpr Frame kSwimmer{.width = 16,
                         .height = 24,
                         .xorigin = 8,
                         .yorigin = 8,
                         .frames = 2,
                         .kavra_frames = kKavraWaves,
                         .box = {3, 3, 12, 19}};
constexpr Frame thrust() {
  Frame frame = kSwimmer;
  frame.frames = kThrust;
  return frame;
}

const Pictures pictures = {
    with_placeholder("calamar", kSwimmer, swimmer),
    in_style(KAVRA, "spr_KAVRA_calamar_rise", thrust(), rising),
};

}  // namespace
}  // namespace art

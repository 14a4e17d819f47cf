#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A parasol that hunts in the water. It half shuts to thrust, and opens to sink. It is round above,
// and nobody takes hold of its crook.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};
constexpr Material kPanel{{0x7c3c74, 0xb86ca8, 0xf0b4dc, 0xffdcf0, 0xffffff}};

Figure parasol(double open) {
  const double wide = 4.6 + 2.3 * open, rim = 15.8 - 2.4 * open, top = 3.2 - 0.2 * open;
  Figure f;
  f.path(kSand, {{8, rim - 1}, {8, 20.2}, {9.4, 21.4}, {11, 20.6}, {11, 19.4}}, 0.7);
  // Round above; between its ribs the cloth hangs in bows.
  std::vector<Point> cloth;
  constexpr int kRound = 10, kBows = 3;
  for (int i = 0; i <= kRound; ++i) {
    const double angle = std::numbers::pi * (1 - i / double(kRound));
    cloth.push_back({8 + wide * std::cos(angle), rim - 1 - (rim - 1 - top) * std::sin(angle)});
  }
  for (int i = 0; i < kBows; ++i) {
    const double right = 8 + wide * (1 - 2.0 * i / kBows), bow = 2 * wide / kBows;
    cloth.push_back({right, rim + 1.4});
    cloth.push_back({right - 0.3 * bow, rim - 0.8});
    cloth.push_back({right - 0.7 * bow, rim - 0.8});
  }
  cloth.push_back({8 - wide, rim + 1.4});
  f.polygon(kInk, cloth, 0.2).bulge(3);
  f.curve(kPanel, {8 - 0.3 * wide, top + 1.4}, {8, top + 0.6}, {8 + 0.3 * wide, top + 1.4}, 0.5)
      .bare()
      .tone(0.6);
  return f.add(face(4, std::round(rim - 6), {"##....##", "oo#..#oo", "o##..##o", "ooo..ooo"}))
      .as_drawn();
}
Figure swimmer(Style style, int frame) {
  if (style != KAVRA) return parasol(frame);
  return parasol(0.8 + 0.2 * std::cos(2 * std::numbers::pi * frame / kKavraWaves));
}
// Kavra: it snaps shut.
Figure rising(Style, int frame) { return parasol(std::max(0.0, 1 - frame / 4.0)); }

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
    in_all_styles("calamar", kSwimmer, swimmer),
    placeholder("spr_calamar_res", kSwimmer, [](Style, int) { return parasol(1); }),
    in_style(KAVRA, "spr_KAVRA_calamar_rise", thrust(), rising),
};

}  // namespace
}  // namespace art

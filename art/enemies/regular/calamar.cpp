#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A parasol that hunts in the water. It half shuts to thrust, its sharp tip ahead, and opens to
// sink.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};
constexpr Material kPanel{{0x7c3c74, 0xb86ca8, 0xf0b4dc, 0xffdcf0, 0xffffff}};

Figure parasol(double open) {
  constexpr double kTop = 3.6;
  const double wide = 4.5 + 1.7 * open, high = 11 - 2.6 * open, rim = kTop + high;
  auto rib = [&](double side, double down) {  // 0 at the middle, 1 at the edge
    return Point{8 + side * wide * std::sin(std::min(1.0, 0.16 + down) * std::numbers::pi / 2),
                 kTop + high * down};
  };
  Figure f;
  f.polygon(kSteel, {{6.7, kTop + 2}, {8, 0.9}, {9.3, kTop + 2}}, 0.1);
  f.path(kSteel, {{8, rim - 2}, {8, 20.8}, {6.8, 22}, {5, 21.6}, {4.8, 20}}, 0.8);
  // Between its ribs the cloth hangs in bows.
  f.polygon(kInk,
            {rib(-0.1, 0),
             rib(0.1, 0),
             rib(1, 0.34),
             rib(1, 1),
             {8 + 0.66 * wide, rim - 1.6},
             {8 + 0.34 * wide, rim},
             {8, rim - 1.6},
             {8 - 0.34 * wide, rim},
             {8 - 0.66 * wide, rim - 1.6},
             rib(-1, 1),
             rib(-1, 0.34)},
            0.5)
      .bulge(3);
  f.polygon(kPanel,
            {{8, kTop + 0.4},
             rib(0.4, 0.4),
             {8 + 0.32 * wide, rim - 0.4},
             {8, rim - 1.6},
             {8 - 0.32 * wide, rim - 0.4},
             rib(-0.4, 0.4)},
            0.1)
      .bulge(1);
  return f.add(slits(4, std::round(kTop + 0.4 * high)));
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

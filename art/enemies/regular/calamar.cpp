#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A parasol that hunts in the water, its sharp tip ahead. It half shuts to thrust, and opens to
// sink. Its stick is bare: nobody takes hold of it.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};
constexpr Material kPanel{{0x7c3c74, 0xb86ca8, 0xf0b4dc, 0xffdcf0, 0xffffff}};

Figure parasol(double open) {
  const double wide = 5 + 1.5 * open, rim = 15.4 - 1.8 * open;
  Figure f;
  f.limb(kSteel, 8, rim, 8, 20.6, 0.6);
  f.polygon(kSteel, {{6.4, 8}, {8, 0.9}, {9.6, 8}}, 0.1).tone(0.9);
  // Between its ribs the cloth hangs in bows.
  f.polygon(kInk,
            {{7, 5.4},
             {9, 5.4},
             {8 + 0.7 * wide, 7.4},
             {8 + wide, rim - 2.6},
             {8 + wide, rim + 0.4},
             {8 + 0.66 * wide, rim - 1},
             {8 + 0.33 * wide, rim + 0.4},
             {8, rim - 1},
             {8 - 0.33 * wide, rim + 0.4},
             {8 - 0.66 * wide, rim - 1},
             {8 - wide, rim + 0.4},
             {8 - wide, rim - 2.6},
             {8 - 0.7 * wide, 7.4}},
            0.3)
      .bulge(3);
  for (double side : {-1.0, 1.0})
    f.curve(kPanel, {8 + 0.8 * side, 6}, {8 + 0.36 * side * wide, 7}, {8 + 0.5 * side * wide, 8.6},
            0.4)
        .bare()
        .tone(0.5);
  return f.add(slits(4, std::round(rim - 5))).as_drawn();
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

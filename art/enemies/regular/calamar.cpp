#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A parasol that hunts in the water. It shuts to thrust, and opens to sink.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};

// Its ribs end in spikes, its handle in a barb, and between them it has a mouth.
Figure parasol(double open) {
  constexpr double kTop = 1.8;
  constexpr int kRibs = 4;
  const double wide = 3.8 + 2.2 * open, high = 12 - 2.4 * open, rim = kTop + high;
  Figure f;
  f.path(kSteel, {{8, rim - 1}, {8, 20.8}, {6.8, 22}, {5, 21.6}}, 0.8)
      .limb(kSteel, 5, 21.6, 4.4, 18.4, 0.8, 0.2);
  for (int i = 0; i < kRibs; ++i) {
    const double x = 8 + (2.0 * i / (kRibs - 1) - 1) * (wide - 0.8);
    f.polygon(kSteel, {{x - 1.1, rim - 1}, {x + 1.1, rim - 1}, {x + (x - 8) * 0.14, rim + 2.4}},
              0.1);
  }
  f.polygon(kInk,
            {{8 + 0.8 * wide, kTop + 0.3 * high},
             {8 + wide, rim - 0.4},
             {8 - wide, rim - 0.4},
             {8 - 0.8 * wide, kTop + 0.3 * high}},
            0.5)
      .soft()
      .ellipse(kInk, 8, kTop + 0.44 * high, wide, 0.43 * high)
      .soft();
  const double eyes = std::round(kTop + 0.36 * high);
  f.add(slits(4, eyes));
  return open > 0.4 ? f.add(face(4, eyes + 4, {"#o#oo#o#", ".#.##.#."}))
                    : f.add(face(5, eyes + 4, {"#o##o#", "#.##.#"}));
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

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// A parasol that lives in the water. It shuts to thrust, and opens to sink.
namespace art {
namespace {

constexpr int kKavraWaves = 12, kThrust = 12;
constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};

Figure parasol(double open) {
  constexpr double kTop = 3.2;
  const double wide = 3 + 3.4 * open, high = 12 - 4.6 * open;
  auto rib = [&](double aside, double down) { return Point{8 + wide * aside, kTop + high * down}; };
  Figure f;
  f.path(kWood, {{8, kTop + 2}, {8, 20.6}, {7.2, 22}, {5.6, 22}, {4.8, 20.6}}, 0.6);
  std::vector<Point> canopy = {{8, 1.6}, rib(0.3, 0.08), rib(0.84, 0.4)};
  for (int i = 3; i >= -3; --i)
    canopy.push_back(rib(i / 3.0, i % 2 ? 1 : 0.8));  // between its ribs
  canopy.insert(canopy.end(), {rib(-0.84, 0.4), rib(-0.3, 0.08)});
  f.polygon(kInk, canopy, 0.3);
  for (double side : {-1.0, 1.0})
    f.curve(kInk, rib(0, 0), rib(0.3 * side, 0.3), rib(0.33 * side, 0.9), 0.35).tone(0.1).bare();
  // They glower from below brows that fall to the middle.
  const double eyes = std::round(kTop + high * 0.3);
  if (open > 0.4)
    return f.dots(kDark, "#", 4, eyes, {".##..##.", "..#..#..", ".##..##.", ".##..##."})
        .dots(kWhite, "    #", 4, eyes, {"#......#", "##....##", "#......#", "#......#"});
  return f.dots(kDark, "#", 5, eyes, {"##..##", ".#..#.", "......", ".#..#."})
      .dots(kWhite, "    #", 5, eyes + 1, {"#....#", "##..##", "#....#"});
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

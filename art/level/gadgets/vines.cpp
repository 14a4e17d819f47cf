#include <cmath>
#include <numbers>

#include "art/picture.h"
#include "core/words/frame_names.h"

// What one climbs on: placed vines, and beanstalks with the bud that they grow from.
namespace art {
namespace {

constexpr int kCell = 16;
constexpr Material kStem{{0x1c5c50, 0x2c8c64, 0x54bc7c, 0x98e09c, 0xdcfcc4}};
constexpr Material kBud{{0x5c4c9c, 0x8474c4, 0xb4a4ec, 0xdcd0fc, 0xfaf4ff}};

using enum frames::VinePiece;

// A winding stem with a broad leaf to each side, like rungs.
Figure vine(int piece, double sway) {
  const double from = piece == TOP_END ? 4 : -3, to = piece >= BOTTOM_END ? 12 : kCell + 3;
  std::vector<Point> stem;
  for (double y = from; y <= to; ++y)
    stem.push_back({8 + 1.2 * std::sin(y * std::numbers::pi / 8), y});
  Figure f;
  f.path(kStem, stem, 1.5);
  f.ellipse(kLeaf, 12.2, 4.4 + sway, 3, 1.9, 25).ellipse(kLeaf, 3.8, 12.4 - sway, 3, 1.9, 155);
  if (piece == TOP_END) f.ellipse(kLeaf, 5.4, 3.4, 2.8, 1.7, 130);
  if (piece >= BOTTOM_END) f.curve(kStem, {8, 11}, {8, 14.6}, {10.4, 14}, 1.2, 0.7);
  return f.runs_on();
}

Figure placed(Style, int frame) { return vine(frame, 0); }
Figure growing(Style, int frame) { return vine(MIDDLE, frame % 2 ? 0.9 : -0.4); }
Figure bud(Style, int frame) {
  const double breath = frame % 2 ? 0.6 : 0;
  Figure f;
  f.limb(kStem, 8, 19, 8, 10, 1.6);
  f.ellipse(kLeaf, 4.4, 12, 3, 1.5, -35).ellipse(kLeaf, 11.6, 12, 3, 1.5, 35);
  return f.limb(kBud, 8, 8, 8, 3.6 - breath, 3.6 + breath / 2, 1).runs_on();
}

constexpr Frame strip(int frames) { return {.width = kCell, .height = kCell, .frames = frames}; }

const Pictures pictures = {
    in_all_styles("vine_green", strip(4), placed),
    in_all_styles("vine", strip(2), growing),
    in_all_styles("beanstalk", strip(2), bud),
};

}  // namespace
}  // namespace art

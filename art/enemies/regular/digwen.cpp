#include "art/enemies/parts.h"
#include "art/picture.h"

// A shrew whose nose is a drill, on its way to you.
namespace art {
namespace {

// Bright, since it comes by night, too.
constexpr Material kLilac{{0x64409c, 0x9468d0, 0xc49cf8, 0xe0c8ff, 0xf8f0ff}};

Figure digger(double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(kSand, way, 6.4, 5, 15, 1.4);
  f.curve(kSand, {2.8, 12 - up}, {1.6, 10 - up}, {2, 7.6 - up}, 0.7);
  f.polygon(kGold, {{9.4, 5.8 - up}, {15.2, 10 - up}, {9.4, 13 - up}}, 0.3);
  f.ellipse(kLilac, 6.4, 9.6 - up, 4.8, 4.2)
      .circle(kLilac, 5.6, 5 - up, 1.9)
      .circle(kRoseCloth, 5.6, 5 - up, 0.9)
      .bare();
  const double turn = 1.5 * way * kStride;  // of the thread
  for (double x : {0.0, 2.4}) {
    const double at = 10.6 + std::fmod(x + turn, 4.2);
    f.limb(kGold, at, 7.4 - up, at - 0.6, 12 - up, 0.45).tone(0).bare();
  }
  return f.add(glare(7, std::round(8 - up)));
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(digger)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return digger(0).flip(8); })};

}  // namespace
}  // namespace art

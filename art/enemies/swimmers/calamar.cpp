#include "art/picture.h"

// A squid like a spearhead, with one large eye. Its arms open and close.
namespace art {
namespace {

constexpr Material kInk{{0x3c1058, 0x702484, 0xb044a8, 0xe484c8, 0xffd4ec}};

Figure squid(Style, int closed) {
  const double spread = closed ? 0.5 : 1.15;
  Figure f;
  for (double x : {-4.2, -1.5, 1.5, 4.2})
    f.curve(kInk, {8 + x * 0.7, 14}, {8 + x * 1.2 * spread, 18},
            {8 + x * spread, closed ? 22.2 : 20.8}, 1.2, 0.7);
  f.polygon(kInk, {{8, 1.6}, {14, 8}, {10.4, 8.6}, {5.6, 8.6}, {2, 8}}, 0.4);
  f.ellipse(kInk, 8, 10.4, 4.2, 5.4).soft();
  f.circle(kWhite, 8.8, 11.6, 2.7).tone(1).dot(kDark, 0, 9, 11, 2, 2);
  return f.limb(kInk, 5.8, 9, 11.6, 9.6, 0.9).tone(0.1).bare();
}

constexpr Frame kSwimmer{
    .width = 16, .height = 24, .xorigin = 8, .yorigin = 8, .frames = 2, .box = {3, 3, 12, 19}};

const Pictures pictures = {
    with_placeholder("calamar", kSwimmer, squid),
};

}  // namespace
}  // namespace art

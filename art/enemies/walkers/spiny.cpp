#include <array>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/husks.h"
#include "art/picture.h"

// A chestnut that walks in its burr.
namespace art {
namespace {

constexpr int kTumble = 4;  // frames of the closed burr's turn
constexpr Material kNut{{0x5c2410, 0x94481c, 0xcc7c30, 0xf0ac58, 0xffe0a0}};

// A cogwheel cut from paper, a burr as thin as ink can be cut, thorns in a ball of wool, a
// chestnut's.
struct Burr {
  int spikes, all;  // that one sees of a walker, and of a closed one
  double wide, high;
};
constexpr std::array<Burr, kStyles> kBurrs = {
    {{5, 8, 2, 3.9}, {7, 10, 1.3, 3.9}, {6, 9, 1.7, 3.9}, {6, 9, 1.8, 3.7}}};

Figure spikes(const Burr& burr, int count, double x, double y, double radius, double from,
              double to) {
  Figure f;
  for (int i = 0; i < count; ++i) {
    Figure spike;
    spike
        .polygon(kNeedle,
                 {{x - burr.wide, y - radius + 1},
                  {x, y - radius - burr.high},
                  {x + burr.wide, y - radius + 1}},
                 0.1)
        .tone(1);
    f.add(spike.turn(from + (to - from) * i / (count - 1), x, y));
  }
  return f.as_drawn();
}

}  // namespace

Figure closed_burr(Style style, int turn) {
  const Burr& burr = kBurrs[style];
  const double apart = 360.0 / burr.all;
  Figure f = spikes(burr, burr.all, 8, 8.4, 3.3, 0, 360 - apart);
  return f.circle(kHusk, 8, 8.4, 4.6).soft().turn(-apart * turn / kTumble, 8, 8.4);
}

namespace {

// The burr has burst, and the nut looks out of the crack.
Figure body(Style style, double up) {
  Figure f = spikes(kBurrs[style], kBurrs[style].spikes, 7.8, 8.6, 3.4, 118, -72);
  f.circle(kHusk, 7.8, 8.6, 4).soft().ellipse(kNut, 10.2, 8.8, 3.4, 3.6);
  return f.move(0, -up).add(glare(10, 8));
}

Figure walking(Style style, int frame) {
  const double way = stride(style, frame);
  return feet(kLeather, way, 7.6, 5.6).add(body(style, 0.7 * rise(way)));
}

// On wings the feet trail behind.
Figure flying(Style style, int frame) {
  const double way = stride(style, frame);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kLeather, 7 + side * 2.6, 12, 5 + side * 2.8, 14 + side * 0.5 * foot(way).reach, 1.2);
  return f.add(body(style, 0.4));
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
constexpr Frame kFlying{
    .width = 16, .height = 16, .xorigin = 8, .frames = 1, .box = {2, 3, 13, 15}};

const Pictures pictures = {
    with_placeholder("spiny", kWalker, walking),
    one_sheet("spr_spiny_wings", kFlying, flying),
    in_style(KAVRA, "spr_KAVRA_spiny_wings", kWalker, flying),
    in_all_styles(
        "spiny_ball",
        {.width = 16, .height = 16, .xorigin = 8, .frames = kTumble, .box = {2, 2, 13, 15}},
        [](Style style, int frame) {
          return closed_burr(style, frame).dot(kWhite, 4, 6, 7, 1, 2).dot(kWhite, 4, 9, 7, 1, 2);
        }),
    placeholder("spr_spiny_wings_res", kWalker, flying),
};

}  // namespace
}  // namespace art

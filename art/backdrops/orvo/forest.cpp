#include <cmath>
#include <numbers>

#include "art/backdrops/orvo/paper.h"

// Leaves as large as houses, cut with scissors, sheet behind sheet.
namespace art {
namespace {

constexpr std::uint32_t kAir = 0xd2f0c8;
constexpr Material kFar = flat(0xbfe6bc), kBlue = flat(0xa4d8c4), kGreen = flat(0x9cd49c),
                   kLime = flat(0xd3e68c), kNear = flat(0x86c8a4), kRosy = flat(0xf2d3bc);

// Fingers on both sides of a stem that leaves 0, 0 upwards.
Figure frond(const Material& material, double high, double wide, int fingers, double thick) {
  std::vector<Point> line = {{0, 0}, {0, -high}};
  for (int i = 0; i < fingers; ++i) {
    const double way = (i + 0.6) / fingers, y = -high * way;
    const double reach = wide * std::sin(std::numbers::pi * (0.18 + 0.8 * way));
    for (double side : {-1.0, 1.0})
      line.insert(
          line.end(),
          {kLift, {0, y}, {side * reach * 0.6, y - reach * 0.2}, {side * reach, y - reach * 0.62}});
  }
  Figure f;
  return f.path(material, line, thick);
}

// An oval leaf with slits along its ribs.
Figure slit_leaf(const Material& material, const Material& behind, double high, double wide) {
  Figure f;
  f.polygon(material,
            {{0, 4},
             {-wide, -high * 0.35},
             {-wide * 0.8, -high * 0.72},
             {0, -high},
             {wide * 0.8, -high * 0.72},
             {wide, -high * 0.35}},
            5);
  for (double way : {0.22, 0.38, 0.54, 0.7})
    for (double side : {-1.0, 1.0})
      f.limb(behind, side * wide * 0.3, -high * way, side * wide * 1.2, -high * (way + 0.16), 1.2,
             3.4)
          .soft();
  return f;
}

Figure leaves_of_paper() {
  Figure f;
  repeat(11, 3, [&](double x, Scatter& some) {  // far
    f.add(frond(kFar, some(130, 190), some(44, 62), 6, 8).turn(some(-16, 16), 0, 0), x, 410);
  });
  repeat(6, 11, [&](double x, Scatter& some) {  // from above
    f.add(frond(kBlue, some(120, 170), some(40, 54), 6, 7).turn(180 + some(-24, 24), 0, 0), x, 120);
  });
  repeat(9, 5, [&](double x, Scatter& some) {
    const bool round = some(0, 1) < 0.45;
    const double lean = some(-26, 26);
    const Material& paper = some(0, 1) < 0.5 ? kGreen : kLime;
    f.add((round ? slit_leaf(paper, kFar, some(92, 128), some(30, 40))
                 : frond(paper, some(100, 140), some(36, 50), 5, 7))
              .turn(lean, 0, 0),
          x, 408);
  });
  repeat(13, 21, [&](double x, Scatter& some) {
    const Material& paper = some(0, 1) < 0.25 ? kRosy : kNear;
    f.add(frond(paper, some(46, 70), some(24, 34), 4, 5).turn(some(-30, 30), 0, 0), x, 402);
  });
  return f;
}

const Pictures pictures = {
    view(ORVO, "forest",
         [](int) {
           return sheet(flat(kAir))
               .add(discs({0xdcf4cc, 0xe8f8d4, 0xf6fbdc}, {236, 270}, 92))
               .add(discs({0xdcf4cc, 0xe8f8d4}, {820, 250}, 70))
               .add(leaves_of_paper())
               .add(paper_depths(0x9cd8cc, 0xf4fff0));
         }),
    view(ORVO, "night_forest",
         [](int) {
           Figure f = moonlit(leaves_of_paper(), 0x021430, 0x3c88a0, 0.4);
           repeat(30, 4, [&](double x, Scatter& some) {  // glow-worms
             f.dot(kWindow, 4, std::floor(x), std::floor(some(236, 372)), 2, 2);
           });
           return f.add(paper_depths(0x205080, 0x5c94b4));
         }),
};

}  // namespace
}  // namespace art

#include <array>
#include <cmath>
#include <vector>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/thimble.h"
#include "art/picture.h"

// The beetle is a mouse that lives in a thimble and carries it about on its side.
namespace art {

namespace {

// Where its wall is, by its height and half its width: from the rim to the middle of its top.
using Wall = std::vector<Point>;
const std::array<Wall, kStyles> kWalls = {
    {{{0.86, 0}, {0.62, 1}, {0, 1}},                                // a cup, upside down
     {{0.98, 0}, {0.66, 0.34}, {0.58, 0.74}, {0.3, 0.94}, {0, 1}},  // a bell
     {{0.86, 0}, {0.92, 0.4}, {0.76, 0.76}, {0.42, 0.95}, {0, 1}},  // a cosy
     {{0.9, 0}, {0.68, 0.85}, {0.46, 1}, {0, 1}}}};                 // a thimble

}  // namespace

Figure thimble(Style style, const Material& metal, double x, double y, double wide, double high,
               double turn) {
  constexpr double kAcross = 3, kDown = 3;
  std::vector<Point> edge;
  for (const Point& at : kWalls[style]) edge.push_back({x + wide * at.x, y - high * at.y});
  for (auto at = kWalls[style].rbegin(); at != kWalls[style].rend(); ++at)
    edge.push_back({x - wide * at->x, y - high * at->y});
  Figure f;
  f.polygon(metal, edge, 0.3).as_drawn();
  for (int row = 0; row * kDown < high * 0.52; ++row)
    for (int i = -4; i <= 4; ++i) {
      // Dimples; creases in paper, one line around a bell, stitches.
      const bool apart = style == KAVRA || style == PELK;
      const double aside = (i + turn + (apart ? 0.5 * (row % 2) : 0)) * kAcross;
      if (std::abs(aside) > wide * (style == KAVRA ? 0.68 : 0.56) || (style == TESK && row != 1))
        continue;
      f.box(metal, std::floor(x + aside), std::floor(y - high * 0.84 + row * kDown),
            style == TESK || style == PELK ? 2 : 1, style == ORVO ? kDown : 1, 0)
          .bare()
          .tone(0.25);
    }
  return f.limb(metal, x - wide, y - 0.6, x + wide, y - 0.6, style == PELK ? 1.3 : 0.9);
}

namespace {

struct Beetle {
  Material shell, fur;
};
const Beetle kHard{kBeetle, kFur}, kGloomy{kDarkBeetle, kFur};

// On its side: its rim is around x, y, and one looks into it from the right. Rows of dimples say in
// every hand that it is a thimble.
Figure lying_thimble(Style style, const Material& metal, double x, double y, double wide,
                     double high) {
  Figure f;
  std::vector<Point> edge;
  for (double side : {1.0, -1.0})
    for (std::size_t i = 0; i < kWalls[style].size(); ++i) {
      const Point& at = kWalls[style][side > 0 ? i : kWalls[style].size() - 1 - i];
      edge.push_back({x - high * at.y, y + side * 0.9 * wide * at.x});
    }
  const double size = wide > 8 ? 2 : 1, apart = 2 * size;
  const bool plain = style == PELK && size == 1;  // dimples would be points between its threads
  f.polygon(metal, edge, 0.3).as_drawn();
  if (plain) f.tone(0.5);
  for (int row = -2; row <= 2 && !plain; ++row)
    for (int i = 0; i < 3; ++i) {
      const double left = x - 0.85 * high + (i + 0.5 * (row & 1)) * apart;
      if (left > x - 0.3 * wide - size || std::abs(row) * apart > 0.7 * wide) continue;
      f.box(metal, std::round(left), std::round(y - 0.5 * size + row * apart), size, size, 0)
          .bare()
          .tone(style == PELK ? 0 : 0.25);
    }
  f.ellipse(metal, x, y, 0.36 * wide, 0.95 * wide).tone(0.9);
  return f.ellipse(kDark, x + 0.2, y, 0.26 * wide, 0.74 * wide).bare().tone(0);
}

// Only its pointed nose looks out of there.
Figure mouse(const Beetle& b, double x, double y, double size) {
  Figure f;
  f.polygon(b.fur,
            {{x - 0.4 * size, y - 1.4 * size},
             {x + 1.4 * size, y - 1 * size},
             {x + 3.8 * size, y + 1 * size},
             {x + 3.6 * size, y + 1.8 * size},
             {x - 0.4 * size, y + 2 * size}},
            0.4 * size)
      .tone(0.6);
  return f.circle(kRoseCloth, x + 3.6 * size, y + 1.2 * size, 0.7 * size).soft().tone(0.5);
}

Figure beetle(Style style, const Beetle& b, double way) {
  const double up = 0.7 * rise(way);
  Figure f = feet(kRoseCloth, way, 7.6, 5, 15, 0.9);
  f.add(lying_thimble(style, b.shell, 7.6, 8.2 - up, 5.4, 6));
  f.add(mouse(b, 10, 9.8 - up, 1.1));
  return f.dot(kDark, 0, 11, std::round(9 - up), 1, 2).as_drawn();
}

// It carries the hero: its back is up, and the legs trail behind.
Figure flying(Style style, const Beetle& b, double way) {
  const double kick = 0.5 * foot(way).reach;
  Figure f;
  for (int side : {-1, 1})
    f.limb(kRoseCloth, 6 + side * 2, 10, 4.6 + side * 2, 13 + side * kick, 0.9);
  f.add(lying_thimble(style, b.shell, 7.6, 6.6, 5.4, 6)).add(mouse(b, 10, 8.2, 1.1));
  return f.dot(kDark, 0, 11, 7, 1, 2).as_drawn();
}

// Twice as large, with a tail.
Figure large(Style style, const Beetle& b, double way, bool flies) {
  const double up = flies ? 3 : 0.8 * rise(way), kick = foot(way).reach;
  Figure f;
  f.curve(kRoseCloth, {7, 25 - up}, {1, 29 - up}, {2.4, 21 - up}, 0.8);
  if (flies)
    for (double x : {7.0, 14.0}) f.limb(kRoseCloth, x + 2, 22, x - 1, 27 + kick, 1.6);
  else
    f.add(feet(kRoseCloth, way, 15, 10, 31, 1.8));
  f.add(lying_thimble(style, b.shell, 17, 16.6 - up, 11, 14));
  f.add(mouse(b, 21, 20 - up, 1.8));
  const double top = std::round(19 - up);
  return f.dot(kDark, 0, 22, top, 2, 3).dot(kWhite, 4, 22, top).as_drawn();
}

Drawing walk(const Beetle& b) {
  return [&b](Style style, int frame) { return beetle(style, b, stride(style, frame)); };
}
Drawing walk_large(const Beetle& b) {
  return [&b](Style style, int frame) { return large(style, b, stride(style, frame), false); };
}

constexpr Frame kWalker = striding(16, 16, {2, 3, 13, 15});
// The hero stands on the box of those that fly.
constexpr Frame kFlying = striding(16, 16, {2, 0, 13, 15});
constexpr Frame kLarge = [] {
  Frame frame = striding(32, 32, {4, 6, 27, 31});
  frame.yorigin = 16;
  return frame;
}();

// Two frames in the oldest styles: by day, and where it is dark.
Entries on_wings(const std::string& name, Frame frame,
                 Figure (*pose)(Style, const Beetle&, double)) {
  Entries all = in_styles({PELK, KAVRA}, name, frame, [pose](Style style, int step) {
    return pose(style, kHard, stride(style, step));
  });
  frame.frames = 2;
  return all += in_styles({ORVO, TESK}, name, frame, [pose](Style style, int dark) {
           return pose(style, dark ? kGloomy : kHard, 0);
         });
}

Entries placed(const std::string& name, int size, Figure (*pose)(Style, const Beetle&, double)) {
  return placed_by_light(name, size, [pose](Style style, bool dark) {
    return pose(style, dark ? kGloomy : kHard, 0);
  });
}

const Pictures pictures = {
    in_all_styles("hubbetbeetle", kWalker, walk(kHard)),
    in_styles({ORVO, TESK}, "hubbetbeetle_night", kWalker, walk(kGloomy)),
    on_wings("hubbetbeetle_wings", kFlying, flying),
    placed("spr_hubbetbeetle_res", 16, beetle),
    placed("spr_hubbet_wings_res", 16, flying),

    in_all_styles("hubbetbeetle_b", kLarge, walk_large(kHard)),
    in_styles({ORVO, TESK}, "hubbetbeetle_night_b", kLarge, walk_large(kGloomy)),
    on_wings("hubbetbeetle_b_wings", kLarge,
             [](Style style, const Beetle& b, double way) { return large(style, b, way, true); }),
    placed("spr_hubbetbeetle_b_res", 32,
           [](Style style, const Beetle& b, double way) { return large(style, b, way, false); }),
};

}  // namespace
}  // namespace art

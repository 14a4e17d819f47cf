#include <array>
#include <cmath>
#include <numbers>

#include "art/level/goals/emblem.h"

// What each theme does to its goal, be it a mast, a hoop or a gate: something sits on its top, and
// something grows or lies at its foot. A castle has the shears instead.
namespace art {
namespace {

constexpr int kTopSize = 26, kTip = 17;        // the mast ends at the middle of that row
constexpr int kFootWide = 48, kFootHigh = 24;  // the ground is its lower edge
constexpr double kMiddle = kTopSize / 2.0, kBelow = kFootHigh + 2;

// clang-format off
constexpr Material kGlass   {{0x1c3c8a, 0x2a78c8, 0x50c0ee, 0xa0ecfa, 0xf0ffff}};
constexpr Material kCactus  {{0x1c4a44, 0x2c7058, 0x4c9c6c, 0x8ccc8c, 0xd8f4b8}};
constexpr Material kKelp    {{0x0c4a34, 0x147a40, 0x30b04c, 0x80dc60, 0xe0fa9c}};
constexpr Material kPine    {{0x0c3440, 0x145a54, 0x248a6a, 0x58bc84, 0xb0ecb0}};
constexpr Material kStraw   {{0x6c4418, 0xa87424, 0xe0ac40, 0xf8d878, 0xfff6c0}};
constexpr Material kDead    {{0x2a2c48, 0x464c70, 0x6c76a0, 0xa0accc, 0xdce6f4}};
// clang-format on

Point around(double x, double y, double degrees, double reach) {
  const double turn = degrees * std::numbers::pi / 180;
  return {x + reach * std::sin(turn), y - reach * std::cos(turn)};
}
void rays(Figure& f, const Material& material, double x, double y, int count, double reach,
          double thick, double tip) {
  for (int i = 0; i < count; ++i) {
    const Point end = around(x, y, 360.0 * i / count, reach);
    f.limb(material, x, y, end.x, end.y, thick, tip);
  }
}
std::vector<Point> pointed(double x, double y, int points, double reach, double between) {
  std::vector<Point> corners;
  for (int i = 0; i < 2 * points; ++i)
    corners.push_back(around(x, y, 180.0 / points * i, i % 2 == 0 ? reach : between));
  return corners;
}
void button(Figure& f, const Material& material, double x, double y, double radius) {
  f.circle(material, x, y, radius).bulge(1);
  for (double dx : {-1.5, 0.5})
    for (double dy : {-1.5, 0.5}) f.dot(kWood, 1, x + dx, y + dy);
}
void flame(Figure& f, double x, double y) { f.limb(kCoin, x, y, x + 0.3, y - 3, 1.8, 0.4).bare(); }
void blades(Figure& f, const Material& material, double x, int count, double high, double spread,
            double thick = 1.1) {
  for (int i = 0; i < count; ++i) {
    const double way = 2.0 * i / (count - 1) - 1;
    f.curve(material, {x + way, kBelow}, {x + way * 1.6, kFootHigh - high * 0.6},
            {x + way * spread, kFootHigh - high * (1 - 0.4 * way * way)}, thick, thick * 0.6);
  }
}
void crystal(Figure& f, double x, double foot, double lean, double high, double half) {
  f.polygon(kGlass, {{x - half, foot},
                     {x + lean - half, foot - high + 3},
                     {x + lean, foot - high},
                     {x + lean + half, foot - high + 2.4},
                     {x + half, foot}});
}
void heap(Figure& f, const Material& material, std::initializer_list<std::array<double, 3>> parts) {
  for (auto [x, up, radius] : parts) f.circle(material, x, kFootHigh - up, radius);
}

struct Trimming {
  void (*top)(Figure&);
  void (*foot)(Figure&);
};
// In the order of Theme::kNames.
constexpr Trimming kTrimmings[] = {
    {                 // ground
     [](Figure& f) {  // a daisy with a button for its heart
       rays(f, kWhite, kMiddle, 11, 9, 6.6, 1.4, 2.3);
       button(f, kCoin, kMiddle, 11, 4);
     },
     [](Figure& f) {
       for (double x : {10.0, 38.0}) blades(f, kGrass, x, 5, 11, 7);
       for (auto [x, y] : {std::array{7.0, 9.0}, {15.0, 14.0}, {34.0, 13.0}, {41.0, 8.0}}) {
         f.limb(kLeaf, x, kBelow, x, y, 0.7);
         rays(f, kWhite, x, y, 5, 2.4, 0.9, 1.3);
         f.circle(kCoin, x, y, 1.4).soft();
       }
     }},
    {// underground
     [](Figure& f) {
       crystal(f, 9, 17, -3.4, 9, 2.2), crystal(f, 17, 17, 3.4, 10, 2.2);
       crystal(f, kMiddle, 17, 0, 15, 3);
       f.limb(kIron, 8, 17, 18, 17, 1.4);
     },
     [](Figure& f) {
       crystal(f, 6, kBelow, -2, 12, 2), crystal(f, 11, kBelow, 0.6, 20, 2.8);
       crystal(f, 37, kBelow, 0, 16, 2.4), crystal(f, 42, kBelow, 2, 11, 2);
       heap(f, kStone, {{16, -1, 4}, {32, -1, 4.4}});
     }},
    {/* castle */ [](Figure&) {}, [](Figure&) {}},
    {                 // underwater
     [](Figure& f) {  // a scallop with its pearl
       for (int i = -2; i <= 2; ++i) {
         const Point rib = around(kMiddle, 17, i * 27, 11);
         f.limb(kVioletCloth, kMiddle, 16, rib.x, rib.y, 1.4, 3);
       }
       f.circle(kWhite, kMiddle, 14.6, 2.6);
     },
     [](Figure& f) {
       for (auto [x, top, sway] :
            {std::array{6.0, 4.0, 2.0}, {12.0, 9.0, -2.0}, {36.0, 8.0, 2.0}, {42.0, 3.0, -2.0}})
         f.path(kKelp, {{x, kBelow}, {x - sway, 18}, {x + sway, (18 + top) / 2}, {x, top}}, 1.9,
                0.8);
       for (int i = -1; i <= 1; ++i)
         f.limb(kVioletCloth, 30 + i, kBelow, 30 + i * 3.4, 16 + std::abs(i) * 2, 1.2, 1.5);
     }},
    {                 // ghost
     [](Figure& f) {  // the moon, hung up on a thread
       std::vector<Point> crescent;
       for (int i = 0; i <= 12; ++i) crescent.push_back(around(kMiddle, 9.4, 100 + 20 * i, 7));
       for (int i = 0; i <= 12; ++i) crescent.push_back(around(kMiddle + 3.2, 8, 340 - 20 * i, 5));
       f.polygon(kCoin, crescent, 0.2).bulge(2);
       f.limb(kIron, 15, 15, 15, 18, 0.7);
     },
     [](Figure& f) {  // candles have burned down here
       for (auto [x, top] :
            {std::array{6.0, 14.0}, {11.4, 9.0}, {36.0, 12.0}, {41.4, 16.0}, {31.0, 17.0}}) {
         f.limb(kBone, x, kBelow, x, top, 2);
         flame(f, x, top - 3.4);
       }
       f.path(kDead, {{17, kBelow}, {18, 16}, {15.4, 11}, {16.6, 7}}, 1.1, 0.5);
     }},
    {                 // airship
     [](Figure& f) {  // a propeller
       for (double turn : {-70.0, 50.0, 170.0}) {
         const Point tip = around(kMiddle, 11, turn, 8.4);
         f.limb(kWood, kMiddle, 11, tip.x, tip.y, 1.2, 2.4);
       }
       f.circle(kCoin, kMiddle, 11, 2.6).bulge(1);
     },
     [](Figure& f) {  // an anchor and a barrel
       f.ring(kIron, 11, 6, 2.4, 2.4, 1.4).limb(kIron, 11, 8.4, 11, 20, 1.1);
       f.limb(kIron, 7, 11, 15, 11, 0.9).arc(kIron, 11, 13, 7.4, 190, 350, 2);
       f.ellipse(kWood, 38, 16, 6, 9).box(kWood, 30, 0, 16, 8.4, 0).cut();
       for (double y : {12.0, 19.0}) f.limb(kIron, 32.4, y, 43.6, y, 0.8);
     }},
    {                 // sky
     [](Figure& f) {  // a star rests on a cloud
       f.polygon(kCoin, pointed(kMiddle, 7.4, 4, 5.4, 1.8), 0.2);
       for (auto [x, y, radius] :
            {std::array{7.0, 14.6, 3.4}, {19.0, 14.6, 3.4}, {13.0, 14.0, 4.4}})
         f.circle(kCloud, x, y, radius).soft();
     },
     [](Figure& f) {
       heap(f, kCloud, {{5, 2, 4}, {43, 2, 4}, {11, 6, 5.6}, {37, 6, 5.6}, {18, 2, 5}, {30, 2, 5}});
     }},
    {                 // forest
     [](Figure& f) {  // an acorn between its leaves
       f.ellipse(kLeaf, 6.6, 13, 5, 2.4, -30).ellipse(kLeaf, 19.4, 13, 5, 2.4, 30);
       f.limb(kStraw, kMiddle, 9, kMiddle, 13.4, 4, 2);
       f.ellipse(kWood, kMiddle, 7.4, 5.2, 3).limb(kWood, kMiddle, 4.6, kMiddle + 0.6, 2.6, 0.8);
     },
     [](Figure& f) {  // ferns, and toadstools under them
       for (double x : {9.0, 39.0}) blades(f, kLeaf, x, 5, 15, 8, 1.5);
       for (auto [x, top, wide] : {std::array{17.0, 17.0, 3.6}, {32.0, 15.0, 4.2}}) {
         f.limb(kBone, x, kBelow, x, top + 2, 1.5);
         f.ellipse(kTealCloth, x, top + 1, wide, 2.8);
         f.dot(kWhite, 4, x - 2, top, 1, 1).dot(kWhite, 4, x + 1, top - 1, 1, 1);
       }
     }},
    {                 // snow
     [](Figure& f) {  // a star of ice
       for (int i = 0; i < 6; ++i) {
         const Point end = around(kMiddle, 10, 60 * i, 8), fork = around(kMiddle, 10, 60 * i, 4.6);
         f.limb(kGlass, kMiddle, 10, end.x, end.y, 1);
         for (double side : {-26.0, 26.0}) {
           const Point barb = around(kMiddle, 10, 60 * i + side, 7.4);
           f.limb(kGlass, fork.x, fork.y, barb.x, barb.y, 0.8).soft();
         }
       }
       f.circle(kWhite, kMiddle, 10, 2).soft();
     },
     [](Figure& f) {
       for (auto [x, top] : {std::array{8.0, 3.0}, {40.0, 7.0}}) {
         for (double y : {top, top + 4.6, top + 9.2})
           f.polygon(kPine,
                     {{x, y}, {x + 3 + (y - top) / 3, y + 7}, {x - 3 - (y - top) / 3, y + 7}}, 0.4);
         f.limb(kWhite, x, top + 0.6, x - 1.8, top + 4, 0.9).soft();
       }
       heap(f, kWhite,
            {{3, -1, 4}, {14, 0, 4.6}, {21, -1, 4}, {28, -1, 4}, {34, 0, 4.4}, {45, -1, 4}});
     }},
    {                 // desert
     [](Figure& f) {  // a cactus in bloom
       f.ellipse(kCactus, kMiddle, 12, 6.4, 5.6);
       for (double x : {9.6, 13.0, 16.4}) f.limb(kCactus, x, 8.6, x, 15.4, 0.5).tone(0.2).bare();
       rays(f, kRoseCloth, kMiddle, 5, 5, 2.8, 1, 1.5);
       f.circle(kCoin, kMiddle, 5, 1.4).soft();
     },
     [](Figure& f) {  // jars in the shade of agaves
       blades(f, kCactus, 8, 5, 12, 7, 1.9), blades(f, kCactus, 41, 5, 10, 5, 1.7);
       for (auto [x, size] : {std::array{17.0, 0.8}, {33.0, 1.1}}) {
         f.limb(kSand, x, kFootHigh - 8 * size, x, kFootHigh - 3, 4.4 * size, 2.6 * size);
         f.limb(kSand, x - 2.6 * size, kFootHigh - 14 * size, x + 2.6 * size, kFootHigh - 14 * size,
                1);
       }
     }},
    {                 // fall
     [](Figure& f) {  // a sheaf
       for (int i = -2; i <= 2; ++i) {
         const Point ear = around(kMiddle, 17, i * 21, 12.6 - std::abs(i)),
                     neck = around(kMiddle, 17, i * 21, 8);
         f.limb(kStraw, kMiddle, 16, neck.x, neck.y, 0.8);
         f.limb(kStraw, neck.x, neck.y, ear.x, ear.y, 1.9, 0.9);
       }
       f.limb(kTealCloth, 10.4, 15, 15.6, 15, 1.3);
     },
     [](Figure& f) {  // a heap of leaves, and the rake
       heap(f, kStraw, {{3, -1, 4}, {19, -1, 4}, {8, 2, 5.4}, {14, 3, 5}, {31, -1, 4.4}});
       for (auto [x, y] : {std::array{5.0, 17.0}, {10.0, 15.0}, {15.0, 18.0}, {30.0, 20.0}})
         f.ellipse(kGold, x, y, 2.2, 1.2, 30 * std::fmod(x, 5)).soft();
       f.limb(kWood, 37, kBelow, 40, 7, 0.9).limb(kWood, 35.4, 6.4, 44.6, 7.6, 0.9);
       for (double x : {35.4, 38.4, 41.4, 44.4}) f.limb(kWood, x, 6, x + 0.5, 3, 0.6);
     }},
    {                 // beach
     [](Figure& f) {  // a lifebelt
       f.ring(kWhite, kMiddle, 10, 8, 8, 4);
       for (double from : {42.0, 132.0, 222.0, 312.0})
         f.arc(kTealCloth, kMiddle, 10, 6, from, from + 6, 4).soft();
     },
     [](Figure& f) {  // a castle of sand, a bucket and its spade
       f.box(kSand, 3, 15, 15, 12, 0.3).box(kSand, 7, 9, 7, 7, 0.3);
       for (int x : {3, 7, 11, 15}) f.dot(kSand, 4, x, 14, 2, 1);
       f.dot(kSand, 0, 10, 18, 2, 5);
       f.polygon(kTealCloth, {{31, 14}, {41, 14}, {39, kBelow}, {33, kBelow}}, 0.5);
       f.arc(kIron, 36, 14, 4.4, 10, 170, 0.8);
       f.limb(kWood, 44, kBelow, 44, 10, 0.8).limb(kWood, 42.6, 10, 45.4, 10, 0.8);
     }},
};
static_assert(std::size(kTrimmings) == kPlaces);
constexpr int kThemes = static_cast<int>(std::size(kTrimmings));

// --- The hands' part -----------------------------------------------------------------------------

Material plain(std::uint32_t colour) {
  return {{mixed(colour, 0x101030, 0.5), mixed(colour, 0x101030, 0.25), colour,
           mixed(colour, 0xffffff, 0.25), mixed(colour, 0xffffff, 0.6)}};
}

// What the top is set in, in the colours of the land: a rosette of two sheets, a seal with rays, a
// pad with tassels, or a wreath.
Figure setting(Style style, const Colours& colours) {
  constexpr double kY = 11;
  constexpr std::uint32_t kPaper = 0xf8ecc8;
  const Material deep = plain(colours.deep), bright = plain(colours.bright);
  Figure f;
  switch (style) {
    case ORVO:
      f.polygon(bright, pointed(kMiddle, kY, 12, 10.8, 8.6));
      return f.circle(deep, kMiddle, kY, 7.6);
    case TESK:
      f.circle(deep, kMiddle, kY, 10).tone(0.5).circle(plain(kPaper), kMiddle, kY, 8.4).tone(0.5);
      for (int i = 0; i < 16; ++i) {
        const Point from = around(kMiddle, kY, 22.5 * i, 6.4),
                    to = around(kMiddle, kY, 22.5 * i, 9);
        f.limb(deep, from.x, from.y, to.x, to.y, 0.5).tone(0.5).bare();
      }
      return f;
    case PELK:
      for (double x : {-5.0, 0.0, 5.0})
        f.limb(bright, kMiddle + x, kY + 7, kMiddle + x, kY + 13 - std::abs(x) / 2, 1.1);
      f.circle(deep, kMiddle, kY, 9.4).bulge(1);
      for (int i = 0; i < 12; ++i) {
        const Point stitch = around(kMiddle, kY, 30 * i, 8);
        f.dot(bright, 3, std::floor(stitch.x), std::floor(stitch.y));
      }
      return f;
    case KAVRA:
      break;
  }
  for (int i = 0; i < 14; ++i) {
    const double turn = 360.0 / 14 * i;
    const Point leaf = around(kMiddle, kY, turn, 8.6);
    f.ellipse(i % 2 ? bright : deep, leaf.x, leaf.y, 3, 1.5, 35 - turn);
  }
  return f;
}

Figure top(Style style, int theme) {
  const auto place = static_cast<Place>(theme);
  if (place == CASTLE) return {};
  return setting(style, landscaper(style).colours(place)).add(emblem(place)).runs_on();
}
Figure foot(Style, int theme) {
  Figure f;
  kTrimmings[theme].foot(f);
  return f.runs_on();
}

const Pictures pictures = {
    in_all_styles("goal_top",
                  {.width = kTopSize,
                   .height = kTopSize,
                   .xorigin = kTopSize / 2,
                   .yorigin = kTip,
                   .frames = kThemes,
                   .box = kNoBox},
                  top),
    as(Role::decoration, in_all_styles("goal_foot",
                                       {.width = kFootWide,
                                        .height = kFootHigh,
                                        .xorigin = kFootWide / 2,
                                        .yorigin = kFootHigh,
                                        .frames = kThemes,
                                        .box = kNoBox},
                                       foot)),
};

}  // namespace

Figure emblem(Place place) {
  Figure f;
  kTrimmings[place].top(f);
  return f;
}

}  // namespace art

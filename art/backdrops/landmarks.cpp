#include <array>
#include <cmath>
#include <numbers>

#include "art/backdrops/paint.h"
#include "art/backdrops/scene.h"

// What stands before a backdrop that several themes share, and tells where one is: most nights, the
// halls below the earth, the sky. Dark shapes against the haze, and a few lamps. Nothing is
// see-through: so it costs next to nothing to draw.
namespace art {
namespace {

constexpr Material kShape{{0x0a1238, 0x0e1844, 0x142052, 0x1e2e68, 0x30487e}};
constexpr Material kPale{{0x30487e, 0x40609a, 0x5878a8, 0x7494c0, 0x90b0d8}};
constexpr Material kHeap{{0x182458, 0x1e2e68, 0x283a7a, 0x344a8c, 0x44609e}};
constexpr Material kWater{{0x142a5c, 0x1c3a70, 0x2c5490, 0x5080b4, 0x90c0e0}};
constexpr Material kGlow{{0x1c5478, 0x2c7898, 0x48a0b8, 0x80ccd4, 0xc8f4f0}};

constexpr Material kTimber{{0x9c94ac, 0xaca4b8, 0xbcb4c4, 0xccc4d0, 0xdcd6de}};
constexpr Material kSails{{0xccd4e8, 0xd8e0ee, 0xe4eaf4, 0xf0f4fa, 0xffffff}};
constexpr Material kBanner{{0x2c1440, 0x3c1c50, 0x502864, 0x683c7c, 0x845898}};
constexpr Material kFrame{{0x2c2840, 0x40384c, 0x585058, 0x787068, 0x9c9480}};
constexpr Material kEmber{{0x241c3c, 0x34243c, 0x48303c, 0x604040, 0x785048}};

constexpr int kTop = 220, kBottom = kBackdropHeight;
constexpr int kHangs = 384;  // the foot of what has no land below it
constexpr double kGround = 362;
constexpr std::uint32_t kPaleHaze = 0xa5b9cf;  // where the land itself is blue or grey

// One after the other over the whole width, each with a number of its own.
void along(double spacing, unsigned seed, const std::function<void(double x, Scatter& some)>& put) {
  const int count = static_cast<int>(backdrop_width() / spacing);
  for (int i = 0; i < count; ++i) {
    Scatter some(seed + static_cast<unsigned>(i) * 7);
    put((i + some(0.3, 0.7)) * backdrop_width() / count, some);
  }
}
Figure plain(double top = kGround, double height = 5, const Material& material = kShape) {
  return land(material, waves(top, {{height, 2, 0.1}, {height / 2, 5, 0.4}}), kBottom,
              {.strength = 0.6});
}
void lamp(Figure& f, double x, double y) {
  x = std::round(x), y = std::round(y);
  f.circle(kEmber, x + 1, y + 1.5, 3.4).tone(0.5).bare().soft();
  f.dot(kLamp, 3, x, y, 2, 3);
}

Figure meadow(Style) {
  Figure f;
  along(64, 3, [&](double x, Scatter& some) {
    f.add(round_tree(kShape, kShape, x, kGround + 3, some(22, 40)));
  });
  along(380, 8, [&](double x, Scatter&) {  // windmills
    const double hub = kGround - 62;
    f.polygon(kShape, {{x - 9, kGround + 4}, {x - 5, hub}, {x + 5, hub}, {x + 9, kGround + 4}});
    for (int i = 0; i < 4; ++i) {
      const double turn = (i * 90 + 24) * std::numbers::pi / 180;
      f.limb(kPale, x, hub, x + 34 * std::cos(turn), hub + 34 * std::sin(turn), 1, 2.6).tone(0.5);
    }
    lamp(f, x - 1, kGround - 24);
  });
  return f.add(plain());
}

Figure cave(Style) {
  Figure f;
  along(70, 5, [&](double x, Scatter& some) {
    const double high = some(30, 96), wide = some(9, 15);
    f.polygon(kShape, {{x - wide, kGround + 6},
                       {x - 2, kGround - high},
                       {x + 2, kGround - high},
                       {x + wide, kGround + 6}});
  });
  along(150, 9, [&](double x, Scatter& some) {  // crystals shine by themselves
    for (double lean : {-9.0, 8.0, 0.0}) {
      const double high = some(16, 24) + (lean == 0 ? 12 : 0);
      f.polygon(kGlow, {{x + lean / 3 - 4, kGround + 6},
                        {x + lean - 3, kGround - high + 5},
                        {x + lean, kGround - high},
                        {x + lean + 3, kGround - high + 5},
                        {x + lean / 3 + 4, kGround + 6}})
          .tone(lean == 0 ? 0.5 : 0.25);
    }
  });
  return f.add(plain(kGround + 2, 4));
}

Figure fortress(Style) {
  constexpr double kWall = kGround - 26, kTooth = 12;
  Figure f;
  along(190, 4, [&](double x, Scatter& some) {  // towers
    const double wide = some(15, 21), top = kWall - some(34, 74);
    f.box(kShape, x - wide, top, 2 * wide, kBottom - top, 0);
    for (double side : {-1.0, -0.2, 0.6}) f.box(kShape, x + side * wide, top - 7, wide * 0.4, 8, 0);
    lamp(f, x - 1, top + 16), lamp(f, x - 1, top + 38);
  });
  f.box(kShape, -2, kWall, backdrop_width() + 4, kBottom - kWall, 0);
  for (double x = 0; x < backdrop_width(); x += 2 * kTooth)
    f.box(kShape, x, kWall - 7, kTooth, 8, 0);
  return f;
}

Figure fleet(const Material& hull, const Material& sails, bool lit) {
  Figure f;
  along(300, 6, [&](double x, Scatter& some) {
    const double y = some(290, 322), size = some(0.9, 1.3);
    Figure ship;
    ship.polygon(hull, {{-40, 0}, {42, 0}, {30, 16}, {-26, 16}}, 1);
    for (double mast : {-18.0, 12.0}) {
      ship.limb(hull, mast, 0, mast, -44, 1.2);
      ship.polygon(sails, {{mast + 2, -40}, {mast + 2, -8}, {mast + 22, -8}}, 1).tone(0.25);
    }
    f.add(ship.scale(size, size, 0, 0).move(x, y));
    for (double window : {-16.0, 0.0, 16.0})
      if (lit) lamp(f, x + window * size, y + 5);
  });
  return f;
}

Figure ships(Style) { return fleet(kShape, kPale, true); }
Figure ships_by_day(Style) { return fleet(kTimber, kSails, false); }

Figure heaps(Style style) {
  Figure f;
  along(128, 7, [&](double x, Scatter& some) {
    f.add(cumulus(style, kHeap, x, kGround + 8, some(110, 170), some(34, 62),
                  static_cast<unsigned>(x)));
  });
  return f;
}

Figure woods(Style) {
  Figure f;
  along(48, 2, [&](double x, Scatter& some) {
    const double thick = some(3, 7);
    f.limb(kShape, x, kBottom + 4, x + some(-5, 5), kTop - 10, thick, thick * 0.8);
    const double y = some(kTop + 20, kGround - 50), side = some(0, 1) < 0.5 ? -1 : 1;
    f.limb(kShape, x, y + 12, x + side * 20, y, 1.8, 0.8);
  });
  along(40, 12, [&](double x, Scatter& some) {  // glow-worms
    const double y = some(kTop + 40, kGround);
    f.dot(kGlow, 0, std::round(x) - 1, std::round(y), 4, 2)
        .dot(kGlow, 0, std::round(x), std::round(y) - 1, 2, 4)
        .dot(kGlow, 4, std::round(x), std::round(y), 2, 2);
  });
  along(60, 21, [&](double x, Scatter& some) {
    f.add(leaves(kShape, x, kGround + 4, some(22, 34), some(9, 15), static_cast<unsigned>(x)));
  });
  return f.add(plain(kGround + 6, 3));
}

Figure firs(Style style) {
  Figure f;
  along(44, 4, [&](double x, Scatter& some) {
    f.add(fir(style, kPale, x, kGround + 4, some(34, 76), 0.5, static_cast<unsigned>(x)));
  });
  return f.add(plain(kGround, 5, kPale));
}

Figure dunes(Style) {
  Figure f;
  along(360, 5, [&](double x, Scatter& some) {  // mesas
    const double high = some(50, 78), wide = some(44, 64);
    f.polygon(kShape,
              {{x - wide - 14, kGround + 8},
               {x - wide, kGround - high},
               {x + wide * 0.7, kGround - high},
               {x + wide, kGround + 8}},
              1);
  });
  f.add(plain(kGround - 6, 9));
  along(120, 8, [&](double x, Scatter& some) {
    const double top = kGround - some(26, 44), thick = 3.6;
    f.limb(kShape, x, kBottom, x, top, thick);
    for (double side : {-1.0, 1.0}) {
      const double arm = top + some(12, 20);
      f.path(kShape, {{x, arm}, {x + side * 10, arm}, {x + side * 10, arm - 11}}, 2.4);
    }
  });
  return f;
}

Figure harvest(Style) {
  Figure f;
  along(230, 3, [&](double x, Scatter& some) {  // farms
    const double size = some(16, 22), y = kGround + 2;
    f.box(kShape, x - size, y - size * 0.8, 2 * size, size, 0);
    f.polygon(kShape, {{x - size * 1.2, y - size * 0.7},
                       {x - size * 0.8, y - size * 1.7},
                       {x + size * 0.8, y - size * 1.7},
                       {x + size * 1.2, y - size * 0.7}});
    for (double window : {-0.5, 0.4}) lamp(f, x + window * size, y - size * 0.5);
  });
  along(96, 11, [&](double x, Scatter& some) {  // bare trees and hay
    const double high = some(40, 66);
    f.limb(kShape, x, kGround + 4, x, kGround - high, 2.2, 0.8);
    for (int i = 0; i < 6; ++i) {
      const double y = kGround - high * (0.4 + 0.09 * i), side = i % 2 ? 1 : -1;
      f.limb(kShape, x, y, x + side * (18 - 2 * i), y - 14, 1.1, 0.6);
    }
    const double hay = x + 34;
    f.polygon(kPale,
              {{hay - 13, kGround + 6},
               {hay - 7, kGround - 14},
               {hay, kGround - 22},
               {hay + 7, kGround - 14},
               {hay + 13, kGround + 6}},
              2)
        .tone(0.1)
        .bare()
        .soft();
  });
  return f.add(plain(kGround + 3, 3));
}

Figure coast(Style) {
  constexpr double kSea = 330;
  Figure f;
  f.box(kWater, -2, kSea, backdrop_width() + 4, kBottom - kSea, 0).tone(0.25).bare();
  along(34, 6, [&](double x, Scatter& some) {
    const double y = std::round(some(kSea + 3, kGround));
    f.dot(kWater, 3, std::round(x), y, std::round(some(8, 22)), 1);
  });
  along(384, 9, [&](double x, Scatter&) {  // lighthouses
    f.polygon(kPale, {{x, kSea - 66}, {x - 130, kSea - 94}, {x - 130, kSea - 74}}).tone(0.1).bare();
    f.polygon(kShape,
              {{x - 9, kSea + 6}, {x - 5, kSea - 60}, {x + 5, kSea - 60}, {x + 9, kSea + 6}});
    f.box(kShape, x - 7, kSea - 62, 14, 3, 0)
        .polygon(kShape, {{x - 6, kSea - 71}, {x, kSea - 78}, {x + 6, kSea - 71}});
    f.ellipse(kShape, x, kSea + 6, 30, 8);
    lamp(f, x - 1, kSea - 68);
  });
  along(190, 14, [&](double x, Scatter& some) {  // palms
    const Point crown{x + some(8, 18), kGround - some(44, 66)};
    f.curve(kShape, {x, kBottom}, {x, kGround - 26}, crown, 2.6, 1.6);
    for (double angle : {-200.0, -160.0, -110.0, -60.0, -15.0, 25.0}) {
      const double turn = angle * std::numbers::pi / 180;
      f.curve(kShape, crown, {crown.x + 14 * std::cos(turn), crown.y + 14 * std::sin(turn) - 6},
              {crown.x + 25 * std::cos(turn), crown.y + 18 * std::sin(turn) + 6}, 2.2, 0.8);
    }
  });
  return f.add(plain(kGround + 5, 3));
}

// In the halls: banners and torches where a lord lives ...
Figure hall_of_arms(Style) {
  Figure f;
  along(128, 5, [&](double x, Scatter& some) {
    const double top = some(236, 250), foot = top + some(54, 70);
    f.limb(kFrame, x - 17, top, x + 17, top, 1.4);
    f.polygon(
        kBanner,
        {{x - 13, top + 2}, {x + 13, top + 2}, {x + 13, foot}, {x, foot - 11}, {x - 13, foot}});
    f.polygon(kFrame, {{x, top + 12}, {x + 6, top + 23}, {x, top + 34}, {x - 6, top + 23}})
        .tone(0.5);
  });
  along(128, 5, [&](double x, Scatter& some) {
    const double torch = x + 62, y = some(300, 312);
    f.circle(kEmber, torch, y - 4, 11).tone(0.25).bare().soft();
    f.limb(kFrame, torch, y + 16, torch, y, 1.2, 2.4);
    f.limb(kLamp, torch, y - 3, torch + 0.4, y - 8, 2.4, 0.6).tone(0.5).bare();
  });
  return f;
}
// ... portraits, cobwebs and a clock that has stopped where nobody does.
Figure hall_of_ghosts(Style) {
  Figure f;
  along(192, 3, [&](double x, Scatter& some) {
    const double y = some(262, 276);
    f.ellipse(kFrame, x, y, 19, 24).ellipse(kBanner, x, y, 15, 20).tone(0);
    f.ellipse(kPale, x, y - 3, 6, 8).tone(0).ellipse(kPale, x, y + 15, 11, 7).tone(0).soft();
    const double clock = x + 62;
    f.box(kFrame, clock - 10, 296, 20, 84, 1).tone(0.1);
    f.box(kFrame, clock - 14, 270, 28, 30, 3).tone(0.25).circle(kPale, clock, 285, 9).tone(0.25);
    f.limb(kShape, clock, 285, clock, 279, 0.8).limb(kShape, clock, 285, clock + 4, 287, 0.8);
    const double web = x + 118;
    for (double lean : {-34.0, -18.0, 0.0, 18.0, 34.0})
      f.limb(kPale, web, kTop - 4, web + lean, kTop + 50 - std::abs(lean) / 2, 0.5).tone(0).bare();
    for (double down : {18.0, 32.0, 46.0})
      f.path(kPale,
             {{web - down * 0.6, kTop + down * 0.6},
              {web - down * 0.3, kTop + down * 0.75},
              {web, kTop + down * 0.8},
              {web + down * 0.3, kTop + down * 0.75},
              {web + down * 0.6, kTop + down * 0.6}},
             0.5)
          .tone(0)
          .bare();
  });
  return f;
}

// What a place looks like by night. The haze lies over the land that it ends in, if it does.
struct Night {
  std::uint32_t hue = 0, haze = 0;
};

Figure at_night(const Figure& drawn, const Night& night) {
  constexpr double kOfItsHue = 0.4, kFarTop = 328;
  Figure f;
  if (night.haze)  // far land of its own hides the rocks that all nights have in common
    f.add(land(kHeap, waves(kFarTop, {{13, 2, 0.35}, {6, 5, 0.8}}), kBottom, {.strength = 0.6}));
  f.add(drawn).repaint([&](const Material& m) {
    return m == kShape || m == kHeap || m == kPale ? mixed(m, night.hue, kOfItsHue) : m;
  });
  return night.haze ? f.add(haze_below(night.haze)) : f;
}

Entries before(const std::string& scene, const std::vector<Style>& styles, Figure (*drawn)(Style),
               const Night& night = {}) {
  constexpr std::size_t kLayer = 1;  // it is moved as if it were that one
  Entries made;
  for (Style style : styles) {
    const int width = style == PELK ? kBackdropWidth : kWideBackdrop;
    Frame frame = backdrop(width);
    frame.height = (night.haze ? kBottom : kHangs) - kTop;
    frame.yorigin = -kTop;
    auto drawing = [=](Style in, int) {
      draw_backdrop(width);
      Figure f = night.hue ? at_night(drawn(in), night) : drawn(in);
      return composed(f, in, kLayer, true).move(0, -kTop).distant().join_sides();
    };
    constexpr const char* kNames[] = {"bg_ORVO_", "bg_TESK_", "bg_PELK_"};
    made.push_back({kNames[style] + scene, frame, drawing, style});
  }
  return made;
}
const std::vector<Style> kAll = {ORVO, TESK, PELK};

const Pictures pictures = {
    before("day_castle", {ORVO}, hall_of_arms),
    before("day_ghost", {ORVO, TESK}, hall_of_ghosts),
    before("day_airship", {ORVO, TESK}, ships_by_day),
    before("night_ground", kAll, meadow, {0x1c6440, kNightHaze}),
    before("night_underground", kAll, cave, {0x107080, kPaleHaze}),
    before("night_castle", kAll, fortress, {0x68205c, kPaleHaze}),
    before("night_airship", {ORVO}, ships, {0x584030}),
    before("night_sky", kAll, heaps, {0x6848a0}),
    before("night_forest", kAll, woods, {0x0c5c40, kNightHaze}),
    before("night_snow", {PELK}, firs, {0x4878b0, kPaleHaze}),
    before("night_desert", kAll, dunes, {0x84481c, kNightHaze}),
    before("night_fall", kAll, harvest, {0x7c3018, kNightHaze}),
    before("night_beach", kAll, coast, {0x086878, kPaleHaze}),
};

}  // namespace
}  // namespace art

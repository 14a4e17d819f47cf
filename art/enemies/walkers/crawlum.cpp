#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A train in armour, with a blunt steel stud on each roof: he bounces off them. Who treads on it
// knocks the cap off its chimney: then it is red-hot, shows its teeth and comes after him under
// full steam.
namespace art {
namespace {

constexpr Material kBoiler{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kTruck{{0x5c3c10, 0xa87c18, 0xf0b020, 0xfcd858, 0xfffcd0}};
constexpr Material kHot{{0x5c1c14, 0xb42c10, 0xf05010, 0xff9020, 0xfff0b0}};

// Two wheels on the ground, with a spoke that goes round.
Figure wheels(const Material& paint, double way, double x = 8) {
  constexpr double kRadius = 1.9;
  Figure f;
  for (double at : {x - 3.2, x + 3.2}) {
    f.circle(paint, at, 15 - kRadius, kRadius).tone(0.5);
    f.dot(kBone, 4, std::floor(at + std::cos(way * 2 * std::numbers::pi)),
          std::floor(15 - kRadius + std::sin(way * 2 * std::numbers::pi)));
  }
  return f;
}

// A truck: its stripe and the stud on its roof warn of it.
Figure truck(bool angry, double way, double x = 8) {
  const double top = 7 - std::round(0.8 * rise(way));
  Figure f = wheels(kDark, way, x);
  f.polygon(angry ? kCoin : kSteel,
            {{x - 3, top + 0.6}, {x - 0.8, top - 4.2}, {x + 0.8, top - 4.2}, {x + 3, top + 0.6}}, 0)
      .tone(angry ? 1 : 0.4);
  f.box(angry ? kHot : kTruck, x - 5, top, 10, 12 - top, 0.3).tone(0.5);
  f.polygon(kDark, {{x - 2.6, 12}, {x - 0.4, top}, {x + 2.6, top}, {x + 0.4, 12}}, 0)
      .tone(0)
      .bare();
  return f.as_drawn();
}
// On the chimney, until somebody treads on it.
Figure cap(double x, double y) { return Figure().box(kRedShell, x, y, 5, 2, 0.4).tone(0.5); }

Figure engine(bool angry, double way) {
  const double top = 6 - std::round(0.8 * rise(way));
  Figure f = wheels(kRedShell, way);
  if (angry) {
    f.circle(kCloud, 5, top - 2.4, 1.6).tone(1).circle(kCloud, 8, top - 3, 1).tone(1);
    f.box(kDark, 10, top - 3, 3, 4, 0).tone(0.25);
    f.box(kHot, 2.6, top - 1, 12, 13 - top, 1.4);
    return f
        .add(face(5, top, {"##.....##", "###...###", "o###.###o", "oo##.##oo", "", "o#o#o#o#o"}))
        .as_drawn();
  }
  f.box(kDark, 10, top - 2, 3, 4, 0).tone(0.25).add(cap(9, top - 3));
  f.box(kBoiler, 4, top + 1, 10.6, 11 - top, 1.6);
  f.box(kTruck, 2, top - 1, 3.4, 13 - top, 0.2).bulge(1);
  return f.add(face(7, top + 2, {"##..##", "o####o", "oo##oo"})).as_drawn();
}

Drawing front(bool angry) {
  return [angry](Style style, int frame) { return engine(angry, stride(style, frame)); };
}
Drawing back(bool angry) {
  return [angry](Style style, int frame) { return truck(angry, stride(style, frame)); };
}
// The engine, with two trucks after it.
Drawing whole(bool angry) {
  return [angry](Style, int) { return truck(angry, 0, 6.6).add(engine(angry, 0), 10); };
}

constexpr int kSteam = 8;
// It boils over.
Figure steam(Style, int frame) {
  const double old = (frame + 0.5) / kSteam;
  Figure f;
  for (int i = 0; i < 3; ++i) {
    const double way = std::fmod(old + i / 3.0, 1.0);
    f.circle(kCloud, 2 + 11 * way, 12 - 7 * way * way, 0.9 + 1.5 * way).soft();
  }
  return f.ghostly(1 - 0.6 * old);
}

constexpr Frame kPart = striding(16, 16, {3, 3, 12, 15});
constexpr Frame kWhole{.width = 26, .height = 16, .xorigin = 18};

const Pictures pictures = {
    in_all_styles("crawlum_head", kPart, front(false)),
    in_all_styles("crawlum_body", kPart, back(false)),
    in_all_styles("crawlum_angry_head", kPart, front(true)),
    in_all_styles("crawlum_angry_body", kPart, back(true)),
    one_sheet("spr_crawlum_flower", {.width = 16, .height = 16, .xorigin = 9, .yorigin = 1},
              [](Style, int) { return cap(6, 4).as_drawn(); }),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_smoke_crawlum",
                {.width = 16, .height = 16, .xorigin = 0, .yorigin = 12, .frames = kSteam}, steam)),
    placeholder("spr_crawlum_res", kWhole, whole(false)),
    placeholder("spr_crawlum_angry_res", kWhole, whole(true)),
};

}  // namespace
}  // namespace art

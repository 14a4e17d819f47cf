#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A train of gas rings that burn along its whole roof: nobody wants to land there. Who does all the
// same knocks the cap off its chimney: then it is red-hot, its flames shoot up, and it shows its
// teeth and comes after him under full steam.
namespace art {
namespace {

constexpr Material kBoiler{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kTruck{{0x5c3c10, 0xa87c18, 0xf0b020, 0xfcd858, 0xfffcd0}};
constexpr Material kFlame{{0x8c1018, 0xd82c18, 0xff7010, 0xffc038, 0xfff8b8}};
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

// Flames over a whole roof, which flicker as it goes.
Figure burning(bool angry, double way, double x, double roof) {
  const double tip = std::max(roof - (angry ? 7 : 5), 2.0), low = roof - 1.6,
               lick = 0.8 * foot(way).reach;
  Figure f;
  f.polygon(kFlame,
            {{x - 5, roof + 1},
             {x - 4 + lick, tip + 1 + lick},
             {x - 2, low},
             {x + lick, tip - lick},
             {x + 2, low},
             {x + 4 + lick, tip + 1 + lick},
             {x + 5, roof + 1}},
            0)
      .tone(0.5);
  for (double tongue : {-4.0, 0.0, 4.0})
    f.dot(kCoin, 3, std::floor(x + tongue - 0.5), roof - 1 - angry, 1, 1 + angry);
  return f;
}

Figure truck(bool angry, double way, double x = 8) {
  const double top = 8 - std::round(0.8 * rise(way));
  Figure f = wheels(kDark, way, x);
  f.add(burning(angry, way, x, top));
  f.box(angry ? kDark : kTruck, x - 5, top, 10, 12 - top, 0.3).tone(0.5);
  if (angry) f.dot(kFlame, 2, x - 3, top + 2, 6);  // it glows through
  return f.as_drawn();
}
// On the chimney, until somebody treads on it.
Figure cap(double x, double y) { return Figure().box(kRedShell, x, y, 5, 2, 0.4).tone(0.5); }

Figure engine(bool angry, double way) {
  const double top = 6 - std::round(0.8 * rise(way));
  Figure f = wheels(kRedShell, way).add(burning(angry, way, 5.4, top - 1));
  if (angry) {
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

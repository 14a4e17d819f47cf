#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A measuring tape that arches along behind its case. Who treads on it knocks off the latch
// of its lid: then it is red-hot, and its steel plates stand on end.
namespace art {
namespace {

constexpr Material kCase{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kTape{{0x5c3c10, 0xa87c18, 0xf0cc40, 0xfce878, 0xfffcd0}};
constexpr Material kHot{{0x5c1c14, 0xb43c10, 0xf87018, 0xffb040, 0xfff0b0}};

// One arch of the tape, with its marks. It stretches and draws itself up.
Figure arch(bool angry, double way, double x = 8) {
  const double top = std::round(8.6 - 1.4 * rise(way));
  Figure f;
  f.path(angry ? kHot : kTape,
         {{x - 3.6, 14},
          {x - 3.4, top + 2},
          {x - 1.4, top},
          {x + 1.4, top},
          {x + 3.4, top + 2},
          {x + 3.6, 14}},
         1.4);
  if (angry) {  // plates that stand up like hackles
    for (double at : {x + 1.8, x - 2.2})
      f.polygon(kIron,
                {{at - 0.4, top + 0.6}, {at - 3, top - 3}, {at - 0.8, top - 3.6}, {at + 2, top}},
                0.3)
          .tone(0.75);
    return f.as_drawn();
  }
  for (double mark : {-2.0, 1.0}) f.dot(kDark, 0, std::round(x + mark), std::floor(top - 1), 1, 2);
  for (double mark : {-5.0, 3.0}) f.dot(kDark, 0, std::round(x + mark), top + 3, 2, 1);
  return f.as_drawn();
}
// The latch that holds its lid down, until somebody treads on it.
Figure latch(double x, double y) {
  Figure f;
  return f.box(kRedShell, x, y, 2, 4, 0).tone(0.5);
}

// The tape's steel end looks out in front. It seethes below its lid.
Figure head(bool angry, double way) {
  const double up = std::round(0.8 * rise(way)), top = 5 - up;
  Figure f;
  f.box(kTape, 10, 12, 3, 1, 0).tone(0.5).box(kSteel, 13, 11, 1, 3, 0).tone(0.75);
  f.polygon(angry ? kHot : kCase, {{2, top + 2}, {12, top + 2}, {12, 14}, {2, 14}}, 0.3);
  if (angry) {  // the lid is up, and steam comes out
    f.circle(kCloud, 11.6, top - 1.6, 1.4).tone(1).circle(kCloud, 13.2, top - 0.6, 0.9).tone(1);
    f.polygon(kIron, {{2, top + 1.6}, {3, top - 0.6}, {11, top - 3.4}, {12, top - 1.4}}, 0.3)
        .tone(0.75);
    return f.add(face(6, top + 4, {"##..##", "o####o", "oo##oo"})).as_drawn();
  }
  f.polygon(kHot, {{3, top + 2}, {12, top - 0.4}, {12, top + 3}, {3, top + 3}}).bare().tone(0.75);
  f.polygon(kCase, {{2, top + 1}, {3, top - 0.6}, {11, top - 2}, {12, top}}, 0.3).tone(0.75);
  f.add(latch(11, top - 1));
  return f.add(face(4, top + 4, {"##..##", "o####o", "oo##oo"})).as_drawn();
}

Drawing front(bool angry) {
  return [angry](Style style, int frame) { return head(angry, stride(style, frame)); };
}
Drawing back(bool angry) {
  return [angry](Style style, int frame) { return arch(angry, stride(style, frame)); };
}
// The head, with two arches after it.
Drawing whole(bool angry) {
  return [angry](Style, int) {
    return arch(angry, 0, 5.6).add(arch(angry, 0.25, 12)).add(head(angry, 0), 10.6);
  };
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
              [](Style, int) { return latch(6.5, 3).as_drawn(); }),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_smoke_crawlum",
                {.width = 16, .height = 16, .xorigin = 0, .yorigin = 12, .frames = kSteam}, steam)),
    placeholder("spr_crawlum_res", kWhole, whole(false)),
    placeholder("spr_crawlum_angry_res", kWhole, whole(true)),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A caterpillar of buttons on a thread, which roll along. When they are angry they have closed up
// under steel caps, glow, and the first has lost its pompom.
namespace art {
namespace {

constexpr Material kButton{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kHotButton{{0x5c1c14, 0xb43c10, 0xf87018, 0xffb040, 0xfff0b0}};

// A plate with a rim, square in Tesk.
Figure button(Style style, double x, double y, double radius) {
  Figure f;
  if (style == TESK)
    f.box(kButton, x - radius, y - radius, 2 * radius, 2 * radius, 2);
  else
    f.circle(kButton, x, y, radius);
  return f.bulge(1.6).ring(kButton, x, y, radius - 1, radius - 1, 0.8).bare().tone(0.3).as_drawn();
}
// Four holes look the same after a quarter of a `turn`.
Figure holes(double x, double y, double turn) {
  Figure f;
  for (int hole = 0; hole < 4; ++hole) {
    const double angle = (hole + turn) * std::numbers::pi / 2;
    f.circle(kDark, x + 2.1 * std::cos(angle), y + 2.1 * std::sin(angle), 0.7).bare();
  }
  return f;
}

// What treads on it slides off its cap; below that it glows.
Figure capped(double x, double y, double radius) {
  const double brim = y - 0.6;
  Figure f;
  f.ellipse(kHotButton, x, y + 0.8, radius - 0.4, radius - 0.8).tone(0.5);
  f.polygon(kIron,
            {{x - radius, brim},
             {x - radius + 0.6, y - 3},
             {x - 2, y - radius},
             {x + 2, y - radius},
             {x + radius - 0.6, y - 3},
             {x + radius, brim}},
            0.2);
  return f.as_drawn();
}

// `turn` is how far it has rolled.
Figure segment(Style style, bool angry, double way, double turn, double x = 8) {
  const double up = 0.8 * rise(way);
  Figure f;
  f.limb(kBone, x, 9.6, x + 6, 9.6, 0.8);
  if (angry) return f.add(capped(x, 10 - up, 4.9));
  return f.add(button(style, x, 10 - up, 4.9)).add(holes(x, 10 - up, turn));
}
// A pompom, until somebody treads on it.
Figure pompom(double x, double y) {
  Figure f;
  return f.circle(kRoseCloth, x, y, 2.2);
}

Figure head(Style style, bool angry, double way) {
  const double up = 0.8 * rise(way), top = std::round(6.6 - up);
  Figure f;
  if (angry)
    return f.add(capped(8, 9.4 - up, 5.5))
        .add(face(5, top + 3, {"o##.##o", "oo#.#oo", ".......", ".#o#o#."}));
  f.add(button(style, 8, 9.4 - up, 5.5)).add(pompom(7, 4.2 - up));
  return f.add(face(5, top, {"oo...oo", "o#...o#", "o#...o#", ".......", "#.....#", ".#####."}));
}

Drawing front(bool angry) {
  return [angry](Style style, int frame) { return head(style, angry, stride(style, frame)); };
}
Drawing back(bool angry) {
  return [angry](Style style, int frame) {  // the others have no room for holes that turn
    const double way = stride(style, frame);
    return segment(style, angry, way, style == KAVRA ? way : 0.5);
  };
}
// The head, with two more after it, each set off from the next.
Drawing whole(bool angry) {
  return [angry](Style style, int) {
    Figure f = segment(style, angry, 0.3, 0.5, 5.4);
    f.circle(kDark, 11.4, 10, 5.6).cut().add(segment(style, angry, 0, 0.5, 11.4));
    return f.circle(kDark, 17.6, 9.4, 6.2).cut().add(head(style, angry, 0), 9.6);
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
              [](Style, int) { return pompom(8, 4.4); }),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_smoke_crawlum",
                {.width = 16, .height = 16, .xorigin = 0, .yorigin = 12, .frames = kSteam}, steam)),
    placeholder("spr_crawlum_res", kWhole, whole(false)),
    placeholder("spr_crawlum_angry_res", kWhole, whole(true)),
};

}  // namespace
}  // namespace art

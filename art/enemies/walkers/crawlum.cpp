#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A caterpillar of buttons on a thread, which roll along. When they are angry they glow, and the
// first has lost its bow.
namespace art {
namespace {

constexpr Material kButton{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kHotButton{{0x5c1c14, 0xa43c18, 0xf07424, 0xfca44c, 0xffe098}};

// A plate with a rim, square in Tesk. Four holes look the same after a quarter of a turn.
Figure button(Style style, bool angry, double x, double y, double radius, double turn) {
  const Material& horn = angry ? kHotButton : kButton;
  Figure f;
  if (style == TESK)
    f.box(horn, x - radius, y - radius, 2 * radius, 2 * radius, 2);
  else
    f.circle(horn, x, y, radius);
  f.bulge(1.6).ring(horn, x, y, radius - 1, radius - 1, 0.8).bare().tone(0.3);
  f.as_drawn();
  if (turn < 0) return f;
  for (int hole = 0; hole < 4; ++hole) {
    const double angle = (hole + turn) * std::numbers::pi / 2;
    f.circle(kDark, x + 2.1 * std::cos(angle), y + 2.1 * std::sin(angle), 0.7).bare();
  }
  return f;
}

// `turn` is how far it has rolled.
Figure segment(Style style, bool angry, double way, double turn, double x = 8) {
  const double up = 0.8 * rise(way);
  Figure f;
  f.limb(kBone, x, 9.6, x + 6, 9.6, 0.8);
  return f.add(button(style, angry, x, 10 - up, 4.9, turn));
}
// A bow of thread, until somebody treads on it.
Figure bow(double x, double y) {
  Figure f;
  for (double side : {-1.0, 1.0})
    f.polygon(kRoseCloth, {{x, y}, {x + 3.4 * side, y - 2}, {x + 3.4 * side, y + 1.8}}, 0.4);
  return f.circle(kRoseCloth, x, y, 1.1);
}

Figure head(Style style, bool angry, double way) {
  const double up = 0.8 * rise(way);
  Figure f;
  f.add(button(style, angry, 8, 9.4 - up, 5.5, -1));
  if (!angry) f.add(bow(6.4, 3.4 - up));
  const double top = std::round(6.6 - up);
  return f.add(face(5, top, {"##...##", "o##.##o", "oo#.#oo", ".......", ".#o#o#.", "..#.#.."}));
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
// The head, with two more after it.
Drawing whole(bool angry) {
  return [angry](Style style, int) {
    Figure f = segment(style, angry, 0.3, 0.5, 5.4);
    return f.add(segment(style, angry, 0, 0.5, 11.4)).add(head(style, angry, 0), 9.6);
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
              [](Style, int) { return bow(8, 4.4); }),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_smoke_crawlum",
                {.width = 16, .height = 16, .xorigin = 0, .yorigin = 12, .frames = kSteam}, steam)),
    placeholder("spr_crawlum_res", kWhole, whole(false)),
    placeholder("spr_crawlum_angry_res", kWhole, whole(true)),
};

}  // namespace
}  // namespace art

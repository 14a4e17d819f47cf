#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// A caterpillar of woollen balls. When it is angry it glows, and its feelers stand up.
namespace art {
namespace {

constexpr Material kWool{{0x0c2454, 0x10507c, 0x14889c, 0x48c4b4, 0xc0f8d8}};
constexpr Material kHotWool{{0x5c1420, 0x9c2424, 0xe0482c, 0xfc8c40, 0xffdc88}};

Figure segment(bool angry, double way, double x = 8) {
  const Material& wool = angry ? kHotWool : kWool;
  const double up = 0.8 * rise(way);
  Figure f = feet(kSand, way, x, 3);
  f.circle(wool, x, 9.6 - up, 4.4);
  return f.arc(wool, x - 0.8, 10 - up, 2.6, 60, 170, 0.6).tone(0.9).bare();
}
// It wears one until somebody treads on it.
Figure flower(double x, double y) {
  Figure f;
  for (int i = 0; i < 4; ++i)
    f.circle(kRoseCloth, x + 1.5 * (i % 2 ? 1 : -1), y + 1.5 * (i / 2 ? 1 : -1), 1.4).soft();
  return f.dot(kCoin, 3, std::round(x) - 1, std::round(y) - 1, 2, 2);
}

Figure head(bool angry, double way) {
  const Material& wool = angry ? kHotWool : kWool;
  const double up = 0.8 * rise(way), lean = angry ? 0.6 : 3;
  Figure f = feet(kSand, way, 8, 4);
  for (double x : {6.0, 10.0}) {
    if (x < 8 && !angry) continue;  // its flower is there
    const double tip = x + (x < 8 ? -lean : lean);
    f.limb(kDark, x, 5 - up, tip, 2.4 - up, 0.6).circle(kCoin, tip, 2.4 - up, 1.2);
  }
  f.circle(wool, 8, 9 - up, 5.2).ellipse(kSand, 11.8, 11 - up, 1.8, 1.5);
  if (!angry) f.add(flower(5, 4.8 - up));
  const double top = std::round(7.4 - up);
  return angry ? f.add(glare(7, top)).add(glare(10, top)) : f.add(eye(7, top)).add(eye(10, top));
}

Drawing front(bool angry) {
  return in_stride([angry](double way) { return head(angry, way); });
}
Drawing back(bool angry) {
  return in_stride([angry](double way) { return segment(angry, way); });
}
// The head, with two balls after it.
Drawing whole(bool angry) {
  return [angry](Style, int) {
    Figure f = segment(angry, 0.3, 5.4);
    return f.add(segment(angry, 0, 11.4)).add(head(angry, 0), 9.6);
  };
}

constexpr int kSteam = 8;
// Out of its ears.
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
              [](Style, int) { return flower(8, 4.4); }),
    as(Role::plain,
       in_style(KAVRA, "spr_KAVRA_smoke_crawlum",
                {.width = 16, .height = 16, .xorigin = 0, .yorigin = 12, .frames = kSteam}, steam)),
    placeholder("spr_crawlum_res", kWhole, whole(false)),
    placeholder("spr_crawlum_angry_res", kWhole, whole(true)),
};

}  // namespace
}  // namespace art

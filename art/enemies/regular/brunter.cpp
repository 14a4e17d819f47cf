#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/regular/gruns.h"
#include "art/picture.h"

// All hump and forehead: a bison that runs at whoever it sees.
namespace art {
namespace {

constexpr double kGround = 31;
constexpr Material kWoolly{{0x30181c, 0x5c3024, 0x945434, 0xcc8c50, 0xf8d090}};

// Its head is `low` px deeper; hurt, it shuts its eye.
Figure bison(double way, double low = 0, bool hurt = false) {
  const double up = 1.2 * rise(way), top = std::round(20 - up + low);
  Figure f;
  f.curve(kWoolly, {4, 19 - up}, {1.6, 18 - up}, {2, 23 - up}, 1, 1.5);
  for (double hip : {7.0, 11.0, 18.0, 22.0}) {
    const Foot step = foot(way + (hip == 7 || hip == 22 ? 0 : 0.5));
    const double toe = hip + step.reach * 2, y = kGround - 1.7 - step.lift * 2;
    f.limb(kWoolly, hip, 24, toe, y - 1.6, 2).limb(kDark, toe, y, toe + 0.8, y, 1.7);
  }
  f.ellipse(kSand, 9, 20 - up, 7, 5.4).ellipse(kWoolly, 16.4, 14.6 - up, 9.4, 9.4);
  for (Point lock : {Point{11, 19}, {14.6, 21}, {18.4, 21}})
    f.limb(kWoolly, lock.x, lock.y - up, lock.x + 0.6, lock.y + 3 - up, 1.9, 0.8).soft();
  Figure head;
  head.ellipse(kWoolly, 24, 20.4 - up, 5.4, 5.4).ellipse(kSand, 27, 23.4 - up, 3.4, 2.6).soft();
  head.curve(kBone, {22, 16 - up}, {25, 12 - up}, {29.4, 11.4 - up}, 2, 0.7);
  head.ring(kCoin, 28.8, 26 - up, 1.7, 1.9, 0.9);
  f.add(head, 0, low);
  if (hurt) return f.dot(kDark, 0, 23, top, 4).dot(kDark, 0, 24, top - 1, 1, 3);
  return f.dot(kWhite, 4, 24, top - 1, 3, 3)
      .dot(kDark, 0, 26, top, 1, 2)
      .dot(kDark, 0, 23, top - 2, 3)
      .dot(kDark, 0, 25, top - 1, 2);
}

constexpr int kBreath = 4, kDaze = 12;

// It breathes, and scrapes the ground with a hoof: next it runs.
Figure standing(Style, int frame) { return bison(0, frame % 2 ? 1 : 0.4); }
Figure leaping(Style, int) { return bison(0.25, -1); }
Figure dazed(Style, int frame) {
  Figure f = bison(0, 2 - frame % 2, true);
  for (int i = 0; i < 3; ++i) {  // stars go round
    const double angle = (i / 3.0 + frame / double(kDaze)) * 2 * std::numbers::pi;
    f.circle(kCoin, 22 + 7 * std::cos(angle), 8 - 2 * std::sin(angle), 1.2);
  }
  return f;
}

constexpr Frame kBison = striding(32, 32, {4, 6, 28, 31});
constexpr Frame with(int frames) {
  Frame frame = kBison;
  frame.frames = frames;
  frame.kavra_frames = 0;
  return frame;
}

// As the editor shows it: Kavra has no bison, the heavy glove comes instead.
Figure placed(Style style, int) {
  constexpr double kNarrower = 8;
  return style == KAVRA ? sledgegrun().move(kNarrower / 2, 0) : bison(0);
}

const Pictures pictures = {
    in_all_styles("brunter", kBison, in_stride([](double way) { return bison(way); })),
    placeholder("spr_brunter_res", kBison, placed, 0),
    in_styles({ORVO, TESK, PELK}, "brunter_idle", with(kBreath), standing),
    in_styles({ORVO, TESK, PELK}, "brunter_jump", with(1), leaping),
    in_styles({ORVO, TESK, PELK}, "brunter_damage", with(kDaze), dazed),
};

}  // namespace
}  // namespace art

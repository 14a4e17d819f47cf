#include "art/hero/wanderer.h"

#include <algorithm>

namespace art {

const Costume kPelto{kOrangeCloth, kCoin, kBlueCloth, kLeather, Costume::bent, 1};
const Costume kBrask{kTealCloth, kOrangeCloth, kLeather, kWood, Costume::round, 1.12};
const Costume kQuib{kVioletCloth, kTealCloth, kBlueCloth, kLeather, Costume::curl, 0.95};
const Costume kLirra{kRoseCloth, kWhite, kVioletCloth, kLeather, Costume::petals, 0.95};

namespace {

constexpr double kMiddle = 16, kGround = 31;

// The way from hanging down to flying straight behind.
Figure scarf_tail(const Material& cloth, Point neck, double length, double thickness,
                  const Pose& pose) {
  double back = length * (0.62 + 0.38 * pose.stream), down = length * 0.75 * (1 - pose.stream);
  Point end{neck.x - back, neck.y + down + pose.flutter};
  Point bend{neck.x - back * 0.6, neck.y + down * 0.2 - pose.flutter};
  return Figure().curve(cloth, neck, bend, end, thickness * 0.8, thickness);
}

// Sits on the hood whose middle and radius are given.
Figure hood_tip(const Costume& costume, Point hood, double r, const Pose& pose) {
  Figure f;
  const Material& cloth = costume.hood;
  double sway = pose.flutter * 0.6;
  switch (costume.tip) {
    case Costume::bent:
      f.curve(cloth, {hood.x - r * 0.35, hood.y - r * 0.6}, {hood.x - r * 0.95, hood.y - r * 1.35},
              {hood.x - r * 1.5, hood.y - r * 0.55 + sway}, r * 0.42, r * 0.13);
      break;
    case Costume::round:
      f.circle(cloth, hood.x - r * 0.5, hood.y - r * 0.85, r * 0.34);
      break;
    case Costume::curl:
      f.curve(cloth, {hood.x - r * 0.2, hood.y - r * 0.7}, {hood.x - r * 0.2, hood.y - r * 1.5},
              {hood.x - r * 0.95, hood.y - r * 1.15 + sway}, r * 0.38, r * 0.16);
      break;
    case Costume::petals:
      for (double x : {-0.75, -0.1, 0.55})
        f.circle(cloth, hood.x + r * x, hood.y - r * (x == -0.1 ? 0.9 : 0.68), r * 0.3);
      break;
  }
  return f;
}

Figure finish(Figure f, const Pose& pose) {
  f.scale(1 / pose.stretch, pose.stretch, kMiddle, kGround);
  return f;
}

}  // namespace

Figure big_wanderer(const Costume& costume, const Pose& pose) {
  double g = costume.girth, drop = pose.sink;
  auto leg = [&](Point foot, double x) {
    Figure f;
    double fx = kMiddle + x + foot.x, fy = kGround - 1.4 + std::min(0.0, foot.y);
    f.limb(costume.trousers, kMiddle + x * 0.7, 24 + drop, fx, fy - 1, 1.8 * g, 1.5);
    return f.limb(costume.shoes, fx - 0.7, fy, fx + 1.7, fy + 0.1, 1.3, 1.2);
  };
  auto arm = [&](Point hand, double x) {
    Figure f;
    Point end{kMiddle + x + hand.x, 23 + drop + hand.y};
    f.limb(costume.hood, kMiddle + x * 0.7, 18.6 + drop, end.x, end.y - 0.6, 1.6, 1.4);
    return f.circle(kSkin, end.x + 0.2, end.y + 0.5, 1.3);
  };
  Point head{kMiddle + 0.4 + pose.head.x, 10 + drop + pose.head.y};
  Point neck{kMiddle - 2 + pose.head.x * 0.5, 17.2 + drop + pose.head.y * 0.5};

  Figure body;
  body.limb(costume.hood, kMiddle, 23.6 + drop, kMiddle + 0.2, 18.4 + drop, 4 * g, 3 * g);
  body.limb(costume.shoes, kMiddle - 2.8 * g, 23.4 + drop, kMiddle + 2.6 * g, 23.4 + drop, 0.6)
      .soft();

  Figure top;
  top.add(hood_tip(costume, head, 6.6, pose));
  top.ellipse(costume.hood, head.x, head.y, 6.7 * g, 6.4).soft();
  top.ellipse(kSkin, head.x + 2, head.y + 1.2, 4.4, 4.3);
  top.dot(kDark, 0, head.x + 1.6, head.y - (pose.blink ? -1 : 0.8), 1, pose.blink ? 1 : 3);
  top.dot(kDark, 0, head.x + 4.6, head.y - (pose.blink ? -1 : 0.8), 1, pose.blink ? 1 : 3);
  top.dot(kSkin, 1, head.x + 2.6, head.y + 3.2, 2, 1);

  Figure upper;
  upper.add(scarf_tail(costume.scarf, neck, 8, 1.5, pose));
  upper.add(body).add(top);
  upper.limb(costume.scarf, neck.x - 0.6, neck.y - 0.3, neck.x + 4.6, neck.y - 0.1, 1.4);

  Figure f;
  f.add(arm(pose.far_hand, 3.6 * g).add(leg(pose.far_foot, 2)));
  f.add(leg(pose.near_foot, -1.8)).add(upper).add(arm(pose.near_hand, -2.2 * g));
  return finish(f.turn(-pose.lean, kMiddle, kGround), pose);
}

Figure small_wanderer(const Costume& costume, const Pose& pose) {
  double g = costume.girth, drop = pose.sink;
  auto foot = [&](Point by, double x) {
    double fx = kMiddle + x + by.x, fy = kGround - 1.1 + std::min(0.0, by.y);
    return Figure().limb(costume.shoes, fx - 0.5, fy, fx + 1.3, fy, 1.2, 1.1).soft();
  };
  Point head{kMiddle + pose.head.x, 21.2 + drop + pose.head.y};
  Figure f;
  f.add(foot(pose.far_foot, 1.8)).add(foot(pose.near_foot, -2));
  f.add(scarf_tail(costume.scarf, {kMiddle - 2.2, 25.9 + drop}, 4.4, 1, pose));
  f.ellipse(costume.hood, kMiddle, 27 + drop, 3.2 * g, 2.7).soft();
  f.circle(kSkin, kMiddle + 2.8 + pose.near_hand.x, 27.4 + drop + pose.near_hand.y, 1).soft();
  f.add(hood_tip(costume, head, 4.9, pose));
  f.ellipse(costume.hood, head.x, head.y, 5.2 * g, 4.7).soft();
  f.ellipse(kSkin, head.x + 1.6, head.y + 1.1, 3.5, 3.2).soft();
  f.dot(kDark, 0, head.x + 1, head.y - (pose.blink ? -1 : 0.6), 1, pose.blink ? 1 : 3);
  f.dot(kDark, 0, head.x + 4, head.y - (pose.blink ? -1 : 0.6), 1, pose.blink ? 1 : 3);
  f.limb(costume.scarf, kMiddle - 2.2, 25.7 + drop, kMiddle + 2, 25.7 + drop, 0.8).soft();
  return finish(f.turn(-pose.lean, kMiddle, kGround), pose);
}

}  // namespace art

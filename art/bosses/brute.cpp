/*
 * Draws one pose of the tusked brute, and turns lists of poses into animations. poses() and
 * through() wrap such a list in a callable that picks or blends a pose for a frame and hands it to
 * a body such as brute(). There one Turned, made from the pose's turn, projects points in his own
 * three dimensions onto the picture. Stove, legs, trunk, head and arms each become a Part with a
 * depth, and the parts are layered by it from far to near.
 */
#include "art/bosses/brute.h"

#include <algorithm>
#include <cmath>

#include "art/bosses/hide.h"
#include "art/enemies/gait.h"

namespace art {
namespace {

constexpr double kMiddle = 32, kGround = 55;
constexpr double kDegree = std::numbers::pi / 180;

// He is built in the round, so that he can turn about: `ahead` is where he faces, `aside` his near
// side, `up` counts from the ground.
struct Spot {
  // `aside` above 0 is the nearer side only while he faces right; at 180 degrees it is the far
  // one. Ask Turned::near() for depth and don't go by the sign.
  double ahead, aside, up;
};

class Turned {
 public:
  explicit Turned(double degrees)
      : ahead_(std::cos(degrees * kDegree)), aside_(std::sin(degrees * kDegree)) {}

  // There is no perspective: {11, 9, 0} lands 11 px right of the middle at 0 degrees, and 9 px
  // left of it at 90.
  Point operator()(const Spot& spot) const {
    return {kMiddle + spot.ahead * ahead_ - spot.aside * aside_, kGround - spot.up};
  }
  // Grows towards the viewer. At 90 degrees it equals `ahead`, which brings his head to the front
  // and his stove to the back.
  double near(const Spot& spot) const { return spot.ahead * aside_ + spot.aside * ahead_; }
  // Half the outline of an ellipse with these half axes: width(7.4, 11) is 7.4 in profile and 11
  // from the front.
  double width(double deep, double wide) const {  // of what is so deep from behind to front
    return std::hypot(deep * ahead_, wide * aside_);
  }
  double profile() const { return std::abs(ahead_); }
  double way() const { return ahead_ < 0 ? -1 : 1; }

 private:
  double ahead_, aside_;
};

struct Part {
  double near;
  Figure look;
};

Figure limb(const Turned& at, const Spot& from, const Spot& to, double radius, double radius2) {
  const Point a = at(from), b = at(to);
  Figure f;
  return f.limb(kHide, a.x, a.y, b.x, b.y, radius, radius2);
}

// The foot points ahead in his own space, so it shortens by itself as he turns towards the player.
Figure leg(const Turned& at, const Spot& hip, const Spot& heel) {
  Figure f = limb(at, hip, heel, 4.6, 3.4);
  const Point a = at(heel), b = at({heel.ahead + 4, heel.aside, heel.up - 0.4});
  f.limb(kHide, a.x, a.y, b.x, b.y, 3, 2.5).soft();
  const Point nail = at({heel.ahead + 6.2, heel.aside, heel.up - 1.4});
  return f.ellipse(kBone, nail.x, nail.y, 1.2, 1.2);
}

Figure arm(const Turned& at, const Spot& shoulder, const Spot& fist) {
  // The elbow is halfway, but further back, out and down: from {1, 9, 23} to {7, 11, 13} it is at
  // {2.4, 12, 17}.
  const Spot elbow{(shoulder.ahead + fist.ahead) / 2 - 1.6, (shoulder.aside + fist.aside) / 2 * 1.2,
                   (shoulder.up + fist.up) / 2 - 1};
  Figure f = limb(at, shoulder, elbow, 3.7, 3);
  const Point joint = at(elbow), hand = at(fist);
  f.limb(kHide, joint.x, joint.y, hand.x, hand.y, 3, 3.6).soft();
  // An iron cuff, two thirds of the way from elbow to hand. It is measured on the picture, so it
  // keeps its width however he turns.
  return f.limb(kIron, (joint.x + hand.x * 2) / 3 - 1, (joint.y + hand.y * 2) / 3,
                (joint.x + hand.x * 2) / 3 + 1, (joint.y + hand.y * 2) / 3 + 0.6, 3.1);
}

Figure flame(double x, double y, double height, double width, double sway) {
  Figure f;
  f.curve(kCoals, {x, y - width}, {x - sway, y - height * 0.5}, {x + sway, y - height}, width, 0.7);
  return f.circle(kCoin, x, y - width, width * 0.6).soft();
}

Figure stove(const Turned& at, const Spot& place, double heat, int frame) {
  const Point middle = at(place);
  const double half = at.width(7.4, 11), x = middle.x, y = middle.y, way = at.way();
  const double chimney = x - 3.4 * way * at.profile();
  Figure f;
  // The flame goes in before the chimney, which then covers its foot. At full heat it is 10 px
  // high on even frames and 12 on odd ones.
  if (heat > 0.5)
    f.add(flame(chimney, y - 18, 6 + 8 * (heat - 0.5) + frame % 2 * 2, 3, frame % 2 ? -2 : 1.6));
  f.box(kIron, chimney - 2.6, y - 18, 5.2, 12, 0.5).box(kIron, chimney - 4, y - 19, 8, 3, 0.7);
  f.box(kIron, x - half, y - 9, half * 2, 19, 3);
  f.box(kCoin, x - half - 0.6, y - 6.4, half * 2 + 1.2, 1.8, 0.5);
  // From about 70 to 110 degrees the sides are too narrow to show a door.
  if (at.profile() < 0.35) return f;
  // Its door, at both sides: the hotter it is, the brighter the grate.
  const double door = 4.8 * at.profile(), left = x - 1.2 * way - door;
  f.box(kDark, left - 1, y - 2.6, door * 2 + 2, 10.2, 1.4);
  f.box(kCoals, left, y - 1.6, door * 2, 8.2, 0.8).soft().fade(0.5 + heat * 0.5, 0.35 + heat * 0.4);
  for (double bar : {0.3, 0.7})
    f.limb(kDark, left + door * 2 * bar, y - 1.4, left + door * 2 * bar, y + 6, 0.5).soft().bare();
  return f;
}

// His head has a middle of its own, about which he nods.
class Head {
  static constexpr double kWidest = 6;  // px that his mouth opens

 public:
  // It keeps references to both the view and the pose, so it must not outlive them; brute() draws
  // it in the same expression.
  Head(const Turned& at, const Spot& middle, const Brute& pose)
      : at_(at), middle_(middle), pose_(pose) {}

  // The order makes the overlaps: the far horn is behind the skull, the jaw tucks under it, and
  // the near horn, tusk and eyes lie on top. A far tusk is left out.
  Figure draw() const {
    Figure f;
    for (double side : {-1.0, 1.0})
      if (!is_near(side)) f.add(horn(side));
    jaw(f);
    const Point skull = spot({0, 0, 1});
    f.ellipse(kHide, skull.x, skull.y, 9.4, 8.4);
    snout(f);
    for (double side : {-1.0, 1.0})
      if (is_near(side)) f.add(horn(side)).add(tusk(side));
    for (double side : {-1.0, 1.0}) f.add(eye(side));
    return f;
  }

 private:
  // He nods first, in his own upright plane, and at_ turns the result. Looking up 90 degrees would
  // take a point 10 px ahead to 10 px above the middle.
  Spot place(const Spot& own) const {
    const double c = std::cos(pose_.look * kDegree), s = std::sin(pose_.look * kDegree);
    return {middle_.ahead + own.ahead * c - own.up * s, middle_.aside + own.aside,
            middle_.up + own.ahead * s + own.up * c};
  }
  Point spot(const Spot& own) const { return at_(place(own)); }
  // The slack below 0 lets both sides count as near when he faces the player, where both come out
  // at about 0.
  bool is_near(double side) const { return at_.near({0, side, 0}) > -0.2; }

  Figure horn(double side) const {
    const Point root = spot({-2, side * 7, 5}), bend = spot({-5, side * 13, 10}),
                tip = spot({2, side * 11, 16});
    Figure f;
    return f.curve(kBone, root, bend, tip, 3, 0.7);
  }

  // The lower jaw, and what glows behind it.
  void jaw(Figure& f) const {
    // The chin drops by the whole opening and the glow by half, growing as it goes, so that it
    // fills the gap. The skull, drawn later, hides its upper edge.
    const double open = pose_.jaw * kWidest;
    const Point chin = spot({5.6, 0, -5.4 - open}), throat = spot({6, 0, -3.4 - open / 2});
    f.ellipse(kHide, chin.x, chin.y, 7, 3.8);
    if (open > 1) f.ellipse(kCoals, throat.x, throat.y, 5.6, 1.6 + open / 2).tone(0.75);
  }
  Figure tusk(double side) const {
    const double open = pose_.jaw * kWidest;
    // All three points sink with the opening, because the tusk grows from the lower jaw.
    const Point root = spot({9, side * 5, -6 - open}), bend = spot({13, side * 6.4, -5 - open}),
                tip = spot({12, side * 6.4, 1.4 - open});
    Figure f;
    return f.curve(kBone, root, bend, tip, 2, 0.8);
  }

  void snout(Figure& f) const {
    const Point nose = spot({8, 0, -1.4});
    f.ellipse(kHide, nose.x, nose.y, 6.6, 4.6).soft();
    for (double side : {-1.0, 1.0}) {
      if (!is_near(side)) continue;
      const Point hole = spot({12.4, side * 2.4, 0.6});
      f.dot(kDark, 0, std::round(hole.x - 0.5), std::round(hole.y), 1, 1);
    }
  }

  // Golden, under a heavy brow that falls to the nose.
  Figure eye(double side) const {
    const Spot own{5, side * 4.4, 2.6};
    Figure f;
    // An eye on the averted side is skipped. Turning from the right, the far one appears at about
    // 50 degrees. The nod plays no part in this.
    if (at_.near({own.ahead, own.aside, 0}) < 1) return f;
    const Point middle = spot(own);
    const double x = std::round(middle.x) - 2, y = std::round(middle.y) - 1;
    if (pose_.dazed > 0.5) {
      for (int i = 0; i < 4; ++i) f.dot(kDark, 0, x + i, y + i - 1).dot(kDark, 0, x + i, y + 2 - i);
      return f;
    }
    // The pupil is 2 px wide in an eye of 4, so offsets from 0 to 2 keep it inside.
    const double pupil = at_.profile() > 0.4 ? (at_.way() > 0 ? 2 : 0) : 1;
    f.dot(kCoin, 3, x, y, 4, 3).dot(kDark, 0, x + pupil, y, 2, 3);
    const Point out = spot({1.4, side * 7.4, 8}), in = spot({8.4, side * 1.4, 5});
    return f.limb(kHide, out.x, out.y, in.x, in.y, 2, 1.6);
  }

  const Turned& at_;
  Spot middle_;
  const Brute& pose_;
};

}  // namespace

// Needs at least one moment, in rising order of frames. Before the first it holds the first pose,
// from the last on the last one. Of two moments on one frame the later wins there, which makes a
// sudden cut.
Brute between(std::span<const Moment> moments, double frame) {
  const auto next =
      std::ranges::find_if(moments, [frame](const Moment& one) { return one.frame > frame; });
  if (next == moments.begin()) return next->pose;
  if (next == moments.end()) return moments.back().pose;
  const Moment& last = *(next - 1);
  // Never divides by 0: `next` is beyond the frame and `last` is not. A quarter of the way gives a
  // share of 0.156.
  const double way = (frame - last.frame) / (next->frame - last.frame);
  const double share = way * way * (3 - 2 * way);  // starts and ends softly
  Brute pose;
  // A field of Brute that is missing here would fall back to its default between two moments, so a
  // new one has to join the list.
  for (double Brute::*part :
       {&Brute::way, &Brute::rise, &Brute::lean, &Brute::look, &Brute::jaw, &Brute::heat,
        &Brute::arms, &Brute::legs, &Brute::turn, &Brute::dazed, &Brute::hidden})
    pose.*part = std::lerp(last.pose.*part, next->pose.*part, share);
  return pose;
}

// One pose per frame, over and over; the list must not be empty. The style makes no difference to
// him.
Drawing poses(Body body, std::vector<Brute> poses) {
  return [body, poses = std::move(poses)](Style, int frame) {
    return body(poses[static_cast<std::size_t>(frame) % poses.size()], frame);
  };
}
Drawing through(Body body, std::vector<Moment> moments) {
  return [body, moments = std::move(moments)](Style, int frame) {
    // Halving the frame makes the flames flicker at half the speed: frames 0 and 1 share one look.
    return body(between(moments, frame), frame / 2);
  };
}

Figure brute(const Brute& pose, int frame) {
  const Turned at(pose.turn);
  const bool walks = pose.way >= 0;
  const double hips = 11 + pose.rise + (walks ? 1.2 * art::rise(pose.way) : 0);
  const double lean = pose.lean;

  std::vector<Part> parts;
  auto add = [&](const Spot& place, const Figure& look) {
    // The place gives the depth alone, and may be simpler than where the part is really drawn.
    parts.push_back({at.near(place), look});
  };
  const Spot back{-11 + lean * 0.6, 0, hips + 10};
  add(back, stove(at, back, pose.heat, frame));
  for (double side : {-1.0, 1.0}) {
    // The legs are half a walk apart. Standing, one foot is put ahead and one back, so that both
    // show in profile.
    const Foot step = walks ? foot(pose.way + (side < 0 ? 0.5 : 0)) : Foot{side * 0.9, 0};
    // `legs` lifts the feet but not the hips; to raise all of him, a pose needs `rise` too.
    add({0, side * 5, 0}, leg(at, {side * 1.5, side * 5, hips},
                              {step.reach * 4.4, side * 6, 3 + step.lift * 3 + pose.legs}));
  }
  Figure trunk;
  // The belly follows less than half of the lean and the chest all of it, so he bends instead of
  // sliding.
  const Point belly = at({1 + lean * 0.4, 0, hips + 5.4}), chest = at({lean + 1, 0, hips + 11});
  trunk.ellipse(kHide, belly.x, belly.y, at.width(9.6, 11), 9)
      .ellipse(kHide, chest.x, chest.y, at.width(8.6, 10.4), 7)
      .soft();
  const Point front = at({5 + lean * 0.5, 0, hips + 4.4});
  trunk.ellipse(kSand, front.x, front.y, at.width(5, 8), 6.4).soft();
  add({0, 0, 0}, trunk);

  const Spot neck{11 + lean, 0, hips + 16};
  add({11, 0, 0}, Head(at, neck, pose).draw());

  for (double side : {-1.0, 1.0}) {
    // Each arm swings against the leg of its own side. The swing fades out as the arms go up.
    const double swing = walks ? -foot(pose.way + (side < 0 ? 0.5 : 0)).reach * 3 : 0;
    const Spot shoulder{lean + 1, side * 9, hips + 12};
    const Spot fist{lean + std::lerp(7 + swing, 5.0, pose.arms),
                    side * std::lerp(11, 13, pose.arms), hips + std::lerp(2.0, 24.0, pose.arms)};
    add({2, side * 9, 0}, arm(at, shoulder, fist));
  }

  // In profile stove, trunk and head share a depth of about 0. A stable sort keeps them in the
  // order they were added, so the trunk covers the stove and the head the trunk.
  std::ranges::stable_sort(parts, {}, &Part::near);
  Figure f;
  for (const Part& part : parts) f.add(part.look);
  return f;
}

}  // namespace art

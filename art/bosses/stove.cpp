/*
 * Draws the walking kitchen stove in one stance, and turns lists of stances into animations.
 * poses() and through() choose or blend a stance, note the style in it and call a body such as
 * stove(). That draws flat shapes from back to front and suggests a turn by sliding and narrowing
 * the face. Hob, belly and mouth are drawn upright and bent as one, while arms, eyes and chimney
 * flame are placed through the same Bent, which keeps them attached.
 */
#include "art/bosses/stove.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/bosses/enamel.h"
#include "art/enemies/gait.h"

namespace art {
namespace {

// kHips is how far the hips are above the ground when it stands; `rise` is added to it.
constexpr double kMiddle = 32, kGround = 55, kHips = 9;
constexpr double kRound = 13;    // of its belly
constexpr double kAskance = 42;  // degrees: one always sees something of its face
constexpr double kDegree = std::numbers::pi / 180;

// Where its upper part has a point, `up` px over the hips, however it bends.
class Bent {
 public:
  // Both ways of bending turn about the hips by this one angle. Above 0 the top goes left and the
  // right side up; unbent, with hips at 9, (0, 17) is at x 32, y 29.
  Bent(double hips, double degrees)
      : hips_(hips),
        degrees_(degrees),
        c_(std::cos(degrees * kDegree)),
        s_(std::sin(degrees * kDegree)) {}
  Point operator()(double aside, double up) const {
    return {kMiddle + aside * c_ - up * s_, kGround - hips_ - aside * s_ - up * c_};
  }
  Figure bend(Figure upright) const {  // drawn with its hips at the middle of the ground
    // Turn before lifting: the pivot is where the hips were drawn, not where they end up.
    return upright.turn(degrees_, kMiddle, kGround).move(0, -hips_);
  }

 private:
  double hips_, degrees_, c_, s_;
};

Figure flame(Point foot, double height, double sway) {
  constexpr double kWide = 3;
  // However high a flame is asked for, its tip stops at y 2.6.
  const double top = std::max(foot.y - height, 2.6);
  Figure f;
  f.curve(kCoals, {foot.x, foot.y - kWide}, {foot.x - sway, (foot.y + top) / 2},
          {foot.x + sway, top}, kWide, 0.7);
  return f.circle(kCoin, foot.x, foot.y - kWide, kWide * 0.6).soft();
}

Figure leg(double side, const Foot& step, double hips, double lifted, double face) {
  // `face` runs from -1 to 1, left to right. At 0 it faces the player, so the step has no sideways
  // reach and the foot is centred.
  const double x = kMiddle + side * 4.4 + step.reach * 3.4 * face,
               y = kGround - 2.6 - step.lift * 3 - lifted;
  Figure f;
  // The leg starts 1 px above the hips, where the belly, added later, covers its end. It does not
  // bend with the upper part.
  f.curve(kIron, {kMiddle + side * 6, kGround - hips - 1}, {x + side * 3.4, y - 4}, {x, y}, 2.6, 2);
  return f.ellipse(kCoin, x + 1.6 * face, y + 0.6, 4.6, 2.4);
}

// An oven mitt at the end of a pipe.
Figure arm(const Bent& at, double aside, double raised) {
  const double way = aside < 0 ? -1 : 1;
  // `aside` carries the side in its sign. With 14 and the arm hanging, shoulder, elbow and hand
  // are 11.2, 21.2 and 16.8 px out.
  const Point shoulder = at(aside * 0.8, 17), hand = at(aside * 1.2, std::lerp(5.0, 27.0, raised)),
              elbow = at(aside * 1.3 + way * 3, std::lerp(12.0, 17.0, raised));
  // Past halfway the mitt turns over: its fingers point up and its cuff is below them. The thumb
  // stays towards the body.
  const double up = raised > 0.5 ? -1 : 1;
  Figure f;
  f.curve(kIron, shoulder, elbow, hand, 1.9, 1.7);
  f.limb(kRedShell, hand.x - 2.4, hand.y - 2.4 * up, hand.x + 2.4, hand.y - 2.4 * up, 1.5);
  f.limb(kSand, hand.x, hand.y, hand.x, hand.y + 2.4 * up, 3.5);
  return f.limb(kSand, hand.x - way * 2, hand.y, hand.x - way * 4.2, hand.y + 1.4 * up, 1.6).soft();
}

// Drawn as if the hips were on the ground; Bent::bend() lifts it into place.
Figure belly(Style hand) {
  Figure f;
  const double x = kMiddle, y = kGround;
  f.box(kIron, x - 13, y - 4, 26, 3.6, 0.8);
  f.polygon(
       kEnamel,
       {{x - 10.6, y - 24}, {x + 10.6, y - 24}, {x + kRound - 1, y - 3}, {x - kRound + 1, y - 3}},
       1)
      .bulge(4);
  f.box(kIron, x - 11.4, y - 25.6, 22.8, 2.4, 0.6);
  return f.box(hand == PELK ? kRedShell : kCoals, x - 12.6, y - 28.2, 25.2, 3, 0.8)
      .fade(0.9, 0.45);  // red-hot
}

// Its plate is always alight from end to end: nobody lands there.
Figure hob(Style hand, int frame) {
  // The flames start behind the hot plate, which belly() lays over their feet, so the hob has to
  // come first.
  Figure f;
  struct Flame {
    double aside, height;
  };
  static constexpr Flame kFlames[] = {{-11, 7},  {-7.6, 11}, {-3.4, 6},
                                      {0.6, 12}, {5.4, 8},   {10, 10.4}};
  // Pelk's squat build would make a crown of high ones.
  static constexpr Flame kLow[] = {{-11, 5}, {-8, 6}, {-5, 9}, {-2, 6.4},
                                   {1, 5},   {4, 6},  {7, 8},  {10.6, 5}};
  // A span, as the two lists differ in length. Both are static, so it stays valid.
  const std::span<const Flame> flames = hand == PELK ? std::span<const Flame>(kLow) : kFlames;
  int other = frame;
  for (const auto& [aside, height] : flames) {
    // Neighbours sway opposite ways, and each changes sides on the next frame.
    const double sway = ++other % 2 ? 1.4 : -1.4, x = kMiddle + aside, y = kGround - 26.6;
    f.curve(kCoals, {x, y}, {x - sway, y - 0.5 * height}, {x + sway - 2, y - height}, 3.4, 0.4)
        .soft();
    f.limb(kCoin, x, y - 1, x, y - 0.4 * height, 1.6, 0.5).bare().soft();
  }
  return f;
}

// The door is its mouth, and the grate its teeth.
Figure mouth(double x, double wide, double jaw, double heat) {
  // The top stays put and the opening grows downwards, from 5 px shut to 10.4 wide open; the sill
  // below goes down with it like a lower jaw.
  const double top = kGround - 13, high = 5 + 5.4 * jaw, half = wide / 2;
  Figure f;
  f.box(kIron, x - half - 1.4, top - 1.4, wide + 2.8, high + 2.8, 1.6).bulge(1);
  f.box(kCoals, x - half, top, wide, high, 0.6).soft().fade(0.5 + heat * 0.25, 0.4 + heat * 0.25);
  const int teeth = 3;
  for (int i = 0; i < teeth; ++i) {
    const double left = x - half + wide * i / teeth, step = wide / teeth;
    // Teeth hang 3.4 px into the opening, less than its height when shut, so some glow is left
    // below them.
    f.polygon(kIron, {{left, top - 0.4}, {left + step, top - 0.4}, {left + step / 2, top + 3.4}})
        .bare()
        .tone(0.1);
  }
  return f.box(kCoin, x - half - 2.4, top + high, wide + 4.8, 2.4, 0.8);
}

// Golden, below a bar of iron that falls to the middle.
Figure eye(Point middle, double side, double look, bool dazed) {
  // Whole pixels keep the small eye sharp. It follows the bend in its place but is not tilted
  // itself.
  const double x = std::round(middle.x) - 2, y = std::round(middle.y) - 1;
  Figure f;
  if (dazed) {
    for (int i = 0; i < 4; ++i) f.dot(kDark, 0, x + i, y + i - 1).dot(kDark, 0, x + i, y + 2 - i);
    return f;
  }
  // `look` has to be -1, 0 or 1: the pupil then stays within the 4 px of the eye.
  f.dot(kCoin, 4, x, y, 4, 4).dot(kDark, 0, x + 1 + look, y + 1, 2, 3);
  return f.limb(kIron, x + 2 + side * 3, y - 3.2, x + 2 - side * 2.6, y - 0.6, 1.3, 1.1);
}

}  // namespace

// The moments must not be empty and must rise by frame. Outside them the first or last stance
// holds, and two on one frame make a jump.
Stance between(std::span<const Moment> moments, double frame) {
  const auto next =
      std::ranges::find_if(moments, [frame](const Moment& one) { return one.frame > frame; });
  if (next == moments.begin()) return next->stance;
  if (next == moments.end()) return moments.back().stance;
  const Moment& last = *(next - 1);
  const double way = (frame - last.frame) / (next->frame - last.frame);
  const double share = way * way * (3 - 2 * way);  // starts and ends softly
  Stance stance;
  // Lists the numbers to blend; one left out would keep its default. `hand` is no number, and
  // through() sets it afterwards.
  for (double Stance::*part :
       {&Stance::way, &Stance::rise, &Stance::lean, &Stance::look, &Stance::jaw, &Stance::heat,
        &Stance::arms, &Stance::legs, &Stance::turn, &Stance::dazed, &Stance::hidden})
    stance.*part = std::lerp(last.stance.*part, next->stance.*part, share);
  return stance;
}

Drawing poses(Body body, std::vector<Stance> stances) {
  return [body, stances = std::move(stances)](Style style, int frame) {
    // A copy, so that the style of one call does not stay in the stored list. An empty list would
    // divide by 0.
    Stance stance = stances[static_cast<std::size_t>(frame) % stances.size()];
    stance.hand = style;
    return body(stance, frame);
  };
}
Drawing through(Body body, std::vector<Moment> moments) {
  return [body, moments = std::move(moments)](Style style, int frame) {
    Stance stance = between(moments, frame);
    stance.hand = style;
    return body(stance, frame / 2);
  };
}

Figure stove(const Stance& stance, int frame) {
  const bool walks = stance.way >= 0;
  const double hips = kHips + stance.rise + (walks ? 1.2 * rise(stance.way) : 0);
  // Turns of 0, 90 and 180 are shown as 42, 90 and 138 degrees, so it never goes into full
  // profile.
  const double seen = std::lerp(kAskance, 180 - kAskance, stance.turn / 180) * kDegree;
  const double ahead = std::cos(seen), towards = std::sin(seen);
  // Stretches the narrowed view back to 1, 0 and -1 for right, front and left; the clamp holds it
  // there for turns beyond.
  const double face = std::clamp(ahead / std::cos(kAskance * kDegree), -1.0, 1.0);
  const double sway = walks ? 2.5 * foot(stance.way).reach : 0;
  // Looking up tips it back, leaning tips it forwards by 2 degrees per unit. `face` mirrors both
  // for the left and cancels them from the front, where only the waddle of the walk is left.
  const Bent at(hips, face * (stance.look * 0.5 - stance.lean * 2) + sway);

  Figure f;
  // Its far arm is behind it, the near one in front.
  f.add(arm(at, 14 * std::max(towards, 0.8) * (ahead < 0 ? -1 : 1), stance.arms));
  for (double side : {-1.0, 1.0}) {
    const Foot step = walks ? foot(stance.way + (side < 0 ? 0.5 : 0)) : Foot{0, 0};
    f.add(leg(side, step, hips, stance.legs, face));
  }
  // At a rise of 4 the flame would start at y 14, and its full 12 px would pass the limit in
  // flame().
  if (stance.heat > 0.5 && stance.rise < 4)
    f.add(flame(at(-2.4, 28), 6 + 8 * (stance.heat - 0.5) + frame % 2 * 2, frame % 2 ? -2 : 1.6));
  // Facing right, the mouth is 6 px off the middle and 10.4 wide; from the front it is centred and
  // 13 wide.
  const double middle = kRound * 0.62 * ahead, wide = 13 * (0.4 + 0.6 * towards);
  f.add(at.bend(hob(stance.hand, frame)
                    .add(belly(stance.hand))
                    .add(mouth(kMiddle + middle, wide, stance.jaw, stance.heat))));
  for (double side : {-1.0, 1.0})
    f.add(eye(at(middle + side * wide * 0.36, 18.6), side, std::round(face), stance.dazed > 0.5));
  // Last, so that it passes over belly, mouth and eyes. Past the front the arms swap sides, and
  // the near one is still on top.
  return f.add(arm(at, -14 * std::max(towards, 0.8) * (ahead < 0 ? -1 : 1), stance.arms));
}

}  // namespace art

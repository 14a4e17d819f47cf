#include "art/hero/wanderer.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/walkers/brush.h"
#include "art/enemies/walkers/thimble.h"
#include "art/hero/tailors.h"

namespace art {

// clang-format off
constexpr Material kIceCloth {{0x0c3a66, 0x1870a4, 0x2eb0dc, 0x7ce0f4, 0xdcfcff}};
// clang-format on

const Character kPelto{kOrangeCloth, kIceCloth, kBlueCloth, kBone, Character::bent};
const Character kBrask{kTealCloth, kOrangeCloth, kLeather, kWood, Character::round, 1.12, 1};
const Character kQuib{kVioletCloth, kTealCloth, kBlueCloth, kWood, Character::curl, 0.95, -1};
const Character kLirra{kRoseCloth, kWhite, kVioletCloth, kWood, Character::petals, 0.95, -1};

const Build kSmall{10.5, 5.6, 3.4, {5.3, 4.6}, 2.7, 1, 1.15, 7.5, 0.75, false};
const Build kBig{18, 12, 6.2, {5.8, 5.4}, 3, 1.4, 1.3, 11, 1};
const Build kGiant{31, 20.6, 10.6, {10, 9.3}, 5.6, 2.5, 2.3, 15, 1.75};
const Build kLanky{26, 20.6, 11, {5.3, 4.6}, 4.6, 0.9, 1.1, 7, 1};

Point turned(Point p, double degrees) {
  double angle = degrees * std::numbers::pi / 180, s = std::sin(angle), c = std::cos(angle);
  return {p.x * c - p.y * s, p.x * s + p.y * c};
}

namespace {

constexpr std::uint32_t kShadow = 0x1c1040;
constexpr double kShadowed = 0.45;

// Where a limb of that length bends between its two ends.
Point joint(Point from, Point to, double length, double side) {
  Point way = to - from;
  double far = std::hypot(way.x, way.y);
  if (far < 0.01) return from;
  double out = std::sqrt(std::max(0.0, length * length - far * far)) / 2;
  out = std::min(out, length * 0.3);
  return from + way * 0.5 + Point{way.y, -way.x} * (side * out / far);
}

Body stand(const Character& character, const Build& size_of, const Pose& pose, Style style) {
  const Tailor& tailor = tailor_of(style);
  Body body{character, built(size_of, tailor), pose, style, {}, {}, {}, {}, {}, {}, {}};
  const Build& build = body.build;
  double size = build.reach, arm = build.neck - build.hips + 0.4;
  bool front = pose.view != View::side;
  body.hips = {kHeroMiddle, std::min(kHeroGround - build.hips + pose.sink * size,
                                     kHeroGround - build.trunk + 0.2)};
  double trunk = std::max(0.3, build.neck - build.hips - pose.fold * size);
  Point spine = turned({0, -trunk}, front ? pose.lean : pose.lean * tailor.supple + tailor.bearing);
  body.neck = body.hips + spine;
  double apart = build.shoe * (build.sleeves ? 1.45 : 2);
  body.near_foot = Point{kHeroMiddle - apart, kHeroGround} + pose.near_foot * size;
  body.far_foot = Point{kHeroMiddle + apart, kHeroGround} + pose.far_foot * size;
  body.near_hand = body.neck + Point{(front ? -4.2 : -1.4) * size, arm} + pose.near_hand * size;
  body.far_hand = body.neck + Point{(front ? 4.2 : 3.6) * size, arm} + pose.far_hand * size;
  Point middle = body.hips + spine * 0.5;
  for (Point* p :
       {&body.hips, &body.neck, &body.near_foot, &body.far_foot, &body.near_hand, &body.far_hand})
    *p = middle + turned(*p - middle, pose.pitch);
  double forward = front ? 0 : 0.8;
  body.head = body.neck + Point{forward * size, build.neck - build.head} + pose.head * size;
  double raise = pose.seat > 0               ? body.hips.y - (kHeroGround - pose.seat)
                 : pose.crown != Pose::kFree ? body.head.y - build.skull.y - pose.crown - 1
                                             : 0;
  for (Point* p : {&body.head, &body.neck, &body.hips, &body.near_hand, &body.far_hand,
                   &body.near_foot, &body.far_foot})
    p->y -= raise;
  for (Point* hand : {&body.near_hand, &body.far_hand}) {
    // A mitten before a small one's face would look like a beak.
    if (!build.sleeves && !front && hand->x > body.neck.x)
      hand->y = std::max(hand->y, body.neck.y + 1);
    hand->y = std::min(hand->y, kHeroGround - build.limb);
  }
  for (Point* foot : {&body.near_foot, &body.far_foot}) foot->y = std::min(foot->y, kHeroGround);
  // On whole pixels the face looks alike in every frame.
  double lowest = kHeroGround - build.skull.y - 1;
  body.head = {std::round(body.head.x), std::round(std::min(body.head.y - character.tall, lowest))};
  return body;
}

Figure leg(const Body& body, double side, Point foot) {
  const Build& build = body.build;
  Point hip = body.hips + turned({side * build.trunk * 0.45, 0}, body.pose.pitch);
  Point ankle = foot - Point{0, build.shoe + 0.1};
  Point knee = joint(hip, ankle, build.hips - build.shoe, 1), shin = ankle - knee;
  double length = std::max(0.1, std::hypot(shin.x, shin.y));
  bool flat = foot.y > kHeroGround - 0.6;
  Point toe = flat ? Point{1, 0} : Point{shin.y, -shin.x} * (1 / length);
  if (body.pose.view != View::side) toe = {side * 0.4, 0};
  Point heel = ankle - toe * (build.shoe * 0.55), tip = ankle + toe * (build.shoe * 1.35);
  Figure f;
  f.path(body.character.trousers, {hip, knee, ankle}, build.limb, build.limb * 0.9).soft();
  f.limb(body.character.shoes, heel.x, heel.y, tip.x, tip.y, build.shoe);
  // The far leg lies in the body's shadow, so that one sees which of them steps forward.
  if (side > 0 && body.pose.view == View::side)
    f.repaint([](const Material& material) { return mixed(material, kShadow, kShadowed); });
  return f;
}

Figure arm(const Body& body, const Outfit& outfit, double side, Point hand) {
  const Build& build = body.build;
  double width = body.pose.view == View::side ? 0.45 : 0.8;
  Point shoulder = body.neck + turned({side * build.trunk * width, build.limb}, body.pose.pitch);
  if (outfit.limb) return outfit.limb(body, shoulder, hand);
  Figure f;
  if (!build.sleeves) {
    const Point way = hand - shoulder;
    if (build.reaches && std::hypot(way.x, way.y) > build.trunk + build.limb)
      f.limb(body.character.tunic, shoulder.x, shoulder.y, hand.x, hand.y, build.limb * 0.8).soft();
    return f.circle(body.character.scarf, hand.x, hand.y, build.limb).tone(0.5).soft();
  }
  Point elbow = joint(shoulder, hand, build.neck - build.hips + 0.5, -1);
  elbow.y = std::min(elbow.y, kHeroGround - build.limb);
  f.path(body.character.tunic, {shoulder, elbow, hand}, build.limb * 0.9).soft();
  return f.circle(body.character.scarf, hand.x, hand.y, build.limb).tone(0.5);
}

Figure scarf(const Body& body) {
  const Build& build = body.build;
  const Pose& pose = body.pose;
  double side = pose.view == View::side ? 0.6 : 0.2;
  Point from = body.neck - Point{build.trunk * side, 0};
  double length = build.scarf * (pose.view == View::back ? 0.6 : 1);
  const Tailor& tailor = tailor_of(body.style);
  std::vector<Point> joints;
  constexpr int kJoints = 9;
  for (int i = 0; i < kJoints; ++i) {
    double along = i / (kJoints - 1.0), swing = std::sin(along * 2 * std::numbers::pi);
    double fold = tailor.folds * (i / 2 % 2 ? 1 : -1) * build.limb;
    Point at = from + turned({fold - pose.wave * build.reach * swing, length * along}, pose.scarf);
    joints.push_back({at.x, std::min(at.y, kHeroGround - build.limb)});
  }
  Figure f;
  f.path(body.character.scarf, joints, build.limb * 0.6, build.limb * 1.05 * tailor.scarf_end);
  if (tailor.tassels)
    f.circle(body.character.hood, joints.back().x, joints.back().y, build.limb * 1.2);
  return f;
}

// One eye, looking to the right; `pixel` is how large its pixels are.
Figure eye(Face face, Point at, int pixel) {
  struct Spot {
    int x, y, width, height;
    bool white = false;
  };
  static const std::vector<Spot> kEyes[] = {
      {{1, 0, 2, 3}, {1, 0, 1, 1, true}},          // calm
      {{1, 2, 2, 1}},                              // blinks
      {{1, 0, 2, 3}, {1, 0, 1, 1, true}},          // looks up
      {{1, 1, 2, 2}, {0, 0, 1, 1}},                // strains
      {{0, 1, 3, 1}, {0, 2, 1, 1}, {2, 2, 1, 1}},  // laughs
      {{1, 0, 2, 3, true}, {2, 1, 1, 1}},          // is hurt
  };
  Figure f;
  for (const Spot& spot : kEyes[static_cast<int>(face)])
    f.dot(spot.white ? kWhite : kDark, spot.white ? 4 : 0, at.x + spot.x * pixel,
          at.y + spot.y * pixel, spot.width * pixel, spot.height * pixel);
  return f;
}

Figure head(const Body& body) {
  const Build& build = body.build;
  const Point at = body.head;
  const bool own_hat = body.character.tip != Character::none;
  Figure f = own_hat ? tailor_of(body.style).head_and_hat(body) : hooded(body);
  Face face = body.pose.face;
  if (body.pose.view == View::back) return f;
  bool side = body.pose.view == View::side, wide = face == Face::hurt || face == Face::joy;
  int pixel = build.reach > 1 ? 2 : 1;
  Point near = at + Point{side ? -1.0 : -4.0, face == Face::up ? -2.0 : -1.0} * pixel;
  near.x -= pixel - 1;
  Point far = near + Point{side && face != Face::joy ? 3.0 : 4.0, 0} * pixel,
        mouth = near + Point{3, 4} * pixel;
  f.add(eye(face, near, pixel)).add(eye(face, far, pixel));
  if (build.sleeves)
    f.dot(kSkin, wide ? 0 : 1, mouth.x, mouth.y, 2 * pixel, (face == Face::hurt ? 2 : 1) * pixel);
  return f;
}

Figure trophy(const Body& body) {
  Point at = body.near_hand - Point{0, 2.4};
  if (body.pose.trophy == Pose::spiny_shell)
    return scrubbing_brush(body.style, at.x, at.y - 1.4, 0.8).scale(0.8, 1, at.x, at.y);
  return thimble(body.style, kBeetle, at.x, at.y + 2, 4.6, 7, 0);
}

}  // namespace

Figure wanderer(Character character, const Build& size, const Pose& pose, const Outfit& outfit,
                Style style) {
  if (outfit.dress) outfit.dress(character);
  const Body body = stand(character, size, pose, style);
  const Build& build = body.build;
  const Tailor& tailor = tailor_of(style);
  auto piece = [&](Figure (*draw)(const Body&)) { return draw ? draw(body) : Figure(); };
  double trunk = build.trunk * character.girth;
  Point low = {body.hips.x, std::min(body.hips.y - 0.4, kHeroGround - trunk)},
        high = body.neck + Point{0, 1};
  Figure chest, collar, far, near;
  chest = tailor.coat(body, low, high, trunk);
  Point left = body.neck - Point{build.trunk * 0.7, 0},
        right = body.neck + Point{build.trunk * 0.85, 0.2};
  collar.limb(body.character.scarf, left.x, left.y, right.x, right.y, build.limb * 0.75);
  if (pose.legs > 1) far = leg(body, 1, body.far_foot);
  if (pose.legs > 0) near = leg(body, -1, body.near_foot);

  Figure f;
  if (pose.view == View::side) {
    f.add(arm(body, outfit, 1, body.far_hand)).add(far).add(scarf(body)).add(piece(outfit.behind));
    f.add(near);
    if (tailor.covered) f.add(arm(body, outfit, -1, body.near_hand));
    f.add(chest).add(head(body)).add(piece(outfit.crown)).add(collar);
    if (!tailor.covered) f.add(arm(body, outfit, -1, body.near_hand));
  } else {
    bool front = pose.view == View::front;
    if (front) f.add(piece(outfit.behind)).add(scarf(body));
    f.add(far).add(near).add(chest);
    f.add(arm(body, outfit, 1, body.far_hand)).add(arm(body, outfit, -1, body.near_hand));
    f.add(head(body)).add(piece(outfit.crown)).add(collar);
    if (!front) f.add(scarf(body)).add(piece(outfit.behind));
  }
  f.add(piece(outfit.held));
  if (pose.trophy) f.add(trophy(body));
  if (pose.roll)
    f.turn(-90 * pose.roll, kHeroMiddle, kHeroGround - size.neck * (1 + tailor.head) / 2);
  if (pose.width < 1) f.scale(pose.width, 1, kHeroMiddle, 0);
  return pose.mirrored ? f.mirror(kHeroMiddle) : f;
}

Figure portrait(const Character& character, Point middle, Style style) {
  const Pose at_ease;
  const Body body = stand(character, kSmall, at_ease, style);
  Figure f = head(body);
  Point usual = body.head;
  return f.move(middle.x - usual.x, middle.y - usual.y);
}

}  // namespace art

#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/hero/outfits.h"

// What the modern hero wears. Black on white, each form is still known: by its flames, its rotor,
// its tail or its belly.
namespace art {

// The big hero's, with less scarf, and rounder.
const Build kLight{18, 12, 6.2, {5.8, 5.4}, 3, 1.4, 1.3, 3.5, 1};
const Build kPlump{17.2, 11.4, 5.8, {5.8, 5.2}, 3.2, 1.4, 1.6, 4, 1};

namespace {

// clang-format off
constexpr Material kFur {{0x4a2230, 0x7c3c30, 0xb4623a, 0xdc9450, 0xf8cf8c}};
// clang-format on

double swing(const Body& body, double from = 0) {
  return std::sin((body.pose.beat + from) * 2 * std::numbers::pi);
}
// 0 while he stands, 1 when the wind comes from before him.
double wind(const Body& body) {
  return std::max(0.0, std::sin(body.pose.scarf * std::numbers::pi / 180));
}
Point streaming(double length, double angle) { return turned({0, length}, angle); }

// The hood burns from its brow to its neck.
void dress_in_blaze(Character& c) {
  c.tunic = kEmber;
  c.scarf = kFlame;
  c.tip = Character::none;
}
Figure burning_mane(const Body& body) {
  double lean = body.pose.view == View::side ? -1 - 3 * wind(body) : 0;
  Figure f;
  f.add(flame(on_hood(body, -0.8, -0.35), 3.4 + 0.5 * swing(body), lean - 2.4));
  f.add(flame(on_hood(body, 0.35, -0.85), 3.2 + 0.5 * swing(body, 0.35), lean));
  return f.add(flame(on_hood(body, -0.3, -0.8), 4.4 + 0.6 * swing(body, 0.7), lean - 1));
}

// Two winged seeds turn above him; the faster, the more they are a disc. Leaves are his coat.
void dress_as_seed(Character& c) {
  c.tunic = kFern;
  c.tip = Character::none;
}
Figure rotor(const Body& body) {
  constexpr double kWing = 7.4;
  Point hub = on_hood(body, 0, -1.42);
  double turn = body.pose.beat * 2 * std::numbers::pi;
  Figure f;
  f.limb(kWood, hub.x, hub.y, hub.x, hub.y + 3, 0.8);
  if (body.pose.prop > 0)
    f.ellipse(kCoin, hub.x, hub.y - 0.4, kWing, 1.6).tone(1).opacity(0.5).bare();
  for (double side : {-1.0, 1.0}) {
    Point tip = hub + Point{side * kWing * std::cos(turn), side * std::sin(turn) - 0.6};
    f.limb(kCoin, hub.x, hub.y, tip.x, tip.y, 0.6, 1.6);
  }
  return f;
}
Figure leaf_coat(const Body& body) {
  bool side = body.pose.view == View::side;
  Figure f;
  for (double spread : {-1.0, 1.0}) {
    Point from = body.hips + Point{side ? -1.4 : spread * 2, -1.6},
          tip = from + streaming(6, side ? 30 + body.pose.scarf * 0.5 + spread * 14 : -spread * 40);
    f.limb(kFern, from.x, from.y, tip.x, tip.y, 2, 0.5);
  }
  return f;
}

// A squirrel that sails on the skin between hands and feet.
void dress_as_squirrel(Character& c) {
  c.tunic = c.trousers = kFur;
  c.tip = Character::none;
}
Figure acorn_cap(const Body& body) {
  Point p = on_hood(body, -0.1, -0.82), r = body.build.skull;
  Figure f;
  f.limb(kWood, p.x, p.y - 2, p.x - 1.6, p.y - 5, 0.9);
  return f.ellipse(kWood, p.x, p.y, r.x * 1.16, r.y * 0.6);
}
// Between a hand and its foot, the wider the farther he reaches.
Figure skin(const Body& body, Point hand, Point foot) {
  constexpr double kFolded = 4.5, kOpen = 9;
  Point reach = hand - body.hips;
  double open = (std::hypot(reach.x, reach.y) - kFolded) / (kOpen - kFolded);
  if (open <= 0 || body.pose.fold > 2) return {};
  hand = body.neck + (hand - body.neck) * std::min(1.0, open);
  foot = body.hips + (foot - body.hips) * 0.7;
  Point hem = (hand + foot) * 0.3 + (body.neck + body.hips) * 0.2;
  return Figure().polygon(kSand, {body.neck, hand, hem, foot, body.hips}, 0.7).bulge(1.4);
}
// It rises behind him and curls over; wind lays it flat.
Figure tail(const Body& body) {
  constexpr int kThick = 5, kJoints = 9;
  constexpr double kStep = 2.1, kCurls = 0.9;
  bool side = body.pose.view == View::side;
  double blown = std::abs((side ? body.pose.scarf : 12) - 90) * 0.85 + 18,
         rise = std::min(90.0, blown + body.pose.fold * 12) + 5 * swing(body);
  std::vector<Point> joints = {body.hips + turned({side ? -1.4 : 0, 0}, body.pose.pitch)};
  for (int i = 1; i < kJoints; ++i) {
    double bend = i < kThick ? i / 3.0 : 1 - kCurls * (i - kThick + 1) / (kJoints - kThick);
    joints.push_back(joints.back() + turned({0, kStep}, 90 + rise * std::min(1.0, bend)));
  }
  std::vector<Point> root(joints.begin(), joints.begin() + kThick + 1),
      tip(joints.begin() + kThick, joints.end());
  Figure f;
  f.path(kFur, root, 1.3, 3.5).path(kFur, tip, 3.5, 1.9).soft();
  return f.path(kSand, {joints.end() - 2, joints.end()}, 2.4, 1.9).soft();
}
Figure tail_and_far_skin(const Body& body) {
  return tail(body).add(skin(body, body.far_hand, body.far_foot));
}
Figure near_skin(const Body& body) { return skin(body, body.near_hand, body.near_foot); }

// A crested penguin: gold feathers at the brow, flippers, a belly and feet to paddle with.
void dress_as_penguin(Character& c) {
  c.hood = c.tunic = c.trousers = kSlate;
  c.shoes = kCoin;
  c.tip = Character::none;
  c.girth = 1.45;
}
Figure stub_tail(const Body& body) {
  bool side = body.pose.view == View::side;
  Point from = body.hips + turned({side ? -2.0 : 0, 0}, body.pose.pitch),
        tip = from + turned({side ? -4.5 : 0, 2}, body.pose.pitch);
  return Figure().limb(kSlate, from.x, from.y, tip.x, tip.y, 2, 0.6);
}
Figure belly(const Body& body) {
  if (body.pose.view == View::back || body.pose.fold > 2) return {};
  Point out = turned({body.pose.view == View::side ? 2.0 : 0, 0}, body.pose.pitch),
        low = body.hips + out, high = body.neck + out * 0.7 + turned({0, 1}, body.pose.pitch);
  return Figure().limb(kFeather, low.x, low.y, high.x, high.y, 3.5, 2.9).soft();
}
Figure belly_and_brow(const Body& body) {
  bool side = body.pose.view == View::side;
  double stir = swing(body) * 0.5;
  Figure f = belly(body);
  for (double s : {-1.0, 1.0}) {
    if (side && s > 0) break;
    auto at = [&](double x, double y) { return on_hood(body, side ? x : -s * x, y); };
    for (double lift : {0.0, -0.5})
      f.curve(kCoin, at(0.1, -0.75), at(-0.7, -1.2 + lift), at(-1.3, -0.75 + lift) + Point{0, stir},
              0.9, 0.6);
  }
  if (body.pose.view == View::back) return f;
  Point beak = on_hood(body, side ? 0.75 : 0, -0.62);
  return f.limb(kCoin, beak.x, beak.y, beak.x + (side ? 2.8 : 0), beak.y + 0.8, 1.3, 0.6);
}
// It is short, flat and stands off.
Figure flipper(const Body& body, Point shoulder, Point hand) {
  constexpr double kLength = 7;
  Point way = hand - shoulder + turned({-1.5, 0}, body.pose.pitch);
  Point tip = shoulder + way * (kLength / std::max(1.0, std::hypot(way.x, way.y)));
  return Figure().limb(kSlate, shoulder.x, shoulder.y, tip.x, tip.y, 1.8, 0.8);
}

}  // namespace

const Outfit kBlaze{dress_in_blaze, nullptr, burning_mane};
const Outfit kRotor{dress_as_seed, leaf_coat, rotor};
const Outfit kSquirrel{dress_as_squirrel, tail_and_far_skin, acorn_cap, near_skin};
const Outfit kPenguin{dress_as_penguin, stub_tail, belly_and_brow, nullptr, flipper};

}  // namespace art

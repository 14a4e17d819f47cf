#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/hero/outfits.h"

// What the modern hero wears: all of it comes from the kitchen. Black on white, each form is still
// known: by its flames, its whisk, its knotted cloth or its plate.
namespace art {

// The big hero's, with less scarf, and rounder.
const Build kLight{18, 12, 6.2, {5.8, 5.4}, 3, 1.4, 1.3, 3.5, 1};
const Build kPlump{17.2, 11.4, 5.8, {5.8, 5.2}, 3.2, 1.4, 1.6, 4, 1};

namespace {

constexpr Material kFoam{{0x2c5c9c, 0x5c98d8, 0x94ccf4, 0xc8ecff, 0xffffff}};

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

// He whisks the air until it bears him; the faster, the more the wires are a blur. The ribbons of
// his apron fly behind him.
void dress_to_whisk(Character& c) {
  c.tunic = kWhite;
  c.trousers = kFern;
  c.tip = Character::none;
}
Figure whirling_whisk(const Body& body) {
  return whisk(on_hood(body, 0, -0.86), 9.4, body.pose.beat, body.pose.prop > 0);
}
Figure ribbons(const Body& body) {
  bool side = body.pose.view == View::side;
  Figure f;
  for (double spread : {-1.0, 1.0}) {
    Point from = body.hips + Point{side ? -1.4 : spread * 2, -1.6},
          tip = from + streaming(6, side ? 30 + body.pose.scarf * 0.5 + spread * 14 : -spread * 40);
    f.limb(kFern, from.x, from.y, tip.x, tip.y, 1.2, 1.7);
  }
  return f;
}

// He sails on a tea towel between hands and feet; a second one is knotted about his hood.
void dress_in_towels(Character& c) {
  c.tunic = c.trousers = kRoseCloth;
  c.tip = Character::none;
}
Figure kerchief(const Body& body) {
  Point p = on_hood(body, -0.05, -0.72), r = body.build.skull;
  Figure f;
  for (double side : {-1.0, 1.0})
    f.limb(kFeather, p.x + side * r.x * 0.9, p.y, p.x + side * r.x * 1.25, p.y + 0.4, 0.8, 1.1);
  f.ellipse(kFeather, p.x, p.y, r.x * 1.06, r.y * 0.5);
  return f.limb(kRoseCloth, p.x - r.x * 0.8, p.y + 0.6, p.x + r.x * 0.8, p.y + 0.6, 0.5).bare();
}
// Between a hand and its foot, the wider the farther he reaches.
Figure sail(const Body& body, Point hand, Point foot) {
  constexpr double kFolded = 4.5, kOpen = 9;
  Point reach = hand - body.hips;
  double open = (std::hypot(reach.x, reach.y) - kFolded) / (kOpen - kFolded);
  if (open <= 0 || body.pose.fold > 2) return {};
  hand = body.neck + (hand - body.neck) * std::min(1.0, open);
  foot = body.hips + (foot - body.hips) * 0.7;
  Point hem = (hand + foot) * 0.3 + (body.neck + body.hips) * 0.2;
  Figure f;
  f.polygon(kFeather, {body.neck, hand, hem, foot, body.hips}, 0.7).bulge(1.4);
  for (double in : {0.25, 0.55}) {  // its stripes
    Point middle = (body.neck + body.hips) * 0.5, from = hand + (middle - hand) * in,
          along = hem + (middle - hem) * in, to = foot + (middle - foot) * in;
    f.path(kRoseCloth, {from, along, to}, 0.45).bare().tone(0.6);
  }
  return f;
}
// Before he spreads it, it hangs behind him from neck and hips; wind lifts it.
Figure loose_end(const Body& body) {
  const bool side = body.pose.view == View::side;
  const double blown = side ? body.pose.scarf * 0.6 + 6 * swing(body) : 0;
  auto corner = [&](double x, double y) {
    return above_ground(body.neck + turned({side ? x : 0.6 * x, y}, body.pose.pitch + blown), 1);
  };
  const Point high = corner(-10, 6), hem = corner(-7.6, 8.6), low = corner(-6.4, 12.4);
  Figure f;
  f.polygon(kFeather, {body.neck, high, hem, low, corner(0, 9)}, 0.5).bulge(1.2);
  for (double down : {0.45, 0.75}) {  // its stripes
    auto at = [&](Point end) { return body.neck + (end - body.neck) * down; };
    f.path(kRoseCloth, {at(high), at(hem), at(low)}, 0.6).bare().tone(0.6);
  }
  return f;
}
Figure loose_end_and_far_sail(const Body& body) {
  return loose_end(body).add(sail(body, body.far_hand, body.far_foot));
}
Figure near_sail(const Body& body) { return sail(body, body.near_hand, body.near_foot); }

// Dressed to wash up: long gloves, a plate before his belly on which he slides, and foam.
void dress_to_wash_up(Character& c) {
  c.tunic = c.trousers = kApron;
  c.shoes = kFlipper;
  c.tip = Character::none;
  c.girth = 1.25;
}
Figure bow(const Body& body) {
  bool side = body.pose.view == View::side;
  Point from = body.hips + turned({side ? -2.4 : 0, -1}, body.pose.pitch);
  Figure f;
  for (double way : {-34.0, 34.0}) {
    Point tip = from + turned({side ? -3.4 : 3.4, 0}, body.pose.pitch + way);
    f.limb(kFeather, from.x, from.y, tip.x, tip.y, 0.6, 1.3);
  }
  return f;
}
Figure plate(const Body& body) {
  if (body.pose.view == View::back || body.pose.fold > 2) return {};
  if (body.pose.view == View::front) {
    Point at = (body.hips + body.neck) * 0.5 + Point{0, 0.6};
    return Figure()
        .circle(kFeather, at.x, at.y, 4)
        .circle(kBlueScale, at.x, at.y, 2.7)
        .circle(kFeather, at.x, at.y, 1.9);
  }
  Point out = turned({4, 0}, body.pose.pitch), along = turned({0, 1}, body.pose.pitch),
        middle = (body.hips + body.neck) * 0.5 + out, low = middle + along * 4.2,
        high = middle - along * 3.4;
  Figure f;
  f.limb(kFeather, low.x, low.y, high.x, high.y, 1.3);
  low = middle + along * 2 - out * 0.1, high = middle - along * 1.4 - out * 0.1;
  return f.limb(kBlueScale, low.x, low.y, high.x, high.y, 0.6).bare().tone(0.6);
}
Figure plate_and_foam(const Body& body) {
  Figure f = plate(body);
  double stir = swing(body) * 0.4;
  for (auto [x, y, size] :
       {std::array{-0.66, -0.74, 1.7}, {0.34, -0.96, 1.4}, {-0.18, -0.98, 2.0}}) {
    Point at = on_hood(body, x, y);
    f.circle(kCloud, at.x, at.y, size).soft();
  }
  for (auto [x, y, size] : {std::array{0.1, -1.62, 1.3}, {-0.5, -1.56, 0.8}}) {  // bubbles rise
    Point at = on_hood(body, x, y) + Point{0, stir};
    f.circle(kFoam, at.x, at.y, size);
  }
  return f;
}
Figure long_glove(const Body& body, Point shoulder, Point hand) {
  constexpr double kLength = 7;
  Point way = hand - shoulder + turned({-1.5, 0}, body.pose.pitch);
  Point tip = shoulder + way * (kLength / std::max(1.0, std::hypot(way.x, way.y))),
        cuff = shoulder + (tip - shoulder) * 0.45;
  return Figure()
      .limb(kApron, shoulder.x, shoulder.y, cuff.x, cuff.y, 1.3)
      .limb(kFlipper, cuff.x, cuff.y, tip.x, tip.y, 1.6, 1.3);
}

}  // namespace

// `turn` is how far it has turned, 0 to 1. One loop always stands broad, so that it keeps its
// shape.
Figure whisk(Point from, double height, double turn, bool blurred) {
  const double middle = from.y - height * 0.6, low = from.y - height * 0.2;
  Figure f;
  if (blurred)
    f.ellipse(kWhite, from.x, middle, height * 0.56, height * 0.42).tone(1).opacity(0.6).bare();
  for (double part : {1.0, 0.6 * std::cos(turn * 2 * std::numbers::pi)})
    for (double side : {-1.0, 1.0}) {
      const double wide = side * part * height * 0.46;
      f.path(kWhite,
             {{from.x, low},
              {from.x + wide * 0.8, middle + height * 0.1},
              {from.x + wide, middle - height * 0.14},
              {from.x + wide * 0.6, from.y - height * 0.94},
              {from.x, from.y - height}},
             0.5)
          .soft();
    }
  return f.limb(kWood, from.x, from.y, from.x, low, 1.1);
}

const Outfit kBlaze{dress_in_blaze, nullptr, burning_mane};
const Outfit kWhisk{dress_to_whisk, ribbons, whirling_whisk};
const Outfit kTowels{dress_in_towels, loose_end_and_far_sail, kerchief, near_sail};
const Outfit kDishes{dress_to_wash_up, bow, plate_and_foam, nullptr, long_glove};

}  // namespace art

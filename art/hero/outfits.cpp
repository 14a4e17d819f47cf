#include "art/hero/outfits.h"

#include <algorithm>
#include <cmath>

#include "art/hazards/thrown.h"

namespace art {

Point on_hood(const Body& body, double x, double y) {
  return body.head + Point{body.build.skull.x * x, body.build.skull.y * y};
}

Point above_ground(Point at, double radius) { return {at.x, std::min(at.y, kHeroGround - radius)}; }

Figure flame(Point at, double size, double lean) {
  Figure f;
  f.curve(kFlame, at, at + Point{lean * 0.2, -size * 0.6}, at + Point{lean, -size * 1.3},
          size * 0.55, size * 0.12);
  return f
      .curve(kFlame, at, at + Point{0, -size * 0.3}, at + Point{lean * 0.6, -size * 0.8},
             size * 0.28, size * 0.1)
      .tone(1)
      .bare();
}

// A folding fan, wide open: cloth on wooden sticks, with a jagged edge.
Figure fan(Point pin, double length, double degrees) {
  constexpr int kPleats = 4;
  constexpr double kOpen = 140, kCloth = 0.3;
  Figure f;
  auto at = [&](double pleat, double way) {
    const Point p = turned({0, -length * way}, degrees + (pleat / kPleats - 0.5) * kOpen);
    return above_ground(pin + p, 0.4);
  };
  for (int i = 0; i < kPleats; ++i)
    f.polygon(kFern,
              {at(i, kCloth), at(i, 0.78), at(i + 0.5, 1), at(i + 1, 0.78), at(i + 1, kCloth)}, 0.2)
        .tone(0.6)
        .soft();
  for (int stick = 0; stick < kPleats; ++stick) {
    const Point from = at(stick + 0.5, -0.1), to = at(stick + 0.5, 0.86);
    f.limb(kWood, from.x, from.y, to.x, to.y, 0.45).tone(0.85).soft();
  }
  return f;
}

// For drinking, and for breathing under water; it bends at its upper end.
Figure straw(Point from, Point to) {
  Figure f;
  const Point way = to - from;
  f.path(kWhite, {from, to, to + Point{1.6, -1}}, 0.8);
  for (double along : {0.2, 0.7})
    f.circle(kRedShell, from.x + way.x * along, from.y + way.y * along, 0.7).bare().tone(0.5);
  return f;
}

namespace {

void dress_in_flames(Character& c) {
  c.tunic = kEmber;
  c.scarf = kFlame;
}
Figure burning_crown(const Body& body) {
  double lean = -1.5 - body.pose.wave;
  Figure f;
  return f.add(flame(on_hood(body, -0.55, -0.75), 3, lean))
      .add(flame(on_hood(body, 0.1, -0.95), 3.6, lean));
}

void dress_as_juggler(Character& c) {
  c.tunic = kWhite;
  c.trousers = c.hood;
}
Figure bouncing_pompoms(const Body& body) {
  Figure f;
  f.add(juggling_ball(on_hood(body, -0.9, -0.9), 1.9, false));
  return f.add(juggling_ball(on_hood(body, 0.1, -1.25), 1.9, true));
}

constexpr Material kBeak{{0x7c2c10, 0xb84c14, 0xf07c20, 0xffae50, 0xffdca0}};

void dress_as_hen(Character& c) {
  c.tunic = kFeather;
  c.trousers = c.shoes = kBeak;
  c.tip = Character::none;
}
Figure hen_tail(const Body& body) {
  Figure f;
  for (double angle : {20.0, 50.0, 80.0}) {
    Point end = body.hips + turned({-5.5, 0}, angle + body.pose.wave * 4);
    f.limb(kFeather, body.hips.x - 1, body.hips.y - 1, end.x, end.y, 1, 1.3);
  }
  return f;
}
Figure hen_comb(const Body& body) {
  Figure f;
  for (double x : {-0.55, -0.05, 0.45}) {
    Point p = on_hood(body, x, -1.0);
    f.circle(kRedShell, p.x, p.y, 1.5);
  }
  return f;
}
Figure hen_wing(const Body& body) {
  Point from = body.neck + Point{-1, 2.4};
  Figure f;
  if (body.pose.view == View::side && body.pose.legs > 1)  // three toes on each foot
    for (Point foot : {body.far_foot, body.near_foot})
      for (double toe : {-0.6, 1.4}) f.dot(kBeak, 0, foot.x + toe, foot.y - 1);
  for (double spread : {-26.0, 0.0}) {
    Point end = from + turned({-6, 0}, body.pose.prop + spread);
    f.limb(kFeather, from.x, from.y, end.x, end.y, 1.7, 1.1);
  }
  return f;
}

// A fan at his back, which beats.
void dress_in_fans(Character& c) {
  c.tunic = kFern;
  c.tip = Character::none;
}
Figure beating_fan(const Body& body) {
  const bool side = body.pose.view == View::side;
  const bool inside = body.pose.legs == 0;  // a shoe: it looks out of that with him
  const Point pin = (inside ? body.neck : body.hips) - Point{side ? 1.6 : 0, 0.6};
  return fan(pin, 10.4, body.pose.prop + body.pose.wave * 5 - 70);
}

// A striped bathing suit.
void dress_to_swim(Character& c) {
  c.tunic = c.trousers = kWhite;
  c.shoes = kFlipper;
  c.tip = Character::none;
}
Figure bare_arm(const Body& body, Point shoulder, Point hand) {
  return Figure().limb(kSkin, shoulder.x, shoulder.y, hand.x, hand.y, body.build.limb * 0.9).soft();
}
Figure swimming_things(const Body& body) {
  Figure f;
  const Point spine = body.neck - body.hips;
  const double length = std::max(0.1, std::hypot(spine.x, spine.y));
  const Point out = Point{-spine.y, spine.x} * (body.build.trunk * body.character.girth / length);
  for (double along : {-0.05, 0.5}) {
    const Point at = body.hips + spine * along;
    f.limb(kBlueCloth, at.x - out.x, at.y - out.y, at.x + out.x, at.y + out.y, 0.8)
        .bare()
        .tone(0.25);
  }
  f.add(straw(on_hood(body, -1.15, 0.1), on_hood(body, -1.2, -1.3)));
  const Point back = on_hood(body, -0.95, 0);
  if (body.pose.view == View::back)
    return f.limb(kBlueScale, back.x, back.y, on_hood(body, 0.95, 0).x, back.y, 0.7).soft();
  const Point eyes = body.head + Point{body.pose.view == View::side ? 2.5 : 0, 0.5};
  f.limb(kBlueScale, back.x, eyes.y, eyes.x - 4, eyes.y, 0.6).tone(0.4).soft();
  return f.ring(kBlueScale, eyes.x, eyes.y, 4.5, 3.3, 1).tone(0.5).soft();
}
Figure flippers(const Body& body) {
  Figure f;
  if (body.pose.legs == 0) return f;
  for (Point foot : {body.far_foot, body.near_foot}) {
    const bool stands = foot.y > kHeroGround - 0.6;
    const Point way = stands ? Point{1, 0} : turned({-0.5, 0.87}, body.pose.pitch);
    const Point heel = foot - Point{0, 1}, toe = heel + way * 4.4;
    f.limb(kFlipper, heel.x, heel.y, toe.x, std::min(toe.y, kHeroGround - 1), 1, 1.5);
  }
  return f;
}

void dress_as_smith(Character& c) {
  c.tunic = kLeather;
  c.tip = Character::none;
}
Figure smith_shell(const Body& body) {
  bool side = body.pose.view == View::side;
  Point middle = above_ground((body.neck + body.hips) * 0.5 - Point{side ? 2.6 : 0, 0}, 5.6);
  Figure f;
  const Pose& pose = body.pose;
  if (side && pose.fold == 0 && pose.sink < 2 && pose.roll == 0)  // in his hand is what he throws
    f.add(mallet(0.9).turn(-24 - body.pose.pitch, 0, 0), body.far_hand.x + 2, body.far_hand.y);
  f.ellipse(kBone, middle.x, middle.y + 0.3, side ? 4.2 : 5.2, 5.2, body.pose.pitch);
  return f.ellipse(kIron, middle.x - 0.6, middle.y, side ? 3.6 : 4.6, 4.6, body.pose.pitch);
}
Figure smith_helmet(const Body& body) {
  Point p = on_hood(body, 0, -0.75), r = body.build.skull;
  Figure f;
  f.ellipse(kIron, p.x - 0.4, p.y, r.x * 0.98, r.y * 0.62);
  Point left = on_hood(body, -1.05, -0.55), right = on_hood(body, 1.1, -0.65);
  return f.limb(kIron, left.x, left.y, right.x, right.y, 0.8);
}

// He hangs below it as below a kite; prop is how far it is open.
Figure flying_cape(const Body& body) {
  double open = body.pose.prop;
  Point along = turned({0, 1}, body.pose.pitch), out = turned({-1, 0}, body.pose.pitch);
  auto at = [&](double down, double away) { return body.neck + along * down + out * away; };
  Point nose = at(-9 * open, 4 + 5 * open), end = at(17, 5 + 3 * open);
  Figure f;
  for (auto [from, to] : {std::pair{body.neck, nose}, {body.hips, end}})
    f.limb(kWood, from.x, from.y, to.x, to.y, 0.4);
  const Point high = at(4, 8 + 7 * open), low = at(4, 5 + 3.6 * open);
  f.polygon(kCape,
            {nose, at(-4 * open, 7 + 6 * open), high, at(12, 8 + 5 * open), end,
             at(10, 5 + 3 * open), low},
            0.7);
  f.bulge(2.4);
  return f.polygon(kFeather, {nose, at(-4 * open, 7 + 6 * open), high, low}, 0.5).bare().soft();
}

Figure pan_on_hood(const Body& body) {
  const Point at = on_hood(body, -0.05, -0.72);
  return pan(at, body.build.skull.x * 1.12, body.build.skull.y * 0.62);
}
Figure button_shield(const Body& body) {
  const Point at = body.near_hand + Point{2.4, -1.4};
  Figure f;
  f.ellipse(kRoseCloth, at.x, at.y, 3.4, 4.8).bulge(1.2);
  for (double x : {-1.0, 1.0})
    for (double y : {-1.4, 1.4}) f.dot(kDark, 0, std::round(at.x + x), std::round(at.y + y));
  return f;
}
// Needle and bow are behind him, so that they never hide his face.
Figure needle(const Body& body) {
  const Point hilt = body.far_hand + Point{1, 0};
  auto at = [&](double x, double y) { return hilt + turned({x, y}, -46); };
  const Point tip = at(9.8, 0), eye = at(0.4, 0), thread = above_ground(at(-3, 1.4), 1);
  Figure f;
  f.curve(kRedShell, eye, at(-2.4, -1.6), thread, 0.5);
  f.limb(kSteel, eye.x, eye.y, tip.x, tip.y, 1.2, 0.5).tone(0.5);
  const Point low = at(2.4, 2.4), high = at(2.4, -2.4);  // a hilt makes a sword of it
  f.limb(kGold, low.x, low.y, high.x, high.y, 0.8);
  return f.dot(kDark, 0, std::round(eye.x), std::round(eye.y));
}
Figure bow(const Body& body) {
  Point grip = body.neck + turned({8, 0}, body.pose.prop) + Point{0, 2};
  auto at = [&](double x, double y) { return grip + turned({x, y}, body.pose.prop); };
  Figure f;
  Point top = at(-2, -5), low = at(-2, 5), tail = at(-5, 0), tip = at(3.4, 0);
  f.limb(kWhite, top.x, top.y, tail.x, tail.y, 0.4).limb(kWhite, tail.x, tail.y, low.x, low.y, 0.4);
  f.curve(kWood, top, at(3, 0), low, 0.8);
  return f.limb(kBone, tail.x, tail.y, tip.x, tip.y, 0.6);
}

}  // namespace

Figure juggling_ball(Point middle, double radius, bool light) {
  return Figure().circle(light ? kCoin : kVioletCloth, middle.x, middle.y, radius);
}

Figure pan(Point middle, double wide, double high) {
  const auto [x, y] = middle;
  Figure f;
  f.limb(kWood, x - wide, y + high * 0.4, x - wide - 4, y - 0.6, 0.8, 1.1);
  f.polygon(kPan,
            {{x - wide, y + high},
             {x - wide * 0.84, y - high},
             {x + wide * 0.84, y - high},
             {x + wide, y + high}},
            0.6);
  return f.limb(kPan, x - wide, y + high, x + wide + 0.6, y + high, 0.7).tone(1);
}

const Character kKest{kPan, kRoseCloth, kBlueCloth, kBone, Character::none, 1, 0, kWhite};
const Outfit kKnight{nullptr, nullptr, pan_on_hood, nullptr};
const Outfit kKnightShield{nullptr, nullptr, pan_on_hood, button_shield};
const Outfit kKnightSword{nullptr, needle, pan_on_hood, nullptr};
const Outfit kKnightBow{nullptr, bow, pan_on_hood, nullptr};
const Outfit kFlames{dress_in_flames, nullptr, burning_crown, nullptr};
const Outfit kJuggler{dress_as_juggler, nullptr, bouncing_pompoms, nullptr};
const Outfit kHenDress{dress_as_hen, hen_tail, hen_comb, hen_wing};
const Outfit kFanDress{dress_in_fans, beating_fan, nullptr, nullptr};
const Outfit kSwimsuit{dress_to_swim, nullptr, swimming_things, flippers, bare_arm};
const Outfit kSmith{dress_as_smith, smith_shell, smith_helmet, nullptr};
const Outfit kFlyingCape{nullptr, flying_cape, nullptr, nullptr};

}  // namespace art

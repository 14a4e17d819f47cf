#include "art/hero/tailors.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace art {
namespace {

Point on_head(const Body& body, double x, double y) {
  return body.head + Point{body.build.skull.x * x, body.build.skull.y * y};
}
bool sideways(const Body& body) { return body.pose.view == View::side; }

// What tells one wanderer's hat from another's, where its tip is.
Figure badge(const Body& body, Point at) {
  const double size = body.build.skull.x;
  Figure f;
  switch (body.character.tip) {
    case Character::round:
      return f.circle(body.character.scarf, at.x, at.y, size * 0.32);
    case Character::curl:
      return f.curve(body.character.hood, at, at + Point{-size * 0.3, -size * 0.5},
                     at + Point{-size * 0.9, -size * 0.1}, size * 0.24, size * 0.16);
    case Character::petals:
      for (double side : {-1.0, 0.0, 1.0})
        f.circle(body.character.scarf, at.x + side * size * 0.36,
                 at.y + std::abs(side) * size * 0.2, size * 0.24);
      return f;
    case Character::bent:
    case Character::none:
      break;
  }
  return f;
}

// The hood's tip bends back and sways.
Figure hood_tip(const Body& body) {
  const Material& cloth = body.character.hood;
  const Point r = body.build.skull;
  const double sway = body.pose.wave * 0.5 - (body.pose.scarf - 12) * 0.03 * body.build.reach;
  auto at = [&](double x, double y) { return on_head(body, x, y); };
  Figure f;
  switch (body.character.tip) {
    case Character::none:
      break;
    case Character::bent:
      return f.curve(cloth, at(-0.3, -0.6), at(-0.9, -1.5), at(-1.6, -0.7) + Point{0, sway},
                     r.x * 0.42, r.x * 0.2);
    case Character::round:
      return f.circle(body.character.scarf, at(-0.3, -1.05).x, at(-0.3, -1.05).y, r.x * 0.36);
    case Character::curl:
      return f.curve(cloth, at(-0.2, -0.7), at(-0.2, -1.6), at(-1.05, -1.25) + Point{0, sway},
                     r.x * 0.38, r.x * 0.2);
    case Character::petals:
      for (Point p : {at(-0.75, -0.68), at(-0.05, -0.9), at(0.6, -0.68)})
        f.circle(cloth, p.x, p.y, r.x * 0.32);
  }
  return f;
}

// Folded from a sheet: a peak with a crease, and a band turned up around it.
Figure paper_hat(const Body& body) {
  auto at = [&](double x, double y) { return on_head(body, x, y); };
  const Point r = body.build.skull, middle = body.head;
  const bool back = body.pose.view == View::back;
  const Material& paper = body.character.hood;
  Figure f = badge(body, at(0, -1.6));
  f.ellipse(back ? paper : kSkin, middle.x, middle.y, r.x, r.y).tone(0.75);
  f.polygon(paper, {at(-1.15, -0.6), at(-0.1, -1.75), at(1.15, -0.6)}, 0.3).tone(0.5);
  f.polygon(paper, {at(-0.1, -1.65), at(1.05, -0.6), at(0.2, -0.6)}).tone(0.3).soft();
  return f
      .polygon(paper, {at(-1.4, -0.95), at(0, -0.7), at(1.4, -0.95), at(1.0, -0.2), at(-1.0, -0.2)},
               0.2)
      .tone(0.72)
      .soft();
}

// A cone that stands straight up, and narrow shoulders below it.
Figure pointed_hood(const Body& body) {
  auto at = [&](double x, double y) { return on_head(body, x, y); };
  const Point r = body.build.skull, middle = body.head;
  Figure f = badge(body, at(-0.3, -1.9));
  f.polygon(body.character.hood,
            {at(-1.1, 0.95), at(-0.95, -0.3), at(-0.35, -1.95), at(0.9, -0.35), at(0.95, 0.95)},
            0.5);
  if (body.pose.view == View::back) return f;
  return f.ellipse(kSkin, middle.x + (sideways(body) ? 1.2 : 0), middle.y + 0.6, r.x - 1.3, r.y - 1)
      .tone(0.75);
}

// A knitted cap with a rolled brim; its tassel hangs behind.
Figure knitted_cap(const Body& body) {
  auto at = [&](double x, double y) { return on_head(body, x, y); };
  const Point r = body.build.skull, middle = body.head;
  const double sway = body.pose.wave * 0.6;
  const bool back = body.pose.view == View::back;
  const Material& yarn = body.character.hood;
  Figure f = badge(body, at(0, -1.25));
  f.ellipse(back ? yarn : kSkin, middle.x, middle.y, r.x, r.y).tone(0.75);
  const Point end = at(-1.6, 0.3) + Point{0, sway};
  f.curve(yarn, at(-0.3, -0.95), at(-1.5, -1.2), end, r.x * 0.24, r.x * 0.14);
  f.polygon(yarn,
            {at(-0.95, -0.25), at(-0.85, -0.85), at(0, -1.2), at(0.85, -0.85), at(0.95, -0.25)},
            0.6)
      .soft();
  const Point left = at(-0.95, -0.3), right = at(0.95, -0.3);
  f.limb(yarn, left.x, left.y, right.x, right.y, r.y * 0.2).tone(0.85).soft();
  return f.circle(body.character.scarf, end.x, end.y, r.x * 0.32);
}

Figure tunic(const Body& body, Point hem, Point collar, double wide) {
  return Figure().limb(body.character.tunic, hem.x, hem.y, collar.x, collar.y, wide, wide * 0.85);
}

// From the collar down, `flare` times as wide below; `lower` px longer than a tunic.
std::vector<Point> bell(Point hem, Point collar, double wide, double flare, double lower) {
  const Point way = hem - collar;
  const double length = std::max(0.1, std::hypot(way.x, way.y));
  const Point down = way * (1 / length), out = {-down.y, down.x};
  const Point end = hem + down * lower;
  std::vector<Point> edge = {collar + out * (wide * 0.7), end + out * (wide * flare),
                             end - out * (wide * flare), collar - out * (wide * 0.7)};
  for (Point& p : edge) p.y = std::min(p.y, kHeroGround - 1);
  return edge;
}

Figure paper_dress(const Body& body, Point hem, Point collar, double wide) {
  return Figure().polygon(body.character.tunic, bell(hem, collar, wide, 1.25, wide * 0.5), 0.3);
}

Figure long_coat(const Body& body, Point hem, Point collar, double wide) {
  const double down = body.pose.legs > 1 ? body.build.hips * 0.55 : wide * 0.4;
  return Figure().polygon(body.character.tunic, bell(hem, collar, wide, 1.5, down), 0.5);
}

// With a stripe along its hem.
Figure poncho(const Body& body, Point hem, Point collar, double wide) {
  const std::vector<Point> edge = bell(hem, collar, wide, 1.75, body.build.hips * 0.4);
  auto between = [&](std::size_t from, std::size_t to) {
    return edge[from] + (edge[to] - edge[from]) * 0.68;
  };
  const Point left = between(0, 1), right = between(3, 2);
  return Figure()
      .polygon(body.character.tunic, edge, 0.8)
      .limb(body.character.scarf, left.x, left.y, right.x, right.y, body.build.limb * 0.45)
      .tone(0.6)
      .bare();
}

// clang-format off
//  head  neck  hips  skull        trunk supple lean scarf end  folds tassels covered
constexpr std::array<Tailor, kStyles> kTailors = {{
  {0.86, 0.86, 0.74, {1.12, 0.98}, 1,    0.4,  -4,  0.9,  0.9, 1,   false,  false, paper_hat,    paper_dress},
  {0.85, 1,    0.9,  {0.92, 0.9}, 1.05, 0.7,   5,  0.85, 1.25, 0,   false,  false, pointed_hood, long_coat},
  {0.96, 0.98, 0.85, {1, 0.94},    1.1,  0.6,   0,  0.7,  1,   0,   true,   true,  knitted_cap,  poncho},
  {1,    1,    1,    {1, 1},       1,    1,     0,  1,    1,   0,   false,  false, hooded,       tunic},
}};
// clang-format on

}  // namespace

const Tailor& tailor_of(Style style) { return kTailors[style]; }

Build built(const Build& build, const Tailor& tailor) {
  Build own = build;
  own.head *= tailor.head;
  own.neck *= tailor.neck;
  own.hips *= tailor.hips;
  own.skull = {build.skull.x * tailor.skull.x, build.skull.y * tailor.skull.y};
  own.trunk *= tailor.trunk;
  own.scarf *= tailor.scarf;
  return own;
}

Figure hooded(const Body& body) {
  const Point r = body.build.skull, middle = body.head;
  Figure f = hood_tip(body);
  f.ellipse(body.character.hood, middle.x, middle.y, r.x, r.y).soft();
  if (body.pose.view == View::back) return f;
  return f
      .ellipse(kSkin, middle.x + (sideways(body) ? 1.5 : 0), middle.y + 0.8, r.x - 1.4, r.y - 1.4)
      .tone(0.75);
}

}  // namespace art

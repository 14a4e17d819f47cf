#include <algorithm>
#include <cmath>
#include <optional>

#include "core/words/rooms.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

// How tall he is, and which low passages he gets into. Whatever makes him taller (he gets up, he
// grows) ends here, where it is seen whether there is room.
namespace {

constexpr double kHighestBump = 16;  // of a block, which comes back
constexpr double kReach = 4;         // px, from the middle of a shaft to its wall
constexpr double kNext = 1;          // to what ends a passage
constexpr double kTight = 8;         // px: a passage that hardly fits him leaves him fewer

Sprite crouching_mask() {
  if (global.drovi == ANTEATER) return spr<"spr_bigmask">;
  if (is_small()) return spr<"spr_smallduckmask">;
  if (global.powerup != GIANT) return spr<"spr_smallmask">;
  return exists<Tobbelshoe>() ? spr<"spr_megamask"> : spr<"spr_mega_mask_duck">;
}

// But for his lowest rows, which floors may cut into.
Box body_at(Sprite shape, double x, double y, double feet = kFeet) {
  Box body = shape.box().moved(x - shape.xorigin(), y - shape.yorigin());
  body.bottom -= feet;
  return body;
}

// A gate that he is half way through is no ceiling, nor is the top of a block that he stands in.
bool is_free(const Pelto& hero, const Box& area) {
  constexpr bool kAsleep = true;  // as all is while he changes his form
  Box around = {area.left, area.top - kHighestBump, area.right, area.bottom};
  std::vector<Instance*> walls;
  for (KindId wall : families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom>)
    world.touching_all(wall, around, &hero, walls, kAsleep);
  if (hero.holding != Pelto::CARRYING)  // whose body may be what he carries
    world.touching_all(kind<Solidphy>, around, &hero, walls, kAsleep);
  return std::ranges::none_of(walls, [&](const Instance* wall) {
    const bool passes = wall->is<Onewaygate_bottom>() || wall->is<Solidphy>();
    if (passes && wall->box().touches(hero.box())) return false;
    double bump = wall->is<Blockparent>() ? wall->ystart - wall->y : 0;
    return wall->box().moved(0, bump).touches(area);
  });
}

bool has_room(const Pelto& hero, Sprite shape, double across, double up = 0) {
  return is_free(hero, body_at(shape, hero.x + across, hero.y - up));
}

// Next to a wall one who grows wider is moved aside.
bool take(Pelto& hero, Sprite shape) {
  const Box now = hero.box(), then = body_at(shape, nearest(hero.x), nearest(hero.y));
  const double wider = now.left - then.left;
  const bool grows = then.top < now.top || wider > 0;
  for (double aside : {0.0, wider, -wider})
    if (!grows || is_free(hero, then.moved(aside, 0))) {
      hero.x += aside;
      hero.mask = shape;
      return true;
    }
  return false;
}

}  // namespace

Sprite standing_mask() {
  if (global.drovi == ANTEATER) return spr<"spr_bigmask">;
  if (is_small() || global.powerup == BALLOON) return spr<"spr_smallmask">;
  return global.powerup == GIANT ? spr<"spr_megamask"> : spr<"spr_bigmask">;
}

bool hero_fits(double x, double y, const Instance* out_of) {
  constexpr bool kAsleep = true;  // it may be far away
  const Box body = body_at(crouching_mask(), x, y);
  std::vector<Instance*> walls;
  for (KindId wall : kSolidWalls) world.touching_all(wall, body, out_of, walls, kAsleep);
  return walls.empty();
}

bool can_stand(const Hero& hero, double higher) {
  return has_room(static_cast<const Pelto&>(hero), standing_mask(), 0, higher);
}

void take_shape(Pelto& hero) {
  // On a vine, and as a frog or a penguin in water, he makes himself low without crouching.
  const bool dives = global.powerup == FROG || global.powerup == PENGUIN;
  const bool bends = hero.state == Pelto::CLIMBING || (hero.isswim && dives);
  if (bends) hero.isduck = false;
  if (hero.isduck || !take(hero, standing_mask())) {
    hero.isduck = !bends;
    take(hero, crouching_mask());
  }
  hero.isduckhold = hero.isduck && hero.holding == Pelto::CARRYING && global.apariencia == PELK;
}

// --- Low passages ----------------------------------------------------------------------------

namespace {

// 1 or -1 where he goes by his keys.
int way_pressed(const Pelto& hero) {
  const bool obeys = hero.canjump && hero.disablecontrols == Pelto::ENABLED;
  return obeys && hero.inclown == Pelto::ON_FOOT ? direction_held() : 0;
}

double creeping(double hspeed, int way) { return way * std::max(hspeed * way, kCreep); }

// Whether a passage opens there that hardly fits him: higher or lower there is a wall. Where it
// leaves him room to stand he needs no help, nor where he lands before it.
bool is_mouth(const Pelto& hero, Sprite shape, int way, double up) {
  constexpr double kSoles = 1;
  const auto body = [&](double ahead, double higher) {
    return body_at(shape, hero.x + way * ahead, hero.y - higher, kSoles);
  };
  const auto fits = [&](double ahead, double higher) { return is_free(hero, body(ahead, higher)); };
  const auto has_floor = [&] {
    if (!fits(kReach, up - kTight)) return true;
    const Box there = body(kReach, up);
    const Box below{there.left, there.bottom + 1, there.right, there.bottom + kTight};
    const Instance* top = hero.isswim ? find(hero, kind<Solidtop>, below) : nullptr;
    return top != nullptr && top->top() > there.bottom;  // it holds only from above
  };
  return fits(kReach, up) && !fits(kReach, up + kTight) && has_floor() &&
         (fits(-kCorner, up - kTight) || (hero.isswim && fits(-kCorner, up + kTight))) &&
         !find(hero, gate_against(way), body(kReach, up));
}

// How much higher he is to be: he may have passed it in this frame, and under a ceiling only his
// head comes up to it, and his legs follow.
std::optional<double> find_mouth(const Pelto& hero, Sprite shape, int way) {
  const double legs = body_at(shape, 0, 0).top - body_at(hero.mask, 0, 0).top;
  const double highest = std::max({0.0, std::ceil(hero.vspeed), can_stand(hero, legs) ? 0 : legs});
  for (double up = std::min(0.0, std::floor(hero.vspeed)); up <= highest; ++up)
    if (is_mouth(hero, shape, way, up)) return up;
  return {};
}

}  // namespace

void slip_in(Pelto& hero) {
  const int way = way_pressed(hero);
  const bool falls = hero.state >= Pelto::AIRBORNE && !less(hero.vspeed, 0);
  const bool thrown_off = less(hero.hspeed * way, 0);  // as by a trampoline in there
  if (way == 0 || thrown_off || !(falls || hero.isswim)) return;
  const Box near = column_beside(hero.box(), way).grown(kCell);
  if (!touching_any(hero, kSolidWalls, near)) return;  // as in most jumps
  for (Sprite shape : {hero.mask.get(), crouching_mask()}) {
    const std::optional<double> up = find_mouth(hero, shape, way);
    if (!up) continue;
    hero.y -= *up;
    take(hero, shape);
    hero.hspeed = creeping(hero.hspeed, way);
    if (!is_mouth(hero, shape, way, -hero.vspeed)) hero.vspeed = 0;
    return;
  }
}

int low_way(const Pelto& hero) {
  const int way = way_pressed(hero);
  const bool stands = can_stand(hero);
  const double ahead = way * (stands ? kReach : kNext);
  if (way == 0 || (stands && has_room(hero, standing_mask(), ahead))) return 0;
  // Who has grown into a giant in there is still as low as he was.
  return has_room(hero, crouching_mask(), ahead) || has_room(hero, hero.mask, ahead) ? way : 0;
}

double crouching_speed(const Pelto& hero, double friction) {
  const double slides = approach(hero.hspeed, 0, friction);
  const int way = low_way(hero);
  return way != 0 ? creeping(slides, way) : slides;
}

#include <algorithm>
#include <cmath>
#include <optional>

#include "core/words/rooms.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

// How tall he is. Whatever makes him taller (he gets up, he grows) ends here, where it is seen
// whether there is room.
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

// `now` is his body before: a gate that he is half way through is no ceiling, nor is the top of a
// block that he stands in.
bool is_free(const Pelto& hero, const Box& now, const Box& area) {
  constexpr bool kAsleep = true;  // as all is while he changes his form
  Box around = {area.left, area.top - kHighestBump, area.right, area.bottom};
  std::vector<Instance*> walls;
  for (KindId wall : families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom>)
    world.touching_all(wall, around, &hero, walls, kAsleep);
  if (hero.holding != Pelto::CARRYING)  // whose body may be what he carries
    world.touching_all(kind<Solidphy>, around, &hero, walls, kAsleep);
  return std::ranges::none_of(walls, [&](const Instance* wall) {
    const bool passes = wall->is<Onewaygate_bottom>() || wall->is<Solidphy>();
    if (passes && wall->box().touches(now)) return false;
    double bump = wall->is<Blockparent>() ? wall->ystart - wall->y : 0;
    return wall->box().moved(0, bump).touches(area);
  });
}

// Next to a wall one who grows wider is moved aside.
bool take(Pelto& hero, Sprite shape) {
  if (hero.mask == shape) return true;
  Sprite before = hero.mask;
  Box old = hero.box();
  hero.mask = shape;
  Box grown = hero.box();
  if (grown.top >= old.top && grown.left >= old.left) return true;
  grown.bottom -= kFeet;
  double wider = old.left - grown.left;
  for (double aside : {0.0, wider, -wider})
    if (is_free(hero, old, grown.moved(aside, 0))) {
      hero.x += aside;
      return true;
    }
  hero.mask = before;
  return false;
}

// If he were that far from where he is.
Box body_there(const Pelto& hero, Sprite shape, double across, double up) {
  return shape.box().moved(hero.x + across - shape.xorigin(), hero.y - up - shape.yorigin());
}

bool has_room(const Pelto& hero, Sprite shape, double across, double up = 0) {
  Box body = body_there(hero, shape, across, up);
  body.bottom -= kFeet;
  return is_free(hero, hero.box(), body);
}

// Whether a passage opens there that hardly fits him: higher or lower there is a wall. Where it
// leaves him room to stand he needs no help, nor where he lands before it.
bool is_mouth(const Pelto& hero, Sprite shape, int way, double up) {
  const auto fits = [&](double ahead, double higher) {
    constexpr double kAllButOne = kFeet - 1;  // row of him; walls cut into no more
    return has_room(hero, shape, way * ahead, higher) &&
           has_room(hero, shape, way * ahead, higher - kAllButOne);
  };
  return fits(kReach, up) && !fits(kReach, up + kTight) && !fits(kReach, up - kTight) &&
         (fits(-kCorner, up - kTight) || (hero.isswim && fits(-kCorner, up + kTight))) &&
         !find(hero, gate_against(way), body_there(hero, shape, way * kReach, up));
}

// How much higher he is to be; he may have passed it in this frame. Under a ceiling only his head
// comes up to it, and his legs follow.
std::optional<double> find_mouth(const Pelto& hero, Sprite shape, int way) {
  const Sprite now = hero.mask;
  const double legs = shape.box().top - now.box().top;
  const double passed = std::ceil(std::abs(hero.vspeed)), back = sign(hero.vspeed);
  for (double up = 0; up <= passed; ++up)
    if (is_mouth(hero, shape, way, up * back)) return up * back;
  if (can_stand(hero, legs)) return {};
  for (double up = 1; up <= legs; ++up)
    if (is_mouth(hero, shape, way, up)) return up;
  return {};
}

}  // namespace

void slip_in(Pelto& hero) {
  const int way = direction_held();
  const bool falls = hero.state >= Pelto::AIRBORNE && !less(hero.vspeed, 0);
  const bool thrown_off = less(hero.hspeed * way, 0);  // as by a trampoline in there
  if (way == 0 || thrown_off || !(falls || hero.isswim) || hero.inclown != Pelto::ON_FOOT ||
      hero.disablecontrols != Pelto::ENABLED)
    return;
  const Box near = column_beside(hero.box(), way).grown(kCell);
  if (!touching_any(hero, kSolidWalls, near)) return;  // as in most jumps
  for (Sprite shape : {hero.mask.get(), crouching_mask()}) {
    const std::optional<double> up = find_mouth(hero, shape, way);
    if (!up) continue;
    hero.y -= *up;
    take(hero, shape);
    if (less(hero.hspeed * way, kCreep)) hero.hspeed = kCreep * way;
    if (!is_mouth(hero, shape, way, -hero.vspeed)) hero.vspeed = 0;
    return;
  }
}

int low_way(const Pelto& hero) {
  const int way = hero.canjump && hero.disablecontrols == Pelto::ENABLED ? direction_held() : 0;
  const auto stands = [&](double ahead) { return has_room(hero, standing_mask(), ahead); };
  if (way == 0 || (stands(0) && stands(way * kReach))) return 0;
  const double reach = stands(0) ? kReach : kNext;
  // Who has grown into a giant in there is still as low as he was.
  const auto fits = [&](Sprite shape) { return has_room(hero, shape, way * reach); };
  return fits(crouching_mask()) || fits(hero.mask) ? way : 0;
}

Sprite standing_mask() {
  if (global.drovi == ANTEATER) return spr<"spr_bigmask">;
  if (is_small() || global.powerup == BALLOON) return spr<"spr_smallmask">;
  return global.powerup == GIANT ? spr<"spr_megamask"> : spr<"spr_bigmask">;
}

bool hero_fits(double x, double y, const Instance* out_of) {
  constexpr bool kAsleep = true;  // it may be far away
  const Sprite shape = crouching_mask();
  Box body = shape.box().moved(x - shape.xorigin(), y - shape.yorigin());
  body.bottom -= kFeet;
  std::vector<Instance*> walls;
  for (KindId wall : kSolidWalls) world.touching_all(wall, body, out_of, walls, kAsleep);
  return walls.empty();
}

double crouching_speed(const Pelto& hero, double friction) {
  const int way = low_way(hero);
  return way != 0 && less(hero.hspeed * way, kCreep) ? way * kCreep
                                                     : approach(hero.hspeed, 0, friction);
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

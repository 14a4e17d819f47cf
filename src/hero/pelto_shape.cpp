#include <algorithm>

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

// As if he were that far from where he is.
bool has_room(const Pelto& hero, Sprite shape, double across, double up = 0) {
  Box body = shape.box().moved(hero.x + across - shape.xorigin(), hero.y - up - shape.yorigin());
  body.bottom -= kFeet;
  return is_free(hero, hero.box(), body);
}

// Where he presses on, but could not stand, or can't yet.
int hindered_way(const Pelto& hero) {
  const int way = hero.canjump && hero.disablecontrols == Pelto::ENABLED ? direction_held() : 0;
  const auto stands = [&hero](double ahead) { return has_room(hero, standing_mask(), ahead); };
  return way == 0 || (stands(0) && stands(way * kReach)) ? 0 : way;
}

// Under a ceiling only his head comes up to a low passage: the legs follow it.
void draw_up_legs(Pelto& hero) {
  const double legs = crouching_mask().box().top - standing_mask().box().top;
  const int way = hindered_way(hero);
  const bool upright = hero.mask == standing_mask();
  if (upright && way != 0 && low_way(hero) == 0 && !can_stand(hero, legs) &&
      has_room(hero, crouching_mask(), way * kReach, legs))
    hero.y -= legs;
}

}  // namespace

int low_way(const Pelto& hero) {
  const int way = hindered_way(hero);
  const double reach = has_room(hero, standing_mask(), 0) ? kReach : kNext;
  // Who has grown into a giant in there is still as low as he was.
  const auto fits = [&](Sprite shape) { return has_room(hero, shape, way * reach); };
  return way != 0 && (fits(crouching_mask()) || fits(hero.mask)) ? way : 0;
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
  if (hero.isswim && !bends && hero.state == Pelto::AIRBORNE) draw_up_legs(hero);
  const bool slips_in = bends ? hindered_way(hero) != 0 : hero.isswim && low_way(hero) != 0;
  if (hero.isduck || slips_in || !take(hero, standing_mask())) {
    hero.isduck = !bends;
    take(hero, crouching_mask());
  }
  hero.isduckhold = hero.isduck && hero.holding == Pelto::CARRYING && global.apariencia == PELK;
}

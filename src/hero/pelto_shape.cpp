#include <algorithm>

#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"

// How tall he is. Whatever makes him taller (he gets up, he grows) ends here, where it is seen
// whether there is room.
namespace {

constexpr double kHighestBump = 16;  // of a block, which comes back

Sprite crouching_mask() {
  if (global.drovi == ANTEATER) return spr<"spr_bigmask">;
  if (is_small()) return spr<"spr_smallduckmask">;
  if (global.powerup != GIANT) return spr<"spr_smallmask">;
  return exists<Tobbelshoe>() ? spr<"spr_megamask"> : spr<"spr_mega_mask_duck">;
}

// But for his lowest rows, which floors may cut into.
Box body_at(Sprite shape, double x, double y) {
  Box body = shape.box().moved(x - shape.xorigin(), y - shape.yorigin());
  body.bottom -= kFeet;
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

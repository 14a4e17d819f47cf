#include "enemies/walkers/saddle.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/solids.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {
constexpr double kHalfCell = 8;
}

void Saddle::put_on(Enemyparent& owner) const {
  auto& top = make<Solidtop>(owner.x - kHalfCell * cells, owner.y - above);
  top.mask = spr<"spr_cell_mask">;
  top.xscale = cells;
  top.carrier = owner;
  owner.mytopid = top;
}

bool Saddle::carry(Enemyparent& owner, Hero& hero) const {
  Solidtop* top = owner.mytopid.get();
  top->x = owner.x - kHalfCell * cells;
  top->y = owner.y - above;
  const Box body = hero.box(), feet{body.left, body.bottom - 1, body.right, body.bottom + 1};
  std::vector<Instance*> floors;
  for (KindId family : kFloors) world.touching_all(family, feet, &hero, floors);
  if (std::ranges::any_of(floors, [top](Instance* floor) { return floor != top; })) return false;
  const Box band{owner.left(), owner.top() - reach_up, owner.right(), owner.top() + reach};
  if (!body.touches(band) || !less(hero.y, owner.y - lowest) || hero.state >= Hero::AIRBORNE)
    return true;
  hero.y = std::ceil(owner.top() - Hero::kHeight + owner.vspeed);
  go_along(hero, owner);
  return true;
}

#include "core/parents/standable.h"

#include <algorithm>
#include <cmath>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/roles.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kHighest = -20, kAside = -10000;
constexpr double kDiveDepth = 16, kSunk = 12;
constexpr double kFriction = 0.145, kWaterFriction = 0.245;
constexpr double kAbove = 6;            // rows over its top in which things come down on it
constexpr double kBeside = 6;           // px in which the hero takes it
constexpr double kShoulder = 5;         // what rams it lower than that under its top strikes it
constexpr double kTopRows = 11.0 / 16;  // of its cell: the rest is left free, or it would be a
                                        // floor to itself

}  // namespace

// --- Its top ---------------------------------------------------------------------------------

void Standable::removed() {
  drop_top();
  Holdparent::removed();
}

void Standable::put_top(KindId floor, double tread) {
  tread_ = tread;
  Instance& top = *world.make(floor, x, y + tread);
  top.mask = spr<"spr_cell_mask">;
  top.yscale = kTopRows;
  top.carrier = *this;
  mytop = top;
}

void Standable::drop_top() {
  remove(mytop);
  mytop = {};
}

void Standable::hide_top() {
  if (mytop) mytop->y = kAside;
}

void Standable::begin_step() {
  if (!mytop) return;
  mytop->x = x;
  mytop->y = y + tread_;
}

// --- Free ------------------------------------------------------------------------------------

void Standable::step() {
  if (vspeed < 0) y = std::max<double>(y, kHighest);
  if (held) return drop_top();
  meet_others();
  if (gone()) return;
  auto* hero = first<Hero>();
  if (hero && can_be_taken_now() && is_beside(*hero) && canhold()) {
    drop_top();
    return be_taken(*hero);
  }
  swimming = is_swum(y, kDiveDepth);
  hide_top();
  move_freely();
  if (!gone()) meet_liquid();
  begin_step();
}

void Standable::move_freely() {
  const bool played = exists<Pelto>();
  if (played && inwall) {
    gravity = gravity / 2;
    vspeed = std::min<double>(vspeed, 1);
    hspeed = 0;
    return leave_wall();
  }
  collide_walls();
  if (!gone()) apply_vertical_physics();
  if (played && !gone() && stands())
    hspeed = approach(hspeed, 0, swimming ? kWaterFriction : kFriction);
}

void Standable::meet_liquid() {
  if (deadly_liquid() && !modo_lava &&
      !above_surface(y + 8, global.bg_level == "castle" ? kSunk : 0) && liquid()) {
    splash(x + 8);
    modo_lava = true;
  } else if (more(y, world.room_height)) {
    return leave_level();
  }
  go_with_tide(*this, modo_lava, swimming);
}

bool Standable::stops_at(Families walls) {
  if (!runs_into(*this, walls)) return false;
  hspeed = 0;
  leave_walls(*this, Squeezed::yields);
  return true;
}

Standable::Hit Standable::fall_or_land() {
  constexpr Fall kAir{0.2, 4}, kWater{0.02, 1}, kLava{0.02, 0.03};
  const bool fell = vspeed > 0, rose = vspeed < 0;
  fall(modo_lava ? kLava : swimming ? kWater : kAir);
  if (modo_lava && !stands()) hspeed = 0;
  if (!fell || !stands()) return rose && vspeed == 0 ? CEILING : NOTHING;
  stand_level();
  return FLOOR;
}

// --- Others ----------------------------------------------------------------------------------

Box Standable::above() const {
  const Box mine = box();
  return {mine.left, mine.top - kAbove, mine.right, mine.top};
}

bool Standable::is_beside(const Hero& hero) const {
  const Box mine = box();
  const double edge = hero.direct > 0 ? mine.left - kBeside : mine.right;
  return hero.box().touches({edge, mine.top + 4, edge + kBeside, mine.bottom - 4});
}

Hero* Standable::rider() const {
  auto* hero = first<Hero>();
  Box around = above();
  around.bottom += kAbove;
  const bool rides = hero && !inmune && vspeed > 0 && gravity != 0 &&
                     hero->state < Hero::AIRBORNE && bears(*hero, around, mytop.get());
  return rides ? hero : nullptr;
}

void Standable::carry_down(Hero& hero) {
  hero.x += hspeed;
  hero.y = std::ceil(top() - 31 + vspeed);
  hero.gravity = hero.vspeed = 0;
  hero.reset_landing();
}

bool Standable::meets_icicle() {
  Instance* icicle = world.touching(::kind<Icicle>, above(), Exactly::box, this);
  if (icicle == nullptr || icicle->vspeed <= 0) return false;
  if (auto* brittle = dynamic_cast<Brittle*>(icicle)) brittle->break_apart();
  return true;
}

Physicsparent* Standable::rammer() const {
  const Box mine = box();
  Instance* shell = world.touching(::kind<Shell_held>,
                                   {mine.left - 1, mine.top + 2, mine.right + 1, mine.bottom - 2},
                                   Exactly::box, this);
  return shell && more(shell->bottom(), mine.top + kShoulder) ? as<Physicsparent>(shell) : nullptr;
}

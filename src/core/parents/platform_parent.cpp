#include "core/parents/platform_parent.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "core/parents/physicsparent.h"
#include "core/parents/surroundings.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kAbove = 5, kBelow = 3;  // px of its top that his feet are in
constexpr double kFeet = 27;              // below his place: he stands, and does not hang beside it
constexpr double kSunk = 31;              // his place above what moves; 32 above what is still

constexpr double kShake = 2;
constexpr int kShakeFrames = 4;

// Who stands still on a thing, or on its top, that was at `before`.
std::vector<Instance*> riders_of(const Instance& thing, double before) {
  constexpr double kSunkIn = 2, kAside = 3;  // px
  std::vector<Instance*> riders;
  world.touching_all(
      kind<Physicsparent>,
      {thing.left() - kAside, before - kSunkIn, thing.right() + kAside, before + kSunkIn}, &thing,
      riders);
  std::erase_if(riders, [&thing](const Instance* rider) {
    const Instance* floor = rider->carrier.get();
    return floor == nullptr || rider->vspeed != 0 ||
           (floor != &thing && (floor->carrier != &thing || !floor->is<Solidtop>()));
  });
  return riders;
}

bool stands_elsewhere(const Instance& rider, const Platform_parent& lift, double feet) {
  std::vector<Instance*> floors;
  for (KindId family : kFloors)
    world.touching_all(family, {rider.left(), feet, rider.right(), feet + 1}, &rider, floors);
  return std::ranges::any_of(
      floors, [&lift](const Instance* floor) { return floor != &lift && lift.carrier != floor; });
}

bool is_under_ceiling(const Hero& hero) {
  const Box his = hero.box();
  return touching_any(hero, kSolidWalls, {his.left, his.top - 1, his.right, his.top}) ||
         hero.touching<Onewaygate_bottom>({his.left, his.top - 2, his.right, his.top + 1});
}

}  // namespace

// Before anything moves, so that the camera already finds him where he will be.
void Platform_parent::step() {
  auto* hero = first<Hero>();
  if (hspeed == 0 || hero == nullptr || !carries(*hero) || !is_first_to_carry(*hero)) return;
  go_along(*hero, *this);
}

void Platform_parent::lift_riders() {
  lift_things();
  auto* hero = first<Hero>();
  if (hero != nullptr && carries(*hero) && is_first_to_carry(*hero)) lift_hero(*hero);
}

void Platform_parent::follow(double to_x, double to_y) {
  hspeed = to_x - xprevious;
  vspeed = to_y - yprevious;
  x = to_x;
  y = to_y;
  lift_riders();
}

void Top::make(Instance& owner, double x, double y, double height) {
  auto& top = ::make<Platform_parent>(x, y);
  top.carrier = owner;
  top.mask = spr<"spr_cell_mask">;
  top.yscale = height;
  top_ = top;
}

void Top::follow(double to_x, double to_y) {
  if (top_) top_->follow(to_x, to_y);
}

void Top::remove() { ::remove(top_); }

// --- The hero --------------------------------------------------------------------------------

bool Platform_parent::carries(const Hero& hero) const {
  return hero.state < Hero::AIRBORNE && less(hero.y, top() - kFeet) &&
         hero.box().touches({left(), top() - kAbove, right(), top() + kBelow + vspeed});
}

// Of several under his feet one alone moves him: one that rises, else the highest.
bool Platform_parent::is_first_to_carry(const Hero& hero) const {
  auto rank = [](const Instance& lift) {
    return std::tuple(lift.vspeed >= 0, lift.top(), lift.id());
  };
  std::vector<Instance*> others;
  world.touching_all(::kind<Platform_parent>, hero.box().grown(kAbove), this, others);
  return std::ranges::none_of(others, [&](const Instance* other) {
    return static_cast<const Platform_parent*>(other)->carries(hero) && rank(*other) < rank(*this);
  });
}

void Platform_parent::lift_hero(Hero& hero) const {
  const Box his = hero.box();
  if (vspeed > 0) {  // it may sink through a floor, which holds him
    std::vector<Instance*> floors;
    for (KindId family : kFloors)
      world.touching_all(family,
                         {his.left, top() - kAbove, his.right, top() + std::max<double>(vspeed, 1)},
                         this, floors);
    for (const Instance* floor : floors)  // a wall beside him is none
      if (!floor->is<Platform_parent>() && at_least(floor->top(), top() - kAbove)) {
        hero.y = floor->top() - Hero::kHeight;
        return;
      }
  }
  const double to_y = std::ceil(top() - kSunk);
  if ((vspeed < 0 || less(to_y, hero.y)) && is_under_ceiling(hero)) {
    hero.vspeed = 0;
    return;
  }
  hero.y = to_y;
}

// --- Everything else -------------------------------------------------------------------------

// Falling things go sideways with it in their own step. Up and down they follow here, once it has
// moved: else they would lag behind and tremble.
void Platform_parent::lift_things() const {
  const Instance* owner = carrier.get();
  if (owner != nullptr && owner->carrier) return;  // who carries that takes all along
  const double before = top() - nearest(y) + nearest(yprevious);
  if (before == top()) return;
  for (Instance* rider : riders_of(*this, before)) {
    if (rider->bottom() != before || stands_elsewhere(*rider, *this, before) ||
        !fits_on(*rider, *this))
      continue;
    const double above = rider->top();
    put_on(*rider, top());
    take_along(*rider, 0, rider->top() - above);
  }
}

// Whom no moving top carries.
void take_hero_along(const Instance& below, double dx, double dy) {
  auto* hero = first<Hero>();
  if (hero == nullptr || hero->state >= Hero::AIRBORNE) return;
  const Box his = hero->box();
  std::vector<Instance*> floors;
  world.touching_all(::kind<Solidtop>, {his.left, his.bottom - 1, his.right, his.bottom + 2}, hero,
                     floors);
  const bool stands = !floors.empty() && std::ranges::all_of(floors, [&](const Instance* floor) {
    return floor->carrier == &below && !floor->is<Platform_parent>();
  });
  if (!stands) return;
  const double edge = dx < 0 ? his.left + dx - 1 : his.right + dx + 1;
  if (dx != 0 && !is_held_back(*hero, dx, {edge, his.top, edge, his.bottom - 4})) hero->x += dx;
  if (dy > 0 || (dy < 0 && !is_under_ceiling(*hero))) hero->y += dy;
}

void take_along(const Instance& below, double dx, double dy) {
  if (dx == 0 && dy == 0) return;
  take_hero_along(below, dx, dy);
  for (Instance* rider : riders_of(below, below.top() - dy)) {
    const Box box = rider->box().moved(dx, 0);
    const double edge = dx < 0 ? box.left : box.right;
    const bool held =
        dx != 0 && is_held_back(*rider, dx, {edge, box.top + 4, edge, box.bottom - 4});
    if (!held) rider->x = (rider->hspeed == 0 ? rider->xprevious : rider->x) + dx;
    if (dy != 0) put_on(*rider, rider->bottom() + dy);
    take_along(*rider, held ? 0 : dx, dy);
  }
}

// --- Those that give way ---------------------------------------------------------------------

void Loose_platform::alarm2() {
  x -= kShake;
  alarm[SHAKES_BACK] = kShakeFrames;
}

void Loose_platform::alarm3() {
  x += kShake;
  alarm[SHAKES] = kShakeFrames;
}

void Loose_platform::shake_no_more() { alarm[SHAKES] = alarm[SHAKES_BACK] = 0; }

bool Loose_platform::is_stood_on(double beside) const {
  const auto* hero = first<Hero>();
  return hero != nullptr && hero->state < Hero::AIRBORNE &&
         less(hero->bottom(), yprevious + kAbove) &&
         hero->box().touches({left() - beside, top() - kAbove, right() + beside, top() + 4});
}

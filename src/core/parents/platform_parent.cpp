#include "core/parents/platform_parent.h"

#include <algorithm>
#include <cmath>
#include <tuple>

#include "core/parents/physicsparent.h"
#include "core/parents/surroundings.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {

constexpr double kAbove = 5, kBelow = 3;  // px of its top that his feet are in
constexpr double kFeet = 27;              // below his place: he stands, and does not hang beside it
constexpr double kSunk = 31;              // his place above what moves; 32 above what is still

constexpr double kShake = 2;
constexpr int kShakeFrames = 4;

bool is_under_ceiling(const Pelto& hero) {
  const Box his = hero.box();
  return touching_any(hero, kSolidWalls, {his.left, his.top - 1, his.right, his.top}) ||
         hero.touching<Onewaygate_bottom>({his.left, his.top - 2, his.right, his.top + 1});
}

}  // namespace

// Before anything moves, so that the camera already finds him where he will be.
void Platform_parent::step() {
  auto* hero = first<Pelto>();
  if (hspeed == 0 || hero == nullptr || !carries(*hero) || !is_first_to_carry(*hero)) return;
  go_along(*hero, *this);
}

void Platform_parent::lift_riders() {
  lift_things();
  auto* hero = first<Pelto>();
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

void Top::remove() {
  if (Platform_parent* top = top_.even_asleep()) ::remove(*top);
}

// --- The hero --------------------------------------------------------------------------------

bool Platform_parent::carries(const Pelto& hero) const {
  return hero.state < Pelto::AIRBORNE && less(hero.y, top() - kFeet) &&
         hero.box().touches({left(), top() - kAbove, right(), top() + kBelow + vspeed});
}

// Of several under his feet one alone moves him: one that rises, else the highest.
bool Platform_parent::is_first_to_carry(const Pelto& hero) const {
  auto rank = [](const Instance& lift) {
    return std::tuple(lift.vspeed >= 0, lift.top(), lift.id());
  };
  std::vector<Instance*> others;
  world.touching_all(::kind<Platform_parent>, hero.box().grown(kAbove), this, others);
  return std::ranges::none_of(others, [&](const Instance* other) {
    return static_cast<const Platform_parent*>(other)->carries(hero) && rank(*other) < rank(*this);
  });
}

void Platform_parent::lift_hero(Pelto& hero) const {
  const Box his = hero.box();
  if (vspeed > 0) {  // it may sink through a floor, which holds him
    std::vector<Instance*> floors;
    for (KindId family : kFloors)
      world.touching_all(family,
                         {his.left, top() - kAbove, his.right, top() + std::max<double>(vspeed, 1)},
                         this, floors);
    for (const Instance* floor : floors)  // a wall beside him is none
      if (!floor->is<Platform_parent>() && at_least(floor->top(), top() - kAbove)) {
        hero.y = floor->top() - Pelto::kHeight;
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
  const double before = top() - nearest(y) + nearest(yprevious);
  if (before == top()) return;
  std::vector<Instance*> riders;
  world.touching_all(::kind<Physicsparent>, {left(), before, right(), before}, this, riders);
  for (Instance* rider : riders) {
    if (rider->carrier != this || rider->bottom() != before || rider->vspeed != 0) continue;
    std::vector<Instance*> floors;
    for (KindId family : kFloors)
      world.touching_all(family, {rider->left(), before, rider->right(), before + 1}, rider,
                         floors);
    if (std::ranges::none_of(floors, [this](const Instance* floor) { return floor != this; }))
      put_on(*rider, top());
  }
}

// --- Those that give way ---------------------------------------------------------------------

void Loose_platform::alarm2() {
  x -= kShake;
  alarm[3] = kShakeFrames;
}

void Loose_platform::alarm3() {
  x += kShake;
  alarm[2] = kShakeFrames;
}

void Loose_platform::shake_no_more() { alarm[2] = alarm[3] = 0; }

bool Loose_platform::is_stood_on(double beside) const {
  const auto* hero = first<Pelto>();
  return hero != nullptr && hero->state < Pelto::AIRBORNE &&
         less(hero->bottom(), yprevious + kAbove) &&
         hero->box().touches({left() - beside, top() - kAbove, right() + beside, top() + 4});
}

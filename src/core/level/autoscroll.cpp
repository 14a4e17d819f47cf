#include "core/level/autoscroll.h"

#include <algorithm>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr int kWait = 6;
constexpr double kEdge = 8;      // the hero stays that far inside the view
constexpr double kTooLow = 248;  // below the view's top
constexpr double kHead = 4;      // rows of his box that walls may cut into

// In ice, doors and pipes, and while he changes form.
constexpr auto kHoldsHim =
    families<Frozenpelto, Doorpelto, Doorpelto_exit, Player_warp, Pelto_transform2>;

// A wall that touches him from that side, 1 or -1.
bool walled(const Hero& hero, double side) {
  const Box box = body_of(hero).box();
  const double edge = side > 0 ? box.right : box.left - 1;
  const Box beside{edge, box.top + kHead, edge + 1, box.bottom - 1};
  return touching_any(hero, kSolidWalls, beside, Exactly::shape) ||
         world.touching(gate_against(side), beside, Exactly::shape, &hero);
}

}  // namespace

void Autoscroll::create() { alarm[SETS_OFF] = kWait; }

void Autoscroll::step() {
  const bool held = std::ranges::any_of(kHoldsHim, [](KindId what) { return world.first(what); });
  hspeed = held || alarm[SETS_OFF] > 0 ? 0 : velocidad;
  const Levelmanager* manager = level();
  auto* hero = first<Hero>();
  if (hero != nullptr && manager != nullptr && !manager->barrier) carry(*hero);
}

void Autoscroll::carry(Hero& hero) {
  const Box view = world.view();
  const double left = view.left + kEdge, right = view.left + World::kViewWidth - kEdge;
  const bool squeezed =
      (hero.x <= left && walled(hero, 1)) || (hero.x >= right && walled(hero, -1));
  if (squeezed || hero.y > view.top + kTooLow) return die_at(hero, hero.y);
  if (hero.x <= left) hero.hspeed = std::max<double>(hero.hspeed, 0);
  if (hero.x >= right) hero.hspeed = std::min<double>(hero.hspeed, 0);
  hero.x = std::clamp<double>(hero.x, left, right);
}

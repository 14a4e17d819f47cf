#include "items/blocks/crush.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"

namespace {

constexpr auto kMachines = families<Muncher, Bossparent, Clown, Bullezorb_base, Cannon>;

constexpr double kSole = 4;  // px that feet may be in the floor, or a root in the ceiling

// Whose head alone reaches into the cell stands in another, and who is over it lands on it.
bool stands_in(const Box& cell, const Instance& thing) {
  const auto* enemy = dynamic_cast<const Enemyparent*>(&thing);
  const bool hangs = enemy != nullptr && enemy->inup == 1;
  const double root = hangs ? thing.top() : thing.bottom();
  return more(root, cell.top + (hangs ? -kSole : kSole)) &&
         less(root, cell.bottom + (hangs ? -kSole : kSole));
}

// Also who sleeps there: walled in he would wake up, and come out below the floor.
constexpr bool kSleepers = true;

Instance* inhabitant(const Instance& appearing, KindId family, const Box& area) {
  std::vector<Instance*> found;
  world.touching_all(family, area, &appearing, found, kSleepers);
  const auto one = std::ranges::find_if(
      found, [&](const Instance* thing) { return stands_in(appearing.box(), *thing); });
  return one == found.end() ? nullptr : *one;
}

void kill(Instance& victim, Instance& killer) {
  if (victim.is<Pyrrot>() || victim.is<Pyrrot_hold>()) return explode(victim);
  static_cast<Physicsparent&>(victim).die(killer);
}

void vanish(Instance* victim) {
  if (victim == nullptr) return;
  make_puff(victim->x, victim->y);
  remove(*victim);
}

}  // namespace

void crush_overlapping(Instance& appearing, Crushes crushes) {
  Box box = appearing.box(), inside{box.left, box.top + 4, box.right, box.bottom - 1};
  auto* enemy = as<Enemyparent>(inhabitant(appearing, kind<Enemyparent>, box));
  if (enemy && !spares(CRUSH_PROOF, *enemy)) kill(*enemy, appearing);
  std::vector<Instance*> carried;
  world.touching_all(kind<Enemyparent_held>, inside, &appearing, carried, kSleepers);
  if (!carried.empty() && !as<Holdparent>(carried.front())->held) kill(*carried.front(), appearing);
  for (KindId machine : kMachines) {
    if (machine == kind<Cannon> && appearing.is<Enabledsolid>()) continue;
    if (Instance* found = inhabitant(appearing, machine, inside)) kill(*found, appearing);
  }
  vanish(inhabitant(appearing, kind<Powerupparent>, inside));
  if (crushes == Crushes::items_and_carried)
    vanish(inhabitant(appearing, kind<Holdparent>, inside));
}

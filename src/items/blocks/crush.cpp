#include "items/blocks/crush.h"

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"

namespace {

constexpr auto kMachines = families<Muncher, Bossparent, Clown, Bullezorb_base, Cannon>;

void kill(Instance& victim, Instance& killer) {
  bool bomb = victim.is<Pyrrot>() || victim.is<Pyrrot_hold>();
  if (!bomb) return static_cast<Physicsparent&>(victim).die(killer);
  make_kind<Explosion>(victim.x, victim.y);
  remove(victim);
}

void vanish(Instance* victim) {
  if (victim == nullptr) return;
  make_puff(victim->x, victim->y);
  remove(*victim);
}

}  // namespace

void crush_overlapping(Instance& appearing, Crushes crushes) {
  Box box = appearing.box(), inside{box.left, box.top + 4, box.right, box.bottom - 1};
  auto* enemy = appearing.touching<Enemyparent>(box);
  if (enemy && !spares(CRUSH_PROOF, *enemy)) kill(*enemy, appearing);
  auto* carried =
      as<Holdparent>(world.touching(kind<Enemyparent_held>, inside, Exactly::box, &appearing));
  if (carried && !carried->held) kill(*carried, appearing);
  for (KindId machine : kMachines)
    if (Instance* found = world.touching(machine, inside, Exactly::box, &appearing))
      kill(*found, appearing);
  vanish(world.touching(kind<Powerupparent>, inside, Exactly::box, &appearing));
  if (crushes == Crushes::items_and_carried)
    vanish(world.touching(kind<Holdparent>, inside, Exactly::box, &appearing));
}

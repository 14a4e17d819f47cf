#include "core/parents/physicssolid.h"

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"

namespace {

constexpr double kPushWithin = 2, kCrushWithin = 1;  // px under the top of what it comes down on
constexpr double kFloorInset = 4;

bool is_pressed(const Physicsparent& thing) {
  if (thing.is<Enemyparent_held>()) return true;
  if (spares(PRESS_PROOF, thing) || (!thing.visible && !thing.is<Powerupparent>())) return false;
  if (!thing.is<Enemyparent>()) return true;
  int hardness = static_cast<const Enemyparent&>(thing).hardness;
  return hardness < INVULNERABLE && hardness != BONY;
}

}  // namespace

void Physicssolid::contacts(Contacts<Physicssolid> on) {
  on.touch<Enemyparent_held>(&Physicssolid::press);
  on.touch<Bossparent>(&Physicssolid::press);
  on.touch<Enemyparent>(&Physicssolid::press);
  on.touch<Powerupparent>(&Physicssolid::press);
  on.touch<Pelto>(&Physicssolid::press_hero);
}

bool Physicssolid::comes_down_on(const Instance& thing, double within) const {
  return vspeed > 0 && less(bottom() - vspeed, thing.top() + within);
}

bool Physicssolid::crushes(const Instance& thing) const {
  Box box = thing.box();
  double floor = box.bottom + vspeed;
  return comes_down_on(thing, kCrushWithin) &&
         touching_any(*this, kFloors,
                      {box.left + kFloorInset, floor, box.right - kFloorInset, floor});
}

void Physicssolid::press(Physicsparent& thing) {
  if (!is_pressed(thing)) return;
  bool crushed = crushes(thing);
  if (comes_down_on(thing, kPushWithin)) thing.y += vspeed;
  if (!crushed) return;
  if (thing.is<Powerupparent>()) {
    make_puff(thing.x, thing.y);
    return remove(thing);
  }
  if (thing.is<Enemyparent>() && static_cast<Enemyparent&>(thing).goes_off()) return;
  sound_kick().restart();
  thing.die(*this);
}

void Physicssolid::press_hero(Pelto& hero) {
  bool crushed =
      comes_down_on(hero, kCrushWithin) && (hero.state < Pelto::AIRBORNE || crushes(hero));
  if (hero.state >= Pelto::AIRBORNE && comes_down_on(hero, kPushWithin)) hero.y += vspeed;
  if (crushed) die_at(hero, hero.y);
}

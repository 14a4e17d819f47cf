#include "hero/pelto_moves.h"

#include <algorithm>

#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "level/gadgets/climb.h"

bool walks_on_liquid(const Pelto& hero) {
  return exists<Tobbel_ossel>() || hero.slide == 1 ||
         (global.powerup == FROG && hero.run_meter_full() && hero.holding == Pelto::CARRYING);
}

Instance* floor_under(const Hero& hero, Families floors, const Box& area) {
  std::vector<Instance*> found;
  for (KindId family : floors) world.touching_all(family, area, &hero, found);
  auto holds = [&](const Instance* floor) { return hero.bottom() < floor->top() + kFeet; };
  auto floor = std::ranges::find_if(found, holds);
  return floor == found.end() ? nullptr : *floor;
}

bool supported(const Hero& hero) {
  return floor_under(hero, families<Solidtop, Physicssolid, Bullezorb_base>, under_feet(hero));
}

namespace {

constexpr int kKickEnds = 8;  // frames on a vine

// The top of a green vine holds only him who hangs well below it.
bool within_reach(const Pelto& hero, const Instance& vine) {
  return !vine.is<Vine_green>() || !same(vine.frame, 0) || more(hero.y + 19, vine.y);
}

}  // namespace

bool has_room_at(const Hero& hero, double x) {
  const Box box = hero.box();
  return !touching_any(hero, kSolidWalls, {x, box.top + kHead, x, box.bottom - kFeet});
}

void tread_on_spikes(Hero& hero) {
  if (riding()) return;
  Box box = hero.box();
  Box soles = {box.left + 3, box.bottom + 1, box.right - 3, box.bottom + 1};
  if (touching_any(hero, families<Modelsizable, Modelsolid, Rockparent>, soles)) return;
  Box around = {box.left, box.top + 8, box.right, box.bottom + 1};
  if (touching_any(hero, families<Pinchos, Muncher>, around)) hero.take_hit();
}

void stand(Pelto& hero) {
  // A bounce under a low ceiling does not lift him, so that he never lands from it.
  if (hero.jumpnow != Pelto::GROUNDED) hero.reset_landing();
  hero.statedelay = 0;
  hero.state = same(hero.hspeed, 0) ? Pelto::STANDING : Pelto::MOVING;
  tread_on_spikes(hero);
}

void grab_vine(Pelto& hero) {
  bool reaches =
      keys.held(global.arriba) || (keys.held(global.abajo) && hero.state == Pelto::AIRBORNE);
  if (!reaches || hero.isduck || riding() || hero.holding != Pelto::FREE ||
      hero.disablecontrols != Pelto::ENABLED)
    return;
  Instance* vine = world.touching(kind<Climb>, hero.box(), Exactly::box, &hero);
  if (vine == nullptr || !within_reach(hero, *vine)) return;
  if (global.apariencia == ORVO) {
    if (hero.dash_atack > 0 || hero.down_atack > 0 || hero.arrow > 0) return;
    const double middle = vine->x + 8;
    if (!has_room_at(hero, middle)) return;  // the ledge on which it grows is in his way
    if (!same(hero.hspeed, 0)) hero.direct = hero.hspeed > 0 ? 1 : -1;
    hero.x = middle;
    hero.alarm[Pelto::KICK] = kKickEnds;
  }
  if (global.apariencia == KAVRA) {
    snd<"snd_KAVRA_get_vine">.restart();
    stop_sounds_of(hero);
    hero.fly_cap = hero.groundpount = 0;
    hero.end_jump_row();
  }
  if (!hero.isswim) hero.reset_landing();
  hero.state = Pelto::CLIMBING;
  halt(hero);
}

void get_off(Hero& hero) {
  global.drovi = NO_RIDE;
  hero.holding = Pelto::FREE;
  dismount_all<Drovi2>();
  dismount_all<Tobbelshoe>();
}

void die_at(Hero& hero, double y, bool shown) {
  if (Instance* dying = make_kind<Deadpelto>(hero.x, y)) dying->visible = shown;
  remove(hero);
}

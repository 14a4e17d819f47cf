#include <cmath>

#include "core/level/levelmanager.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "mounts/ridden/vehicle.h"

// One frame of the hero: what carries him, how he moves, what he runs into, what he is told to do,
// and how he ends.
namespace {

constexpr double kWaterline = 18;  // below his top; he swims once the water reaches it
constexpr double kJustSeen = -16, kSkyTop = -96, kPit = 32;
constexpr double kBoatDepth = 12;  // of his feet, in lava

void recover(Pelto& hero) {
  if (hero.stuntime == 0 || --hero.stuntime > 0) return;
  hero.shake = 0;
  if (global.apariencia == KAVRA) hero.groundpount = hero.disablecontrols = 0;
}

// Keys.

void raise_shield(Pelto& hero) {
  if (global.powerup != COSTUME || riding() || exists<Shield_right>() || exists<Shield_left>())
    return;
  const Instance* shield = hero.direct > 0 ? make_kind<Shield_right>(hero.x, hero.y)
                                           : make_kind<Shield_left>(hero.x, hero.y);
  if (shield) snd<"snd_ORVO_kest_guard">.restart();
}

void crouch_on_ground(Pelto& hero) {
  bool down = keys.held(global.abajo), carries = hero.holding == Pelto::CARRYING;
  if (down && !carries && !hero.down_atack && !hero.dash_atack && !hero.arrow) {
    if (global.apariencia == KAVRA && !hero.isduck && same(hero.gravity, 0))
      snd<"snd_KAVRA_duck">.restart();
    hero.isduck = true;
    raise_shield(hero);
  } else {
    hero.isduck = down && carries && global.apariencia == PELK;
  }
}

void look_up(Pelto& hero) {
  if (!keys.held(global.arriba)) {
    hero.isup = hero.isuphold = false;
  } else if (global.apariencia == PELK && hero.holding != Pelto::RIDING) {
    hero.isup = true;
    if (hero.holding == Pelto::CARRYING) hero.isuphold = true;
  }
}

void read_keys(Pelto& hero) {
  if (hero.state == Pelto::CLIMBING) {
    hero.isduck = false;
    return;
  }
  if (ridden_vehicle()) {
    if (global.apariencia == PELK) crouch_on_ground(hero);
  } else if (hero.disablecontrols == Pelto::ENABLED) {
    if (hero.state == Pelto::AIRBORNE) {
      if (!keys.held(global.abajo) && more(hero.vspeed, 0)) hero.isduck = false;
    } else {
      crouch_on_ground(hero);
      look_up(hero);
    }
  }
  const Levelmanager* manager = level();
  if (keys.pressed(global.lanzar_agarrar) && manager && !manager->barrier)
    hero.alarm[Pelto::ATTACK] = 1;
}

// Water, the room's edges and death.

// Water everywhere.
bool swum_theme() {
  return global.bg_level == "underwater" || (global.bg_level == "castle" && global.modo_noche);
}

bool water_reaches(const Pelto& hero) {
  return swum_theme() ||
         (liquid() && swimming_water() && at_least(hero.y + kWaterline, liquid()->y));
}

// By a vine or a mount; else he leaves it swimming.
void rise_out_of_water(Pelto& hero) {
  if ((hero.state == Pelto::CLIMBING || ridden_vehicle()) && is_over_water(hero))
    hero.isswim = false;
}

void enter_water(Pelto& hero) {
  if (hero.isswim || !water_reaches(hero)) return;
  end_strikes(hero);
  hero.end_flight();
  hero.isswim = true;
  if (global.apariencia == KAVRA) {
    hero.groundpount = hero.slide = hero.disablecontrols = 0;
    hero.reset_landing();
  }
  if (liquid() && more(hero.bottom() - 8, liquid()->y - 12)) splash(hero.x);
  if (hero.state == Pelto::CLIMBING) hero.state = Pelto::AIRBORNE;
}

double highest_seen() { return level() && level()->camlock ? world.view().top : 0; }

bool has_roof() { return global.bg_level == "castle" && global.apariencia != KAVRA; }

// With the cape and the like he may fly out of sight.
void stay_below_top(Pelto& hero) {
  if (Instance* balloon = world.first(kind<Pelto_pballon>))
    keep_below(*balloon, highest_seen());
  else if (swum_theme())
    keep_below(hero, highest_flight());
  else
    keep_below(hero, has_roof() ? kJustSeen : kSkyTop);
}

// Who falls or is on a lift may still come back; who hovers would stay there unseen.
bool is_lost_below(const Pelto& hero) {
  const bool hovers = same(hero.vspeed, 0) && hero.inclown != Pelto::CLAWED && !supported(hero);
  const double below = hero.top() - world.room_height;
  return below > kPit || (hovers && below >= 0);
}

void fall_to_death(Pelto& hero) {
  const Instance* lava = deadly_liquid() ? liquid() : nullptr;
  bool over_lava = global.bg_level == "castle" && lava;
  if (!over_lava && is_lost_below(hero)) {
    die_at(hero, world.room_height - kPit, false);
  } else if (lava) {
    double surface = lava->y + (exists<Tobbel_ossel>() ? kBoatDepth : 0);
    if (!at_least(hero.y + Pelto::kHeight, surface)) return;
    if (global.apariencia == KAVRA) {  // where each death looks its own
      global.dead_type = over_lava ? DIED_IN_LAVA : DIED_IN_POISON;
      splash(hero.x);
    }
    die_at(hero, hero.y);
  }
}

}  // namespace

double highest_flight() { return highest_seen() + kJustSeen; }

void keep_below(Instance& thing, double height) {
  while (less(thing.y, height) && !floor_below(thing)) thing.y = std::fmin(thing.y + 1, height);
}

void Pelto::step() {
  squeeze(*this);
  feel_ground(*this);
  if (canjump) land(*this);
  recover(*this);

  if (state == CLIMBING)
    climb_physics();
  else if (ridden_vehicle())
    halt(*this);  // it moves him
  else if (isswim)
    swim_physics();
  else
    land_physics();
  if (gone()) return;
  if (!canjump) halt(*this);  // whatever he tries

  meet_walls(*this);
  if (gone()) return;
  knock_head(*this);
  if (gone()) return;

  read_keys(*this);
  rise_out_of_water(*this);
  enter_water(*this);
  stay_below_top(*this);
  fall_to_death(*this);
}

#include <cmath>

#include "core/blockparent.h"
#include "core/holdparent.h"
#include "core/levelmanager.h"
#include "core/sound_pickers.h"
#include "engine/reals.h"
#include "hero/pelto_moves.h"
#include "hero/poses.h"

// One frame of the hero: what carries him, how he moves, what he runs into, what he is told to do,
// and how he ends. Areas are written with the edges of his box; rows and columns are inclusive.
namespace {

constexpr double kHead = 4;           // rows at the top of his box that walls may cut into
constexpr double kSinkIn = 5;         // how deep his feet may be in what he lands on
// Room that a crouching hero needs to stand up, by what is above.
constexpr double kUnderWall = 6, kUnderFrozen = 12, kUnderGate = 16;
constexpr double kWaterline = 18;     // below his top; he swims once the water reaches it
constexpr double kSeaTop = -16, kSkyTop = -96, kPit = 32;

Instance* find(const Pelto& hero, KindId kind, const Box& area, Exactly exactly = Exactly::shape) {
  return world.touching(kind, area, exactly, &hero);
}

void strike(Pelto& hero, Instance* thing) {
  if (auto* struck = dynamic_cast<Struck*>(thing)) struck->struck(hero);
}

// Where he stands.

void squeeze(Pelto& hero) {
  Box box = hero.box();
  hero.canjump = !find(hero, kind<Enabledsolid>, {box.left, box.top + 3, box.right, box.bottom - 3});
  if (hero.canjump) return;
  hero.hspeed = hero.vspeed = hero.gravity = 0;
  hero.state = Pelto::STANDING;
  hero.jumpnow = Pelto::GROUNDED;
  hero.isduck = true;
}

void feel_ground(Pelto& hero) {
  Box box = hero.box(), row = under_feet(hero);
  hero.snow = (global.modo_noche && global.bg_level == "snow") ||
              touching_any(hero, kinds<Block_ice, Icecoin>, row);
  Box around = {box.left, box.bottom - 5, box.right, box.bottom + 5};
  hero.platform_m = hero.state < Pelto::AIRBORNE &&
                    touching_any(hero, kinds<Platform_parent, Block_pow_hold>, around);
}

// Landing.

// He came from above, and no wall fills the room for his body.
bool can_land(const Pelto& hero, double surface, double before, double narrower) {
  Box box = hero.box();
  return box.bottom < before + kSinkIn &&
         !find(hero, kind<Solid>,
               {box.left + narrower, box.top + kHead, box.right - narrower, surface - 1});
}

void take_support(Pelto& hero, double surface) {
  hero.y = surface - Pelto::kHeight;
  hero.vspeed = hero.gravity = 0;
  hero.reset_landing();
}

void land_from_dive(Pelto& hero) {
  if (hero.sprite == pelto_cap_fly_decender() && same(hero.frame, 2)) hero.heavy_landing();
}

// A jump onto blocks readies the giant to break them, but not straight after such a bounce.
void ready_landing_break(Pelto& hero, double fall) {
  Box box = hero.box(), below = {box.left, box.bottom + 2, box.right, box.bottom + fall + 2};
  bool blocks = touching_any(hero, kinds<Rockparent, Blockparent, Block_pow_hold>, below);
  if (hero.can_break_block == 2)
    hero.can_break_block = 0;
  else if (blocks && hero.can_break_block == 0 && hero.jumpnow != Pelto::GROUNDED && more(fall, 0))
    hero.can_break_block = 1;
}

void land(Pelto& hero) {
  double fall = hero.vspeed;
  if (less(fall, 0)) return;
  Box box = hero.box(), below = {box.left, box.bottom, box.right, box.bottom + fall};
  Instance* top = find(hero, kind<Solidtop>, {box.left + 3, box.bottom, box.right - 3,
                                              box.bottom + fall}, Exactly::box);
  Instance* moving = find(hero, kind<Physicssolid>, below, Exactly::box);
  Instance* liquid = find(hero, kind<Lava_water_ossel>, below, Exactly::box);

  if (top && can_land(hero, top->y, top->yprevious, 4)) {
    land_from_dive(hero);
    ready_landing_break(hero, fall);
    take_support(hero, top->y);
  }
  if (moving && can_land(hero, moving->y, moving->yprevious, 0)) {
    land_from_dive(hero);
    take_support(hero, moving->y);
  }
  if (liquid && walks_on_liquid(hero) && can_land(hero, liquid->y, liquid->yprevious, 0))
    take_support(hero, liquid->y);

  if (!exists<Tobbel_ossel>()) return;  // which stands on enemies, too
  box = hero.box();
  Instance* enemy = find(hero, kind<Enemyparent>,
                         {box.left, box.bottom, box.right, box.bottom + hero.vspeed}, Exactly::box);
  if (enemy && can_land(hero, enemy->top(), enemy->top() - enemy->y + enemy->yprevious, 0))
    take_support(hero, std::ceil(enemy->top() - enemy->vspeed));
}

void recover(Pelto& hero) {
  if (hero.stuntime > 0 && --hero.stuntime == 0) hero.shake = 0;
}

// Walls. `side` is 1 for his right, -1 for his left.

Box flank(const Pelto& hero, int side, double outwards) {
  Box box = hero.box();
  box.top += kHead;
  box.bottom -= 1;
  if (side > 0)
    return {box.right, box.top, box.right + outwards, box.bottom};
  return {box.left - outwards, box.top, box.left, box.bottom};
}

// Deep inside a wall he stays where he is.
void push_out(Pelto& hero, KindId wall, int side) {
  step_out(hero, -side, 0, [&hero, wall, side] {
    double top = hero.top() + kHead;
    return find(hero, wall, flank(hero, side, 0)) && !find(hero, wall, {hero.x, top, hero.x, top});
  });
}

bool walled(const Pelto& hero, int side) {
  return touching_any(hero, kinds<Physicssolid, Solid, Bullezorb_base>, flank(hero, side, 1),
                      Exactly::shape);
}

struct Wall {
  KindId kind;
  KindId spikes;  // hurt him who touches this wall
  bool wedges;    // does not push him against another wall
};
constexpr Wall kWalls[] = {{kind<Solid>, kind<Pinchos>, false},
                           {kind<Physicssolid>, kind<Muncher>, true},
                           {kind<Bullezorb_base>, kNoKind, true}};

bool meet_wall(Pelto& hero, const Wall& wall, int side) {
  if (!find(hero, wall.kind, flank(hero, side, 1))) return false;
  if (more(hero.hspeed * side, 0)) hero.hspeed = 0;
  if (hero.inclown != Pelto::CLAWED && !(wall.wedges && walled(hero, -side)))
    push_out(hero, wall.kind, side);
  if (wall.spikes == kNoKind) return true;
  Box box = hero.box();
  Box spikes = {side > 0 ? box.left + 4 : box.left - 1, box.top + kHead,
                side > 0 ? box.right + 1 : box.right - 4, box.bottom};
  if (find(hero, wall.spikes, spikes, Exactly::box)) hero.take_hit();
  return true;
}

void meet_gate(Pelto& hero, KindId gate, int side) {
  Instance* met = find(hero, gate, flank(hero, side, 1));
  if (!met) return;
  if (more(hero.hspeed * side, 0)) {
    hero.hspeed = 0;
    wobble(met);
  }
  push_out(hero, gate, side);
}

// Ceilings.

// One that hangs from a ceiling is pressed by his head.
const Holdparent* press_switch(Pelto& hero) {
  Box box = hero.box();
  auto* found = static_cast<Holdparent*>(
      find(hero, kind<Pswitch>, {box.left, box.top - 2, box.right, box.top}));
  if (found && !found->inmune && found->inup == 1) strike(hero, found);
  return found;
}

void burst_shock_block(Pelto& hero) {
  Box box = hero.box();
  auto* block = static_cast<Holdparent*>(
      find(hero, kind<Block_pow_hold>, {box.left + 1, box.top - 2, box.right - 1, box.top}));
  if (!block || !less(hero.vspeed, 0) || block->held || block->inmune ||
      !less(block->y + 8, box.top))
    return;
  hero.vspeed = 0;
  strike(hero, block);
}

bool under_ceiling(const Pelto& hero, const Holdparent* coin_switch) {
  Box box = hero.box(), above = {box.left, box.top - 1, box.right, box.top};
  const Instance* gate = find(hero, kind<Onewaygate_bottom>, {box.left, box.top, box.right, box.top},
                              Exactly::box);
  return find(hero, kind<Solid>, {box.left + 3, box.top - 1, box.right - 3, box.top}) ||
         touching_any(hero, kinds<Physicssolid, Bullezorb_base>, above) ||
         (coin_switch && !coin_switch->held && less(coin_switch->y + 16, box.top)) ||
         (gate && box.top + 5 >= gate->bottom());
}

bool is_note(const Instance& block) { return block.is<Noteblock>(); }
bool rests(const Instance& thing) { return same(thing.vspeed, 0); }

void hit_block(Pelto& hero, Blockparent& block) {
  bool small = global.powerup == SMALL || global.powerup == COSTUME;
  bool giant = global.powerup == GIANT;
  if ((giant || exists<Helmet_spiny>()) && rests(block) && !block.is<Onoffblock>() &&
      !is_note(block))
    block.alarm[2] = 1;

  if (block.is<Flipblock>() && rests(block) && global.apariencia != PELK &&
      (!small || exists<Helmet>()))
    block.alarm[2] = 1;
  else if (block.ready != 0)
    return;
  else if (block.is<Onoffblock>())
    block.bump_up();
  else if (block.is<Block_gold>() && !hero.helmet)
    strike(hero, &block);
  else if (!giant || is_note(block) || block.is<Block_gold>())
    block.bump_by_head();
}

void hit_ceiling(Pelto& hero, const Holdparent* coin_switch) {
  if (!less(hero.vspeed, 0) || !under_ceiling(hero, coin_switch)) return;
  if (hero.state > Pelto::MOVING && hero.canjump)
    step_out(hero, 0, 1, [&hero] {
      Box box = hero.box();
      return hero.touching<Solid>({box.left, box.top + 1, box.right, box.top + 1}) != nullptr;
    });
  hero.vspeed = 0;

  Box box = hero.box();
  Box spikes = {box.left, box.top - 1, box.right, box.bottom - 2};
  if (!hero.helmet && touching_any(hero, kinds<Pinchos, Muncher>, spikes)) {
    hero.take_hit();
    if (hero.gone()) return;
  }

  Box above = {box.left, box.top - 2, box.right, box.top};
  if (Instance* gate = find(hero, kind<Onewaygate_bottom>, above, Exactly::box)) {
    wobble(gate);
  } else if (!sound_bump().playing()) {
    sound_jump().stop();
    sound_bump().play();
  }
  Instance* rock = find(hero, kind<Rockparent>, above);
  if (rock && rests(*rock) && exists<Helmet_spiny>()) rock->alarm[0] = 1;
  if (Instance* block = find(hero, kind<Blockparent>, above))
    hit_block(hero, static_cast<Blockparent&>(*block));
}

// Keys.

Box overhead(const Pelto& hero, double height) {
  Box box = hero.box();
  return {box.left, box.top - height, box.right, box.top};
}

bool low_ceiling(const Pelto& hero) {
  KindId moving = hero.state == Pelto::AIRBORNE ? kind<Solidphy> : kind<Physicssolid>;
  double height = hero.state == Pelto::AIRBORNE ? kUnderFrozen : kUnderWall;
  return touching_any(hero, kinds<Solid, Bullezorb_base>, overhead(hero, kUnderWall),
                      Exactly::shape) ||
         find(hero, moving, overhead(hero, height)) ||
         find(hero, kind<Onewaygate_bottom>, overhead(hero, kUnderGate));
}

void raise_shield(Pelto& hero) {
  if (global.powerup != COSTUME || riding() || exists<Shield_right>() || exists<Shield_left>())
    return;
  snd<"snd_ORVO_kest_guard">.restart();
  if (hero.direct > 0)
    make_kind<Shield_right>(hero.x, hero.y);
  else
    make_kind<Shield_left>(hero.x, hero.y);
}

void crouch_on_ground(Pelto& hero) {
  bool down = keys.held(global.abajo), carries = hero.holding == Pelto::CARRYING;
  bool small = global.powerup == SMALL || global.powerup == COSTUME;
  if (down && !carries && !hero.down_atack && !hero.dash_atack && !hero.arrow) {
    hero.isduck = true;
    raise_shield(hero);
  } else if (down && carries && global.apariencia == PELK) {
    hero.isduck = hero.isduckhold = true;
  } else if (down || !hero.isduck || small || !low_ceiling(hero)) {
    hero.isduck = hero.isduckhold = false;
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

void crouch_in_air(Pelto& hero) {
  if (!hero.isduck) return;
  if (!keys.held(global.abajo) && more(hero.vspeed, 0) && !low_ceiling(hero))
    hero.isduck = hero.isduckhold = false;
  else if (hero.holding == Pelto::CARRYING && global.apariencia == PELK)
    hero.isduckhold = true;
}

void read_keys(Pelto& hero) {
  if (hero.state == Pelto::CLIMBING) {
    hero.isduck = false;
    return;
  }
  if (hero.disablecontrols == Pelto::ENABLED) {
    if (hero.state == Pelto::AIRBORNE) {
      crouch_in_air(hero);
    } else {
      crouch_on_ground(hero);
      look_up(hero);
    }
  }
  const Levelmanager* level = first<Levelmanager>();
  if (keys.pressed(global.lanzar_agarrar) && level && level->barrier == 0) hero.alarm[10] = 1;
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

void enter_water(Pelto& hero) {
  if (hero.isswim || !water_reaches(hero)) return;
  hero.dash_atack = hero.dash_cont = hero.down_atack = hero.down_cont = 0;
  hero.isswim = true;
  const Instance* water = liquid();
  if (water && more(hero.bottom() - 8, water->y - 12) && global.apariencia != ORVO)
    make_kind<Splash_agua>(hero.x, water->y - 26);
  if (hero.state == Pelto::CLIMBING) hero.state = Pelto::AIRBORNE;
}

void stay_below_top(Pelto& hero) {
  const Levelmanager* level = first<Levelmanager>();
  bool locked = level && level->camlock == 1;
  double view_top = world.view().top;
  Instance* balloon = world.first(kind<Pelto_pballon>);
  if (swum_theme() || global.bg_level == "castle") {
    hero.y = std::fmax(hero.y, swum_theme() && locked ? view_top + kSeaTop : kSeaTop);
  } else if (balloon && locked) {
    balloon->y = std::fmax(balloon->y, view_top);
  } else {
    hero.y = std::fmax(hero.y, kSkyTop);
  }
}

void fall_to_death(Pelto& hero) {
  const Instance* lava = deadly_liquid() ? liquid() : nullptr;
  bool over_lava = global.bg_level == "castle" && lava;
  if (!over_lava && hero.top() - kPit > world.room_height) {
    die_at(hero, world.room_height - kPit, false);
  } else if (lava) {
    double surface = lava->y + (exists<Tobbel_ossel>() ? 12 : 0);
    if (at_least(hero.y + Pelto::kHeight, surface)) die_at(hero, hero.y, true);
  }
}

}  // namespace

void Pelto::step() {
  squeeze(*this);
  feel_ground(*this);
  land(*this);
  recover(*this);

  if (state == CLIMBING)
    climb_physics();
  else if (isswim)
    swim_physics();
  else
    land_physics();
  if (gone()) return;

  for (const Wall& wall : kWalls) {
    if (!meet_wall(*this, wall, 1)) meet_wall(*this, wall, -1);
    if (gone()) return;
  }
  meet_gate(*this, ::kind<Onewaygate_right>, -1);
  meet_gate(*this, ::kind<Onewaygate_left>, 1);

  burst_shock_block(*this);
  hit_ceiling(*this, press_switch(*this));
  if (gone()) return;

  read_keys(*this);
  enter_water(*this);
  stay_below_top(*this);
  fall_to_death(*this);
}

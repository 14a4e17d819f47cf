#include "core/parents/holdparent.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "core/level/levelmanager.h"
#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "engine/world/chance.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr int kUntouchableFrames = 15;
constexpr double kFront = -7, kBehind = -10;  // depths before and behind the hero
constexpr double kFriction = 0.085;
constexpr double kDiveDepth = 16, kHighest = -20;
constexpr int kTallestTaken = 30;
constexpr double kTossSpeed = -6.125, kThrowSpeed = 2, kThrowRise = -1.5;

// Set down or tossed up inside these, it is pushed out before it moves again.
constexpr auto kDropTraps = families<Solid, Bullezorb_base, Muncher>;

// How a thing swings about a hero who spins.
struct Place {
  double offset, depth;
};
struct Spin {
  std::span<const Place> places;
  double frames;  // in each
};
constexpr Place kSpinJump[] = {
    {10, kFront}, {2, kFront}, {-10, kFront}, {-2, kBehind}, {2, kBehind}};
constexpr Place kGlide[] = {{10, kFront},  {8, kFront},   {6, kFront},   {4, kFront},
                            {2, kFront},   {0, kFront},   {-2, kFront},  {-4, kFront},
                            {-6, kFront},  {-8, kFront},  {-10, kFront}, {-8, kBehind},
                            {-6, kBehind}, {-4, kBehind}, {-2, kBehind}, {0, kBehind},
                            {2, kBehind},  {4, kBehind},  {6, kBehind},  {8, kBehind}};
constexpr Place kAirSpin[] = {{10, kFront}, {-2, kFront}, {0, kFront},  {-10, kFront},
                              {-2, kFront}, {0, kBehind}, {2, kBehind}, {10, kBehind}};

Spin spin_of(const Hero& hero) {
  if (hero.stompstyle || hero.helice_fly == Hero::PROPELLER_RISES ||
      hero.helice_fly == Hero::PROPELLER_SPINS_DOWN)
    return {kSpinJump, 1.6};
  if (hero.helice_fly == Hero::PROPELLER_GLIDES) return {kGlide, 2.6};
  if (hero.airspin == 1) return {kAirSpin, 1.6};
  return {};
}

Instance* figure() {
  for (KindId type : families<Player_warp, Doorpelto, Doorpelto_exit>)
    if (Instance* found = world.first(type)) return found;
  return nullptr;
}

double carried_ahead(double modern_reach) { return by_style(11.0, modern_reach); }
double carried_height() { return global.powerup == SMALL ? by_style(15, 12) : by_style(12, 4); }

}  // namespace

Holdparent* lay_down(Enemyparent& enemy, KindId carried) {
  auto* lies = as<Holdparent>(world.make(carried, enemy.x, enemy.y));
  if (lies != nullptr) {
    lies->direct = enemy.direct;
    lies->key = std::exchange(enemy.key, false);
  }
  remove(enemy);
  return lies;
}

void Holdparent::contacts(Contacts<Holdparent> on) { on.touch<Pelto>(&Holdparent::touch_hero); }

void Holdparent::create() { frame_speed = 0; }

void Holdparent::removed() {
  if (playing_level()) drop_key();
  if (!held) return;
  if (auto* hero = first<Hero>()) use_hands(*hero, Hero::FREE);
  for (KindId type : families<Player_warp, Doorpelto, Doorpelto_exit>)
    if (auto* carrier = dynamic_cast<Carrier*>(world.first(type))) carrier->holding = 0;
}

void Holdparent::draw(Canvas& canvas) { canvas.sprite(sprite, frame, nearest(x), y); }

void Holdparent::be_untouchable() {
  inmune = true;
  alarm[3] = kUntouchableFrames;
}

// --- Free ------------------------------------------------------------------------------------

void Holdparent::step() {
  if (vspeed < 0) y = std::max<double>(y, kHighest);
  swimming = is_swum(y, kDiveDepth);
  if (held) return;
  auto* hero = first<Hero>();
  if (hero != nullptr && is_within_reach(*hero)) be_taken(*hero);
  if (hero != nullptr) lift_hero(*hero);
  move_freely();
  meet_liquid();
  if (!gone() && (modo_lava || swimming)) float_down(*this);
}

bool Holdparent::is_within_reach(const Hero& hero) const {
  if (inmune || !can_be_taken() || spares(GRAB_PROOF, *this)) return false;
  if (sprite->height() > kTallestTaken) return false;
  Box mine = box(), his = hero.box();
  Box side{mine.left - 6, mine.top + 8, mine.left, mine.bottom - 4};
  if (hero.direct < 0) side = side.moved(mine.right - side.left, 0);
  return his.touches(side) && more(his.bottom, mine.top + 5) && less(his.top, mine.bottom - 4) &&
         canhold();
}

void Holdparent::be_taken(Hero& hero) {
  use_hands(hero, Hero::CARRYING);
  if (global.apariencia == KAVRA)
    chance.pick({snd<"snd_KAVRA_take1">, snd<"snd_KAVRA_take2">}).play();
  held = true;
  carrier = {};
  depth = kFront;
  gravity = 0;
  set_speed(0);
}

bool Holdparent::bears(const Hero& hero, const Box& area, const Instance* top) const {
  Box soles = hero.box();
  soles.top = soles.bottom;
  if (!soles.touches(area)) return false;
  std::vector<Instance*> floors;
  for (KindId family : kFloors) world.touching_all(family, soles.moved(0, 1), &hero, floors);
  return std::ranges::none_of(floors, [&](const Instance* floor) {
    return floor != this && floor != top && floor->top() > soles.bottom;
  });
}

// The trampoline places him itself.
void Holdparent::lift_hero(Hero& hero) {
  if (frame_speed == 0 || inmune || vspeed == 0 || hspeed != 0 || is<Spring>() ||
      spares(RIDE_PROOF, *this))
    return;
  Box band = box();
  band.bottom = band.top + 7;
  band.top -= 8;
  if (bears(hero, band)) hero.y = std::ceil(top() - 31 + vspeed);
}

void Holdparent::move_freely() {
  bool played = exists<Pelto>();
  if (played && inwall) return leave_wall();
  Physicsparent::step();
  if (!played) return;
  if (stands()) hspeed = approach(hspeed, 0, kFriction);
  if (vspeed < 0 && touching_any(*this, kSolids, inner_rows(*this))) {
    hspeed = 0;
    inwall = true;
  }
}

void Holdparent::leave_wall() {
  if (is_one_of(*this, kinds<Pibbet_hold, Pyrrot_hold>)) direct = -direct;
  leave_walls(*this, Squeezed::yields);
  Box rows = inner_rows(*this);
  inwall = touching_any(*this, kSolidWalls, rows) || touching<Onewaygate_left>(rows) ||
           touching<Onewaygate_right>(rows);
  if (!inwall) return;
  find_room(*this);  // as under the ceiling into which he held it up
  vspeed = 0;
}

void Holdparent::meet_liquid() {
  constexpr double kLostDepth = 24;
  if (!modo_lava && is_in_lava(*this) && !floats() && !is<Pyrrot_hold>()) {
    splash(nearest(box().xcentre()));
    modo_lava = true;
  } else if (more(y, world.room_height) || (modo_lava && below_surface(bottom(), kLostDepth))) {
    leave_level();
  } else if (global.bg_level == "castle" && is_out_of_lava(*this)) {  // poison keeps hold
    modo_lava = false;
  }
}

void Holdparent::collide_walls() {
  slip_out();
  if (!turn_at(kSolids, Squeezed::yields)) return;
  direct = -direct;
  if (!walk) hspeed = 0;
}

void Holdparent::apply_vertical_physics() {
  constexpr Fall kAir{0.15, 4}, kWater{0.02, 1}, kLava{0.02, 0.03};
  bool fell = vspeed > 0;
  fall(modo_lava ? kLava : swimming ? kWater : kAir);
  if (fell && vspeed < 0) hspeed = approach(hspeed, 0, kFriction);  // it bounced
  if (modo_lava && !stands()) hspeed = 0;
}

void Holdparent::flipped(Instance& hitter) {
  constexpr double kHop = 3, kSwimmingHop = 1.5, kSideways = 0.6;
  vspeed = swimming ? -kSwimmingHop : -kHop;
  if (double way = away_from(hitter, *this)) hspeed = kSideways * way;
}

void Holdparent::touch_block(Blockparent& block) {
  constexpr double kHop = -3, kSlowHop = -1.8;
  if (held || block.vspeed >= 0) return;
  if (kickme) {
    vspeed = slow_theme() ? kSlowHop : kHop;
    y -= 1;
    kickme = false;
    alarm[2] = 4;
  } else if (vspeed < 0) {
    stomped(block);
  }
}

void Holdparent::touch_hero(Hero& hero) {
  if (held) return;
  const double deepest = is<Pyrrot_hold>() ? 12 : 5;
  if (hero.vspeed > 0 && comes_from_above(hero, *this, deepest)) return stomped(hero);
  if (canhold() || inmune || spares(KNOCK_PROOF, *this)) return;

  if (!sound_kick().playing()) sound_kick().play();
  if (!exists<Spinthump>()) {
    Instance& impact = make_thump(hero);
    impact.xscale = impact.yscale = 0.5;
  }
  direct = hero.box().xcentre() > box().xcentre() ? -1 : 1;
  hspeed = hero.hspeed + (swimming ? 0 : direct);
  vspeed = swimming ? 0.5 : -0.5;
  be_untouchable();
}

// --- Carried ---------------------------------------------------------------------------------

void Holdparent::end_step() {
  if (!held) return ride(1);
  if (auto* hero = first<Hero>()) return go_with(*hero);
  go_with_figure();
}

void Holdparent::go_with(Hero& hero) {
  swimming = false;
  vspeed = 0;
  if (falls_from(hero)) {
    let_go(hero);
    inwall = touching_any(*this, kSolidWalls, box());
    hspeed = hero.hspeed == 0 ? hero.direct : hero.hspeed / 2;
    return be_untouchable();
  }

  if (hero.holding == Hero::CARRYING && !spin_of(hero).places.empty()) {
    if (alarm[0] < 0) alarm[0] = 1;
    x = hero.x + grip().shift + spin_x;
  } else {
    bool modern = global.apariencia == KAVRA, turns = !modern && hero.turning;
    depth = modern || turns ? kBehind : kFront;
    x = hero.x + grip().shift + (turns ? 0 : carried_ahead(grip().reach) * hero.direct);
    shake = 0;
    alarm[0] = 0;
  }
  double roof = world.view().top - 20;
  y = hero.y + 4 < roof ? roof : hero.y + carried_height();
  visible = true;

  if (keys.held(global.lanzar_agarrar)) {
    use_hands(hero, Hero::CARRYING);
    turn_with(hero);
  } else if (hero.disablecontrols == Hero::ENABLED && !global.key_br) {
    let_go(hero);
    release();
  }
}

bool Holdparent::falls_from(const Hero& hero) const {
  return hero.helice_fly == Hero::PROPELLER_DIVES || hero.stuntime > 0 ||
         (global.powerup == BALLOON && !exists<Pelto_transform2>());
}

void Holdparent::let_go(Hero& hero) {
  use_hands(hero, Hero::FREE);
  y -= 1;
  held = modo_lava = false;  // what he has taken out of poison would hang in the air
  depth = 0;
  shake = 0;
  alarm[0] = 0;
}

void Holdparent::go_with_figure() {
  Instance* stand_in = figure();
  auto* carrier = dynamic_cast<Carrier*>(stand_in);
  if (carrier == nullptr) {
    held = false;
    return leave_walls(*this, Squeezed::yields);  // he held it into one
  }
  x = stand_in->x + grip().shift + carried_ahead(grip().reach) * carrier->direct;
  y = stand_in->y + carried_height();
  carrier->myitem = sprite;
  carrier->item_frame = frame;
  carrier->holding = Hero::CARRYING;
  visible = false;
}

void Holdparent::alarm0() {
  auto* hero = first<Hero>();
  if (hero == nullptr) {
    shake = 0;
    spin_x = 0;
    return;
  }
  Spin spin = spin_of(*hero);
  if (spin.places.empty()) return;
  if (shake >= static_cast<int>(spin.places.size())) shake = 0;
  const auto& place = spin.places[static_cast<std::size_t>(shake++)];
  spin_x = place.offset;
  depth = place.depth;
  alarm[0] = spin.frames;
}

void Holdparent::release() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  if (keys.held(global.abajo)) {
    inwall = touching_any(*this, kDropTraps, box());
    hspeed = 0;
    if (touching<Slopeparent>(box()))
      vspeed = 0.1;
    else
      hspeed = hero->hspeed == 0 ? 0.7 * hero->direct : hero->hspeed / 2;
  } else if (global.apariencia == PELK && keys.held(global.arriba)) {
    toss(*hero);
  } else {
    fling(*hero);
  }
  be_untouchable();
}

void Holdparent::show_kick(Hero& hero) {
  if (global.apariencia == KAVRA) {
    Sound first = snd<"snd_KAVRA_throw1">;
    chance.pick({first, first, snd<"snd_KAVRA_throw2">}).play();
  } else {
    sound_kick().play();
    make_puff(box().xcentre(), y - 2, spr<"spr_spinthump">);
  }
  throw_pose(hero);
}

void Holdparent::toss(Hero& hero) {
  show_kick(hero);
  hspeed = hero.hspeed == 0 ? 0 : hero.direct / 2.0;
  vspeed = kTossSpeed;
  inwall = touching_any(*this, kDropTraps, box());
}

void Holdparent::fling(Hero& hero) {
  y += 1;
  bouncy = true;
  show_kick(hero);
  end_propeller(hero);
  inwall = touching_any(*this, kSolidWalls, box());
  if (inwall) return;
  hspeed = (kThrowSpeed + std::abs(hero.hspeed)) * hero.direct;
  vspeed = kThrowRise;
}

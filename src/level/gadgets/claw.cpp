#include "level/gadgets/claw.h"

#include <algorithm>
#include <cmath>

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/powerupparent.h"
#include "core/parents/surroundings.h"
#include "core/words/exceptions.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/shell_held.h"
#include "enemies/walkers/snow_ball_held.h"
#include "enemies/walkers/walker.h"
#include "engine/world/reals.h"
#include "hazards/muncher.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "level/gadgets/spring_land.h"
#include "mounts/carried/shell.h"
#include "mounts/carried/snow_ball.h"

namespace {

constexpr double kAnchorAbove = 41;
constexpr int kFirstRest = 5, kRest = 40, kRestOnFloor = 60, kGrips = 30;

constexpr double kSwing = 0.05, kFastest = 3, kThrownBack = 2;
constexpr double kHangs = 9;  // px from his place down to the ring
constexpr double kSlide = 4;  // px in a frame
constexpr double kReach = 24, kMiddle = 16;
constexpr double kThingBelow = 9, kFlameBelow = 16, kHalf = 8;
constexpr double kViewEdge = 8;
constexpr double kSpinJump = -3.3, kThinSpinJump = -2.3;
constexpr double kFast = 2.8, kSlow = 1;  // of the ring

// How high he leaps off a ring that swings slowly, well and fast.
struct Leaps {
  double slow, medium, fast;
};
constexpr Leaps kLeaps{-4.15, -4.25, -4.6}, kThinLeaps{-3.05, -3.15, -3.5};
constexpr Leaps kHenLeaps{-4.65, -4.75, -5}, kThinHenLeaps{-3.65, -3.75, -4};

constexpr auto kSprings = families<Bumper, Spring_land>;
constexpr auto kAlwaysCaught = families<Shell_held, Snow_ball_held, Eggparent, Powerupparent,
                                        Drovi_abandon, Drovi_runaway, Spike_ball>;
// They don't walk off when it drops them, but fly as it swings.
constexpr auto kThrown =
    families<Holdparent, Spring_land, Muncher, Eggparent, Drovi_abandon, Drovi_runaway, Superflower,
             Fireflower, Kest, Spiny_ball, Magiquelo, Spike, Topero, Cumbel, Spike_ball>;

Sound sound_clawin() {
  return by_style(snd<"snd_ORVO_clawin">, snd<"snd_TESK_clawin">, snd<"snd_clawin">,
                  snd<"snd_KAVRA_clawin">);
}
Sound sound_clawout() {
  return by_style(snd<"snd_ORVO_clawout">, snd<"snd_TESK_clawout">, snd<"snd_clawout">,
                  snd<"snd_KAVRA_clawout">);
}

double leap(double swing) {
  const bool hen = global.powerup == HEN;
  const Leaps& leaps =
      night_sky() ? (hen ? kThinHenLeaps : kThinLeaps) : (hen ? kHenLeaps : kLeaps);
  const double speed = std::abs(swing);
  return more(speed, kFast) ? leaps.fast : less(speed, kSlow) ? leaps.slow : leaps.medium;
}

double hang() { return global.apariencia != KAVRA ? kHangs : global.powerup == SMALL ? 6 : 2; }

Box flank(const Hero& hero, int way) {
  const Box box = hero.box();
  const double edge = way > 0 ? box.right : box.left - 1;
  return {edge, box.top + 4, edge + 1, box.bottom - 1};
}

double bounded(double speed) { return std::clamp(speed, -kFastest, kFastest); }

}  // namespace

void Claw::create() {
  sprite = in_style<"claw">();
  frame_speed = 0;
  chain_ = Claw_chain(x, y - kAnchorAbove);
  alarm[0] = kFirstRest;
}

void Claw::draw(Canvas& canvas) {
  const Sprite links = in_style<"claw_chain">();
  const auto& knots = chain_.knots;
  canvas.sprite(links, 0, knots[0].x, knots[0].y - 2);
  for (std::size_t i = 1; i + 1 < knots.size(); ++i)
    canvas.sprite(links, 1, knots[i].x, knots[i].y);
  canvas.sprite(sprite, hold, x, y);
}

bool Claw::is_in(Families solids) const { return touching_any(*this, solids, box()); }

void Claw::step() {
  chain_.step();
  x = chain_.ring().x;
  y = chain_.ring().y;
  auto* hero = first<Hero>();
  if (hold == HERO && hero != nullptr) meet_walls(*hero);
}

void Claw::end_step() {
  auto* hero = first<Hero>();
  if (hold == HERO) {
    if (hero == nullptr)
      hold = EMPTY;
    else
      swing(*hero);
    return;
  }
  if (hold == THING) return keep_thing();
  if (ready_ == ANYTHING) catch_something();
  if (hold == EMPTY && hero != nullptr && can_catch(*hero)) catch_hero(*hero);
}

// --- The hero --------------------------------------------------------------------------------

bool Claw::can_catch(const Hero& hero) const {
  return ready_ != NOTHING && hero.inclown == Hero::ON_FOOT && global.powerup != BALLOON &&
         touches(hero) && !is_in(kSolidWalls) && !touching<Bumper>(box()) &&
         fits(hero, hero.x, std::fmin(hero.y, y - hang()));
}

void Claw::catch_hero(Hero& hero) {
  sound_clawin().restart();
  hold = HERO;
  Claw_chain::Knot& ring = chain_.ring();
  ring.x = hero.x;
  if (more(hero.y, y + 4)) ring.y = hero.y + hang();
  ring.xspeed = bounded(hero.hspeed);
  slides_ = std::fmax(y - hang() - hero.y, 0);

  be_caught(hero, Hero::CLAWED);
}

void Claw::let_go() {
  if (hold == HERO) let_go_of_hero(kRest);
}

void Claw::let_go_of_hero(int rest) {
  sound_clawout().restart();
  ready_ = NOTHING;
  alarm[0] = rest;
  hold = EMPTY;
  if (auto* hero = first<Hero>()) be_let_go(*hero);
}

// What he runs into while he swings.
void Claw::meet_walls(Hero& hero) {
  double& speed = chain_.ring().xspeed;
  for (int way : {1, -1}) {
    const Box beside = flank(hero, way);
    const bool towards = speed * way > 0;
    if (touching_any(hero, kSprings, beside)) {
      speed = -kThrownBack * way;
    } else if (towards && touching_any(hero, kSolidWalls, beside)) {
      speed = 0;
    } else if (Instance* gate = world.touching(gate_against(way), beside, Exactly::box, &hero);
               gate != nullptr && towards) {
      speed = 0;
      wobble(gate);
    }
  }
  const Levelmanager* camera = level();
  if (exists<Autoscroll>() && camera != nullptr && !camera->barrier &&
      at_most(hero.x, world.view().left + kViewEdge))
    let_go_of_hero(kRest);
}

void Claw::swing(Hero& hero) {
  if (global.powerup == BALLOON) {
    be_let_go(hero);
    hold = EMPTY;
    ready_ = NOTHING;
    alarm[0] = kRest;
    return;
  }
  pin(hero);
  read_keys(hero);
}

bool Claw::fits(const Hero& hero, double to_x, double to_y) const {
  Box body = hero.box().moved(to_x - hero.x, to_y - hero.y);
  body.bottom -= 1;  // he may hang right over the floor
  return !touching_any(hero, kSolidWalls, body);
}

// It follows him where there is no room for him.
void Claw::pin(Hero& hero) {
  be_held(hero);
  slides_ = approach(slides_, 0, kSlide);
  const double rests = y - hang(), to_y = rests - slides_;
  if (fits(hero, x, rests) && fits(hero, x, to_y)) {
    hero.x = x;
    hero.y = to_y;
    return;
  }
  Claw_chain::Knot& ring = chain_.ring();
  x = ring.x = hero.x;
  y = ring.y = hero.y + hang();
  ring.xspeed = ring.yspeed = 0;
  slides_ = 0;
}

void Claw::read_keys(Hero& hero) {
  double& speed = chain_.ring().xspeed;
  const int way = keys.held(global.derecha) - keys.held(global.izquierda);
  if (way != 0 && !touching_any(hero, families<Solid, Bumper>, flank(hero, way)))
    speed = way > 0 ? std::fmin(speed + kSwing, kFastest) : std::fmax(speed - kSwing, -kFastest);

  const bool jumps = keys.pressed(global.saltar), spins = keys.pressed(global.saltar_spin);
  const bool can_spin = (global.apariencia == PELK || global.apariencia == KAVRA) &&
                        hero.holding == Hero::FREE && global.drovi == NO_RIDE;
  const Box body = hero.box();
  const Instance* floor =
      touching_any(hero, families<Solidtop, Physicssolid, Bullezorb_base>,
                   {body.left + 4, body.bottom, body.right - 4, body.bottom + 1});
  const bool lifted = floor != nullptr && floor->vspeed < 0;
  const bool leaps = jumps && !spins, twirls = spins && !jumps && can_spin;
  if (!leaps && !twirls && !keys.pressed(global.abajo) && !lifted) return;

  let_go_of_hero(lifted ? kRestOnFloor : kRest);
  hero.hspeed = speed;
  if (leaps) leap_off(hero, leap(speed), false);
  if (twirls) leap_off(hero, night_sky() ? kThinSpinJump : kSpinJump, true);
}

// --- Things ----------------------------------------------------------------------------------

void Claw::catch_something() {
  std::vector<Instance*> found;
  world.touching_all(::kind<Physicsparent>, box(), this, found);
  for (Instance* thing : found) {
    auto& caught = static_cast<Physicsparent&>(*thing);
    if (!can_catch(caught)) continue;
    catch_thing(caught);
    return;
  }
}

bool Claw::can_catch(const Physicsparent& thing) const {
  if (!thing.visible || spares(CLAW_PROOF, thing)) return false;
  if (thing.is<Flarn>()) return true;
  const bool falls = thing.vspeed != 0;
  if (thing.is<Muncher>())
    return falls && !static_cast<const Muncher&>(thing).mebelow &&
           !is_in(families<Solid, Bullezorb_base>);
  if (is_in(kSolidWalls)) return false;
  if (thing.is<Spring_land>()) return falls && !static_cast<const Spring_land&>(thing).mebelow;
  if (is_of_any(thing, kAlwaysCaught)) return true;
  if (const auto* carried = dynamic_cast<const Holdparent*>(&thing))
    return !carried->held && carried->inup == 0;
  if (const auto* enemy = dynamic_cast<const Enemyparent*>(&thing))
    return enemy->inup == 0 && enemy->stomp != WORTHLESS &&
           (enemy->hardness < INVULNERABLE || thing.is<Hubbet_ceiling>());
  return false;
}

void Claw::catch_thing(Physicsparent& thing) {
  sound_clawin().restart();
  chain_.ring().xspeed = bounded(thing.hspeed);
  hold = THING;
  grips_ = true;
  alarm[1] = kGrips;

  Physicsparent* caught = &thing;
  if (auto* shell = dynamic_cast<Shell_held*>(&thing)) caught = &shell->come_to_rest();
  if (auto* snow = dynamic_cast<Snow_ball_held*>(&thing)) caught = &snow->come_to_rest();
  if (caught->paracaidas) {
    caught->paracaidas = false;
    if (dynamic_cast<Walker*>(caught) != nullptr) caught->special_hit(*this);  // walks again
  }
  // The ball falls when it is let go; the coal hangs head down.
  if (is_of_any(*caught, families<Spike_ball, Flarn>)) caught->special_hit(*this);
  if (auto* hanging = dynamic_cast<Clawed*>(caught)) hanging->claw = true;
  hold_obj_ = *caught;
  posx_ = caught->sprite->xorigin() == 0 ? kHalf : 0;
  posy_ = caught->is<Flarn>() ? kFlameBelow : kThingBelow;
  keep_thing();
}

void Claw::keep_thing() {
  Physicsparent* thing = hold_obj_.even_asleep();
  if (thing != nullptr && thing->asleep()) return;  // it wakes a frame after its ring is in view
  const auto* carried = dynamic_cast<const Holdparent*>(thing);
  if (thing == nullptr || !thing->visible || (carried != nullptr && carried->held)) {
    if (!::outside_view(*this)) forget_thing();
    return;
  }
  thing->x = x - posx_;
  thing->y = y + posy_;
  thing->hspeed = thing->vspeed = thing->gravity = 0;

  const auto* hero = first<Hero>();
  const bool below =
      hero != nullptr && more(hero->y + kMiddle, y) && less(std::abs(hero->x - x), kReach);
  const bool blocked =
      is_in(families<Solid, Bullezorb_base>) || (!thing->is<Muncher>() && is_in(kSolidWalls));
  if (!grips_ && below && !blocked) drop_thing();
}

void Claw::drop_thing() {
  Physicsparent& thing = *hold_obj_;
  const Box held = thing.box();  // a low ring holds it in the floor
  const Instance* floor =
      touching_any(thing, kSolidWalls, {held.left, held.bottom, held.right, held.bottom});
  if (floor != nullptr && floor->top() > held.top) put_on(thing, floor->top());
  if (thing.is<Cralk>())
    thing.special_hit(*this);
  else if (is_of_any(thing, kThrown))
    thing.hspeed = chain_.ring().xspeed;
  else
    thing.alarm[Physicsparent::SETS_OFF] = 2;
  forget_thing();
}

void Claw::forget_thing() {
  sound_clawout().restart();
  hold = EMPTY;
  if (auto* hanging = dynamic_cast<Clawed*>(hold_obj_.get())) hanging->claw = false;
  hold_obj_ = {};
  ready_ = ONLY_HIM;
  alarm[0] = kRest;
}

#include "bosses/final_boss.h"

#include <algorithm>
#include <cmath>

#include "bosses/vorgo_dead.h"
#include "bosses/vorgo_fire.h"
#include "core/parents/blockparent.h"
#include "core/words/roles.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kFireHits = 20;

constexpr double kGravity = 0.1, kFastestFall = 3.2;
constexpr double kWalk = 0.6, kPatrol = 0.3, kPatrolWidth = 64;
constexpr double kBump = 1, kSlowBump = 0.5;
constexpr double kFastestLeap = 16;

constexpr double kShove = 3, kShoveUp = 5, kSlowShoveUp = 2.125;
constexpr double kHeroMiddle = 16, kShoulders = -12;  // below their places

constexpr double kFlung = 1, kFlungUp = 3.5;

constexpr double kFlameSpeed = 1.5;

}  // namespace

void Final_boss::begin() { firehitpoints = kFireHits; }

void Final_boss::step() {
  walk();
  collide_walls();
  apply_vertical_physics();
  if (cooldown > 0) --cooldown;
}

// --- His ways --------------------------------------------------------------------------------

void Final_boss::stand_still() {
  if (prevhspeed == 0) prevhspeed = hspeed;
  hspeed = 0;
}

void Final_boss::pace(bool busy) {
  const auto* hero = first<Hero>();
  if (hero == nullptr) return;
  // Off his beat there is no way on for him once he is right under or over the hero.
  const bool arrived = more(x - xstart, kPatrolWidth) && at_most(std::abs(hero->x - x), kWalk);
  if (busy || arrived) return stand_still();
  if (more(hero->x, x)) {
    hspeed = kWalk;
  } else if (prevhspeed != 0) {
    hspeed = prevhspeed;
    prevhspeed = 0;
  } else if (hspeed != 0) {
    const double way = sign(hspeed);
    hspeed = more((x - xstart) * way, kPatrolWidth) ? -kPatrol * way : kPatrol * way;
  }
}

double Final_boss::leap_speed(double least) const {
  const auto* hero = first<Hero>();
  if (hero == nullptr) return 0;
  const auto [nearer, further] = std::minmax({std::abs(x), std::abs(hero->x)});
  return std::min(further / std::max(nearer, 1.0) + least, kFastestLeap);
}

bool Final_boss::hero_is_behind() const {
  const auto* hero = first<Hero>();
  return hero != nullptr && less((hero->x - x) * direct, 0);
}

Vorgo_fire& Final_boss::breathe(double ahead, double below) {
  snd<"snd_TESK_vorgo_fire">.play();
  auto& flame = make<Vorgo_fire>(x + ahead * direct, y + below);
  flame.hspeed = kFlameSpeed * direct;
  flame.direct = direct;
  return flame;
}

// --- Walls, floors and what lies below them --------------------------------------------------

void Final_boss::meet_wall() { hspeed = direct > 0 && hspeed > 0 ? 0 : -hspeed; }

void Final_boss::collide_walls() {
  if (!runs_into(*this, kSolidsAndCarried)) return;
  if (more((xstart - x) * sign(hspeed), kPatrolWidth)) xstart = x;  // it keeps him from his beat
  meet_wall();
  if (runs_into(*this, kSolidsAndCarried)) hspeed = 0;  // he fills a pit
  leave_walls(*this, Squeezed::stays);
}

Final_boss::Fall Final_boss::air() const { return {kGravity, kFastestFall}; }

void Final_boss::apply_vertical_physics() {
  const bool rises = vspeed < 0;
  const bool has_landed = lands(air());
  if (rises && vspeed == 0) bump_head();
  if (has_landed) land();

  if (is_in_lava(*this)) {
    cry_out();
    make<Vorgo_dead>(x, y).direct = direct;
    return remove(*this);
  }
  if (has_fallen_out(*this)) {
    cry_out();
    return fall_out(thud_of_vorgo());
  }
  ride_platforms();
}

void Final_boss::touch_block(Blockparent& block) {
  if (block.comes_up_under(*this)) vspeed = -(slow_theme() ? kSlowBump : kBump);
}

// --- The hero --------------------------------------------------------------------------------

void Final_boss::touch_hero(Hero& hero) {
  if (exists<Invincibility>()) return;
  if (global.drovi != NO_RIDE && is_trodden_on(hero)) return bear_rider(hero);
  if (global.apariencia >= PELK) {
    shove(hero);
    if (less(hero.y + kHeroMiddle, y + kShoulders))
      hero.vspeed = -(floating_theme() ? kSlowShoveUp : kShoveUp);
  }
  hero.take_hit();
}

void Final_boss::shove(Hero& hero) const {
  const double across = hero.x - x, down = hero.y + kHeroMiddle - y;
  const double way = std::hypot(across, down);
  hero.hspeed = kShove * (way > 0 ? across / way : 1);
}

void Final_boss::bear_rider(Hero& hero) {
  auto* shell = dynamic_cast<Mount*>(world.first(::kind<Tobbel_ossel>));
  if (shell != nullptr && shell->gran_golpe) {
    by_style(snd<"snd_ORVO_kick">, snd<"snd_KAVRA_kick">).play();
    hero.stomp_bounce();
    shell->gran_golpe = false;
    return die(hero);
  }
  boss_hit_sound();
  flash();
  if (--firehitpoints <= 0) die(hero);
  shove(hero);
  hero.stomp_bounce();
}

// --- His end ---------------------------------------------------------------------------------

void Final_boss::cry_out() {
  drop_key();
  by_style(snd<"snd_ORVO_vorgo_dead">, snd<"snd_TESK_vorgo_dead">, snd<"snd_vorgo_dead">,
           snd<"snd_KAVRA_vorgo_dead">)
      .restart();
}

void Final_boss::die(Instance&) {
  if (gone()) return;
  cry_out();
  auto& corpse = make<Vorgo_dead>(x, y);
  corpse.direct = direct;
  corpse.hspeed = -kFlung * direct;
  corpse.vspeed = -kFlungUp;
  remove(*this);
}

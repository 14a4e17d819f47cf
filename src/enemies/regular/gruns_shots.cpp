#include "enemies/regular/gruns_shots.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/frozenpelto.h"
#include "hero/hero.h"

// --- Fire ------------------------------------------------------------------------------------

void Fireball_grun::contacts(Contacts<Fireball_grun> on) {
  on.ignore<Enemyparent>();
  on.touch<Tumbrek>(&Fireball_grun::touch_wheel);
  on.ignore<Pyrrot_hold>();
  on.touch<Pelto>(&Fireball_grun::touch_hero);
}

void Fireball_grun::touch_hero(Hero& hero) { hero.take_hit(); }

void Fireball_grun::burst() {
  if (!gone()) go_out();
}

// --- Snow ------------------------------------------------------------------------------------

namespace {
constexpr int kFreezesAfter = 10, kFirstFlake = 10;  // frames
constexpr double kRoll = 0.15;
constexpr double kHalfPuff = 8;
}  // namespace

void Snowball_grun::create() {
  sprite = in_style<"snowball">();
  frame_speed = by_style(kRoll, 0.0);
  alarm[1] = kFreezesAfter;
  if (global.apariencia == KAVRA) alarm[0] = kFirstFlake;
  if (starts_in_wall()) burst();
}

void Snowball_grun::contacts(Contacts<Snowball_grun> on) {
  on.touch<Enemyparent>(&Snowball_grun::touch_others);
  on.touch<Snowball>(&Snowball_grun::touch_shot);
  on.touch<Fireball>(&Snowball_grun::touch_shot);
  on.touch<Frozenpelto>(&Snowball_grun::touch_ice);
  on.touch<Pelto>(&Snowball_grun::touch_hero);
}

void Snowball_grun::touch_others(Enemyparent& enemy) {
  if (ready) touch_enemy(enemy);
}

void Snowball_grun::touch_shot(Thrown& shot) {
  shot.burst();
  burst();
}

void Snowball_grun::touch_hero(Hero& hero) {
  freeze_hero(hero);
  if (hero.gone()) remove(*this);
}

void Snowball_grun::burst() {
  if (global.apariencia == KAVRA) return Snowball::burst();
  if (gone()) return;
  make_puff(x - kHalfPuff, y);
  remove(*this);
}

// --- Wood ------------------------------------------------------------------------------------

namespace {

constexpr int kRisesFor = 32, kLevelFor = 15, kTurnsAfter = 8, kFades = 360, kLasts = 480,
              kFlicker = 7;  // frames
constexpr double kRise = 0.75, kEasing = 0.05;
constexpr double kTurning = 0.075, kReturn = 2;
constexpr double kSpin = 10, kShrinks = 0.2;

}  // namespace

void Boomerang::create() {
  sprite = in_style<"boomerang">();
  frame_speed = 0;
  vspeed = -kRise;
  alarm[0] = kRisesFor;
  alarm[3] = kFades;
  alarm[4] = kLasts;
}

void Boomerang::alarm0() {
  ready2 = LEVELS_OUT;
  alarm[1] = kLevelFor;
}
void Boomerang::alarm1() {
  ready2 = SINKS;
  alarm[2] = kTurnsAfter;
}
void Boomerang::alarm2() { ready = hspeed > 0 ? 1 : -1; }
void Boomerang::alarm3() {
  alpha = alpha > 0 ? 0 : 1;
  alarm[3] = kFlicker;
}

void Boomerang::step() {
  if (delio) {
    if (at_most(xscale, kShrinks)) return remove(*this);
    xscale = yscale = xscale - kShrinks;
  }
  if (ready2 == LEVELS_OUT) vspeed = approach(vspeed, 0, kEasing);
  if (ready2 == SINKS) vspeed = std::min<double>(vspeed + kEasing, kRise);
  if (ready != 0) {
    hspeed -= kTurning * ready;
    if (at_most(hspeed * ready, -kReturn)) {
      hspeed = -kReturn * ready;
      vspeed = 0;
      ready = 0;
      ready2 = LEVELS_OUT;
      ready3 = true;
    }
  }
  angle -= kSpin;
  if (::outside_view(*this)) return remove(*this);
  const Instance* thrower = parent.get();
  if (ready3 && !delio && thrower != nullptr && thrower->box().touches(box())) delio = true;
}

void Boomerang::contacts(Contacts<Boomerang> on) { on.touch<Pelto>(&Boomerang::touch_hero); }

void Boomerang::touch_hero(Hero& hero) { hero.take_hit(); }

void Boomerang::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y),
                {.xscale = xscale, .yscale = yscale, .angle = angle, .alpha = alpha});
}

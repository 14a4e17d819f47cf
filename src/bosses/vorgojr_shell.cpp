#include "bosses/vorgojr_shell.h"

#include <algorithm>
#include <cmath>

#include "bosses/vorgojr.h"
#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/remains/enemyparent_lava.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/shots/hits.h"

namespace {

constexpr Sprite kOpens = spr<"spr_KAVRA_vorgojr_shell_outside">;
constexpr double kAnimation = 0.3, kKavraAnimation = 0.6, kOpening = 0.5;

constexpr int kNoHelp = 2;  // of `stomp`: only a spin or a ride bounces off
constexpr int kUntilCharge = 30, kUntilHalt = 420, kHalts = 16, kGoesOn = 120;
constexpr double kNear = 184;  // px

constexpr double kGain = 0.0545, kFastest = 2;
constexpr double kHop = 2, kBounce = 3, kLedgeHop = 2.5;
constexpr double kLessInWater = 2, kLessHopInWater = 1;
constexpr double kDive = 4, kLavaLine = 4;

}  // namespace

void Vorgojr_shell::create() {
  sprite = in_style<"vorgojr_shell">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
  hardness = INVULNERABLE;
  stomp = kNoHelp;
  direct = 1;
  alarm[CHARGE] = kUntilCharge;
  alarm[HALT] = kUntilHalt;
}

// --- Whirling --------------------------------------------------------------------------------

void Vorgojr_shell::step() {
  if (stomp < 0) {  // opens
    vspeed = gravity = 0;
    return;
  }
  swimming = is_swum(y, kDive);
  collide_walls();
  apply_vertical_physics();
  if (gone()) return;
  if (sink_into_lava(*this, bottom() + kLavaLine, direct)) return;
  if (is_at_ledge()) vspeed = -(kLedgeHop - (swimming ? kLessHopInWater : 0));
}

void Vorgojr_shell::end_step() {
  if (!charge) return;
  const double way = side_of_hero(*this);
  hspeed = way * std::min(hspeed * way + kGain, kFastest);
}

void Vorgojr_shell::collide_walls() {
  if (!runs_into(*this, kSolids)) return;
  auto* shock = static_cast<Holdparent*>(
      world.touching(::kind<Block_pow_hold>, column_beside(box(), hspeed), Exactly::box, this));
  if (shock != nullptr && !shock->held) strike(*shock);
  if (!sound_bump().playing()) sound_bump().play();
  make_kind<Blockbumper>(x, y);
  leave_walls(*this, Squeezed::stays);
  hspeed = 0;
  if (stands()) vspeed = -(kBounce - (swimming ? kLessInWater : 0));
}

void Vorgojr_shell::touch_block(Blockparent& block) {
  if (block.comes_up_under(*this)) vspeed = -kHop;
}

void Vorgojr_shell::contacts(Contacts<Vorgojr_shell> on) {
  on.touch<Enemyparent_held>(&Vorgojr_shell::touch_thrown);
  on.touch<Enemyparent>(&Vorgojr_shell::touch_enemy);
}

void Vorgojr_shell::touch_enemy(Enemyparent& enemy) {
  if (hspeed == 0 || enemy.hardness >= INVULNERABLE) return;
  if (auto* hero = first<Hero>()) musicalscale_shell(hero->hitpoint, enemy);
  enemy.die(*this);
}

void Vorgojr_shell::touch_thrown(Physicsparent& thing) {
  sound_kick().restart();
  thing.die(*this);
}

void Vorgojr_shell::die(Instance& hitter) { leave_young_corpse(*this, hitter); }

// --- Looking out -----------------------------------------------------------------------------

void Vorgojr_shell::alarm0() {
  charge = false;
  hspeed = 0;
  vspeed = -kHop;
  alarm[LOOK_OUT] = kHalts;
}

void Vorgojr_shell::alarm1() {
  const auto* hero = first<Hero>();
  if (hero == nullptr || !less(std::abs(hero->x - x), kNear)) {
    charge = true;
    alarm[HALT] = kGoesOn;
  } else if (global.apariencia == KAVRA) {
    snd<"snd_KAVRA_vorgojr_outside">.play();
    sprite = kOpens;
    frame = 0;
    frame_speed = kOpening;
    hspeed = 0;
    stomp = -1;
  } else {
    come_out();
  }
}

void Vorgojr_shell::animation_end() {
  if (sprite == kOpens) come_out();
}

void Vorgojr_shell::come_out() {
  auto& boss = static_cast<Vorgojr&>(
      *world.make(global.apariencia == KAVRA ? ::kind<KAVRA_vorgojr> : ::kind<Vorgojr>, x, y));
  boss.firehitpoints = firehitpoints;
  boss.hitpoints = hitpoints;
  boss.wings = wings;
  boss.key = key;
  remove(*this);
}

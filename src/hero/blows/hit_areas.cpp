#include "hero/blows/hit_areas.h"

#include "core/parents/blockparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/pelto.h"
#include "hero/pelto_moves.h"
#include "items/blocks/block.h"

namespace {

constexpr int kBump = 2;  // frames

constexpr double kBelow = 18;
constexpr int kStandstill = 3, kBreak = 2;  // frames
constexpr double kSpeedUp = 0.5;            // with each broken block

constexpr double kSlideReach = 13, kSlideBelow = 12, kThumpDepth = -9;

constexpr double kShock = 0.5, kDust = 1, kDustDepth = -6;

void end_pound() { remove_all<Groundpount>(); }

}  // namespace

// --- Where a shell bounces -------------------------------------------------------------------

void Blockbumper::create() {
  sprite = spr<"spr_blockbumper">;
  visible = false;
  alarm[0] = kBump;
}

void Blockbumper::contacts(Contacts<Blockbumper> on) {
  on.touch<Blockparent>(&Blockbumper::touch_block);
  on.touch<Enemyparent>(&Blockbumper::touch_enemy);
}

void Blockbumper::touch_block(Blockparent& block) {
  if (block.ready) return;
  sound_bump().restart();
  bool breaks = block.is<Flipblock>() && global.apariencia != PELK;
  breaks ? block.shatter() : block.bump_up();
}

void Blockbumper::touch_enemy(Enemyparent& enemy) {
  if (!enemy.visible || enemy.hardness >= INVULNERABLE) return;
  musicalscale(hitpoint, enemy);
  enemy.flipped(*this);
}

// --- The ground pound ------------------------------------------------------------------------

void Groundpount::create() { sprite = spr<"spr_groundpount">; }

void Groundpount::step() {
  auto* hero = first<Pelto>();
  if (hero == nullptr || hero->groundpount < 2 || hero->groundpount > 3) return remove(*this);
  if (alarm[0] <= 0 && hero->vspeed > 0) spd_temp = hero->vspeed;
  x = hero->x;
  y = hero->y + kBelow + hero->vspeed;
  hero->state = Pelto::AIRBORNE;
  Box feet = under_feet(*hero);
  bool lands = floor_under(*hero, kFloors, feet) && !hero->touching<Blockparent>(feet);
  if (same(hero->vspeed, 0)) ++inc;
  if (lands || inc > kStandstill) remove(*this);
}

void Groundpount::alarm0() {
  if (auto* hero = first<Pelto>()) hero->vspeed = spd_temp + kSpeedUp;
  inc = 0;
}

void Groundpount::contacts(Contacts<Groundpount> on) {
  on.touch<Blockparent>(&Groundpount::touch_block);
}

void Groundpount::touch_block(Blockparent& block) {
  auto* hero = first<Pelto>();
  if (hero == nullptr || block.ready || block.is<Noteblock>()) return end_pound();
  bool small = global.powerup == SMALL, goes_on = keys.held(global.abajo);
  if (block.is<Flipblock>() && !small) {
    block.shatter();
    hero->vspeed = 0;
    if (alarm[0] <= 0) alarm[0] = kBreak;  // for all that he touches meanwhile
    if (!goes_on) return end_pound();
    snd<"snd_KAVRA_groundpount_stop">.restart();
    return;
  }
  block.bump_down();
  end_pound();
}

// --- The belly slide -------------------------------------------------------------------------

void Penguin_attack::create() { sprite = spr<"spr_penguin_attack">; }

void Penguin_attack::step() {
  const auto* hero = first<Pelto>();
  if (hero == nullptr || hero->slide != 1) return remove(*this);
  x = hero->x + kSlideReach * hero->direct;
  y = hero->y + kSlideBelow;
}

void Penguin_attack::contacts(Contacts<Penguin_attack> on) {
  on.touch<Enemyparent_held>(&Penguin_attack::touch_carried);
  on.touch<Enemyparent>(&Penguin_attack::touch_enemy);
  on.touch<Blockparent>(&Penguin_attack::touch_block);
}

void Penguin_attack::knock(Physicsparent& victim) {
  sound_kick().restart();
  Box body = victim.box();
  make_puff(body.xcentre(), body.ycentre() - 8, spr<"spr_KAVRA_spinthump">).depth = kThumpDepth;
  victim.die(*this);
}

void Penguin_attack::touch_carried(Holdparent& carried) {
  if (!carried.held) knock(carried);
}

void Penguin_attack::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness < INVULNERABLE && enemy.stomp != SPIKED) knock(enemy);
}

void Penguin_attack::touch_block(Blockparent& block) {
  if (block.ready) return;
  snd<"snd_bump">.play();
  bool breaks = block.is<Flipblock>() && global.apariencia != PELK;
  breaks ? block.shatter() : block.bump_up();
}

// --- A shock ---------------------------------------------------------------------------------

void Stomp::create() {
  sprite = spr<"spr_stomp">;
  frame_speed = kShock;
  for (double way : {-1.0, 1.0}) {
    Instance& dust = make_puff(way < 0 ? x - 16 : x, y);
    dust.hspeed = kDust * way;
    dust.depth = kDustDepth;
  }
  sound_bump().restart();
}

void Stomp::contacts(Contacts<Stomp> on) { on.touch<Enemyparent>(&Stomp::touch_enemy); }

void Stomp::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE) return;
  musicalscale(hitpoint, enemy);
  enemy.die(*this);
}

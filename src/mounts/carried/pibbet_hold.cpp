#include "mounts/carried/pibbet_hold.h"

#include "core/parents/enemyparent.h"
#include "core/remains/enemy_dead.h"
#include "core/words/global.h"
#include "hero/hero.h"

namespace {
constexpr int kShivers = 540, kGetsUp = 600;  // frames after it was last touched
constexpr double kAnimation = 0.15;
constexpr double kWalk = 0.5, kHop = -1;
}  // namespace

const Pibbet_hold::Looks& Pibbet_hold::looks() const {
  static const Looks kLooks = {spr<"spr_pibbet_hold">, spr<"spr_pibbet_deads">, ::kind<Pibbet>};
  return kLooks;
}

const Pibbet_hold::Looks& Pibbet_hold2::looks() const {
  static const Looks kLooks = {spr<"spr_pibbet_hold2">, spr<"spr_pibbet2_deads">, ::kind<Pibbet2>};
  return kLooks;
}

void Pibbet_hold::create() {
  Enemyparent_held::create();
  sprite = looks().lying;
  frame_speed = kAnimation;
  rest();
}

void Pibbet_hold::rest() {
  shiver_ = 0;
  alarm[4] = kShivers;
  alarm[5] = kGetsUp;
}

void Pibbet_hold::alarm4() {
  if (held) return rest();
  shiver_ = shiver_ == 1 ? -1 : 1;
  alarm[4] = 1;
}

void Pibbet_hold::alarm5() {
  if (exists<Player_warp>()) return rest();
  auto& walker = static_cast<Enemyparent&>(*world.make(looks().walker, x, y));
  walker.hspeed = kWalk * direct;
  walker.key = key;
  if (stands()) walker.vspeed = kHop;
  key = false;
  remove(*this);
}

void Pibbet_hold::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, x + shiver_, y, {.xscale = double(direct)});
}

void Pibbet_hold::stomped(Instance&) {
  auto* hero = first<Hero>();
  if (hero == nullptr || !hero->stompstyle) return;
  hero->stomp_bounce();
  make_kind<Spinsmoke>(box().xcentre() - 8, y);
  remove(*this);
}

void Pibbet_hold::die(Instance& hitter) {
  leave_corpse(*this, hitter, sheet_corpse(looks().corpse, direct));
  remove(*this);
}

#include "core/remains/enemyparent_lava.h"

#include <algorithm>

#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr int kStillFrames = 2;
constexpr double kAnimation = 0.15;
constexpr double kGravity = 0.03, kBossGravity = 0.1;
constexpr double kCap = 0.03, kBossCap = 0.05, kBossSpeed = 0.04;
constexpr double kFloatDepth = 16, kLostDepth = 32, kLostBelowRoom = 16;
constexpr double kTroddenDepth = 6;  // px under its top

constexpr Sprite kStill[] = {spr<"spr_topero_idle">, spr<"spr_topero_idle2">,
                             spr<"spr_topero_throw">};
constexpr Sprite kBosses[] = {spr<"spr_vorgo_walk">, spr<"spr_TESK_vorgo_dead">};

}  // namespace

void Enemyparent_lava::contacts(Contacts<Enemyparent_lava> on) {
  on.touch<Pelto>(&Enemyparent_lava::touch_hero);
}

void Enemyparent_lava::create() {
  frame_speed = 0;
  alarm[0] = kStillFrames;
}

void Enemyparent_lava::alarm0() {
  if (!shows_one_of(*this, kStill)) frame_speed = kAnimation;
}

void Enemyparent_lava::step() {
  bool boss = shows_one_of(*this, kBosses);
  gravity = boss ? kBossGravity : kGravity;
  if (more(vspeed, boss ? kBossCap : kCap)) vspeed = boss ? kBossSpeed : kCap;
  sink_with_surface(*this, kFloatDepth);
  bool drowned = vspeed > 0 && deadly_liquid() && below_surface(y, kLostDepth);
  if (drowned || at_least(y, world.room_height + kLostBelowRoom)) remove(*this);
}

void Enemyparent_lava::touch_hero(Hero& hero) {
  bool spins_on_it = hero.stompstyle && hero.invincible != Hero::STARRED && !exists<Slider>() &&
                     comes_from_above(hero, *this, kTroddenDepth);
  if (spins_on_it || global.drovi != NO_RIDE) hero.stomp_bounce();
}

void Enemyparent_lava::draw(Canvas& canvas) {
  for (Sprite part : {sprite.get(), seat})
    if (part) canvas.sprite(part, frame, nearest(x), y, {.xscale = double(direct)});
}

bool sink_into_lava(Physicsparent& thing, double height, int direct, Sprite look, Sprite seat) {
  if (!deadly_liquid() || liquid() == nullptr || less(height, liquid()->y)) return false;
  splash(thing.x);
  auto& body = make<Enemyparent_lava>(thing.x, thing.y);
  body.sprite = look ? look : thing.sprite.get();
  body.direct = direct;
  body.seat = seat;
  thing.leave_level();
  return true;
}

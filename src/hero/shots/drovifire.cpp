#include "hero/shots/drovifire.h"

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/styles.h"
#include "enemies/walkers/pyrrot.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/shots/hits.h"

namespace {

constexpr double kAnimation = 0.3;
constexpr double kBreath = 1.1, kSpeed = 3, kSlantedSpeed = 2.5;
constexpr int kLeavesMouth = 2;
constexpr double kLost = 32;  // px beside or below the view
constexpr double kSunk = 16;  // px under the surface
constexpr double kInFront = -10;

}  // namespace

void Breath::create() {
  sprite = spr<"spr_drovifire">;
  frame_speed = kAnimation;
  const auto* hero = first<Hero>();
  hspeed = kBreath * (hero ? hero->direct : 1);
  alarm[AWAY] = kLeavesMouth;
}

void Drovifire_purple::create() {
  Drovifire::create();
  sprite = spr<"spr_drovifire_purple">;
}

void Breath::alarm0() { hspeed = (vspeed == 0 ? kSpeed : kSlantedSpeed) * sign(hspeed); }

void Breath::step() {
  Box view = world.view();
  if (less(x, view.left - kLost) || more(x, view.right + kLost) || more(y, view.bottom + kLost))
    remove(*this);
}

void Breath::end_step() {
  if (!deadly_liquid() || !below_surface(y, kSunk)) return;
  bool lava = global.bg_level == "castle";
  snd<"snd_flarn">.play();
  make_puff(x, y - 8,
            lava ? by_style<Sprite>({}, spr<"spr_TESK_splash_lava">, spr<"spr_splash_lava">, {})
                 : by_style<Sprite>({}, spr<"spr_TESK_splash_lava_purple">,
                                    spr<"spr_splash_lava_purple">, {}))
      .depth = kInFront;
  remove(*this);
}

void Breath::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y, {.xscale = sign(hspeed)}); }

void Breath::touch_enemy(Enemyparent& enemy) {
  if (enemy.hardness >= INVULNERABLE) return;
  if (auto* cooker = dynamic_cast<Pyrrot*>(&enemy)) return cooker->catch_fire();
  knock_out(enemy, *this, snd<"snd_kick">);
}

void Breath::touch_carried(Physicsparent& carried) {
  if (!carried.is<Pyrrot_hold>()) carried.die(*this);
}

void Breath::touch_thudda(Instance& boss) {
  snd<"snd_tread_boss">.restart();
  die(boss);
}

void Breath::die(Instance&) {
  if (gone()) return;
  make_puff(box().xcentre() - 8, box().ycentre() - 8);
  remove(*this);
}

#include "mounts/ridden/bones_drovi.h"

#include "core/level/levelmanager.h"
#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/exceptions.h"
#include "engine/world/reals.h"
#include "hero/shots/hits.h"
#include "mounts/carried/shell.h"

namespace {

constexpr double kSpin = 12, kSlowSpin = 6;    // degrees
constexpr double kDiveDepth = 14, kLost = 32;  // px under the surface; beside or below the view

}  // namespace

void Spat_saucer::create() {
  sprite = spr<"spr_bones_drovi">;
  frame_speed = 0;
}

void Spat_saucer::step() {
  angle -= (is_swum(y, kDiveDepth) ? kSlowSpin : kSpin) * sign(hspeed);
  const Box view = world.view();
  if (less(x, view.left - kLost) || more(x, view.right + kLost) || more(y, view.bottom + kLost))
    remove(*this);
}

void Spat_saucer::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.angle = angle});
}

void Bones_drovi_one::draw(Canvas& canvas) {
  constexpr double kShadow = 3, kFaint = 0.25;
  canvas.silhouette(sprite, frame, nearest(x) + kShadow, y + kShadow,
                    {.angle = angle, .colour = kBlack, .alpha = kFaint});
  Spat_saucer::draw(canvas);
}

void Spat_saucer::touch_enemy(Enemyparent& enemy) {
  if (gone()) return;
  if (enemy.hardness < INVULNERABLE && !spares(SPIT_PROOF, enemy))
    knock_out(enemy, *this, snd<"snd_kick">);
  else
    snd<"snd_kick">.restart();
  break_apart();
}

void Spat_saucer::touch_shell(Shell& shell) {
  if (gone()) return;
  knock_out(shell, *this, snd<"snd_kick">);
  break_apart();
}

void Spat_saucer::break_apart() {
  auto& corpse = make<Enemy_dead>(x, y);
  corpse.sprite = sprite;
  corpse.girar = true;
  corpse.hspeed = sign(hspeed);
  remove(*this);
}

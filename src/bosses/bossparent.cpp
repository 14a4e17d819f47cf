#include "bosses/bossparent.h"

#include <algorithm>

#include "core/parents/enemyparent.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemyparent_lava.h"
#include "core/remains/impact.h"
#include "core/words/helpers.h"
#include "core/words/roles.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/shell_held.h"
#include "engine/world/reals.h"
#include "hero/blows/kest_sword.h"
#include "hero/hero.h"
#include "hero/invincibility.h"
#include "hero/shots/fireball.h"
#include "hero/shots/hammer.h"
#include "hero/shots/kest_arrow.h"
#include "hero/shots/superball.h"
#include "mounts/carried/enemyparent_held.h"
#include "mounts/carried/explosion.h"

namespace {

constexpr int kTough = 2;  // nothing of that hardness is hurt
constexpr int kFlash = 6;  // frames
constexpr double kFading = 4;
constexpr Colour kFlashColour{255, 60, 109};

constexpr int kHeavy = 5, kHammer = 2, kShot = 1;  // what it costs it

constexpr double kPuffHeight = 8, kPuffDepth = -3;
constexpr double kSinkHeight = 20;
constexpr double kHop = 0.5, kLowCeiling = 4;

// What the hero's feet do to it, by `stomp`: in a spin jump or riding, and in a plain jump.
struct Treads {
  bool heavy, plain;
};
constexpr Treads kTreads[] = {{true, true},   {true, false}, {true, false},
                              {false, false}, {true, true},  {true, true}};

}  // namespace

void Bossparent::begin_step() {
  const double half = box().width() / 2;
  x = std::clamp<double>(x, half, world.room_width - half);
  if (inv > 0 && --inv == 0) hardness = SOFT;
}

void Bossparent::step() {
  swimming = is_afloat(*this);
  separate();
  collide_walls();
  apply_vertical_physics();
  if (gone()) return;
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
  if (sink_into_lava(*this, y + kSinkHeight, direct)) return;

  if (cooldown > 0) --cooldown;
}

void Bossparent::draw(Canvas& canvas) { draw_flashing(canvas, sprite, frame, x, y); }

void Bossparent::draw_flashing(Canvas& canvas, Sprite look, double look_frame, double xlook,
                               double ylook) const {
  const double xscale = direct;
  canvas.sprite(look, look_frame, nearest(xlook), ylook, {.xscale = xscale});
  if (cooldown == 0) return;
  canvas.silhouette(
      look, look_frame, nearest(xlook), ylook,
      {.xscale = xscale, .colour = kFlashColour, .alpha = std::fmin(cooldown / kFading, 1)});
}

void Bossparent::flash() { cooldown = kFlash; }

void Bossparent::show(Sprite look, double speed, double last) {
  if (sprite != look) {
    sprite = look;
    frame = 0;
  }
  frame_speed = less(frame, last) ? speed : 0;
}

bool Bossparent::reaches(double key_frame) const {
  return at_least(frame, key_frame) && less(frame, key_frame + std::abs(frame_speed));
}

bool Bossparent::lands(const Fall& air) {
  airborne_ |= vspeed != 0;
  fall(air);
  airborne_ |= !stands();
  if (!airborne_ || !stands()) return false;
  airborne_ = false;
  return true;
}

void Bossparent::take_off(double speed) {
  const Box head = box();
  const bool low =
      touching_any(*this, kSolids, {head.left, head.top - kLowCeiling, head.right, head.top});
  vspeed = -(low ? kHop : speed);
  airborne_ = true;
}

void Bossparent::fall_out(int thud) {
  shake_from_below(thud);
  leave_level();
}

void Bossparent::separate() {
  Box body = box();
  body.bottom -= 4;
  const auto* other = touching<Bossparent>(body);
  if (other != nullptr && other->hardness < INVULNERABLE) part_from(*this, *other);
}

void Bossparent::turn_at_ledge() {
  if (!is_at_ledge()) return;
  hspeed = -hspeed;
  if (is_at_ledge()) hspeed = 0;  // on a pillar narrower than he is
  prevhspeed = hspeed;
}

bool Bossparent::is_at_ledge() const {
  if (!stands() || hspeed == 0) return false;
  const Box ahead = under_toes(box(), hspeed);
  if (touching<Solidtop>(ahead)) return false;
  for (KindId floor : families<Muncher, Pinchos>)
    if (floor_below(*this, floor)) return !world.touching(floor, ahead, Exactly::box, this);
  return true;
}

void Bossparent::boss_hit_sound() {
  by_style(snd<"snd_TESK_granth_original">, snd<"snd_TESK_granth_original">, snd<"snd_tread_boss">,
           snd<"snd_KAVRA_vorgo_impact">)
      .restart();
}

// --- The hero's feet -------------------------------------------------------------------------

bool Bossparent::is_trodden_on(const Hero& hero) const { return comes_from_above(hero, *this); }

void Bossparent::touch_hero(Hero& hero) {
  if (exists<Invincibility>() || (stomp < 0 && hero.invincible != Hero::STARRED)) return;
  if (!is_trodden_on(hero)) return hero.take_hit();
  if (stomp < 0) return;
  const Treads& treads = kTreads[stomp];
  const bool heavy = hero.stompstyle || global.drovi != NO_RIDE;
  if (heavy && treads.heavy) return tread(hero);
  if (!treads.plain) return hero.stomp_bounce();  // off its drum or shell
  if (vspeed < 0) {                               // it jumped against his feet
    y = yprevious;
    if (hero.vspeed > 0) hero.y = hero.yprevious;
  }
  tread(hero);
}

void Bossparent::tread(Hero& hero) {
  if (global.apariencia >= PELK) {
    snd<"snd_stomp">.play();
    snd<"snd_tread_boss">.play();
  } else {
    snd<"snd_step_enemy">.play();
  }
  hero.stomp_bounce();
  if (hitpoints != 1)
    make_puff(hero.x, hero.bottom() - kPuffHeight,
              by_style(spr<"spr_spinthump">, spr<"spr_KAVRA_effect_stomp">))
        .depth = kPuffDepth;
  stomped(hero);
}

// --- What hurts it ---------------------------------------------------------------------------
// Each frame of a touch counts. Only what strikes for a while keeps in `ready_boss` that it has
// hit.

void Bossparent::contacts(Contacts<Bossparent> on) {
  on.touch<Pelto>(&Bossparent::touch_hero);
  on.touch<Explosion>(&Bossparent::touch_explosion);
  on.touch<Shell_held>(&Bossparent::touch_shell);
  on.touch<Kest_arrow>(&Bossparent::touch_arrow);
  on.touch<Hammer>(&Bossparent::touch_hammer);
  on.touch<Superball>(&Bossparent::touch_superball);
  on.touch<Fireball>(&Bossparent::touch_fireball);
  on.touch<Drovifire>(&Bossparent::touch_flame);
  on.touch<Kest_down_atack>(&Bossparent::touch_thrust);
  on.touch<Kest_dash_atack>(&Bossparent::touch_dash);
  on.touch<Spinner>(&Bossparent::touch_blow);
  on.touch<Enemyparent_held>(&Bossparent::touch_carried);
  on.touch<Icicle>(&Bossparent::touch_icicle);
  on.touch<Snow_ball_held>(&Bossparent::touch_rolling);
  on.touch<Spike_ball>(&Bossparent::touch_rolling);
}

bool Bossparent::is_open() const { return hardness < kTough; }

void Bossparent::hurt(int points, Instance& hitter) {
  boss_hit_sound();
  flash();
  firehitpoints -= points;
  if (firehitpoints > 0) return;
  const int refill = build().refill;
  if (refill == 0) return die(hitter);
  firehitpoints = refill;
  stomped(hitter);
}

void Bossparent::touch_explosion(Explosion& explosion) {
  if (!is_open() || explosion.ready_boss) return;
  hurt(kHeavy, explosion);
  explosion.ready_boss = true;
}

void Bossparent::touch_shell(Shell_held& shell) {
  if (!is_open() || shell.inmune) return;
  hurt(kHeavy, shell);
  shell.die(*this);
}

void Bossparent::touch_arrow(Kest_arrow& arrow) {
  if (!is_open() || ready || stomp < 0) return;
  hurt(build().blow, arrow);
  arrow.spark_out();
}

void Bossparent::touch_hammer(Hammer& hammer) {
  if (!is_open() || ready) return;
  hurt(kHammer, hammer);
  hammer.die(*this);
}

void Bossparent::touch_superball(Superball& ball) {
  if (!is_open()) return;
  hurt(kShot, ball);
  ball.burst();
}

void Bossparent::touch_fireball(Fireball& ball) {
  if (!is_open() || ready || stomp < 0) return;
  hurt(kShot, ball);
  ball.burst();
}

void Bossparent::touch_flame(Physicsparent& flame) {
  if (!is_open() || ready) return;
  hurt(kShot, flame);
  flame.die(*this);
}

void Bossparent::touch_thrust(Kest_down_atack& sword) {
  if (!is_open() || stomp < 0) return;
  hurt(kHeavy, sword);
  sword.bounce();
}

void Bossparent::touch_dash(Kest_dash_atack& sword) {
  if (!is_open() || stomp < 0) return;
  hurt(kHeavy, sword);
  sword.recoil();
}

void Bossparent::touch_blow(Spinner& blow) {
  if (!is_open() || blow.ready_boss || stomp < 0) return;
  hurt(build().blow, blow);
  blow.ready_boss = true;
}

void Bossparent::touch_carried(Enemyparent_held& enemy) {
  if (!is_open() || (enemy.hspeed == 0 && vspeed == 0)) return;
  hurt(kHeavy, enemy);
  enemy.die(*this);
}

void Bossparent::touch_icicle(Instance& icicle) {
  auto* brittle = dynamic_cast<Brittle*>(&icicle);
  if (!is_open() || brittle == nullptr || icicle.is<Icicle2>() || icicle.vspeed <= 0) return;
  hurt(kHeavy, icicle);
  brittle->break_apart();
}

void Bossparent::touch_rolling(Physicsparent& ball) {
  if (!is_open()) return;
  hurt(kHeavy, ball);
  ball.die(*this);
}

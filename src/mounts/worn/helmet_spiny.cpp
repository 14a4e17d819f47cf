#include "mounts/worn/helmet_spiny.h"

#include "bosses/bossparent.h"
#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "hero/pelto_moves.h"

namespace {

constexpr double kNear = 5, kFar = 8, kEnemy = 10;  // px below its top that a thing may be
constexpr double kThrow = 1.5;
constexpr double kLead = 1.5, kQuickLead = 2;
constexpr int kTough = 2;  // no boss of that hardness is hurt
constexpr int kUntouchedFrames = 4;

constexpr auto kSpared = families<Eggparent, Grinder>;
constexpr auto kUnmoved =
    families<Coin_pow, Spring_land, Grinder, Mushroom, Drovifire, Drovifire_one, Oneup, Fireflower,
             Cap, Star, Vorgo_fire_down, Bullezorb_base, Getshoe>;

}  // namespace

const Helmet::Looks& Helmet_spiny::looks() const {
  static constexpr Looks kLooks = {.small = spr<"spr_ORVO_helmet_spiny_small">,
                                   .other = spr<"spr_ORVO_helmet_spiny_big">,
                                   .giant = spr<"spr_ORVO_helmet_spiny_mega">,
                                   .small_tesk = spr<"spr_TESK_helmet_spiny_small">,
                                   .other_tesk = spr<"spr_TESK_helmet_spiny_big">,
                                   .climbing = spr<"spr_TESK_helmet_spiny_small_climb">,
                                   .turning = spr<"spr_TESK_helmet_spiny_round">,
                                   .turning_in_dark = {},
                                   .worn = spr<"spr_helmet_spiny">,
                                   .raised = spr<"spr_helmet_spiny_up">,
                                   .on_anteater = spr<"spr_helmet_spiny_drovi">,
                                   .darkens = false,
                                   .in_balloon = 1};
  return kLooks;
}

void Helmet_spiny::ring() { snd<"snd_helmet_spiny">.restart(); }

void Helmet_spiny::contacts(Contacts<Helmet_spiny> on) {
  on.ignore<Shell_held>();  // an enemy like others
  on.ignore<Granth>();
  on.touch<Snow_ball_held>(&Helmet_spiny::touch_snow_ball);
  on.touch<Holdparent>(&Helmet_spiny::touch_carried);
  on.touch<Muncher>(&Helmet_spiny::touch_muncher);
  on.touch<Enemyparent>(&Helmet_spiny::touch_enemy);
  on.touch<Physicsparent>(&Helmet_spiny::touch_falling);
}

void Helmet_spiny::kill(Physicsparent& thing) {
  ring();
  award_over(*this, 0);
  thing.die(*this);
}

void Helmet_spiny::touch_enemy(Enemyparent& enemy) {
  if (enemy.visible && less(enemy.bottom(), top() + kEnemy) && !is_of_any(enemy, kSpared))
    kill(enemy);
}

void Helmet_spiny::touch_snow_ball(Physicsparent& ball) {
  if (!is_landed_on(ball, kFar)) return;
  ring();
  ball.die(*this);
}

void Helmet_spiny::touch_muncher(Physicsparent& plant) {
  if (is_landed_on(plant, kNear)) kill(plant);
}

void Helmet_spiny::touch_carried(Physicsparent& thing) {
  if (!is_landed_on(thing, kNear) || run_key_held()) return;
  if (thing.is<Shell>() && !static_cast<Holdparent&>(thing).inmune) return kill(thing);
  ring();
  thing.hspeed = kThrow * aside(thing);
  bounce(thing, kLead);
}

void Helmet_spiny::touch_falling(Physicsparent& thing) {
  if (!is_landed_on(thing, kNear) || is_of_any(thing, kUnmoved)) return;
  if (thing.is<Bossparent>()) wound(static_cast<Bossparent&>(thing));
  ring();
  bounce(thing, kQuickLead);
}

void Helmet_spiny::wound(Bossparent& boss) {
  if (boss.hardness >= kTough) return;
  snd<"snd_tread_boss">.play();
  const Box body = boss.box();
  make_puff(body.xcentre(), body.ycentre() - 8, spr<"spr_spinthump">);
  if (--boss.firehitpoints <= 0) {
    boss.hitpoints = 1;
    boss.stomped(*this);
  } else {
    boss.hardness = INVULNERABLE;
    boss.inv = kUntouchedFrames;
  }
}

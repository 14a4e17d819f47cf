#include "mounts/worn/helmet.h"

#include <algorithm>
#include <cmath>

#include "core/parents/enemyparent.h"
#include "core/parents/holdparent.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/remains/enemy_dead.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/invincibility.h"
#include "hero/pelto_moves.h"
#include "hero/pelto_pballon.h"
#include "hero/poses.h"
#include "hero/shots/hits.h"

namespace {

constexpr double kAboveHead = 15;               // where it comes onto him, below his place
constexpr double kLean = 35, kLeanStep = 2.25;  // degrees

constexpr double kNear = 5, kFar = 8;  // px below its top that a thing may already be
constexpr double kBounce = -2, kSoftBounce = -0.5;
constexpr double kLead = 1, kQuickLead = 2;

constexpr auto kUnmoved = families<Granth, Coin_pow, Spring_land, Grinder, Magiquelo, Cannon,
                                   Mushroom, Drovifire, Drovifire_one, Oneup, Fireflower, Cap, Star,
                                   Vorgo_fire_down, Bullezorb_base, Vorfidplant, Espectro>;
constexpr auto kBreaking = families<Flarn, Cumbel, Gillig, Gillig2>;

constexpr HeadHeights kHeights = {
    .small = {{16, 16, 18}, {19, 19, 20}},
    .other = {{8, 8, 9}, {17, 17, 17}},
    .hen = {{4, 4, 6}, {13, 13, 14}},
    .giant = {{0, 0, 2}, {8, 8, 8}},
    .tesk = {{{{8, 8, 9}, {17, 17, 17}}, {{17, 17, 18}, {20, 20, 21}}}}};

}  // namespace

bool put_on_helmet(Hero& hero, KindId helmet) {
  if (global.apariencia == KAVRA || hero.helmet || exists<Helmet>()) return false;
  world.make(helmet, hero.x, hero.y + kAboveHead);
  wear_helmet(hero, true);
  if (helmet == kind<Helmet_spiny>) {
    snd<"snd_helmet_spiny_add">.restart();
    make_puff(hero.x - 4, hero.y + 14, spr<"spr_sparkles_helmet">);
  } else {
    snd<"snd_helmet_add">.restart();
  }
  return true;
}

void Helmet::step() {
  if (const auto* hero = first<Hero>()) vvelocidad = hero->vspeed;
  if (!is<Helmet_spiny>()) knock_off_all<Helmet_spiny>();
}

const HeadHeights& Helmet::heights() const { return kHeights; }

// Falling, it leans back.
void Helmet::settle(bool falls) {
  const Box edge = box();
  if (falls && !touching<Solid>({edge.left, edge.bottom + 1, edge.right, edge.bottom + 1}))
    rotacion = std::clamp(rotacion + kLeanStep * direct, -kLean, kLean);
  else
    rotacion -= std::min(kLeanStep, std::abs(rotacion)) * sign(rotacion);
}

// --- Looks -----------------------------------------------------------------------------------

const Helmet::Looks& Helmet::looks() const {
  static constexpr Looks kLooks = {.small = spr<"spr_ORVO_helmet_small">,
                                   .other = spr<"spr_ORVO_helmet_big">,
                                   .giant = spr<"spr_ORVO_helmet_mega">,
                                   .small_tesk = spr<"spr_TESK_helmet_small">,
                                   .other_tesk = spr<"spr_TESK_helmet_big">,
                                   .climbing = spr<"spr_TESK_helmet_small_climb">,
                                   .turning = spr<"spr_TESK_helmet_round">,
                                   .turning_in_dark = spr<"spr_TESK_helmet_round_night">,
                                   .worn = spr<"spr_helmet">,
                                   .raised = spr<"spr_PELK_helmet_up">,
                                   .on_anteater = spr<"spr_helmet_drovi">};
  return kLooks;
}

void Helmet::update_sprite() {
  const Looks& look = looks();
  if (global.powerup == BALLOON) {
    sprite = spr<"spr_helmet_pballoon">;
    frame = look.in_balloon;
  } else if (global.apariencia == ORVO) {
    const bool small = is_small() || global.powerup == HEN;
    sprite = small ? look.small : global.powerup == GIANT ? look.giant : look.other;
    frame = look.darkens && is_sunless();
  } else if (global.apariencia == TESK) {
    show_tesk();
  } else if (global.apariencia == PELK) {
    show_pelk();
  }
}

void Helmet::show_tesk() {
  constexpr int kFromBehind = 2;
  const Looks& look = looks();
  const auto* hero = first<Hero>();
  const Instance* spin = world.first(::kind<Spinner>);
  const bool climbs = hero && is_climbing(*hero), dark = look.darkens && is_sunless();
  if (spin || (climbs && !is_small())) {
    sprite = dark ? look.turning_in_dark : look.turning;
    frame = climbs ? kFromBehind : spin->frame;
  } else {
    sprite = climbs ? look.climbing : is_small() ? look.small_tesk : look.other_tesk;
    frame = dark;
  }
}

void Helmet::show_pelk() {
  constexpr int kFromBehind = 3;
  const Looks& look = looks();
  const auto* hero = first<Hero>();
  sprite = look.worn;
  frame = 0;
  if (exists<Drovi2>())
    sprite = look.on_anteater;
  else if (hero && is_climbing(*hero))
    frame = kFromBehind;
  else if (hero && shows_spin(*hero))
    frame = hero->frame;
  else if (hero && looks_up(*hero))
    sprite = look.raised;
}

void Helmet::draw(Canvas& canvas) {
  const auto* balloon = first<Pelto_pballon>();
  if (balloon == nullptr || !balloon->visible) return Headwear::draw(canvas);
  const double at_x = balloon->x + balloon->xDiff_h, at_y = balloon->y + balloon->yDiff_h;
  const Look look{.angle = balloon->heading, .alpha = alpha};
  draw_starlit(canvas, sprite, frame, at_x, at_y, look);
}

// --- What strikes it -------------------------------------------------------------------------

// What has a rule of its own has had it before it counts as one of all that fall.
void Helmet::contacts(Contacts<Helmet> on) {
  on.touch<Grunhammer>(&Helmet::touch_hammer);
  on.touch<Plantfire>(&Helmet::touch_fire);
  on.touch<Cannonball>(&Helmet::touch_bullet);
  on.touch<Gigazorb>(&Helmet::touch_bullet);
  on.touch<Bulletbull_red>(&Helmet::touch_bullet);
  on.touch<Bulletzorb>(&Helmet::touch_bullet);
  on.touch<Bone>(&Helmet::touch_thrown);
  on.touch<Espina>(&Helmet::touch_thrown);
  on.touch<Clown>(&Helmet::touch_goose);
  on.touch<Holdparent>(&Helmet::touch_carried);
  on.touch<Shell_held>(&Helmet::touch_rolling_shell);
  on.touch<Hubbet_ceiling>(&Helmet::touch_ceiling_shell);
  on.touch<Granth>(&Helmet::touch_bob);
  on.touch<Snow_ball_held>(&Helmet::touch_ball);
  on.touch<Spike_ball>(&Helmet::touch_ball);
  on.touch<Muncher>(&Helmet::touch_muncher);
  on.touch<Physicsparent>(&Helmet::touch_falling);
}

void Helmet::ring() {
  snd<"snd_helmet">.restart();
  make_puff(x, y, spr<"spr_starhelmet">);
}

// A hero who rises carries it into things above him.
bool Helmet::is_landed_on(const Instance& thing, double within) const {
  return thing.vspeed >= 0 && less(thing.bottom(), top() - vvelocidad + within);
}

void Helmet::bounce(Instance& thing, double lead) const {
  thing.vspeed = vvelocidad >= 0 ? kBounce : vvelocidad - lead;
}

double Helmet::aside(const Instance& thing) const {
  const double across = thing.box().xcentre() - box().xcentre();
  const double far = std::hypot(across, thing.y - y);
  return same(far, 0) ? 1 : across / far;
}

void Helmet::touch_hammer(Instance& hammer) {
  ring();
  strike(hammer);
}

void Helmet::touch_fire(Instance& fire) { strike(fire); }

void Helmet::touch_bullet(Enemyparent& bullet) {
  ring();
  award_over(*this, 0);
  bullet.die(*this);
}

void Helmet::touch_thrown(Instance& thrown) {
  ring();
  auto& lost = make<Enemy_dead>(thrown.x, thrown.y);
  lost.sprite = thrown.sprite;
  lost.frame = thrown.frame;
  lost.girar = true;
  lost.hspeed = away_from(thrown, *this);
  remove(thrown);
}

void Helmet::touch_goose(Physicsparent& goose) {
  if (!is_landed_on(goose, kNear)) return;
  ring();
  goose.vspeed = kSoftBounce;
}

void Helmet::touch_carried(Physicsparent& thing) {
  if (!is_landed_on(thing, kNear) || run_key_held()) return;
  ring();
  thing.hspeed = aside(thing);
  bounce(thing, kLead);
}

void Helmet::touch_rolling_shell(Physicsparent& shell) {
  if (!is_landed_on(shell, kFar)) return;
  ring();
  shell.flipped(*this);
}

void Helmet::touch_ceiling_shell(Physicsparent& shell) {
  if (!is_landed_on(shell, kFar)) return;
  ring();
  shell.stomped(*this);
}

void Helmet::touch_bob(Physicsparent& bob) {
  if (!is_landed_on(bob, kNear)) return;
  ring();
  const Box edge = box();
  if (touching_any(*this, kSolids, {edge.left, edge.top - 1, edge.right, edge.top - 1}))
    bob.vspeed = kSoftBounce;
  else
    bounce(bob, kQuickLead);
}

// It is let go in the air.
void Helmet::touch_ball(Physicsparent& ball) {
  if (!is_landed_on(ball, kFar)) return;
  ring();
  ball.paracaidas = false;
  ball.special_hit(*this);
  bounce(ball, kLead);
}

void Helmet::touch_muncher(Physicsparent& plant) {
  if (!is_landed_on(plant, kNear)) return;
  ring();
  bounce(plant, kQuickLead);
}

void Helmet::touch_falling(Physicsparent& thing) {
  if (!is_landed_on(thing, kFar) || is_of_any(thing, kUnmoved)) return;
  ring();
  if (thing.paracaidas) {
    thing.paracaidas = false;
    if (thing.is<Pibbet>() || thing.is<Pibbet2>()) thing.special_hit(*this);
  }
  if (thing.is<Pyrrot>()) {
    Holdparent* lit = lay_down(static_cast<Enemyparent&>(thing), ::kind<Pyrrot_hold>);
    if (lit != nullptr) bounce(*lit, kLead);
    return;
  }
  const bool hangs = thing.is<Jumpvorfid>() && static_cast<Enemyparent&>(thing).inup != 0;
  if (hangs || is_of_any(thing, kBreaking)) return thing.die(*this);
  bounce(thing, kLead);
}

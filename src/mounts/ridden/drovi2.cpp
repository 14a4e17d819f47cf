#include "mounts/ridden/drovi2.h"

#include <cmath>

#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "hero/invincibility.h"
#include "hero/poses.h"
#include "mounts/ridden/drovi_abandon.h"
#include "mounts/ridden/mouthfuls.h"
#include "mounts/ridden/tongue.h"

namespace {

constexpr int kWindsUp = 5, kShuts = 5, kSpits = 5, kBreathes = 8;  // frames
constexpr double kWalk = 0.13, kWalkShare = 7.5;  // frames of the picture, and of his speed
constexpr double kRider = 25, kLowRider = 21;     // px above the anteater's place
constexpr double kDepth = -8;                     // over the hero, under what he wears
constexpr int kMostFlames = 3;

}  // namespace

void Drovi2::create() {
  if (global.apariencia != PELK) return remove(*this);
  Seat::create();
  depth = kDepth;
  sprite = look_of(*this).s_drovi;
}

void Drovi2::removed() {
  snd<"snd_drovi_lick">.stop();
  remove_all<Tongue>();
  Seat::removed();
}

void Drovi2::dismount() {
  auto& waiting = make<Drovi_abandon>(x, y);
  static_cast<Anteater&>(waiting) = *this;
  waiting.direct = direct;
  remove(*this);
}

void Drovi2::knock_off() {
  const KindId fleeing = color == RED ? ::kind<Drovi_runaway_red> : ::kind<Drovi_runaway>;
  static_cast<Anteater&>(static_cast<Drovi_runaway&>(*world.make(fleeing, x, y))) = *this;
  remove(*this);
}

// --- Under the hero --------------------------------------------------------------------------

void Drovi2::carry(Hero& hero) {
  if (keys.pressed(global.lanzar_agarrar) && !licking && hero.disablecontrols == Hero::ENABLED)
    full() || color == RED ? spit() : lick(hero);
  jumping = hero.state == Hero::AIRBORNE;
  if (!licking) direct = hero.direct;
  strike_pose(hero);
}

void Drovi2::carry_figure(Instance&) {
  visible = false;
  empty_mouth();
}

void Drovi2::strike_pose(const Hero& hero) {
  const AnteaterLook& look = look_of(*this);
  const bool rises = hero.vspeed < 0;
  if (licking) {
    locked = hero.vspeed == 0 ? ON_THE_GROUND : IN_THE_AIR;
    if (locked == ON_THE_GROUND) return show(look.s_drovi_lick, anim);
    return show(look.s_drovi_swallow, anim == DELIGHTED ? 0 : rises ? 1 : 2);
  }
  if (hero.isduck) return full() ? show(look.s_drovi_fm_wait, 2) : show(look.s_drovi_wait, 0);
  if (jumping) return show(full() ? look.s_drovi_fm_jump : look.s_drovi_jump, rises ? 0 : 1);
  const Sprite on_foot = full() ? look.s_drovi_fm : look.s_drovi;
  if (hero.state == Hero::STANDING) show(on_foot, 0);
  if (hero.state == Hero::MOVING) show(on_foot, frame, kWalk + std::abs(hero.hspeed) / kWalkShare);
}

void Drovi2::show(Sprite pose, double shown, double speed) {
  sprite = pose;
  frame = shown;
  frame_speed = speed;
}

// --- His mouth -------------------------------------------------------------------------------

void Drovi2::lick(const Hero& hero) {
  if (!snd<"snd_drovi_lick">.playing()) snd<"snd_drovi_lick">.play();
  licking = true;
  locked = hero.vspeed == 0 ? ON_THE_GROUND : IN_THE_AIR;
  anim = MOUTH_SHUT;
  alarm[TONGUE] = kWindsUp;
}

void Drovi2::alarm0() {
  anim = MOUTH_OPEN;
  make<Tongue>(x, y);
}

void Drovi2::alarm1() {
  if (anim != DELIGHTED) anim = MOUTH_SHUT;
  alarm[DONE] = kShuts;
}

void Drovi2::swallow() {
  snd<"snd_drovi_eat">.play();
  snd<"snd_coin">.play();
  ++global.coins;
  anim = DELIGHTED;
}

void Drovi2::show_spit(int frames) {
  licking = true;
  anim = MOUTH_OPEN;
  alarm[DONE] = frames;
}

void Drovi2::spit() {
  const auto* hero = first<Hero>();
  if (hero == nullptr) return;
  snd<"snd_drovi_spit">.play();
  spit_out(*this, *this, *hero);
  empty_mouth();
  show_spit(kSpits);
}

void Drovi_red::create() {
  color = RED;
  Drovi2::create();
}

void Drovi_red::spit() {
  const auto* hero = first<Hero>();
  const bool fan = global.powerup == FIRE;
  if (hero == nullptr || (fan ? count<Drovifire>() >= kMostFlames : exists<Drovifire_one>()))
    return;
  spit_fan(fan ? ::kind<Drovifire> : ::kind<Drovifire_one>, *this, *hero);
  show_spit(kBreathes);
}

// --- How they look ---------------------------------------------------------------------------

Sprite Drovi2::at_door() const {
  return full() ? look_of(*this).s_drovi_fm : look_of(*this).s_drovi;
}

void Drovi2::draw(Canvas& canvas) {
  const auto* hero = first<Hero>();
  if (hero == nullptr) return;
  canvas.sprite(sprite, frame, nearest(x) + hero->shake, nearest(y) + 1,
                {.xscale = double(direct)});
  draw_rider(canvas, *hero);
}

void Drovi2::draw_rider(Canvas& canvas, const Hero& hero) {
  const bool low = licking ? !jumping || locked == ON_THE_GROUND : hero.isduck;
  const Sprite pose = licking       ? pelto_drovi_atack()
                      : hero.isduck ? pelto_drovi_crouch()
                                    : peltoride();
  const double shown = licking || !hero.isduck ? frame : 0;
  const double at_x = nearest(x) + hero.shake, at_y = nearest(y) - (low ? kLowRider : kRider) + 1;
  const Look look{.xscale = double(direct), .alpha = hero.alpha};
  draw_starlit(canvas, pose, shown, at_x, at_y, look);
}

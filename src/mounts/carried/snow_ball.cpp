#include "mounts/carried/snow_ball.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "enemies/walkers/snow_ball_held.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "items/effects/effects.h"

namespace {

constexpr int kSettles = 2, kHarmless = 5, kUntouchable = 12;  // frames
constexpr double kDrift = -0.5;
constexpr int kSnow = 2;  // frame of the balls' pictures
constexpr double kMiddle = 8, kBigRise = 16;
constexpr double kBurst = 0.25;

constexpr double kSetDown = 0.4, kSlopeDrop = 0.1;
constexpr double kToss = -7, kSlowToss = -3.5;
constexpr double kThrow = 4.5, kKick = 3.5, kThinKick = 2.5, kRise = -0.5;
constexpr double kKnock = -5, kSlowKnock = -2, kAside = 0.6;

}  // namespace

void draw_snow_ball(Canvas& canvas, const Instance& ball, bool big) {
  canvas.sprite(big ? in_style<"spike_ball_b">() : in_style<"spike_ball">(), kSnow, nearest(ball.x),
                ball.y + (big ? 0 : kMiddle), {.angle = ball.angle});
}

void burst_snow(Instance& ball, bool big) {
  const Sprite tesk = spr<"spr_TESK_snow_ball_effect">;
  auto& puff = make<Smoke>(ball.x, ball.y - (big ? kBigRise : 0));
  puff.sprite =
      by_style(tesk, tesk, spr<"spr_snow_ball_effect">, spr<"spr_KAVRA_snow_ball_effect">);
  puff.frame_speed = kBurst;
  puff.scale = big ? 2 : 1;
  remove(ball);
}

void Snow_ball::create() {
  Enemyparent_held::create();
  sprite = in_style<"snow_ball">();
  inmune = false;
  alarm[TOUCHABLE] = kSettles;
}

void Snow_ball_b::create() {
  Snow_ball::create();
  sprite = in_style<"spike_ball_b">();
}

void Snow_ball::alarm2() {
  kickme = true;
  if (paracaidas) hspeed = kDrift;
}

void Snow_ball::step() {
  Enemyparent_held::step();
  if (!gone() && paracaidas) sway_down();
}

void Snow_ball::sway_down() {
  sway(*this);
  if (drops_parachute(x, y)) hspeed = 0;
}

void Snow_ball::draw(Canvas& canvas) {
  if (paracaidas) draw_parachute(canvas, x, y - (is_big() ? kBigRise : 0));
  draw_snow_ball(canvas, *this, is_big());
}

void Snow_ball::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 3.5}, kWater{0.03, 3.5}, kParachute{0.1, 0.4};
  constexpr double kFastDive = 0.5, kDive = 0.3;
  if (modo_lava) return die(*this);
  bouncy = true;
  fall(paracaidas ? kParachute : swimming ? kWater : kAir);
  if (swimming && !stands() && more(vspeed, kFastDive)) vspeed = kDive;
  if (is_lost()) leave_level();
}

// --- The hero --------------------------------------------------------------------------------

void Snow_ball::touch_hero(Hero& hero) {
  if (!kickme || held) return;
  if (!is_big() && !inwall && canhold() && !exists<Invincibility>()) return be_taken(hero);
  if (!inmune && !is_crushed_by(hero) && vspeed >= 0) be_kicked(hero);
}

bool Snow_ball::is_crushed_by(Hero& hero) {
  const bool stamps = hero.stompstyle || (global.drovi == SHOE && hero.vspeed > 0);
  if (!stamps || !comes_from_above(hero, *this)) return false;
  sound_tread().play();
  hero.stomp_bounce();
  make_thump(hero);
  die(hero);
  return true;
}

Snow_ball_held& Snow_ball::roll(double xball, double speed) {
  auto& ball = make<Snow_ball_held>(xball, y);
  if (is_big()) ball.be_big();
  ball.fisica = true;
  ball.hspeed = speed;
  ball.vspeed = kRise;
  ball.alarm[Snow_ball_held::KILLS] = kHarmless;
  remove(*this);
  return ball;
}

void Snow_ball::be_kicked(Hero& hero) {
  const bool thin = slow_theme() && global.bg_level != "underwater";
  sound_kick().restart();
  make_puff(x, y, spr<"spr_spinthump">);
  if (hero.holding == Hero::FREE && (global.apariencia == TESK || global.apariencia == PELK))
    hero.kick_pose();
  auto& ball = roll(x, (thin ? kThinKick : kKick) * (more(hero.x, x) ? -1 : 1));
  ball.inmune = true;
  ball.alarm[Snow_ball_held::TOUCHABLE] = kUntouchable;
}

void Snow_ball::release() {
  auto* hero = first<Hero>();
  if (hero == nullptr) return;
  const bool walled = touching<Solid>(box());
  if (keys.held(global.abajo)) {
    inwall = walled;
    hspeed = 0;
    if (touching<Slopeparent>(box()))
      vspeed = kSlopeDrop;
    else
      hspeed = kSetDown * hero->direct;
    return be_untouchable();
  }
  show_kick(*hero);
  if (global.apariencia == PELK && keys.held(global.arriba)) {
    hspeed = hero->hspeed == 0 ? 0 : hero->direct / 2.0;
    vspeed = slow_theme() ? kSlowToss : kToss;
    inwall = walled;
  } else {
    roll(x - (walled ? kCell * hero->direct : 0), kThrow * hero->direct);
  }
}

// --- What strikes it -------------------------------------------------------------------------

void Snow_ball::special_hit(Instance& hitter) {
  vspeed = slow_theme() ? kSlowKnock : kKnock;
  if (const double way = away_from(hitter, *this)) hspeed = kAside * way;
}

void Snow_ball::die(Instance&) { burst_snow(*this, is_big()); }

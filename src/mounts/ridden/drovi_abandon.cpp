#include "mounts/ridden/drovi_abandon.h"

#include "core/parents/platform_parent.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "engine/world/reals.h"
#include "hero/hero.h"
#include "mounts/ridden/seat.h"

namespace {

constexpr int kLooksUp = 60, kLooksAhead = 76, kHops = 2;  // frames
constexpr double kHop = -0.9, kFriction = 0.1;
constexpr double kRun = 2, kRunAnimation = 0.3;
constexpr int kCalm = 80;                        // frames
constexpr double kBack = 16, kRunningBack = 18;  // px above his place: where the hero lands

}  // namespace

// --- Both ------------------------------------------------------------------------------------

void Loose_anteater::step() {
  Physicsparent::step();
  if (!gone()) meet_liquid();
}

void Loose_anteater::meet_liquid() {
  if (deadly_liquid() && below_surface(y) && !modo_lava) {
    splash(x);
    modo_lava = true;
  }
  go_with_tide(*this, modo_lava, swimming, 0);
}

void Loose_anteater::carry_off(Hero& hero, double height) {
  mount_anteater(hero, x, y - height, direct, *this);
  remove(*this);
}

// --- Waiting ---------------------------------------------------------------------------------

void Drovi_abandon::create() {
  if (global.apariencia != PELK) return remove(*this);
  frame_speed = 0;
  sprite = look_of(*this).s_drovi_wait;
  alarm[HOPS] = kHops;
  watch();
}

void Drovi_abandon::watch() {
  alarm[LOOKS_UP] = kLooksUp;
  alarm[LOOKS_AHEAD] = kLooksAhead;
}

void Drovi_abandon::alarm1() {
  frame = 0;
  watch();
}

void Drovi_abandon::alarm2() {
  if (stands() && !is_on_lift(*this)) vspeed = kHop;
  alarm[HOPS] = kHops;
}

void Drovi_abandon::step() {
  Loose_anteater::step();
  const AnteaterLook& look = look_of(*this);
  if (modo_lava)
    sprite = full() ? look.s_drovi_fm : look.runaway;
  else
    sprite = full() ? look.s_drovi_fm_wait : look.s_drovi_wait;
  if (hspeed != 0) direct = hspeed > 0 ? 1 : -1;
  hspeed = approach(hspeed, 0, kFriction);
}

void Drovi_abandon::apply_vertical_physics() {
  constexpr Fall kAir{0.2, 4}, kWater{0.1, 1};
  fall(swimming ? kWater : kAir);
  if (is_lost()) return leave_level();
  ride_platforms();
}

void Drovi_abandon::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), nearest(y) + 1,
                {.xscale = double(direct), .alpha = alpha});
}

void Drovi_abandon::contacts(Contacts<Drovi_abandon> on) {
  on.touch<Pelto>(&Drovi_abandon::touch_hero);
}

void Drovi_abandon::touch_hero(Hero& hero) {
  if (lands_on(hero, *this)) carry_off(hero, kBack);
}

// --- Running away ----------------------------------------------------------------------------

void Drovi_runaway::create() {
  const auto* hero = first<Hero>();
  direct = hero ? hero->direct : 1;
  hspeed = kRun * direct;
  frame_speed = kRunAnimation;
  sprite = look_of(*this).runaway;
  snd<"snd_drovi_golpe">.play();
  alarm[0] = kCalm;
}

void Drovi_runaway_red::create() {
  color = RED;
  Drovi_runaway::create();
}

void Drovi_runaway::step() {
  Loose_anteater::step();
  sprite = full() ? look_of(*this).s_drovi_fm : look_of(*this).runaway;
  direct = hspeed > 0 ? 1 : -1;
}

void Drovi_runaway::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct), .alpha = alpha});
}

void Drovi_runaway::contacts(Contacts<Drovi_runaway> on) {
  on.touch<Pelto>(&Drovi_runaway::touch_hero);
}

void Drovi_runaway::touch_hero(Hero& hero) {
  if (ready && comes_onto(hero, *this)) carry_off(hero, kRunningBack);
}

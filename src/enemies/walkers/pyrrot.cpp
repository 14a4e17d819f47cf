#include "enemies/walkers/pyrrot.h"

#include <utility>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/remains/wings_dead.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "mounts/carried/pyrrot_hold.h"

namespace {

constexpr int kSetOffWithoutWings = 1;  // frames
constexpr int kBursts = 300, kSmokes = 12;
constexpr double kHaste = 0.2;  // of a lit one, unless wings carry it
constexpr double kPopUp = -3, kSwimmingPopUp = -1.8;
constexpr double kLavaLine = 16;  // px under its place

}  // namespace

// --- How it looks ----------------------------------------------------------------------------

Sprite Pyrrot::walking() const { return in_light<"pyrrot">(); }
Sprite Pyrrot::flying() const { return in_light<"pyrrot_wings">(); }
double Pyrrot::pace() const { return by_style(0.15, 0.6); }

Sprite Pyrrot_ready::walking() const { return in_style<"pyrrot_ready">(); }
Sprite Pyrrot_ready::flying() const {
  return by_style(spr<"spr_ORVO_pyrrot_ready_wings">, spr<"spr_TESK_pyrrot_ready_wings">,
                  spr<"spr_pyrrot_ready_wings">, spr<"spr_KAVRA_pyrrot_hold">);
}
double Pyrrot_ready::pace() const { return by_style(0.2, 1.0); }

Corpse Pyrrot::corpse() const {
  return {.sprite = in_style<"pyrrot_deads">(),
          .frame = double(global.apariencia <= TESK && is_sunless())};
}
Corpse Pyrrot_ready::corpse() const { return sheet_corpse(spr<"spr_pyrrot_ready_deads">); }

void Pyrrot::draw(Canvas& canvas) {
  Enemyparent::draw(canvas);
  if (wings)
    draw_enemy_wings(canvas, in_style<"wings_enemigos">(), wings_anim, x - 9 * direct, y - 25,
                     direct);
  if (paracaidas) draw_parachute(canvas, x, y, angle);
}

// --- How it moves ----------------------------------------------------------------------------

void Pyrrot::create() {
  hardness = HARD;
  special_hit(*this);
  alarm[SETS_OFF] = kSetOff;
}

void Pyrrot::special_hit(Instance&) {
  sprite = walking();
  frame_speed = pace();
}

void Pyrrot::alarm10() {
  Enemyparent::alarm10();
  if (wings || paracaidas) sprite = flying();
}

void Pyrrot::step() {
  if (!wings || paracaidas) {
    Enemyparent::step();
    if (gone()) return;
    if (paracaidas) hang(x, y);
  } else if (exists<Pelto>()) {
    vspeed = ::hover(vspeed, y - ystart, kLevelFlight);
    wings_anim += wing_beat();
  }
  const Instance* surface = liquid();
  if (global.bg_level == "castle" && surface != nullptr && at_least(y + kLavaLine, surface->y))
    explode(*this);
}

// --- What ends it ----------------------------------------------------------------------------

void Pyrrot::removed() {
  if (wings) make<Wings_dead>(x - 9 * direct, y + 9).direct = direct;
}

void Pyrrot::stomped(Instance&) {
  if (!wings) {
    make<Pyrrot_hold>(x, y).direct = direct;
    return remove(*this);
  }
  Pyrrot::removed();
  wings = false;
  hspeed = 0;
  sprite = walking();
  alarm[SETS_OFF] = kSetOffWithoutWings;
}

void Pyrrot::catch_fire(int sets_off) {
  if (is<Pyrrot_ready>()) return;
  auto& lit = make<Pyrrot_ready>(x, y);
  lit.direct = direct;
  lit.wings = std::exchange(wings, false);
  lit.paracaidas = paracaidas;
  lit.key = std::exchange(key, false);
  lit.alarm[SETS_OFF] = sets_off;
  remove(*this);
}

void Pyrrot::flipped(Instance&) {
  auto& cooker = make<Pyrrot_hold>(x, y - 2);
  cooker.direct = direct;
  if (!ceiling_above(*this)) cooker.vspeed = swimming ? kSwimmingPopUp : kPopUp;
  remove(*this);
}

// --- Lit -------------------------------------------------------------------------------------

void Pyrrot_ready::create() {
  Pyrrot::create();
  alarm[1] = kBursts;
  if (global.apariencia != KAVRA) return;
  alarm[2] = 1;
  if (!::outside_view(*this)) snd<"snd_KAVRA_pyrrot_charge">.play(*this);
}

void Pyrrot_ready::alarm1() { explode(*this); }

void Pyrrot_ready::alarm2() {
  valve_smoke(*this, 5 * direct, 5);
  alarm[2] = kSmokes;
}

void Pyrrot_ready::alarm10() {
  hspeed = (walking_speed() + (wings ? 0 : kHaste)) * direct;
  Pyrrot::alarm10();
}

void Pyrrot_ready::draw(Canvas& canvas) {
  Pyrrot::draw(canvas);
  if (!paracaidas) draw_bursting(canvas, *this, frame < sprite->frames() / 2, direct);
}

void Pyrrot_ready::stomped(Instance&) {
  auto& cooker = make<Pyrrot_hold>(x, y);
  cooker.direct = direct;
  cooker.alarm[Pyrrot_hold::BURSTS] = alarm[1];
  remove(*this);
}

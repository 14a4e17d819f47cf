#include "items/pickups/hopper.h"

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/chance.h"
#include "hero/invincibility.h"

namespace {

constexpr int kStart = 2;
constexpr double kSpeed = 1, kSlowSpeed = 0.5;
constexpr double kGravity = 0.125;
constexpr double kStarAnimation = 0.3;

}  // namespace

void Hopper::begin(Sprite look, double animation) {
  sprite = look;
  frame_speed = animation;
  sprite_wings = item_wings();
  alarm[SETS_OFF] = kStart;
}

void Hopper::alarm10() {
  if (wings || paracaidas) return Powerupparent::alarm10();
  hspeed = own_way() * (swimming ? kSlowSpeed : kSpeed);
}

void Hopper::step() {
  Powerupparent::step();
  if (gone()) return;
  slow_down(floating_theme() ? kSlowSpeed : kSpeed);
  if (wings || paracaidas) return;
  if (stands()) {
    if (ceiling_above(*this, kHeadroom)) return;
    vspeed = -(global.modo_noche ? hop().by_night : hop().height);
    y -= hop().lift;
  } else {
    gravity = kGravity;
  }
}

void Star::create() { begin(in_style<"star">(), kStarAnimation); }

void Star::touch_hero(Hero&) {
  if (!collectable()) return;
  award();
  gain_star_power(x, y);
  sound_powerup().restart();
  if (global.apariencia == KAVRA) {
    constexpr Sound kVoices[] = {snd<"snd_KAVRA_get_start1">, snd<"snd_KAVRA_get_start2">};
    for (Sound voice : kVoices) voice.stop();
    chance.pick({kVoices[0], kVoices[1]}).play();
  }
  remove(*this);
}

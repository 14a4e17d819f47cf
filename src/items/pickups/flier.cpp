#include "items/pickups/flier.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/cap_pelto.h"
#include "hero/hero.h"
#include "hero/transform.h"
#include "items/effects/effects.h"

namespace {

constexpr double kFlight = 0.5, kDrift = -0.6;
constexpr double kHangingGravity = 0.1, kHangingFall = 0.4;  // from a parachute
constexpr double kBeat = 0.12;

// The fan's way: to one side and back, slow and high at both ends.
constexpr int kSwayFrames = 80;
constexpr double kSwaySpeed = 1.3, kSink = 0.45, kDip = 0.55, kFloatUp = -0.2;
constexpr Swing kFlutter{12, 0.085, 0.5};

// How deep under its start the whisk turns, by turns up and down.
constexpr double kTurns[] = {48, 48, 80, 48, 64};
constexpr double kGlide = 0.015, kGlideFastest = 0.5;
constexpr double kLeave = 0.15, kLeaveFastest = -2;

constexpr double kFloat = 0.04375, kFloatHeight = 2, kFlightHeight = 8, kFriction = 0.15;
constexpr double kHeroMiddle = 20;  // px below his place

void hang_from_parachute(Powerupparent& item) {
  sway(item);
  item.gravity = kHangingGravity;
  item.vspeed = std::min<double>(item.vspeed, kHangingFall);
}

}  // namespace

// --- The fan and the kite --------------------------------------------------------------------

void Cap::create() {
  sprite = by_style(spr<"spr_leaf">, spr<"spr_leaf">, spr<"spr_cap">, spr<"spr_cap">);
  frame_speed = 0;
  sprite_wings = item_wings();
  alarm[0] = 2;
  alarm[10] = 1;
}

void Cap::alarm0() {
  ready = !wings && !paracaidas;
  if (own_way() < 0) swing_ = kSwayFrames / 2;
}

void Cap::alarm10() {
  if (wings || paracaidas) Powerupparent::alarm10();
}

void Cap::step() {
  if (deadly_liquid() && below_surface(y)) return vanish();
  if (paracaidas) {
    hang_from_parachute(*this);
  } else if (wings) {
    wings_anim += kBeat;
    vspeed = ::hover(vspeed, y - ystart, kFlutter);
  } else if (ready) {
    sway_down();
  }
  if (more(top(), world.room_height)) remove(*this);
}

void Cap::sway_down() {
  double phase = ++swing_ * 2 * std::numbers::pi / kSwayFrames;
  hspeed = kSwaySpeed * std::sin(phase);
  vspeed = slow_theme() ? kFloatUp : kSink - kDip * std::cos(2 * phase);
  gravity = 0;
  frame = hspeed > 0 ? 2 : 1;
}

void Cap::touch_hero(Hero& hero) {
  if (!collectable()) return;
  award();
  int form = global.powerup;
  bool plain = form == SMALL || form == BIG || form == FIRE;
  if (global.apariencia == PELK && plain) {
    give_cape(hero);
    snd<"snd_powerup_cap">.play();
  } else if (global.apariencia == TESK && (plain || form == HAMMER || form == FROG)) {
    make<Smoke_cap>(hero.x - 8, hero.y + 8);
    transform();
    snd<"snd_changeleaf">.play();
  } else {
    sound_same_form().play();
  }
  remove(*this);
}

// He who is big only gets it; others change for it.
void Cap::give_cape(Hero& hero) {
  make<Cap_pelto>(hero.x, hero.y);
  make<Smoke_cap>(hero.x - 8, hero.y + 8);
  bool grown = global.powerup == BIG;
  if (grown) global.powerup = CAPE;
  auto& change = make<Pelto_transform2>(0, 0);
  change.cap = 1;
  if (grown) return;
  change.c_powerup = 1;
  change.sprite_powerup = sprite;
}

// --- The whisk -------------------------------------------------------------------------------

void Propellershroom::create() {
  sprite = spr<"spr_KAVRA_propellershroom">;
  frame_speed = 0.5;
  sprite_wings = item_wings();
  y_start = y;
  alarm[10] = 1;
}

void Propellershroom::alarm10() {
  if (wings || paracaidas) return Powerupparent::alarm10();
  y_start = y;
  vspeed = 1;
  hspeed = own_way() * kFlight;
}

void Propellershroom::step() {
  Powerupparent::step();
  if (!gone() && !wings && !paracaidas && alarm[10] < 0) glide();
}

void Propellershroom::glide() {
  if (dist == std::ssize(kTurns)) {
    frame_speed = 1;
    vspeed = std::max(vspeed - kLeave, kLeaveFastest);
    if (::outside_view(*this)) remove(*this);
    return;
  }
  double side = dist % 2 == 0 ? 1 : -1;  // below the line, then above it
  double beyond = (y - y_start - kTurns[dist]) * side;
  if (more(beyond, 0))
    vspeed = side * std::max(vspeed * side - kGlide, -kGlideFastest);
  else if (vspeed * side < 0)
    ++dist;
}

// --- The balloon -----------------------------------------------------------------------------

void Pballon::create() {
  sprite = spr<"spr_pballon">;
  frame_speed = 0;
  sprite_wings = item_wings();
  alarm[10] = 2;
}

void Pballon::alarm10() {
  if (paracaidas)
    hspeed = kDrift;
  else if (wings)
    hspeed = kFlight * direct;
}

void Pballon::step() {
  if (paracaidas) return hang_from_parachute(*this);
  y = ystart + (wings ? kFlightHeight : kFloatHeight) * std::sin(kFloat * timer++);
  if (wings)
    wings_anim += kBeat;
  else
    hspeed = approach(hspeed, 0, kFriction);
}

void Pballon::transform() {
  Powerupparent::transform();
  if (const auto* hero = first<Hero>())
    make_kind<Pelto_pballon>(hero->x, hero->y + kHeroMiddle)->visible = false;
}

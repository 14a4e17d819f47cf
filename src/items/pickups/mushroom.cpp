#include "items/pickups/mushroom.h"

#include "core/parents/blockparent.h"
#include "core/parents/flight.h"
#include "core/parents/surroundings.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"

namespace {

constexpr double kAnimation = 0.25;
constexpr int kStart = 4;
constexpr double kSpeed = 1;
constexpr double kHop = -3, kLeap = -4.8, kLeapSlow = -2.4;
constexpr double kHeadRoom = 16;

constexpr auto kWalls = families<Solid, Solidphy, Bullezorb_base, Spring_land, Enemyparent_held>;
constexpr auto kPushing = families<Solid, Bullezorb_base, Solidphy>;
constexpr auto kCeilings = families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom>;

}  // namespace

void Mushroom::create() {
  sprite = in_style<"mushroom">();
  frame_speed = by_style(0.0, kAnimation);
  sprite_wings = item_wings();
  alarm[SETS_OFF] = kStart;
}

void Mushroom::step() {
  Powerupparent::step();
  if (gone()) return;
  slow_down(kSpeed, !floating_theme());
  if (spoils_items() && !wings && stands() && !ceiling_above(*this, kHeadroom)) flee();
  rest_in_hole();
}

void Mushroom::flee() {
  double way = away_from_hero();
  hspeed = way;
  vspeed = kHop;
  snd<"snd_rotten">.restart();
  if (delay > 0) --delay;
  if (way == fled_) return;
  fled_ = way;
  if (!meeting<Solid>(0, -kHeadRoom)) y -= 1;
}

void Mushroom::collide_walls() {
  if (!spoils_items()) return Powerupparent::collide_walls();
  leap_walls(delay, {kWalls, kPushing, slow_theme() ? kLeapSlow : kLeap});
}

void Mushroom::touch_block(Blockparent& block) {
  hop_off(block, kCeilings, by_style<Sprite>({}, spr<"spr_KAVRA_smoke_flag">));
}

void Mushroom::touch_hero(Hero&) {
  if (!collectable()) return;
  award();
  if (global.powerup == SMALL) {
    transform();
    sound_powerup().restart();
  } else {
    sound_same_form().restart();
  }
  remove(*this);
}

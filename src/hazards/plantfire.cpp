#include "hazards/plantfire.h"

#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kAnimation = 0.15, kKavraAnimation = 0.25;
constexpr int kFirstPuff = 5, kPuffs = 20, kQuickPuffs = 10;  // frames
constexpr double kBehind = 8;                                 // px

}  // namespace

void Plantfire::create() {
  sprite = in_style<"fireball">();
  frame_speed = by_style(kAnimation, kKavraAnimation);
  if (global.apariencia == KAVRA) alarm[0] = kFirstPuff;
}

void Plantfire::alarm0() {
  make_puff(x - kBehind * sign(hspeed), y, spr<"spr_KAVRA_fireparticle">);
  alarm[0] = hspeed == 1 ? kQuickPuffs : kPuffs;
}

void Plantfire::step() {
  if (::outside_view(*this)) remove(*this);
}

void Plantfire::contacts(Contacts<Plantfire> on) {
  on.touch<Solid>(&Plantfire::touch_wall);
  on.touch<Muncher>(&Plantfire::touch_wall);
  on.touch<Bullezorb_base>(&Plantfire::touch_wall);
  on.touch<Solidtop>(&Plantfire::touch_floor);
  on.touch<Pelto>(&Plantfire::touch_hero);
}

// Rising, it passes what one can only stand on.
void Plantfire::touch_floor(Instance& floor) {
  if (vspeed > 0 && less(y, floor.y)) vanish();
}

void Plantfire::touch_hero(Hero& hero) {
  hero.take_hit();
  remove(*this);
}

void Plantfire::vanish() {
  sound_bump().play();
  make_puff(x - kBehind, y,
            global.apariencia == KAVRA ? spr<"spr_KAVRA_fireball_destroy"> : Sprite());
  remove(*this);
}

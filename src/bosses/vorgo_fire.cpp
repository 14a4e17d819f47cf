#include "bosses/vorgo_fire.h"

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kAnimation = 0.25, kDepth = -7, kPuff = 8;
constexpr double kSwerve = 0.05;                  // px a frame, more in each
constexpr double kHeight = 10, kTeskHeight = 16;  // by which it swerves

constexpr double kHeroMiddle = 16;  // below his place

constexpr double kRise = 1.5, kOverView = 16;
constexpr int kDrops = 5;
constexpr double kAside = 32, kLater = 28;  // px from one drop of the rain to the next

}  // namespace

void Vorgo_fire::create() {
  sprite = by_style(spr<"spr_ORVO_fire_clown">, spr<"spr_TESK_fire_clown_big">,
                    spr<"spr_fire_clown_big">, spr<"spr_KAVRA_fire_clown">);
  frame_speed = kAnimation;
  depth = kDepth;
}

void Vorgo_fire::step() {
  direct = hspeed > 0 ? 1 : -1;
  if (decender == LEVEL) return;
  const double way = decender == DIPS ? 1 : -1;
  vspeed += kSwerve * way;
  if (less((y - ystart) * way, global.apariencia == TESK ? kTeskHeight : kHeight)) return;
  decender = LEVEL;
  vspeed = 0;
}

void Vorgo_fire::fly_at_hero(double speed) {
  if (const auto* hero = first<Hero>())
    move_towards(hero->x, hero->y + kHeroMiddle, speed);
  else if (const Levelmanager* manager = level())
    move_towards(manager->x, manager->y, speed);
}

void Vorgo_fire::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.xscale = double(direct)});
}

void Vorgo_fire::contacts(Contacts<Vorgo_fire> on) {
  on.touch<Invincibility>(&Vorgo_fire::touch_star);
  on.touch<Helmet>(&Vorgo_fire::touch_armour);
  on.touch<Tobbel_ossel>(&Vorgo_fire::touch_armour);
  on.touch<Shield_left>(&Vorgo_fire::touch_left_shield);
  on.touch<Shield_right>(&Vorgo_fire::touch_right_shield);
  on.touch<Pelto>(&Vorgo_fire::touch_hero);
}

void Vorgo_fire::touch_armour(Instance&) {
  sound_bump().play();
  vanish();
}

void Vorgo_fire::touch_left_shield(Instance& shield) {
  if (hspeed > 0) touch_armour(shield);
}

void Vorgo_fire::touch_right_shield(Instance& shield) {
  if (hspeed < 0) touch_armour(shield);
}

void Vorgo_fire::touch_hero(Hero& hero) { hero.take_hit(); }

void Vorgo_fire::vanish() {
  if (gone()) return;
  make_puff(x - kPuff, y - kPuff, spr<"spr_smokespin">);
  remove(*this);
}

// --- Thrown up -------------------------------------------------------------------------------

void Vorgofire_up::create() {
  Vorgo_fire::create();
  sprite = spr<"spr_vorgofire_up">;
  vspeed = -kRise;
}

void Vorgofire_up::step() {
  Vorgo_fire::step();
  if (!less(y, world.view().top - kOverView)) return;
  if (last && visible) start_fire_rain();
  remove(*this);
}

void Vorgofire_up::start_fire_rain() {
  for (int i = 0; i < kDrops; ++i)
    make_kind<Vorgo_fire_down>(pos - kAside * i * direct,
                               world.view().top - kOverView - kLater * i);
}

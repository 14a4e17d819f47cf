#include "level/gadgets/clouds.h"

#include "core/level/levelmanager.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/roles.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/outside/input.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"

namespace {

constexpr double kBounce = 5.62, kWaterBounce = 3.12;
constexpr double kOver = 3;  // px over it from which it throws him up
constexpr double kStretch = 0.04, kMostStretch = 1.2;
constexpr double kKavraAnimation = 0.5, kLastFrame = 12.5;
constexpr double kMiddle = 32, kUpper = 8;

// By style and theme, in the order of Theme::kNames.
constexpr int kLooks[4][Theme::kNames.size()] = {
    {0, 1, 3, 2, 1, 0, 0, 0, 4}, {0, 1, 3, 2, 1}, {0, 0, 0, 1}, {0, 1, 2, 3, 5, 4, 4}};
constexpr int kNight = 1, kOrvoIce = 5, kTeskIce = 4, kDawn = 4;

int nube_frame() {
  const int day = kLooks[global.apariencia][global.bg_level.number()];
  if (!global.modo_noche || global.apariencia == PELK) return day;
  if (global.apariencia == KAVRA) return day == 0 || day == kDawn ? kNight : day;
  if (global.bg_level == "snow") return by_style(kOrvoIce, kTeskIce, 0, 0);
  return global.apariencia == TESK && day == 0 ? kNight : day;
}

}  // namespace

// --- One to walk on --------------------------------------------------------------------------

void dress_as_nube(Instance& cloud) {
  cloud.sprite = in_style<"nube">();
  cloud.frame = nube_frame();
}

void Nube::create() {
  dress_as_nube(*this);
  frame_speed = 0;
  mask = spr<"spr_cell_mask">;
  yscale = 1.0 / kCell;
}

void Nube::draw(Canvas& canvas) { canvas.sprite(sprite, frame, x, y); }

void Nube::contacts(Contacts<Nube> on) { on.touch<Granth>(&Nube::stop); }

void Nube::stop(Instance& bob) {
  auto* dropping = dynamic_cast<Dropping*>(&bob);
  if (!playing_level() || !dropping || !dropping->drops() || !less(bob.y, y)) return;
  sound_granth().play();
  dropping->land();
  make_puff(x, y);
  remove(*this);
}

// --- One that throws the hero up -------------------------------------------------------------

int bouncycloud_look() {
  const Theme theme = global.bg_level;
  const bool water = theme == "underwater";
  if (global.apariencia >= PELK) return global.apariencia == PELK && water;
  return theme == "snow" ? 3 : water ? 4 : theme == "castle" ? 2 : is_sunless();
}

void Bouncycloud::create() {
  sprite = in_style<"bouncycloud">();
  mask = spr<"spr_bouncycloud_mask">;
  frame_speed = 0;
}

void Bouncycloud::step() {
  swing();
  auto* hero = first<Hero>();
  if (hero == nullptr || hero->vspeed < 0) return;
  // He may be in it already: one frame of his fall is longer than the strip.
  const Box mine = box(), strip{mine.left, mine.top - kOver, mine.right, mine.top + hero->vspeed};
  if (hero->box().touches(strip) && less(hero->bottom() - hero->vspeed, mine.top)) throw_up(*hero);
}

void Bouncycloud::swing() {
  if (global.apariencia == KAVRA) {
    if (bounces) index += kKavraAnimation;
    if (index < kLastFrame) return;
    bounces = false;
    index = 0;
    sprite = in_style<"bouncycloud">();
  } else if (ready == STRETCHES) {
    index = 1;
    scale += kStretch;
    if (more(scale, kMostStretch)) ready = SHRINKS;
  } else if (ready == SHRINKS) {
    scale -= kStretch;
    if (!less(scale, 1)) return;
    scale = 1;
    index = ready = RESTS;
  }
}

void Bouncycloud::throw_up(Hero& hero) {
  ready = STRETCHES;
  scale = 1;
  if (global.apariencia == KAVRA) {
    sprite = spr<"spr_KAVRA_bouncycloud_bounce">;
    index = 0;
    bounces = true;
  }
  by_style(snd<"snd_ORVO_bouncycloud">, snd<"snd_ORVO_bouncycloud">, snd<"snd_bouncycloud">,
           snd<"snd_KAVRA_bouncycloud">)
      .restart();
  come_down_on(hero);
  be_thrown(hero, hero.isswim ? -kWaterBounce : -kBounce, keys.held(global.saltar));
  lead_camera(hero, true);
}

void Bouncycloud::draw(Canvas& canvas) {
  const double now = global.apariencia == KAVRA ? index : 2 * bouncycloud_look() + index;
  canvas.sprite(sprite, now, x + kMiddle, y + kUpper, {.xscale = scale, .yscale = scale});
}

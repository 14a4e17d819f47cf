#include "items/pickups/oneup.h"

#include <algorithm>

#include "core/parents/blockparent.h"
#include "core/parents/flight.h"
#include "core/parents/score.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kAnimation = 0.25;
constexpr int kStart = 2;
constexpr double kChase = 0.0324, kFastest = 1;
constexpr double kThrob = 0.025, kWidest = 1.25, kNarrowest = 0.75;
constexpr double kLeap = -4.8, kLeapInWater = -2.4;
constexpr int kStarredPoints = 9;  // 10000
constexpr double kInFront = -11;   // depth

constexpr auto kWalls = families<Solid, Physicssolid, Solidphy>;
constexpr auto kCeilings =
    families<Solid, Physicssolid, Bullezorb_base, Onewaygate_bottom, Solidphy>;

}  // namespace

void Oneup::create() {
  rotten = spoils_items();
  sprite = rotten ? spr<"spr_rotten_b"> : in_style<"1up">();
  frame = by_style(1, 0);
  frame_speed = rotten ? 0 : by_style(0.0, kAnimation);
  sprite_wings = item_wings();
  alarm[SETS_OFF] = kStart;
}

void Oneup::alarm10() {
  if (!rotten || wings || paracaidas) return walk_off();
  charge = true;
}
void Oneup::alarm11() {
  if (rotten && !paracaidas) charge = true;
}

void Oneup::step() {
  Powerupparent::step();
  if (gone()) return;
  if (charge) {
    if (stands() && !wings) chase();
    throb();
  }
  rest_in_hole();
}

void Oneup::chase() {
  double way = exists<Invincibility>() ? away_from_hero() : -away_from_hero();
  hspeed = std::clamp(hspeed + way * kChase, -kFastest, kFastest);
  if (delay > 0) --delay;
}

void Oneup::throb() {
  double change = ready ? -kThrob : kThrob;
  xscale2 += change;
  yscale2 -= change;
  if (more(xscale2, kWidest)) ready = true;
  if (less(xscale2, kNarrowest)) ready = false;
}

void Oneup::draw(Canvas& canvas) {
  if (!rotten) return Powerupparent::draw(canvas);
  canvas.sprite(spr<"spr_rotten">, global.apariencia, nearest(x + 8), nearest(y + 16),
                {.xscale = xscale2 * direct, .yscale = yscale2});
  draw_flight(canvas);
}

void Oneup::collide_walls() {
  if (!rotten) return Powerupparent::collide_walls();
  leap_walls(delay, {kWalls, kWalls, swimming ? kLeapInWater : kLeap, snd<"snd_rotten">});
}

void Oneup::touch_block(Blockparent& block) { hop_off(block, kCeilings); }

void Oneup::touch_hero(Hero& hero) {
  if (!collectable()) return;
  if (rotten) return poison(hero);
  by_style(snd<"snd_TESK_1up">, snd<"snd_TESK_1up">, snd<"snd_1up">, snd<"snd_KAVRA_1up_original">)
      .restart();
  award_hero(x, y, Score::kExtraLife);
  remove(*this);
}

void Oneup::poison(Hero& hero) {
  if (exists<Invincibility>()) {
    sound_kick().play();
    make<Score>(x - 8, y).award(kStarredPoints);
    return vanish();
  }
  if (hero.invincible != Hero::VULNERABLE) return;
  make_puff(hero.x, hero.y, spr<"spr_smoke_rotten">).depth = kInFront;
  make_kind<Rotten_signal>(hero.x, hero.y);
  hero.take_hit();
  remove(*this);
}

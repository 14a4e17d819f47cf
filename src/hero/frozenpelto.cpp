#include "hero/frozenpelto.h"

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "hero/pelto_moves.h"
#include "hero/pelto_pballon.h"
#include "mounts/carried/enemyfrozen.h"

namespace {

constexpr int kShakes = 120, kBreaks = 180, kShakeEvery = 2;  // frames

constexpr double kInBalloon = 24;  // lower
constexpr double kGlaze = 0.3;     // of the ice over him
constexpr double kPuff = 0.2;

Frozenpelto::Piece piece_of(const Instance& thing, const Instance& hero) {
  return {thing.sprite, thing.frame, thing.x - hero.x, thing.y - hero.y};
}

}  // namespace

void freeze_hero(Hero& hero) {
  if (hero.gone() || hero.invincible != Hero::VULNERABLE || exists<Frozenpelto>()) return;
  snd<"snd_KAVRA_snowball_freeze">.restart();
  make_frost(hero.x, hero.y + 8);
  auto& ice = make<Frozenpelto>(hero.x, hero.y);
  ice.body = {hero.sprite, hero.frame};
  ice.direct = hero.direct;
  if (const auto* balloon = first<Pelto_pballon>()) {
    ice.body = {balloon->sprite, balloon->frame, 0, kInBalloon};
    ice.rotacion = balloon->heading;
    ice.direct = 1;
  } else {
    const Instance* helmet = world.first(kind<Brickhelmet>);
    if (helmet == nullptr) helmet = world.first(kind<Helmet>);
    if (helmet) ice.worn = piece_of(*helmet, hero);
  }
  if (const Instance* cape = world.first(kind<Cap_pelto>)) ice.cap = piece_of(*cape, hero);
  ice.helmet = hero.helmet;
  remove(hero);
}

void Frozenpelto::create() {
  sprite = is_small()                ? spr<"spr_frozenpelto_small">
           : global.powerup == GIANT ? spr<"spr_frozenpelto_giant">
                                     : spr<"spr_frozenpelto">;
  frame = global.apariencia;
  frame_speed = 0;
  alarm[SHAKE] = kShakes;
  alarm[BREAK] = kBreaks;
}

void Frozenpelto::alarm0() {
  x += leans ? -1 : 1;
  leans = !leans;
  alarm[SHAKE] = kShakeEvery;
}

void Frozenpelto::step() {
  if (!is_in_lava(*this)) return;
  splash(x);
  alarm[BREAK] = 1;
}

void Frozenpelto::alarm1() {
  shatter_ice(*this);
  if (global.apariencia == KAVRA)
    make_frost(x, y + 8);
  else
    make_puff(x - 8, y + 8, spr<"spr_smokespin">).frame_speed = kPuff;
  remove(*this);
  if (exists<Pelto>() || !playing_level()) return;
  Hero* hero = make_hero(x, y, direct);
  if (hero == nullptr) return;
  hero->helmet = helmet;
  hero->take_hit();
}

void Frozenpelto::draw(Canvas& canvas) {
  double at = nearest(x);
  canvas.sprite(sprite, frame, at, y);
  for (const Piece& piece : {cap, body, worn})
    if (piece.sprite)
      canvas.sprite(piece.sprite, piece.frame, at + piece.x, y + piece.y,
                    {.xscale = double(direct), .angle = rotacion});
  canvas.sprite(sprite, frame, at, y, {.alpha = kGlaze});
}

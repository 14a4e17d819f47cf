#include "items/blocks/flipblock.h"

#include "core/level/levelmanager.h"
#include "core/remains/shard.h"
#include "core/words/global.h"
#include "hero/hero.h"
#include "items/blocks/crush.h"
#include "items/blocks/theme_looks.h"
#include "items/pickups/coin.h"

namespace {

constexpr double kSpin = 0.15;
constexpr double kShardSpeed = 6;
constexpr double kReach = 2.5;  // how many frames ahead of his fall a spin jump breaks it

// Whether the switch song has made a coin of it.
template <class Brick>
bool turned_into_coin(Brick& brick, double y) {
  if (brick.convertirse != coin_switch_plays()) return false;
  make<Coin>(brick.x, y).convertirse = !brick.convertirse;
  remove(brick);
  return true;
}

bool crushed_by_spin(const Flipblock& brick, const Hero& hero) {
  return global.apariencia == PELK && !brick.ready && global.powerup != SMALL &&
         global.drovi == NO_RIDE && hero.stompstyle && hero.vspeed > 0 &&
         brick.box().moved(0, -kReach * hero.vspeed).touches(hero.box());
}

}  // namespace

void Flipblock::create() {
  dress_as_flipblock(*this);
  crush_overlapping();
}

void Flipblock::crush_overlapping() { ::crush_overlapping(*this, Crushes::items_and_carried); }

void Flipblock::step() {
  Blockparent::step();
  if (turned_into_coin(*this, ystart)) return;
  if (meeting<Skewertrunk>(0, 0)) shatter();
  auto* hero = first<Hero>();
  if (hero == nullptr || !crushed_by_spin(*this, *hero)) return;
  snd<"snd_break">.play();
  hero->stomp_bounce();
  throw_shards(*this, spr<"spr_shard">, 0, kShardSpeed, true);
  remove(*this);
}

void Flipblock::alarm1() {
  Blockparent::alarm1();
  if (global.apariencia != PELK) return;
  make<Flipblock_anim>(x, y).convertirse = convertirse;
  remove(*this);
}

void Flipblock_anim::create() {
  sprite = spr<"spr_flipblock_anim">;
  frame_speed = kSpin;
}

void Flipblock_anim::step() { turned_into_coin(*this, y); }

void Flipblock_anim::animation_end() {
  if (flips > 0) {
    --flips;
  } else if (!meeting<Hero>(0, 0)) {
    make<Flipblock>(x, y).convertirse = convertirse;
    remove(*this);
  }
}

#include "enemies/walkers/grinder.h"

#include "core/parents/rebound.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "engine/world/reals.h"
#include "hero/hero.h"

namespace {

constexpr double kInFront = -7;
constexpr double kTurn = 4;  // degrees in a frame
constexpr double kMiddle = 16;
constexpr double kBounce = -4, kBounceInWater = -1.225;
constexpr int kSparkFrames = 8;

}  // namespace

void Grinder::create() {
  sprite = spr<"spr_grinder">;
  frame = global.apariencia;
  frame_speed = 0;
  depth = kInFront;
  hardness = INVULNERABLE;
  stomp = UNSTOMPABLE;
  edible = 2;
}

void Grinder::step() { angle += kTurn; }

void Grinder::draw(Canvas& canvas) {
  canvas.sprite(sprite, frame, nearest(x), y, {.angle = angle});
  if (global.apariencia == KAVRA) canvas.sprite(spr<"spr_KAVRA_grinder_support">, 0, x, y);
}

void Grinder::contacts(Contacts<Grinder> on) { on.touch<Clown>(&Grinder::throw_goose); }

void Grinder::touch_hero(Hero& hero) {
  if (global.drovi != NO_RIDE && is_upon(*this, hero)) return throw_rider(hero);
  if (hero.helmet && comes_from_above(*this, hero)) return;
  if (hero.invincible != Hero::STARRED) hero.take_hit();
}

void Grinder::throw_rider(Hero& hero) {
  if (!effect_helmet) {
    snd<"snd_stomp">.restart();
    make_puff(x - 2, y - 25, spr<"spr_starhelmet">);
    effect_helmet = true;
    alarm[0] = kSparkFrames;
  }
  hero.hspeed = push_aside(*this, hero.x, hero.y + kMiddle);
  hero.stomp_bounce();
  hero.vspeed = hero.isswim ? kBounceInWater : kBounce;
}

void Grinder::throw_goose(Instance& goose) {
  snd<"snd_stomp">.restart();
  ::throw_goose(*this, goose);
}

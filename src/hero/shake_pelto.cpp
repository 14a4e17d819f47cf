#include "hero/shake_pelto.h"

#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/helpers.h"
#include "core/words/sound_pickers.h"
#include "hero/hero.h"

namespace {

constexpr double kAnimation = 0.25, kBelow = 5, kInFront = -6;
constexpr int kSide = 4;  // frames
constexpr double kDust = 8;

}  // namespace

void stun(Hero& hero, int frames) {
  if (hero.state > Hero::MOVING) return;
  hero.stuntime = frames;
  hero.hspeed = 0;
  hero.disablecontrols = Hero::IGNORED;
  if (global.apariencia == KAVRA) {
    snd<"snd_KAVRA_stun">.play();
    return;
  }
  hero.shake = 1;
  if (!exists<Shake_pelto>()) make<Shake_pelto>(hero.x, hero.y + kBelow);
}

void shake_ground(const Instance& heavy, int frames) {
  sound_granth().play();
  if (Levelmanager* manager = level()) manager->alarm[Levelmanager::SHAKE] = 1;
  if (auto* hero = first<Hero>()) stun(*hero, frames);
  if (heavy.is<KAVRA_vorgojr>()) return;  // he raises a dust of his own
  for (double side : {heavy.left(), heavy.right()}) make_puff(side - kDust, heavy.bottom() - kDust);
}

void Shake_pelto::create() {
  sprite = spr<"spr_shake_pelto">;
  frame_speed = kAnimation;
  depth = kInFront;
}

void Shake_pelto::step() {
  auto* hero = first<Hero>();
  if (hero == nullptr || hero->stuntime <= 0) return remove(*this);
  x = hero->x;
  y = hero->y + kBelow;
  if (shake == 0) hero->shake = -hero->shake;
  shake = (shake + 1) % kSide;
}

void Shake_pelto::removed() {
  auto* hero = first<Hero>();
  if (hero == nullptr || exists<Pelto_transform2>()) return;
  hero->disablecontrols = Hero::ENABLED;
  hero->shake = 0;
}

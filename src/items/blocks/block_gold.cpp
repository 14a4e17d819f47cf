#include "items/blocks/block_gold.h"

#include "core/words/helpers.h"
#include "engine/sound/sound.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "items/blocks/theme_looks.h"

namespace {

constexpr int kCoinFrames = 320;
constexpr int kHelmetBonus = 100;
struct Throw {
  double hspeed, vspeed;
};
constexpr Throw kBurst[] = {{-1, -2}, {-0.5, -2.2}, {-0.6, -2}, {1, -2}, {0.5, -2.2}, {0.6, -2}};

}  // namespace

void Block_gold::create() { dress_as_gold(*this); }

void Block_gold::release_contents() {
  make_kind<Blockcoin>(x, y);
  cont_coin += 1;
  if (cointime != 0) return;
  cointime = 1;
  alarm[4] = kCoinFrames;
}

void Block_gold::alarm1() {
  Blockparent::alarm1();
  if (cointime == 2) burst();
}

void Block_gold::burst() {
  snd<"snd_KAVRA_coinappear">.restart();
  for (const Throw& thrown : kBurst)
    if (Instance* coin = make_kind<Coin_pow>(x, y)) {
      coin->hspeed = thrown.hspeed;
      coin->vspeed = thrown.vspeed;
    }
  make_puff(x, y);
  remove(*this);
}

void Block_gold::struck(Hero& hero) {
  auto* helmet = dynamic_cast<CoinStore*>(make_kind<Brickhelmet>(hero.x, hero.y + 8));
  if (helmet == nullptr) return bump_by_head();
  helmet->limit_coins = limit_coins + kHelmetBonus;
  wear_helmet(hero, true);
  remove(*this);
}

#include "items/blocks/block.h"

#include "core/words/contents.h"
#include "items/blocks/powerupsprout.h"
#include "items/blocks/theme_looks.h"
#include "items/effects/blockcoin.h"

namespace {
constexpr int kCoinFrames = 200;
}

void Block::create() { dress_as_question(*this); }

void Block::release_contents() {
  if (sprout == COIN) make<Blockcoin>(x, y).downwards = downwards;
}

// Its place in the frame decides what a progressive content becomes.
void Block::alarm1() {
  come_to_rest();
  if (sprout != COIN) {
    auto& content = make<Powerupsprout>(x, y);
    content.s_sprout = progresivo && global.powerup == SMALL ? static_cast<int>(BIG) : sprout;
    content.sprite = constant_get_sprite(content.s_sprout);
    content.downwards = downwards;
    content.wings = wings;
    content.from = *this;
  }
  dress_as_empty(*this);
}

void Block_multicoin::create() { dress_as_question(*this); }

void Block_multicoin::release_contents() {
  make<Blockcoin>(x, y).downwards = downwards;
  downwards = false;
  if (cointime != 0) return;
  cointime = 1;
  alarm[4] = kCoinFrames;
}

void Block_multicoin::alarm1() {
  come_to_rest();
  if (cointime == 2)
    dress_as_empty(*this);
  else
    ready = false;
}

#include "items/blocks/block.h"

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/rooms.h"
#include "items/blocks/powerupsprout.h"
#include "items/blocks/theme_looks.h"
#include "items/effects/blockcoin.h"

namespace {

constexpr int kCoinFrames = 200;
// Until no bomb or large ball harms what lay in a broken one.
constexpr int kIsSafe = 60;  // frames

}  // namespace

void Block::create() { dress_as_question(*this); }

void Block::removed() {
  if (!may_be_needed(sprout) || !playing_level()) return;
  const double in_its_place = ystart + (downwards ? -kCell : kCell);
  let_content_out(in_its_place).alarm[0] = kIsSafe;
}

void Block::release_contents() {
  if (sprout == COIN) make<Blockcoin>(x, y).downwards = downwards;
}

// Its place in the frame decides what a progressive content becomes.
void Block::alarm1() {
  come_to_rest();
  if (sprout != COIN) let_content_out(y);
  dress_as_empty(*this);
}

Powerupsprout& Block::let_content_out(double row) {
  auto& content = make<Powerupsprout>(x, row);
  content.s_sprout = progresivo && global.powerup == SMALL ? static_cast<int>(BIG) : sprout;
  content.sprite = constant_get_sprite(content.s_sprout);
  content.downwards = downwards;
  content.wings = wings;
  content.from = *this;
  sprout = NO_CONTENT;
  return content;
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

/*
 * Adds the coin to global.coins in create(), so its flight is only for show. Both kinds jump, fall
 * back under gravity and end through end_below(), which gives the points and the sparkles.
 */
#include "items/effects/blockcoin.h"

#include "core/words/sound_pickers.h"
#include "core/words/styles.h"
#include "engine/world/reals.h"
#include "items/blocks/theme_looks.h"
#include "items/pickups/coin.h"

namespace {

constexpr double kJump = -4, kDrop = 3, kGravity = 0.2;
constexpr double kEnd = 20;  // px from its start at which it turns into points

void count(Instance& coin) {
  global.coins += 1;
  sound_coin().restart();
  coin.sprite = coin_sprite();
}

void end_below(Instance& coin, double line) {
  if (coin.vspeed <= 0 || at_most(coin.y, line)) return;
  give_points(coin.x, line);
  remove(coin);
}

}  // namespace

void Blockcoin::create() {
  count(*this);
  frame_speed = by_style(0.3, 1.0);
  // The one-frame wait lets the maker set downwards after create() and before alarm0() reads it.
  alarm[0] = 1;
}
void Blockcoin::alarm0() {
  vspeed = downwards ? kDrop : kJump;
  gravity = kGravity;
}
void Blockcoin::step() { end_below(*this, downwards ? ystart + kEnd : ystart - kEnd); }

void Veggiecoin::create() {
  count(*this);
  frame_speed = 0.3;
  vspeed = kJump;
  gravity = kGravity;
}
void Veggiecoin::step() { end_below(*this, ystart - kEnd); }

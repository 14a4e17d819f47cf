#include "core/checkpoint.h"

void Checkpoint::create() {
  pink_coins = global.pink_coins;
  pink_coin = global.pink_coin;
}

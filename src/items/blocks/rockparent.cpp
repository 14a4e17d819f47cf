/*
 * Breaking takes two steps: step() looks for a giant or a ball and sets alarm 0, which strikes the
 * rider, throws shards and removes the block.
 */
#include "items/blocks/rockparent.h"

#include "core/parents/breaking.h"
#include "core/remains/shard.h"
#include "core/words/sound_pickers.h"

namespace {
constexpr double kShardSpeed = 6;
}

void Rockparent::step() {
  if (broken_by_giant(*this) || broken_by_ball(*this)) shatter();
}

void Rockparent::alarm0() {
  knock_rider();
  sound_break().restart();
  throw_shards(*this, shard, frame, kShardSpeed);
  remove(*this);
}

void Rockparent::knock_rider() { ::knock_rider(*this); }

#include "level/rockparent.h"

#include "core/breaking.h"
#include "core/shard.h"
#include "core/sound_pickers.h"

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

#include "items/blocks/onoffblock.h"

#include <gmock/gmock.h>

#include "core/remains/shard.h"
#include "enemies/walkers/quelo.h"
#include "items/blocks/block_rock.h"
#include "tests/stage.h"

namespace {

TEST(OnOffBlock, OneHitChangesTheStateOnce) {
  Stage stage(ORVO);
  auto &left = stage.place<Onoffblock>(160, 300), &right = stage.place<Onoffblock>(176, 300);
  const Sprite on = left.sprite;
  stage.run(1);
  left.bump_up();
  right.bump_up();
  EXPECT_EQ(global.onoffblock, 1);
  EXPECT_TRUE(left.ready && right.ready);
  EXPECT_FALSE(left.sprite.get() == on);
  EXPECT_TRUE(left.sprite.get() == right.sprite.get());
  stage.run(12);
  EXPECT_FALSE(left.ready);
  right.bump_up();
  EXPECT_EQ(global.onoffblock, 0);
  left.bump_up();
  remove(left);
  EXPECT_EQ(global.onoffblock, 0);
}

TEST(RockBlock, BreaksAndStrikesWhoStandsOnIt) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style, "ghost");
    Ref<Block_rock> rock = stage.place<Block_rock>(160, 340);
    auto& walker = stage.place<Quelo>(168, 340 - 20);
    walker.alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(20);
    rock->shatter();
    stage.run(2);
    EXPECT_FALSE(rock);
    EXPECT_EQ(count<Shard>(), 4);
    EXPECT_FALSE(exists<Quelo>());
  }
}

}  // namespace

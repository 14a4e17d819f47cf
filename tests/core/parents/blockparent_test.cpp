#include "core/parents/blockparent.h"

#include "core/remains/shard.h"
#include "items/blocks/block.h"
#include "items/effects/blockcoin.h"
#include "tests/hero/field.h"

namespace {

class Blockparents : public Field {};

TEST_F(Blockparents, AHitFromBelowGoesUpAndComesBackExactly) {
  auto& block = make<Block_multicoin>(392, kFloor - 64);
  hold(global.saltar);
  for (int i = 0; i < 60 && !block.ready; ++i) run(1);
  EXPECT_LT(block.depth, first<Blockcoin>()->depth) << "the coin comes out from behind it";
  std::vector<double> way;
  for (int i = 0; i < 8; ++i, run(1)) way.push_back(block.y - block.ystart);
  EXPECT_EQ(way, (std::vector<double>{-2, -4, -6, -8, -6, -4, -2, 0}));
  EXPECT_FALSE(block.ready);
  EXPECT_EQ(global.coins, 1);
}

TEST_F(Blockparents, ABreakThrowsFourPiecesSideways) {
  start(TESK);
  auto& block = make<Block>(160, 320);
  world.look_at(0, 216);
  block.shatter();
  run(1);
  EXPECT_FALSE(exists<Block>());
  ASSERT_EQ(count<Shard>(), 4);
  run(1);
  for (Instance* shard : world.all(kind<Shard>)) {
    EXPECT_EQ(std::abs(shard->hspeed), 1);
    EXPECT_EQ(shard->sprite, spr<"spr_TESK_shard">);
  }
}

TEST_F(Blockparents, ThrowsUpWhoStandsOnIt) {
  auto& block = make<Block>(392, kFloor - kCell);
  hero().y = kFloor - kCell - Hero::kHeight;
  run(10);
  double stood = hero().y;
  block.bump_up();
  run(8);
  EXPECT_LT(hero().y, stood - 12);
}

}  // namespace

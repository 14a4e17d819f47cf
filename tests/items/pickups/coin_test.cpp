#include "items/pickups/coin.h"

#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/icecoin.h"
#include "items/effects/blockcoin.h"
#include "tests/hero/field.h"

namespace {

class Coins : public Field {
 protected:
  static constexpr double kX = 160, kY = kFloor - 16;
};

TEST_F(Coins, IsTakenOnceByWhoeverTouchesIt) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    make<Coin>(kX, kY);
    hero().x = kX + 8;
    run(30);
    EXPECT_EQ(global.coins, 1);
    EXPECT_EQ(global.score, 200);
    EXPECT_FALSE(exists<Coin>());
  }
}

TEST_F(Coins, BigOnesAreWorthTheirNumber) {
  make<Coin50>(kX, kY - 16);
  hero().x = kX + 16;
  run(10);
  EXPECT_EQ(global.coins, 50);
  EXPECT_LT(first<Coin10>()->y, kY - 24) << "it leaps up";
  run(40);
  EXPECT_FALSE(exists<Coin10>());
}

TEST_F(Coins, ABumpBelowKnocksItUp) {
  auto& block = make<Block>(kX, kY);
  make<Coin>(kX, kY - 16);
  run(1);
  block.bump_up();
  run(2);
  EXPECT_FALSE(exists<Coin>());
  EXPECT_TRUE(exists<Veggiecoin>());
  EXPECT_EQ(global.coins, 2);  // its own and the block's
}

TEST_F(Coins, IsABrickWhileTheSwitchSongPlays) {
  make<Coin>(kX, kY);
  make<Flipblock>(kX + 64, kY);
  Ref<Coin> winged = make<Coin>(kX + 128, kY);
  winged->wings = true;
  make<Pibbet>(kX + 8, kY);
  level()->pswitch_on();
  run(2);
  ASSERT_EQ(count<Flipblock>(), 1);
  EXPECT_EQ(first<Flipblock>()->x, kX);
  EXPECT_EQ(count<Coin>(), 2);
  EXPECT_TRUE(winged);
  EXPECT_FALSE(exists<Pibbet>());  // it stood where the brick appeared
  level()->stop_level_music();
  run(2);
  ASSERT_EQ(count<Flipblock>(), 1);
  EXPECT_EQ(first<Flipblock>()->x, kX + 64);
}

TEST_F(Coins, WingsCarryItToTheLeft) {
  auto& coin = make<Coin>(kX, 200);
  coin.wings = true;
  run(104);
  EXPECT_NEAR(coin.x, kX - 60, 0.7);
  EXPECT_NEAR(coin.y, 200, 24);
}

TEST_F(Coins, FireFreesItAndABreakLosesIt) {
  make<Icecoin>(kX, kY).thaw();
  EXPECT_EQ(count<Coin>(), 1);
  make<Icecoin>(kX + 64, kY).alarm[0] = 1;
  run(1);
  EXPECT_FALSE(exists<Icecoin>());
  EXPECT_EQ(count<Coin>(), 1);
}

}  // namespace

#include "items/pickups/pink_coin.h"

#include <gmock/gmock.h>

#include "core/level/checkpoint.h"
#include "core/level/levelmanager.h"
#include "items/pickups/key.h"
#include "tests/stage.h"

namespace {

struct Set : Stage {
  explicit Set(int coins) {
    for (int i = 0; i < coins; ++i) coin.push_back(place<Pink_coin>(200 + 24 * i, 300));
    global.pink_coins_total = pink_coins_of_level();
  }
  std::vector<Ref<Pink_coin>> coin;
};

TEST(PinkCoins, OnlyTheLastBringsAKey) {
  Set set(3);
  for (int taken = 0; taken < 3; ++taken) {
    EXPECT_FALSE(exists<Key_appear>());
    EXPECT_TRUE(level()->pink_coins_draw);
    set.coin[taken]->collect();
    set.coin[taken]->collect();  // what touches it while it flies up counts no more
    EXPECT_EQ(global.pink_coins, taken + 1);
    EXPECT_EQ(snd<"snd_pink_coin5">.playing(), taken == 2);
    set.run(40);
    EXPECT_FALSE(set.coin[taken]);
  }
  EXPECT_EQ(count<Key_appear>(), 1);
  EXPECT_FALSE(level()->pink_coins_draw);
}

TEST(PinkCoins, TheKeyComesThoughAFlagIsTakenMeanwhile) {
  Set set(1);
  set.place<Checkpoint>(600, 300);
  set.coin[0]->collect();
  global.pink_coins = 0;  // as the flag does with a full set
  set.run(40);
  EXPECT_EQ(count<Key_appear>(), 1);
}

TEST(PinkCoins, ThoseTakenBeforeTheFlagStayTakenAndCount) {
  Set set(2);
  auto& flag = set.place<Checkpoint>(300, Stage::kFloor - 16);
  set.coin[0]->collect();
  set.run(40);
  set.play(300);
  set.run(10);
  ASSERT_NE(global.checkpointroom, nullptr);
  EXPECT_EQ(flag.pink_coins, 1);

  // The level is built again.
  remove_all<Pink_coin>();
  for (double x : {200, 224}) set.place<Pink_coin>(x, 300);
  EXPECT_EQ(count<Pink_coin>(), 1);
  EXPECT_EQ(pink_coins_of_level(), 2);
  first<Pink_coin>()->collect();
  EXPECT_TRUE(snd<"snd_pink_coin5">.playing());
}

}  // namespace

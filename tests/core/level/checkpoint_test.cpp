#include "core/level/checkpoint.h"

#include <gtest/gtest.h>

#include <set>

#include "core/level/autoscroll.h"
#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "hero/handling.h"
#include "items/pickups/mushroom.h"
#include "tests/drawn_pixels.h"
#include "tests/stage.h"

namespace {

constexpr int kRow = Stage::kFloor - 16;

TEST(Checkpoint, IsClaimedOnceAndGivesItsGift) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    auto& flag = stage.place<Checkpoint>(200, kRow);
    flag.sprout = BIG;
    const Sprite unclaimed = flag.sprite;
    make_hero(200, kRow - 16);
    stage.run(1);
    EXPECT_EQ(global.checkpoint_x, 200);
    EXPECT_EQ(global.checkpointroom, &world.room());
    EXPECT_TRUE(sound_getcheckpoint().playing()) << style;
    EXPECT_EQ(count<Mushroom>(), 1) << style;
    EXPECT_EQ(flag.sprout, NO_CONTENT);
    const Sprite rising = flag.sprite;
    EXPECT_NE(rising, unclaimed);
    stage.run(90);
    EXPECT_NE(flag.sprite.get(), rising) << style;
    EXPECT_NE(flag.sprite.get(), unclaimed) << style;
    EXPECT_EQ(stage.place<Checkpoint>(300, kRow).sprite.get(), flag.sprite.get());  // a new try
  }
}

// In Kavra all have the same.
TEST(Checkpoint, FliesTheFlagOfWhoeverPlays) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    std::set<std::vector<std::uint32_t>> flags;
    for (int who : {PELTO, BRASK, QUIB, LIRRA}) {
      Stage stage(style);
      global.jugador = who;
      auto& flag = stage.place<Checkpoint>(200, kRow);
      make_hero(200, kRow - 16);
      stage.run(90);
      flags.insert(drawn(flag.sprite, flag.frame));
    }
    EXPECT_EQ(flags.size(), style == KAVRA ? 1U : 4U) << style;
  }
}

TEST(Checkpoint, IsTheOnlyOneClaimed) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Checkpoint* flags[3];
    for (int i = 0; i < 3; ++i) flags[i] = &stage.place<Checkpoint>(200 + 60 * i, kRow);
    stage.play(208);
    stage.run(90);
    EXPECT_NE(flags[0]->sprite.get(), flags[2]->sprite.get()) << style;
    stage.hero().x = 268;
    stage.run(90);
    EXPECT_EQ(flags[0]->sprite.get(), flags[2]->sprite.get()) << style;
    EXPECT_NE(flags[1]->sprite.get(), flags[2]->sprite.get()) << style;
  }
}

TEST(Checkpoint, KeepsPinkCoinsWhereverTheyWere) {
  Stage stage;
  auto& flag = stage.place<Checkpoint>(200, kRow);
  global.pink_coins = 2;
  global.pink_coins_total = 3;
  flag.pink_coin[0] = {0, 64, true};  // x = 0 is a place like any other
  flag.pink_coin[1] = {80, 64, true};
  make_hero(200, kRow - 16);
  stage.run(1);
  EXPECT_TRUE(global.pink_coin[0].taken);
  EXPECT_EQ(global.pink_coin[1].x, 80);
  EXPECT_FALSE(global.pink_coin[2].taken);
  EXPECT_EQ(flag.pink_coins, 2);
  EXPECT_EQ(global.pink_coins, 2);
}

TEST(Checkpoint, HeroStartsThereAgain) {
  static const Room kTry{"try", kLevelWidth, kLevelHeight, [] {
                           make<Levelmanager>(192, 324);
                           make_hero(50, 0);
                           make<Autoscroll>(0, 0);
                           make<Checkpoint>(1000, kRow);
                         }};
  Stage stage(TESK);
  global.checkpointroom = &kTry;
  global.checkpoint_x = 1000;
  global.checkpoint_y = kRow;
  world.enter(kTry);
  stage.run(1);  // the room still sleeps behind the fading picture
  const Instance* hero = world.first(kind<Pelto>, true);
  ASSERT_EQ(world.count(kind<Pelto>, true), 1);
  EXPECT_EQ(hero->x, 1000);
  EXPECT_EQ(hero->y, kRow - 16);
  EXPECT_EQ(world.count(kind<Autoscroll>, true), 0);
  stage.run(45);
  EXPECT_EQ(stage.hero().x, 1000);  // and the view is where he is
}

}  // namespace

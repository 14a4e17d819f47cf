#include <gmock/gmock.h>

#include "core/level/levelmanager.h"
#include "core/words/sound_pickers.h"
#include "enemies/regular/hammergrun.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/plant_fire.h"
#include "hero/transform.h"
#include "items/blocks/enabledsolid.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/pswitch.h"
#include "items/pickups/coin.h"
#include "items/pickups/mushroom.h"
#include "tests/drawn_pixels.h"
#include "tests/stage.h"

namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

// The hero falls onto a switch.
void stamp(Stage& stage, Instance& coin_switch) {
  stage.hero().x = coin_switch.x + 8;
  stage.hero().y = coin_switch.y - Hero::kHeight - 4;
  for (int i = 0; i < 20 && !coin_switch.gone(); ++i) stage.run(1);
}

TEST(CoinSwitch, MakesCoinsOfBricksForTenSeconds) {
  Stage stage(ORVO);
  stage.play();
  for (double x : {300, 316}) stage.place<Flipblock>(x, 200);
  for (double x : {340, 356}) stage.place<Coin>(x, 200);
  Ref<Pswitch> pressed = stage.place<Pswitch>(160, kOnFloor);
  auto made_of = [](bool by_switch) {
    int bricks = 0, coins = 0;
    each<Flipblock>([&](const Flipblock& brick) { bricks += brick.convertirse != by_switch; });
    each<Coin>([&](const Coin& coin) { coins += coin.convertirse != by_switch; });
    return bricks == 2 && coins == 2;
  };
  stamp(stage, *pressed);
  ASSERT_FALSE(pressed);
  stage.hero().x = 64;
  stage.run(2);
  EXPECT_TRUE(made_of(true));
  stage.run(597);
  EXPECT_TRUE(made_of(true)) << "599 frames after it";
  stage.run(2);
  EXPECT_TRUE(made_of(false));
}

TEST(CoinSwitch, WhatItMadeACoinOfIsOneAgainAlsoIfHeBumpedItMeanwhile) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    Stage stage(style);
    stage.play();
    stage.place<Coin>(300, kOnFloor - 48);
    stage.place<Pswitch>(160, kOnFloor).press_switch();
    stage.run(2);
    ASSERT_EQ(count<Flipblock>(), 1);
    stage.hero().x = 308;
    stage.hold(global.saltar);
    stage.run(30);
    stage.release(global.saltar);
    EXPECT_EQ(count<Coin>(), 0) << "the song still plays";
    stage.hero().x = 64;
    stage.run(600);
    EXPECT_EQ(count<Flipblock>(), 0);
    EXPECT_EQ(count<Coin>(), 1);
  }
}

TEST(CoinSwitch, ASecondOneGivesTheWholeTimeAgain) {
  Stage stage(ORVO);
  stage.play();
  int alerts = 0;
  auto run = [&](int frames) {
    for (int i = 0; i < frames; ++i) {
      const bool sounded = sound_switchalert().playing();
      stage.run(1);
      alerts += !sounded && sound_switchalert().playing();
    }
  };
  stage.place<Pswitch>(160, kOnFloor).press_switch();
  run(550);
  EXPECT_TRUE(sound_switchsong().playing());
  stage.place<Pswitch>(160, kOnFloor).press_switch();
  run(599);
  EXPECT_TRUE(sound_switchsong().playing());
  run(2);
  EXPECT_FALSE(sound_switchsong().playing());
  EXPECT_EQ(alerts, 2);
}

TEST(CoinSwitch, IsPressedByWhatComesDownOnIt) {
  Stage stage(TESK);
  stage.play();
  Ref<Pswitch> stood = stage.place<Pswitch>(200, kOnFloor);
  stage.place<Pibbet>(208, kOnFloor - 60);
  stage.run(60);
  EXPECT_FALSE(stood);
  EXPECT_TRUE(exists<Pibbet>());
}

TEST(CoinSwitch, HangsUntilItsCeilingGoes) {
  Stage stage(PELK);
  stage.play(160);
  auto& ceiling = stage.wall(160, kOnFloor - 80, 1, 1);
  Ref<Pswitch> hung = stage.place<Pswitch>(160, kOnFloor - 64);
  hung->inup = 1;
  stage.run(30);
  EXPECT_EQ(hung->y, kOnFloor - 64);
  remove(ceiling);
  stage.run(60);
  EXPECT_EQ(hung->y, kOnFloor) << "it has fallen and stands";

  remove(*hung);
  stage.wall(160, kOnFloor - 80, 1, 1);
  hung = stage.place<Pswitch>(160, kOnFloor - 64);
  hung->inup = 1;
  stage.hero().x = 168;
  stage.hold(global.saltar);
  stage.run(40);
  EXPECT_TRUE(sound_switchsong().playing());
  EXPECT_FALSE(hung);
}

TEST(CoinSwitch, IsCarriedAndStandsAgain) {
  Stage stage(PELK);
  stage.play(100);
  Ref<Pswitch> taken = stage.place<Pswitch>(130, kOnFloor);
  stage.hold(global.lanzar_agarrar);
  stage.hold(global.derecha);
  for (int i = 0; i < 60 && !taken->held; ++i) stage.run(1);
  ASSERT_TRUE(taken->held);
  EXPECT_EQ(count<Solidtop>(), count<Solid>()) << "nothing stands on a carried one";
  stage.release(global.derecha);
  stage.hold(global.abajo);
  stage.release(global.lanzar_agarrar);
  stage.run(60);
  EXPECT_FALSE(taken->held);
  EXPECT_EQ(taken->y, kOnFloor);
  stage.release(global.abajo);
  stamp(stage, *taken);
  EXPECT_FALSE(taken);
}

// What fills its cell but for round corners is a wall, an empty frame is none.
TEST(SwitchedBlocks, AreSolidByTheirSwitchAndLookIt) {
  static constexpr int kFull = 16 * 16 * 4 / 5, kEmpty = 16 * 16 / 2;  // px
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    Stage stage(style);
    struct {
      Switched& block;
      bool at_rest, off, song;
    } cases[] = {{stage.place<Onoffplatform>(200, 300), true, false, true},
                 {stage.place<Onoffplatform_blue>(220, 300), false, true, false},
                 {stage.place<Pblock>(240, 300), false, false, true},
                 {stage.place<Anti_pblock>(260, 300), true, true, false}};
    auto expect = [](Switched& block, bool solid) {
      const double x = block.x + 8, y = block.y + 8;
      EXPECT_EQ(touching<Solid>({x, y, x, y}) != nullptr, solid) << block.kind_name();
      if (solid)
        EXPECT_GT(drawn_pixels(block), kFull) << block.kind_name();
      else
        EXPECT_LT(drawn_pixels(block), kEmpty) << block.kind_name();
    };
    stage.run(1);
    for (auto& c : cases) expect(c.block, c.at_rest);
    global.onoffblock = 1;
    stage.run(1);
    for (auto& c : cases) expect(c.block, c.off);
    global.onoffblock = 0;
    level()->pswitch_on();
    stage.run(1);
    for (auto& c : cases) expect(c.block, c.song);
    for (auto& c : cases) remove(c.block);
    EXPECT_EQ(count<Enabledsolid>(), 0);
  }
}

TEST(SwitchedBlocks, CrushWhoStandsInThem) {
  for (bool asleep : {false, true}) {  // far from the view
    Stage stage(PELK);
    auto& block = stage.place<Onoffplatform_blue>(200, kOnFloor);
    Ref<Pibbet> walker = stage.place<Pibbet>(208, kOnFloor);
    Ref<Mushroom> item = stage.place<Mushroom>(200, kOnFloor);
    walker->alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(2);
    ASSERT_TRUE(walker && item);
    item->x = walker->x - 8;
    if (asleep) world.sleep(*walker);
    global.onoffblock = 1;
    stage.run(1);
    EXPECT_TRUE(block.mysolid);
    EXPECT_FALSE(walker.even_asleep() || item) << asleep;
  }
}

TEST(SwitchedBlocks, HaveOneBodyHoweverFarAway) {
  constexpr double kFar = 2000;
  Stage stage(ORVO);
  stage.play();
  for (int i = 0; i < 10; ++i) {
    stage.place<Onoffplatform>(kFar + 16 * i, 300);
    stage.place<Onoffplatform_blue>(kFar + 16 * i, 260);
  }
  for (int change = 0; change < 11; ++change) {
    stage.run(25);
    global.onoffblock = 1 - global.onoffblock;
  }
  level()->x = stage.hero().x = kFar;
  stage.run(100);
  EXPECT_EQ(world.count(kind<Enabledsolid>, true), 10);
  each<Onoffplatform>([](const Onoffplatform& open) { EXPECT_FALSE(open.meeting<Solid>(0, 0)); });
  each<Onoffplatform_blue>([](const Onoffplatform_blue& shut) {
    EXPECT_TRUE(shut.meeting<Solid>(0, 0));
    EXPECT_EQ(shut.frame, 1);
  });
}

TEST(SpikedSolid, HurtsAHeadThatComesNear) {
  for (double gap : {14, 10}) {
    Stage stage(ORVO);
    global.powerup = BIG;
    stage.play(168);
    const Box hero = stage.hero().box();
    stage.wall<Hurtsolid2>(160, hero.top - gap - 16, 1, 1);
    stage.run(2);
    EXPECT_EQ(exists<Pelto_transform2>(), gap < 12) << gap;
  }
}

TEST(SwitchedBlocks, CrushWhoStandsInThemNotWhoseHeadReachesIn) {
  for (bool brick : {true, false}) {
    Stage stage(ORVO);
    stage.play();
    const Ref<> under[] = {stage.place<Hammergrun>(208, kOnFloor),
                           stage.place<Plant_fire>(256, kOnFloor)};
    const Ref<> within = stage.place<Pibbet>(304, kOnFloor);
    auto close = [&](double x, double y) {
      brick ? void(stage.place<Flipblock>(x, y)) : void(stage.place<Enabledsolid>(x, y));
    };
    close(200, kOnFloor - 16);
    close(248, kOnFloor - 16);
    close(296, kOnFloor);
    stage.run(10);
    for (const Ref<>& enemy : under) EXPECT_TRUE(enemy) << brick;
    EXPECT_FALSE(within) << brick;
  }
}

}  // namespace

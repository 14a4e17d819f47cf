#include "mounts/carried/block_pow_hold.h"

#include <gmock/gmock.h>

#include "core/program/persistent.h"
#include "core/remains/enemyparent_lava.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/blocks/block_pow_active.h"
#include "items/pickups/coin.h"
#include "items/pickups/coin_pow.h"
#include "level/land/lava_water.h"
#include "mounts/carried/enemyfrozen.h"
#include "tests/stage.h"

namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

// The hero with a shock block in his hands.
struct Carrying : Stage {
  explicit Carrying(Style style = PELK) : Stage(style) {
    play(100);
    block = place<Block_pow_hold>(130, kOnFloor);
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    for (int i = 0; i < 60 && !block->held; ++i) run(1);
    release(global.derecha);
    for (int i = 0; i < 60 && hero().hspeed != 0; ++i) run(1);
  }
  Ref<Block_pow_hold> block;
};

TEST(ShockBlock, BurstsWhereItLandsOnceItIsThrown) {
  for (bool set_down : {false, true}) {
    SCOPED_TRACE(set_down);
    Carrying stage;
    ASSERT_TRUE(stage.block->held);
    if (set_down) stage.hold(global.abajo);
    stage.release(global.lanzar_agarrar);
    stage.run(80);
    EXPECT_EQ(bool(stage.block), set_down);
    EXPECT_EQ(set_down ? stage.block->y : kOnFloor, kOnFloor);
  }
}

TEST(ShockBlock, CaughtAgainIsHarmless) {
  Carrying stage;
  stage.hold(global.arriba);
  stage.release(global.lanzar_agarrar);
  stage.run(20);
  stage.release(global.arriba);
  ASSERT_TRUE(stage.block->explode);
  stage.block->x = stage.hero().x + 8;
  stage.block->y = kOnFloor - 4;
  stage.hold(global.lanzar_agarrar);
  stage.run(2);
  ASSERT_TRUE(stage.block->held);
  stage.hold(global.abajo);
  stage.release(global.lanzar_agarrar);
  stage.run(60);
  EXPECT_TRUE(stage.block);
}

TEST(Standables, FallPastHimAndDoNotPutHimOnTheirTop) {
  for (KindId type : kinds<Block_pow_hold, Enemyfrozen>)
    for (int form : {SMALL, BIG}) {
      Stage stage(TESK);
      global.powerup = form;
      stage.play(100);
      world.make(type, 92, kOnFloor - 80);
      for (int i = 0; i < 60; ++i) {
        stage.run(1);
        ASSERT_EQ(stage.hero().y, Stage::kFloor - Hero::kHeight) << i;
      }
    }
}

TEST(ShockBlock, TossedUpItBumpsTheBlockAboveAndBursts) {
  Carrying stage;
  auto& bumped = stage.place<Block>(stage.block->x, kOnFloor - 80);
  stage.hold(global.arriba);
  stage.release(global.lanzar_agarrar);
  for (int i = 0; i < 40 && stage.block; ++i) stage.run(1);
  EXPECT_FALSE(stage.block);
  EXPECT_TRUE(bumped.ready);
}

TEST(ShockBlock, IsStoodOnAndSetOffByAHeadBelow) {
  Stage stage(ORVO);
  stage.play(160);
  stage.wall(200, kOnFloor - 48, 1, 1);
  Ref<Block_pow_hold> lying = stage.place<Block_pow_hold>(200, kOnFloor);
  stage.hero().x = 208;
  stage.hero().y = kOnFloor - Hero::kHeight - 10;
  stage.run(20);
  EXPECT_EQ(stage.hero().y, kOnFloor - Hero::kHeight);
  EXPECT_TRUE(lying);
  EXPECT_EQ(stage.hero().state, Hero::STANDING);

  Ref<Block_pow_hold> above = stage.place<Block_pow_hold>(160, kOnFloor - 64);
  stage.place<Solidtop>(160, kOnFloor - 48).mask = spr<"spr_cell_mask">;
  stage.hero().x = 168;
  stage.hero().y = Stage::kFloor - Hero::kHeight;
  stage.run(4);
  stage.hold(global.saltar);
  stage.run(40);
  EXPECT_FALSE(above);
}

TEST(Shock, StrikesWhatStandsInViewAndLoosensCoins) {
  Stage stage(TESK);
  stage.play();
  Ref<Pibbet> grounded = stage.place<Pibbet>(200, kOnFloor),
              airborne = stage.place<Pibbet>(240, kOnFloor - 100),
              far = stage.place<Pibbet>(460, kOnFloor);
  for (auto* walker : {&grounded, &airborne, &far}) (*walker)->alarm[Physicsparent::SETS_OFF] = 0;
  stage.place<Coin>(300, 300);
  stage.place<Coin50>(330, 290);
  stage.run(2);
  stage.place<Block_pow_active>(100, 300);
  stage.run(3);
  EXPECT_FALSE(grounded);
  EXPECT_TRUE(airborne);
  EXPECT_TRUE(far.even_asleep());
  EXPECT_FALSE(exists<Coin>() || exists<Coin50>());
  ASSERT_EQ(count<Coin_pow>(), 2);
  each<Coin_pow>([&](Coin_pow& coin) {
    stage.hero().x = coin.x + 4;
    stage.hero().y = coin.y - 16;
    stage.run(2);
  });
  EXPECT_EQ(global.coins, 51);
}

TEST(Shock, SpreadsFromTheMiddleOfItsBlock) {
  Stage stage(TESK);
  stage.play();
  global.effect_star = true;
  const Box block = stage.place<Block_pow_hold>(160, 300).box(), view = world.view();
  stage.place<Block_pow_active>(160, 300);
  const auto& controller = *first<Persistent>();
  EXPECT_EQ(controller.var_mouse_pos_x, 2 * (block.xcentre() + 0.5 - view.left));
  EXPECT_EQ(controller.var_mouse_pos_y, 2 * (block.ycentre() + 0.5 - view.top));
}

TEST(LooseCoin, BouncesThreeTimesAndIsGoneAfterTenSeconds) {
  Stage stage(PELK);
  Ref<Coin_pow> coin = stage.place<Coin_pow>(200, kOnFloor - 100);
  int bounces = 0;
  double before = 0;
  for (int i = 0; i < 200; ++i) {
    before = coin->vspeed;
    stage.run(1);
    if (before > 0 && coin->vspeed < 0) {
      ++bounces;
      EXPECT_NEAR(coin->vspeed, -before / 2, 0.21);
    }
  }
  EXPECT_EQ(bounces, 3);
  EXPECT_EQ(coin->vspeed, 0);
  stage.run(395);
  EXPECT_TRUE(coin);
  stage.run(10);
  EXPECT_FALSE(coin);
}

TEST(LooseCoin, SinksInLava) {
  for (Style style : {ORVO, PELK}) {
    Stage stage(style, "castle");
    stage.place<Lava_water>(0, 200);
    stage.place<Coin_pow>(200, 120);
    stage.run(60);
    EXPECT_FALSE(exists<Coin_pow>());
    EXPECT_EQ(count<Enemyparent_lava>(), 1);
  }
}

TEST(ShockBlock, SinksInLavaAndIsStillThere) {
  Stage stage(TESK, "castle");
  stage.place<Lava_water>(0, 200);
  auto& block = stage.place<Block_pow_hold>(200, 120);
  stage.run(60);
  const double y = block.y;
  stage.run(100);
  EXPECT_TRUE(block.modo_lava);
  EXPECT_NEAR(block.y, y + 5, 1);
}

}  // namespace

#include "core/parents/enemyparent.h"

#include <gmock/gmock.h>

#include "core/remains/enemy_dead.h"
#include "core/remains/enemyparent_lava.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/effects/effects.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"
#include "tests/turns.h"

namespace {

constexpr double kOnFloor = Stage::kFloor - 16;

TEST(Enemies, WalkLeftAtTheirPaceAndTurnAtWalls) {
  struct {
    Theme theme;
    bool night;
    double speed;
  } cases[] = {{"ground", false, 0.5}, {"underwater", false, 0.3}, {"sky", true, 0.3}};
  for (const auto& c : cases) {
    Stage stage(TESK, c.theme, c.night);
    stage.wall(160, kOnFloor, 1, 1);
    auto& walker = stage.place<Pibbet>(200, kOnFloor);
    stage.run(10);
    EXPECT_EQ(walker.hspeed, -c.speed);
    EXPECT_EQ(walker.direct, -1);
    stage.run(90);
    EXPECT_EQ(walker.hspeed, c.speed);
    EXPECT_EQ(walker.direct, 1);
    EXPECT_GT(walker.left(), 176);
  }
}

TEST(Enemies, TurnAwayFromEachOther) {
  Stage stage;
  auto& left = stage.place<Pibbet>(200, kOnFloor);
  auto& right = stage.place<Pibbet>(260, kOnFloor);
  left.direct = 1;
  stage.run(60);
  EXPECT_EQ(left.hspeed, -0.5);
  EXPECT_EQ(right.hspeed, 0.5);
  right.x = left.x;
  stage.run(2);
  EXPECT_GT(right.hspeed, 0) << "the newer one goes right";
  EXPECT_LT(left.hspeed, 0);
}

TEST(Enemies, PassEachOtherInAHoleWhereNoneHasRoomToTurn) {
  Stage stage;
  stage.wall(180, kOnFloor, 1, 1);
  stage.wall(212, kOnFloor, 1, 1);
  auto& one = stage.place<Pibbet>(204, kOnFloor);
  stage.place<Pibbet>(205, kOnFloor);
  const int turns = count_turns(stage, one, 100);
  EXPECT_GT(turns, 5);
  EXPECT_LT(turns, 20);
}

TEST(Enemies, LoseThePaceOfAPush) {
  Stage stage;
  auto& walker = stage.place<Pibbet>(200, kOnFloor);
  stage.run(5);
  walker.hspeed = -2;
  stage.run(1);
  EXPECT_NEAR(walker.hspeed, -1.92, 0.001);
  stage.run(20);
  EXPECT_EQ(walker.hspeed, -0.5);
}

TEST(Enemies, DieBetweenSolids) {
  for (bool from_above : {true, false}) {
    Stage stage;
    Ref<Pibbet> walker = stage.place<Pibbet>(200, kOnFloor);
    walker->alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(3);
    Solid& press =
        from_above ? stage.wall(192, kOnFloor - 30, 1, 1) : stage.wall(170, kOnFloor, 1, 1);
    (from_above ? press.vspeed : press.hspeed) = 1;
    if (!from_above) stage.wall(208, kOnFloor, 1, 1);
    stage.run(40);
    EXPECT_FALSE(walker) << from_above;
    EXPECT_TRUE(exists<Enemy_dead>());
  }
}

TEST(Enemies, ABumpedBlockStrikesWhoStandsOnIt) {
  for (Style style : {TESK, PELK}) {
    Stage stage(style);
    auto& block = stage.place<Block>(192, 300);
    Ref<Pibbet> walker = stage.place<Pibbet>(200, 300 - 16);
    walker->alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(3);
    block.bump_up();
    stage.run(2);
    EXPECT_FALSE(walker);
    EXPECT_EQ(global.score, 200);
    EXPECT_EQ(exists<Enemy_dead>(), style == TESK);
    EXPECT_EQ(exists<Pibbet_hold>(), style == PELK) << "only stunned";
    EXPECT_TRUE(sound_kick().playing());
  }
}

TEST(Enemies, ABlockPoundedDownCrushesWhoStandsBelow) {
  Stage stage;
  auto& block = stage.place<Block>(192, kOnFloor - 16);
  Ref<Pibbet> walker = stage.place<Pibbet>(200, kOnFloor);
  walker->alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(3);
  block.bump_down();
  stage.run(5);
  EXPECT_FALSE(walker);
  EXPECT_TRUE(exists<Enemy_dead>());
  EXPECT_EQ(global.score, 200);
}

TEST(Enemies, ABreakingBlockStunsTheSmallScissorsWhereTheyAre) {
  Stage stage;
  auto& block = stage.place<Block>(192, 300);
  auto& walker = stage.place<Pibbet2>(200, 300 - 16);
  walker.alarm[Physicsparent::SETS_OFF] = 0;
  stage.run(3);
  block.shatter();
  stage.run(2);
  ASSERT_TRUE(exists<Pibbet_hold2>());
  EXPECT_EQ(world.first(kind<Pibbet_hold2>)->x, 200);
}

TEST(Enemies, SinkInLavaAndPoisonButSwimInWater) {
  struct {
    Style style;
    Theme theme;
    bool night, dies, splashes;
  } cases[] = {{ORVO, "castle", false, true, false},  {TESK, "castle", false, true, true},
               {KAVRA, "castle", true, true, true},   {PELK, "forest", true, true, true},
               {PELK, "forest", false, false, false}, {PELK, "beach", false, false, false}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.style << " " << c.theme.name());
    Stage stage(c.style, c.theme, c.night);
    stage.place<Lava_water>(0, 300);
    Ref<Pibbet> walker = stage.place<Pibbet>(200, 270);
    walker->wings = true;
    for (int i = 0; i < 60 && !exists<Enemyparent_lava>(); ++i) stage.run(1);
    EXPECT_EQ(!walker, c.dies);
    EXPECT_EQ(exists<Splash_lava>() || exists<Splash_posion>(), c.splashes);
    if (walker) {
      EXPECT_TRUE(walker->swimming);
      continue;
    }
    auto* body = first<Enemyparent_lava>();
    EXPECT_NEAR(body->y, 280, 4);
    stage.run(60);
    EXPECT_EQ(body->vspeed, 0.06) << "slowly";
    for (int i = 0; i < 2000 && exists<Enemyparent_lava>(); ++i) stage.run(1);
    EXPECT_FALSE(exists<Enemyparent_lava>());
  }
}

}  // namespace

#include "enemies/walkers/quelo.h"

#include <gmock/gmock.h>

#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/shell_looks.h"
#include "core/remains/wings_dead.h"
#include "items/blocks/block.h"
#include "level/land/lava_water.h"
#include "mounts/carried/shell.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;

TEST(Quelos, SetOffOnceTheyStand) {
  Stage stage;
  auto& bird = stage.place<Quelo>(kX, 300);
  stage.run_until([&] {
    const bool stands = bird.bottom() >= Stage::kFloor;
    EXPECT_TRUE(stands || bird.hspeed == 0);
    return stands;
  });
  stage.run(3);
  EXPECT_EQ(bird.hspeed, -0.5);
}

TEST(Quelos, HopAlongOnWingsWhileSomebodyPlays) {
  for (Theme theme : {Theme("ground"), Theme("underwater")}) {
    Stage stage(PELK, theme);
    auto& bird = stage.place<Quelo>(300, kOnFloor);
    bird.wings = true;
    stage.run(20);
    EXPECT_EQ(bird.y, kOnFloor);
    EXPECT_EQ(bird.wings_anim, 0);
    stage.play();
    double fastest = 0;
    for (int i = 0; i < 60; ++i, stage.run(1)) fastest = std::min<double>(fastest, bird.vspeed);
    EXPECT_NEAR(fastest, theme == "ground" ? -4.125 : -2.062, 0.21);
    EXPECT_LT(bird.x, 300 - 15);
  }
}

TEST(Quelos, WalkOnTheirWingsWhereThereIsNoRoomToHop) {
  Stage stage;
  stage.play();
  stage.wall(200, kOnFloor - 16, 10, 1);
  auto& bird = stage.place<Quelo>(300, kOnFloor);
  bird.wings = true;
  for (int i = 0; i < 60; ++i) {
    stage.run(1);
    ASSERT_EQ(bird.y, kOnFloor);
  }
  EXPECT_LT(bird.x, 280);
}

TEST(Quelos, HopAsideOnTheirBacksWhenABlockKnocksThemOver) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    Stage stage(style);
    stage.play();
    auto& block = stage.place<Block>(kX - 20, 300);
    stage.place<Quelo>(kX - 4, 300 - 16).alarm[Physicsparent::SETS_OFF] = 0;
    stage.run(5);
    block.bump_up();
    stage.run(12);
    const auto* shell = first<Shell>();
    ASSERT_NE(shell, nullptr);
    EXPECT_TRUE(shell->flip);
    EXPECT_LT(shell->y, 300 - 24);
    EXPECT_GT(shell->x, kX) << "away from the block";
    const ShellLook& look = shell_look(shell->sprite);
    EXPECT_EQ(shell->sprite == look.occupied[style], style == PELK) << "somebody looks out";
  }
}

TEST(Quelos, LeaveTheirWingsOnTheirOwnSide) {
  for (bool stomped : {false, true}) {
    Stage stage(TESK);
    auto& bird = stage.place<Quelo>(kX, kOnFloor);
    bird.wings = true;
    stomped ? bird.stomped(bird) : bird.die(bird);
    EXPECT_EQ(first<Wings_dead>()->x, stomped ? kX - 9 : kX + 9);
    EXPECT_EQ(exists<Enemy_dead>(), !stomped);
  }
  Stage stage(TESK);
  auto& big = stage.place<Quelo_b>(kX, 300);
  big.wings = true;
  remove(big);
  EXPECT_TRUE(exists<Wings_dead_b>());
}

// Each rule has its own depth at which water counts.
TEST(Quelos, SwimBeforeTheyWalkSlowly) {
  struct {
    Theme theme;
    double deep;  // their place below the surface
    bool swims;
    double speed;
  } cases[] = {{"forest", -9, false, -0.5},
               {"forest", 10, true, -0.5},
               {"forest", 17, true, -0.3},
               {"beach", 17, true, -0.5}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.theme.name() << c.deep);
    Stage stage(PELK, c.theme);
    auto& bird = stage.place<Quelo>(kX, kOnFloor);
    stage.place<Lava_water>(0, kOnFloor - c.deep);
    stage.run(2);
    EXPECT_EQ(bird.swimming, c.swims);
    EXPECT_EQ(bird.hspeed, c.speed);
  }
}

TEST(Quelos, LandWithTheirParachuteBesideThem) {
  Stage stage(ORVO);
  auto& bird = stage.place<Quelo>(kX, kOnFloor - 10);
  bird.paracaidas = true;
  stage.run_until([&] { return !bird.paracaidas; });
  auto* parachute = first<Paracaidas_go>();
  EXPECT_EQ(parachute->x, bird.x - 3);
  EXPECT_EQ(parachute->y, bird.y - 6);
}

}  // namespace

#include "enemies/regular/brunter.h"

#include <gtest/gtest.h>

#include "core/remains/enemy_dead.h"
#include "items/blocks/flipblock.h"
#include "tests/stage.h"

TEST(Bison, ChargesBreaksBricksAndJumpsOverWalls) {
  Stage stage;
  Hero& hero = stage.play(40);
  auto& bison = stage.place<Brunter>(330, Stage::kFloor - 16);
  stage.wall(270, Stage::kFloor - 16, 1, 1);
  stage.place<Flipblock>(200, Stage::kFloor - 16);
  bool leapt = false;
  for (int frame = 0; frame < 260 && bison.x > hero.x + 40; ++frame) {
    world.frame();
    leapt = leapt || bison.vspeed < -3;
  }
  EXPECT_TRUE(leapt);
  EXPECT_FALSE(exists<Flipblock>());
  EXPECT_LE(bison.x, hero.x + 40);
}

TEST(Bison, BearsTwoStomps) {
  Stage stage;
  Hero& hero = stage.play(40);
  auto& bison = stage.place<Brunter>(300, Stage::kFloor - 16);
  stage.run(10);
  for (int left : {2, 1}) {
    bison.stomped(hero);
    bison.stomped(hero);  // it is dazed: this does not count
    EXPECT_EQ(bison.hp, left);
    stage.run(100);
  }
  bison.stomped(hero);
  EXPECT_TRUE(exists<Enemy_dead>());
  EXPECT_TRUE(bison.gone());
}

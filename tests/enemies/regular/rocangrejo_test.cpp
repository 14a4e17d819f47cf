#include "enemies/regular/rocangrejo.h"

#include <gtest/gtest.h>

#include "tests/stage.h"

TEST(RockCrabs, ThrowOneRockEachTimeAndHopBack) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(64);
    auto& crab = stage.place<Rocangrejo>(200, Stage::kFloor - 16);
    int rocks = 0, throws = 0;
    for (int frame = 0; frame < 680; ++frame) {
      hero.invincible = Hero::FLICKERING;
      const int before = count<Rorock>();
      const bool threw = crab.trow;
      world.frame();
      if (count<Rorock>() > before) ++rocks;
      each<Rorock>([style](Rorock& rock) { EXPECT_EQ(rock.frame, style); });
      if (threw && !crab.trow) ++throws;
    }
    EXPECT_GE(throws, 2) << style;
    EXPECT_EQ(rocks, throws) << style;
    EXPECT_GT(crab.x, 200) << style;
    EXPECT_NEAR(crab.y, Stage::kFloor - 16, 1) << style;
  }
}

TEST(RockCrabs, NeverHopInAClaw) {
  Stage stage;
  stage.play(64);
  auto& crab = stage.place<Rocangrejo>(200, Stage::kFloor - 16);
  crab.claw = true;
  for (int frame = 0; frame < 400; ++frame) {
    world.frame();
    EXPECT_FALSE(crab.jumping);
  }
}

#include <gtest/gtest.h>

#include "core/remains/wings_dead.h"
#include "enemies/regular/calamar.h"
#include "enemies/regular/gillig.h"
#include "tests/stage.h"

TEST(Fish, LeapTwiceLowThenHigh) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    stage.play();
    auto& fish = stage.place<Gillig>(360, world.room_height - 20);
    std::vector<double> leaps;
    for (int frame = 0; frame < 400; ++frame) {
      const double before = fish.vspeed;
      world.frame();
      if (fish.vspeed < before - 1) leaps.push_back(fish.vspeed);
    }
    ASSERT_GE(leaps.size(), 4U) << style;
    EXPECT_LT(leaps[2], leaps[1] - 1.5);
    EXPECT_NEAR(leaps[0], leaps[1], 0.2);
    EXPECT_NEAR(leaps[0], leaps[3], 0.2);
  }
}

TEST(Fish, SwimUnderWaterAndHurtThere) {
  Stage stage(PELK, "underwater");
  auto& plain = stage.place<Gillig>(300, 200);
  auto& other = stage.place<Gillig2>(300, 240);
  Hero& hero = stage.play();
  EXPECT_LT(plain.x, 300);
  EXPECT_EQ(plain.y, 200);
  stage.run(300);
  EXPECT_GT(other.hspeed, 0);
  global.powerup = BIG;
  hero.y = 100;
  hero.vspeed = 2;
  plain.x = hero.x, plain.y = hero.y + 30;
  plain.touch_hero(hero);  // from above
  EXPECT_FALSE(plain.gone());
}

TEST(Fish, LoseTheirWingsFirst) {
  Stage stage;
  Hero& hero = stage.play();
  auto& fish = stage.place<Gillig>(200, 200);
  fish.wings = true;
  fish.stomped(hero);
  EXPECT_TRUE(exists<Wings_dead>());
  ASSERT_FALSE(fish.gone());
  fish.stomped(hero);
  EXPECT_TRUE(fish.gone());
}

TEST(Fish, OfTheSecondKindGoToAndFro) {
  constexpr int kTurns = 240;
  Stage stage(PELK, "underwater");
  stage.play();
  auto& fish = stage.place<Gillig2>(300, 100);
  stage.run(kTurns);
  for (int i = 0; i < 3; ++i) {
    const double way = fish.hspeed;
    stage.run(kTurns);
    EXPECT_LT(fish.hspeed * way, 0) << i;
  }
}

TEST(Parasols, ThrustUpToTheHerosSide) {
  Stage stage;
  stage.play(200);
  auto& parasol = stage.place<Calamar>(140, 360);
  parasol.gravity = 0.05;
  world.frame();
  EXPECT_GT(parasol.hspeed, 0);
  EXPECT_LT(parasol.vspeed, 0);
  stage.run(39);
  const double top = parasol.y;
  EXPECT_NEAR(360 - top, 42, 3);
  stage.run(39);
  EXPECT_GT(parasol.y, top);
}

#include <gtest/gtest.h>

#include "enemies/regular/digwen_chase.h"
#include "enemies/regular/topero.h"
#include "tests/stage.h"

TEST(ChasingMole, RunsAfterTheHeroAndPastHim) {
  Stage stage;
  Hero& hero = stage.play(64);
  auto& mole = stage.place<Digwen_chase>(300, Stage::kFloor - 16);
  int fastest_at = 0;
  for (int frame = 1; frame <= 60; ++frame) {
    world.frame();
    if (fastest_at == 0 && mole.hspeed <= -1.5) fastest_at = frame;
  }
  EXPECT_NEAR(fastest_at, 2 + 47, 1);
  hero.x = 340;  // behind it now
  const double before = mole.x;
  world.frame();
  EXPECT_LT(mole.x, before);  // it cannot stop at once
  for (int frame = 0; frame < 60; ++frame) world.frame();
  EXPECT_GT(mole.hspeed, 0);
}

TEST(ManholeMoles, DigInThrowAndHide) {
  for (Style style : {ORVO, KAVRA}) {
    Stage stage(style);
    stage.play(64);
    auto& mole = stage.place<Topero>(200, Stage::kFloor - 40);
    const auto frames_until = [&mole](int state) {
      int frames = 0;
      while (mole.ready2 != state && frames < 400) world.frame(), ++frames;
      return frames;
    };
    stage.run_until([&] { return mole.ready == Topero::LIVES; });
    EXPECT_EQ(mole.y, Stage::kFloor);
    EXPECT_NEAR(frames_until(Topero::PEEPS), 60, 1);
    frames_until(Topero::WATCHES);
    EXPECT_NEAR(frames_until(Topero::RISES), 90, 1);
    frames_until(Topero::THROWS);
    EXPECT_EQ(mole.y, Stage::kFloor - 9);
    frames_until(Topero::SINKS);
    EXPECT_EQ(count<Wrench>(), 1) << style;
    EXPECT_NEAR(frames_until(Topero::HIDES), 18, 1);
  }
}

TEST(ManholeMoles, DieWithTheirHole) {
  Stage stage;
  stage.play(64);
  auto& ground = stage.wall(192, 300, 2, 1);
  auto& mole = stage.place<Topero>(208, 260);
  stage.run_until([&] { return mole.ready == Topero::LIVES; });
  remove(ground);
  world.frame();
  EXPECT_FALSE(exists<Topero>());
}

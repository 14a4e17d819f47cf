#include <gtest/gtest.h>

#include "enemies/regular/digwen_chase.h"
#include "enemies/regular/topero.h"
#include "tests/stage.h"

TEST(Bobbles, RunAfterTheHeroAndPastHim) {
  Stage stage;
  Hero& hero = stage.play(64);
  auto& bobble = stage.place<Digwen_chase>(300, Stage::kFloor - 16);
  int fastest_at = 0;
  for (int frame = 1; frame <= 60; ++frame) {
    world.frame();
    if (fastest_at == 0 && bobble.hspeed <= -1.5) fastest_at = frame;
  }
  EXPECT_NEAR(fastest_at, 2 + 47, 1);
  hero.x = 340;  // behind it now
  const double before = bobble.x;
  world.frame();
  EXPECT_LT(bobble.x, before);  // it cannot stop at once
  for (int frame = 0; frame < 60; ++frame) world.frame();
  EXPECT_GT(bobble.hspeed, 0);
}

TEST(Hamsters, DigInThrowAndHide) {
  for (Style style : {ORVO, KAVRA}) {
    Stage stage(style);
    stage.play(64);
    auto& hamster = stage.place<Topero>(200, Stage::kFloor - 40);
    const auto frames_until = [&hamster](int state) {
      int frames = 0;
      while (hamster.ready2 != state && frames < 400) world.frame(), ++frames;
      return frames;
    };
    stage.run_until([&] { return hamster.ready == Topero::LIVES; });
    EXPECT_EQ(hamster.y, Stage::kFloor);
    EXPECT_NEAR(frames_until(Topero::PEEPS), 60, 1);
    frames_until(Topero::WATCHES);
    EXPECT_NEAR(frames_until(Topero::RISES), 90, 1);
    frames_until(Topero::THROWS);
    EXPECT_EQ(hamster.y, Stage::kFloor - 9);
    frames_until(Topero::SINKS);
    EXPECT_EQ(count<Wrench>(), 1) << style;
    EXPECT_NEAR(frames_until(Topero::HIDES), 18, 1);
  }
}

TEST(Hamsters, DieWithTheirHole) {
  Stage stage;
  stage.play(64);
  auto& ground = stage.wall(192, 300, 2, 1);
  auto& hamster = stage.place<Topero>(208, 260);
  stage.run_until([&] { return hamster.ready == Topero::LIVES; });
  remove(ground);
  world.frame();
  EXPECT_FALSE(exists<Topero>());
}

TEST(Hamsters, AreGoneWhereTheyFindNoGround) {
  Stage stage;
  stage.play(64);
  remove_all<Solid>();
  stage.wall(0, Stage::kFloor, 8, 3);
  stage.wall<Solidtop>(192, 300, 2, 1);
  stage.place<Topero>(208, 260);
  stage.run(120);
  EXPECT_EQ(world.count(kind<Topero>, true), 0);
}

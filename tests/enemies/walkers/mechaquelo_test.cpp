#include "enemies/walkers/mechaquelo.h"

#include "core/remains/enemy_dead.h"
#include "mounts/carried/mechaquelo_held.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;

TEST(Wind_up_walkers, TurnTowardsHim) {
  Stage stage;
  Hero& hero = stage.play(kX - 60);
  auto& toy = stage.place<Mechaquelo>(kX, kOnFloor);
  stage.run(10);
  EXPECT_EQ(toy.hspeed, -0.5);
  hero.x = kX + 100;
  stage.run(60);
  EXPECT_EQ(toy.hspeed, 0.5);
  toy.die(hero);
  EXPECT_EQ(count<Enemy_dead>(), 4);
}

// 8 frames until it lies, 240 until it shakes, ten shakes of 10, and 8 until it walks. Kavra's
// pictures tell how long it takes there.
TEST(Wind_up_walkers, RunAgainAfterAWhile) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    Stage stage(style);
    Hero& hero = stage.play();
    auto& toy = stage.place<Mechaquelo>(kX, kOnFloor);
    stage.run(2);
    toy.stomped(hero);
    ASSERT_TRUE(exists<Mechaquelo_held>());
    int frames = 0;
    for (; frames < 900 && !exists<Mechaquelo>(); ++frames) stage.run(1);
    const int rising = 2 * spr<"spr_KAVRA_mechaquelo_wakeup">.frames();
    EXPECT_NEAR(frames, style == KAVRA ? 440 + rising : 8 + 240 + 100 + 8, 6);
    EXPECT_FALSE(exists<Mechaquelo_held>());
  }
}

TEST(Wind_up_walkers, NeverWakeInHisHandsButInKavra) {
  for (Style style : {PELK, KAVRA}) {
    Stage stage(style);
    stage.play();
    Ref<Mechaquelo_held> toy = stage.place<Mechaquelo_held>(kX, kOnFloor);
    stage.hold(global.lanzar_agarrar);
    toy->held = true;
    for (int i = 0; i < 700 && toy; ++i) stage.run(1);
    EXPECT_EQ(bool(toy), style == PELK);
  }
}

}  // namespace

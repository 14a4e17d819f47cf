#include "mounts/carried/explosion.h"

#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "mounts/carried/block_pow_hold.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;

TEST(Explosions, StrikeAllTheyCoverWithRisingPoints) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    Stage stage(style);
    Hero& hero = stage.play(kX + 20);
    global.score = 0;
    for (int i = 0; i < 3; ++i) stage.place<Pibbet>(kX - 12 + 8 * i, kOnFloor);
    Ref<Block> block = stage.place<Block>(kX - 8, kOnFloor - 24);
    const int form = global.powerup = BIG;
    stage.place<Explosion>(kX - 8, kOnFloor);
    stage.run(4);
    EXPECT_FALSE(exists<Pibbet>());
    EXPECT_FALSE(block);
    EXPECT_EQ(global.score, 200 + 400 + 800);
    stage.run(60);
    EXPECT_FALSE(exists<Explosion>());
    EXPECT_LT(global.powerup, form) << hero.x;
  }
}

TEST(Explosions, PushBackWhoDucksBehindHisShield) {
  Stage stage(ORVO);
  global.powerup = COSTUME;
  Hero& hero = stage.play(kX);
  stage.hold(global.abajo);
  stage.run(10);
  stage.place<Explosion>(kX + 8, kOnFloor);
  stage.run(4);
  EXPECT_LT(hero.x, kX);
  EXPECT_EQ(global.powerup, COSTUME);
}

}  // namespace

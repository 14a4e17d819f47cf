#include "enemies/walkers/tumbrek.h"

#include "core/remains/enemy_dead.h"
#include "enemies/regular/gruns_shots.h"
#include "enemies/walkers/pibbet.h"
#include "items/blocks/block.h"
#include "items/blocks/noteblock.h"
#include "items/effects/effects.h"
#include "level/land/lava_water.h"
#include "mounts/carried/block_pow_hold.h"
#include "tests/hero/field.h"

namespace {

class Tumbreks : public Field {
 protected:
  static constexpr double kX = 600, kY = kFloor - 24;
  Tumbrek& wheel(double x = kX, int way = Tumbrek::ROLLS_RIGHT) {
    auto& wheel = make<Tumbrek>(x, kY);
    wheel.direct_t = way;
    run(4);
    return wheel;
  }
};

TEST_F(Tumbreks, RollTheWayTheyWereSentAndTurnAtWalls) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style);
    EXPECT_EQ(wheel(kX, Tumbrek::ROLLS_LEFT).hspeed, -1.2);
    auto& rolling = wheel(kX + 200);
    EXPECT_EQ(rolling.hspeed, 1.2);
    Instance& wall = put<Solid>(rolling.right() + 20, kFloor - 48);
    wall.yscale = 3;
    double highest = rolling.bottom();
    bool star = false;
    for (int i = 0; i < 25; ++i) {
      run(1);
      highest = std::min(highest, rolling.bottom());
      if (const auto* puff = first<Smoke>(); puff != nullptr && !star) {
        star = true;
        EXPECT_NEAR(puff->x, wall.left(), 8);
      }
    }
    EXPECT_EQ(rolling.hspeed, -1.2);
    EXPECT_LT(rolling.right(), wall.left());
    EXPECT_LT(highest, kFloor - 2) << "jolts, in style " << style;
    EXPECT_EQ(star, style == KAVRA);
  }
}

TEST_F(Tumbreks, PutOutAThrowersFire) {
  auto& rolling = wheel(kStart + 60);
  Ref<> fire = make<Fireball_grun>(rolling.x + 40, kY);
  fire->hspeed = -2;
  run(4);
  EXPECT_TRUE(fire);
  run(12);
  EXPECT_FALSE(fire);
  EXPECT_FALSE(rolling.gone());
}

TEST_F(Tumbreks, BreakBricksButOnlyBumpNotes) {
  auto& first = wheel();
  Ref<Block> brick = make<Block>(first.right() + 10, kFloor - 32);
  run(12);
  EXPECT_FALSE(brick);
  EXPECT_GT(first.hspeed, 0);

  auto& note = make<Noteblock>(first.right() + 10, kFloor - 32);
  run(12);
  EXPECT_LT(first.hspeed, 0);
  EXPECT_FALSE(note.gone());
}

TEST_F(Tumbreks, RunDownWalkersAndPartFromEachOther) {
  auto& left = wheel(kX);
  auto& right = wheel(kX + 120, Tumbrek::ROLLS_LEFT);
  Ref<Pibbet> walker = make<Pibbet>(kX + 60, kFloor - 16);
  run(60);
  EXPECT_FALSE(walker);
  EXPECT_LT(left.hspeed, 0);
  EXPECT_GT(right.hspeed, 0);
}

TEST_F(Tumbreks, EndAtAShockBlock) {
  Ref<Tumbrek> rolling(wheel());
  Ref<Block_pow_hold> block = make<Block_pow_hold>(rolling->right() + 30, kFloor - 16);
  run(40);
  EXPECT_FALSE(rolling);
  EXPECT_FALSE(block);
  EXPECT_TRUE(exists<Enemy_dead>());
}

TEST_F(Tumbreks, SplashOnceWhereLavaOnlyReachesTheirRim) {
  start(PELK, SMALL, "castle");
  make<Lava_water>(0, kFloor + 1);
  wheel();
  EXPECT_EQ(count<Splash_lava>(), 1);
}

TEST_F(Tumbreks, ChaseTheHeroByNight) {
  start(PELK, SMALL, "ground", true);
  auto& rolling = wheel(kStart + 60);
  run(120);
  EXPECT_EQ(rolling.hspeed, -1.2);
}

}  // namespace

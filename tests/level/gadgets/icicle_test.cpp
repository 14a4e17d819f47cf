#include "level/gadgets/icicle.h"

#include "core/remains/shard.h"
#include "items/effects/effects.h"
#include "tests/hero/field.h"

namespace {

class Icicles : public Field {
 protected:
  static constexpr double kHigh = kFloor - 120;
  void stand_at(double x) {
    hero().x = x;
    run(2);
  }
};

TEST_F(Icicles, ShakeNearHimAndFallWhenHeComesClose) {
  auto& icicle = make<Icicle>(480, kHigh);
  auto& fast = make<Icicle2>(480, kHigh - 60);
  stand_at(440);
  run(70);
  EXPECT_NE(icicle.rotacion, 0);
  EXPECT_FALSE(icicle.caer);
  stand_at(380);
  EXPECT_EQ(icicle.rotacion, 0);
  stand_at(455);
  stand_at(280);
  run(70);
  EXPECT_GT(icicle.y, kHigh) << "though he has left";
  EXPECT_LE(icicle.vspeed, 2.2);
  for (int i = 0; i < 90 && !exists<Shard>(); ++i) run(1);
  EXPECT_EQ(count<Shard>(), 4);
  EXPECT_TRUE(icicle.delio);
  run(181);
  EXPECT_EQ(count<Icicle>(), 2);
  auto* next = static_cast<Icicle*>(world.all(kind<Icicle>).back());
  EXPECT_EQ(next->y, kHigh);
  EXPECT_TRUE(next->crecer);
  run(20);
  EXPECT_EQ(next->xscale, 1);
  EXPECT_EQ(fast.y, kHigh - 60);
}

TEST_F(Icicles, HurtHimFromBelowAndGrowAgain) {
  for (KindId type : kinds<Mini_icicle, Icicle2>) {
    SCOPED_TRACE(kind_name(type));
    start(PELK, BIG);
    const double high = kFloor - 66;
    world.make(type, kStart, high);
    hold(global.saltar);
    for (int i = 0; i < 40 && global.powerup == BIG; ++i) run(1);
    release(global.saltar);
    EXPECT_EQ(global.powerup, SMALL);
    run(90);  // he has shrunk
    hero().x = 300;
    const bool breaks = type == kind<Mini_icicle>;
    EXPECT_EQ(world.first(type)->y > kFloor, breaks);
    run(200);
    EXPECT_EQ(world.first(type)->y, high);
  }
}

TEST_F(Icicles, HarmNobodyWhileTheyGrow) {
  auto& icicle = make<Icicle>(kStart, kFloor - 24);
  icicle.xscale = icicle.yscale = 0.2;
  icicle.crecer = true;
  run(5);
  EXPECT_TRUE(exists<Hero>());
  run(30);
  EXPECT_FALSE(exists<Hero>());
}

TEST_F(Icicles, HoldHimUntilTheyDropAway) {
  auto& icicle = make<Icicle>(480, kFloor - 80);
  hero().x = 480;
  hero().y = icicle.y - 40;
  run(20);
  EXPECT_LT(hero().state, Hero::AIRBORNE);
  EXPECT_NEAR(hero().bottom(), icicle.top(), 1.1);
  EXPECT_TRUE(icicle.caer);
  for (int i = 0; i < 60; ++i) {
    run(1);
    if (icicle.delio) break;
    EXPECT_NEAR(hero().bottom(), icicle.top(), 1.1) << "it takes him down";
  }
}

}  // namespace

#include "level/gadgets/climb.h"

#include "level/land/lava_water.h"
#include "tests/hero/field.h"

namespace {

// A vine of six cells behind him, from the floor up.
class Vines : public Field {
 protected:
  void grow(double x) {
    for (int i = 1; i <= 6; ++i) put<Climb>(x, kFloor - i * kCell);
  }
  void grab(Style style) {
    start(style);
    hero().x = 408;
    grow(400);
    hold(global.arriba);
    run(1);
    ASSERT_EQ(hero().state, Hero::CLIMBING) << style;
  }
};

TEST_F(Vines, ClimbsToTheTopAndNoHigher) {
  for (Style style : {ORVO, TESK, PELK}) {
    grab(style);
    run(20);
    EXPECT_NEAR(hero().vspeed, -1, 0.001);
    run(120);
    EXPECT_EQ(hero().state, Hero::CLIMBING);
    EXPECT_NEAR(hero().top(), kFloor - 6 * kCell, 1.5) << style;
    release(global.arriba);
    hold(global.abajo);
    run(120);
    EXPECT_EQ(hero().state, Hero::STANDING) << "stepped off at the bottom";
    EXPECT_EQ(hero().y, kFloor - Hero::kHeight) << style;
  }
}

TEST_F(Vines, SwimsWhenTheWaterReachesHim) {
  start(PELK, SMALL, "beach");
  hero().x = 408;
  grow(400);
  hold(global.arriba);
  run(30);
  release(global.arriba);
  make<Lava_water>(0, hero().y - 20);
  run(2);
  EXPECT_TRUE(hero().isswim);
  EXPECT_EQ(hero().state, Hero::AIRBORNE);
}

TEST_F(Vines, ClimbsOutOfTheWater) {
  for (Style style : {ORVO, PELK}) {
    start(style, SMALL, "beach");
    hero().x = 408;
    grow(400);
    make<Lava_water>(0, kFloor - 40);
    run(2);
    ASSERT_TRUE(hero().isswim);
    hold(global.arriba);
    run(100);
    release(global.arriba);
    tap(global.saltar);
    EXPECT_NEAR(hero().vspeed, -3.75, 0.001) << "as high as from any vine";
  }
}

TEST_F(Vines, JumpsOff) {
  for (Style style : {ORVO, PELK}) {
    grab(style);
    run(30);
    release(global.arriba);
    run(1);
    tap(global.saltar);
    EXPECT_EQ(hero().state, Hero::AIRBORNE);
    EXPECT_NEAR(hero().vspeed, -3.75, 0.001);
  }
}

TEST_F(Vines, SwingsAroundAndOverInTheOldestStyle) {
  grab(ORVO);
  grow(416);
  release(global.arriba);
  run(1);
  tap(global.derecha);
  EXPECT_EQ(hero().x, 408) << "first to the right side of his own vine";
  EXPECT_EQ(hero().direct, -1);
  run(1);
  tap(global.derecha);
  EXPECT_EQ(hero().x, 424);
  EXPECT_EQ(hero().direct, 1);
}

TEST_F(Vines, BearTheGiantBesideAWall) {
  for (double wall : {384, 416}) {
    start(ORVO, GIANT);
    grow(400);
    put<Solid>(wall, kFloor - 6 * kCell).yscale = 6;
    hero().x = wall > 400 ? 400 : 416;
    hold(global.arriba);
    run(120);
    EXPECT_NEAR(hero().top(), kFloor - 6 * kCell, 1.5);
  }
}

TEST_F(Vines, DrawHimIntoNoLedgeInTheOldestStyle) {
  auto grow_on_ledge = [this] {
    put<Climb>(416, kFloor - 2 * kCell);
    put<Solid>(416, kFloor - kCell);
  };
  grab(ORVO);
  grow_on_ledge();
  release(global.arriba);
  hero().y = kFloor - Hero::kHeight - 8;
  hero().direct = -1;
  tap(global.derecha);
  EXPECT_EQ(hero().x, 408) << "from the vine beside it";

  start(ORVO, BIG);
  grow_on_ledge();
  hero().x = 412;
  hold(global.arriba);
  run(1);
  EXPECT_LT(hero().x, 416) << "from the floor";
}

TEST_F(Vines, StepsOffOntoTopsAndNotIntoThePlatform) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    grab(style);
    const double top = kFloor - 2 * kCell;
    for (double x : {384, 400, 416}) put<Solidtop>(x, top);
    hero().y = top + 8 - Hero::kHeight;
    release(global.arriba);
    hold(global.abajo);
    run(2);
    EXPECT_EQ(hero().state, Hero::CLIMBING) << style;

    hero().y = top - 4 - Hero::kHeight;
    run(10);
    EXPECT_EQ(hero().state, Hero::STANDING) << style;
    EXPECT_EQ(hero().bottom(), top - 1) << style;
  }
}

TEST_F(Vines, FallsBesideTheVineInTheOthers) {
  grab(TESK);
  release(global.arriba);
  hold(global.derecha);
  run(30);
  EXPECT_NE(hero().state, Hero::CLIMBING);
  EXPECT_GT(hero().left(), 415);
}

}  // namespace

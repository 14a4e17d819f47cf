#include "mounts/carried/snow_ball.h"

#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/snow_ball_held.h"
#include "items/effects/effects.h"
#include "tests/hero/field.h"

namespace {

class Snow_balls : public Field {
 protected:
  static constexpr double kX = kStart + 60, kY = kFloor - 16;
  void SetUp() override { start(PELK, SMALL, "snow"); }
};

TEST_F(Snow_balls, RollAwayFromWhoWalksIntoThem) {
  for (bool big : {false, true}) {
    start(PELK, SMALL, "snow");
    big ? make<Snow_ball_b>(kX, kFloor - 16) : make<Snow_ball>(kX, kY);
    hold(global.derecha);
    for (int i = 0; i < 90 && !exists<Snow_ball_held>(); ++i) run(1);
    auto* ball = first<Snow_ball_held>();
    ASSERT_NE(ball, nullptr);
    EXPECT_EQ(ball->hspeed, 3.5);
    EXPECT_EQ(ball->is_big(), big);
    release(global.derecha);
    run(27);
    EXPECT_EQ(ball->hspeed, 1.5);
  }
}

TEST_F(Snow_balls, AreCarriedAndThrownOrSetDown) {
  for (bool set_down : {false, true}) {
    start(PELK, SMALL, "snow");
    auto& ball = make<Snow_ball>(kX, kY);
    hold(global.lanzar_agarrar);
    hold(global.derecha);
    for (int i = 0; i < 90 && !ball.held; ++i) run(1);
    ASSERT_TRUE(ball.held);
    release(global.derecha);
    run(40);
    if (set_down) hold(global.abajo);
    release(global.lanzar_agarrar);
    run(2);
    ASSERT_EQ(exists<Snow_ball_held>(), !set_down);
    if (set_down)
      EXPECT_GT(ball.hspeed, 0);
    else
      EXPECT_NEAR(first<Snow_ball_held>()->hspeed, 4.5, 0.2);
  }
}

TEST_F(Snow_balls, BurstWithTheFirstEnemy) {
  Ref<Snow_ball_held> ball = make<Snow_ball_held>(kX, kY);
  ball->hspeed = 3;
  ball->alarm[0] = 5;
  Ref<Pibbet> walker = make<Pibbet>(kX + 60, kY);
  run(40);
  EXPECT_FALSE(walker);
  EXPECT_FALSE(ball);
}

TEST_F(Snow_balls, LieStillAgainWhenStompedAndPushWhoStandsInTheWay) {
  Ref<Snow_ball_held> ball = make<Snow_ball_held>(kX, kY);
  ball->hspeed = -1.5;
  ball->alarm[0] = 1;
  run(2);
  hero().x = kX - 26;
  run(12);
  EXPECT_FALSE(ball);
  EXPECT_LT(hero().hspeed, -1);
  EXPECT_EQ(global.powerup, SMALL);
  EXPECT_TRUE(exists<Pelto>());

  make<Snow_ball_held>(kX, kY).stomped(hero());
  EXPECT_TRUE(exists<Snow_ball>());
}

TEST_F(Snow_balls, BurstUnderAStampingHeroWhenTheyAreBig) {
  Ref<Snow_ball_b> ball = make<Snow_ball_b>(kX, kFloor - 16);
  run(3);
  hero().x = kX;
  hero().y = kFloor - 80;
  hero().state = Hero::AIRBORNE;
  hero().stompstyle = true;
  for (int i = 0; i < 40 && ball; ++i) run(1);
  EXPECT_FALSE(ball);
  EXPECT_LT(hero().vspeed, 0);
}

TEST_F(Snow_balls, BurstInLava) {
  Ref<Snow_ball> ball = make<Snow_ball>(kX, kY);
  ball->modo_lava = true;
  run(2);
  EXPECT_TRUE(exists<Smoke>());
  EXPECT_FALSE(ball);
}

}  // namespace

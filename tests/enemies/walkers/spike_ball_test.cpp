#include "enemies/walkers/spike_ball.h"

#include "core/remains/enemy_dead.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/snow_ball_held.h"
#include "hero/blows/shield.h"
#include "hero/invincibility.h"
#include "items/blocks/block.h"
#include "items/blocks/onoffblock.h"
#include "items/blocks/pswitch.h"
#include "items/effects/effects.h"
#include "tests/hero/field.h"

namespace {

class Spike_balls : public Field {
 protected:
  static constexpr double kX = 600, kY = kFloor - 16;
  Spike_ball& place(double x, double y) {
    auto& ball = make<Spike_ball>(x, y);
    ball.spike_alone = true;
    return ball;
  }
  // As the pot throws it.
  Spike_ball& thrown(double speed, double y = kY) {
    auto& ball = make<Spike_ball>(kX, y);
    run(2);
    ball.ready = Spike_ball::ROLLS;
    ball.hspeed = speed;
    ball.alarm[0] = 20;
    return ball;
  }
};

TEST_F(Spike_balls, FallAndThenRunUpToTheHero) {
  for (double side : {-150.0, 150.0}) {
    auto& ball = place(kStart + side, kFloor - 60);
    run_until([&] { return !ball.spike_alone; });
    ASSERT_LT(ball.y, kFloor);
    run(12);
    EXPECT_EQ(ball.hspeed, side < 0 ? 1.2 : -1.2);
    remove(ball);
  }
}

TEST_F(Spike_balls, FlyOverGapsInOldStylesUntilSomethingThrowsThemUp) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& ball = thrown(1.2, kFloor - 80);
    run(30);
    EXPECT_EQ(ball.y == kFloor - 80, style <= TESK);
    if (style > TESK) continue;
    ball.vspeed = -3;
    run(160);
    EXPECT_EQ(ball.bottom(), kFloor);
  }
}

TEST_F(Spike_balls, OfSnowComeDownAgain) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    start(style, SMALL, "snow");
    auto& snow = make<Snow_ball_held>(kX, kFloor - 16);
    run(5);
    snow.vspeed = -4;
    run(15);
    EXPECT_LT(snow.bottom(), kFloor - 20) << style;
    run(80);
    EXPECT_GE(snow.bottom(), kFloor - 1) << style;
  }
}

TEST_F(Spike_balls, EndBesideTheRoom) {
  start(ORVO);
  hero().x = 40;
  run(60);
  auto& spiked = thrown(-1.2, kFloor - 80);
  auto& snow = make<Snow_ball_held>(30, kFloor - 120);
  spiked.x = 30;
  snow.hspeed = -1.2;
  const Ref<> balls[] = {spiked, snow};
  global.instance_deactivate = true;  // a little further they would sleep for ever
  run(90);
  for (const Ref<>& ball : balls) EXPECT_EQ(ball.even_asleep(), nullptr);
}

TEST_F(Spike_balls, BurstIntoSixPiecesAtWallsButNotAtTheShield) {
  Ref<Spike_ball> ball(thrown(1.2));
  put<Solid>(kX + 40, kFloor - 16);
  run(40);
  EXPECT_FALSE(ball);
  EXPECT_EQ(count<Enemy_dead>(), 6);

  start(ORVO, COSTUME);
  ball = thrown(-1.2);
  hero().x = kX - 60;
  hold(global.abajo);
  run(60);
  ASSERT_TRUE(ball);
  EXPECT_GT(ball->hspeed, 0);
}

TEST_F(Spike_balls, RollThroughBricksAndBurstAtSwitchesWhenTheyAreBig) {
  for (bool brick : {true, false}) {
    start(TESK);
    Ref<Spike_ball_b> ball = make<Spike_ball_b>(kX, kY);
    ball->spike_alone = true;
    const Ref<> block = brick ? Ref<>(make<Block>(kX - 80, kY)) : make<Onoffblock>(kX - 80, kY);
    for (int i = 0; i < 100 && ball; ++i) run(1);
    EXPECT_EQ(static_cast<bool>(ball), brick);
    EXPECT_EQ(static_cast<bool>(block), !brick);
    EXPECT_EQ(global.onoffblock, brick ? 0 : 1);
    if (brick) continue;
    EXPECT_EQ(count<Enemy_dead>(), 6);
    EXPECT_EQ(first<Enemy_dead>()->scale, 2);
  }
}

TEST_F(Spike_balls, SpareWhoStandsAtTheThrowAndRunDownTheNext) {
  auto& ball = thrown(1.2);
  Ref<Pibbet> near = make<Pibbet>(ball.x, kY), far = make<Pibbet>(ball.x + 90, kY);
  near->alarm[Physicsparent::SETS_OFF] = far->alarm[Physicsparent::SETS_OFF] = 0;
  run(10);
  EXPECT_TRUE(near);
  remove(*near);
  run(90);
  EXPECT_FALSE(far);
  EXPECT_FALSE(ball.gone());
}

TEST_F(Spike_balls, PressACoinSwitchUnderThem) {
  Ref<Pswitch> button = make<Pswitch>(kX, kFloor - 16);
  run(4);
  place(kX + 8, kFloor - 70);
  run(40);
  EXPECT_FALSE(button);
}

TEST_F(Spike_balls, BearASpinJumpHurtAPlainOneAndBurstAtAStar) {
  enum { PLAIN, SPINS, STARRED };
  for (int jump : {PLAIN, SPINS, STARRED}) {
    SCOPED_TRACE(jump);
    start(PELK, BIG);
    auto& ball = thrown(0.5);
    if (jump == STARRED) gain_star_power(hero().x, hero().y);
    hero().x = ball.x;
    hero().y = kY - 40;
    hero().state = Hero::AIRBORNE;
    hero().stompstyle = jump == SPINS;
    const Ref<> rolls = ball;
    bool thump = false;
    for (int i = 0; i < 90; ++i) {
      run(1);
      thump = thump || exists<Spinthump>();
    }
    EXPECT_EQ(static_cast<bool>(rolls), jump != STARRED);
    EXPECT_EQ(thump, jump == SPINS);
    EXPECT_EQ(global.powerup, jump == PLAIN ? SMALL : BIG);
  }
}

}  // namespace

#include "hazards/cannonball.h"

#include "core/remains/enemy_dead.h"
#include "tests/drawn_pixels.h"
#include "tests/hero/field.h"

namespace {

using Cannonballs = Field;

TEST_F(Cannonballs, FlyOnThroughWallsAndDropWhenStomped) {
  start(TESK, SMALL, "castle");
  auto& ball = make<Cannonball_red>(kStart + 100, kFloor - 60);
  EXPECT_EQ(ball.frame, 2) << "red in the dark, too";
  put<Solid>(kStart + 120, kFloor - 60);
  ball.hspeed = 1;
  run(40);
  EXPECT_EQ(ball.x, kStart + 140);
  EXPECT_EQ(ball.y, kFloor - 60);
  ball.stomped(hero());
  const auto* corpse = first<Enemy_dead>();
  ASSERT_NE(corpse, nullptr);
  EXPECT_EQ(corpse->frame, 2);
  run(10);
  EXPECT_GT(corpse->y, kFloor - 60);
  EXPECT_EQ(corpse->hspeed, 0);
}

TEST_F(Cannonballs, GrowOutOfTheMouthWithTheSameBox) {
  auto& ball = make<Cannonball>(kStart + 100, kFloor - 60);
  const Box box = ball.box();
  ball.hspeed = 1;
  const int small = drawn_pixels(ball);
  run(8);
  const int whole = drawn_pixels(ball);
  EXPECT_LT(small, whole / 4);
  EXPECT_EQ(ball.box().width(), box.width());
  run(8);
  EXPECT_EQ(drawn_pixels(ball), whole);
}

}  // namespace

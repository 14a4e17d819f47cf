#include "hazards/cannonball.h"

#include "core/remains/enemy_dead.h"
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

}  // namespace

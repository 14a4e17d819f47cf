#include "enemies/regular/spiny_thrown.h"

#include "enemies/walkers/spiny.h"
#include "tests/hero/field.h"

namespace {

using Spinies_thrown = Field;

TEST_F(Spinies_thrown, FlyInAnArcAndWalkOnFromWhereTheyLand) {
  Ref<Spiny_thrown> brush = make<Spiny_thrown>(600, kFloor - 80);
  brush->vspeed = -3.5;
  brush->hspeed = brush->direct = 1;
  for (double speed : {-3.2, -2.9, -2.6, -2.3, -2.0, -1.85}) {
    run(1);
    EXPECT_NEAR(brush->vspeed, speed, 0.001);
  }
  run(70);
  EXPECT_FALSE(brush);
  const auto* spiny = first<Spiny>();
  ASSERT_NE(spiny, nullptr);
  EXPECT_GT(spiny->hspeed, 0);
  EXPECT_EQ(spiny->bottom(), kFloor);
}

TEST_F(Spinies_thrown, HurtWhoJumpsOnThem) {
  global.powerup = BIG;
  auto& brush = make<Spiny_thrown>(kStart, kFloor - 40);
  hero().y = brush.top() - 40;
  hero().vspeed = 3;
  run(20);
  EXPECT_EQ(global.powerup, SMALL);
}

}  // namespace

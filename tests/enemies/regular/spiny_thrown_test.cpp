#include "enemies/regular/spiny_thrown.h"

#include "enemies/walkers/spiny.h"
#include "tests/hero/field.h"

namespace {

using Spinies_thrown = Field;

TEST_F(Spinies_thrown, FlyInAnArcAndWalkOnFromWhereTheyLand) {
  Ref<Spiny_thrown> burr = make<Spiny_thrown>(600, kFloor - 80);
  burr->vspeed = -3.5;
  burr->hspeed = burr->direct = 1;
  for (double speed : {-3.2, -2.9, -2.6, -2.3, -2.0, -1.85}) {
    run(1);
    EXPECT_NEAR(burr->vspeed, speed, 0.001);
  }
  run(70);
  EXPECT_FALSE(burr);
  const auto* spiny = first<Spiny>();
  ASSERT_NE(spiny, nullptr);
  EXPECT_GT(spiny->hspeed, 0);
  EXPECT_EQ(spiny->bottom(), kFloor);
}

TEST_F(Spinies_thrown, HurtWhoJumpsOnThem) {
  global.powerup = BIG;
  auto& burr = make<Spiny_thrown>(kStart, kFloor - 40);
  hero().y = burr.top() - 40;
  hero().vspeed = 3;
  run(20);
  EXPECT_EQ(global.powerup, SMALL);
}

}  // namespace

#include "enemies/walkers/quelo_red.h"

#include "core/remains/wings_dead.h"
#include "tests/hero/field.h"

namespace {

using Red_quelos = Field;

TEST_F(Red_quelos, TurnAtLedges) {
  put<Solid>(600, kFloor - 32).xscale = 4;
  auto& turtle = make<Quelo_red>(632, kFloor - 48);
  for (int i = 0; i < 400; ++i) {
    run(1);
    ASSERT_EQ(turtle.y, kFloor - 48);
  }
}

TEST_F(Red_quelos, HoverOnWingsAndWatchHimUntilStomped) {
  auto& turtle = make<Quelo_red>(600, kFloor - 100);
  turtle.wings = true;
  double lowest = turtle.y, highest = turtle.y;
  for (int i = 0; i < 600; ++i) {
    run(1);
    lowest = std::max<double>(lowest, turtle.y);
    highest = std::min<double>(highest, turtle.y);
  }
  EXPECT_EQ(turtle.x, 600);
  EXPECT_EQ(turtle.direct, -1);
  EXPECT_NEAR(lowest - highest, 80, 16);
  hero().x = 700;
  run(1);
  EXPECT_EQ(turtle.direct, 1);

  turtle.stomped(hero());
  EXPECT_TRUE(exists<Wings_dead>());
  run(50);
  EXPECT_EQ(turtle.bottom(), kFloor);
  EXPECT_NE(turtle.hspeed, 0);
}

}  // namespace

#include "enemies/walkers/quelo_red.h"

#include "core/remains/wings_dead.h"
#include "tests/hero/field.h"

namespace {

using Red_quelos = Field;

TEST_F(Red_quelos, TurnAtLedges) {
  put<Solid>(600, kFloor - 32).xscale = 4;
  auto& jerboa = make<Quelo_red>(632, kFloor - 48);
  for (int i = 0; i < 400; ++i) {
    run(1);
    ASSERT_EQ(jerboa.y, kFloor - 48);
  }
}

TEST_F(Red_quelos, HoverOnWingsAndWatchHimUntilStomped) {
  auto& jerboa = make<Quelo_red>(600, kFloor - 100);
  jerboa.wings = true;
  double lowest = jerboa.y, highest = jerboa.y;
  for (int i = 0; i < 600; ++i) {
    run(1);
    lowest = std::max<double>(lowest, jerboa.y);
    highest = std::min<double>(highest, jerboa.y);
  }
  EXPECT_EQ(jerboa.x, 600);
  EXPECT_EQ(jerboa.direct, -1);
  EXPECT_NEAR(lowest - highest, 80, 16);
  hero().x = 700;
  run(1);
  EXPECT_EQ(jerboa.direct, 1);

  jerboa.stomped(hero());
  EXPECT_TRUE(exists<Wings_dead>());
  run(50);
  EXPECT_EQ(jerboa.bottom(), kFloor);
  EXPECT_NE(jerboa.hspeed, 0);
}

}  // namespace

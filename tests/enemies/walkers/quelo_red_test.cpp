#include "enemies/walkers/quelo_red.h"

#include "core/remains/wings_dead.h"
#include "tests/hero/field.h"

namespace {

using Red_quelos = Field;

TEST_F(Red_quelos, TurnAtLedges) {
  put<Solid>(600, kFloor - 32).xscale = 4;
  auto& bird = make<Quelo_red>(632, kFloor - 48);
  for (int i = 0; i < 400; ++i) {
    run(1);
    ASSERT_EQ(bird.y, kFloor - 48);
  }
}

TEST_F(Red_quelos, TreadOnTheSpotWhereThereIsNoRoomToTurn) {
  auto& pillar = put<Solid>(600, kFloor - 32);
  auto& bird = make<Quelo_red_b>(608, kFloor - 48);
  for (int i = 0; i < 60; ++i) {
    run(1);
    ASSERT_EQ(bird.x, 608);
    ASSERT_EQ(bird.direct, -1);
  }
  remove(pillar);
  run(60);
  EXPECT_LT(bird.x, 600);
}

TEST_F(Red_quelos, TreadOnTheSpotOnALedgeNarrowerThanThemselves) {
  put<Solid>(600, kFloor - 32);
  put<Solid>(616, kFloor - 48).yscale = 2;
  auto& bird = make<Quelo_red_b>(604, kFloor - 48);
  run(10);
  const double x = bird.x;
  for (int i = 0; i < 30; ++i) {
    run(1);
    ASSERT_EQ(bird.x, x);
    ASSERT_EQ(bird.direct, -1);
  }
}

TEST_F(Red_quelos, HoverOnWingsAndWatchHimUntilStomped) {
  auto& bird = make<Quelo_red>(600, kFloor - 100);
  bird.wings = true;
  bird.hspeed = 3;  // a spring throws it
  double lowest = bird.y, highest = bird.y;
  for (int i = 0; i < 600; ++i) {
    run(1);
    lowest = std::max<double>(lowest, bird.y);
    highest = std::min<double>(highest, bird.y);
  }
  EXPECT_EQ(bird.x, 600);
  EXPECT_EQ(bird.direct, -1);
  EXPECT_NEAR(lowest - highest, 80, 16);
  hero().x = 700;
  run(1);
  EXPECT_EQ(bird.direct, 1);

  bird.stomped(hero());
  EXPECT_TRUE(exists<Wings_dead>());
  run(50);
  EXPECT_EQ(bird.bottom(), kFloor);
  EXPECT_NE(bird.hspeed, 0);
}

}  // namespace

#include "enemies/regular/chain_vrask_free.h"

#include "core/remains/enemy_dead.h"
#include "hero/handling.h"
#include "tests/hero/field.h"

namespace {

using Chain_vrasks = Field;

TEST_F(Chain_vrasks, HopAlongAndFallApart) {
  for (bool big : {false, true}) {
    start(TESK);
    auto& toaster =
        big ? make<Chain_vrask_free_b>(700, kFloor - 16) : make<Chain_vrask_free>(700, kFloor - 8);
    run(3);
    double highest = kFloor;
    for (int i = 0; i < 90; ++i) {
      run(1);
      highest = std::min<double>(highest, toaster.bottom());
    }
    EXPECT_NEAR(kFloor - highest, big ? 36 : 16, 3);
    EXPECT_EQ(toaster.hspeed, -1);
    const double x = toaster.x;
    toaster.die(hero());
    double length = 0;  // each link is where the toaster was so many frames ago
    each<Enemy_dead>([&](const Enemy_dead& part) {
      EXPECT_NEAR(part.x - x, length, 0.001);
      length += big ? 14 : 7;
    });
    EXPECT_EQ(count<Enemy_dead>(), 5);
  }
}

TEST_F(Chain_vrasks, StandStillWhileTheHeroDies) {
  auto& toaster = make<Chain_vrask_free>(700, kFloor - 8);
  run(40);
  die_at(hero(), hero().y);
  run(2);
  const double x = toaster.x, y = toaster.y;
  run(20);
  EXPECT_EQ(toaster.x, x);
  EXPECT_EQ(toaster.y, y);
}

}  // namespace

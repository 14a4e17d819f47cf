#include "level/gadgets/vine.h"

#include "tests/hero/field.h"

namespace {

// Stage's floor begins at 384; blocks stand in cells.
TEST_F(Field, GrowsBeanstalksUntilASolidIsInTheWay) {
  constexpr double kBlock = 320, kCeiling = 96;
  for (bool ceiling : {true, false}) {
    SCOPED_TRACE(ceiling);
    start(PELK);
    put<Solidtop>(800, 256);
    put<Solid>(800, 288);  // too near: it grows through
    if (ceiling) put<Solid>(800, kCeiling);
    make<Beanstalk>(800, kBlock);
    run(400);
    EXPECT_FALSE(exists<Beanstalk>());
    const auto cells = world.all(kind<Vine>);
    ASSERT_FALSE(cells.empty());
    EXPECT_EQ(cells.front()->y, kBlock - kCell);
    EXPECT_EQ(cells.back()->y, ceiling ? kCeiling + kCell : 0);
    EXPECT_EQ(cells.front()->frame_speed == 0, ceiling);
  }
}

}  // namespace

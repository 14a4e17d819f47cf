#include "level/gadgets/vine.h"

#include "core/words/contents.h"
#include "items/blocks/block.h"
#include "items/blocks/noteblock.h"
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

// One often comes down on a block before one knows what is in it.
TEST_F(Field, LeadsUpOutOfABlockThatWasStruckFromAbove) {
  constexpr double kBlock = 320, kNote = kStart - 8, kQuestion = 800;
  make<Noteblock>(kNote, kBlock).sprout = VINE;
  hero().y = kBlock - 3 * kCell;
  auto& question = make<Block>(kQuestion, kBlock);
  question.sprout = VINE;
  question.bump_down();
  run(200);
  for (double x : {kNote + 8, kQuestion + 8})
    for (double y : {kBlock + 20, kBlock - 100}) EXPECT_TRUE(touching<Vine>({x, y, x, y})) << x;
}

}  // namespace

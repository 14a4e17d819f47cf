#include "level/gadgets/vine.h"

#include "core/words/contents.h"
#include "items/blocks/block.h"
#include "items/blocks/block_rock.h"
#include "items/blocks/enabledsolid.h"
#include "items/blocks/flipblock.h"
#include "items/blocks/noteblock.h"
#include "items/blocks/pswitch.h"
#include "items/pickups/coin.h"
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

// Else it would be lost, or end under them for ever.
TEST_F(Field, GrowsBeanstalksThroughWhatASwitchMadeSolid) {
  for (KindId switched : kinds<Coin, Onoffplatform, Pblock>) {
    start(PELK);
    for (double y : {192, 304}) world.make(switched, 800, y);
    make<Pswitch>(800, kFloor - 16).press_switch();
    auto& block = make<Block>(800, 320);
    block.sprout = VINE;
    run(5);
    ASSERT_TRUE(touching<Solid>({808, 200, 808, 200})) << kind_name(switched);
    block.bump_up();
    run(200);
    ASSERT_TRUE(exists<Vine>()) << kind_name(switched);
    EXPECT_LT(world.all(kind<Vine>).back()->y, 192) << kind_name(switched);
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

// The coin switch, a big hero or a bomb clears them away.
TEST_F(Field, GrowsBeanstalksOnWhenABrickOrARockHasGone) {
  for (KindId lid : kinds<Flipblock, Block_rock>) {
    start(TESK);
    Instance& closes = *world.make(lid, 800, 192);
    make<Beanstalk>(800, 320);
    run(300);
    EXPECT_GT(world.all(kind<Vine>).back()->y, 192) << kind_name(lid);
    remove(closes);
    run(60);
    EXPECT_LT(world.all(kind<Vine>).back()->y, 192) << kind_name(lid);
  }
}

}  // namespace

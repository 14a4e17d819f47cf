#include "tests/sketch.h"

#include "core/words/contents.h"
#include "items/blocks/block.h"
#include "items/pickups/coin.h"
#include "level/land/models.h"
#include "tests/hero/field.h"

namespace {

class Sketch : public Field {};

TEST_F(Sketch, LaysFromTheRoomsFootUpwards) {
  lay_level({"o  ? ", "#### ", "#### "}, {{'o', thing<Coin>(4, 2)}});
  EXPECT_EQ(world.room_width, 80);
  EXPECT_EQ(first<Coin>()->x, 4);
  EXPECT_EQ(first<Coin>()->y, 432 - 3 * 16 + 2);
  EXPECT_EQ(first<Block>()->x, 48);
  EXPECT_EQ(first<Block>()->sprout, COIN);

  Modelsolid* corner = touching<Modelsolid>({50, 402, 60, 410});
  ASSERT_TRUE(corner);
  EXPECT_EQ(corner->frame, 10);
  EXPECT_FALSE(touching<Modelsolid>({18, 418, 28, 430}));  // nobody gets there
  EXPECT_TRUE(touching<Modelbgo>({18, 418, 28, 430}));
}

TEST_F(Sketch, ALetterThatMeansNothingIsAnError) {
  EXPECT_THROW(lay_level({"#x#"}), std::logic_error);
}

TEST_F(Sketch, GrowsTheSameDecorationsAtEveryVisit) {
  const std::string floor(100, '#');
  auto decorations = [&floor] {
    remove_all<Modelbgo_dec>();
    lay_level({floor, floor});
    std::vector<std::pair<double, std::string>> found;
    each<Modelbgo_dec>([&](Modelbgo_dec& one) { found.emplace_back(one.x, one.sprite->name()); });
    return found;
  };
  const auto once = decorations();
  EXPECT_GT(once.size(), 3U);
  EXPECT_EQ(decorations(), once);
}

}  // namespace

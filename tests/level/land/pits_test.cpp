#include "level/land/pits.h"

#include <string>

#include "core/words/rooms.h"
#include "level/land/ground.h"
#include "level/land/lava_water.h"
#include "tests/sketch.h"
#include "tests/stage.h"

namespace {

constexpr int kColumns = kScreenWidth / kCell;
constexpr double kLastRow = kLevelHeight - kCell;

class Abyss : public testing::Test {
 protected:
  Abyss() { stage.run(20); }
  // How dark they make a place in the view, 0 to 255.
  static int dark(double x, double y) {
    Canvas seen(kScreenWidth, kScreenHeight);
    seen.clear();
    seen.xcorner = world.view().left;
    seen.ycorner = world.view().top;
    first<Pits>()->draw(seen);
    return static_cast<int>(
        seen.pixels()[static_cast<int>(y - seen.ycorner) * kScreenWidth + static_cast<int>(x)] >>
        24);
  }
  // A letter for each column of the room's last row: 'v' where one falls.
  std::string last_row() {
    stage.run(20);
    std::string row;
    for (int column = 0; column < kColumns; ++column)
      row += dark((column + 0.5) * kCell, kLastRow + 8) > 200 ? 'v' : ' ';
    return row;
  }
  Stage stage{KAVRA};
};

TEST_F(Abyss, IsSeenWhereNoGroundLiesInTheLastRow) {
  lay_level({"       ####             ",  //
             "####   ####   #######  #",  //
             "####      #     ####   #"});
  EXPECT_EQ(last_row(), "    vvvvvv vvvvv    vvv ");
  build_ground(5 * kCell, kLastRow, tiles_ground(), 0);
  EXPECT_EQ(last_row(), "    v vvvv vvvvv    vvv ") << "as builders do";
  stage.place<Lava_water>(0, kLastRow);
  EXPECT_EQ(last_row(), std::string(kColumns, ' ')) << "one falls into that";
}

TEST_F(Abyss, SetsInByAndByBesideLowerLand) {
  lay_level({"####                    ",  //
             "####                    ",  //
             "####            ########"});
  stage.run(20);
  const double y = kLastRow - 4;
  const int beside_wall = dark(4 * kCell, y), middle = dark(10 * kCell, y),
            beside_floor = dark(16 * kCell - 2, y);
  EXPECT_EQ(beside_wall, middle);
  EXPECT_GT(middle, 200);
  EXPECT_LT(beside_floor, 40);
}

}  // namespace

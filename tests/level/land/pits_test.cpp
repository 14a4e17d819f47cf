#include "level/land/pits.h"

#include <string>

#include "core/words/rooms.h"
#include "hazards/pinchos.h"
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
      row += dark((column + 0.5) * kCell, kLastRow + 14) > 100 ? 'v' : ' ';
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

TEST_F(Abyss, BeginsNoHigherThanTheLowerShore) {
  lay_level({"####                    ",  //
             "####                    ",  //
             "####            ########"});
  stage.run(20);
  EXPECT_EQ(dark(10 * kCell, kLastRow - 4), 0);
  EXPECT_GT(dark(10 * kCell, kLastRow + 12), 100);
}

TEST_F(Abyss, IsNoHollowInTheLandUnlessOneWalksIn) {
  lay_level({"            ############",  //
             "##########            ##",  //
             "####    #######   ######"});
  EXPECT_EQ(last_row(), "               vvv      ");
}

TEST_F(Abyss, LeavesRealSpikesAlone) {
  stage.place<Pinchos>(5 * kCell, kLastRow);
  EXPECT_EQ(last_row(), "vvvvv vvvvvvvvvvvvvvvvvv");
}

}  // namespace

#include "level/land/ground.h"

#include <gtest/gtest.h>

#include <string_view>
#include <vector>

#include "core/words/rooms.h"

namespace {

// Pieces of land, '#' where there is ground, in a room whose last row is kLastRow.
class Land {
 public:
  Land(std::vector<std::string_view> rows, int column, int row)
      : rows_(std::move(rows)), column_(column), row_(row) {}
  int frame(int column, int row) const {
    return auto_tile(column_ + column, row_ + row, [this](int x, int y) { return has(x, y); });
  }

 private:
  bool has(int x, int y) const {
    x -= column_, y -= row_;
    return y >= 0 && x >= 0 && y < static_cast<int>(rows_.size()) &&
           x < static_cast<int>(rows_[static_cast<std::size_t>(y)].size()) &&
           rows_[static_cast<std::size_t>(y)][static_cast<std::size_t>(x)] == '#';
  }
  std::vector<std::string_view> rows_;
  int column_, row_;
};

constexpr int kLastRow = kLevelHeight / kCell - 1;

TEST(AutoTile, ReadsSidesAndTheCornersBetweenThem) {
  struct Case {
    std::vector<std::string_view> around;  // the middle cell is asked
    int frame;
  };
  const Case cases[] = {
      {{"#.#", ".#.", "#.#"}, 44}, {{"...", "##.", "..."}, 3},  {{"...", ".#.", ".#."}, 2},
      {{"...", "##.", ".#."}, 6},  {{"...", "##.", "##."}, 10}, {{"...", ".##", "..."}, 1},
      {{"###", "###", "..."}, 27}, {{"##.", "###", "..."}, 26}, {{".#.", ".#.", ".#."}, 45},
      {{"##.", "##.", ".#."}, 23}, {{".#.", "###", ".#."}, 28}, {{"##.", "###", ".##"}, 38},
      {{"###", "###", "##."}, 41}, {{".##", "###", "###"}, 39}, {{".#.", ".##", ".##"}, 17},
  };
  for (const Case& at : cases) EXPECT_EQ(Land(at.around, 10, 10).frame(1, 1), at.frame);
}

TEST(AutoTile, GroundGoesOnBeyondTheLeftUpperAndLowerEdge) {
  EXPECT_EQ(Land({"#"}, 10, 10).frame(0, 0), 44);
  EXPECT_EQ(Land({"#"}, 0, 10).frame(0, 0), 3);
  EXPECT_EQ(Land({"#"}, 10, 0).frame(0, 0), 0);
  EXPECT_EQ(Land({"#"}, 10, kLastRow).frame(0, 0), 2);
  Land floor({"###"}, 10, kLastRow);
  EXPECT_EQ(floor.frame(0, 0), 9);
  EXPECT_EQ(floor.frame(1, 0), 21);
  EXPECT_EQ(floor.frame(2, 0), 10);
}

TEST(AutoTile, VariesGroundThatIsNearAnEdge) {
  EXPECT_EQ(Land({"###", "###", "###"}, 10, 10).frame(1, 1), 49);
  EXPECT_EQ(Land({"#####", "#####", "#####", "#####", "#####"}, 10, 10).frame(2, 2), 43);
  EXPECT_EQ(Land({"#####", "#####", "#####", "#####"}, 10, 10).frame(1, 2), 48);
  EXPECT_EQ(Land({"###", "###", "###"}, 10, kLastRow - 2).frame(1, 2), 27 + 16);
}

TEST(Decorations, NeedAFreeCellAndRoomForTheWideOne) {
  Chance chance;
  std::array<int, 5> flat{}, lone{}, beside{};
  auto floor = [](int, int row) { return row == 10; };
  auto post = [](int column, int row) { return row == 10 && column == 5; };
  auto nothing = [](int, int) { return 0; };
  auto tuft = [](int column, int) { return column == 6 ? 1 : 0; };
  auto wide = [](int column, int) { return column == 4 ? kWideDecoration : 0; };
  constexpr int kTries = 20000;
  for (int i = 0; i < kTries; ++i) {
    ++flat[static_cast<std::size_t>(grow_decoration(5, 10, floor, nothing, chance))];
    ++lone[static_cast<std::size_t>(grow_decoration(5, 10, post, nothing, chance))];
    ++beside[static_cast<std::size_t>(grow_decoration(5, 10, floor, tuft, chance))];
    ASSERT_EQ(grow_decoration(5, 10, floor, wide, chance), 0);
    ASSERT_EQ(grow_decoration(5, 11, floor, nothing, chance), 0);
  }
  EXPECT_NEAR(kTries - flat[0], 0.086 * kTries, 0.01 * kTries);
  EXPECT_NEAR(flat[4], (kTries - flat[0]) * 4 / 14.0, 100);
  EXPECT_GT(flat[1], flat[2]);
  EXPECT_EQ(lone[4] + beside[4], 0);
  EXPECT_GT(lone[3], 0);
}

}  // namespace

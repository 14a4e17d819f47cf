#include "tests/sketch.h"

#include <algorithm>
#include <stdexcept>
#include <string>

#include "core/words/contents.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "items/pickups/coin.h"
#include "level/land/ground.h"

namespace {

constexpr int kRows = kLevelHeight / kCell;
constexpr char kGround = '#', kAir[] = " .";
constexpr std::uint64_t kDecorationSeed = 7;  // the same tufts at every visit

class Plan {
 public:
  explicit Plan(const std::vector<std::string_view>& rows)
      : rows_(rows), first_row_(kRows - static_cast<int>(rows.size())) {
    for (std::string_view row : rows) columns_ = std::max(columns_, static_cast<int>(row.size()));
  }
  int columns() const { return columns_; }
  int first_row() const { return first_row_; }
  char at(int column, int row) const {
    if (column < 0 || row < first_row_ || row >= kRows) return kAir[0];
    std::string_view line = rows_[static_cast<std::size_t>(row - first_row_)];
    return column < static_cast<int>(line.size()) ? line[static_cast<std::size_t>(column)]
                                                  : kAir[0];
  }

 private:
  const std::vector<std::string_view>& rows_;
  int first_row_, columns_ = 0;
};

void decorate(const Plan& plan, const GroundAt& ground) {
  Chance chance;
  chance.seed(kDecorationSeed);
  std::map<std::pair<int, int>, int> grown;
  auto decoration = [&grown](int column, int row) {
    auto found = grown.find({column, row});
    return found == grown.end() ? 0 : found->second;
  };
  for (int row = plan.first_row(); row < kRows; ++row) {
    for (int column = 0; column < plan.columns(); ++column) {
      if (!ground(column, row)) continue;
      int number = grow_decoration(column, row, ground, decoration, chance);
      if (number == 0) continue;
      grown[{column, row - 1}] = number;
      if (number == kWideDecoration) grown[{column + 1, row - 1}] = number;
      build_decoration(decoration_x(number, column * kCell), (row - 1) * kCell,
                       decoration_look(number));
    }
  }
}

const Legend& usual_things() {
  static const Legend things = {{'?', [](double x, double y) { make<Block>(x, y).sprout = COIN; }},
                                {'B', thing<Flipblock>()},
                                {'o', thing<Coin>()}};
  return things;
}

}  // namespace

void lay_level(const std::vector<std::string_view>& rows, const Legend& legend) {
  const Plan plan(rows);
  world.room_width = plan.columns() * kCell;
  const int last = plan.columns() - 1;  // ground goes on beyond it
  const GroundAt ground = [&plan, last](int column, int row) {
    return plan.at(std::min(column, last), row) == kGround;
  };
  const Sprite strip = tiles_ground();
  for (int row = plan.first_row(); row < kRows; ++row) {
    for (int column = 0; column < plan.columns(); ++column) {
      const char letter = plan.at(column, row);
      const double x = column * kCell, y = row * kCell;
      if (letter == kGround) {
        build_ground(x, y, strip, auto_tile(column, row, ground));
      } else if (std::string_view(kAir).find(letter) == std::string_view::npos) {
        auto found = legend.find(letter);
        if (found == legend.end()) {
          found = usual_things().find(letter);
          if (found == usual_things().end())
            throw std::logic_error(std::string("no thing has the letter ") + letter);
        }
        found->second(x, y);
      }
    }
  }
  decorate(plan, ground);
}

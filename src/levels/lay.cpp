#include <algorithm>
#include <stdexcept>
#include <string>

#include "core/level/levelmanager.h"
#include "core/words/contents.h"
#include "core/words/rooms.h"
#include "editor/ground.h"
#include "editor/placeholders/resizable.h"
#include "level/land/groundparent.h"
#include "levels/own_levels.h"

namespace {

constexpr int kRows = kLevelHeight / kCell;
constexpr int kClear = 2;  // cells beside a decoration
constexpr char kAir = ' ', kFirstGround = '[', kLastGround = ']', kLiquid = '~';
constexpr std::string_view kNoThing = " []~";

// clang-format off
const Letters kUsual = {
    {'#', {kind<Ground>}},
    {'o', {kind<Coin_res>}},
    {'B', {kind<Block_res>}},
    {'$', {kind<Block_res>, {{"sprout", COIN}}}},
    {'?', {kind<Qblock_res>}},
    {'M', {kind<Qblock_res>, {{"sprout", BIG}}}},
    {'F', {kind<Qblock_res>, {{"sprout", FIRE}, {"progresivo", 1}}}},
    {'1', {kind<Block_hidden_res>, {{"sprout", ONEUP}}}},
    {'X', {kind<Rock_res>}},
    {'!', {kind<Checkpoint_res>}},
    {'^', {kind<Pinchos_res>}},
    {'g', {kind<Dulm_res>}},
    {'s', {kind<Snib_res>}},
    {'t', {kind<Quelo_res>}},
    {'r', {kind<Quelo_red_res>}},
    {'a', {kind<Semisolid_platform1>}},
    {'b', {kind<Semisolid_platform1>, {{"color", 1}}}},
    {'c', {kind<Semisolid_platform1>, {{"color", 2}}}},
    {'m', {kind<Mushroom_platform_res>}},
    {'n', {kind<Mushroom_platform_res>, {{"color", 1}}}},
    {'=', {kind<Puente_res>}},
    {'3', {kind<Coin30_res>}},
    {'5', {kind<Coin50_res>}},
};
// clang-format on

const Letter& meaning(char letter, const Letters& own) {
  for (const Letters* letters : {&own, &kUsual})
    if (const auto found = letters->find(letter); found != letters->end()) return found->second;
  throw std::logic_error(std::string("no thing has the letter ") + letter);
}

// The whole level in one piece.
class Drawing {
 public:
  explicit Drawing(const std::vector<Scene>& scenes) : rows_(kRows) {
    for (const Scene& scene : scenes) {
      std::size_t width = 0;
      for (std::string_view row : scene) width = std::max(width, row.size());
      const std::size_t above = rows_.size() - scene.size();
      for (std::size_t row = 0; row < rows_.size(); ++row) {
        std::string part(row < above ? "" : scene[row - above]);
        part.resize(width, kAir);
        rows_[row] += part;
      }
    }
  }
  int columns() const { return static_cast<int>(rows_.front().size()); }
  // Of the one cell that has this letter, which is air from then on.
  std::pair<double, double> take_place(char letter) {
    for (std::size_t row = 0; row < rows_.size(); ++row)
      if (const auto column = rows_[row].find(letter); column != std::string::npos) {
        rows_[row][column] = kAir;
        return {column * kCell, row * kCell};
      }
    throw std::logic_error(std::string("no cell has the letter ") + letter);
  }
  char& at(int column, int row) {
    return rows_[static_cast<std::size_t>(row)][static_cast<std::size_t>(column)];
  }
  // The upper edge of all that has this letter; the room's lowest row if nothing has.
  double top(char letter) const {
    const auto row = std::ranges::find_if(
        rows_, [letter](const std::string& line) { return line.find(letter) != line.npos; });
    return std::min<double>(static_cast<double>(row - rows_.begin()), kRows - 1) * kCell;
  }
  // As wide as the letter goes on from there, and as high as it is seen below that; leaves only
  // what else stands in that area.
  std::pair<int, int> take_area(int column, int row) {
    const char letter = at(column, row);
    int width = 1;
    while (column + width < columns() && at(column + width, row) == letter) ++width;
    int height = 0;
    for (bool seen = true; seen; height += seen) {
      seen = false;
      for (int across = 0; across < width && row + height < kRows; ++across)
        if (char& cell = at(column + across, row + height); cell == letter) {
          cell = kAir;
          seen = true;
        }
    }
    return {width, height};
  }

 private:
  std::vector<std::string> rows_;
};

// What is known of a thing, as if a level's file had it.
class Known final : public Record {
 public:
  explicit Known(const std::map<std::string_view, double>& values) : values_(values) {}

 private:
  void number(const char* key, double& value) override {
    if (const auto found = values_.find(key); found != values_.end()) value = found->second;
  }
  void picture(const char*, Sprite&) override {}
  const std::map<std::string_view, double>& values_;
};

// A decoration is up to two cells wide. It would hide what stands there, and beside a bridge, a pit
// or a foe it is taken for something to leap over. The other ends of doors and pipes come later.
bool is_bare(const Ground& cell, const std::vector<Box>& ends) {
  const double left = cell.x - kClear * kCell, right = cell.x + (2 + kClear) * kCell;
  const Box above{left + 1, cell.y - kCell + 1, right - 2, cell.y - 2};
  for (double x = left; x < right; x += kCell)
    if (touching<Ground>({x + 1, cell.y + 1, x + kCell - 2, cell.y + kCell - 2}) == nullptr)
      return false;
  return touching<Parent_resource>(above) == nullptr &&
         std::ranges::none_of(ends, [&](const Box& end) { return end.touches(above); });
}

}  // namespace

void lay(const OwnLevel& level) {
  Drawing drawing(level.scenes);
  static_cast<Session&>(global) = {};
  global.condiciones = false;
  global.apariencia = level.style;
  global.bg_level = level.theme;
  global.modo_noche = level.night;
  ::level()->leveltime = level.time;
  world.room_width = drawing.columns() * kCell;
  first<Ground2>()->set_place(0, drawing.top(kFirstGround));
  first<Ground3>()->set_place(world.room_width - Ground3::kColumns * kCell,
                              drawing.top(kLastGround));
  ::level()->water_level = ::level()->water_limit = drawing.top(kLiquid);

  Letters letters = level.letters;
  std::vector<Box> ends;
  for (auto& [letter, way] : letters) {
    if (way.leads_to == 0) continue;
    const auto [x, y] = drawing.take_place(way.leads_to);
    way.kept["t_x_pos"] = way.kept["door_x"] = x;
    way.kept["t_y_pos"] = way.kept["door_y"] = y;
    ends.push_back({x, y, x + 2 * kCell, y + 2 * kCell});
  }

  std::vector<Ground*> ground;
  for (int row = 0; row < kRows; ++row)
    for (int column = 0; column < drawing.columns(); ++column) {
      const char letter = drawing.at(column, row);
      if (kNoThing.find(letter) != kNoThing.npos) continue;
      auto [kind, kept, leads_to] = meaning(letter, letters);
      auto& placed = static_cast<Parent_resource&>(*world.make(kind, column * kCell, row * kCell));
      if (dynamic_cast<Resizable*>(&placed) != nullptr)
        std::tie(kept["width"], kept["height"]) = drawing.take_area(column, row);
      Known known(kept);
      placed.record(known);
      placed.loaded();
      if (placed.is<Ground>()) ground.push_back(static_cast<Ground*>(&placed));
    }
  for (Ground* cell : ground) cell->retile();
  for (Ground* cell : ground)
    if (is_bare(*cell, ends)) cell->grow();
}

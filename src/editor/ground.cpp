#include "editor/ground.h"

#include <algorithm>

#include "core/words/pickers.h"
#include "editor/decoracion.h"
#include "editor/editormanager.h"
#include "editor/placeable.h"
#include "engine/world/chance.h"
#include "level/land/ground.h"
#include "level/land/groundparent.h"

namespace {

constexpr int kGrowsAfter = 5;
constexpr double kGroundDepth = 5;
constexpr int kFrames = static_cast<int>(kGroundShapes.size());

const Placeable<Ground, Ground> ground{{.dress =
                                            [](Parent_resource& cell) {
                                              cell.sprite = tiles_ground();
                                              cell.depth = kGroundDepth;
                                            },
                                        .order = LAND,
                                        .painted = true}};

Ground* ground_in(int column, int row) {
  const double x = column * kCell + kCell / 2, y = row * kCell + kCell / 2;
  std::vector<Instance*> found;
  world.touching_all(kind<Ground>, {x, y, x, y}, nullptr, found, true);
  return found.empty() ? nullptr : static_cast<Ground*>(found.front());
}

bool is_ground(int column, int row) { return ground_in(column, row) != nullptr; }

int decoration_in(int column, int row) {
  const double x = column * kCell + kCell / 2, y = row * kCell + kCell / 2;
  const auto* decoration = touching<Decoracion_parent>({x, y, x, y});
  return decoration != nullptr ? decoration->number() : 0;
}

// In a level's first or last ground, if it is made of the same.
bool is_end(int column, int row) {
  const Groundparent* const ends[] = {first<Ground2>(), first<Ground3>()};
  const bool covered = std::ranges::any_of(
      ends, [=](const Groundparent* end) { return end != nullptr && end->covers(column, row); });
  return covered && tiles_ground_start() == tiles_ground();
}

const KindId kDecorations[] = {kind<Decoracion_1>, kind<Decoracion_2>, kind<Decoracion_3>,
                               kind<Decoracion_4>};

int cell_of(double place) { return static_cast<int>(place / kCell); }

void retile_around(double x, double y) {
  for (int row = cell_of(y) - 1; row <= cell_of(y) + 1; ++row)
    for (int column = cell_of(x) - 1; column <= cell_of(x) + 1; ++column)
      if (Ground* cell = ground_in(column, row)) cell->retile();
}

void clear_decoration(double x, double y) {
  if (auto* decoration = touching<Decoracion_parent>({x, y, x + kCell - 1, y + kCell - 1}))
    remove(*decoration);
}

}  // namespace

void Ground::placed() {
  retile_around(x, y);
  arm_decoration();
}

void Ground::retile() { frame = auto_tile(cell_of(x), cell_of(y), is_ground); }

void Ground::arm_decoration() {
  clear_decoration(x, y);
  alarm[2] = kGrowsAfter;
}

void Ground::alarm2() {
  if (grow()) snd<"snd_decoracion">.restart();
}

bool Ground::grow() {
  const int number = grow_decoration(cell_of(x), cell_of(y), is_ground, decoration_in, chance);
  if (number == 0) return false;
  world.make(kDecorations[number - 1], decoration_x(number, x), y - kCell);
  return true;
}

void Ground::removed() {
  clear_decoration(x, y - kCell);
  retile_around(x, y);
}

void Ground::record(Record& file) { file("index", frame, 0, kFrames - 1); }

// Beside the level's first and last ground it has no edge. The rules and the level's file know
// nothing of that.
int Ground::shown() const {
  const int column = cell_of(x), row = cell_of(y);
  if (!is_end(column - 1, row) && !is_end(column + 1, row)) return static_cast<int>(frame);
  return auto_tile(column, row,
                   [](int at, int level) { return is_ground(at, level) || is_end(at, level); });
}

void Ground::build_for_play() {
  build_ground(x, y, tiles_ground(), static_cast<int>(frame)).frame = shown();
}

void Ground::draw(Canvas& canvas) {
  if (is_editing()) canvas.sprite(sprite, shown(), x, y, {.colour = night_light(sprite)});
}

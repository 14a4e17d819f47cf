#include <benchmark/benchmark.h>

#include "core/levelmanager.h"
#include "core/pickers.h"
#include "engine/screen.h"
#include "level/sketch.h"
#include "tests/stage.h"

namespace {

// The largest level, filled with ground, while the camera runs through it.
void largest_level(benchmark::State& state) {
  constexpr int kWidth = 9216, kCell = 16, kRows = 27;
  Stage stage(KAVRA);
  world.room_width = kWidth;
  for (int x = 0; x < kWidth; x += kCell)
    for (int row = 0; row < kRows; ++row) stage.wall(x, row * kCell, 1, 1);
  Levelmanager& manager = *level();
  for (auto _ : state) {
    manager.x = manager.x < kWidth ? manager.x + 3 : 0;
    stage.run(1);
  }
}
BENCHMARK(largest_level)->Unit(benchmark::kMicrosecond);

// The same with real land full of holes, rules and picture.
void largest_land(benchmark::State& state) {
  constexpr std::size_t kColumns = 576, kRows = 27;
  Stage stage(KAVRA);
  std::vector<std::string> rows(kRows);
  for (std::size_t row = 0; row < kRows; ++row)
    for (std::size_t column = 0; column < kColumns; ++column)
      rows[row] += column % 5 == 0 && row % 4 < 2 ? ' ' : '#';
  lay_level({rows.begin(), rows.end()});
  Levelmanager& manager = *level();
  for (auto _ : state) {
    manager.x = manager.x < world.room_width ? manager.x + 3 : 0;
    stage.run(1);
    screen.draw();
  }
}
BENCHMARK(largest_land)->Unit(benchmark::kMicrosecond);

// The backdrops alone, each layer on its way.
void backdrop_of(benchmark::State& state) {
  const Theme theme = *Theme::named(Theme::kNames[static_cast<std::size_t>(state.range(0))]);
  Stage stage(KAVRA, theme);
  apply_theme();
  for (auto _ : state) {
    ++level()->x;
    stage.run(1);
    screen.draw();
  }
  state.SetLabel(std::string(theme.name()));
}
BENCHMARK(backdrop_of)->DenseRange(0, 11)->Unit(benchmark::kMicrosecond);

}  // namespace

// What the game aims at, on one core of a shared machine, for the largest legal level:
//
//   rules_of_a_frame            0.3 ms
//   rules_and_picture           4 ms
//   level_load                 50 ms
//   start_to_first_picture    300 ms
#include <benchmark/benchmark.h>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "enemies/walkers/pibbet.h"
#include "engine/outside/assets.h"
#include "engine/picture/screen.h"
#include "tests/asset_file.h"
#include "tests/sketch.h"
#include "tests/stage.h"

namespace {

constexpr std::size_t kColumns = 576, kRows = 27;  // every cell is used
constexpr int kAwake = 200;

// Floors, blocks and coins over each other, with walkers between them at the start.
std::vector<std::string> largest_level() {
  std::vector<std::string> rows(kRows, std::string(kColumns, '#'));
  for (std::size_t row = 0; row + 1 < kRows; row += 3)
    for (std::size_t column = 1; column + 1 < kColumns; ++column) {
      rows[row][column] = column % 7 == 0 ? '#' : column % 2 == 0 ? 'o' : ' ';
      rows[row + 1][column] = column % 7 == 0 ? '#' : ' ';
      if (column % 7 > 4) rows[row + 2][column] = column % 2 == 0 ? '?' : 'B';
    }
  return rows;
}

void lay() {
  static const std::vector<std::string> rows = largest_level();
  lay_level({rows.begin(), rows.end()});
}

struct LargestLevel : Stage {
  LargestLevel() : Stage(KAVRA) {
    remove_all<Solid>();
    apply_theme();
    lay();
    run(2);
    for (double y = 16; count<Pibbet>() < kAwake; y += 48)
      for (double x = 24; x < 360 && count<Pibbet>() < kAwake; x += 8)
        if (!touching<Solidtop>(Box{x - 8, y, x + 7, y + 15})) make<Pibbet>(x, y);
    run(2);
  }
};

void rules_of_a_frame(benchmark::State& state) {
  LargestLevel stage;
  for (auto _ : state) run_frame();
  state.counters["awake"] = count<Pibbet>();
}
BENCHMARK(rules_of_a_frame)->Unit(benchmark::kMillisecond);

void rules_and_picture(benchmark::State& state) {
  LargestLevel stage;
  for (auto _ : state) {
    run_frame();
    screen.draw();
  }
  state.counters["awake"] = count<Pibbet>();
}
BENCHMARK(rules_and_picture)->Unit(benchmark::kMillisecond);

void level_load(benchmark::State& state) {
  constexpr Room kLargest{"largest", kColumns * 16, kLevelHeight, [] {
                            make<Levelmanager>(192, 324);
                            lay();
                          }};
  Stage stage(KAVRA);
  for (auto _ : state) {
    world.enter(kLargest);
    world.frame();
  }
}
BENCHMARK(level_load)->Unit(benchmark::kMillisecond);

void start_to_first_picture(benchmark::State& state) {
  for (auto _ : state) {
    load_assets(kAssetFile);
    world.reset();
    world.enter(rm_logo);
    run_frame();
    screen.draw();
  }
  world.reset();
}
BENCHMARK(start_to_first_picture)->Unit(benchmark::kMillisecond)->Iterations(1);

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

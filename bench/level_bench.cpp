#include <benchmark/benchmark.h>

#include "core/levelmanager.h"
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

}  // namespace

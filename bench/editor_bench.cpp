// The editor with the longest level, full of ground and things.
#include <benchmark/benchmark.h>

#include <ctime>

#include "bench/full_level.h"
#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "editor/pelto_editor.h"
#include "engine/picture/screen.h"
#include "levelfiles/unsaved.h"

namespace {

enum View { NEAR, SCROLLING, FAR };

void edit(benchmark::State& state, View view) {
  FullLevel stage;
  if (view == FAR) {
    stage.tap(Keys::kSpace);
    stage.run(40);
  }
  if (view == SCROLLING) stage.hold(global.derecha);
  for (auto _ : state) {
    run_frame();
    screen.draw();
  }
}
BENCHMARK_CAPTURE(edit, near, NEAR)->Unit(benchmark::kMillisecond)->Iterations(300);
BENCHMARK_CAPTURE(edit, scrolling, SCROLLING)->Unit(benchmark::kMillisecond)->Iterations(300);
BENCHMARK_CAPTURE(edit, far, FAR)->Unit(benchmark::kMillisecond)->Iterations(300);

void edited_rules(benchmark::State& state) {
  FullLevel stage;
  for (auto _ : state) run_frame();
}
BENCHMARK(edited_rules)->Unit(benchmark::kMillisecond)->Iterations(300);

void tried_rules(benchmark::State& state) {
  FullLevel stage;
  first<Creator_jugar_editar>()->toggle();
  stage.run(60);
  for (auto _ : state) run_frame();
}
BENCHMARK(tried_rules)->Unit(benchmark::kMillisecond)->Iterations(300);

// Of this thread: whoever else is busy does not count.
double worked_ms() {
  timespec time{};
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

// What keeping unsaved work adds to a frame, though each copy differs from the last and is written.
// `most_ms`, the worst of them, is one millisecond.
void kept(benchmark::State& state) {
  FullLevel stage;
  double most = 0;
  for (auto _ : state) {
    state.PauseTiming();
    level()->leveltime = static_cast<int>(world.clock() / 100);
    run_frame();
    state.ResumeTiming();
    const double begin = worked_ms();
    keep_unsaved();
    most = std::max(most, worked_ms() - begin);
  }
  state.counters["most_ms"] = most;
}
BENCHMARK(kept)->Unit(benchmark::kMillisecond)->Iterations(1200);

// The worst frame of a change.
void change(benchmark::State& state, bool back) {
  FullLevel stage;
  auto& button = *first<Creator_jugar_editar>();
  for (auto _ : state) {
    state.PauseTiming();
    if (level()->editor == back) {
      button.toggle();
      stage.run(60);
    }
    state.ResumeTiming();
    button.toggle();
    run_frame();
  }
}
BENCHMARK_CAPTURE(change, to_playing, false)->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(change, to_editing, true)->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace

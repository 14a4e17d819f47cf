// The editor with the longest level, full of ground and things.
#include <benchmark/benchmark.h>

#include "bench/full_level.h"
#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "editor/pelto_editor.h"
#include "engine/picture/screen.h"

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

// The editor with the longest level, full of ground and things.
#include <benchmark/benchmark.h>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "editor/parent_resource.h"
#include "editor/pelto_editor.h"
#include "engine/picture/screen.h"
#include "level/land/groundparent.h"
#include "tests/stage.h"

namespace {

constexpr int kLongest = 9216;

// Every cell is taken: eighteen rows of ground, and things in the nine above.
struct FullLevel : Stage {
  FullLevel() {
    enter(rm_editor);
    world.room_width = kLongest;
    first<Ground3>()->set_place(kLongest - 160, 400);
    constexpr KindId kThings[] = {kind<Coin_res>, kind<Quelo_res>, kind<Qblock_res>,
                                  kind<Dulm_res>};
    for (int column = 0; column < kLongest / kCell; ++column)
      for (int row = 0; row < kLevelHeight / kCell; ++row) {
        const bool thing = row < 9;
        if (!thing && (column < 7 || column > kLongest / kCell - 11) && row > 20) continue;
        if (thing && (column + row) % 2) continue;
        Instance* placed = world.make(thing ? kThings[(column / 2 + row) % 4] : kind<Ground>,
                                      column * kCell, row * kCell);
        static_cast<Parent_resource*>(placed)->loaded();
        if (!thing) placed->frame = 43;
      }
    run(10);
  }
};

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

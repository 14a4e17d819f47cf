// Crowds as a player can build them: rules and picture of a frame, drawn as for the window.
//
//   clouds_of_fog/20            1 ms
//   fire_bars                   5 ms
//   trains_in_the_dark          6 ms
//   crowd_in_a_pit/400          1 ms, growing as their number; without the picture
//   file_to_first_frame        50 ms, for the fullest level
#include <benchmark/benchmark.h>

#include "bench/full_level.h"
#include "core/level/apply_theme.h"
#include "core/parents/enemyparent.h"
#include "core/program/persistent.h"
#include "editor/placeholders/resizable.h"
#include "engine/picture/screen.h"
#include "levelfiles/writer.h"

namespace {

constexpr int kLeft = 96, kTop = 192;  // px: where the crowd begins, in the view
constexpr int kAcross = 272;           // px: how wide it stands

void add(KindId kind, double x, double y, int size = 0) {
  auto& placed = *static_cast<Parent_resource*>(world.make(kind, to_grid(x), to_grid(y)));
  if (size > 0) static_cast<Resizable&>(placed).size_x = size;
  placed.build_for_play();
  remove(placed);
}

struct Crowd : Stage {
  explicit Crowd(Style style = KAVRA, Theme theme = "ground", bool night = false)
      : Stage(style, theme, night) {
    apply_theme();
    first<Persistent>()->apply_window_size();
    play();
  }
  void place_all(KindId kind, int number, int size = 0) {
    for (int i = 0; i < number; ++i)
      add(kind, kLeft + i * kCell % kAcross, kTop + i * kCell / kAcross % 10 * kCell, size);
  }
  void measure(benchmark::State& state) {
    for (auto _ : state) {
      run_frame();
      screen.draw();
    }
  }
};

void clouds_of_fog(benchmark::State& state) {
  Crowd crowd(static_cast<Style>(state.range(1)));
  // At the view's right edge: they blow towards the hero.
  for (int i = 0; i < state.range(0); ++i)
    add(kind<Soplon_res>, World::kViewWidth - kCell * (1 + i % 5), kTop + i / 5 * 2 * kCell);
  crowd.run(300);  // it has spread
  crowd.measure(state);
  state.counters["puffs"] = world.count(kind<Soplon_fog>);
}
BENCHMARK(clouds_of_fog)
    ->ArgsProduct({{4, 20}, {ORVO, TESK, PELK, KAVRA}})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(120);

void fire_bars(benchmark::State& state) {
  constexpr int kFull = 20;  // fireballs
  Crowd crowd;
  crowd.place_all(kind<Firebar_res>, 200, kFull);
  crowd.run(2);
  crowd.measure(state);
}
BENCHMARK(fire_bars)->Unit(benchmark::kMillisecond)->Iterations(120);

void trains_in_the_dark(benchmark::State& state) {
  Crowd crowd(KAVRA, "ghost", true);
  crowd.place_all(kind<Crawlum_res>, 600);
  crowd.run(2);
  crowd.measure(state);
  state.counters["awake"] = world.count(kind<Crawlum>);
}
BENCHMARK(trains_in_the_dark)->Unit(benchmark::kMillisecond)->Iterations(120);

void crowd_in_a_pit(benchmark::State& state, KindId kind) {
  Crowd crowd;
  for (int x : {kLeft - kCell, kLeft + 5 * kCell}) crowd.wall(x, Stage::kFloor - 160, 1, 10);
  for (int i = 0; i < state.range(0); ++i)
    world.make(kind, kLeft + 8 + i * 7 % (4 * kCell), Stage::kFloor - 16 - i % 9 * kCell);
  crowd.run(120);
  for (auto _ : state) run_frame();
  state.counters["awake"] = world.count(kind);
}
#define IN_A_PIT(Type)                                \
  BENCHMARK_CAPTURE(crowd_in_a_pit, Type, kind<Type>) \
      ->Arg(100)                                      \
      ->Arg(400)                                      \
      ->Unit(benchmark::kMillisecond)
IN_A_PIT(Shell);
IN_A_PIT(Spring);
IN_A_PIT(Spring_land);
IN_A_PIT(Torbellino);

void file_to_first_frame(benchmark::State& state) {
  FullLevel stage;
  global.levelbiblioteca = "full.trv";
  if (!write_level_file(global.levelbiblioteca, 0, 0)) state.SkipWithError("not written");
  for (auto _ : state) {
    world.enter(rm_biblioteca_play);
    run_frame();
    screen.draw();
    state.PauseTiming();
    stage.run(90);
    state.ResumeTiming();
  }
  state.counters["things"] = static_cast<double>(world.all(kind<Instance>, true).size());
}
BENCHMARK(file_to_first_frame)->Unit(benchmark::kMillisecond)->Iterations(10);

}  // namespace

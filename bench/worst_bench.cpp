// Where a frame is most likely to come too late:
//
//   walkers_in_a_pit/400         1 ms, growing as their number
//   coins_in_the_dark            2 ms
//   first_visit                 16 ms, the worst frame on the way into a theme
//   start_with_window          200 ms, from the program's start to its first picture
#include <SDL.h>
#include <benchmark/benchmark.h>
#include <stdlib.h>

#include <chrono>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "enemies/walkers/pibbet.h"
#include "engine/picture/screen.h"
#include "items/pickups/coin.h"
#include "levels/own_levels.h"
#include "tests/stage.h"

namespace {

using Clock = std::chrono::steady_clock;

double seconds_since(Clock::time_point start) {
  return std::chrono::duration<double>(Clock::now() - start).count();
}

void walkers_in_a_pit(benchmark::State& state) {
  constexpr int kLeft = 160, kCells = 5;
  Stage stage(KAVRA);
  for (int x : {kLeft - 16, kLeft + kCells * 16}) stage.wall(x, Stage::kFloor - 160, 1, 10);
  for (int i = 0; i < state.range(0); ++i)
    make<Pibbet>(kLeft + 8 + i * 7 % (kCells * 16 - 16), Stage::kFloor - 16 - i % 9 * 16);
  stage.run(120);
  for (auto _ : state) run_frame();
  state.counters["awake"] = count<Pibbet>();
}
BENCHMARK(walkers_in_a_pit)->Arg(100)->Arg(200)->Arg(400)->Unit(benchmark::kMillisecond);

void coins_in_the_dark(benchmark::State& state) {
  Stage stage(KAVRA, "ghost", true);
  apply_theme();
  for (int x = 0; x < kLevelWidth; x += 16)
    for (int y = 0; y < Stage::kFloor; y += 16) make<Coin>(x, y);
  stage.play();
  for (auto _ : state) {
    run_frame();
    screen.draw();
  }
  state.counters["awake"] = count<Coin>();
}
BENCHMARK(coins_in_the_dark)->Unit(benchmark::kMillisecond);

// Each iteration visits another level, as the game does it: the old picture darkens, the new room
// lightens.
void first_visit(benchmark::State& state) {
  constexpr int kFrames = 90;
  Stage stage(KAVRA);
  std::size_t level = 0;
  for (auto _ : state) {
    stage.choose(*own_levels()[level++ % own_levels().size()]);
    world.enter(rm_biblioteca_play);
    double worst = 0;
    for (int i = 0; i < kFrames; ++i) {
      Clock::time_point start = Clock::now();
      run_frame();
      screen.draw();
      worst = std::max(worst, seconds_since(start));
      SDL_Delay(4);  // what is left of a frame
    }
    state.SetIterationTime(worst);
  }
}
BENCHMARK(first_visit)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(8);

void start_with_window(benchmark::State& state) {
  constexpr Room kStart{"start", kScreenWidth, kScreenHeight, [] {
                          rm_logo.furnish();
                          SDL_Event quit{.type = SDL_QUIT};
                          SDL_PushEvent(&quit);
                        }};
  static double shown;
  static Clock::time_point start;
  static const SDL_EventFilter note = [](void*, SDL_Event* event) {
    if (event->type == SDL_WINDOWEVENT && event->window.event == SDL_WINDOWEVENT_SHOWN)
      shown = seconds_since(start);
    return 1;
  };
  char folder[] = "/tmp/bench-XXXXXX";
  setenv("XDG_DATA_HOME", mkdtemp(folder), 1);
  for (auto _ : state) {
    shown = 0;
    world.reset();
    start = Clock::now();
    SDL_AddEventWatch(note, nullptr);
    run({.title = "bench", .folder = "bench", .asset_file = "../assets.pak", .first_room = kStart});
    SDL_DelEventWatch(note, nullptr);
    if (shown == 0) state.SkipWithError("no window");
    state.SetIterationTime(shown);
  }
  std::filesystem::remove_all(folder);
  world.reset();
}
BENCHMARK(start_with_window)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(1);

}  // namespace

// What the hero's own rules cost in a frame: he runs over open ground and turns at its ends.
#include <benchmark/benchmark.h>

#include "core/words/global.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "engine/outside/assets.h"
#include "engine/outside/input.h"
#include "hero/handling.h"
#include "hero/hero.h"
#include "tests/asset_file.h"

namespace {

constexpr int kCells = 144, kFloor = 400;
constexpr Room kOpenGround{"open_ground", kCells * 16, kLevelHeight, [] {
                             static constexpr Picture kCell{
                                 .name = "cell", .width = 16, .height = 16, .box = {0, 0, 15, 15}};
                             for (int i = 0; i < kCells; ++i)
                               make<Solid>(i * 16, kFloor).sprite = Sprite(&kCell);
                           }};

void hero_frame(benchmark::State& state) {
  static const bool loaded = (load_assets(kAssetFile), true);
  static_cast<void>(loaded);
  world.reset();
  world.enter(kOpenGround);
  world.frame();
  if (state.range(0) == 0) {
    for (auto _ : state) world.frame();
    return;
  }
  Hero& hero = *make_hero(200, kFloor - Hero::kHeight);
  int way = global.derecha;
  keys.press(way);
  for (auto _ : state) {
    bool turns = way == global.derecha ? hero.x > world.room_width - 100 : hero.x < 100;
    if (turns) {
      keys.release(way);
      way = global.derecha + global.izquierda - way;
      keys.press(way);
    }
    world.frame();
  }
  input.reset();
  world.reset();
}
BENCHMARK(hero_frame)->ArgName("hero")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace

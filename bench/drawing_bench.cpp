// The parts of a drawn frame, at the game image's full size.
#include <benchmark/benchmark.h>

#include "engine/picture/shockwave.h"
#include "engine/world/world.h"
#include "tests/asset_file.h"
#include "tests/engine/drawn.h"

namespace {

constexpr int kThings = 900;

struct Scene {
  Canvas canvas{World::kViewWidth, World::kViewHeight, 2};
  Sprite layer, clouds, thing, soft;

  Scene() {
    constexpr int kWidth = World::kViewWidth, kHeight = World::kViewHeight;
    PictureHead whole{kWidth, kHeight, 0, 0, 1, 1, 0, 0, 0, kWidth - 1, kHeight - 1};
    PictureHead cell{16, 16, 8, 0, 1, 1, 0, 0, 0, 15, 15};
    std::string round, faint;
    for (int y = 0; y < 16; ++y)
      for (int x = 0; x < 16; ++x) {
        int distance = (2 * x - 15) * (2 * x - 15) + (2 * y - 15) * (2 * y - 15);
        round += distance < 230 ? 'R' : '.';
        faint += distance < 190 ? 'R' : distance < 230 ? 'h' : '.';
      }
    load({drawn("spr_bench_layer", whole, std::string(kWidth * kHeight, 'G')),
          drawn("spr_bench_clouds", whole, std::string(kWidth * kHeight, 'h')),
          drawn("spr_bench_thing", cell, round), drawn("spr_bench_soft", cell, faint)});
    layer = sprite_named("spr_bench_layer");
    clouds = sprite_named("spr_bench_clouds");
    thing = sprite_named("spr_bench_thing");
    soft = sprite_named("spr_bench_soft");
    canvas.clear(kWhite);
  }

  template <class Draw>
  void each_place(Draw draw) {
    for (int i = 0; i < kThings; ++i) draw(i * 37 % World::kViewWidth, i * 17 % World::kViewHeight);
  }
};

Scene& scene() {
  static Scene one;
  return one;
}

void full_layer(benchmark::State& state, Sprite Scene::*layer) {
  Scene& on = scene();
  for (auto _ : state) on.canvas.tiled(on.*layer, 0, 33.5, 0, true, false);
}
BENCHMARK_CAPTURE(full_layer, opaque, &Scene::layer)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(full_layer, see_through, &Scene::clouds)->Unit(benchmark::kMicrosecond);

void sprites(benchmark::State& state, Sprite Scene::*thing, Look look) {
  Scene& on = scene();
  for (auto _ : state)
    on.each_place([&](int x, int y) { on.canvas.sprite(on.*thing, 0, x, y, look); });
}
BENCHMARK_CAPTURE(sprites, hard_edged, &Scene::thing, {})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(sprites, soft_edged, &Scene::soft, {})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(sprites, mirrored, &Scene::thing, {.xscale = -1})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(sprites, tinted, &Scene::thing, {.colour = kYellow, .alpha = 0.5})
    ->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(sprites, turned, &Scene::thing, {.angle = 30})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(sprites, turned_soft, &Scene::soft, {.angle = 30})->Unit(benchmark::kMicrosecond);

void silhouettes(benchmark::State& state) {
  Scene& on = scene();
  for (auto _ : state)
    on.each_place([&](int x, int y) {
      on.canvas.silhouette(on.thing, 0, x, y, {.colour = kYellow, .alpha = 0.5});
    });
}
BENCHMARK(silhouettes)->Unit(benchmark::kMicrosecond);

void darkness_with_lights(benchmark::State& state) {
  Scene& on = scene();
  Canvas dark(World::kViewWidth, World::kViewHeight, 2);
  for (auto _ : state) {
    dark.blend = Blend::normal;
    dark.clear(kBlack);
    dark.blend = Blend::cut;
    for (int i = 0; i < 30; ++i) dark.circle(i * 12, i * 7, 30, kWhite, 0.8);
    on.canvas.image(dark, 0, 0, 0.5);
  }
}
BENCHMARK(darkness_with_lights)->Unit(benchmark::kMicrosecond);

void finished_image(benchmark::State& state, bool shockwave) {
  Scene& on = scene();
  Canvas finished(2 * World::kViewWidth, 2 * World::kViewHeight);
  finished.blend = Blend::opaque;
  for (auto _ : state) {
    if (shockwave)
      draw_shockwave(on.canvas, finished, 300, 200, 0.5);
    else
      finished.image(on.canvas, 0, 0);
  }
}
BENCHMARK_CAPTURE(finished_image, plain, false)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(finished_image, shockwave, true)->Unit(benchmark::kMicrosecond);

void open_assets(benchmark::State& state) {
  for (auto _ : state) load_assets(kAssetFile);
}
BENCHMARK(open_assets)->Unit(benchmark::kMicrosecond)->Iterations(3);

}  // namespace

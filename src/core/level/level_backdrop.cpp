#include <array>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/global.h"
#include "core/words/styles.h"

namespace {

// Each layer keeps up with that share of the camera's way; clouds drift besides.
struct Depths {
  Theme theme;
  bool night;
  std::array<double, kLayers> share;
  std::size_t layers;
  std::array<int, 4> drift{};
  double landmarks = 0;  // their share
};
constexpr Depths kKavra[] = {
    {"ground", false, {1, 0.9, 0.8, 0.7, 0.6, 0.5, 0.4}, 7, {0, 1}},
    {"forest", false, {1, 0.9, 0.8, 0.7, 0.6, 0.5, 0.4}, 7},
    {"snow", false, {0.9, 0.8, 0.7, 0.6, 0.5, 0.4}, 6, {0, 1}},
    {"snow", true, {0.7, 0.6, 0.5, 0.4, 0.3}, 5},
    {"desert", false, {1, 0.9, 0.8, 0.7, 0.6}, 5},
    {"beach", false, {1, 0.9, 0.8, 0.7, 0.6, 0.5}, 6, {0, 1, 2, 3}},
    {"sky", false, {1, 0.9, 0.8, 0.7, 0.6, 0.5, 0.4}, 7, {}, 0.9},
    {"airship", false, {1, 0.9, 0.8, 0.7, 0.6, 0.5, 0.4}, 7, {}, 0.9},
};
constexpr Depths kOtherKavra = {"ground", true, {0.8, 0.7, 0.6}, 3};
constexpr Depths kPelk = {"ground", false, {0.6, 0.5, 0.4}, 3, {}, 0.5};
constexpr double kDrift = 0.1;

// None: the layers stand still in the room.
const Depths* depths_now() {
  if (global.apariencia == KAVRA)
    for (const Depths& depths : kKavra)
      if (depths.theme == global.bg_level && depths.night == global.modo_noche) return &depths;
  if (global.bg_level == "sky" || global.bg_level == "airship") return nullptr;
  return by_style<const Depths*>(nullptr, nullptr, &kPelk, &kOtherKavra);
}

}  // namespace

void Levelmanager::parallax() {
  const Depths* depths = depths_now();
  if (depths == nullptr) return;
  if (depths->drift != std::array<int, 4>{}) spd = editor ? 0 : spd + kDrift;
  // While a Kavra sky is played only its farthest layer is moved, and the islands before that.
  const bool open_sky = global.bg_level == "sky" || global.bg_level == "airship";
  const std::size_t layers = open_sky && !editor ? 1 : depths->layers;
  for (std::size_t i = 0; i < layers; ++i) {
    const int drift = i < depths->drift.size() ? depths->drift[i] : 0;
    world.backgrounds[i].x = world.view().left * depths->share[i] - drift * spd;
  }
  world.backgrounds[kLandmarkLayer].x = world.view().left * depths->landmarks;
}

#include "core/level/apply_theme.h"

#include <tuple>

#include "core/level/bganimator.h"
#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/words/global.h"
#include "core/words/pickers.h"
#include "core/words/sound_pickers.h"
#include "engine/picture/screen.h"

namespace {
constexpr int kLoneLayer = 3;  // the sun of the day's ground stands there once

constexpr double kSkyDepth = 3e9, kBehindClouds = 2e9;  // the layers lie at 1e9

constexpr double kSurface = 4;  // px above the room's lower edge

// A level has a liquid exactly where its theme wants one.
void keep_liquid() {
  if (!swimming_water() && !deadly_liquid())
    remove_all<Lava_water>();
  else if (!exists<Lava_water>())
    make_kind<Lava_water>(world.view().left, world.room_height - kSurface);
}

}  // namespace

void apply_theme() {
  std::span<const Sprite> layered = layered_backdrop();
  for (std::size_t i = 0; i < kLayers; ++i) {
    Background& layer = world.backgrounds[i];
    layer.image = i < layered.size() ? layered[i] : Sprite();
    layer.visible = i == 0 || i < layered.size();
    layer.across = true;
  }
  if (layered.empty()) world.backgrounds[0].image = backdrop(global.bg_level);
  world.backgrounds[kLandmarkLayer].image = landmarks();
  world.backgrounds[kLandmarkLayer].x = 0;
  world.backgrounds[0].depth = kSkyDepth;
  world.backgrounds[kLandmarkLayer].depth =
      global.apariencia == KAVRA ? kBehindClouds : Background().depth;
  if (layered.size() == kLayers && global.bg_level == "ground")
    world.backgrounds[kLoneLayer].across = false;
  if (Levelmanager* manager = level())
    manager->levelmusic = manager->levelmusic_original = level_music(global.bg_level);
  create_bg_anim();
  keep_liquid();
}

void expect_theme(Style style, Theme theme, bool night) {
  auto chosen = std::tie(global.apariencia, global.bg_level, global.modo_noche);
  const std::tuple<Style, Theme, bool> present = chosen;
  chosen = std::tuple(style, theme, night);
  const std::span<const Sprite> layered = layered_backdrop();
  for (Sprite image : layered) screen.expect(image);
  if (layered.empty()) screen.expect(backdrop(theme));
  for (Sprite image : animated_backdrop()) screen.expect(image);
  screen.expect(landmarks());
  chosen = present;
}

void create_bg_anim() {
  remove_all<Bganimator>();
  std::span<const Sprite> images = animated_backdrop();
  if (!images.empty()) make<Bganimator>(0, 0).anibg = images;
}

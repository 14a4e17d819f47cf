#include "engine/outside/assets.h"

#include <deque>

#include "engine/outside/pak.h"
#include "engine/picture/cels.h"
#include "engine/sound/sound.h"

void load_assets(const std::filesystem::path& path) {
  // Stays open to the very end: a sound may still be streaming.
  static auto& open = *new std::deque<Pak>;
  const Pak& pak = open.emplace_back(path);
  load_pictures(pak.records());
  load_sounds(pak.records());
}

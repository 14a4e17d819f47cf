#include "engine/assets.h"

#include <deque>

#include "engine/cels.h"
#include "engine/pak.h"
#include "engine/sound.h"

void load_assets(const std::filesystem::path& path) {
  // Stays open to the very end: a sound may still be streaming.
  static auto& open = *new std::deque<Pak>;
  const Pak& pak = open.emplace_back(path);
  load_pictures(pak.records());
  load_sounds(pak.records());
}

#pragma once
#include <cstdint>
#include <functional>
#include <string>
#include <vector>

#include "engine/outside/pak.h"

// One asset to bake. `recipe` is a hash of all that decides the result: while it stays the same,
// the earlier result is taken from the cache.
struct Job {
  AssetKind kind;
  std::string name;
  std::uint64_t recipe;
  std::function<Baked()> make;
};

std::vector<Job> picture_jobs();  // art/
std::vector<Job> sound_jobs();    // sound/

#pragma once
#include "engine/outside/pak.h"
#include "sound/clip.h"

namespace sound {

// The clip as the asset file holds it.
Baked encode(const Clip& clip, double quality);
Clip decode(Bytes body);

}  // namespace sound

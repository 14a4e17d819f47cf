#pragma once
#include "art/figure.h"
#include "engine/world/box.h"

namespace art {

// Long loose stitches: what they hold is only tacked into the world, by a switch. They stay where
// it is gone. Both ways of sewing corners tell two kinds apart.
enum class Corners { FREE, SEWN };
Figure basting(const Material& thread, const Material& shade, const Box& around, Corners corners);

}  // namespace art

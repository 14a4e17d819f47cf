#pragma once
#include "art/picture.h"

namespace art {

// One picture for several styles, drawn by the hand of one. In Kavra one sees a finer twin of it
// (`engine/picture/finer.h`), so that it does not look coarse there.
Entries shared(const std::string& name, const Frame& frame, const Drawing& drawing,
               Style hand = PELK);

}  // namespace art

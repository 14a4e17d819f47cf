#pragma once
#include "art/level/land/grounds.h"

namespace art {

// What Kavra's platforms hang down: light that falls on something pale, by the place.
void curtain_of_light(Figure& f, const Lot& lot, Place place, std::uint32_t colour);

}  // namespace art

#pragma once
#include "art/level/land/grounds.h"

namespace art {

// What one knows a theme by: it sits on top of its goal and on its card. In 26 x 26 px, its middle
// at 13, 11. A castle has none.
Figure emblem(Place place);

}  // namespace art

#include "hazards/espina.h"

#include "core/words/global.h"
#include "engine/world/reals.h"

namespace {
constexpr double kOutside = 32;  // px
}  // namespace

void Espina::create() {
  sprite = spr<"spr_espina">;
  frame = global.apariencia;
  frame_speed = 0;
  fade_late();
}

// Those that fly up may come back into the view when the camera follows them.
bool Espina::is_lost() const {
  const Box view = world.view();
  return less(x, view.left - kOutside) || more(x, view.right + kOutside) ||
         more(y, view.bottom + kOutside);
}

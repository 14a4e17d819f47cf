#include "ui/busy.h"

#include <cmath>

#include "engine/world/world.h"

void draw_busy(Canvas& canvas, double x, double y) {
  constexpr double kTurn = -8;  // degrees a frame
  canvas.sprite(spr<"spr_load_image">, 0, x, y,
                {.angle = std::fmod(kTurn * static_cast<double>(world.clock()), 360)});
}

#include "level/transit/pipe_shape.h"

#include <algorithm>

#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "engine/world/world.h"

namespace {

// From the mouth to the closed end.
struct Way {
  int dx, dy;
};
constexpr Way kInwards[PipeShape::kSides] = {{0, 1}, {-1, 0}, {0, -1}, {1, 0}};

}  // namespace

void PipeShape::keep_in_bounds() {
  x = std::clamp(x, 0.0, world.room_width - kCell);
  y = std::clamp(y, 0.0, world.room_height - kCell);
  size = std::clamp(size, 0, kLongest);
  direct_t = std::clamp(direct_t, 0, kSides - 1);
  color = std::clamp(color, 0, kColours - 1);
}

PipeShape::Place PipeShape::head() const {
  const double far = kCell * (1 + size);
  return {direct_t == Mouth::RIGHT ? far : kCell, direct_t == Mouth::DOWN ? far : kCell};
}

Mouth PipeShape::mouth() const {
  const Place middle = head();
  return {x + middle.x, y + middle.y - (direct_t == Mouth::DOWN ? 0 : kCell), direct_t};
}

void PipeShape::draw(const Put& put, double angle) const {
  const PipeLook look = pipe_look();
  const Place middle = head();
  const Way& inwards = kInwards[direct_t];
  const Look turned{.xscale = mirrored(), .angle = angle, .colour = night_light(look.mouth)};
  for (int i = size; i > 0; --i)
    put(look.part, color, middle.x + kCell * i * inwards.dx, middle.y + kCell * i * inwards.dy,
        turned);
  put(look.mouth, color, middle.x, middle.y, turned);
}

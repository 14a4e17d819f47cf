#pragma once
#include <cmath>

#include "art/colour.h"
#include "art/render.h"

// The two ways in which figures become pictures: in pixels for Orvo, Tesk and Pelk, in light for
// Kavra. Only the renderer needs them.
namespace art {

Image paint_in_pixels(const Figure& figure, Style style, int width, int height, Role role);
Image paint_in_light(const Figure& figure, int width, int height, Role role);

// --- What both use ----------------------------------------------------------------------------

inline std::uint32_t pixel(const Rgb& colour, double alpha) {
  return static_cast<std::uint32_t>(std::lround(alpha * 255)) << 24 | joined(colour, alpha);
}

inline bool is_built(Role role) { return manner(role).work == Manner::built; }
inline bool is_acting(Role role) { return manner(role).work == Manner::acting; }

// An outline as a role wants it: from ink over the style's own, which is black at 0 and the
// material's darkest tone at 1, to its second tone.
Rgb line_of(const Material& material, double style, Role role);

}  // namespace art

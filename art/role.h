#pragma once
#include <cstdint>
#include <string_view>

#include "art/figure.h"

// What a thing is for decides how strongly it is drawn: who acts stands out from what is only
// there. A drawing doesn't see to that; the renderers do.
namespace art {

enum class Role : std::uint8_t {
  plain,  // signs, letters, effects: as they are drawn
  hero,
  enemy,
  danger,
  item,
  block,   // what one bumps into
  ground,  // what one stands on, and enters
  decoration,
  backdrop,
};
inline constexpr int kRoles = 9;

// That of all pictures in a file, by its folder.
Role role_in(std::string_view file);

struct Manner {
  double outline;   // 0 the darkest, 1 as the style has it, 2 in the thing's own colour; who
                    // acts has that of the style's hand
  double colour;    // how much of its colours' strength is left
  double contrast;  // and of the way from its darkest tone to its brightest
  double heat;      // and of its reds and oranges, which warn
  double dye;       // how far it goes along with the colours of the style's hand, see hand.h
  // What that hand does to it. Land and blocks are built of its sheets with their shadows, its
  // cuts, its seams or its light; who acts is made anew in each, see cast.h.
  enum Work : std::uint8_t { none, acting, built } work;
};
const Manner& manner(Role role);
// A material as things of that role have it.
Material worn(const Material& material, Role role);

}  // namespace art

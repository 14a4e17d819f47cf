#include "art/role.h"

#include <algorithm>
#include <array>

#include "art/colour.h"

namespace art {

namespace {

struct Room {
  std::string_view folder;
  Role role;
};
// The first that fits counts.
constexpr Room kRooms[] = {
    {"hero/", Role::hero},
    {"mounts/", Role::hero},
    {"enemies/", Role::enemy},
    {"bosses/", Role::enemy},
    {"hazards/", Role::danger},
    {"core/remains/wings", Role::enemy},
    {"core/remains/paracaidas", Role::enemy},
    {"items/effects/", Role::plain},
    {"items/blocks/", Role::block},
    {"items/", Role::item},
    {"level/land/decorations", Role::decoration},
    {"level/", Role::ground},
    {"backdrops/", Role::backdrop},
};

// clang-format off
constexpr std::array<Manner, kRoles> kManners = {{
    // outline colour contrast heat dye  work
    {1,        1,     1,       1,   0,   Manner::none},     // plain
    {0,        1.1,   1,       1,   0,   Manner::acting},   // hero
    {0,        1.1,   1,       1,   0,   Manner::acting},   // enemy
    {0,        1.1,   1.1,     1,   0,   Manner::acting},   // danger
    {0,        1.1,   1,       1,   0,   Manner::acting},   // item
    {0.5,      1.1,   1,       1,   0,   Manner::built},    // block
    {1,        1,     1,       1,   0.3, Manner::built},    // ground
    {2,        0.9,   0.9,     0.6, 0.6, Manner::none},     // decoration
    {1,        1,     1,       1,   0,   Manner::none},     // backdrop: its air makes it pale
}};
// clang-format on

// 0 for green, blue and grey, 1 for pure red; gold and skin lie low.
double heat(const Rgb& c) { return std::clamp((c[0] - std::max(c[1], c[2])) / 160, 0.0, 1.0); }

}  // namespace

Role role_in(std::string_view file) {
  constexpr std::string_view kWorkshop = "art/";
  const std::size_t at = file.rfind(kWorkshop);
  if (at == std::string_view::npos) return Role::plain;
  file.remove_prefix(at + kWorkshop.size());
  for (const Room& room : kRooms)
    if (file.starts_with(room.folder)) return room.role;
  return Role::plain;
}

const Manner& manner(Role role) { return kManners[static_cast<std::size_t>(role)]; }

Material worn(const Material& material, Role role) {
  const Manner& manner = art::manner(role);
  const double middle = grey(split(material.tones[2]));
  Material result = material;
  for (std::uint32_t& tone : result.tones) {
    Rgb colour = split(tone);
    const double light = grey(colour),
                 strength = manner.colour * (1 - (1 - manner.heat) * heat(colour));
    for (double& part : colour)
      part = middle + (light - middle) * manner.contrast + (part - light) * strength;
    tone = joined(colour);
  }
  return result;
}

}  // namespace art

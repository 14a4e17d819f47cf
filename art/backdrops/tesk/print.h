#pragma once
#include "art/backdrops/flat.h"

// Tesk's far countries are prints like old maps: one looks from high up on land that climbs to the
// upper edge, large suns have rays, and a line of ink goes around everything.
namespace art {

inline constexpr std::uint32_t kLine = 0xbabfc0;  // ink, far away
inline constexpr Material kCream = flat(0xf4ead0, kLine), kLightCream = flat(0xfaf4e0, kLine),
                          kSage = flat(0xd0dcc0, kLine), kPaleSage = flat(0xe0e6cc, kLine),
                          kOchre = flat(0xecd6a8, kLine), kPaleOchre = flat(0xf4e4c0, kLine),
                          kClay = flat(0xe8ccb8, kLine), kSlate = flat(0xbccad0, kLine),
                          kPaleSlate = flat(0xd6dedc, kLine), kInked = flat(kLine);

// Whatever has rays stands twice in a backdrop. They end in points before they would meet half way.
inline constexpr double kBetweenSuns = kWideBackdrop / 2.0;
inline constexpr Point kPrintedMoon = {276, 272};  // the left one
Figure radiant(std::uint32_t air, std::uint32_t ray, std::uint32_t line, Point middle);
Figure sunny(std::uint32_t air, Point middle, double radius);
// A field of the map: its upper edge is cut out of the block, and so are lines along it.
Figure terrace(const Material& material, const Line& top, int lines = 2);
// A cloud with a curl in each of its heaps.
Figure curled_cloud(const Material& material, double width);

// By night the lines are cut into the ink: what was dark is bright. `hue` is that of the ink.
Figure print_night(Figure land, std::uint32_t hue = 0x1c3c5c);

}  // namespace art

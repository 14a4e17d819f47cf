#pragma once
#include "art/backdrops/flat.h"

// Orvo's far countries are a paper theatre at noon: flat sheets that stand one behind the other,
// and whatever flies hangs on a thread.
namespace art {

inline constexpr Material kPaper = flat(0xffffff), kString = flat(0xe8f0f8);
inline constexpr Point kPaperMoon = {290, 270};  // the large one

// Hangs the figure, which is drawn around 0, 0, from the top.
Figure hung(const Figure& thing, double x, double y);
// Cut into a cloud with a straight foot.
Figure paper_cloud(const Material& material, double width);
// Sheets of paper one on the other.
Figure discs(std::initializer_list<std::uint32_t> colours, Point middle, double radius);
// Folded in the middle: light falls on the left half.
Figure folded(std::uint32_t light, std::uint32_t shade, Point top, double left, double right,
              double foot);

}  // namespace art

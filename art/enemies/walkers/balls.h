#pragma once
#include "art/figure.h"

// The small balls that roll, in a cell: some hold one over their heads.
namespace art {

inline constexpr Material kUrchin{{0x1c2030, 0x3c4460, 0x687090, 0xa0acc8, 0xe8f0fc}};
inline constexpr Material kMoonUrchin{{0x1c1844, 0x383478, 0x6058b0, 0x988ee0, 0xe0dcff}};

Figure urchin(const Material& iron);
Figure snow(double middle, double radius);

}  // namespace art

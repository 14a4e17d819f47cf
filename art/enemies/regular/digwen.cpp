#include "art/enemies/parts.h"
#include "art/picture.h"

// A shrew whose nose is an awl. It runs after him ever faster: long and low, its nose ahead, its
// tail streaming behind, its legs always far apart, and lint flies from under them.
namespace art {
namespace {

// Bright, since it comes by night, too.
constexpr Material kLilac{{0x64409c, 0x9468d0, 0xc49cf8, 0xe0c8ff, 0xf8f0ff}};

Figure runner(double way) {
  const double wave = foot(way).reach, up = 0.5 * rise(way);
  Figure f;
  for (double side : {-1.0, 1.0}) {  // a gallop
    const Foot step = foot(way + (side < 0 ? 0.5 : 0));
    const double hip = 7.4 + 2.4 * side, toe = 7.4 + 5 * side + 1.2 * step.reach,
                 y = 13.9 - 1.2 * step.lift;
    f.limb(kSand, hip, 11 - up, toe, y, 1.1, 0.9);
  }
  f.circle(kCloud, 1.9, 13, 1.1).tone(1).circle(kCloud, 1.6, 10.9 + 0.5 * wave, 0.7).tone(1);
  f.limb(kSand, 3, 9.6 - up, 1.2, 7.6 - up + 0.5 * wave, 0.7, 0.5);
  f.limb(kLilac, 3.6, 10.2 - up, 9.6, 10 - up, 1.7, 2);
  f.limb(kSteel, 12.4, 10.8 - up, 14.7, 11.4 - up, 1, 0.2);
  f.ellipse(kLilac, 10.6, 9.8 - up, 2.7, 2.2);
  f.limb(kSand, 9.4, 8 - up, 5.4, 4.8 - up, 0.9, 0.8).tone(0.75);  // a thin ear, blown back
  return f.add(slit(9, std::round(8 - up)));
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(runner)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return runner(0).flip(8); })};

}  // namespace
}  // namespace art

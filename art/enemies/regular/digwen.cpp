#include "art/enemies/parts.h"
#include "art/picture.h"

// A shrew whose nose is an awl. It runs with its head down, and ears and tail fly behind.
namespace art {
namespace {

// Bright, since it comes by night, too.
constexpr Material kLilac{{0x64409c, 0x9468d0, 0xc49cf8, 0xe0c8ff, 0xf8f0ff}};

Figure runner(double way) {
  const double up = 0.9 * rise(way), wave = foot(way).reach;
  Figure f;
  for (double late : {0.5, 0.0}) {  // long strides
    const Foot step = foot(way + late);
    const double toe = 6.2 + step.reach * 3.4, y = 13.8 - step.lift * 1.8;
    f.limb(kSand, 6.2, 11 - up, toe, y, 1.1).limb(kSand, toe, y, toe + 1.2, y, 1).soft();
  }
  f.curve(kSand, {4, 9.4 - up}, {2.4, 9 - up}, {1.4, 7.4 - up + 0.8 * wave}, 0.7);
  f.limb(kSteel, 9.6, 9.6 - up, 14.4, 10.8 - up, 2.1, 0.2);
  f.limb(kGold, 9.8, 7.6 - up, 9.2, 11.8 - up, 0.9);
  f.limb(kLilac, 5.4, 9.4 - up, 8, 9.2 - up, 3.5, 3);
  f.limb(kLilac, 6, 6.4 - up, 2.8, 4.8 - up - 0.5 * wave, 1.5, 0.8);
  f.limb(kRoseCloth, 5.4, 6.2 - up, 3.6, 5.2 - up - 0.4 * wave, 0.5).bare();
  return f.add(slit(6, std::round(7 - up)));
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(runner)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return runner(0).flip(8); })};

}  // namespace
}  // namespace art

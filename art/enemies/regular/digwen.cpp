#include "art/enemies/parts.h"
#include "art/picture.h"

// A shrew whose nose is an awl. It runs after him with its head up. Its ears are as round as its
// back.
namespace art {
namespace {

// Bright, since it comes by night, too.
constexpr Material kLilac{{0x64409c, 0x9468d0, 0xc49cf8, 0xe0c8ff, 0xf8f0ff}};

Figure runner(double way) {
  const double up = 0.9 * rise(way), wave = foot(way).reach;
  Figure f;
  for (double late : {0.5, 0.0}) {  // long strides
    const Foot step = foot(way + late);
    const double toe = 6.6 + step.reach * 4.4, y = 13.8 - step.lift * 1.8;
    f.limb(kSand, 6.2, 11 - up, toe, y, 1.1).limb(kSand, toe, y, toe + 1.2, y, 1).soft();
  }
  f.curve(kSand, {4, 9.4 - up}, {2.4, 9 - up}, {1.4, 7.4 - up + 0.8 * wave}, 0.7);
  f.limb(kSteel, 11, 7.6 - up, 14.6, 7.6 - up, 1.4, 0.2);
  f.limb(kLilac, 5, 9 - up, 9, 7.2 - up, 2.6, 3.4);
  f.circle(kLilac, 5.6, 5 - up - 0.3 * wave, 2.7);
  f.circle(kRoseCloth, 5.4, 5 - up - 0.3 * wave, 1.3).bare();
  return f.add(slit(8, std::round(6 - up)));
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(runner)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return runner(0).flip(8); })};

}  // namespace
}  // namespace art

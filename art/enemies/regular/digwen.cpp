#include "art/enemies/parts.h"
#include "art/picture.h"

// A shrew whose nose is an awl. It runs after him ever faster: it leans forward, and ear and tail
// stream behind.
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
  f.limb(kSand, 4, 8.6 - up, 1.4, 7.4 - up + 0.6 * wave, 0.7);
  f.limb(kLilac, 4.4, 10 - up, 8, 9 - up, 2, 2.6);
  f.limb(kSteel, 12, 8.4 - up, 14.6, 9.2 - up, 1.4, 0.2);
  f.ellipse(kLilac, 6, 4.6 - up - 0.3 * wave, 3.4, 1.7, -24);
  f.ellipse(kRoseCloth, 5.6, 4.5 - up - 0.3 * wave, 2, 0.7, -24).bare();
  f.circle(kLilac, 10, 7.4 - up, 3.5);
  return f.add(slit(9, std::round(6 - up)));
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("digwen", striding(16, 16, {2, 4, 13, 15}), in_stride(runner)),
    one_sheet("spr_digwen_deads", kCorpse, [](Style, int) { return runner(0).flip(8); })};

}  // namespace
}  // namespace art

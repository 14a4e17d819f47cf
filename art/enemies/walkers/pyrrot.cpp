#include "art/enemies/parts.h"
#include "art/picture.h"

// A powder keg on legs. Its fuse smoulders once somebody has lit it.
namespace art {
namespace {

constexpr Material kKeg{{0x241a3c, 0x44306a, 0x6e4e9c, 0xa480cc, 0xe4d0fc}};
constexpr Material kDarkKeg{{0x122444, 0x20487c, 0x3878b0, 0x70b4dc, 0xd0f0fc}};
constexpr Material kHotKeg{{0x581414, 0x982418, 0xdc4c28, 0xfc9440, 0xffe49c}};

Figure keg(const Material& wood, double way, bool lit) {
  const double up = 0.8 * rise(way), sway = foot(way).reach * 0.6;
  Figure f = feet(kSand, way, 8, 5.4);
  f.curve(kBone, {7, 5 - up}, {6.6, 2 - up}, {3.6 + sway, 2.8 - up}, 0.8);
  if (lit) f.circle(kCoin, 3.4 + sway, 3 - up, 1.9).dot(kWhite, 4, 3, 2, 1, 2);
  f.polygon(wood,
            {{4, 4.8 - up},
             {12, 4.8 - up},
             {13, 8.8 - up},
             {12, 12.6 - up},
             {4, 12.6 - up},
             {3, 8.8 - up}},
            0.4);
  for (double y : {5.4, 12.0}) f.limb(kCoin, 3.8, y - up, 12.2, y - up, 0.7).soft();
  const double top = std::round(7.4 - up);
  return f.add(glare(7, top)).add(glare(10, top));
}

Drawing walk(const Material& wood, bool lit = false) {
  return [&wood, lit](Style style, int frame) { return keg(wood, stride(style, frame), lit); };
}

constexpr Frame kWalker = striding(16, 16, {3, 3, 12, 15});

const Pictures pictures = {
    in_all_styles("pyrrot", kWalker, walk(kKeg)),
    in_styles({ORVO, TESK}, "pyrrot_night", kWalker, walk(kDarkKeg)),
    in_all_styles("pyrrot_ready", kWalker, walk(kHotKeg, true)),
    mixed_sheet(
        "spr_pyrrot_res", {.width = 16, .height = 16, .frames = 6},
        {ORVO, ORVO, TESK, TESK, PELK, KAVRA},
        [](Style, int look) { return keg(look == 1 || look == 3 ? kDarkKeg : kKeg, 0, false); }),
    placeholder("spr_pyrrot_ready_res", kWalker, walk(kHotKeg, true)),
};

}  // namespace
}  // namespace art

#include "art/picture.h"

// Ground covered in spikes: a riveted plate with a point on each side.
namespace art {
namespace {

constexpr int kFrames = 8;

// clang-format off
constexpr Material kSteel    {{0x2a2c44, 0x4c5474, 0x8490b0, 0xc0cce0, 0xffffff}};
constexpr Material kMoonlit  {{0x182450, 0x2c4688, 0x5078c0, 0x90b4e8, 0xe4f4ff}};
constexpr Material kRusty    {{0x3a1a20, 0x6e3430, 0xa86048, 0xdca074, 0xffe4c0}};
constexpr Material kFrosted  {{0x5878b0, 0x84a8d8, 0xb8d8f4, 0xe4f4fe, 0xffffff}};
constexpr Material kIcicle   {{0x27508e, 0x3d7fc0, 0x6db2e6, 0xa6dcf8, 0xeafcff}};
constexpr Material kCoral    {{0x5c1c4a, 0x94346a, 0xd45c84, 0xf49cac, 0xffe4e0}};
// clang-format on

// One point on each side. Light runs over all of them at once, and they rest.
Figure spikes(const Material& metal, int frame) {
  Figure f;
  for (int side = 0; side < 4; ++side) {
    Figure one;
    one.polygon(metal, {{4.5, 7}, {7.7, 0.9}, {8.3, 0.9}, {11.5, 7}}, 0.1);
    if (frame == 1 || frame == 2) one.dot(kWhite, 4, 7, frame == 1 ? 2 : 4, 2, 2);
    f.add(one.turn(-90 * side, 8, 8));
  }
  f.box(metal, 5, 5, 6, 6, 1).bulge(1.4).soft();
  return f.dot(metal, 0, 7, 7, 2, 2).dot(metal, 4, 7, 7);
}

Entries look(Style style, const char* name, const Material& metal) {
  return in_style(style, name, {.width = 16, .height = 16, .frames = kFrames},
                  [&metal](Style, int frame) { return spikes(metal, frame); });
}

const Pictures pictures = {look(ORVO, "spr_ORVO_pinchos", kSteel),
                           look(ORVO, "spr_ORVO_pinchos_night", kMoonlit),
                           look(ORVO, "spr_ORVO_pinchos_dark", kRusty),
                           look(ORVO, "spr_ORVO_pinchos_snow", kFrosted),
                           look(ORVO, "spr_ORVO_pinchos_ice", kIcicle),
                           look(TESK, "spr_TESK_pinchos", kSteel),
                           look(TESK, "spr_TESK_pinchos_night", kMoonlit),
                           look(TESK, "spr_TESK_pinchos_dark", kRusty),
                           look(TESK, "spr_TESK_pinchos_ice", kIcicle),
                           look(TESK, "spr_TESK_pinchos_swin", kCoral),
                           look(PELK, "spr_pinchos", kSteel),
                           look(PELK, "spr_pinchos_swin", kCoral),
                           look(KAVRA, "spr_KAVRA_pinchos", kSteel),
                           look(KAVRA, "spr_KAVRA_pinchos_night", kMoonlit)};

}  // namespace
}  // namespace art

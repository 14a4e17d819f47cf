#include "art/picture.h"

// Ground covered in spikes: a riveted plate with points on all sides. A gleam runs around them.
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

Figure spike(const Material& metal, bool gleams) {
  Figure f;
  f.polygon(metal, {{5.6, 6}, {8, 0.6}, {10.4, 6}});
  if (gleams) f.dot(kWhite, 4, 7, 2, 1, 3);
  return f;
}

Figure spikes(const Material& metal, int frame) {
  Figure f;
  for (int side = 0; side < 4; ++side)
    for (int i : {0, 1}) {
      Figure one = spike(metal, frame == side * 2 + i);
      f.add(one.move(i ? 2.6 : -2.6, 0).turn(-90 * side, 8, 8));
    }
  f.box(metal, 4.6, 4.6, 6.8, 6.8, 1).bulge(1.5);
  f.dot(metal, 0, 7, 7, 2, 2).dot(metal, 4, 7, 7);
  return f;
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

#include "art/picture.h"

// A rail of spikes that point up and down; in a row it goes on. Steel in every theme: what shines
// like gold or copper one may take, only good things are stars, and blue ones hang from ice.
namespace art {
namespace {

constexpr int kFrames = 8;

constexpr Material kMoonlit{{0x18224c, 0x4464a4, 0x88b0e4, 0xcce4fc, 0xffffff}};
constexpr Material kPlate{{0x14162a, 0x2a2e4c, 0x444a70, 0x646e98, 0x98a4cc}};

// Light runs over all of them at once, and they rest.
Figure spikes(const Material& metal, int frame) {
  Figure up;
  for (double x : {4.5, 11.5}) {
    up.polygon(metal, {{x - 3.3, 7.4}, {x, 0.8}, {x + 3.3, 7.4}}, 0.1);
    if (frame == 1 || frame == 2) up.dot(kWhite, 4, x - 1.5 + frame, 4, 1, 2);
  }
  Figure f = up;
  f.add(up.flip(8)).block(kPlate, 1, 7, 14, 2);
  return f;
}

Entries look(Style style, const char* name, const Material& metal) {
  return in_style(style, name, {.width = 16, .height = 16, .frames = kFrames},
                  [&metal](Style, int frame) { return spikes(metal, frame); });
}

const Pictures pictures = {look(ORVO, "spr_ORVO_pinchos", kSteel),
                           look(ORVO, "spr_ORVO_pinchos_night", kMoonlit),
                           look(ORVO, "spr_ORVO_pinchos_dark", kSteel),
                           look(ORVO, "spr_ORVO_pinchos_snow", kSteel),
                           look(ORVO, "spr_ORVO_pinchos_ice", kSteel),
                           look(TESK, "spr_TESK_pinchos", kSteel),
                           look(TESK, "spr_TESK_pinchos_night", kMoonlit),
                           look(TESK, "spr_TESK_pinchos_dark", kSteel),
                           look(TESK, "spr_TESK_pinchos_ice", kSteel),
                           look(TESK, "spr_TESK_pinchos_swin", kSteel),
                           look(PELK, "spr_pinchos", kSteel),
                           look(PELK, "spr_pinchos_swin", kSteel),
                           look(KAVRA, "spr_KAVRA_pinchos", kSteel),
                           look(KAVRA, "spr_KAVRA_pinchos_night", kMoonlit)};

}  // namespace
}  // namespace art

#include "art/enemies/walkers/brush.h"
#include "art/enemies/walkers/thimble.h"
#include "art/mounts/worn/worn.h"

// Empty shells as the wanderers wear them: over the hood, above the eyes. As they turn, a thimble's
// dimples and the light on a brush go round.
namespace art {
namespace {

constexpr double kBrim = 8.6, kMiddle = 8;
constexpr int kTurn = 4;  // frames of a turn

Figure helmet(Style style, bool spiny, bool dark, int turn) {
  if (!spiny)
    return thimble(style, dark ? kDarkBeetle : kBeetle, kMiddle, kBrim + 0.6, 6, 7.6,
                   turn / double(kTurn));
  Figure f;
  f.limb(kTealCloth, 3, kBrim + 1.4, 13, kBrim + 1.4, 0.8);  // a strap: it is for wearing
  f.add(scrubbing_brush(style, kMiddle, kBrim - 3.4, 0.8));
  return f.dot(kBrush, 4, 4 + 2 * turn, 7, 2, 1);
}

constexpr Frame large(int frames) {
  return {.width = 40,
          .height = 40,
          .xorigin = 20,
          .yorigin = 26,
          .frames = frames,
          .box = {2, 3, 37, 24}};
}

// By day and in the dark.
Drawing by_light(bool spiny, double size = 1) {
  return [=](Style style, int dark) {
    return helmet(style, spiny, dark > 0, 0).scale(size, 1, kMiddle, kBrim);
  };
}
Drawing turning(bool spiny, bool dark = false) {
  return [=](Style style, int frame) { return helmet(style, spiny, dark, frame); };
}
Drawing looking_up(bool spiny) {
  return [=](Style style, int) { return helmet(style, spiny, false, 0).turn(16, kMiddle, kBrim); };
}
// The giant's has more dimples, and two brushes.
Drawing giant(bool spiny) {
  return [=](Style style, int dark) {
    if (!spiny) return thimble(style, dark ? kDarkBeetle : kBeetle, 20, 22.8, 13.8, 17.4, 0);
    Figure f;
    f.limb(kTealCloth, 9, 23, 31, 23, 1.4);
    for (double x : {13.6, 26.4}) f.add(scrubbing_brush(style, x, 13, 1.1).scale(1.1, 1.9, x, 13));
    return f;
  };
}

Entries kinds(const std::string& kind, bool spiny) {
  const int lights = spiny ? 1 : 2;
  const std::string name = "helmet" + kind;
  Entries all = in_styles({ORVO, TESK}, name + "_small", worn(lights), by_light(spiny));
  all += in_styles({ORVO, TESK}, name + "_big", worn(lights), by_light(spiny, 1.08));
  all += in_style(ORVO, "spr_ORVO_" + name + "_mega", large(lights), giant(spiny));
  all += in_style(TESK, "spr_TESK_" + name + "_small_climb", worn(lights), by_light(spiny));
  all += in_style(TESK, "spr_TESK_" + name + "_round", worn(kTurn), turning(spiny));
  all += in_style(PELK, "spr_" + name, worn(kTurn), turning(spiny));
  return all += in_style(PELK, "spr_" + name + "_drovi", worn(1), by_light(spiny));
}

const Pictures pictures = {
    kinds("", false),
    kinds("_spiny", true),
    in_style(TESK, "spr_TESK_helmet_round_night", worn(kTurn), turning(false, true)),
    in_style(PELK, "spr_PELK_helmet_up", worn(1), looking_up(false)),
    in_style(PELK, "spr_helmet_spiny_up", worn(1), looking_up(true)),
    // The balloon flies head first, to the right.
    in_style(
        PELK, "spr_helmet_pballoon", worn(2),
        [](Style style, int spiny) { return helmet(style, spiny > 0, false, 0).turn(-90, 8, 8); }),
};

}  // namespace
}  // namespace art

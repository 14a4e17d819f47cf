#include <algorithm>

#include "art/hero/wanderer.h"

// The hero's collision boxes by size and posture: nothing to see. All stand on the ground, 32 px
// below the origin, and are even about his middle line.
namespace art {
namespace {

Entries mask(const char* name, int width, int height) {
  int frame = std::max(height, kHeroHeight);  // the giant reaches above the others' frame
  double side = (kHeroWidth - width) / 2.0;
  return in_style(
      PELK, name,
      {.width = kHeroWidth,
       .height = frame,
       .xorigin = kHeroWidth / 2,
       .yorigin = frame - kHeroHeight,
       .box = {side, static_cast<double>(frame - height), side + width - 1, frame - 1.0}},
      [](Style, int) { return Figure(); });
}

// What the costume's sword reaches to the left; to the right its own picture says it.
constexpr Frame kSlashLeft = {
    .width = kHeroWidth, .height = kHeroHeight, .xorigin = kHeroWidth / 2, .box = {1, 14, 20, 31}};

// And his shield, as a wall before him.
Entries shield(const char* name, double left) {
  return in_style(ORVO, name,
                  {.width = kHeroWidth,
                   .height = kHeroHeight,
                   .xorigin = kHeroWidth / 2,
                   .box = {left, 14, left + 2, 30}},
                  [](Style, int) { return Figure(); });
}

const Pictures pictures = {
    shield("spr_ORVO_kest_shield_left", kHeroMiddle - 10),
    shield("spr_ORVO_kest_shield_right", kHeroMiddle + 7),
    mask("spr_smallmask", 10, 14),
    mask("spr_smallduckmask", 10, 10),
    mask("spr_bigmask", 10, 26),
    mask("spr_megamask", 22, 44),
    mask("spr_mega_mask_duck", 22, 28),
    in_style(ORVO, "spr_ORVO_kest_atack_mask", kSlashLeft, [](Style, int) { return Figure(); })};

}  // namespace
}  // namespace art

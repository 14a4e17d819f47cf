#include "art/core/remains/wings.h"

#include "art/picture.h"

// The wings of items and coins: a pair, one on each side of the cell that the thing fills.
namespace art {
namespace {

constexpr int kBeat = 4, kSmoothBeat = 8;

int beat(Style style) { return style == KAVRA ? kSmoothBeat : kBeat; }

Figure pair(Figure left, double middle) {
  Figure right = left;
  return left.add(right.mirror(middle));
}
Figure small(Style style, int frame) {
  return pair(wing(11.5, 16, 9.5, wing_beat(frame, beat(style))), 16);
}
Figure big(Style style, int frame) {
  return pair(wing(18, 33, 15.4, wing_beat(frame, beat(style))), 32);
}

constexpr Frame kBig{
    .width = 64, .height = 40, .xorigin = 32, .yorigin = 28, .frames = kBeat, .box = kNoBox};
constexpr Frame kSmoothBig{
    .width = 64, .height = 40, .xorigin = 32, .yorigin = 28, .frames = kSmoothBeat, .box = kNoBox};

const Pictures pictures = {
    in_style(
        PELK, "spr_wings_items",
        {.width = 32, .height = 24, .xorigin = 8, .yorigin = 8, .frames = kBeat, .box = kNoBox},
        small),
    in_style(KAVRA, "spr_KAVRA_wings_items",
             {.width = 32,
              .height = 24,
              .xorigin = 8,
              .yorigin = 8,
              .frames = kSmoothBeat,
              .box = kNoBox},
             small),
    in_style(ORVO, "spr_wings_items_big", kBig, big),
    in_style(TESK, "spr_TESK_wings_items_big", kBig, big),
    in_style(PELK, "spr_wings_egg_red", kBig, big),
    in_style(KAVRA, "spr_KAVRA_wings_items_big", kSmoothBig, big),
    placeholder("spr_wings_items_big_editor",
                {.width = 64, .height = 40, .xorigin = 32, .yorigin = 28, .box = kNoBox}, big, 0),
};

}  // namespace
}  // namespace art

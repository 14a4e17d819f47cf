#include "art/picture.h"

// One of three links of a tailor's folding rule, laid under a hero who starts in the air.
namespace art {
namespace {

Figure link(Style, int) {
  Figure f;
  f.block(kGold, 1, 1, 14, 5).tone(0.7);
  f.dot(kGold, 4, 1, 1, 14);
  for (int x : {4, 8, 12}) f.dot(kDark, 0, x, 3, 1, 3);
  for (int x : {6, 10}) f.dot(kDark, 0, x, 4, 1, 2);
  for (int x : {1, 14}) f.dot(kDark, 1, x, 3, 1, 2);  // half a rivet
  return f;
}

const Pictures pictures = {one_sheet("spr_platform_help", {.width = 16, .height = 8}, link)};

}  // namespace
}  // namespace art

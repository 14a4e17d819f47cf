#include "art/picture.h"
#include "art/ui/cloth.h"

// The short message's strip of linen and its two marks.
namespace art {
namespace {

// Stretched to the text's width, so its sides stay plain.
Figure strip(Style, int) {
  Figure f;
  return f.box(kLinen, 1, 1, 126, 26, 2).bulge(2);
}

Figure mark(Style, int failed) {
  Figure f;
  f.circle(failed ? kRedShell : kLeaf, 9, 9, 7.6);
  if (failed)
    f.limb(kWhite, 6, 6, 12, 12, 1.3).limb(kWhite, 12, 6, 6, 12, 1.3).soft();
  else
    f.path(kWhite, {{5.2, 9.4}, {8, 12.2}, {13, 6.4}}, 1.3);
  return f;
}

const Pictures pictures = {
    in_style(KAVRA, "spr_toast", {.width = 128, .height = 28}, strip),
    in_style(KAVRA, "spr_toast_icons", {.width = 18, .height = 18, .frames = 2}, mark),
};

}  // namespace
}  // namespace art

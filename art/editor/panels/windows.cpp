#include "art/picture.h"
#include "art/ui/cloth.h"

// The little windows over things of the level, for so many buttons. They hang from the lower right:
// the place from which they grow lies beside them, on the thing.
namespace art {
namespace {

constexpr int kColumn = 25, kRow = 24, kBorder = 6;
constexpr int kBeside = 12, kAbove = 9;  // px from that place to the window's edges

Entries window(const std::string& name, int columns, int rows = 1) {
  const int width = kColumn * columns + 2 * kBorder - 1, height = kRow * rows + 2 * kBorder;
  return in_style(
      KAVRA, "spr_windows_" + name,
      {.width = width, .height = height, .xorigin = width + kBeside, .yorigin = height + kAbove},
      [=](Style, int) { return felt(1, 1, width - 2, height - 2, 5); });
}

// Points down at the thing.
Figure tip(Style, int) {
  Figure f;
  return f.polygon(kFelt, {{2, -4}, {12, -4}, {7, 10}}, 1).bulge(1.6).runs_on();
}

Figure button(Style, int chosen) { return patch(1, 1, 22, 22, chosen ? kGlow : kLinen); }

const Pictures pictures = {
    window("1", 1),
    window("2", 2),
    window("3", 3),
    window("4", 4),
    window("5", 5),
    window("4x2", 4, 2),
    in_style(KAVRA, "spr_window_tip", {.width = 14, .height = 13, .xorigin = 7, .yorigin = 2}, tip),
    in_style(KAVRA, "spr_window_button", {.width = 24, .height = 24, .frames = 2}, button),
};

}  // namespace
}  // namespace art

/*
 * Paints the signs of a changed pointer: a glow along the view's borders, a veil tile and four
 * worded labels. The glow and the label read their frame number, as the breath and as the word;
 * the veil has one state.
 */
#include <cmath>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"
#include "editor/icon_names.h"

// What tells that the pointer does something else than usual.
namespace art {
namespace {

constexpr int kWidth = 384, kHeight = 216;

// clang-format off
constexpr Material kRubber {{0x7a2348, 0xb83c68, 0xf0719a, 0xffa6bd, 0xffdce4}};
// clang-format on

// A rose glow from the view's borders that breathes.
Figure eraser_frame(Style, int frame) {
  const double breath = 0.34 + 0.08 * (frame % 2);
  return Figure().fill(kRubber, kWidth, kHeight).tone(0.6).opacity([breath](double x, double y) {
    // Runs from 0 at the border to 1 at 70 px inside. The middle reaches 108 / 70, about 1.54, and
    // without the clamp the square below would light it up again.
    const double near = std::min({x, kWidth - x, y, kHeight - y}) / 70;
    return breath * std::pow(std::max(0.0, 1 - near), 2);
  });
}

Figure veil(Style, int) { return Figure().fill(kFelt, 16, 16).tone(0.3).opacity(0.35); }

Figure label(Style, int which) {
  using enum icon::ModeLabel;
  const auto& [name, ink] = which == SOUNDS_LABEL  ? std::pair("SONIDOS", kVioletCloth)
                            : which == WATER_LABEL ? std::pair("AGUA", kPipe)
                            : which == LAVA_LABEL  ? std::pair("LAVA", kGlow)
                                                   : std::pair("BORRAR", kRubber);
  // The text starts 5 px inside the plaque and leaves 5 px after it, so a word wider than 59 px
  // would outgrow the 70 px picture.
  const int width = small_text_width(name);
  Figure f;
  f.box(ink, 1, 1, width + 10, 13, 3).bulge(1.4);
  return f.add(small_text(name, 6, 2, kWhite));
}

const Pictures pictures = {
    in_style(PELK, "spr_bg_goma_de_borrar", {.width = kWidth, .height = kHeight, .frames = 2},
             eraser_frame),
    in_style(KAVRA, "spr_sounds_veil", {.width = 16, .height = 16}, veil),
    in_style(KAVRA, "spr_minitabs", {.width = 70, .height = 16, .frames = 4}, label),
};

}  // namespace
}  // namespace art

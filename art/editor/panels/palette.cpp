/*
 * Builds the palette from separate pictures: the plate with its coloured rings, one picture for
 * each wedge, the veil, the header and the arrow. ring and header read the category from the frame
 * number and share kInks, so their colours agree. The plate and the wedges have the same size and
 * the same origin in the middle, so drawn at one point they fit together. wedges() makes the
 * wedges for rings of seven, eight and ten places.
 */
#include <cmath>
#include <numbers>
#include <string>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/cloth.h"

// The palette: a ring of cloth wedges around a plate, on a veil over the level.
namespace art {
namespace {

constexpr int kRing = 168, kMiddle = kRing / 2;
constexpr double kInner = 31, kOuter = 70, kGap = 1.3;  // px; between two wedges
constexpr const Material* kInks[] = {&kLeaf, &kCoin, &kRedShell, &kPipe};

// The wedges later cover the felt between the inner plate, of radius 25, and the coloured ring at
// 78.
Figure ring(Style, int category) {
  Figure f;
  f.circle(kFelt, kMiddle, kMiddle, 81).bulge(2);
  f.ring(*kInks[category], kMiddle, kMiddle, 78, 78, 2.2).bare().tone(0.55);
  f.circle(kLinen, kMiddle, kMiddle, 25).bulge(2);
  return f.ring(*kInks[category], kMiddle, kMiddle, 22, 22, 1.4).bare().tone(0.6);
}

// From above clockwise.
Drawing wedge(int places, int place) {
  return [places, place](Style, int hovered) {
    // Half a place back, so that place 0 is centred straight above: with eight places it spans
    // -22.5 to 22.5 degrees.
    const double whole = 2 * std::numbers::pi / places, from = (place - 0.5) * whole;
    // Ten wedges move 4 px outwards, to 35 and 74, which makes each a little wider and no thicker.
    const double outer = places == 10 ? kOuter + 4 : kOuter,
                 inner = places == 10 ? kInner + 4 : kInner;
    std::vector<Point> corners;
    auto corner = [&corners](double radius, double angle) {
      corners.push_back({kMiddle + radius * std::sin(angle), kMiddle - radius * std::cos(angle)});
    };
    constexpr int kSteps = 8;
    // Out along the outer arc, then back along the inner one, so that the outline doesn't cross
    // itself. Dividing the gap by the radius makes it an angle: 1.3 px is 0.019 at radius 70 but
    // 0.042 at 31, and the wedge loses the same length at both arcs.
    for (int i = 0; i <= kSteps; ++i)
      corner(outer, from + kGap / outer + (whole - 2 * kGap / outer) * i / kSteps);
    for (int i = kSteps; i >= 0; --i)
      corner(inner, from + kGap / inner + (whole - 2 * kGap / inner) * i / kSteps);
    Figure f;
    f.polygon(kLinen, corners, 1).bulge(1.6);
    if (hovered) f.polygon(kWhite, corners, 1).bare().tone(1).opacity(0.35);
    return f;
  };
}

Entries wedges() {
  Entries all;
  for (int places : {7, 8, 10})
    for (int place = 0; place < places; ++place) {
      // The ring of eight carries no number: its first wedge is spr_circle_mask_1, that of seven
      // spr_circle_mask7_1. Places count from 0, names from 1.
      const std::string ending = places == 8 ? "" : std::to_string(places);
      all += in_style(KAVRA, "spr_circle_mask" + ending + "_" + std::to_string(place + 1),
                      {.width = kRing,
                       .height = kRing,
                       .xorigin = kMiddle,
                       .yorigin = kMiddle,
                       .frames = 2,
                       .exact = true},
                      wedge(places, place));
    }
  return all;
}

// Stretched over the whole view.
Figure veil(Style, int strong) {
  return Figure().fill(kDark, 16, 16).tone(0.25).opacity(strong ? 0.72 : 0.55);
}

Figure header(Style, int category) {
  constexpr const char* kNames[] = {"TERRENO", "OBJETOS", "ENEMIGOS", "ARTILUGIOS"};
  const double width = big_text_width(kNames[category], 11, 2.6);
  // Starts outside the picture, so that only the right and lower edges show; the right one lies 13
  // px after the word.
  Figure f = felt(-8, -8, width + 30, 36, 6);
  f.limb(*kInks[category], 11, 21.6, 8 + width, 21.6, 1).bare().tone(0.6);
  return f.add(big_text(kNames[category], 9, 6.4, 11, 2.6, kLinen)).runs_on();
}

Figure arrow(Style, int next) {
  Figure f = patch(1, 1, 27, 33, kGlow);
  f.path(kWhite, {{17.4, 10.6}, {10.6, 17.5}, {17.4, 24.4}}, 2).bulge(1);
  // Mirrored about the patch's own middle, so only the arrow changes sides.
  return next ? f.mirror(14.5) : f;
}

const Pictures pictures = {
    in_style(KAVRA, "spr_panel_circle",
             {.width = kRing, .height = kRing, .xorigin = kMiddle, .yorigin = kMiddle, .frames = 4},
             ring),
    wedges(),
    in_style(KAVRA, "spr_expand_bg", {.width = 16, .height = 16, .frames = 2}, veil),
    in_style(KAVRA, "spr_expand_header", {.width = 150, .height = 32, .frames = 4}, header),
    in_style(KAVRA, "spr_next_before", {.width = 29, .height = 36, .frames = 2}, arrow),
};

}  // namespace
}  // namespace art

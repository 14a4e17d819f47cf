#include "art/picture.h"
#include "art/ui/level_card.h"

// The two faces of the button in the corner, play and edit, and the sheet that turns behind them.
namespace art {
namespace {

constexpr Frame kButton{.width = 40, .height = 28, .xorigin = 0, .yorigin = 0};

Figure plate(const Material& material) {
  Figure f;
  return f.box(material, 2, 3, 36, 22, 4).bulge(2.4);
}

Figure play(Style, int) {
  return plate(kGold).polygon(kWhite, {{15, 7.6}, {27, 14}, {15, 20.4}}, 1).bulge(1.5);
}

// A block being set onto another.
Figure create(Style, int) {
  return plate(kTealCloth)
      .add(small_block(TESK, 12, 14.5, 8))
      .add(small_block(KAVRA, 20.5, 14.5, 8))
      .add(small_block(ORVO, 16.5, 5.5, 8));
}

Figure part(Style, int) { return plate(kBone).scale(1.02, 1.02, 20, 14); }

const Pictures pictures = {
    in_style(KAVRA, "spr_creator_play", kButton, play),
    in_style(KAVRA, "spr_creator_create", kButton, create),
    in_style(KAVRA, "spr_creator_part", kButton, part),
};

}  // namespace
}  // namespace art

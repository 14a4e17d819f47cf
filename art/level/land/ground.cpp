#include "art/level/land/grounds.h"

// The land of all themes: a strip of frames for each, see level/land/ground_shapes.h.
namespace art {
namespace {

struct Nights {
  std::vector<Style> styles;  // that have a picture of it by night
  double dusk = 0;            // how rosy it stays then: blue clouds would be a pool
};
const Nights kNights[] = {
    {{TESK, KAVRA}},              // ground
    {},                           // underground
    {{TESK}},                     // castle
    {{TESK, PELK, KAVRA}},        // underwater
    {},                           // ghost
    {{ORVO, TESK, KAVRA}},        // airship
    {{KAVRA}, 0.55},              // sky
    {{KAVRA}},                    // forest
    {{ORVO, TESK, PELK, KAVRA}},  // snow
    {{TESK, KAVRA}},              // desert
    {{TESK, KAVRA}},              // fall
    {{TESK, KAVRA}},              // beach
};
static_assert(std::size(kNights) == kPlaces);

Figure cell(Style style, Place place, int frame, bool night) {
  const Lot lot(frame);
  const int find = frame == kVariedGround[0] ? 1 : frame == kVariedGround[1] ? 2 : 0;
  Figure land, top;
  landscaper(style).land(land, lot, place, find);
  landscaper(style).top(top, lot, place);
  if (night) {
    constexpr std::uint32_t kDusk = 0x9484b0;
    land.repaint([=](const Material& m) {  // only what is painted grows dark
      return mixed(style == KAVRA ? at_night(m) : moonlit(m), kDusk, kNights[place].dusk);
    });
    top.repaint(moonlit);
  }
  return land.add(top).runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 50};

Entries strips() {
  Entries all;
  for (int i = 0; i < kPlaces; ++i) {
    const std::string name = std::string("tiles_") + name_of(i);
    auto draw = [i](bool night) {
      return [i, night](Style style, int frame) {
        return cell(style, static_cast<Place>(i), frame, night);
      };
    };
    all += in_all_styles(name, kStrip, draw(false));
    all += in_styles(kNights[i].styles, name + "_night", kStrip, draw(true));
  }
  return all;
}

const Pictures pictures = {
    strips(),
    in_style(PELK, "spr_ground", {.width = kCell, .height = kCell},  // until its strip is chosen
             [](Style style, int) { return cell(style, GROUND, 44, false); }),
    in_style(PELK, "spr_cell_mask", {.width = kCell, .height = kCell},
             [](Style, int) { return Figure(); }),
};

}  // namespace
}  // namespace art

#include "art/level/land/grounds.h"

// Platforms that one can jump through, in three colours. Frames as level/land/sizable.cpp puts them
// together: three of the top, twice three of the body, three of the bottom; left, middle and right.
namespace art {
namespace {

struct Platform {
  std::uint32_t colours[3];
  std::vector<Style> nights;  // the styles that have a picture of it by night
};
const Platform kPlatforms[] = {
    {{0xd4e8b8, 0xa8d0e8, 0xf0d8b0}, {KAVRA}},                    // ground
    {{0x90a4dc, 0x8cc4cc, 0xb4a0dc}, {}},                         // underground
    {{0xa8a4c8, 0x94acd0, 0xa0bcb4}, {}},                         // castle
    {{0xd8b8e0, 0xa4dcdc, 0xe8dcb8}, {ORVO}},                     // underwater
    {{0xa4b4a8, 0xaca0c8, 0xb8b0a4}, {}},                         // ghost
    {{0xc8ccd8, 0xa8bcdc, 0xb0d0c4}, {ORVO, KAVRA}},              // airship
    {{0xe4d4f0, 0xb8d0f8, 0xd0c8f8}, {}},                         // sky
    {{0xc8bcac, 0xb4b8d4, 0xdcd0a4}, {}},                         // forest
    {{0xc0dcf4, 0xccccf4, 0xbce8e4}, {ORVO, TESK, PELK, KAVRA}},  // snow
    {{0xe4d4c4, 0xb4d4d4, 0xd4c0dc}, {KAVRA}},                    // desert
    {{0xdcd0bc, 0xc0ccac, 0xccc0dc}, {KAVRA}},                    // fall
    {{0xb4dcf0, 0xb0e4d4, 0xf0e4b4}, {TESK, KAVRA}},              // beach
};
static_assert(std::size(kPlatforms) == kPlaces);

Figure cell(Style style, Place place, int colour, int frame, bool night) {
  const int row = frame / 3, column = frame % 3;
  const Lot lot(column == 0, column == 2, row == 0, row == 3);
  Figure f, top;
  landscaper(style).hanging(f, lot, place, kPlatforms[place].colours[colour]);
  landscaper(style).top(top, lot, place);
  if (night) {  // what one may stand before grows darker than what one stands on
    constexpr std::uint32_t kNight = 0x182460;
    f.repaint([](const Material& m) { return mixed(at_night(m), kNight, 0.35); });
    top.repaint(moonlit);
  }
  return f.add(top).distant().runs_on();
}

constexpr Frame kStrip = {.width = kCell, .height = kCell, .frames = 12};

Entries strips() {
  Entries all;
  for (int i = 0; i < kPlaces; ++i) {
    for (int colour = 0; colour < 3; ++colour) {
      const std::string name = "semisolid" + std::to_string(colour + 1) + "_" + name_of(i);
      auto draw = [i, colour](bool night) {
        return [=](Style style, int frame) {
          return cell(style, static_cast<Place>(i), colour, frame, night);
        };
      };
      all += in_all_styles(name, kStrip, draw(false));
      all += in_styles(kPlatforms[i].nights, name + "_night", kStrip, draw(true));
    }
  }
  return all;
}

const Pictures pictures = {strips()};

}  // namespace
}  // namespace art

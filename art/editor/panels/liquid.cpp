/*
 * Draws the card that shows the level's liquid, with the knobs, lines and button that go with it.
 * knob and dashes take a material and return a drawing, so that one shape serves two pictures. The
 * list at the end ties each drawing to a name and a frame size, and where a drawing reads its
 * frame number, that number picks the state or the beat.
 */
#include <cmath>
#include <numbers>

#include "art/picture.h"
#include "art/ui/cloth.h"

// The card of the level's liquid, and what changes how high it stands.
namespace art {
namespace {

constexpr int kBeat = 4;
const Material* const kLiquids[] = {&kPipe, &kVioletCloth, &kGlow};

// A glass of it, whose surface rolls; a drop crossed out where the theme has none.
Figure card(Style, int frame) {
  // Frames come in runs of four for each liquid: frame 9 is liquid 2 on beat 1, where the roll is
  // 1.
  const int liquid = frame / kBeat;
  const double roll = std::sin(2 * std::numbers::pi * (frame % kBeat) / kBeat);
  Figure f = patch(1, 1, 18, 19);
  f.box(kFelt, 4, 4, 12, 13, 1.4).bare().tone(0.35);
  // Has to return before kLiquids is read, which holds only three entries.
  if (liquid == 3) {
    f.limb(kThread, 10, 12, 10, 6.4, 3, 0.4).bare().tone(0.1);
    return f.limb(kRedShell, 5.8, 15, 14.2, 6, 0.9).bare().tone(0.6);
  }
  f.polygon(*kLiquids[liquid],
            {{4.6, 10 + roll}, {10, 9}, {15.4, 10 - roll}, {15.4, 16}, {4.6, 16}}, 0.4)
      .bare()
      .tone(0.55);
  return f.circle(*kLiquids[liquid], 8 + roll, 13, 0.9).bare().tone(0.9);
}

Drawing knob(const Material& material) {
  // Held by reference, so the material must live as long as the drawing.
  return [&material](Style, int held) {
    const double out = held ? 0.8 : 0;
    Figure f;
    f.circle(material, 8, 8, 6.4).bulge(1.6);
    f.polygon(kWhite, {{8, 3 - out}, {10.6, 6.4 - out}, {5.4, 6.4 - out}}, 0.2).bare();
    return f.polygon(kWhite, {{8, 13 + out}, {10.6, 9.6 + out}, {5.4, 9.6 + out}}, 0.2).bare();
  };
}

Drawing dashes(const Material& material) {
  return [&material](Style, int) {
    Figure f;
    return f.box(material, 2, 0.5, 8, 1.5, 0.6).bare().tone(0.8);
  };
}

// One wave, two, three.
Figure speed(Style, int more) {
  Figure f;
  for (int i = 0; i <= more; ++i) {
    // Keeps the waves centred on 11: two lie at 8.5 and 13.5. Dividing by 2 instead of 2.0 would
    // put them at 11 and 16.
    const double y = 11 + (i - more / 2.0) * 5;
    f.path(kPipe, {{4, y + 1}, {7.4, y - 1}, {11, y + 1}, {14.6, y - 1}, {18, y + 1}}, 0.9);
  }
  return f;
}

constexpr Frame kKnob{.width = 16, .height = 16, .frames = 2};
constexpr Frame kDashes{.width = 12, .height = 3};

const Pictures pictures = {
    in_style(KAVRA, "spr_card_bout", {.width = 20, .height = 21, .frames = 4 * kBeat}, card),
    in_style(KAVRA, "spr_water_move", kKnob, knob(kBlueCloth)),
    in_style(KAVRA, "spr_water_move_limit", kKnob, knob(kOrangeCloth)),
    in_style(KAVRA, "spr_water_draw", kDashes, dashes(kWhite)),
    in_style(KAVRA, "spr_water_limit_draw", kDashes, dashes(kGlow)),
    in_style(KAVRA, "spr_button_speed_water",
             {.width = 22, .height = 22, .yorigin = -6, .frames = 3}, speed),
};

}  // namespace
}  // namespace art

#include <array>
#include <cmath>
#include <numbers>

#include "art/hero/outfits.h"
#include "art/hero/shots/glow.h"
#include "art/items/blocks/blocks.h"
#include "art/items/pickups/mushroom.h"
#include "art/picture.h"

// What gives the hero his forms. Each is made of that form's cloth and wears its mark, so that one
// sees what one will be.
namespace art {
namespace {

constexpr int kPulse = 4, kSpin = 4, kGlint = 5;
constexpr double kFullTurn = 2 * std::numbers::pi;

// --- Flowers ---------------------------------------------------------------------------------

Figure stalk() {
  Figure f;
  f.limb(kLeaf, 8, 9, 8, 14, 0.9);
  f.curve(kLeaf, {8, 14}, {4.4, 13.6}, {2.6, 11}, 1.3, 0.6);
  return f.curve(kLeaf, {8, 14}, {11.6, 13.6}, {13.4, 11}, 1.3, 0.6);
}

// A lily with a fire in its cup, which flickers.
Figure fire_flower(Style, int frame) {
  static constexpr double kTips[] = {-0.8, 0.6, 1, -0.4};
  const double tip = kTips[frame];
  Figure f = stalk();
  f.curve(kFlame, {8, 8}, {9.4 - tip, 5}, {8 + tip, 2.2}, 3.2, 0.7);
  f.curve(kFlame, {5.6, 8}, {4.4, 6.4}, {5.2 - 0.4 * tip, 4.4}, 1.8, 0.6).soft();
  f.curve(kFlame, {10.4, 8}, {11.6, 6.4}, {10.8 - 0.4 * tip, 4.4 - tip}, 1.8, 0.6).soft();
  f.ellipse(kCoin, 8, 7, 1.7, 2.4).tone(1).bare();
  for (double side : {-1.0, 1.0})
    f.curve(kRedShell, {8, 10.4}, {8 + side * 4.4, 10.6}, {8 + side * 5.4, 6.4}, 1.8, 0.7);
  return f.limb(kRedShell, 8, 10, 8, 8.6, 2, 0.9);
}

// Its petals are the juggler's balls, which go round.
Figure ball_flower(Style, int frame) {
  Figure f = stalk();
  for (int i = 0; i < 6; ++i) {
    const double angle = (i + frame * 0.5) * kFullTurn / 6;
    f.add(juggling_ball({8 + 4.4 * std::cos(angle), 6.6 + 4 * std::sin(angle)}, 2, i % 2));
  }
  return f.circle(kWhite, 8, 6.8, 2.4);
}

// --- What floats and flies -------------------------------------------------------------------

// Frame 1 leans to the left, 2 to the right.
double lean(int frame) { return frame == 1 ? -14 : frame == 2 ? 14 : 0; }

Figure open_fan(Style, int frame) { return fan({8, 13}, 9.8, 0).turn(lean(frame), 8, 8); }

// It streams from its clasp, as behind his back.
Figure cape(Style, int frame) {
  Figure f;
  f.polygon(kCape,
            {{8.6, 2.6},
             {12.8, 3.4},
             {11.8, 8.4},
             {12.4, 13},
             {9, 12},
             {6.2, 14},
             {4.4, 11.6},
             {1.8, 11},
             {4.8, 6.6}},
            0.7)
      .bulge(2);
  for (double way : {0.0, 1.0})
    f.curve(kCape, {9 + way, 5}, {7.4 + 2 * way, 8}, {5.4 + 3.6 * way, 11.4}, 0.4).bare().tone(0);
  f.limb(kCoin, 7.6, 3, 13, 3.8, 1.2);  // its collar
  return f.turn(lean(frame) * 0.6, 8, 8);
}

// It turns by itself.
Figure whirling(Style, int frame) {
  Figure f = whisk({8, 11.4}, 10, frame / double(2 * kSpin));
  return f.limb(kFern, 8, 10.6, 8, 14, 1.3).dot(kWhite, 4, 7, 12);
}

Figure balloon(Style, int) {
  Figure f;
  // With the tip of a hood, and tied with its scarf.
  f.curve(kLeather, {9, 11}, {12.6, 12.6}, {8.6, 14.4}, 0.6);
  f.curve(kOrangeCloth, {7, 5}, {5.6, 1.4}, {2.4, 2.8}, 2, 0.7);
  f.ellipse(kOrangeCloth, 9, 6.2, 5, 4.4).soft();
  f.limb(kTealCloth, 7.8, 10.8, 10.2, 10.8, 0.9);
  return f.dot(kWhite, 4, 7, 4, 2, 1).dot(kWhite, 4, 6, 5, 1, 2);
}

// --- Suits -----------------------------------------------------------------------------------

// Glasses for the water, and a straw to breathe through.
Figure diving_glasses(Style, int) {
  Figure f = straw({12.6, 13}, {12.6, 3.4});
  f.box(kFlipper, 1.4, 6, 11, 7.6, 2.4).bulge(1);
  f.box(kBlueScale, 3.2, 7.8, 7.4, 4, 1.4).bulge(1).dot(kWhite, 4, 4, 8, 2, 1);
  return f.polygon(kFlipper, {{5.4, 13.8}, {7, 10.6}, {8.6, 13.8}}, 0.3);
}

// The smith's helmet, and his hammer on it.
Figure hammer_suit(Style, int) {
  Figure f;
  f.ellipse(kIron, 8, 10.6, 6, 4.2);
  f.limb(kIron, 2, 13.4, 14, 13.4, 1.1);
  return f.limb(kWood, 8, 5, 8, 11.6, 1.1).box(kWhite, 3, 1.2, 10, 4.2, 0.8);
}

// Snowballs on a plate, served with a long glove.
Figure plate_suit(Style, int frame) {
  const double rocks = 0.4 * std::sin(frame * kFullTurn / kPulse);
  Figure f;
  for (Point at : {Point{8, 4}, {4.8, 8.6}, {11.2, 8.6}}) {
    const double x = at.x + rocks * (10 - at.y) / 6;
    f.circle(kFrost, x, at.y, 2.9).arc(kFrost, x, at.y, 1.6, 200, 320, 0.9).bare().tone(0.2);
  }
  f.limb(kBlueScale, 2.2, 11.8, 13.8, 11.8, 1.2);
  return f.limb(kFlipper, 12.4, 14.4, 9, 13.8, 1.3).limb(kFlipper, 12, 13, 11.6, 11.6, 0.9).soft();
}

// A tea towel with a knot in each corner: it sails.
Figure towel(Style, int) {
  Figure f;
  for (auto [x, y] : {Point{2.4, 3.4}, {13.6, 3.4}, {3.4, 13}, {12.6, 13}})
    f.circle(kRoseCloth, x, y, 1.5);
  f.polygon(kFeather, {{3, 4}, {8, 3}, {13, 4}, {12, 12.4}, {8, 11}, {4, 12.4}}, 0.5).bulge(2);
  for (double x : {5.4, 10.6}) f.limb(kRoseCloth, x, 4.4, x * 0.9 + 0.8, 11, 0.5).bare().tone(0.6);
  return f.limb(kRoseCloth, 4, 7.4, 12, 7.4, 0.5).bare().tone(0.6);
}

// It hangs on its hanger, and nobody is in it.
Figure hen_dress(Style, int) {
  Figure f;
  f.path(kIron, {{8, 5}, {8, 3.4}, {9.8, 2.6}, {8.6, 1.4}, {7, 2}}, 0.6);
  for (double side : {-1.0, 1.0}) f.limb(kFeather, 8 + side * 3, 6.6, 8 + side * 5.4, 10.4, 1.6, 1);
  f.polygon(kFeather, {{5.6, 5.4}, {10.4, 5.4}, {12, 13.4}, {4, 13.4}}, 0.6);
  for (double x : {5.4, 8.0, 10.6}) f.circle(kCoin, x, 13.4, 1.1).soft();
  for (double x : {6.4, 8.0, 9.6}) f.circle(kRedShell, x, 5.4, 1.1).soft();
  return f;
}

// The knight's pan, for a helmet, above his neckerchief, and the needle that is his sword; light
// runs over it.
Figure helmet(Style, int frame) {
  Figure f;
  f.curve(kRedShell, {13.8, 12.6}, {11.4, 14}, {10, 13}, 0.6);
  f.limb(kWhite, 13.9, 13.4, 13.9, 2, 0.9, 0.3).tone(1).dot(kDark, 0, 13, 12, 1, 2);
  f.limb(kRoseCloth, 5, 12, 10, 12, 1.1)
      .polygon(kRoseCloth, {{5.4, 12}, {9.8, 12}, {7.6, 14.8}}, 0.3);
  f.add(pan({8.6, 6.8}, 3.5, 2.8));
  if (frame > 0) f.add(star(kWhite, 3.4 + 2 * frame, 4 + frame, frame == 2 ? 3.4 : 2.2));
  return f;
}

// --- The star --------------------------------------------------------------------------------

// A wind rose: light and dark halves, and a light that goes round its ring.
Figure shining_star(Style, int frame) {
  constexpr Point kTips[] = {{0, -6.8}, {6.8, 0}, {0, 6.8}, {-6.8, 0}};
  Figure f;
  f.ring(kTealCloth, 8, 8, 5, 5, 1.6);
  for (int i = 0; i < 4; ++i) {
    const Point tip = kTips[i];
    const bool lit = i == frame;
    auto half = [&](const Point& beside, double tone) {
      f.polygon(kCoin,
                {{8, 8},
                 {8 + tip.x, 8 + tip.y},
                 {8 + (tip.x + beside.x) * 0.26, 8 + (tip.y + beside.y) * 0.26}},
                0.3)
          .tone(tone)
          .soft();
    };
    half(kTips[(i + 1) % 4], lit ? 1 : 0.75);
    half(kTips[(i + 3) % 4], lit ? 0.75 : 0.4);
  }
  return f;
}

constexpr Frame item(int frames = 1) { return {.width = 16, .height = 16, .frames = frames}; }

// In the editor, with the mark on its second picture.
Entries offered(Style style, const char* name, Drawing thing) {
  return in_style(style, name, item(2), [thing = std::move(thing)](Style drawn, int frame) {
    Figure f = thing(drawn, 0);
    if (frame == 1) f.add(mushroom(drawn, 0).scale(0.55, 0.55, 16, 16));
    return f;
  });
}

const Pictures pictures = {
    in_all_styles("fireflower", item(kPulse), fire_flower),
    offered(ORVO, "spr_ORVO_fireflower_res", fire_flower),
    offered(TESK, "spr_TESK_fireflower_res", fire_flower),
    offered(PELK, "spr_fireflower_res", fire_flower),
    offered(KAVRA, "spr_KAVRA_fireflower_res", fire_flower),
    in_style(ORVO, "spr_ORVO_superflower", item(kPulse), ball_flower),
    offered(ORVO, "spr_ORVO_superflower_res", ball_flower),

    in_style(TESK, "spr_leaf", item(3), open_fan),
    offered(TESK, "spr_TESK_leaf_res", open_fan),
    in_style(PELK, "spr_cap", item(3), cape),
    offered(PELK, "spr_cap_res", cape),
    in_style(KAVRA, "spr_KAVRA_propellershroom", item(kSpin), whirling),
    offered(KAVRA, "spr_KAVRA_girocap_res", whirling),
    in_style(PELK, "spr_pballon", item(), balloon),
    offered(PELK, "spr_pballon_res", balloon),

    offered(TESK, "spr_frogsuit", diving_glasses),
    in_style(TESK, "spr_hammersuit", item(), hammer_suit),
    offered(TESK, "spr_TESK_hammersuit_res", hammer_suit),
    in_style(KAVRA, "spr_KAVRA_penguin_suit", item(kPulse), plate_suit),
    offered(KAVRA, "spr_KAVRA_penguin_suit_res", plate_suit),
    in_style(KAVRA, "spr_KAVRA_superacorn", item(), towel),
    offered(KAVRA, "spr_KAVRA_superacorn_res", towel),
    in_style(KAVRA, "spr_KAVRA_superacorn2",
             {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8}, towel),
    offered(ORVO, "spr_ORVO_hen_mushroom", hen_dress),
    in_style(ORVO, "spr_ORVO_kest", item(kGlint), helmet),
    offered(ORVO, "spr_ORVO_kest_res", helmet),

    in_all_styles("star", item(kPulse), shining_star),
    one_sheet("spr_star_res", item(), shining_star),
};

}  // namespace
}  // namespace art

#include "art/items/pickups/powerups.h"

#include <array>
#include <cmath>
#include <numbers>

#include "art/core/remains/wings.h"
#include "art/hero/outfits.h"
#include "art/hero/shots/glow.h"
#include "art/items/blocks/blocks.h"
#include "art/items/pickups/mushroom.h"
#include "art/picture.h"

// What gives the hero his forms. Each shows what he will be able to do, by that form's cloth and
// mark or by a sign that everybody knows.
namespace art {
namespace {

constexpr int kPulse = 4, kSpin = 4, kGlint = 5;
constexpr Material kHot{{0x7c1c14, 0xc8381c, 0xf4641c, 0xff9c38, 0xffe090}};
constexpr double kFullTurn = 2 * std::numbers::pi;

}  // namespace

// A pepper so hot that a large flame stands on it and flickers.
Figure fire_pepper(Style, int frame) {
  static constexpr double kTips[] = {-0.8, 0.6, 1, -0.4};
  const double tip = kTips[frame];
  Figure f;
  f.curve(kHot, {4.2, 9}, {2.8, 7}, {3.4 - 0.6 * tip, 4.6}, 1.8, 0.6).tone(0.55);
  f.curve(kHot, {8.4, 9}, {6.2, 5}, {8.8 + tip, 1.8}, 4.4, 0.6).tone(0.55).soft();
  f.curve(kCoin, {8.4, 9.4}, {7.6, 7}, {8.6 + 0.5 * tip, 5}, 2.3, 0.5).bare().tone(0.75);
  f.curve(kRedShell, {12, 10.6}, {9, 14.6}, {2.4, 11.6}, 2.2, 0.8);
  return f.curve(kLeaf, {12.4, 10.6}, {13.6, 9.6}, {13.8, 8}, 0.9);
}

namespace {

// The juggler's balls, which go round.
Figure juggling_balls(Style, int frame) {
  Figure f;
  for (int i = 0; i < 3; ++i) {
    const double turn = (i + frame / double(kPulse)) * kFullTurn / 3;
    const Point at{8 + 3.6 * std::sin(turn), 8.4 - 3.6 * std::cos(turn)};
    f.circle(i == 0 ? kRedShell : i == 1 ? kCoin : kVioletCloth, at.x, at.y, 3.1);
    f.dot(kWhite, 4, std::round(at.x - 1.5), std::round(at.y - 1.5), 1, 1);
  }
  return f;
}

// --- What floats and flies -------------------------------------------------------------------

// Frame 1 leans to the left, 2 to the right.
double lean(int frame) { return frame == 1 ? -14 : frame == 2 ? 14 : 0; }

// A pair of wings on a golden pin. In Pelk they are of his cape's cloth.
Figure pinned_wings(Style style, int frame) {
  Figure left = wing(7.4, 13.4, 9.8, 64);
  if (style == PELK) left.tint(kCape);
  Figure right = left;
  left.add(right.mirror(8));
  return left.limb(kCoin, 8, 9.4, 8, 13, 1).turn(lean(frame) / 2, 8, 8);
}

// It turns by itself, and has wings.
Figure whirling(Style, int frame) {
  Figure left = wing(7.4, 13, 6.6, 24), right = left;
  left.add(right.mirror(8));
  left.add(whisk({8, 10.6}, 9.2, frame / double(2 * kSpin)));
  return left.limb(kRedShell, 8, 10.4, 8, 14, 1.2);
}

// A balloon with a basket: whoever goes by it floats.
Figure balloon(Style, int) {
  Figure f;
  f.box(kWood, 6, 13, 4, 2, 0).tone(0.7);
  f.ellipse(kOrangeCloth, 8, 5, 6.6, 4.2).tone(0.6);
  f.dot(kWhite, 4, 4, 2, 2, 6).dot(kWhite, 4, 10, 2, 2, 6).dot(kWhite, 4, 7, 1, 2, 8);
  for (int side : {0, 1})
    f.dot(kDark, 1, side ? 11 : 4, 9, 1, 2).dot(kDark, 1, side ? 10 : 5, 11, 1, 2);
  return f;
}

// --- Suits -----------------------------------------------------------------------------------

// What keeps one above water.
Figure lifebelt(Style, int) {
  Figure f;
  f.ring(kWhite, 8, 8, 6.4, 6.4, 3.8).tone(0.95);
  for (int quarter = 0; quarter < 4; ++quarter)
    f.arc(kRedShell, 8, 8, 4.6, 90 * quarter + 34, 90 * quarter + 56, 3.6).bare().tone(0.5).soft();
  return f;
}

// The smith's hammer.
Figure hammer_suit(Style, int) {
  Figure f;
  f.limb(kOrangeCloth, 8, 6, 8, 14, 1.3).tone(0.5);
  f.box(kIron, 1.8, 2, 12.4, 5.4, 0.6).tone(0.4).dot(kIron, 4, 3, 3, 9, 1);
  return f.turn(-24, 8, 8);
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

// A tea towel, folded to a windmill: it rolls along.
Figure towel(Style, int) {
  Figure f;
  for (int i = 0; i < 4; ++i) {
    Figure sail;
    sail.polygon(kFeather, {{8, 8}, {8, 1.6}, {13, 2.6}}, 0.5).tone(0.9);
    sail.polygon(kRoseCloth, {{8, 8}, {13, 2.6}, {12, 6}}, 0.5).tone(0.5).soft();
    f.add(sail.turn(90 * i, 8, 8));
  }
  return f.circle(kCoin, 8, 8, 1.5);
}

// What lifts a hen: it makes him light.
Figure hen_feather(Style, int) {
  Figure f;
  f.limb(kRedShell, 2.4, 13.8, 5.4, 10.6, 0.7);
  f.curve(kFeather, {5, 10.6}, {6, 5.6}, {12.6, 2.6}, 2.6, 1.4).bulge(3);
  f.curve(kFeather, {5, 11}, {10.6, 10.4}, {12.8, 3}, 2, 1).soft();
  f.curve(kFeather, {4.6, 11}, {8.4, 8}, {12.4, 3.4}, 0.5).bare().tone(0.1);
  return f.dot(kFeather, 0, 10, 10, 1, 2).dot(kFeather, 0, 5, 6, 2, 1);
}

// The knight's arms, as he carries them: a button for a shield, and a needle for a sword. Light
// runs over them.
Figure arms(Style, int frame) {
  Figure f;
  f.limb(kBone, 5, 11, 14.2, 1.8, 1.3, 0.5).tone(0.9).limb(kCoin, 9, 3.6, 13, 7.6, 0.8);
  f.circle(kRoseCloth, 6.4, 9.4, 5).bulge(1.4).ring(kRoseCloth, 6.4, 9.4, 4.2, 4.2, 1).tone(0.8);
  f.soft();
  for (int x : {5, 7})
    for (int y : {8, 10}) f.dot(kDark, 0, x, y);
  if (frame > 0) f.add(star(kWhite, 4 + 2 * frame, 5 + frame, frame == 2 ? 3.4 : 2.2));
  return f;
}

// --- What makes him invincible ---------------------------------------------------------------

// A mirror ball on its ring. It turns: every other mirror catches a light, and they pass it on.
Figure mirror_ball(Style, int frame) {
  static constexpr const Material* kLights[] = {&kRedShell, &kCoin, &kTealCloth, &kVioletCloth};
  constexpr int kColours = 4;
  constexpr double kMirror = 2.4;
  Figure f;
  f.box(kSteel, 7, 1, 2, 3, 0).tone(0.4);
  f.circle(kSteel, 8, 9, 6).texture([](double x, double y) {
    return x + y < 14 ? 1.0 : x + y < 20 ? 0.55 : 0.3;
  });
  for (int light = 0; light < kColours; ++light)
    f.circle(*kLights[light], 8, 9, 6).tone(0.62).soft().opacity([=](double x, double y) {
      const int column = static_cast<int>((x - 2) / kMirror),
                row = static_cast<int>((y - 3) / kMirror);
      return (column + row) % 2 == 1 && ((column - row + 13) / 2 + frame) % kColours == light ? 1.0
                                                                                              : 0.0;
    });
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
    in_all_styles("fireflower", item(kPulse), fire_pepper),
    offered(ORVO, "spr_ORVO_fireflower_res", fire_pepper),
    offered(TESK, "spr_TESK_fireflower_res", fire_pepper),
    offered(PELK, "spr_fireflower_res", fire_pepper),
    offered(KAVRA, "spr_KAVRA_fireflower_res", fire_pepper),
    in_style(ORVO, "spr_ORVO_superflower", item(kPulse), juggling_balls),
    offered(ORVO, "spr_ORVO_superflower_res", juggling_balls),

    in_style(TESK, "spr_leaf", item(3), pinned_wings),
    offered(TESK, "spr_TESK_leaf_res", pinned_wings),
    in_style(PELK, "spr_cap", item(3), pinned_wings),
    offered(PELK, "spr_cap_res", pinned_wings),
    in_style(KAVRA, "spr_KAVRA_propellershroom", item(kSpin), whirling),
    offered(KAVRA, "spr_KAVRA_girocap_res", whirling),
    in_style(PELK, "spr_pballon", item(), balloon),
    offered(PELK, "spr_pballon_res", balloon),

    offered(TESK, "spr_frogsuit", lifebelt),
    in_style(TESK, "spr_hammersuit", item(), hammer_suit),
    offered(TESK, "spr_TESK_hammersuit_res", hammer_suit),
    in_style(KAVRA, "spr_KAVRA_penguin_suit", item(kPulse), plate_suit),
    offered(KAVRA, "spr_KAVRA_penguin_suit_res", plate_suit),
    in_style(KAVRA, "spr_KAVRA_superacorn", item(), towel),
    offered(KAVRA, "spr_KAVRA_superacorn_res", towel),
    in_style(KAVRA, "spr_KAVRA_superacorn2",
             {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8}, towel),
    offered(ORVO, "spr_ORVO_hen_mushroom", hen_feather),
    in_style(ORVO, "spr_ORVO_kest", item(kGlint), arms),
    offered(ORVO, "spr_ORVO_kest_res", arms),

    in_all_styles("star", item(kPulse), mirror_ball),
    one_sheet("spr_star_res", item(), mirror_ball),
};

}  // namespace
}  // namespace art

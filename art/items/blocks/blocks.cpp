#include "art/items/blocks/blocks.h"

#include <cmath>
#include <numbers>

#include "art/level/land/land.h"
#include "art/picture.h"

namespace art {

namespace {

constexpr int kGleam = 8;        // frames of an animated block
constexpr double kWaist = 0.45;  // of a star, where its points part

constexpr Material kCopper{{0x4a1f2c, 0x86402a, 0xc9772e, 0xf0ab4c, 0xffe6a4}};
constexpr Material kSnow{{0x8fb0dc, 0xbcd6f0, 0xe4f1fb, 0xf6fbfe, 0xffffff}};

// Lies on the block's upper edge and hangs over it in two places.
Figure snow_cap() {
  Figure f;
  f.block(kSnow, 1, 1, 14, 2).bulge(1);
  f.limb(kSnow, 4, 2.5, 4, 4, 1.2).soft().limb(kSnow, 11, 2.5, 11, 3.4, 1.6).soft();
  return f;
}

Figure with_snow(Figure f, Ground ground) { return ground == SNOW ? f.add(snow_cap()) : f; }

Figure shining(Figure f, int frame, double strength) {
  static constexpr int kPlaces[kGleam] = {0, 0, 0, 0, 3, 6, 10, 13};
  int x = kPlaces[frame % kGleam];
  if (x > 0) f.limb(kWhite, x + 2, 1, x - 2, 15, 0.8).bare().tone(1).opacity(strength);
  return f;
}

}  // namespace

Material in_theme(const Material& material, Ground ground) {
  constexpr std::uint32_t kGloom = 0x685c80;
  constexpr double kGloomy = 0.35, kFrozen = 0.75;
  if (ground == NIGHT) return moonlit(material);
  if (ground == DARK) return mixed(material, kGloom, kGloomy);
  if (ground != ICE) return material;
  Material ice = material;
  for (std::size_t i = 0; i < ice.tones.size(); ++i)
    ice.tones[i] = mixed(ice.tones[i], kIceBlue.tones[i], kFrozen);
  return ice;
}

Figure star(const Material& material, double x, double y, double radius, double width) {
  std::vector<Point> corners;
  for (int i = 0; i < 8; ++i) {
    double r = i % 2 ? radius * kWaist : radius, angle = i * std::numbers::pi / 4;
    corners.push_back({x + r * std::sin(angle) * width, y - r * std::cos(angle)});
  }
  return Figure().polygon(material, corners, 0.3);
}

Figure glint(const Material& material, int frame) {
  static constexpr double kSizes[] = {1.6, 3.2, 2.2, 1.2};
  return star(material, 4, 4, kSizes[frame]).tone(frame == 1 ? 1 : 0.75).bare();
}

namespace {

Figure themed(Figure f, Ground ground) {
  return f.repaint([ground](const Material& m) { return in_theme(m, ground); });
}
// Frozen walls are pale. It freezes dark, and its bow stays as bright as ever.
Figure prize_block(Style style, Ground ground, int frame) {
  constexpr std::uint32_t kDeepIce = 0x1048b0;
  constexpr double kFrozen = 0.85;
  const Make& make = make_of(style);
  Figure f = make.holds(frame).repaint([&](const Material& m) {
    if (m == *make.light) return m;
    return ground == ICE ? mixed(m, kDeepIce, kFrozen) : in_theme(m, ground);
  });
  return with_snow(f, ground);
}
// A gleam runs over them now and then.
Figure plain_block(Style style, Ground ground, int frame) {
  return with_snow(shining(themed(make_of(style).breaks(), ground), frame, 0.25), ground);
}
// One of the hand's own blocks, full of coins to its upper edge.
Figure gold_block(Style style, int frame) {
  Figure f;
  if (style == KAVRA)  // its own is cracked
    f.block(kCopper, 1, 1, 14, 14).bulge(1.6);
  else
    f = make_of(style).breaks();
  f.dot(kCopper, 0, 1, 1, 14, 8);
  f.dots(kCoin, "abcde", 1, 1,
         {".....dddd.....", "dd..deeddd..dd", "ddc.dedddd.cdd", "ddc.dddddd.cdd", "ddc.dddddd.cdd",
          "ddc.dddddd.cdd", "dc...dddd...cd"});
  return shining(f, frame, 0.6);
}
Figure used_block(Style style, Ground ground) { return themed(make_of(style).used(), ground); }

constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kShining = {.width = 16, .height = 16, .frames = kGleam};

Drawing prize(Ground ground) {
  return [ground](Style style, int frame) { return prize_block(style, ground, frame); };
}
Drawing plain(Ground ground) {
  return [ground](Style style, int frame) { return plain_block(style, ground, frame); };
}
// Still blocks keep their themes in one row, in the order of Ground; some end with the gold one.
Figure plain_row(Style style, int frame) {
  return frame > ICE ? gold_block(style, 0) : plain_block(style, static_cast<Ground>(frame), 0);
}
Figure used_row(Style style, int frame) { return used_block(style, static_cast<Ground>(frame)); }
Figure used_tesk(Style style, int frame) {
  return used_block(style, frame == 3 ? ICE : static_cast<Ground>(frame));
}
Figure gold(Style style, int frame) { return gold_block(style, frame); }

// It turns over and over.
Figure spinning_block(Style style, int frame) {
  static constexpr double kHeights[] = {1, 0.7, 0.2, 0.7};
  return plain_block(style, DAY, 0).scale(1, kHeights[frame], 8, 8);
}

// It lets out a chain of coins.
Figure chain_block(Style style, int frame) {
  Figure f = make_of(style).used().tint(kCopper);
  for (int i = 0; i < 3; ++i)
    f.circle(kCoin, 4.4 + 3.6 * i, 10.6 - 2.6 * i, i == frame % 4 ? 2.4 : 1.8);
  return f;
}

// What is there for those who look closely.
Figure hidden(Style, int frame) {
  static constexpr const Material* kTints[] = {&kWhite, &kBlueCloth, &kTealCloth, &kSand, &kLeaf};
  const Material& tint = *kTints[frame];
  Figure f;
  for (int i = 0; i < 16; i += 4)
    f.dot(tint, 4, i + 1, 0, 2)
        .dot(tint, 4, i + 1, 15, 2)
        .dot(tint, 4, 0, i + 1, 1, 2)
        .dot(tint, 4, 15, i + 1, 1, 2);
  return f.add(star(tint, 8, 8, 4)).ghostly(0.6);
}

const Pictures pictures = {
    in_all_styles({"spr_ORVO_block", "spr_TESK_block", "spr_qblock", "spr_KAVRA_qblock"}, kShining,
                  prize(DAY)),
    in_style(ORVO, "spr_ORVO_block_night", kShining, prize(NIGHT)),
    in_style(ORVO, "spr_ORVO_block_dark", kShining, prize(DARK)),
    in_style(ORVO, "spr_ORVO_block_snow", kShining, prize(SNOW)),
    in_style(ORVO, "spr_ORVO_block_ice", kShining, prize(ICE)),
    in_style(TESK, "spr_TESK_block_night", kShining, prize(NIGHT)),
    in_style(TESK, "spr_TESK_block_dark", kShining, prize(DARK)),
    in_style(TESK, "spr_TESK_blocks_ice", kShining, prize(ICE)),
    in_style(KAVRA, "spr_KAVRA_qblock_night", kShining, prize(NIGHT)),
    in_style(KAVRA, "spr_KAVRA_qblock_dark", kShining, prize(DARK)),

    in_style(ORVO, "spr_ORVO_qblock", {.width = 16, .height = 16, .frames = 6}, plain_row),
    in_style(TESK, "spr_TESK_qblock", kShining, plain(DAY)),
    in_style(TESK, "spr_TESK_qblock_night", kShining, plain(NIGHT)),
    in_style(TESK, "spr_TESK_qblock_dark", kShining, plain(DARK)),
    in_style(TESK, "spr_TESK_qblock_ice", kShining, plain(ICE)),
    in_style(PELK, "spr_flipblock", kTile, plain(DAY)),
    in_style(KAVRA, "spr_KAVRA_block", kShining, plain(DAY)),
    in_style(KAVRA, "spr_KAVRA_block_night", kShining, plain(NIGHT)),
    in_style(KAVRA, "spr_KAVRA_block_dark", kShining, plain(DARK)),
    in_style(KAVRA, "spr_KAVRA_block_res", {.width = 16, .height = 16, .frames = 3}, plain_row),
    in_style(TESK, "spr_TESK_qblock_gold", kShining, gold),
    in_style(PELK, "spr_flipblock_gold", kShining, gold),
    in_style(KAVRA, "spr_KAVRA_block_gold", kShining, gold),

    in_style(ORVO, "spr_ORVO_empty_block", {.width = 16, .height = 16, .frames = 5}, used_row),
    in_style(TESK, "spr_TESK_empty_block", {.width = 16, .height = 16, .frames = 4}, used_tesk),
    in_style(PELK, "spr_qblock_empty", kTile, used_row),
    in_style(KAVRA, "spr_KAVRA_qblock_empty", {.width = 16, .height = 16, .frames = 3}, used_row),

    in_style(PELK, "spr_flipblock_anim", {.width = 16, .height = 16, .frames = 4}, spinning_block),
    in_style(PELK, "spr_block_coinchain", {.width = 16, .height = 16, .frames = 4}, chain_block),
    in_all_styles("block_hidden", {.width = 16, .height = 16, .frames = 5}, hidden),
};

}  // namespace

}  // namespace art

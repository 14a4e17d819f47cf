#include "art/items/blocks/blocks.h"

#include <cmath>
#include <numbers>

#include "art/picture.h"

namespace art {

namespace {

constexpr int kGleam = 8;        // frames of an animated block
constexpr double kWaist = 0.45;  // of a star, where its points part

// clang-format off
constexpr Material kCopper    {{0x4a1f2c, 0x86402a, 0xc9772e, 0xf0ab4c, 0xffe6a4}};
constexpr Material kBrass     {{0x3a2f2a, 0x6b5636, 0xa98b45, 0xd9c06a, 0xfff3b8}};
constexpr Material kIceBlue   {{0x27508e, 0x3d7fc0, 0x6db2e6, 0xa6dcf8, 0xeafcff}};
constexpr Material kNightClay {{0x12304e, 0x1d4f6e, 0x2f7b96, 0x62b2c0, 0xb4e8e4}};
constexpr Material kSnow      {{0x8fb0dc, 0xbcd6f0, 0xe4f1fb, 0xf6fbfe, 0xffffff}};
constexpr Material kUsed      {{0x3a2030, 0x613a3a, 0x8f5f45, 0xb98a5c, 0xe2bd88}};
constexpr Material kUsedNight {{0x14283e, 0x24465a, 0x3d6a78, 0x6b9a9e, 0xa8cfca}};
// clang-format on

// Lies on the block's upper edge and hangs over it in two places.
Figure snow_cap() {
  Figure f;
  f.block(kSnow, 1, 1, 14, 2).bulge(1);
  f.limb(kSnow, 4, 2.5, 4, 4, 1.2).soft().limb(kSnow, 11, 2.5, 11, 3.4, 1.6).soft();
  return f;
}

Figure with_snow(Figure f, Ground ground) { return ground == SNOW ? f.add(snow_cap()) : f; }

// A whole block as each style makes it: a card, a printing block, and what the renderers make of a
// plain one: a cushion, a polished plate.
Figure plate(Style style, const Material& material) {
  Figure f;
  f.block(material, 1, 1, 14, 14);
  if (style == ORVO)
    f.tone(0.5)
        .dot(material, 1, 2, 14, 13)
        .dot(material, 1, 14, 2, 1, 12)
        .dot(material, 3, 1, 1, 14);
  if (style == TESK)
    for (int line : {20, 23, 26})  // cut across its lower corner
      for (int x = line - 13; x <= 13; ++x) f.dot(material, 1, x, line - x);
  return f;
}

Figure bricks(Style style, const Material& clay) {
  Figure f;
  f.block(clay, 0, 0, 16, 16).tone(0);
  for (int row = 0; row < 3; ++row) {
    int y = 1 + row * 5;
    if (row == 1)
      f.block(clay, 1, y, 3, 4)
          .bulge(1.2)
          .block(clay, 5, y, 7, 4)
          .bulge(1.2)
          .block(clay, 13, y, 2, 4)
          .bulge(1.2);
    else
      f.block(clay, 1, y, 7, 4).bulge(1.2).block(clay, 9, y, 6, 4).bulge(1.2);
  }
  if (style == TESK)  // each has two cuts
    for (auto [x, y] : {Point{5, 2}, {13, 2}, {10, 7}, {5, 12}, {13, 12}})
      for (int i : {0, 1}) f.dot(clay, 1, x + i, y + 1 - i).dot(clay, 1, x - 2 + i, y + 1 - i);
  if (style == PELK)  // each is held by a stitch
    for (auto [x, y] : {Point{3, 2}, {11, 2}, {7, 7}, {3, 12}, {11, 12}}) f.dot(clay, 4, x, y, 3);
  return f;
}

Figure shining(Figure f, int frame, double strength) {
  static constexpr int kPlaces[kGleam] = {0, 0, 0, 0, 3, 6, 10, 13};
  int x = kPlaces[frame % kGleam];
  if (x > 0) f.limb(kWhite, x + 2, 1, x - 2, 15, 0.8).bare().tone(1).opacity(strength);
  return f;
}

}  // namespace

const Material& gold_of(Ground ground) {
  static constexpr const Material* kGolds[] = {&kGold, &kCopper, &kBrass, &kGold, &kIceBlue};
  return *kGolds[ground];
}
const Material& clay_of(Ground ground) {
  static constexpr const Material* kClays[] = {&kBrick, &kNightClay, &kStone, &kBrick, &kIceBlue};
  return *kClays[ground];
}
const Material& used_of(Ground ground) {
  static constexpr const Material* kUseds[] = {&kUsed, &kUsedNight, &kStone, &kUsed, &kIceBlue};
  return *kUseds[ground];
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

// Its star turns once around, then rests.
Figure question_block(Style style, Ground ground, int frame) {
  static constexpr double kWidths[kGleam] = {1, 1, 1, 1, 0.8, 0.3, 0.3, 0.8};
  Figure f = plate(style, gold_of(ground));
  f.add(star(ground == ICE ? kGold : kWhite, 8, 8, 5.2, kWidths[frame % kGleam]));
  return with_snow(f, ground);
}

// A gleam runs over them now and then.
Figure brick_block(Style style, Ground ground, int frame) {
  return with_snow(shining(bricks(style, clay_of(ground)), frame, 0.25), ground);
}
// A nail in each, as the clay ones have none.
Figure gold_brick(Style style, int frame) {
  Figure f = bricks(style, kCoin);
  for (auto [x, y] : {Point{4, 2}, {12, 2}, {8, 7}, {4, 12}, {12, 12}})
    f.dot(kCoin, 0, x, y, 2, 2).dot(kWhite, 4, x, y);
  return shining(f, frame, 0.6);
}

Figure empty_block(Style style, Ground ground) {
  const Material& used = used_of(ground);
  Figure f = plate(style, used);
  for (int x : {3, 12})
    for (int y : {3, 12}) f.dot(used, 0, x, y).dot(used, 4, x - 1, y - 1);
  return f;
}

namespace {

constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kShining = {.width = 16, .height = 16, .frames = kGleam};

Drawing question(Ground ground) {
  return [ground](Style style, int frame) { return question_block(style, ground, frame); };
}
Drawing brick(Ground ground) {
  return [ground](Style style, int frame) { return brick_block(style, ground, frame); };
}
// Still blocks keep their themes in one row, in the order of Ground; some end with the gold one.
Figure brick_row(Style style, int frame) {
  return frame > ICE ? gold_brick(style, 0) : brick_block(style, static_cast<Ground>(frame), 0);
}
Figure empty_row(Style style, int frame) { return empty_block(style, static_cast<Ground>(frame)); }
Figure empty_tesk(Style style, int frame) {
  return empty_block(style, frame == 3 ? ICE : static_cast<Ground>(frame));
}
Figure gold(Style style, int frame) { return gold_brick(style, frame); }

// It turns over and over.
Figure spinning_brick(Style style, int frame) {
  static constexpr double kHeights[] = {1, 0.7, 0.2, 0.7};
  return brick_block(style, DAY, 0).scale(1, kHeights[frame], 8, 8);
}

// It lets out a chain of coins.
Figure chain_block(Style style, int frame) {
  Figure f = plate(style, kCopper);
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
                  question(DAY)),
    in_style(ORVO, "spr_ORVO_block_night", kShining, question(NIGHT)),
    in_style(ORVO, "spr_ORVO_block_dark", kShining, question(DARK)),
    in_style(ORVO, "spr_ORVO_block_snow", kShining, question(SNOW)),
    in_style(ORVO, "spr_ORVO_block_ice", kShining, question(ICE)),
    in_style(TESK, "spr_TESK_block_night", kShining, question(NIGHT)),
    in_style(TESK, "spr_TESK_block_dark", kShining, question(DARK)),
    in_style(TESK, "spr_TESK_blocks_ice", kShining, question(ICE)),
    in_style(KAVRA, "spr_KAVRA_qblock_night", kShining, question(NIGHT)),
    in_style(KAVRA, "spr_KAVRA_qblock_dark", kShining, question(DARK)),

    in_style(ORVO, "spr_ORVO_qblock", {.width = 16, .height = 16, .frames = 6}, brick_row),
    in_style(TESK, "spr_TESK_qblock", kShining, brick(DAY)),
    in_style(TESK, "spr_TESK_qblock_night", kShining, brick(NIGHT)),
    in_style(TESK, "spr_TESK_qblock_dark", kShining, brick(DARK)),
    in_style(TESK, "spr_TESK_qblock_ice", kShining, brick(ICE)),
    in_style(PELK, "spr_flipblock", kTile, brick(DAY)),
    in_style(KAVRA, "spr_KAVRA_block", kShining, brick(DAY)),
    in_style(KAVRA, "spr_KAVRA_block_night", kShining, brick(NIGHT)),
    in_style(KAVRA, "spr_KAVRA_block_dark", kShining, brick(DARK)),
    in_style(KAVRA, "spr_KAVRA_block_res", {.width = 16, .height = 16, .frames = 3}, brick_row),
    in_style(TESK, "spr_TESK_qblock_gold", kShining, gold),
    in_style(PELK, "spr_flipblock_gold", kShining, gold),
    in_style(KAVRA, "spr_KAVRA_block_gold", kShining, gold),

    in_style(ORVO, "spr_ORVO_empty_block", {.width = 16, .height = 16, .frames = 5}, empty_row),
    in_style(TESK, "spr_TESK_empty_block", {.width = 16, .height = 16, .frames = 4}, empty_tesk),
    in_style(PELK, "spr_qblock_empty", kTile, empty_row),
    in_style(KAVRA, "spr_KAVRA_qblock_empty", {.width = 16, .height = 16, .frames = 3}, empty_row),

    in_style(PELK, "spr_flipblock_anim", {.width = 16, .height = 16, .frames = 4}, spinning_brick),
    in_style(PELK, "spr_block_coinchain", {.width = 16, .height = 16, .frames = 4}, chain_block),
    in_all_styles("block_hidden", {.width = 16, .height = 16, .frames = 5}, hidden),
};

}  // namespace

}  // namespace art

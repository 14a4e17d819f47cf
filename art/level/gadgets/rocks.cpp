#include <cmath>

#include "art/coil.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// Plain solid things: rock that breaks, crates and the clouds one walks on.
namespace art {
namespace {

// clang-format off
constexpr Material kGrey  {{0x3c3850, 0x605c78, 0x9490a4, 0xc4c0cc, 0xf4f0f0}};
constexpr Material kCave  {{0x203454, 0x345878, 0x5484a0, 0x8cbcc8, 0xd0ecec}};
constexpr Material kKeep  {{0x2c2c38, 0x484858, 0x747484, 0xa4a4b0, 0xdcdce4}};
constexpr Material kReef  {{0x20506c, 0x347c8c, 0x5cb0a8, 0x98dcc4, 0xe0fce8}};
constexpr Material kFrost {{0x54709c, 0x80a0c8, 0xb8d4ec, 0xe0f2fc, 0xffffff}};
constexpr Material kPolar {{0x2c4890, 0x4c74c0, 0x80ace4, 0xb8dcfc, 0xf0fcff}};
constexpr Material kAttic {{0x3c2c4c, 0x644c6c, 0x947c94, 0xc4b0bc, 0xf0e4e8}};

constexpr Material kWool  {{0x4c5c9c, 0xa0b4e0, 0xe2ecfa, 0xf4f8fe, 0xffffff}};
constexpr Material kDusk  {{0x4c5c9c, 0x7484c0, 0xa8b4e0, 0xd0d8f4, 0xf8faff}};
constexpr Material kSmoke {{0x54505c, 0x807c88, 0xb0acb4, 0xd8d4d8, 0xf8f6f6}};
constexpr Material kFoam  {{0x3c8cb0, 0x64b8d0, 0xa0e0e8, 0xd0f6f6, 0xffffff}};
constexpr Material kDawn  {{0xb0809c, 0xd4a8b8, 0xf4d4d4, 0xfdeeea, 0xffffff}};
// clang-format on

// A boulder squared off by hand, with one crack.
Figure rock(const Material& stone) {
  Figure f;
  f.block(stone, 1, 1, 14, 14).tone(0.2);
  f.polygon(stone, {{3, 1.4}, {13, 2}, {14.4, 7}, {12.6, 14}, {4, 14.4}, {1.6, 9}}, 0.4).bulge(3);
  return f.dot(stone, 0, 9, 5, 1, 2)
      .dot(stone, 0, 8, 7, 1, 2)
      .dot(stone, 0, 9, 9)
      .dot(stone, 4, 4, 4, 2, 1);
}
Drawing rocks(std::vector<Material> stones) {
  return [stones](Style, int frame) { return rock(stones[static_cast<std::size_t>(frame)]); };
}
Drawing pieces(std::vector<Material> stones) {
  return [stones](Style, int frame) { return crumb(stones[static_cast<std::size_t>(frame)]); };
}
Figure crate(Style, int) {
  Figure f;
  f.block(kWood, 1, 1, 14, 14).bulge(1);
  for (double y : {5.0, 9.0}) f.dot(kWood, 0, 3, y, 10, 1);
  f.limb(kWood, 3.4, 12.6, 12.6, 3.4, 1.2).bulge(0.8);
  for (int x : {2, 13}) f.dot(kIron, 4, x, 2).dot(kIron, 4, x, 13);
  return f;
}

Figure cloud(const Material& mist) {
  Figure f;
  f.circle(mist, 4.6, 7.4, 3.6).circle(mist, 10.4, 6, 4.9).soft();
  f.limb(mist, 4, 11.4, 12, 11.4, 3).soft();
  return f.curve(mist, {4, 9.4}, {6.4, 11.4}, {9, 9.8}, 0.5).tone(0.4).bare();
}
Drawing clouds(std::vector<Material> mists) {
  return [mists](Style, int frame) { return cloud(mists[static_cast<std::size_t>(frame)]); };
}
// Woven shades would make a stone of it.
Figure woven_cloud(Style, int frame) {
  return cloud(frame == 0 ? kWool : kFoam).reshape([](Shape& puff) {
    if (puff.light == Shape::lit) puff.light = Shape::flat, puff.tone = 1;
  });
}

// As wide as a bed, and on coils like one: at rest, and pressed in.
Figure springy(const Material& mist, bool pressed) {
  const double low = pressed ? 4 : 0;
  Figure f;
  for (double x : {14.0, 26.0, 38.0, 50.0}) f.add(coil(x, 11 + low, 21.4, 4));
  f.limb(kPipe, 8, 21.8, 56, 21.8, 1.1);
  for (double x : {9.0, 20.5, 32.0, 43.5, 55.0})
    f.circle(mist, x, 8.6 + low, x == 20.5 || x == 43.5 ? 4.6 : 3.8).soft();
  return f.limb(mist, 8, 9.6 + low, 56, 9.6 + low, 2.4).soft();
}
const Material& mist_of(int theme) {  // land, caves and nights, castle, snow, water
  static constexpr const Material* kMists[] = {&kCloud, &kDusk, &kSmoke, &kFrost, &kFoam};
  return *kMists[theme];
}

constexpr Frame strip(int frames) { return {.width = 16, .height = 16, .frames = frames}; }
constexpr Frame wide(int frames) {
  return {.width = 64, .height = 24, .xorigin = 32, .yorigin = 8, .frames = frames};
}

// Two frames for each theme: at rest, and pressed in.
Drawing springy_by_theme(std::vector<int> themes) {
  return [themes](Style, int frame) {
    return springy(mist_of(themes[static_cast<std::size_t>(frame / 2)]), frame % 2 == 1);
  };
}
// It gives way, throws and quivers until it is calm again.
constexpr int kQuivers = 13;
Figure quivering(Style, int frame) {
  const double left = 1 - frame / (kQuivers - 1.0);
  const double press = 0.34 * left * left * std::cos(frame * 1.25);
  return springy(kCloud, false).scale(1 + press * 0.12, 1 - press, 32, 20);
}

// The placeholder's looks: five in Orvo, five in Tesk, two in Pelk, one in Kavra.
constexpr int kPlaced = 13;
Entries placed_springy() {
  return mixed_sheet(
      "spr_bouncycloud_res", {.width = 64, .height = 24, .frames = kPlaced},
      {ORVO, ORVO, ORVO, ORVO, ORVO, TESK, TESK, TESK, TESK, TESK, PELK, PELK, KAVRA},
      [](Style, int frame) {
        return springy(mist_of(frame < 10 ? frame % 5 : frame == 11 ? 4 : 0), false);
      });
}

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_block_rock", strip(6),
             rocks({kGrey, kCave, kKeep, kReef, kFrost, kPolar})),
    in_style(TESK, "spr_TESK_block_rock", strip(5), rocks({kGrey, kCave, kKeep, kFrost, kPolar})),
    in_style(PELK, "spr_block_rock", strip(1), rocks({kGrey})),
    in_style(KAVRA, "spr_KAVRA_block_rock", strip(6),
             rocks({kGrey, kCave, kKeep, kReef, kFrost, kAttic})),
    in_style(PELK, "spr_madera", strip(1), crate),
    in_style(ORVO, "spr_ORVO_rock_shard", crumbs(6),
             pieces({kGrey, kCave, kKeep, kReef, kFrost, kPolar})),
    in_style(TESK, "spr_TESK_rock_shard", crumbs(5), pieces({kGrey, kCave, kKeep, kFrost, kPolar})),
    in_style(PELK, "spr_rock_shard", crumbs(1), pieces({kGrey})),
    in_style(KAVRA, "spr_KAVRA_rock_shard", crumbs(6),
             pieces({kGrey, kCave, kKeep, kReef, kFrost, kAttic})),
    in_style(PELK, "spr_madera_shard", crumbs(1), pieces({kWood})),
    in_style(ORVO, "spr_ORVO_nube", strip(6),
             clouds({kCloud, kDusk, kFoam, kSmoke, kFrost, kPolar})),
    in_style(TESK, "spr_TESK_nube", strip(5), clouds({kCloud, kDusk, kFoam, kSmoke, kPolar})),
    in_style(PELK, "spr_nube", strip(2), woven_cloud),
    in_style(KAVRA, "spr_KAVRA_nube", strip(6),
             clouds({kCloud, kDusk, kSmoke, kFoam, kDawn, kAttic})),
    in_style(ORVO, "spr_ORVO_bouncycloud", wide(10), springy_by_theme({0, 1, 2, 3, 4})),
    in_style(TESK, "spr_TESK_bouncycloud", wide(10), springy_by_theme({0, 1, 2, 3, 4})),
    in_style(PELK, "spr_bouncycloud", wide(4), springy_by_theme({0, 4})),
    in_style(KAVRA, "spr_KAVRA_bouncycloud", wide(1), springy_by_theme({0})),
    in_style(KAVRA, "spr_KAVRA_bouncycloud_bounce", wide(kQuivers), quivering),
    in_style(PELK, "spr_bouncycloud_mask", {.width = 64, .height = 24, .box = {4, 6, 59, 20}},
             [](Style, int) { return Figure(); }),
    placed_springy(),
};

}  // namespace
}  // namespace art

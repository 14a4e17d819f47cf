#include "art/coil.h"
#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// Note blocks throw off who lands on them: a cushion on a coil, a keyboard that plays tunes, and a
// cracked biscuit that bears one jump.
namespace art {
namespace {

constexpr int kTrembling = 4;  // frames of an animated one

// clang-format off
constexpr Material kSkinTop  {{0x8c7468, 0xc4aa92, 0xf0dcc0, 0xfdf2de, 0xffffff}};
constexpr Material kPlum     {{0x3a1858, 0x642c8c, 0x9850c4, 0xc88ae8, 0xf0ccff}};
constexpr Material kPlumNight{{0x1c2058, 0x34408c, 0x5470c4, 0x8ca8e8, 0xd0e0ff}};
constexpr Material kPlumDark {{0x30303c, 0x505060, 0x80808e, 0xb4b4bc, 0xeaeaee}};
constexpr Material kPlumIce  {{0x2c5c98, 0x4c8cc8, 0x84c0ec, 0xbce4fa, 0xf4fdff}};
constexpr Material kMelody   {{0x741c3c, 0xb03458, 0xf06888, 0xfca4b4, 0xffe0e4}};
constexpr Material kBiscuit  {{0x6c3c14, 0xa86c28, 0xdca04c, 0xf8cc7c, 0xfff0b8}};
// clang-format on

const Material& shell_of(Ground ground) {
  static constexpr const Material* kShells[] = {&kPlum, &kPlumNight, &kPlumDark, &kPlum, &kPlumIce};
  return *kShells[ground];
}

// One large coil on a foot; it stands free.
Figure sprung(const Material& foot) {
  return coil(8, 6, 13, 4.5).box(foot, 1, 12.6, 14, 2.4, 0.4).tone(0.3);
}

// It trembles.
Figure note_block(Ground ground, int frame) {
  const double tremble = frame % kTrembling == 1 ? 0.5 : frame % kTrembling == 3 ? -0.5 : 0;
  const Material& cloth = shell_of(ground);
  return sprung(cloth).box(cloth, 1, 1, 14, 6 + tremble, 2.4).bulge(3);
}

// Piano keys from edge to edge, on a coil of bare steel: a dark one would be a mouth below them.
// One key after the other goes down.
Figure music_block(Ground ground, int frame) {
  const Material& felt = ground == DAY || ground == SNOW ? kMelody : shell_of(ground);
  Figure f;
  f.dots(kSteel, " a  b", 4, 9, {"bbbbbbaa", "aa....bb", "bbbbbbaa", "aabbbbbb"});
  f.box(felt, 1, 12.6, 14, 2.4, 0.4).tone(0.3);
  f.block(felt, 1, 1, 14, 7).tone(0.4).dot(kSkinTop, 4, 0, 2, 16, 6);
  for (int x : {3, 7, 11}) f.dot(kDark, 0, x, 2, 1, 6).dot(kDark, 0, x, 2, 2, 3);
  return f.dot(kSkinTop, 1, frame % kTrembling * 4, 6, 3, 2);
}

// A biscuit on a coil. It has cracked wide open, and crumbs fall: it bears one jump.
Figure cracked_biscuit(Style, int) {
  Figure f = sprung(kPlum);
  auto baked = [](double, double y) { return y < 2 ? 1 : y < 5 ? 0.75 : 0.5; };
  f.polygon(kBiscuit, {{1, 1}, {6, 1}, {7, 3}, {6, 4}, {8, 7}, {1, 7}}).paint(baked);
  f.polygon(kBiscuit, {{11, 1}, {15, 1}, {15, 7}, {9, 7}, {11, 5}, {10, 3}}).paint(baked);
  return f.dot(kBiscuit, 3, 2, 9, 2, 1).dot(kBiscuit, 3, 13, 10);
}

Drawing notes(Ground ground) {
  return [ground](Style, int frame) { return note_block(ground, frame); };
}
Drawing music(Ground ground) {
  return [ground](Style, int frame) { return music_block(ground, frame); };
}

constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kThemes = {.width = 16, .height = 16, .frames = 5};  // in the order of Ground
constexpr Frame kAlive = {.width = 16, .height = 16, .frames = kTrembling};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_noteblock", kThemes,
             [](Style, int frame) { return note_block(static_cast<Ground>(frame), 0); }),
    in_style(TESK, "spr_TESK_noteblock", kAlive, notes(DAY)),
    in_style(TESK, "spr_TESK_noteblock_night", kAlive, notes(NIGHT)),
    in_style(TESK, "spr_TESK_noteblock_dark", kAlive, notes(DARK)),
    in_style(TESK, "spr_TESK_noteblock_ice", kAlive, notes(ICE)),
    in_styles({PELK, KAVRA}, "noteblock", kAlive, notes(DAY)),
    in_style(ORVO, "spr_ORVO_musicblock", kThemes,
             [](Style, int frame) { return music_block(static_cast<Ground>(frame), 0); }),
    in_styles({TESK, PELK, KAVRA}, "musicblock", kAlive, music(DAY)),
    one_sheet("spr_noteblock_s", kTile, cracked_biscuit),
    placeholder("spr_noteblock_s_res", kTile, cracked_biscuit, 0),
};

}  // namespace
}  // namespace art

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// Note blocks are drums that throw off who lands on them: a plain one, one that plays tunes and a
// patched one that bears one jump.
namespace art {
namespace {

constexpr int kTrembling = 4;  // frames of an animated one

// clang-format off
constexpr Material kSkinTop  {{0x8c7468, 0xc4aa92, 0xf0dcc0, 0xfdf2de, 0xffffff}};
constexpr Material kPlum     {{0x3a1858, 0x642c8c, 0x9850c4, 0xc88ae8, 0xf0ccff}};
constexpr Material kPlumNight{{0x1c2058, 0x34408c, 0x5470c4, 0x8ca8e8, 0xd0e0ff}};
constexpr Material kPlumDark {{0x30303c, 0x505060, 0x80808e, 0xb4b4bc, 0xeaeaee}};
constexpr Material kPlumIce  {{0x2c5c98, 0x4c8cc8, 0x84c0ec, 0xbce4fa, 0xf4fdff}};
constexpr Material kMelody   {{0x6c1c4c, 0xa8346c, 0xe86898, 0xfca4bc, 0xffe0e4}};
constexpr Material kWornOut {{0x40344c, 0x6c5c7c, 0x9c8cac, 0xc8bcd0, 0xf4ecf8}};
// clang-format on

const Material& shell_of(Ground ground) {
  static constexpr const Material* kShells[] = {&kPlum, &kPlumNight, &kPlumDark, &kPlum, &kPlumIce};
  return *kShells[ground];
}

// Its skin trembles.
Figure drum(const Material& shell, int frame) {
  const double tremble = frame % kTrembling == 1 ? 0.5 : frame % kTrembling == 3 ? -0.5 : 0;
  Figure f;
  f.block(shell, 1, 1, 14, 14).bulge(2);
  f.block(kSkinTop, 1, 1, 14, 3 + tremble).bulge(1);
  return f.block(kSkinTop, 1, 13, 14, 2).bulge(1);
}

// Cords cross each other and keep the skins tight.
Figure lashing(double x) {
  return Figure().dots(kWhite, "....1", x, 6,
                       {"1    1", " 1  1 ", "  11  ", "  11  ", " 1  1 ", "1    1"});
}

Figure note_block(Ground ground, int frame) {
  return drum(shell_of(ground), frame).add(lashing(2)).add(lashing(8));
}
// Three bells in a rising row.
Figure music_block(Ground ground, int frame) {
  Figure f = drum(ground == DAY || ground == SNOW ? kMelody : shell_of(ground), frame);
  for (int i = 0; i < 3; ++i)
    f.circle(kCoin, 4 + 4 * i, 10.4 - 1.7 * i, i == frame % kTrembling ? 1.8 : 1.5);
  return f;
}
// Its skin is torn: once more, and it is gone.
Figure torn(Style, int) {
  Figure f = drum(kWornOut, 0).add(lashing(2)).add(lashing(8));
  f.polygon(kDark, {{4.6, 1}, {11.6, 1}, {10, 3.4}, {10.8, 5}, {8.4, 9}, {7.4, 5.6}, {5.4, 4.4}}, 0)
      .tone(0)
      .bare();
  return f.polygon(kSkinTop, {{4, 1}, {6.4, 1}, {7.6, 5.4}}, 0.2)
      .polygon(kSkinTop, {{12.4, 1}, {10.6, 1}, {9, 4.6}}, 0.2);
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
    one_sheet("spr_noteblock_s", kTile, torn),
    placeholder("spr_noteblock_s_res", kTile, torn, 0),
};

}  // namespace
}  // namespace art

#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>

#include "art/items/blocks/blocks.h"

// Blocks as each hand makes them: what breaks, what holds a prize, and what is left of that.
namespace art {
namespace {

// clang-format off
constexpr Material kCocoa    {{0x44200c, 0x6c3a14, 0x985a20, 0xc08038, 0xecb468}};
constexpr Material kGift     {{0x5c1c60, 0x942c80, 0xd0489c, 0xf078b8, 0xffb4d8}};
constexpr Material kInk      {{0x141a40, 0x1c2450, 0x2c3868, 0x50609c, 0x8c9cc8}};
constexpr Material kBoards   {{0x1c2450, 0x8c6838, 0xc09c58, 0xe0c484, 0xf8e8b8}};
constexpr Material kCream    {{0xb89c68, 0xd8c088, 0xf0deac, 0xf8ecc8, 0xfffae8}};
constexpr Material kWicker   {{0x40243c, 0x7c5438, 0xac7c48, 0xd0a864, 0xecd090}};
constexpr Material kCushion  {{0x123848, 0x1c5460, 0x2c7c80, 0x54a89c, 0xa0dcc4}};
constexpr Material kOldGold  {{0x6c4420, 0xa87430, 0xdca848, 0xf4d07c, 0xfff0bc}};
constexpr Material kGlaze    {{0x7088a8, 0xa8c0d8, 0xdcecf4, 0xf4fafc, 0xffffff}};
constexpr Material kCobalt   {{0x142c7c, 0x1c48b0, 0x3070d8, 0x68a4f0, 0xb4d8ff}};
constexpr Material kBronze   {{0x2c1c30, 0x503444, 0x80584c, 0xb88c60, 0xf0cc90}};
constexpr Material kLamplight{{0xc05018, 0xf08c20, 0xffbc40, 0xffe484, 0xfffce0}};
constexpr Material kRibbon    {{0x701c3c, 0xb02c50, 0xe8486c, 0xfc8c98, 0xffd4d0}};
constexpr Material kPalePaper{{0x40304c, 0x8c7890, 0xac98a8, 0xc8b8c0, 0xe0d4d8}};
constexpr Material kFaded    {{0x3c3444, 0x605868, 0x8c8490, 0xb4acb4, 0xdcd4d8}};

// clang-format on

// Boards and wicker.
enum Wall { BOARDS, WICKER };
constexpr int kWall = 16;  // px
// clang-format off
constexpr std::initializer_list<const char*> kWalls = {
    "aaaaaaaaaaaaaaaa aaaaaaaaaaaaaaaa",
    "aeeeeeeeeeeeeeea adeedbdcdcadeeda",
    "aeaeddccddeeeaea acccccececacccca",
    "adddeeeeddccddda adeedbececadeeda",
    "acccddddccccccca acccccdcdcacccca",
    "aaaaaaaaaaaaaaaa aaaaaabcbcaaaaaa",
    "aeeeeeaaeeeeeeea adcdcadeedbdcdca",
    "aeaedcaacdeeeaea aececacccccececa",
    "addeecaaceeeddda aececadeedbececa",
    "aacccaaaacccccaa adcdcacccccdcdca",
    "aaaaaaaaaaaaaaaa abcbcaaaaaabcbca",
    "aeeeeeeeeeeeeeea adeedbdcdcadeeda",
    "aeaeeeddcddeeaea acccccececacccca",
    "adddcceeeeedddda adeedbececadeeda",
    "acccccccddccccca acccccdcdcacccca",
    "aaaaaaaaaaaaaaaa aaaaaaaaaaaaaaaa",
};
// clang-format on

Figure wall(Wall which, const Material& material) {
  Figure f;
  int y = 0;
  for (std::string_view row : kWalls) {
    const std::string own(row.substr(static_cast<std::size_t>(which * (kWall + 1)), kWall));
    f.dots(material, "abcde", 0, y++, {own.c_str()});
  }
  return f;
}

Figure whole(const Material& material) { return Figure().block(material, 1, 1, 14, 14); }

// Whatever holds a prize is tied with a ribbon and a bow: open it. Now and then the bow shines.
Figure tied(Figure f, const Material& ribbon, int frame) {
  f.dot(ribbon, 3, 7, 5, 2, 10).dot(ribbon, 1, 9, 6, 1, 9);
  const char* key = frame == 5 || frame == 6 ? "a b #" : "a b#";
  return f.dots(
      ribbon, key, 1, 1,
      {"..###....###..", ".#####..#####.", ".##aa####aa##.", "..####bb####..", "...###..###..."});
}

// --- Orvo: chocolate and gifts -------------------------------------------------------------------

Figure chocolate() {
  Figure f = whole(kCocoa).tone(0);
  for (int x : {1, 8})
    for (int y : {1, 6, 11})
      f.dot(kCocoa, 3, x, y, 7, 4)
          .dot(kCocoa, 1, x + 1, y + 1, 6, 3)
          .dot(kCocoa, 2, x + 1, y + 1, 5, 2);
  return f;
}
Figure gift(int frame) {
  Figure f = whole(kGift).tone(0.5);
  return tied(f.dot(kGift, 3, 1, 1, 14, 4).dot(kGift, 0, 1, 5, 14), kCoin, frame);
}
// Only its folded sheet is left.
Figure opened_gift() {
  Figure f = whole(kPalePaper).tone(0).dot(kPalePaper, 2, 1, 1, 14, 14);
  for (int i = 0; i < 7; ++i)
    f.dot(kPalePaper, 3, 1 + i, 1 + i, 14 - 2 * i).dot(kPalePaper, 1, 1 + i, 14 - i, 14 - 2 * i);
  return f;
}

// --- Tesk: boards that are nailed together, and blocks to print from ---------------------------

Figure boards() { return wall(BOARDS, kBoards); }
Figure printing_block(int frame) {
  Figure f = whole(kInk).tone(0.25);
  f.dot(kBoards, 0, 1, 12, 14).dot(kBoards, 2, 1, 13, 14, 2);
  f.dot(kCream, 0, 1, 7, 14, 2).dot(kCream, 0, 7, 1, 2, 14);  // a cord, which crosses below the bow
  return f.dots(
      kCream, frame == 5 || frame == 6 ? "    #" : "  # ", 1, 2,
      {"..............", ".###......###.", "#####.##.#####", "##############", "#####.##.#####",
       ".###..##..###.", "....##..##....", "...##....##...", "..##......##.."});
}
Figure planed_block() {
  return whole(kBoards)
      .tone(0.5)
      .dot(kBoards, 0, 1, 12, 14)
      .dot(kBoards, 1, 1, 13, 14, 2)
      .dot(kBoards, 1, 3, 4, 7)
      .dot(kBoards, 1, 6, 8, 7);
}

// --- Pelk: wicker, and cushions with something in them -----------------------------------------

Figure wicker() { return wall(WICKER, kWicker); }
Figure cushion(int frame) {
  Figure f;
  for (double x : {2., 14.})
    for (double y : {2., 14.}) f.circle(kOldGold, x, y, 1.2);
  f.polygon(kCushion,
            {{2, 2}, {8, 1.4}, {14, 2}, {14.6, 8}, {14, 14}, {8, 14.6}, {2, 14}, {1.4, 8}}, 0.4)
      .tone(0.3);
  f.dot(kOldGold, 2, 1, 10, 14, 2).dot(kOldGold, 0, 1, 12, 14).dot(kOldGold, 2, 7, 1, 2, 14);
  return f.dots(kRibbon, frame == 5 || frame == 6 ? "a   #" : "a  #", 1, 1,
                {"..............", "..###....###..", ".#####..#####.", ".####a##a####.",
                 ".####a##a####.", "..###.##.###..", "....##..##....", "...##....##..."});
}
Figure flat_cushion() {
  Figure f = whole(kFaded).tone(0.5);
  for (int i = 2; i < 14; ++i) f.dot(kFaded, 1, i, i).dot(kFaded, 1, 15 - i, i);  // creases
  return f.circle(kFaded, 8, 8, 1.9);
}

// --- Kavra: glazed tiles and lanterns ----------------------------------------------------------

Figure tiles() {
  Figure f = whole(kFaded).tone(0.3);
  for (double x : {1.2, 8.2})
    for (double y : {1.2, 8.2}) f.box(kGlaze, x, y, 6.6, 6.6, 0.5).bulge(1.2);
  for (int x : {-1, 1})
    for (int y : {-1, 1}) {  // a leaf on each, together a flower
      f.ellipse(kCobalt, 8 + x * 2.9, 8 + y * 2.9, 2.9, 1.5, x == y ? -45 : 45).soft();
      f.circle(kCobalt, 8 + x * 5.4, 8 - y * 5.4, 1).soft();
    }
  // From below they have been hit before: a corner is lost. What one stands on is whole.
  f.polygon(kDark, {{0, 16}, {0, 12}, {2.4, 12.6}, {3.6, 14}, {5.6, 16}}).bare().tone(0.3);
  return f.path(kDark, {{11.6, 15}, {10.4, 12.6}, {12, 10.6}, {9.4, 8}}, 0.55).bare().tone(0.1);
}
Figure lamp(const Material& glass, double light) {
  Figure f = whole(kBronze).bulge(1.4);
  return f.box(glass, 2.8, 3.6, 10.4, 9.4, 1.6).texture([light](double x, double y) {
    return std::clamp(light - std::hypot(x - 8, y - 8.6) / 8, 0.0, 1.0);
  });
}
Figure lantern(int frame) {
  const bool flares = frame % 4 == 2;
  Figure f = lamp(kLamplight, flares ? 1.2 : 1.1);
  f.box(kRibbon, 6.8, 4, 2.4, 11, 0);
  for (double side : {-1.0, 1.0})
    f.ellipse(kRibbon, 8 + 3.2 * side, 3.8, 3.2, 2, 20 * side)
        .ellipse(kRibbon, 8 + 3.4 * side, 3.8, 1.4, 0.7, 20 * side)
        .tone(0)
        .bare();
  return f.circle(kRibbon, 8, 4.4, 1.5);
}
Figure dark_lantern() {
  return lamp(kInk, 0.8).limb(kFaded, 5, 10, 9.6, 5, 0.6).bare().opacity(0.4);
}

}  // namespace

const Make& make_of(Style style) {
  static constexpr Make kMakes[] = {
      {chocolate, gift, opened_gift, &kCocoa, &kGift, &kPalePaper, &kCoin},
      {boards, printing_block, planed_block, &kBoards, &kInk, &kBoards, &kCream},
      {wicker, cushion, flat_cushion, &kWicker, &kCushion, &kFaded, &kOldGold},
      {tiles, lantern, dark_lantern, &kGlaze, &kBronze, &kBronze, &kLamplight},
  };
  return kMakes[style];
}

}  // namespace art

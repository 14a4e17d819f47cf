#include <algorithm>
#include <array>
#include <string>

#include "art/lettering.h"
#include "art/picture.h"
#include "art/ui/number_plates.h"

// Number fonts: fixed width, frame i is the i-th glyph of "0123456789" (dates: also "/:").
namespace art {
namespace {

// 6 x 7 pixels in a cell of 8 x 9.
using Digits = std::array<std::array<const char*, 7>, 10>;
constexpr Digits kBold = {{
    {".####.", "##..##", "##..##", "##..##", "##..##", "##..##", ".####."},
    {"..##..", ".###..", "..##..", "..##..", "..##..", "..##..", ".####."},
    {".####.", "##..##", "....##", "..###.", ".##...", "##....", "######"},
    {".####.", "##..##", "....##", "..###.", "....##", "##..##", ".####."},
    {"...##.", "..###.", ".####.", "##.##.", "######", "...##.", "...##."},
    {"######", "##....", "#####.", "....##", "....##", "##..##", ".####."},
    {"..###.", ".##...", "##....", "#####.", "##..##", "##..##", ".####."},
    {"######", "....##", "...##.", "..##..", "..##..", ".##...", ".##..."},
    {".####.", "##..##", "##..##", ".####.", "##..##", "##..##", ".####."},
    {".####.", "##..##", "##..##", ".#####", "....##", "...##.", ".###.."},
}};

// Cut out of paper with straight cuts, a corner off here and there.
constexpr Digits kPaper = {{
    {".#####", "##..##", "##..##", "##..##", "##..##", "##..##", "#####."},
    {".####.", "...##.", "...##.", "...##.", "...##.", "...##.", "...##."},
    {"#####.", "....##", "....##", ".#####", "##....", "##....", "######"},
    {"#####.", "....##", "....##", "..####", "....##", "....##", "#####."},
    {"##..##", "##..##", "##..##", "######", "....##", "....##", "....##"},
    {"######", "##....", "##....", "#####.", "....##", "....##", "#####."},
    {".#####", "##....", "##....", "######", "##..##", "##..##", "#####."},
    {"######", "....##", "....##", "...##.", "...##.", "..##..", "..##.."},
    {".####.", "##..##", "##..##", "######", "##..##", "##..##", ".####."},
    {".#####", "##..##", "##..##", "######", "....##", "....##", "#####."},
}};
// Carved fat, with serifs.
constexpr Digits kWoodType = {{
    {".####.", "###.##", "###.##", "###.##", "###.##", "###.##", ".####."},
    {"..###.", ".####.", "..###.", "..###.", "..###.", "..###.", ".#####"},
    {".####.", "##.###", "...###", "..###.", ".###..", "###..#", "######"},
    {"#####.", "#..###", "...###", "..###.", "...###", "#..###", "#####."},
    {"...##.", "..###.", ".####.", "#.###.", "######", "..###.", ".#####"},
    {"######", "###..#", "###...", "#####.", "...###", "##.###", ".####."},
    {"..####", ".##...", "###...", "#####.", "###.##", "###.##", ".####."},
    {"######", "#..###", "...##.", "..###.", "..##..", ".###..", ".###.."},
    {".####.", "###.##", "###.##", ".####.", "##.###", "##.###", ".####."},
    {".####.", "##.###", "##.###", ".#####", "...###", "...##.", "####.."},
}};

// Stitched as carpets have them: all that is round ends in a point.
constexpr Digits kStitched = {{
    {"..##..", ".#..#.", "##..##", "##..##", "##..##", ".#..#.", "..##.."},
    {"..##..", ".###..", "..##..", "..##..", "..##..", "..##..", ".####."},
    {"..##..", ".#..#.", "....##", "...##.", "..##..", ".##...", "######"},
    {"..##..", ".#..#.", "....##", "..###.", "....##", ".#..#.", "..##.."},
    {"...#..", "..##..", ".###..", "##.##.", "######", "...##.", "...##."},
    {"######", "##....", "####..", "...##.", "....##", ".#..#.", "..##.."},
    {"..##..", ".#....", "##....", "##.#..", "###.##", ".#..#.", "..##.."},
    {"######", "....##", "...##.", "...##.", "..##..", "..##..", "..##.."},
    {"..##..", ".#..#.", ".#..#.", "..##..", "##..##", ".#..#.", "..##.."},
    {"..##..", ".#..#.", "##.###", "..#.##", "....##", "....#.", "..##.."},
}};

struct Ink {
  Material material;
  int top, bottom;  // tones of the upper and the lower rows
};

void put(Figure& f, const Digits& digits, int digit, double x, double y, const Ink& ink) {
  int row = 0;
  for (const char* pixels : digits[static_cast<std::size_t>(digit)]) {
    std::string key(5, ' ');
    key[static_cast<std::size_t>(row < 4 ? ink.top : ink.bottom)] = '#';
    f.dots(ink.material, key.c_str(), x, y + row++, {pixels});
  }
}

Figure bold(int digit, const Ink& ink) {
  Figure f;
  put(f, kBold, digit, 1, 1, ink);
  return f;
}

constexpr Ink kPlainInk{kWhite, 4, 4}, kPaperInk{kPaperNumbers, 1, 1}, kBrownInk{kGold, 0, 0};

// Of coloured paper, for a white label.
Figure cut_out(Style, int digit) {
  Figure f;
  put(f, kPaper, digit, 1, 1, kPaperInk);
  return f;
}
// One of a row of letters as a printer sets them.
Figure wood_type(Style, int digit) {
  Figure f = type_plate(0, 8);
  put(f, kWoodType, digit, 1, 1, {kTypeInk, 0, 0});
  return f;
}
// Gold on a ribbon, stitch by stitch.
Figure cross_stitched(Style, int digit) {
  Figure f = ribbon(0, 8);
  put(f, kStitched, digit, 1, 1, {kStitches, 3, 3});
  int y = 1;
  for (const char* pixels : kStitched[static_cast<std::size_t>(digit)]) {
    for (int x = 0; x < 6; ++x)
      if (pixels[x] == '#' && (x + y) % 2 == 0) f.dot(kStitches, 4, x + 1, y);
    ++y;
  }
  return f;
}

// Smooth numbers, as high as the cell.
Drawing round(double width, double height, double thickness, const Material& material) {
  return [=](Style, int frame) {
    char32_t digit = U'0' + static_cast<char32_t>(frame);
    double wide = big_letter_width(digit, height - 2, thickness);
    double squeeze = std::min(1.0, (width - 2) / wide);
    Figure edge = big_letter(digit, 1, 1, height - 2, thickness, kDark);
    return edge.add(big_letter(digit, 1, 1, height - 2, thickness, material))
        .scale(squeeze, 1, 1, 0)
        .move((width - 2 - wide * squeeze) / 2, 0);
  };
}

Figure date_sign(Style, int frame) {
  constexpr int kSignWidth = 6;
  const char* sign[] = {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "/", ":"};
  double x = (kSignWidth - 1 - small_text_width(sign[frame])) / 2;
  return small_text(sign[frame], x, -1, kWhite);
}

constexpr Frame kHud{.width = 8, .height = 9, .frames = 10};

const Pictures pictures = {
    in_style(ORVO, "spr_wdigits_ORVO", kHud, cut_out),
    in_style(TESK, "spr_wdigits_TESK", kHud, wood_type),
    in_style(PELK, "spr_wdigits", kHud, cross_stitched),
    in_style(KAVRA, "spr_wdigits_KAVRA", {.width = 9, .height = 12, .frames = 10},
             round(9, 12, 2.6, kWhite)),
    in_style(KAVRA, "spr_wdigits_KAVRA_points", {.width = 8, .height = 12, .frames = 10},
             round(8, 12, 2.2, kCoin)),
    in_style(KAVRA, "spr_big_digits", {.width = 13, .height = 16, .frames = 10},
             round(13, 16, 3.2, kWhite)),
    in_style(PELK, "spr_time_digits", kHud, [](Style, int i) { return bold(i, kBrownInk); }),
    in_style(PELK, "spr_time_digits_white", kHud, [](Style, int i) { return bold(i, kPlainInk); }),
    in_style(PELK, "spr_numbers_datetime", {.width = 6, .height = 9, .frames = 12}, date_sign),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>
#include <vector>

#include "art/materials.h"
#include "art/picture.h"

// Eggs of the companion, as one darns socks over: wound with thread.
namespace art {
namespace {

// clang-format off
constexpr Material kHoney {{0x8c5c28, 0xc89440, 0xf4cc7c, 0xfcecc0, 0xffffff}};
constexpr Material kRed   {{0x8c2c44, 0xcc5458, 0xfc9c84, 0xffd4b8, 0xffffff}};
constexpr Material kPin   {{0x3a1c60, 0x643a9c, 0x9a66d8, 0xc89cf4, 0xf0d8ff}};
// clang-format on

constexpr int kRest = 4;  // the frame that the placed ones rest on

Figure crack(double x, double y, double size) {
  Figure f;
  for (int i = 0; i < 4; ++i)
    f.limb(kDark, x + i * size, y + (i % 2) * size, x + (i + 1) * size, y + (i % 2 ? 0 : size), 0.5)
        .bare();
  return f;
}

// Broad below, so that it rests.
std::vector<Point> egg_shape(double size) {
  std::vector<Point> rim;
  for (int i = 0; i < 24; ++i) {
    const double turn = i * std::numbers::pi / 12, up = std::cos(turn);
    const double wide = up > 0 ? 4.4 - 1.5 * up : 4.4;
    rim.push_back({(8 + wide * std::sin(turn)) * size, (9.6 - (up > 0 ? 6 : 3.6) * up) * size});
  }
  return rim;
}
// Thread of its own colour goes all round it, always aslant.
void wind(Figure& f, const Material& shell, double size) {
  for (double y : {5.4, 8.6, 11.8})
    f.limb(shell, 4 * size, (y + 1.2) * size, 12 * size, (y - 1.6) * size, 0.4 * size)
        .bare()
        .tone(0.25);
}

// It rocks once and is still; in Pelk the second frame is cracked.
Figure egg(const Material& shell, Style style, int frame) {
  constexpr double kRocking[] = {0, 8, 0, -8, 0};
  Figure f;
  f.polygon(shell, egg_shape(1), 1.4);
  wind(f, shell, 1);
  if (style == KAVRA)  // an empty shell: nothing hatches there
    f.polygon(
         kDark,
         {{-4, -4}, {20, -4}, {20, 7}, {13, 9.4}, {10.4, 6.6}, {8, 9}, {5.4, 6.4}, {3, 9}, {-4, 7}})
        .cut();
  if (style == PELK && frame == 1) f.add(crack(3.4, 6, 2.3));
  return f.turn(kRocking[frame], 8, 14);
}
Drawing small(const Material& shell) {
  return [&shell](Style style, int frame) { return egg(shell, style, frame); };
}
// Twice as large, with more of the thread.
Figure large(Style, int frame) {
  Figure f;
  f.polygon(kRed, egg_shape(2), 2.8);
  wind(f, kRed, 2);
  return frame == 1 ? f.add(crack(6.4, 12, 4.8)) : f;
}
Figure bits(Style, int frame) {
  Figure f;
  return f.polygon(kWhite, {{1.6, 2}, {5, 1.4}, {6.6, 4}, {4, 6.6}, {3.4, 4.4}}, 0.2)
      .dot(kPin, 2, 4, 3)
      .turn(90 * frame, 4, 4);
}

constexpr Frame kEgg = {.width = 16, .height = 16, .frames = kRest + 1};
constexpr Frame kLarge = {.width = 32,
                          .height = 32,
                          .xorigin = 16,
                          .yorigin = 16,
                          .frames = kRest + 1,
                          .box = {4, 3, 27, 31}};
constexpr Frame kBits = {.width = 8, .height = 8, .xorigin = 4, .yorigin = 4, .frames = 4};

const Pictures pictures = {
    as(Role::item, in_styles({PELK, KAVRA}, "egg", kEgg, small(kHoney))),
    as(Role::item, in_style(PELK, "spr_egg_red", kLarge, large)),
    as(Role::item, in_style(KAVRA, "spr_KAVRA_egg_red", kEgg, small(kRed))),
    as(Role::plain, in_styles({PELK, KAVRA}, "egg_bits", kBits, bits)),
};

}  // namespace
}  // namespace art

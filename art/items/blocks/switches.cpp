#include <cmath>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What can be switched. The switch buttons one of two kinds of blocks into the world: a light one
// with round buttons or a dark one with square buttons that stand on a corner. What the coin switch
// rules bears that switch's picture. Four pins hold the place of what is not there.
namespace art {
namespace {

// clang-format off
constexpr Material kLime   {{0x4c5c14, 0x80942c, 0xc4d850, 0xe8f48c, 0xfcffd8}};
constexpr Material kPlum   {{0x2c0c30, 0x4c184c, 0x782c70, 0xb05ca0, 0xe8b0dc}};
constexpr Material kHorn   {{0x5c3c38, 0xa8887c, 0xf0e0c4, 0xfcf4e0, 0xffffff}};
constexpr Material kJewel  {{0x0c4c5c, 0x148088, 0x30c0b4, 0x84ecd0, 0xe4fff0}};
constexpr Material kShock  {{0x38186c, 0x5c2cb0, 0x8c50ec, 0xc094ff, 0xf0dcff}};
// clang-format on

constexpr int kBeat = 4;  // frames of a glowing one

enum Kind { ROUND, SQUARE };
const Material& cloth_of(Kind kind) { return kind == ROUND ? kLime : kPlum; }

Figure button(Kind kind, const Material& horn, double x, double size) {
  const double y = 8, corner = size * 1.24;
  if (kind == ROUND) return Figure().circle(horn, x, y, size);
  return Figure().polygon(
      horn, {{x, y - corner}, {x + corner, y}, {x, y + corner}, {x - corner, y}}, 0.2);
}
void holes(Figure& f, const Material& horn, double x) {
  for (int side : {-2, 1}) f.dot(horn, 0, x + side, 6).dot(horn, 0, x + side, 9);
}

// A button in a slot: it slides to the other end and becomes the other kind's.
Drawing state_block(Kind kind) {
  return [kind](Style, int frame) {
    const double glow = frame % kBeat == 2 ? 0.55 : 0.4, x = kind == ROUND ? 10 : 6;
    Figure f;
    f.block(kIron, 1, 1, 14, 14).bulge(2).limb(cloth_of(kind), 5, 8, 11, 8, 3.5).tone(glow);
    f.add(button(kind, kHorn, x, 3.9).bulge(1.4));
    holes(f, kHorn, x);
    return f;
  };
}

// Light and dark, so that they are seen before every sky.
void pins(Figure& f, const Material& heads) {
  for (int right : {0, 1})
    for (int low : {0, 1})
      f.dot(heads, 1, right ? 13 : 1, low ? 13 : 1, 2, 2)
          .dot(heads, 3, right ? 13 : 1, low ? 13 : 1, 2)
          .dot(heads, 0, right ? 12 : 3, low ? 12 : 3);
}
double twisted(double x, double) { return std::fmod(std::floor(x), 4) < 2 ? 0.75 : 0.1; }

Drawing platform(Kind kind) {
  return [kind](Style, int frame) {
    const Material& cloth = cloth_of(kind);
    Figure f;
    if (frame == 1) {
      f.block(cloth, 1, 1, 14, 14).bulge(2.4).add(button(kind, kHorn, 8, 4.8).bulge(1.4));
      holes(f, kHorn, 8);
      return f;
    }
    pins(f, cloth);
    return f.add(button(kind, cloth, 8, 5).texture(twisted).bare())
        .add(button(kind, cloth, 8, 3.6).cut());
  };
}

Figure coin_block(Style, int frame) {
  Figure f;
  if (frame == 1) {
    pins(f, kJewel);
    return f.dots(kJewel, "a d ", 5, 3,
                  {".ddda.", "ddddaa", "dd..da", "dd..da", "dd..da", "dd..da", "dd..da", "dd..da",
                   "ddddaa", ".ddaa."});
  }
  constexpr std::uint32_t kAir = 0x60a8ff;
  f.block(mixed(kJewel, kAir, 0.4), 1, 1, 14, 14).tone(0.8);
  f.dots(kCoin, "abcde", 5, 2, {".dddd.", "ddaacd", "ddaacc", "ddaacc", "ddaacc", ".cccc."});
  return f.dot(kJewel, 1, 3, 9, 10, 2).dot(kDark, 1, 6, 11, 4).dot(kIron, 1, 2, 12, 12, 2);
}

// A flat button on a plunger, with room to tread it down, and on it a coin. Light runs along its
// edge.
Figure coin_switch_up(Style, int frame) {
  Figure f;
  f.box(kDark, 5, 11, 6, 2, 0).tone(0.2);
  f.box(kJewel, 1.6, 8.4, 12.8, 3, 0.8).tone(0.5);
  f.box(kIron, 1, 13, 14, 2, 0.6);
  f.dots(kCoin, "abcde", 5, 1,
         {".dddd.", "ddaacd", "ddaacc", "ddaacc", "ddaacc", "ddaacc", ".cccc."});
  return f.dot(kWhite, 4, 3 + frame % kBeat * 2, 9, 3, 1);
}
Figure coin_switch_flat(Style, int) {
  Figure f;
  return f.limb(kJewel, 3, 12, 13, 12, 1.4).box(kIron, 1, 12.4, 14, 2.6, 0.8);
}

// As heavy as a weight on a grocer's scales, with a handle: where it lands, all feel it.
Figure shock_block(Style, int frame) {
  Figure f;
  f.path(kIron, {{4.6, 6}, {4.6, 2.2}, {11.4, 2.2}, {11.4, 6}}, 1.2);
  f.polygon(kShock, {{2.6, 5.2}, {13.4, 5.2}, {15, 15}, {1, 15}}, 0.1).bulge(2);
  f.dots(kCoin, "    #", 4, 7,
         {"#..##..#", ".#.##.#.", "..####..", "########", "..####..", ".#.##.#.", "#..##..#"});
  // By theme it looks darker, not different.
  constexpr double kShades[] = {0, 0.25, 0.3, 0.2, 0.1};
  return f.repaint([&](const Material& m) { return mixed(m, 0x2c3c70, kShades[frame]); });
}

// The shock spreads in two jagged rings.
Figure burst(Style, int frame) {
  const double t = (frame + 1) / 6.0;
  Figure f;
  for (double size : {28.0, 18.0}) {
    std::vector<Point> ring;
    for (int i = 0; i <= 16; ++i)
      ring.push_back(Point{32 + size * t * (i % 2 ? 0.82 : 1.05) * std::cos(i * 0.3927),
                           32 + size * t * (i % 2 ? 0.82 : 1.05) * std::sin(i * 0.3927)});
    f.path(size > 20 ? kShock : kCoin, ring, 2.6 * (1.15 - t)).tone(0.9);
  }
  return f.ghostly(1.1 - t * 0.7);
}

constexpr Frame kTile = {.width = 16, .height = 16};
constexpr Frame kBeating = {.width = 16, .height = 16, .frames = kBeat};
constexpr Frame kTwo = {.width = 16, .height = 16, .frames = 2};

const Pictures pictures = {
    in_all_styles("onoffblock_on", kBeating, state_block(ROUND)),
    in_all_styles("onoffblock_off", kBeating, state_block(SQUARE)),
    in_all_styles("onoffplatform", kTwo, platform(ROUND)),
    in_all_styles("onoffplatform_blue", kTwo, platform(SQUARE)),
    in_all_styles("pblock", kTwo, coin_block),
    in_all_styles("pswitch", kBeating, coin_switch_up),
    one_sheet("spr_pswitch_press", kTile, coin_switch_flat),
    in_all_styles({"spr_ORVO_pow", "spr_TESK_pow", "spr_block_pow", "spr_KAVRA_pow"},
                  {.width = 16, .height = 16, .frames = 5}, shock_block),
    as(Role::plain,
       in_all_styles("pow_explode",
                     {.width = 64, .height = 64, .xorigin = 24, .yorigin = 24, .frames = 6},
                     burst)),
};

}  // namespace
}  // namespace art

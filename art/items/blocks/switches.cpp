#include <cmath>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What can be switched: blocks of paper, put up for a while. The switch brings a light kind with a
// corner turned up, or a dark one that is buttoned on at its corners. The coin switch has blocks of
// its own blue. Of what is gone a net is left, with the same mark, and one falls through.
namespace art {
namespace {

// clang-format off
constexpr Material kLime   {{0x4c5c14, 0x80942c, 0xc4d850, 0xe8f48c, 0xfcffd8}};
constexpr Material kPlum   {{0x2c0c30, 0x4c184c, 0x782c70, 0xb05ca0, 0xe8b0dc}};
constexpr Material kHorn   {{0x5c3c38, 0xa8887c, 0xf0e0c4, 0xfcf4e0, 0xffffff}};
constexpr Material kJewel  {{0x0c4468, 0x1474a0, 0x2cacd4, 0x84dcf0, 0xe4faff}};
constexpr Material kShock  {{0x38186c, 0x5c2cb0, 0x8c50ec, 0xc094ff, 0xf0dcff}};
// clang-format on

constexpr int kBeat = 4;  // frames of a glowing one

// A lever that stands in its slot, between the dark kind and the light one. It leans to the kind
// that is there.
Drawing state_block(const Material& there) {
  return [&there](Style, int frame) {
    const double glow = frame % kBeat == 2 ? 0.7 : 0.55;
    Figure lever;
    lever.dots(kDark, "#", 6, 2,
               {"...####.", "..######", "..######", "..######", "..######", "...####.", "..###...",
                ".###....", ".###...."});
    lever.dot(kHorn, 4, 9, 3, 4, 4);
    if (there == kPlum) lever.mirror(8);
    Figure f;
    f.block(kIron, 1, 1, 14, 14).tone(0.1);
    f.box(kPlum, 2, 2, 6, 12, 0).tone(glow).soft();
    f.box(kLime, 8, 2, 6, 12, 0).tone(glow).soft();
    return f.add(lever).dot(kDark, 0, 4, 11, 8, 3).dot(kIron, 3, 5, 12, 6, 2);
  };
}

constexpr int kCell = 16;
constexpr int kTurned = 7;            // px of a corner
constexpr int kLine = 0, kLight = 3;  // tones

// The lower right corner lies turned up on the paper.
Figure dog_ear(const Material& paper, double border) {
  const double at = kCell - border - kTurned;
  Figure f;
  for (int row = 0; row < kTurned; ++row) {
    const int wide = kTurned - row;
    f.dot(paper, kLight, at, at + row, wide).dot(paper, kLine, at + wide - 1, at + row);
  }
  return f.dot(paper, kLine, at, at, kTurned).dot(paper, kLine, at, at, 1, kTurned);
}

// A quarter of each is seen; the rest lies on the neighbours.
Figure buttons(const Material& paper, double border) {
  constexpr int kRadius = 4;
  Figure f;
  for (int corner = 0; corner < 4; ++corner) {
    Figure quarter;
    for (int rim : {1, 0})
      for (int row = 0; row < kRadius + rim; ++row)
        quarter.dot(paper, rim ? kLine : kLight, border, border + row,
                    std::round(std::sqrt(std::pow(kRadius + rim, 2) - std::pow(row + 0.5, 2))));
    if (corner % 2) quarter.mirror(kCell / 2);
    if (corner / 2) quarter.flip(kCell / 2);
    f.add(quarter);
  }
  return f;
}

Figure switched(const Material& paper, bool there) {
  constexpr double kThread = 0.8, kHole = 0.2;  // opacity
  constexpr int kMesh = 4;                      // px
  const bool buttoned = paper == kPlum;
  const double cut = buttoned ? 0 : kTurned;
  Figure f;
  if (there)
    f.block(paper, 1, 1, 14, 14).tone(0.5).dot(paper, 3, 1, 1, 14).dot(paper, 1, 1, 14, 14);
  else
    f.polygon(paper, {{0, 0}, {kCell, 0}, {kCell, kCell - cut}, {kCell - cut, kCell}, {0, kCell}})
        .tone(0.6)
        .bare()
        .opacity([](double x, double y) {
          const int column = std::floor(x), row = std::floor(y);
          const bool thread = (column + row) % kMesh == 0 || (column - row + kCell) % kMesh == 0;
          return thread ? kThread : kHole;
        });
  return f.add(buttoned ? buttons(paper, there) : dog_ear(paper, there));
}
Figure light_block(Style, int there) { return switched(kLime, there); }
Figure dark_block(Style, int there) { return switched(kPlum, there); }
Figure coin_block(Style, int gone) { return switched(kJewel, !gone); }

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

// An iron weight with a tall handle. Where it comes down, the ground jolts.
Figure shock_block(Style, int frame) {
  Figure f;
  f.dots(kIron, "#", 4, 0,
         {".######.", "########", "##....##", "##....##", "##....##", "##....##"});
  f.polygon(kShock, {{4, 5.6}, {12, 5.6}, {13, 11.6}, {3, 11.6}}, 0.1).bulge(2);
  f.dots(kCoin, "  #", 0, 13, {"#...##...##...##", "##.#..#.#..#.##.", ".##....#....##.."});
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
    in_all_styles("onoffblock_on", kBeating, state_block(kLime)),
    in_all_styles("onoffblock_off", kBeating, state_block(kPlum)),
    in_all_styles("onoffplatform", kTwo, light_block),
    in_all_styles("onoffplatform_blue", kTwo, dark_block),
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

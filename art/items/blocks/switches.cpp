#include <cmath>

#include "art/items/blocks/blocks.h"
#include "art/picture.h"

// What can be switched, told by shape as well as by colour: the sun state is warm and has rays, the
// moon state cool and hollow; what the coin switch holds is cut like a jewel. What lets one
// through is only an outline of itself.
namespace art {
namespace {

// clang-format off
constexpr Material kSun    {{0x701828, 0xb43030, 0xf05a3c, 0xffa060, 0xffe0a0}};
constexpr Material kMoon   {{0x18307c, 0x2c54b8, 0x4c88f0, 0x8cc0ff, 0xdcf2ff}};
constexpr Material kJewel  {{0x0c4c5c, 0x148088, 0x30c0b4, 0x84ecd0, 0xe4fff0}};
constexpr Material kShock  {{0x38186c, 0x5c2cb0, 0x8c50ec, 0xc094ff, 0xf0dcff}};
// clang-format on

constexpr int kBeat = 4;  // frames of a glowing one

// A switch that slides, as on a lamp: its knob is at the right when the sun is on, with a stroke
// for on and a ring for off in the free half.
Drawing state_block(bool on) {
  return [on](Style, int frame) {
    const double glow = frame % kBeat == 2 ? 0.4 : 0, knob = on ? 10.8 : 5.2;
    Figure f;
    f.block(kIron, 1, 1, 14, 14).bulge(2).limb(on ? kSun : kMoon, 5, 8, 11, 8, 3.9).tone(0.5);
    if (on)
      f.dot(kWhite, 4, 4, 6, 2, 4);
    else
      f.dots(kWhite, "    #", 9, 6, {".##.", "#..#", "#..#", ".##."});
    return f.circle(kWhite, knob, 8, 2.7 + glow).bulge(1.6);
  };
}

// The sign of that switch, on all that obeys it. Only what switches has a white mark.
void slider(Figure& f, const Material& material, bool on, const char* key) {
  if (on)
    f.dots(material, key, 3, 5,
           {".########.", "#....#####", "#....#####", "#....#####", "#....#####", ".########."});
  else
    f.dots(material, key, 3, 5,
           {".########.", "#####....#", "#####....#", "#####....#", "#####....#", ".########."});
}

// Stitches along the edge: what was here comes back.
Figure outline(const Material& material) {
  Figure f;
  for (int i = 1; i < 15; i += 4)
    f.dot(material, 2, i, 0, 3)
        .dot(material, 2, i, 15, 3)
        .dot(material, 2, 0, i, 1, 3)
        .dot(material, 2, 15, i, 1, 3);
  return f.block(material, 1, 1, 14, 14).tone(0.5).bare().opacity(0.18);
}

Drawing platform(const Material& material, bool on) {
  return [&material, on](Style, int frame) {
    Figure f;
    if (frame == 0)
      slider(f = outline(material), material, on, "  #");
    else
      slider(f.block(material, 1, 1, 14, 14).bulge(2.4), material, on, "#");
    return f;
  };
}

Figure jewel(Style, int frame) {
  Figure f;
  if (frame == 1) {  // its corners and its cut
    for (int x : {0, 10})
      for (int y : {0, 15}) f.dot(kJewel, 2, x, y, 6).dot(kJewel, 2, y, x, 1, 6);
    for (int i : {2, 3, 4})
      for (int x : {i, 15 - i}) f.dot(kJewel, 2, x, i).dot(kJewel, 2, x, 15 - i);
    for (int side : {5, 10}) f.dot(kJewel, 2, 5, side, 6).dot(kJewel, 2, side, 5, 1, 6);
    return f.block(kJewel, 1, 1, 14, 14).tone(0.5).bare().opacity(0.18);
  }
  f.block(kJewel, 1, 1, 14, 14).tone(0.4);
  f.polygon(kJewel, {{1, 1}, {15, 1}, {11, 5}, {5, 5}}).tone(0.9).bare();
  f.polygon(kJewel, {{1, 1}, {5, 5}, {5, 11}, {1, 15}}).tone(0.7).bare();
  f.polygon(kJewel, {{1, 15}, {5, 11}, {11, 11}, {15, 15}}).tone(0.15).bare();
  return f.dot(kJewel, 4, 6, 6, 3, 1).dot(kJewel, 4, 6, 7);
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
    in_all_styles("onoffblock_on", kBeating, state_block(true)),
    in_all_styles("onoffblock_off", kBeating, state_block(false)),
    in_all_styles("onoffplatform", kTwo, platform(kSun, true)),
    in_all_styles("onoffplatform_blue", kTwo, platform(kMoon, false)),
    in_all_styles("pblock", kTwo, jewel),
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

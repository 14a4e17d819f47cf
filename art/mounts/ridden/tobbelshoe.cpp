#include <cmath>
#include <utility>
#include <vector>

#include "art/coil.h"
#include "art/enemies/walkers/shards.h"
#include "art/picture.h"

// What one can stand in and hop about: teacups whose saucers are on springs, and a cracked
// sauce boat, which one rows. They are drawn over the rider and hide him from the waist down.
namespace art {
namespace {

// clang-format off
constexpr Material kBlue   {{0x1c2c68, 0x2c50a0, 0x4484d4, 0x84bcf4, 0xd0ecff}};
constexpr Material kLava   {{0x8c1c18, 0xe8481c, 0xfc7c24, 0xffc040, 0xfff0a0}};
constexpr Material kCherry {{0x521236, 0x8c1f4a, 0xd03a5e, 0xf47c84, 0xffd0c8}};
// clang-format on

constexpr double kMiddle = 16, kGround = 31;

// A teacup, with its handle at the left.
Figure cup(const Material& paint, double top, double base) {
  Figure f;
  f.ring(paint, 7.4, top + 2.9, 3, 2.7, 1.5);
  f.ellipse(kDark, kMiddle, top, 7.2, 1.3).tone(0);
  f.polygon(
       paint,
       {{8.6, top}, {23.4, top}, {22.2, base - 2.6}, {19, base}, {13, base}, {9.8, base - 2.6}},
       0.6)
      .bulge(3);
  return f.limb(paint, 8.6, top + 0.4, 23.4, top + 0.4, 0.9).tone(0.8);
}

// Bare wire that leans forward by so many px.
Figure free_coil(double x, double top, double bottom, double half, double lean) {
  Figure f;
  f.polygon(
       kDark,
       {{x - half, top}, {x + half, top}, {x + half + lean, bottom}, {x - half + lean, bottom}})
      .tone(0.2);
  for (double y = std::ceil(top); y < bottom; y += 2) {
    const double aside = std::round(lean * (y - top) / (bottom - top));
    f.dot(kWhite, 4, std::round(x - half) + aside, y, std::round(2 * half), 1);
  }
  return f;
}

// On a spring, which gives way. The one that stamps has teeth below.
constexpr int kGives = 4;
Figure sprung(const Material& paint, bool spiked, int frame = 0) {
  constexpr double kGive[] = {0, 0.5, 1, 0.5};
  const double foot = spiked ? 27.4 : 29.2, give = kGive[frame % kGives], top = 17.8 + give,
               base = 23 + give;
  Figure f;
  if (spiked)
    for (double x : {10.6, 16.0, 21.4})
      f.polygon(kIron, {{x - 2.3, foot}, {x + 2.3, foot}, {x, 30.8}}, 0.2);
  if (spiked) {
    f.add(coil(kMiddle, 23, foot, 4.6)).limb(kIron, 9, foot, 23, foot, 0.9);
    return f.add(cup(paint, top, base));
  }
  // Its saucer is under the cup: below hangs only the coil, which leans the way it hops.
  f.add(free_coil(kMiddle - 1, base + 0.6, 29.4, 3.6, 2.4));
  return f.add(cup(paint, top - 1, base - 1)).limb(paint, 8.6, base - 0.4, 23.4, base - 0.4, 0.8);
}

// A sauce boat, with a cushion in it: one may sit there. Lava has dyed it up to its water line.
// There is a crack between its two halves.
using Line = std::vector<Point>;
const Line kCrack = {{16, 19.4}, {14, 22}, {17.4, 25}, {15, 28.8}};

Figure half(const Line& corners, const Line& lava, const Line& rim) {
  Line edge = kCrack;
  edge.insert(edge.end(), corners.begin(), corners.end());
  Figure f = shard(std::move(edge), 15, 14);
  f.polygon(kLava, lava, 0.2).fade(0.8, 0.2).bare().soft();
  return f.path(kCobalt, rim, 0.8).soft();
}
Figure stern() {
  const Line corners{{11.6, 28.6}, {7, 26}, {5.4, 20}};
  const Line lava{{7, 25},    {9.2, 23},  {11.4, 25},   {13.6, 23}, {15.8, 25},
                  {17, 25.4}, {15, 28.8}, {11.6, 28.8}, {7.4, 26.4}};
  return half(corners, lava, {{5.6, 20.6}, {16.4, 20.6}});
}
Figure bow() {
  const Line corners{{19, 28.6}, {23.6, 26.4}, {28, 21}, {29.6, 16}, {22, 20}};
  const Line lava{{15.2, 24.8}, {18, 23},   {20.2, 25},   {22.4, 23},  {24.4, 25},
                  {23, 27},     {19, 28.8}, {14.2, 28.8}, {16.4, 25.6}};
  return half(corners, lava, {{16, 20.6}, {22, 20.6}, {29, 16.8}});
}
Figure cushion() { return Figure().limb(kBlue, 8.4, 18.8, 21, 18.8, 1.8); }
Figure spoon(double back = 0) {  // one rows with it
  const double x = 20 - back;
  return Figure().limb(kSand, 12, 16, x, 26, 0.9).ellipse(kSand, x + 0.8, 28, 1.9, 2.2, 20);
}
Figure ear() { return Figure().ring(kCobalt, 4.8, 20.4, 3.2, 3.6, 1.8); }

Figure shell(Style, int paddling) {
  Figure f;
  for (double x : {10.0, 21.0})
    f.limb(kCobalt, x, 27, x + (paddling ? (x > 16 ? 2 : -2) : 0), 29.7, 1.4, 1.3);
  f.add(ear()).add(cushion()).add(stern()).add(bow());
  f.path(kCobalt, {{5.6, 20.6}, {22, 20.6}, {29, 16.8}}, 0.8).soft();
  return f.add(spoon(paddling ? 4 : 0));
}

// Dust that rolls along the ground, the last of it thin.
constexpr int kRolling = 4;
Drawing rolling_dust(double thinner) {
  return [thinner](Style, int frame) {
    Figure f;
    for (int i = 0; i < 4; ++i) {
      const double turn = (i + 0.5 * frame) / 4, size = 4.6 - thinner * (1 + frame * 0.6) - i * 0.5;
      if (size > 0.6) f.circle(kCloud, 22 - i * 4.4, 25.4 - 3 * std::sin(turn * 6.3), size).soft();
    }
    return f;
  };
}

// It breaks in two over him, or comes together again.
constexpr int kCrumbling = 12;  // frames in Kavra; the others show the first and the last
Figure crumbling(double way) {
  const Figure crack = Figure().path(kDark, kCrack, 0.7).bare().tone(0);
  return fallen({{ear(), {5, 20}, {5, 26}, 30, 1, 0},
                 {cushion(), {14, 19}, {14, 23.4}, 6, 0.8, 0.2},
                 {stern(), {10, 27}, {9, 28}, 34, 0.9, 0},
                 {bow().add(crack), {21, 27}, {21, 28}, -26, 0.85, 0.3},
                 {spoon(), {16, 22}, {16, 28}, 60, 0.9, 0}},
                way);
}
Drawing crumbling(bool back) {
  return [back](Style style, int frame) {
    const double way = frame / (style == KAVRA ? kCrumbling - 1.0 : 1.0);
    return crumbling(back ? 1 - way : way);
  };
}

// Lying about, a cell large. One sees into it: nobody is on its seat.
Figure lying_shell(Style, int) {
  Figure f;
  f.polygon(kPorcelain, {{1.2, 8}, {14.9, 5.4}, {13.4, 11}, {10.8, 14.2}, {4.6, 14.2}, {2.2, 12}},
            0.1)
      .tone(0.75);
  f.polygon(kPorcelain, {{1.2, 8}, {3, 5.6}, {10, 5.6}, {14.9, 5.4}, {10.6, 10.4}, {3.6, 10.4}},
            0.1)
      .tone(1);
  f.polygon(kDark, {{2.8, 8}, {3.8, 6.4}, {10, 6.4}, {12.4, 6.6}, {10, 9.6}, {4.2, 9.6}})
      .bare()
      .tone(0);
  f.box(kBlue, 2.2, 2, 2.8, 6.4, 0.2).tone(0.5).box(kBlue, 3.4, 7, 4.2, 2, 0).tone(0.75);
  f.dots(kLava, "abcde", 3, 11, {"d.d..d..d.", ".bbdbbdb.."});
  return f.as_drawn();
}
Figure piece(Style, int frame) {
  Figure f;
  if (frame == 0)
    f.polygon(kPorcelain, {{3, 5}, {7, 7}, {9, 5}, {14, 3}, {11, 11}, {5, 11}}, 0.4).bulge(2);
  if (frame == 1) f.limb(kSand, 3, 8, 9, 8, 0.9).ellipse(kSand, 11, 8, 2.6, 1.9);
  if (frame == 2) f.limb(kBlue, 5, 4, 5, 11, 1.5).limb(kBlue, 6, 11, 12, 11, 1.5).soft();
  return f;
}
Figure knocked_off(Style style, int) { return shell(style, 0).move(0, -8); }
Drawing knocked_off(const Material& paint, bool spiked) {
  return [&paint, spiked](Style, int) { return sprung(paint, spiked).move(0, -9); };
}

// As placed in the editor, a cell large and with somebody in it: it hops once and rests.
Drawing hopping(const Material& paint, bool spiked) {
  return [&paint, spiked](Style, int i) {
    constexpr double kHops[] = {0, 1, 1, 1, 0};
    const double foot = spiked ? 12.6 : 13.8;
    Figure f;
    f.ellipse(kRedShell, 8, 5.4, 4.4, 3.6);
    for (int x : {5, 9}) f.dot(kWhite, 4, x, 3, 2, 3).dot(kDark, 0, x + 1, 4, 1, 2);
    if (spiked)
      for (double x : {4.6, 8.0, 11.4})
        f.polygon(kIron, {{x - 1.6, foot}, {x + 1.6, foot}, {x, 15}}, 0.1);
    if (spiked)
      f.add(coil(8, 9.6, foot, 2.6)).limb(kIron, 4, foot, 12, foot, 0.9);
    else
      f.add(free_coil(7.4, 10.6, 14, 2.6, 1.6)).limb(paint, 4, 10, 12, 10, 0.7);
    f.add(cup(paint, 0, 7).scale(0.62, spiked ? 0.6 : 0.5, kMiddle, 0).move(8.8 - kMiddle, 6));
    return f.move(0, -kHops[i]);
  };
}

constexpr Frame frame(int frames = 1) {
  return {.width = 32,
          .height = 32,
          .xorigin = 16,
          .yorigin = 16,
          .frames = frames,
          .box = {7, 19, 25, 31}};
}
constexpr Frame kDust = {.width = 32,
                         .height = 32,
                         .xorigin = 16,
                         .yorigin = 16,
                         .frames = kRolling,
                         .box = {6, 20, 26, 31}};
constexpr Frame kLying = {.width = 16, .height = 16, .xorigin = 8};
constexpr Frame kPieces = {.width = 16, .height = 16, .xorigin = 8, .yorigin = 8, .frames = 3};
constexpr Frame kBigCrumbling = {
    .width = 64, .height = 64, .xorigin = 32, .yorigin = 48, .frames = 2};
constexpr Frame kHopping = {.width = 16, .height = 16, .frames = 5};
constexpr Frame kBigFrame = {.width = 64, .height = 64, .xorigin = 32, .yorigin = 48};

Drawing cups(const Material& paint, bool spiked) {
  return [&paint, spiked](Style, int frame) { return sprung(paint, spiked, frame); };
}
// For the giant.
Drawing big(const Drawing& drawing) {
  return [drawing](Style style, int i) {
    return drawing(style, i).move(kMiddle, 32).scale(1.9, 1.9, 2 * kMiddle, kGround + 32);
  };
}

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_tobbelshoe", frame(kGives), cups(kBlue, false)),
    in_style(TESK, "spr_tobbelshoe", frame(kGives), cups(kBlue, false)),
    in_style(ORVO, "spr_tobbelshoe_big", kBigFrame, big(cups(kBlue, false))),
    in_style(ORVO, "spr_ORVO_tobbelshoe2", frame(kGives), cups(kCherry, true)),
    in_style(TESK, "spr_tobbelshoe2", frame(kGives), cups(kCherry, true)),
    in_style(ORVO, "spr_ORVO_tobbelshoe2_big", kBigFrame, big(cups(kCherry, true))),
    in_style(ORVO, "spr_ORVO_shoe_res", kHopping, hopping(kBlue, false)),
    in_style(TESK, "spr_shoe_res", kHopping, hopping(kBlue, false)),
    in_style(ORVO, "spr_ORVO_shoe_red_res", kHopping, hopping(kCherry, true)),
    in_style(TESK, "spr_shoe_red_res", kHopping, hopping(kCherry, true)),
    in_style(ORVO, "spr_ORVO_bota_deads", frame(), knocked_off(kBlue, false)),
    in_style(TESK, "spr_bota_deads", frame(), knocked_off(kBlue, false)),
    in_style(ORVO, "spr_ORVO_bota2_deads", frame(), knocked_off(kCherry, true)),
    in_style(TESK, "spr_bota2_deads", frame(), knocked_off(kCherry, true)),
    in_style(TESK, "spr_TESK_smoke_shoe", kDust, rolling_dust(0)),
    in_style(TESK, "spr_TESK_smoke_shoe_end", kDust, rolling_dust(0.8)),
    one_sheet("spr_tobbel_ossel_deads", frame(),
              [](Style style, int) { return knocked_off(style, 0); }),
    in_all_styles("shell_ossel", kLying, lying_shell),
    in_all_styles("shell_ossel_bits", kPieces, piece),
    placeholder("spr_shell_ossel_res", kLying, lying_shell),
    in_styles({ORVO, TESK, PELK}, "shell_ossel_crumble", frame(2), crumbling(false)),
    in_styles({ORVO, TESK, PELK}, "shell_ossel_crumble_reverse", frame(2), crumbling(true)),
    in_style(KAVRA, "spr_KAVRA_shell_ossel_desarmar", frame(kCrumbling), crumbling(false)),
    in_style(KAVRA, "spr_KAVRA_shell_ossel_armar", frame(kCrumbling), crumbling(true)),
    in_style(ORVO, "spr_ORVO_shell_ossel_crumble_mega", kBigCrumbling, big(crumbling(false))),
    in_style(ORVO, "spr_ORVO_shell_ossel_crumble_reverse_mega", kBigCrumbling,
             big(crumbling(true))),
    in_all_styles("tobbel_ossel", frame(2), shell),
    in_style(ORVO, "spr_ORVO_tobbel_ossel_mega", kBigFrame, big(shell)),
};

}  // namespace
}  // namespace art

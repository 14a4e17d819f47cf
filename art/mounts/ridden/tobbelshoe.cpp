#include <cmath>
#include <vector>

#include "art/coil.h"
#include "art/picture.h"

// What one can stand in and hop about: teacups whose saucers are on springs, and the shell of a
// bone beetle, which is a boat. They are drawn over the rider and hide him from the waist down.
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
  f.add(coil(kMiddle, 23, foot, 4.6));
  f.limb(spiked ? kIron : paint, 9, foot, 23, foot, 0.9);
  return f.add(cup(paint, top, base));
}

// A boat of bone, like its owner's chest, and a soft cushion: one may sit there.
Figure prow(double low) {
  return Figure().curve(kBone, {25, 23 + low}, {30, 22 + low}, {28.6, 15.4 + low}, 2.2, 1);
}
Figure shell(Style, int paddling) {
  constexpr double kRim = 20, kKeel = 28;
  Figure f;
  for (double x : {8.0, 23.0})
    f.limb(kBone, x, 27, x + (paddling ? (x > 16 ? 2 : -2) : 0), 29.7, 1.6, 1.5);
  f.add(prow(0));
  f.limb(kRoseCloth, 8.4, 18.8, 22, 18.8, 1.8);
  f.polygon(kBone, {{5, kRim}, {26, kRim}, {24, 26}, {20, kKeel}, {11, kKeel}, {7, 26}}, 1);
  f.bulge(3);
  std::vector<Point> lava{{21, 27}, {10, 27}};
  for (int i = 0; i <= 8; ++i) lava.push_back({7.4 + 2 * i, i % 2 ? 22.4 : 24.6});
  f.polygon(kLava, lava, 0.2).fade(0.8, 0.2).bare();
  return f.limb(kBone, 4, kRim, 27.4, kRim, 1.3);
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

// It falls apart, the neck last, or comes together again.
constexpr int kCrumbling = 12;  // frames in Kavra; the others show the first and the last
Figure crumbling(double way) {
  Figure f;
  const double low = 5 * way;
  Figure left, right;
  left.polygon(kBone, {{5, 21 + low}, {15, 20 + low}, {14, 29}, {9, 29}}, 1.2).bulge(3);
  right.polygon(kBone, {{16, 20 + low}, {27, 21 + low}, {23, 29}, {17, 29}}, 1.2).bulge(3);
  for (double x : {0.0, 3.6}) {  // between the ribs
    left.limb(kDark, 8.6 + x, 23 + low, 9.8 + x, 27.6, 0.8).bare().tone(0);
    right.limb(kDark, 19 + x, 23 + low, 18.6 + x * 0.7, 27.6, 0.8).bare().tone(0);
  }
  f.add(left.turn(24 * way, 10, 29)).add(right);
  f.limb(kBone, 4.6 - way, 19.6 + 8 * way, 27.4, 19.6 + 8.6 * way, 1.5);
  f.add(prow(4 * way));
  return f.limb(kRoseCloth, 9, 18.6 + 9.4 * way, 21, 18.6 + 9.8 * way, 1.8);
}
Drawing crumbling(bool back) {
  return [back](Style style, int frame) {
    const double way = frame / (style == KAVRA ? kCrumbling - 1.0 : 1.0);
    return crumbling(back ? 1 - way : way);
  };
}

// Lying about, a cell large, with its seat for all to see. Lava is painted up to its water line:
// that is where it floats. And its pieces.
Figure lying_shell(Style, int) {
  Figure f;
  f.curve(kBone, {11, 10}, {14.6, 9}, {14, 3.4}, 1.4, 0.8);
  f.limb(kRoseCloth, 3.4, 7.4, 2.8, 3, 1.5).limb(kRoseCloth, 4, 7.4, 9.6, 7.4, 1.5).soft();
  f.polygon(kBone, {{1.4, 9}, {13.4, 9}, {11, 14.4}, {4, 14.4}}, 0.6).bulge(2);
  return f.dots(kLava, "abcde", 2, 11,
                {".d..d..d..d", "bdbbdbbdbb.", ".bbbbbbbb..", "..bbbbbb..."});
}
Figure piece(Style, int frame) {
  Figure f;
  if (frame == 0) f.polygon(kBone, {{3, 5}, {13, 4}, {11, 10}, {5, 11}}, 1).bulge(2);
  if (frame == 1) f.limb(kBone, 3.4, 9, 12.6, 6.4, 1.5);
  if (frame == 2) f.limb(kRoseCloth, 4.6, 8, 11.4, 8, 2.2);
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
    f.add(coil(8, 9.6, foot, 2.6)).limb(spiked ? kIron : paint, 4, foot, 12, foot, 0.9);
    f.add(cup(paint, 0, 7).scale(0.62, 0.6, kMiddle, 0).move(8.8 - kMiddle, 6));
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

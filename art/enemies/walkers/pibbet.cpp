#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/picture.h"

// The round walker: a grumpy bulb with a sprout, big and small.
namespace art {
namespace {

constexpr int kFrames = 2, kSmoothFrames = 8;

struct Bulb {
  double rx, ry;
  int eye_height;
  Material skin;
};
const Bulb kBig{6, 4.5, 3, kBulb}, kSmall{4.6, 3.5, 2, kRedShell};
constexpr double kMiddle = 8, kGround = 15;

Figure face(const Bulb& b, double middle) {
  Figure f;
  double top = std::round(middle - b.eye_height * 0.6);
  for (double x : {kMiddle - 3, kMiddle + 1}) {
    f.dot(kWhite, 4, x, top, 2, b.eye_height).dot(kDark, 0, x + 1, top + 1, 1, b.eye_height - 1);
    // Brows that fall towards the middle.
    f.dot(kDark, 0, x, top - 1, 2).dot(kDark, 0, x < kMiddle ? x - 1 : x + 2, top - 2);
  }
  return f.dot(kDark, 0, kMiddle - 1, top + b.eye_height + 1, 3);
}

// `way` runs from 0 to 1 over two steps.
Figure bulb(const Bulb& b, double way) {
  double swing = std::cos(way * 2 * std::numbers::pi);
  double middle = kGround - b.ry - 1.8, top = middle - b.ry;
  Figure feet;
  for (int side : {-1, 1}) {
    double x = kMiddle + side * b.rx * 0.52 + swing * 0.7;
    double y = kGround - 1.2 - std::max(0.0, side * swing) * 1.2;
    feet.limb(kSand, x - 0.7, y, x + 1, y, 1.2);
  }
  Figure body;
  body.curve(kLeaf, {kMiddle, top + 1}, {kMiddle - 0.4, top - 2},
             {kMiddle - 3.2, top - 0.9 + swing * 0.5}, 0.9, 0.7);
  body.curve(kLeaf, {kMiddle, top + 1}, {kMiddle + 0.6, top - 2},
             {kMiddle + 3.2, top - 1.2 - swing * 0.5}, 0.9, 0.7);
  body.ellipse(b.skin, kMiddle, middle, b.rx, b.ry);
  body.turn(-swing * 4, kMiddle, kGround);
  return feet.add(body).add(face(b, middle));
}

// Hangs from a parachute: the feet kick in the air.
Figure hanging(const Bulb& b, int frame) {
  double middle = kGround - b.ry - 2.6, kick = frame ? 1 : -1;
  Figure f;
  for (int side : {-1, 1}) {
    double x = kMiddle + side * b.rx * 0.4;
    f.limb(kSand, x, middle + b.ry - 0.6, x + kick * 0.9, kGround - 0.8 - side * kick * 0.5, 1.1);
  }
  f.limb(kLeaf, kMiddle, middle - b.ry + 1, kMiddle, middle - b.ry - 2, 0.9, 0.8);
  f.ellipse(b.skin, kMiddle, middle, b.rx, b.ry);
  return f.turn(kick * 4, kMiddle, 0).add(face(b, middle));
}

Drawing hang(const Bulb& b) {
  return [&b](Style, int frame) { return hanging(b, frame); };
}

Drawing walk(const Bulb& b) {
  return [&b](Style style, int frame) {
    return bulb(b, frame / double(style == KAVRA ? kSmoothFrames : kFrames));
  };
}

Drawing squashed(const Bulb& b) {
  return [&b](Style, int) { return bulb(b, 0.25).scale(1.12, 0.45, kMiddle, kGround); };
}

Drawing corpse(const Bulb& b) {
  return [&b](Style, int) { return bulb(b, 0).flip(kMiddle); };
}

Frame frame(const Bulb& b, int frames, int kavra_frames = 0) {
  double side = kMiddle - std::round(b.rx), top = std::round(kGround - 2 * b.ry - 3);
  return {.width = 16,
          .height = 16,
          .xorigin = 8,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {side, top, 15 - side, 15}};
}

constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    in_all_styles({"spr_ORVO_dulm", "spr_TESK_dulm", "spr_pibbet", "spr_KAVRA_dulm"},
                  frame(kBig, kFrames, kSmoothFrames), walk(kBig)),
    in_all_styles({"spr_ORVO_dulm2", "spr_TESK_dulm2", "spr_pibbet2", "spr_KAVRA_snib"},
                  frame(kSmall, kFrames, kSmoothFrames), walk(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_float", frame(kBig, kFrames), hang(kBig)),
    in_style(TESK, "spr_TESK_dulm_float", frame(kBig, kFrames), hang(kBig)),
    in_style(PELK, "spr_dulm_float", frame(kBig, kFrames), hang(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_float", frame(kSmall, kFrames), hang(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_float", frame(kSmall, kFrames), hang(kSmall)),
    in_style(PELK, "spr_dulm2_float", frame(kSmall, kFrames), hang(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_stomped", frame(kBig, 1), squashed(kBig)),
    in_style(TESK, "spr_TESK_dulm_stomped", frame(kBig, 1), squashed(kBig)),
    in_style(KAVRA, "spr_KAVRA_dulm_stomped", frame(kBig, 1), squashed(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_stomped", frame(kSmall, 1), squashed(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_stomped", frame(kSmall, 1), squashed(kSmall)),
    in_style(KAVRA, "spr_KAVRA_snib_stomped", frame(kSmall, 1), squashed(kSmall)),
    one_sheet("spr_pibbet_deads", kCorpse, corpse(kBig)),
    one_sheet("spr_pibbet2_deads", kCorpse, corpse(kSmall)),
};

}  // namespace
}  // namespace art

#include <cmath>

#include "art/enemies/parts.h"
#include "art/picture.h"

// The round walker: a grumpy bulb with a sprout, big and small.
namespace art {
namespace {

constexpr int kKicks = 2;

struct Bulb {
  double rx, ry;
  int eye_height, right_eye;  // px; its place
  Material skin;
};
const Bulb kBig{6, 4.6, 3, 10, kBulb}, kSmall{4.6, 3.5, 2, 9, kRedShell};
constexpr double kMiddle = 8, kGround = 15;

enum Mood { GRUMPY, DIZZY };

// It looks ahead, a little to the right.
Figure face(const Bulb& b, double middle, Mood mood) {
  Figure f;
  double top = std::round(middle - b.eye_height * 0.6);
  for (bool right : {false, true}) {
    double x = right ? b.right_eye : kMiddle - 2;
    f.dot(kWhite, 4, x, top, 2, b.eye_height);
    if (mood == DIZZY) {
      f.dot(kDark, 0, right ? x + 1 : x, top + 1);
      continue;
    }
    f.dot(kDark, 0, x + 1, top + 1, 1, b.eye_height - 1);
    // Brows that fall towards the middle.
    f.dot(kDark, 0, x, top - 1, 2).dot(kDark, 0, right ? x + 1 : x - 1, top - 2);
  }
  return f.dot(kDark, 0, kMiddle, top + b.eye_height + 1, mood == DIZZY ? 2 : b.eye_height);
}

Figure sprout(double top, double sway) {
  Figure f;
  f.curve(kLeaf, {kMiddle, top + 1}, {kMiddle - 0.4, top - 2}, {kMiddle - 3.2, top - 0.9 + sway},
          0.9, 0.8);
  f.curve(kLeaf, {kMiddle, top + 1}, {kMiddle + 0.6, top - 2}, {kMiddle + 3.2, top - 1.2 - sway},
          0.9, 0.8);
  return f;
}

// Waddles from one foot to the other.
Figure walking(const Bulb& b, double way) {
  double middle = kGround - b.ry - 1.4 - 0.9 * rise(way), lean = foot(way).reach;
  Figure feet;
  for (double late : {0.5, 0.0}) {
    Foot step = foot(way + late);
    double x = kMiddle + (late > 0 ? -1 : 1) * b.rx * 0.42 + step.reach * b.rx * 0.24;
    double y = kGround - 1.2 - step.lift * 1.4;
    feet.limb(kSand, x - 0.8, y, x + 1, y, 1.25);
  }
  Figure body = sprout(middle - b.ry, lean * 0.5);
  body.ellipse(b.skin, kMiddle, middle, b.rx, b.ry).turn(-lean * 3, kMiddle, kGround);
  return feet.add(body).add(face(b, middle, GRUMPY));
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
  return f.turn(kick * 4, kMiddle, 0).add(face(b, middle, GRUMPY));
}

// Flat as a cake, with its eyes shut.
Figure squashed(const Bulb& b) {
  double rx = b.rx + 0.8, ry = b.ry * 0.5, middle = kGround - ry - 0.6;
  Figure f;
  for (int side : {-1, 1}) f.limb(kSand, kMiddle, kGround - 1, kMiddle + side * (rx - 1), 14, 1);
  f.ellipse(b.skin, kMiddle, middle, rx, ry);
  for (int side : {-1, 1})
    f.limb(kLeaf, kMiddle, middle - ry, kMiddle + side * 3, middle - ry + 0.4, 0.8);
  double eyes = std::round(middle);
  return f.dot(kDark, 0, kMiddle - 3, eyes, 2).dot(kDark, 0, kMiddle + 1, eyes, 2);
}

// On its head, which is its back as well: the feet paddle.
Figure upturned(const Bulb& b, double kick) {
  double middle = b.ry + 2.2;
  Figure f = sprout(middle - b.ry + 0.8, 0.6);
  f.ellipse(b.skin, kMiddle, middle, b.rx, b.ry);
  for (int side : {-1, 1}) {
    double x = kMiddle + side * b.rx * 0.52, y = middle + b.ry + 0.6 + side * kick;
    f.limb(kSand, x - 0.8, y, x + 1, y, 1.25);
  }
  return f.add(face(b, middle, DIZZY)).flip(kMiddle);
}

// Out of a tin, which is drawn over him: he pops up, looks about and ducks again. Its lid, which he
// wears, tells which of the two it is.
constexpr double kPeeping[] = {7, 3, 0, 0, 0, 0, 2, 6};  // px that he is down
Drawing peeping(bool spiked) {
  return [spiked](Style, int frame) {
    const Material& lid = spiked ? kRoseCloth : kBlueScale;
    const double middle = 15, top = middle - kBig.ry + 1, down = std::round(kPeeping[frame]);
    Figure f;
    if (spiked)
      for (double x : {-3.4, 0.0, 3.4})
        f.polygon(kIron,
                  {{kMiddle + x - 1.4, top}, {kMiddle + x, top - 4}, {kMiddle + x + 1.4, top}});
    else
      f.circle(lid, kMiddle, top - 2.4, 1.2);
    f.ellipse(kBig.skin, kMiddle, middle, kBig.rx - 0.6, kBig.ry)
        .add(face(kBig, middle - 1, GRUMPY));
    return f.limb(lid, kMiddle - 4, top, kMiddle + 4, top, 1.3).move(8, down);
  };
}

Drawing walk(const Bulb& b) {
  return in_stride([&b](double way) { return walking(b, way); });
}
Drawing hang(const Bulb& b) {
  return [&b](Style, int frame) { return hanging(b, frame); };
}
Drawing squash(const Bulb& b) {
  return [&b](Style, int) { return squashed(b); };
}
Drawing upturn(const Bulb& b) {
  return [&b](Style, int frame) { return upturned(b, frame ? 0.7 : -0.7); };
}
Drawing corpse(const Bulb& b) {
  return [&b](Style, int) { return upturned(b, 0); };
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

constexpr Frame kInShoe{
    .width = 32, .height = 32, .xorigin = 16, .yorigin = 16, .frames = 8, .box = {9, 17, 23, 31}};
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    in_all_styles({"spr_ORVO_dulm", "spr_TESK_dulm", "spr_pibbet", "spr_KAVRA_dulm"},
                  frame(kBig, kStride, kSmoothStride), walk(kBig)),
    in_all_styles({"spr_ORVO_dulm2", "spr_TESK_dulm2", "spr_pibbet2", "spr_KAVRA_snib"},
                  frame(kSmall, kStride, kSmoothStride), walk(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(TESK, "spr_TESK_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(PELK, "spr_dulm_float", frame(kBig, kKicks), hang(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(PELK, "spr_dulm2_float", frame(kSmall, kKicks), hang(kSmall)),
    in_style(ORVO, "spr_ORVO_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(TESK, "spr_TESK_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(KAVRA, "spr_KAVRA_dulm_stomped", frame(kBig, 1), squash(kBig)),
    in_style(ORVO, "spr_ORVO_dulm2_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(TESK, "spr_TESK_dulm2_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(KAVRA, "spr_KAVRA_snib_stomped", frame(kSmall, 1), squash(kSmall)),
    in_style(PELK, "spr_pibbet_hold", frame(kBig, kKicks), upturn(kBig)),
    in_style(PELK, "spr_pibbet_hold2", frame(kSmall, kKicks), upturn(kSmall)),
    in_styles({ORVO, TESK}, "dulm_shoe", kInShoe, peeping(false)),
    in_styles({ORVO, TESK}, "dulm_shoe_red", kInShoe, peeping(true)),
    placeholder("spr_dulm_res", frame(kBig, 1), walk(kBig)),
    placeholder("spr_snib_res", frame(kSmall, 1), walk(kSmall)),
    one_sheet("spr_pibbet_deads", kCorpse, corpse(kBig)),
    one_sheet("spr_pibbet2_deads", kCorpse, corpse(kSmall)),
};

}  // namespace
}  // namespace art

#include <algorithm>

#include "art/picture.h"

// The touch keys, drawn faintly over the level: frame 0 free, frame 1 pressed.
namespace art {
namespace {

const Material& kFree = kWhite;
const Material& kPressed = kGold;

enum Sign { jump, spin, run, latch, pause, up, down, left, right };

// In a square of 16, about its middle.
Figure sign(Sign which) {
  Figure f;
  auto arrow = [](double turn) {
    Figure a;
    a.polygon(kDark, {{0, -5}, {5.5, 1}, {2, 1}, {2, 5}, {-2, 5}, {-2, 1}, {-5.5, 1}}, 0.6);
    return a.turn(turn, 0, 0);
  };
  switch (which) {
    case up:
      return arrow(0);
    case left:
      return arrow(90);
    case down:
      return arrow(180);
    case right:
      return arrow(-90);
    case jump:
      return f.add(arrow(0).scale(0.9, 0.8, 0, 0).move(0, -1.5)).limb(kDark, -4, 5.4, 4, 5.4, 0.9);
    case spin:
      return f.arc(kDark, 0, 0, 4.4, -60, 200, 2)
          .polygon(kDark, {{-7, -0.6}, {-1.6, -0.6}, {-4.4, 4}}, 0.5);
    case run:
    case latch:
      for (double x : {-3.5, 1.5}) f.path(kDark, {{x, -4}, {x + 3, 0}, {x, 4}}, 1.1);
      if (which == latch) f.limb(kDark, -4, 6.6, 4.5, 6.6, 0.8);
      return f;
    case pause:
      return f.limb(kDark, -2.4, -3, -2.4, 3, 1.2).limb(kDark, 2.4, -3, 2.4, 3, 1.2);
  }
  return f;
}

Drawing round_key(Sign which, double size) {
  return [=](Style, int pressed) {
    const Material& face = pressed ? kPressed : kFree;
    double middle = size / 2;
    Figure f;
    f.circle(face, middle, middle, middle - 1).bulge(size / 8);
    return f.add(sign(which).scale(size / 26, size / 26, 0, 0), middle, middle);
  };
}

Drawing plate_key(Sign which, double width, double height) {
  return [=](Style, int pressed) {
    const Material& face = pressed ? kPressed : kFree;
    Figure f;
    f.box(face, 1, 1, width - 2, height - 2, 7).bulge(4);
    double scale = std::min(width, height) / 22;
    return f.add(sign(which).scale(scale, scale, 0, 0), width / 2, height / 2);
  };
}

Figure pad(Style, int pressed) {
  const Material& face = pressed ? kPressed : kFree;
  Figure f;
  f.polygon(face,
            {{27, 5},
             {45, 5},
             {45, 27},
             {67, 27},
             {67, 45},
             {45, 45},
             {45, 67},
             {27, 67},
             {27, 45},
             {5, 45},
             {5, 27},
             {27, 27}},
            4)
      .bulge(4);
  f.circle(face, 36, 36, 6).bulge(3);
  f.add(sign(up), 36, 13).add(sign(down), 36, 59).add(sign(left), 13, 36).add(sign(right), 59, 36);
  return f;
}

Entries key(const char* name, int width, int height, const Drawing& drawing) {
  return in_style(KAVRA, name, {.width = width, .height = height, .frames = 2}, drawing);
}

const Pictures pictures = {
    // Classic layout
    key("spr_pad_zkq", 72, 72, pad),
    key("spr_nkey_a", 32, 32, round_key(jump, 32)),
    key("spr_nkey_z", 32, 32, round_key(spin, 32)),
    key("spr_nkey_b", 32, 32, round_key(run, 32)),
    key("spr_nkey_pause", 16, 16, round_key(pause, 16)),
    // Alternative layout
    key("spr_keyup_vexa", 32, 64, plate_key(up, 32, 64)),
    key("spr_keydown_vexa", 32, 64, plate_key(down, 32, 64)),
    key("spr_keyleft_vexa", 64, 32, plate_key(left, 64, 32)),
    key("spr_keyright_vexa", 64, 32, plate_key(right, 64, 32)),
    key("spr_key_a_vexa", 64, 64, round_key(jump, 64)),
    key("spr_key_al_vexa", 64, 64, round_key(spin, 64)),
    key("spr_keyu_b_vexa", 64, 64, round_key(run, 64)),
    key("spr_key_br_vexa", 64, 64, round_key(latch, 64)),
    key("spr_key_p_vexa", 32, 32, round_key(pause, 32)),
};

}  // namespace
}  // namespace art

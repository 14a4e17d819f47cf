#include "art/hero/shots/glow.h"
#include "art/picture.h"

// The penguin's snowball, which others throw too, the flakes behind it and how it shatters.
namespace art {
namespace {

constexpr int kBurst = 6, kFlake = 5, kPuff = 8;

Figure ball(Style, int) {
  Figure f;
  f.circle(kFrost, 8, 8, 4.4);
  f.arc(kFrost, 8, 8, 2.8, 200, 320, 1.1).bare().tone(0.25);
  return f.circle(kFrost, 6.4, 6.2, 1.2).bare().tone(1);
}

// Lumps of all sizes fly apart and fall.
Figure burst(Style, int frame) {
  static constexpr double kSizes[] = {2.8, 1.5, 2.1, 1.2, 2.5, 1.7, 1.1};
  double t = (frame + 0.5) / kBurst;
  Figure f;
  if (t < 0.5) f.add(billow(kFrost, {12, 12}, 3 + 5 * t, 4.4 * (1 - 1.6 * t), 7));
  for (int i = 0; i < 7; ++i) {
    Point at = around(12, 11, 51.4 * i + 15 * (i % 2), (i % 3 ? 9 : 6.5) * std::sqrt(t));
    f.circle(kFrost, at.x, at.y + 5 * t * t, kSizes[i] * (1.1 - t));
  }
  return f;
}

Figure flake(Style, int frame) {
  double t = (frame + 0.5) / kFlake, reach = 2.6 * (1.2 - t);
  Figure f;
  for (int i = 0; i < 3; ++i) {
    Point from = around(8, 8 + 3 * t, 60 * i + 40 * t, reach),
          to = around(8, 8 + 3 * t, 60 * i + 180 + 40 * t, reach);
    f.limb(kFrost, from.x, from.y, to.x, to.y, 0.5).bare().tone(1);
  }
  return f;
}

// Cold air that spreads and thins out, with sparks of ice in it.
Figure frost(Style, int frame) {
  double t = (frame + 0.5) / kPuff;
  Figure f = billow(kFrost, {16, 16}, 4 + 7 * t, 5 * (1.3 - t), 9, 30 * t);
  f.ghostly(1 - 0.85 * t);
  for (int i = 0; t > 0.2 && i < 5; ++i) {
    Point at = around(16, 16, 72 * i - 40 * t, 5 + 8 * t);
    f.dot(kWhite, 4, std::floor(at.x), std::floor(at.y));
  }
  return f;
}

const Pictures pictures = {
    in_all_styles("snowball",
             {.width = 16, .height = 16, .xorigin = 8, .box = {4, 4, 11, 11}}, ball),
    in_style(KAVRA, "spr_KAVRA_snowball_burst",
             {.width = 24, .height = 24, .xorigin = 12, .yorigin = 4, .frames = kBurst}, burst),
    in_style(KAVRA, "spr_KAVRA_snowball_smoke",
             {.width = 16, .height = 16, .xorigin = 8, .frames = kFlake}, flake),
    in_style(KAVRA, "spr_KAVRA_smoke_soplon",
             {.width = 32, .height = 32, .xorigin = 16, .yorigin = 12, .frames = kPuff}, frost),
};

}  // namespace
}  // namespace art

#include "art/hero/shots/glow.h"
#include "art/picture.h"

// The pepper mill of the red goose gathers fire, and where its big shot ends it blows up.
namespace art {
namespace {

constexpr int kGather = 6;
constexpr Point kMouth{22, 14};

// Sparks fly in from all sides.
Figure gathering(Style, int frame) {
  const double t = frame / double(kGather);
  Figure f = billow(kFire, kMouth, 2.4, 3, 5, 60 * frame);
  f.circle(kSeed, kMouth.x, kMouth.y, 2 + t).soft();
  for (int i = 0; i < 6; ++i) {
    const Point at =
        around(kMouth.x, kMouth.y, 60 * i + 25 * t, 3 + 5 * (i % 2 ? 1 - t : 0.5 - t / 2));
    f.circle(kSeed, at.x, at.y, 0.9);
  }
  return f;
}

// A crown of flames that opens and burns out.
Drawing burst(int frames) {
  return [frames](Style, int frame) {
    const double t = (frame + 0.5) / frames, size = 24;
    Figure f;
    for (int i = 0; i < 8; ++i) {
      const Point tip = around(size, size, 45 * i + 12 * t, 10 + 11 * t),
                  foot = around(size, size, 45 * i, 6 * t);
      f.limb(kFire, foot.x, foot.y, tip.x, tip.y, 5.4 * (1.15 - t), 1.6 * (1.2 - t));
      if (i > 0) f.soft();
    }
    f.add(billow(kFire, {size, size}, 4 + 7 * t, 7 * (1.2 - t), 9, 50 * t));
    if (t < 0.6) f.circle(kSeed, size, size, 9 * (1 - t)).soft().tone(1);
    if (t > 0.6) f.ghostly(2 - 1.8 * t);
    return f;
  };
}

constexpr Frame burst_frame(int frames) {
  return {.width = 48,
          .height = 48,
          .xorigin = 24,
          .yorigin = 24,
          .frames = frames,
          .box = {5, 5, 42, 42}};
}

const Pictures pictures = {
    in_style(PELK, "spr_clown_charge",
             {.width = 32, .height = 26, .xorigin = 11, .yorigin = 16, .frames = kGather},
             gathering),
    in_style(KAVRA, "spr_KAVRA_clown_charge",
             {.width = 32, .height = 26, .xorigin = 23, .yorigin = 20, .frames = kGather},
             gathering),
    in_style(PELK, "spr_clown_explotion", burst_frame(5), burst(5)),
    in_style(KAVRA, "spr_KAVRA_clown_explotion", burst_frame(12), burst(12)),
};

}  // namespace
}  // namespace art

#include <cmath>
#include <numbers>

#include "art/enemies/gait.h"
#include "art/enemies/walkers/jerboa.h"
#include "art/picture.h"

// A jerboa without its cup has gone bathing: a swimming ring in the cup's colour tells whose it is.
namespace art {
namespace {

constexpr int kSteps = 4, kSways = 2;
constexpr double kGround = 15;

Figure finish(Figure f, const Jerboa& jerboa, double xhead, double yhead) {
  f.add(jerboa_head(jerboa, xhead, yhead)).scale(jerboa.size, jerboa.size, 0, 0);
  return f.add(jerboa_eye(xhead, yhead, jerboa.size));
}

// That of the one with the mug has white stripes.
Figure ring(const Jerboa& jerboa, double x, double y) {
  Figure f;
  f.limb(jerboa.glaze, x - 3.4, y, x + 3.4, y, 1.7);
  if (jerboa.mug)
    for (double stripe : {-3.0, 0.2, 3.4})
      f.limb(kWhite, x + stripe, y - 1.2, x + stripe, y + 1.2, 0.6).bare().tone(0.9);
  return f;
}

// A tail with a tuft, and a ring around the belly.
Figure body(const Jerboa& jerboa, double x, double y) {
  Figure f;
  f.curve(kSand, {x - 2, y + 2}, {x - 5, y + 2.4}, {x - 4.8, y - 2.6}, 0.7);
  return f.ellipse(kSand, x, y, 3, 3.4).add(ring(jerboa, x, y + 0.8));
}

Figure walking(const Jerboa& jerboa, double way) {
  const double up = 0.8 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 6.4 : 7.8, toe = hip + step.reach * 2.2;
    const double y = kGround - 1.1 - step.lift * 1.5;
    f.limb(kSand, hip, 12, toe, y, 1.1).limb(kSand, toe, y, toe + 1.3, y, 1).soft();
  }
  f.add(body(jerboa, 7, 10.2 - up));
  f.limb(kSand, 8, 9.6 - up, 9.6 + foot(way).reach, 11.4 - up, 0.9);
  return finish(f, jerboa, 8.8, 5.2 - up);
}

// On the ground, legs ahead; its head goes round.
Figure sitting(const Jerboa& jerboa, int sway) {
  const double dizzy = sway ? 0.8 : -0.6;
  Figure f;
  f.limb(kSand, 7, 13.4, 11.6, 13.9, 1.2).limb(kSand, 11.6, 13.9, 12.2, 12.4, 1).soft();
  f.add(body(jerboa, 6.6, 11.2)).limb(kSand, 7.6, 10.6, 9.8, 12.4, 0.9);
  return finish(f, jerboa, 8 + dizzy, 5.8);
}

Figure squashed(const Jerboa& jerboa) {
  Figure f;
  f.ellipse(kSand, 8, 13.4, 6.6, 1.9).add(ring(jerboa, 5.6, 13).scale(1, 0.9, 5.6, 13));
  f.scale(jerboa.size, jerboa.size, 0, 0);
  const double size = jerboa.size;
  return f.dot(kDark, 0, 10 * size, 12 * size, 2 * size, size);
}

Frame frame(const Jerboa& jerboa, int frames) { return jerboa_frame(jerboa, frames, 3); }
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

Drawing sit(const Jerboa& jerboa) {
  return [&jerboa](Style, int sway) { return sitting(jerboa, sway); };
}
Drawing walk(const Jerboa& jerboa) {
  return [&jerboa](Style, int step) { return walking(jerboa, step / double(kSteps)); };
}
Drawing dead(const Jerboa& jerboa, bool seated) {
  return [&jerboa, seated](Style, int) {
    return (seated ? sitting(jerboa, 0) : walking(jerboa, 0)).flip(8 * jerboa.size);
  };
}
Drawing flat(const Jerboa& jerboa) {
  return [&jerboa](Style, int) { return squashed(jerboa); };
}

Entries in_pelk(const char* name, const Frame& frame, const Drawing& drawing) {
  return in_style(PELK, name, frame, drawing);
}

const Pictures pictures = {
    in_pelk("spr_beachquelo", frame(kGreenJerboa, kSways), sit(kGreenJerboa)),
    in_pelk("spr_beachquelo_red", frame(kRedJerboa, kSways), sit(kRedJerboa)),
    in_pelk("spr_beachquelo_b", frame(kBigGreenJerboa, kSways), sit(kBigGreenJerboa)),
    in_pelk("spr_beachquelo_red_b", frame(kBigRedJerboa, kSways), sit(kBigRedJerboa)),
    in_pelk("spr_beachquelo_walk", frame(kGreenJerboa, kSteps), walk(kGreenJerboa)),
    in_pelk("spr_beachquelo_walk_red", frame(kRedJerboa, kSteps), walk(kRedJerboa)),
    in_pelk("spr_beachquelo_walk_b", frame(kBigGreenJerboa, kSteps), walk(kBigGreenJerboa)),
    in_pelk("spr_beachquelo_walk_red_b", frame(kBigRedJerboa, kSteps), walk(kBigRedJerboa)),
    in_pelk("spr_beachquelo_deads", kCorpse, dead(kGreenJerboa, false)),
    in_pelk("spr_beachquelo2_deads", kCorpse, dead(kGreenJerboa, true)),
    in_pelk("spr_beachquelo_red_deads", kCorpse, dead(kRedJerboa, false)),
    in_pelk("spr_beachquelo_red2_deads", kCorpse, dead(kRedJerboa, true)),
    in_pelk("spr_quelo_sq", frame(kGreenJerboa, 1), flat(kGreenJerboa)),
    in_pelk("spr_quelo_sq_red", frame(kRedJerboa, 1), flat(kRedJerboa)),
    in_pelk("spr_quelo_sq_b", frame(kBigGreenJerboa, 2),
            [](Style, int red) { return squashed(red ? kBigRedJerboa : kBigGreenJerboa); }),
};

}  // namespace
}  // namespace art

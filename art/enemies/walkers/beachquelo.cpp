#include <cmath>
#include <numbers>

#include "art/enemies/gait.h"
#include "art/enemies/walkers/tailorbird.h"
#include "art/picture.h"

// A tailorbird without its spool has gone bathing: a swimming ring in its colour tells whose it is.
namespace art {
namespace {

constexpr int kSteps = 4, kSways = 2;
constexpr double kGround = 15;

Figure finish(Figure f, const Tailorbird& bird, double xhead, double yhead) {
  f.add(tailorbird_head(of(PELK, bird), xhead, yhead)).scale(bird.size, bird.size, 0, 0);
  return f.add(tailorbird_eye(xhead, yhead, bird.size));
}

// That of the blue one has white stripes, as its twine.
Figure ring(const Tailorbird& bird, double x, double y) {
  Figure f;
  f.limb(bird.thread, x - 3.4, y, x + 3.4, y, 1.7);
  if (!bird.worn)
    for (double stripe : {-3.0, 0.2, 3.4})
      f.limb(kWhite, x + stripe, y - 1.2, x + stripe, y + 1.2, 0.6).bare().tone(0.9);
  return f;
}

// A tail that stands up, a wing, and a ring around the belly.
Figure body(const Tailorbird& bird, double x, double y) {
  Figure f;
  f.limb(bird.thread, x - 2, y, x - 5, y - 4.4, 1, 0.7).limb(kSand, x, y, x, y - 4, 1.6);
  return f.ellipse(kSand, x, y, 3.2, 3).add(ring(bird, x, y + 0.8));
}

Figure walking(const Tailorbird& bird, double way) {
  const double up = 0.8 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 6 : 7.6, toe = hip + step.reach * 2;
    const double y = kGround - 0.9 - step.lift * 1.5;
    f.limb(kBirdLeg, hip, 11, toe, y, 0.8).limb(kBirdLeg, toe, y, toe + 1.6, y, 0.8).soft();
  }
  return finish(f.add(body(bird, 7, 9.6 - up)), bird, 7.2, 6 - up);
}

// On the ground, legs ahead; its head goes round.
Figure sitting(const Tailorbird& bird, int sway) {
  const double dizzy = sway ? 0.6 : -0.6;
  Figure f;
  f.limb(kBirdLeg, 7, 13.6, 12, 13.9, 0.8).limb(kBirdLeg, 12, 13.9, 12.4, 12.2, 0.8).soft();
  return finish(f.add(body(bird, 6.6, 11.4)), bird, 6.8 + dizzy, 6);
}

Figure squashed(const Tailorbird& bird) {
  Figure f;
  f.ellipse(kSand, 8, 13.4, 6.6, 1.9).add(ring(bird, 5.6, 13).scale(1, 0.9, 5.6, 13));
  f.scale(bird.size, bird.size, 0, 0);
  const double size = bird.size;
  return f.dot(kDark, 0, 10 * size, 12 * size, 2 * size, size);
}

Frame frame(const Tailorbird& bird, int frames) { return tailorbird_frame(bird, frames, 3); }
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

Drawing sit(const Tailorbird& bird) {
  return [&bird](Style, int sway) { return sitting(bird, sway); };
}
Drawing walk(const Tailorbird& bird) {
  return [&bird](Style, int step) { return walking(bird, step / double(kSteps)); };
}
Drawing dead(const Tailorbird& bird, bool seated) {
  return [&bird, seated](Style, int) {
    return (seated ? sitting(bird, 0) : walking(bird, 0)).flip(8 * bird.size);
  };
}
Drawing flat(const Tailorbird& bird) {
  return [&bird](Style, int) { return squashed(bird); };
}

Entries in_pelk(const char* name, const Frame& frame, const Drawing& drawing) {
  return in_style(PELK, name, frame, drawing);
}

const Pictures pictures = {
    in_pelk("spr_beachquelo", frame(kBlueTailorbird, kSways), sit(kBlueTailorbird)),
    in_pelk("spr_beachquelo_red", frame(kRedTailorbird, kSways), sit(kRedTailorbird)),
    in_pelk("spr_beachquelo_b", frame(kBigBlueTailorbird, kSways), sit(kBigBlueTailorbird)),
    in_pelk("spr_beachquelo_red_b", frame(kBigRedTailorbird, kSways), sit(kBigRedTailorbird)),
    in_pelk("spr_beachquelo_walk", frame(kBlueTailorbird, kSteps), walk(kBlueTailorbird)),
    in_pelk("spr_beachquelo_walk_red", frame(kRedTailorbird, kSteps), walk(kRedTailorbird)),
    in_pelk("spr_beachquelo_walk_b", frame(kBigBlueTailorbird, kSteps), walk(kBigBlueTailorbird)),
    in_pelk("spr_beachquelo_walk_red_b", frame(kBigRedTailorbird, kSteps), walk(kBigRedTailorbird)),
    in_pelk("spr_beachquelo_deads", kCorpse, dead(kBlueTailorbird, false)),
    in_pelk("spr_beachquelo2_deads", kCorpse, dead(kBlueTailorbird, true)),
    in_pelk("spr_beachquelo_red_deads", kCorpse, dead(kRedTailorbird, false)),
    in_pelk("spr_beachquelo_red2_deads", kCorpse, dead(kRedTailorbird, true)),
    in_pelk("spr_quelo_sq", frame(kBlueTailorbird, 1), flat(kBlueTailorbird)),
    in_pelk("spr_quelo_sq_red", frame(kRedTailorbird, 1), flat(kRedTailorbird)),
    in_pelk("spr_quelo_sq_b", frame(kBigBlueTailorbird, 2),
            [](Style, int red) { return squashed(red ? kBigRedTailorbird : kBigBlueTailorbird); }),
};

}  // namespace
}  // namespace art

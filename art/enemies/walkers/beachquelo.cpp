#include <cmath>
#include <numbers>

#include "art/enemies/gait.h"
#include "art/enemies/walkers/turtle.h"
#include "art/picture.h"

// A turtle without its house: a vest in the house's colour tells whose it is.
namespace art {
namespace {

constexpr int kSteps = 4, kSways = 2;
constexpr double kGround = 15;

Figure finish(Figure f, const Turtle& turtle, double xhead, double yhead) {
  f.add(turtle_head(turtle, xhead, yhead)).scale(turtle.size, turtle.size, 0, 0);
  return f.add(turtle_eye(xhead, yhead, turtle.size));
}

Figure body(const Turtle& turtle, double x, double y) {
  Figure f;
  f.ellipse(kSand, x, y, 3.2, 3.4).ellipse(turtle.shell, x - 0.5, y + 0.4, 3, 2.7);
  return f.ellipse(kSand, x + 2, y + 0.4, 1.1, 2).soft();
}

Figure walking(const Turtle& turtle, double way) {
  const double up = 0.8 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 6.4 : 7.8, toe = hip + step.reach * 2.2;
    const double y = kGround - 1.1 - step.lift * 1.5;
    f.limb(kSand, hip, 12, toe, y, 1.1).limb(kSand, toe, y, toe + 1.3, y, 1).soft();
  }
  f.add(body(turtle, 7, 10.2 - up));
  f.limb(kSand, 8, 9.6 - up, 9.6 + foot(way).reach, 11.4 - up, 0.9);
  return finish(f, turtle, 8.8, 4.8 - up);
}

// On the ground, legs ahead; its head goes round.
Figure sitting(const Turtle& turtle, int sway) {
  const double dizzy = sway ? 0.8 : -0.6;
  Figure f;
  f.limb(kSand, 7, 13.4, 11.6, 13.9, 1.2).limb(kSand, 11.6, 13.9, 12.2, 12.4, 1).soft();
  f.add(body(turtle, 6.6, 11.2)).limb(kSand, 7.6, 10.6, 9.8, 12.4, 0.9);
  return finish(f, turtle, 8 + dizzy, 5.8);
}

Figure squashed(const Turtle& turtle) {
  Figure f;
  f.ellipse(kSand, 8, 13.4, 6.6, 1.9).ellipse(turtle.shell, 5.6, 13, 3, 1.5);
  f.polygon(kCoin, {{12.6, 12.8}, {14.8, 13.8}, {12.6, 14.4}}, 0.2);
  f.scale(turtle.size, turtle.size, 0, 0);
  const double size = turtle.size;
  return f.dot(kDark, 0, 10 * size, 12 * size, 2 * size, size);
}

Frame frame(const Turtle& turtle, int frames) { return turtle_frame(turtle, frames, 3); }
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

Drawing sit(const Turtle& turtle) {
  return [&turtle](Style, int sway) { return sitting(turtle, sway); };
}
Drawing walk(const Turtle& turtle) {
  return [&turtle](Style, int step) { return walking(turtle, step / double(kSteps)); };
}
Drawing dead(const Turtle& turtle, bool seated) {
  return [&turtle, seated](Style, int) {
    return (seated ? sitting(turtle, 0) : walking(turtle, 0)).flip(8 * turtle.size);
  };
}
Drawing flat(const Turtle& turtle) {
  return [&turtle](Style, int) { return squashed(turtle); };
}

Entries in_pelk(const char* name, const Frame& frame, const Drawing& drawing) {
  return in_style(PELK, name, frame, drawing);
}

const Pictures pictures = {
    in_pelk("spr_beachquelo", frame(kGreenTurtle, kSways), sit(kGreenTurtle)),
    in_pelk("spr_beachquelo_red", frame(kRedTurtle, kSways), sit(kRedTurtle)),
    in_pelk("spr_beachquelo_b", frame(kBigGreenTurtle, kSways), sit(kBigGreenTurtle)),
    in_pelk("spr_beachquelo_red_b", frame(kBigRedTurtle, kSways), sit(kBigRedTurtle)),
    in_pelk("spr_beachquelo_walk", frame(kGreenTurtle, kSteps), walk(kGreenTurtle)),
    in_pelk("spr_beachquelo_walk_red", frame(kRedTurtle, kSteps), walk(kRedTurtle)),
    in_pelk("spr_beachquelo_walk_b", frame(kBigGreenTurtle, kSteps), walk(kBigGreenTurtle)),
    in_pelk("spr_beachquelo_walk_red_b", frame(kBigRedTurtle, kSteps), walk(kBigRedTurtle)),
    in_pelk("spr_beachquelo_deads", kCorpse, dead(kGreenTurtle, false)),
    in_pelk("spr_beachquelo2_deads", kCorpse, dead(kGreenTurtle, true)),
    in_pelk("spr_beachquelo_red_deads", kCorpse, dead(kRedTurtle, false)),
    in_pelk("spr_beachquelo_red2_deads", kCorpse, dead(kRedTurtle, true)),
    in_pelk("spr_quelo_sq", frame(kGreenTurtle, 1), flat(kGreenTurtle)),
    in_pelk("spr_quelo_sq_red", frame(kRedTurtle, 1), flat(kRedTurtle)),
    in_pelk("spr_quelo_sq_b", frame(kBigGreenTurtle, 2),
            [](Style, int red) { return squashed(red ? kBigRedTurtle : kBigGreenTurtle); }),
};

}  // namespace
}  // namespace art

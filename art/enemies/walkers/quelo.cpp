#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/tailorbird.h"
#include "art/picture.h"

// The tailorbird: long legs, a bent needle for a beak, and a spool of thread that it lives in. Blue
// and red, small and big.
namespace art {

namespace {

constexpr Material kReel{{0x6b4428, 0xac7c48, 0xe8c48c, 0xfce8bc, 0xfffbe8}};

// A flamingo of paper, a woodpecker, a wren and a tailorbird.
struct Kind {
  Material feathers;
  double head, neck;  // radii
  double low;         // px that the head is nearer to the spool
};
const std::array<Kind, kStyles> kKinds = {
    {{kRoseCloth, 2.7, 1.1, 0}, {kBone, 2.8, 1.8, 1}, {kSand, 3.5, 2, 1.6}, {kSand, 2.8, 1.5, 0}}};

Figure crest(const Tailorbird& bird, double x, double y) {
  Figure f;
  switch (bird.hand) {
    case ORVO:  // a round cap, on which one may land
      return f.ellipse(bird.thread, x - 0.6, y - 1.8, 2.6, 1.7);
    case TESK:  // it lies back, as if in the wind
      return f.limb(bird.thread, x + 1, y - 2, x - 4.6, y - 2, 1.4, 0.6).tone(0.5);
    case PELK:  // a pompom
      return f.circle(bird.thread, x - 0.4, y - 3.3, 1.5).tone(0.5);
    case KAVRA:
      break;
  }
  return f.limb(bird.thread, x - 0.6, y - 1, x - 0.8, y - 4.2, 1.1, 0.6);
}

}  // namespace

Figure tailorbird_head(const Tailorbird& bird, double x, double y, double back) {
  const Kind& kind = kKinds[bird.hand];
  Figure f = crest(bird, x, y).turn(bird.hand == KAVRA ? back : 0, x, y).as_drawn();
  f.path(kSteel, {{x + 1.6, y + 0.6}, {x + 4, y + 1}, {x + 5.2, y + 3.4}}, 0.45, 0.3);
  f.circle(kind.feathers, x, y, kind.head);
  return f;
}

Figure tailorbird_eye(double x, double y, double size) {
  const double left = std::round((x - 0.6) * size), top = std::round((y - 1.4) * size);
  Figure f;
  f.dot(kWhite, 4, left, top, 2 * size, 3 * size);
  f.dot(kDark, 0, left + size, top + size, size, 2 * size);
  f.dot(kDark, 0, left - size, top - size, 2 * size, size);
  return f.dot(kDark, 0, left + size, top, size, size);
}

// A reel between two wide rims, wound in level rounds: the blue one's are pale, the red one's dark.
// As it turns, the notches in its rims go by.
Figure spool(const Tailorbird& bird, double x, double y, double wide, double high, double turn) {
  constexpr double kFull = 0.64, kWorn = 0.46, kRound = 2;
  const double rim = std::round(0.4 * high), top = std::round(y - high),
               foot = std::round(y + high), half = wide * (bird.worn ? kWorn : kFull);
  Figure f;
  f.box(bird.thread, x - half, top + rim - 0.5, 2 * half, foot - top - 2 * rim + 1, 0.3)
      .tone(bird.worn ? 0.7 : 0.5);
  for (double row = top + rim + 1; row < foot - rim; row += kRound)
    f.limb(bird.thread, x - half + 0.6, row + 0.5, x + half - 0.6, row + 0.5, 0.4)
        .bare()
        .tone(bird.worn           ? 0.25
              : bird.hand == ORVO ? 0.8
                                  : 0.95);
  const double notch = std::round(x + 0.7 * wide * std::sin((std::fmod(turn, 1) - 0.4) * 3)) - 1;
  for (double edge : {top, foot - rim}) {
    f.box(kReel, x - wide, edge, 2 * wide, rim, 0.2).tone(0.75);
    f.box(kReel, notch, edge, 1, rim, 0).bare().tone(0);
  }
  return f.as_drawn();
}

namespace {

constexpr int kFlight = 8;
constexpr double kGround = 23;

constexpr int kWaking = 40;  // its rules wait for the 38th

Figure house(const Tailorbird& bird, double x, double y) { return spool(bird, x, y, 5.6, 4.2, 0); }

Figure leg(Point hip, Point toe) {
  Figure f;
  return f.limb(kBirdLeg, hip.x, hip.y, toe.x, toe.y, 0.6)
      .limb(kBirdLeg, toe.x, toe.y, toe.x + 1.6, toe.y, 0.6)
      .soft();
}

// It leans out of the spool's hole, whose dark edge one sees around its neck.
Figure finish(Figure f, const Tailorbird& bird, Point head, Point house_at, double back = 20) {
  const Kind& kind = kKinds[bird.hand];
  head.y += kind.low;
  const double rim = house_at.y - 4.2;
  const Point hole{house_at.x - 1, std::round(rim) + 0.5};
  f.curve(bird.thread, {house_at.x - 2, house_at.y + 1}, {house_at.x - 6, house_at.y + 1},
          {house_at.x - 5.6, house_at.y + 7}, 0.4);  // a loose end
  f.add(house(bird, house_at.x, house_at.y));
  f.box(kDark, hole.x - 3, hole.y - 0.5, 6, 1, 0).bare().tone(0);
  f.limb(kind.feathers, hole.x, hole.y, head.x - 0.8, head.y, std::min(kind.neck, 1.3));
  f.add(tailorbird_head(bird, head.x, head.y, back));
  f.scale(bird.size, bird.size, 0, 0);
  return f.add(tailorbird_eye(head.x, head.y, bird.size));
}

// It pecks with each step.
Figure walking(const Tailorbird& bird, double way) {
  const double up = 0.8 * rise(way), peck = 0.5 * foot(2 * way).reach;
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 6.4 : 7.8;
    f.add(leg({hip, 17.4}, {hip - 0.6 + step.reach * 2.8, kGround - 0.7 - step.lift * 1.8}));
  }
  return finish(f, bird, {8 + peck, 5.4 - up}, {7, 14.4 - up});
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Tailorbird& bird, double way) {
  const double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.add(leg({7.6 + side * 1.4, 17.4}, {4.4 + side * 2, 21.4 + side * kick * 0.8}));
  return finish(f, bird, {8.8, 5 + kick * 0.4}, {7, 14.4}, 50 + 8 * kick);
}

// It shakes, the legs lift it, and the head comes last.
Figure waking(const Tailorbird& bird, double way) {
  const double legs = std::clamp((way - 0.35) / 0.25, 0.0, 1.0);
  const double head = std::clamp((way - 0.6) / 0.3, 0.0, 1.0);
  const double shake = way < 0.35 ? std::sin(way * 40) * 0.7 : 0;
  const double middle = 18.6 - 4.6 * legs;
  Figure f;
  for (double hip : {6.4, 8.8})
    if (legs > 0) f.add(leg({hip, middle + 3}, {hip - 0.4, kGround - 0.9}));
  if (head > 0.4) return finish(f, bird, {8.8, middle - 9.2 * head}, {7, middle});
  return f.add(house(bird, 7.8 + shake, middle)).scale(bird.size, bird.size, 0, 0);
}

Drawing walk(const Tailorbird& bird) {
  return [&bird](Style style, int frame) { return walking(of(style, bird), stride(style, frame)); };
}
Drawing fly(const Tailorbird& bird) {
  return [&bird](Style, int frame) { return flying(bird, frame / double(kFlight)); };
}
Drawing wake(const Tailorbird& bird) {
  return [&bird](Style, int frame) { return waking(bird, frame / double(kWaking)); };
}
// The spool alone, upside down, with its owner's feet in the air.
Drawing overturned(const Tailorbird& bird) {
  return [&bird](Style style, int) {
    Figure f;
    for (double hip : {5.4, 10.2}) f.add(leg({hip, 9}, {hip, 14}));
    return f.add(house(of(style, bird), 8, 5.4)).flip(8).scale(bird.size, bird.size, 0, 0);
  };
}

// The rules see the body, without the head above it.
Frame walker(const Tailorbird& bird, int frames, int kavra_frames = 0) {
  int size = static_cast<int>(bird.size);
  return {.width = 16 * size,
          .height = 24 * size,
          .xorigin = 8 * size,
          .yorigin = size == 1 ? 8 : 32,
          .frames = frames,
          .kavra_frames = kavra_frames,
          .box = {2.0 * size, 8.0 * size, 14.0 * size - 1, 24.0 * size - 1}};
}
constexpr Frame kCorpse{.width = 16, .height = 16, .xorigin = 8, .yorigin = 8};

const Pictures pictures = {
    with_placeholder("quelo", walker(kBlueTailorbird, kStride, kSmoothStride),
                     walk(kBlueTailorbird)),
    with_placeholder("quelo_b", walker(kBigBlueTailorbird, kStride, kSmoothStride),
                     walk(kBigBlueTailorbird), 16, 16),
    with_placeholder("quelo_red", walker(kRedTailorbird, kStride, kSmoothStride),
                     walk(kRedTailorbird)),
    with_placeholder("quelo_red_b", walker(kBigRedTailorbird, kStride, kSmoothStride),
                     walk(kBigRedTailorbird), 16, 16),
    in_style(KAVRA, "spr_KAVRA_quelo_fly", walker(kBlueTailorbird, kFlight), fly(kBlueTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_fly", walker(kBigBlueTailorbird, kFlight),
             fly(kBigBlueTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_fly", walker(kRedTailorbird, kFlight),
             fly(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_fly", walker(kBigRedTailorbird, kFlight),
             fly(kBigRedTailorbird)),
    in_all_styles({"spr_ORVO_shell_deads", "spr_TESK_quelo_deads", "spr_shell_deads",
                   "spr_KAVRA_shell_deads"},
                  kCorpse, overturned(kBlueTailorbird)),
    in_all_styles({"spr_ORVO_shell_red_deads", "spr_TESK_quelo_red_deads", "spr_shell_red_deads",
                   "spr_KAVRA_shell_red_deads"},
                  kCorpse, overturned(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_wakeup", walker(kBlueTailorbird, kWaking),
             wake(kBlueTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_wakeup", walker(kBigBlueTailorbird, kWaking),
             wake(kBigBlueTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_wakeup", walker(kRedTailorbird, kWaking),
             wake(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_wakeup", walker(kBigRedTailorbird, kWaking),
             wake(kBigRedTailorbird)),
};

}  // namespace
}  // namespace art

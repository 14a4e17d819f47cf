#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/tailorbird.h"
#include "art/picture.h"

// The tailorbird: long legs, a needle for a beak, and a spool of thread that it lives in. Green and
// red, small and big.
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
    case ORVO:  // a sheet folded to a point
      return f.polygon(bird.thread, {{x + 1.6, y - 1.6}, {x - 1, y - 4.6}, {x - 2.8, y - 0.4}},
                       0.2);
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
  f.limb(kSteel, x + 1.6, y + 0.5, x + 6.2, y + 1, 0.9, 0.3);
  f.circle(kind.feathers, x, y, kind.head);
  if (bird.size > 1) {  // the eye of the needle, with a thread in it
    f.curve(bird.thread, {x + 3.6, y + 0.8}, {x + 4.6, y + 3.4}, {x + 2.4, y + 4.4}, 0.35);
    f.ellipse(kDark, x + 3.4, y + 0.8, 0.6, 0.3).bare();
  }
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

namespace {

// What the thread is wound on, or nothing but thread. `turn` counts its rounds.
struct Wound {
  double x, y, wide, high, turn;
};

// Round a card with notched ends; the red one's is cut to a point.
Figure card(const Tailorbird& bird, const Wound& w) {
  const double top = bird.cone ? 0.4 : 1, narrow = bird.cone ? 0.5 : 0.72;
  auto at = [&](double x, double y) { return Point{w.x + x * w.wide, w.y + y * w.high}; };
  Figure f;
  f.polygon(kReel,
            {at(-top, -1), at(0, bird.cone ? -1 : -0.78), at(top, -1), at(narrow, -0.4),
             at(0.72, 0.45), at(1, 1), at(0, 0.78), at(-1, 1), at(-0.72, 0.45), at(-narrow, -0.4)},
            0.1);
  f.polygon(bird.thread, {at(-narrow, -0.56), at(narrow, -0.56), at(0.82, 0.56), at(-0.82, 0.56)},
            0.3);
  for (int i = 0; i < 3; ++i) {
    const double x = -0.9 + 0.6 * (i + std::fmod(w.turn, 1));
    const Point high = at(x * narrow, -0.4), low = at(x * 0.82 + 0.1, 0.4);
    f.limb(bird.thread, high.x, high.y, low.x, low.y, 0.35 * bird.size).bare().tone(0.25);
  }
  return f;
}

// A bobbin full to its belly, between two knobs; the red one's is wound to a point.
Figure bobbin(const Tailorbird& bird, const Wound& w) {
  auto at = [&](double x, double y) { return Point{w.x + x * w.wide, w.y + y * w.high}; };
  Figure f;
  for (double end : {-1.0, 1.0}) {
    const Point left = at(-0.5, end * 0.8), right = at(0.5, end * 0.8);
    f.limb(kReel, left.x, left.y, right.x, right.y, 0.2 * w.high).tone(0.5);
  }
  if (bird.cone)
    f.polygon(bird.thread, {at(-0.1, -1), at(0.1, -1), at(1.04, 0.8), at(-1.04, 0.8)}, 0.3);
  else
    f.polygon(bird.thread,
              {at(-0.4, -0.6), at(0.4, -0.6), at(0.8, -0.4), at(1, 0), at(0.8, 0.5), at(0.4, 0.6),
               at(-0.4, 0.6), at(-0.8, 0.5), at(-1, 0), at(-0.8, -0.4)},
              0.3);
  f.tone(0.5);
  for (int i = 0; i < 2; ++i) {
    const double y = -0.5 + 0.5 * (i + std::fmod(w.turn, 1)),
                 reach = bird.cone ? 0.5 + 0.5 * y : 0.72 - 0.3 * std::abs(y);
    const double row = std::floor(at(0, y).y) + 0.5;  // between two it would vanish
    f.limb(bird.thread, at(-reach, 0).x, row, at(reach, 0).x, row, 0.35 * bird.size).bare().tone(0);
  }
  return f;
}

// A ball; the red one's is a cone with a light band.
Figure ball(const Tailorbird& bird, const Wound& w) {
  const double r = 0.98 * w.high, wide = std::min(0.98 * w.wide, 1.2 * r);
  Figure f;
  if (bird.cone)
    return f
        .polygon(bird.thread,
                 {{w.x - 0.1 * wide, w.y - r},
                  {w.x + 0.1 * wide, w.y - r},
                  {w.x + 1.1 * wide, w.y + 0.8 * r},
                  {w.x - 1.1 * wide, w.y + 0.8 * r}},
                 0.5)
        .limb(bird.thread, w.x - 0.6 * wide, w.y + 0.3 * r, w.x + 0.6 * wide,
              w.y + (0.3 - 0.3 * std::fmod(w.turn, 1)) * r, 0.4 * bird.size)
        .bare()
        .tone(1);
  f.ellipse(bird.thread, w.x, w.y, wide, r);
  Figure windings;
  for (double lean : {-0.46, 0.0, 0.46})
    windings
        .curve(bird.thread, {w.x - 0.6 * wide, w.y + lean * r}, {w.x, w.y + (lean - 0.5) * r},
               {w.x + 0.6 * wide, w.y + lean * r}, 0.35 * bird.size)
        .bare()
        .tone(0.2);
  return f.add(windings.turn(-90 * std::fmod(w.turn, 1) + 30, w.x, w.y));
}

// A reel with a rim above and below; the red one's is a cone.
Figure reel(const Tailorbird& bird, const Wound& w) {
  const auto [x, y, wide, high, turn] = w;
  const double top = y - high + 1.1, foot = y + high - 1.1;
  const double narrow = (bird.cone ? 0.42 : 0.7) * wide, broad = (bird.cone ? 0.86 : 0.7) * wide;
  Figure f;
  f.polygon(bird.thread,
            {{x - narrow, top}, {x + narrow, top}, {x + broad, foot}, {x - broad, foot}}, 0.6);
  // Its windings go round.
  constexpr int kWindings = 3;
  const double step = (foot - top) / kWindings;
  for (int i = 0; i < kWindings; ++i) {
    const double at = top + step * (i + 0.2 + std::fmod(turn, 1)),
                 reach = narrow + (broad - narrow) * (at - top) / (foot - top);
    f.limb(bird.thread, x - reach, at + 0.3 * step, x + reach, at - 0.3 * step, 0.3 * bird.size)
        .bare()
        .tone(i % 2 && bird.cone ? 1 : 0.25);
  }
  const double round = 2 * std::numbers::pi * (turn + 0.125);
  if (std::sin(round) > 0)  // its label
    f.box(kReel, x + 0.56 * wide * std::cos(round) - 0.16 * wide, y - 0.1 * high, 0.34 * wide,
          0.5 * high, 0.2)
        .tone(0.9)
        .bare();
  f.limb(kReel, x - 0.78 * wide, foot, x + 0.78 * wide, foot, 1.2);
  if (bird.cone) return f.limb(kReel, x - 0.2 * wide, top - 0.4, x + 0.2 * wide, top - 0.4, 0.9);
  return f.limb(kReel, x - 0.7 * wide, top, x + 0.7 * wide, top, 1.1);
}

}  // namespace

Figure spool(const Tailorbird& bird, double x, double y, double wide, double high, double turn) {
  constexpr std::array kWays = {card, bobbin, ball, reel};
  return kWays[bird.hand](bird, {x, y, wide, high, turn}).as_drawn();
}

namespace {

constexpr int kFlight = 8;
constexpr double kGround = 23;

constexpr int kWaking = 40;  // its rules wait for the 38th

Figure house(const Tailorbird& bird, double x, double y) { return spool(bird, x, y, 6.2, 4.6, 0); }

Figure leg(Point hip, Point toe) {
  Figure f;
  return f.limb(kBirdLeg, hip.x, hip.y, toe.x, toe.y, 0.8)
      .limb(kBirdLeg, toe.x, toe.y, toe.x + 1.8, toe.y, 0.8)
      .soft();
}

// The neck comes out of the spool; behind it stands the tail.
Figure finish(Figure f, const Tailorbird& bird, Point head, Point house_at, double back = 20) {
  const Kind& kind = kKinds[bird.hand];
  head.y += kind.low;
  const double rim = house_at.y - 3;
  f.limb(bird.thread, house_at.x - 3, rim, house_at.x - 6, rim - 5.4, 1, 0.7);
  f.limb(kind.feathers, house_at.x - 0.4, rim, head.x - 0.4, head.y, kind.neck);
  f.add(tailorbird_head(bird, head.x, head.y, back)).add(house(bird, house_at.x, house_at.y));
  if (bird.size > 1)  // a loose end
    f.curve(bird.thread, {house_at.x - 4, house_at.y + 1}, {1.4, house_at.y + 1},
            {1.6, house_at.y + 5}, 0.4);
  f.scale(bird.size, bird.size, 0, 0);
  return f.add(tailorbird_eye(head.x, head.y, bird.size));
}

// It pecks with each step.
Figure walking(const Tailorbird& bird, double way) {
  const double up = 0.8 * rise(way), peck = 0.5 * foot(2 * way).reach;
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 6.4 : 8.8;
    f.add(leg({hip, 18}, {hip - 0.6 + step.reach * 2, kGround - 0.9 - step.lift * 1.8}));
  }
  return finish(f, bird, {7.6 + peck, 5.4 - up}, {7.8, 14.8 - up});
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Tailorbird& bird, double way) {
  const double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.add(leg({7.6 + side * 1.4, 18}, {4.4 + side * 2, 21.4 + side * kick * 0.8}));
  return finish(f, bird, {7.8, 5.6 + kick * 0.4}, {7.8, 14.8}, 50 + 8 * kick);
}

// It shakes, the legs lift it, and the head comes last.
Figure waking(const Tailorbird& bird, double way) {
  const double legs = std::clamp((way - 0.35) / 0.25, 0.0, 1.0);
  const double head = std::clamp((way - 0.6) / 0.3, 0.0, 1.0);
  const double shake = way < 0.35 ? std::sin(way * 40) * 0.7 : 0;
  const double middle = 18.4 - 3.6 * legs;
  Figure f;
  for (double hip : {6.4, 8.8})
    if (legs > 0) f.add(leg({hip, middle + 3}, {hip - 0.4, kGround - 0.9}));
  if (head > 0.4) return finish(f, bird, {7.6, middle - 9.4 * head}, {7.8, middle});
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
    for (double hip : {5.4, 10.2}) f.add(leg({hip, 10}, {hip, 13.6}));
    return f.add(house(of(style, bird), 8, 6.4)).flip(8).scale(bird.size, bird.size, 0, 0);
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
    with_placeholder("quelo", walker(kGreenTailorbird, kStride, kSmoothStride),
                     walk(kGreenTailorbird)),
    with_placeholder("quelo_b", walker(kBigGreenTailorbird, kStride, kSmoothStride),
                     walk(kBigGreenTailorbird), 16, 16),
    with_placeholder("quelo_red", walker(kRedTailorbird, kStride, kSmoothStride),
                     walk(kRedTailorbird)),
    with_placeholder("quelo_red_b", walker(kBigRedTailorbird, kStride, kSmoothStride),
                     walk(kBigRedTailorbird), 16, 16),
    in_style(KAVRA, "spr_KAVRA_quelo_fly", walker(kGreenTailorbird, kFlight),
             fly(kGreenTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_fly", walker(kBigGreenTailorbird, kFlight),
             fly(kBigGreenTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_fly", walker(kRedTailorbird, kFlight),
             fly(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_fly", walker(kBigRedTailorbird, kFlight),
             fly(kBigRedTailorbird)),
    in_all_styles({"spr_ORVO_shell_deads", "spr_TESK_quelo_deads", "spr_shell_deads",
                   "spr_KAVRA_shell_deads"},
                  kCorpse, overturned(kGreenTailorbird)),
    in_all_styles({"spr_ORVO_shell_red_deads", "spr_TESK_quelo_red_deads", "spr_shell_red_deads",
                   "spr_KAVRA_shell_red_deads"},
                  kCorpse, overturned(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_wakeup", walker(kGreenTailorbird, kWaking),
             wake(kGreenTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_wakeup", walker(kBigGreenTailorbird, kWaking),
             wake(kBigGreenTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_wakeup", walker(kRedTailorbird, kWaking),
             wake(kRedTailorbird)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_wakeup", walker(kBigRedTailorbird, kWaking),
             wake(kBigRedTailorbird)),
};

}  // namespace
}  // namespace art

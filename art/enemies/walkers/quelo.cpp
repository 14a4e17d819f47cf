#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/jerboa.h"
#include "art/picture.h"

// The jerboa: a hopper with long ears and a frown that sits in a cup and has its feet out below.
// Green and red, small and big.
namespace art {

Figure jerboa_head(const Jerboa& jerboa, double x, double y, double back) {
  Figure ears, f;
  for (double ahead : {1.6, -0.6}) {
    if (ahead > 0 && back > 60) continue;  // one lies on the other
    ears.limb(kSand, x + ahead, y - 1, x + ahead - 0.6, y - 5.6, 1, 1.35);
    if (ahead < 0) ears.limb(kRoseCloth, x - 0.8, y - 3, x - 1.2, y - 5.4, 0.5).soft();
  }
  f.add(ears.turn(back, x - 1, y - 1.4));
  f.ellipse(kSand, x, y, 3.5, 3.1).limb(kSand, x + 1, y + 1, x + 3, y + 1.5, 1.9, 1.3).soft();
  if (jerboa.size > 1)
    for (double down : {0.0, 0.9})
      f.limb(kSand, x + 0.6, y + 2 + down, x - 1.2, y + 1.8 + down * 1.4, 0.2).tone(0.25).bare();
  return f;
}

Figure jerboa_eye(double x, double y, double size) {
  const double left = std::round((x - 0.6) * size), top = std::round((y - 1.4) * size);
  Figure f;
  f.dot(kWhite, 4, left, top, 2 * size, 3 * size);
  f.dot(kDark, 0, left + size, top + size, size, 2 * size);
  f.dot(kDark, 0, left - size, top - size, 2 * size, size);
  f.dot(kDark, 0, left + size, top, size, size);
  return f.dot(kDark, 0, left + 4 * size, top + 2 * size, size, size);  // its nose
}

namespace {

constexpr Material kGlaze{{0x6c5c50, 0xb0a088, 0xe8dcc0, 0xfcf4e0, 0xffffff}};

// Its ear, at the side, before it or hidden behind.
void handle(Figure& f, const Jerboa& jerboa, double x, double y, double wide, double high,
            double turn, bool before) {
  const double aside = std::cos(2 * std::numbers::pi * turn),
               ahead = std::sin(2 * std::numbers::pi * turn);
  if (std::abs(aside) > 0.5) {
    if (before) return;
    const double far = x + aside * (wide + 0.2);
    if (jerboa.mug)
      f.path(
          jerboa.glaze,
          {{x, y - 0.5 * high}, {far, y - 0.5 * high}, {far, y + 0.4 * high}, {x, y + 0.4 * high}},
          0.8);
    else
      f.ring(jerboa.glaze, far - aside * 1.4, y - 0.2 * high, 2, 0.5 * high, 1.3);
  } else if (before && ahead > 0) {
    f.limb(jerboa.glaze, x, y - 0.4 * high, x, y + 0.4 * high, 0.9);
  }
}

}  // namespace

Figure cup(const Jerboa& jerboa, double x, double y, double wide, double high, double turn) {
  const double bowl = 0.82 * wide, top = y - high + 1, foot = y + high - 0.6;
  Figure f;
  handle(f, jerboa, x, y, wide, high, turn, false);
  f.ellipse(kDark, x, top, bowl - 0.8, 1.2);
  if (jerboa.mug) {
    f.box(jerboa.glaze, x - bowl, top, 2 * bowl, foot - top + 0.4, 1);
    for (int i = 0; i < 8; ++i) {  // dots that go round
      const double at = 2 * std::numbers::pi * (turn + i / 8.0);
      if (std::sin(at) > 0.2)
        f.circle(kGlaze, x + 0.85 * bowl * std::cos(at), y + (i % 2 ? -0.1 : 0.55) * high,
                 0.17 * wide)
            .bare();
    }
  } else {
    f.polygon(jerboa.glaze,
              {{x - bowl, top},
               {x + bowl, top},
               {x + 0.9 * bowl, y + 0.3 * high},
               {x + 0.5 * bowl, foot},
               {x - 0.5 * bowl, foot},
               {x - 0.9 * bowl, y + 0.3 * high}},
              0.6);
    f.limb(kGlaze, x - 0.85 * bowl, y + 0.12 * high, x + 0.85 * bowl, y + 0.12 * high, 0.12 * wide)
        .bare();
  }
  f.limb(kGlaze, x - bowl, top + 0.4, x + bowl, top + 0.4, 0.7);
  handle(f, jerboa, x, y, wide, high, turn, true);
  return f;
}

namespace {

constexpr int kFlight = 8;
constexpr double kGround = 23;

constexpr int kWaking = 40;  // its rules wait for the 38th

// The ear is at its back.
constexpr double kBack = 0.5;
Figure house(const Jerboa& jerboa, double x, double y) { return cup(jerboa, x, y, 6, 4.4, kBack); }

// The head looks out over the rim.
Figure finish(Figure f, const Jerboa& jerboa, Point head, Point house_at, double back = 12) {
  f.add(jerboa_head(jerboa, head.x, head.y, back)).add(house(jerboa, house_at.x, house_at.y));
  f.scale(jerboa.size, jerboa.size, 0, 0);
  return f.add(jerboa_eye(head.x, head.y, jerboa.size));
}

Figure walking(const Jerboa& jerboa, double way) {
  const double up = 0.9 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    const Foot step = foot(way + late);
    const double hip = late > 0 ? 5.6 : 9.2, toe = hip + step.reach * 1.9;
    const double y = kGround - 1.2 - step.lift * 1.5;
    f.limb(kSand, hip, 18, toe, y, 1.4).limb(kSand, toe, y, toe + 1.4, y, 1.15).soft();
  }
  return finish(f, jerboa, {8.6, 9.6 - up}, {8, 16.8 - up});
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Jerboa& jerboa, double way) {
  const double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 7 + side * 2.4, 19, 5 + side * 2.4, 21.6 + side * kick * 0.8, 1.4, 1.1);
  return finish(f, jerboa, {8.6, 9.6 + kick * 0.4}, {8, 16.6}, 50 + 8 * kick);
}

// It shakes, the legs lift it, and the head comes last.
Figure waking(const Jerboa& jerboa, double way) {
  const double legs = std::clamp((way - 0.35) / 0.25, 0.0, 1.0);
  const double head = std::clamp((way - 0.6) / 0.3, 0.0, 1.0);
  const double shake = way < 0.35 ? std::sin(way * 40) * 0.7 : 0;
  const double middle = 18.2 - 1.4 * legs;
  Figure f;
  for (double hip : {5.6, 9.2})
    if (legs > 0) f.limb(kSand, hip, middle + 2.6, hip + 0.9, kGround - 1.2, 1.4).soft();
  if (head > 0.4) return finish(f, jerboa, {8.6, middle - 7.2 * head}, {8, middle});
  return f.add(house(jerboa, 8 + shake, middle)).scale(jerboa.size, jerboa.size, 0, 0);
}

Drawing walk(const Jerboa& jerboa) {
  return in_stride([&jerboa](double way) { return walking(jerboa, way); });
}
Drawing fly(const Jerboa& jerboa) {
  return [&jerboa](Style, int frame) { return flying(jerboa, frame / double(kFlight)); };
}
Drawing wake(const Jerboa& jerboa) {
  return [&jerboa](Style, int frame) { return waking(jerboa, frame / double(kWaking)); };
}
// The cup alone, upside down.
Drawing overturned(const Jerboa& jerboa) {
  return [&jerboa](Style, int) {
    return house(jerboa, 8, 8).flip(8).scale(jerboa.size, jerboa.size, 0, 0);
  };
}

// The rules see the body, without the head above it.
Frame walker(const Jerboa& jerboa, int frames, int kavra_frames = 0) {
  int size = static_cast<int>(jerboa.size);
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
    with_placeholder("quelo", walker(kGreenJerboa, kStride, kSmoothStride), walk(kGreenJerboa)),
    with_placeholder("quelo_b", walker(kBigGreenJerboa, kStride, kSmoothStride),
                     walk(kBigGreenJerboa), 16, 16),
    with_placeholder("quelo_red", walker(kRedJerboa, kStride, kSmoothStride), walk(kRedJerboa)),
    with_placeholder("quelo_red_b", walker(kBigRedJerboa, kStride, kSmoothStride),
                     walk(kBigRedJerboa), 16, 16),
    in_style(KAVRA, "spr_KAVRA_quelo_fly", walker(kGreenJerboa, kFlight), fly(kGreenJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_fly", walker(kBigGreenJerboa, kFlight),
             fly(kBigGreenJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_fly", walker(kRedJerboa, kFlight), fly(kRedJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_fly", walker(kBigRedJerboa, kFlight),
             fly(kBigRedJerboa)),
    in_all_styles({"spr_ORVO_shell_deads", "spr_TESK_quelo_deads", "spr_shell_deads",
                   "spr_KAVRA_shell_deads"},
                  kCorpse, overturned(kGreenJerboa)),
    in_all_styles({"spr_ORVO_shell_red_deads", "spr_TESK_quelo_red_deads", "spr_shell_red_deads",
                   "spr_KAVRA_shell_red_deads"},
                  kCorpse, overturned(kRedJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_wakeup", walker(kGreenJerboa, kWaking), wake(kGreenJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_b_wakeup", walker(kBigGreenJerboa, kWaking),
             wake(kBigGreenJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_wakeup", walker(kRedJerboa, kWaking), wake(kRedJerboa)),
    in_style(KAVRA, "spr_KAVRA_quelo_red_b_wakeup", walker(kBigRedJerboa, kWaking),
             wake(kBigRedJerboa)),
};

}  // namespace
}  // namespace art

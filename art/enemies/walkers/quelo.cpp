#include <algorithm>
#include <cmath>
#include <numbers>

#include "art/enemies/parts.h"
#include "art/enemies/walkers/jerboa.h"
#include "art/picture.h"

// The jerboa: a hopper with long ears and a frown that carries its burrow, a gourd or a basket.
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

// Ribs run from the stalk to the blossom.
Figure gourd(const Material& skin, double x, double y, double wide, double high, double turn) {
  Figure f;
  f.curve(kWood, {x, y - high + 1}, {x, y - high - 1}, {x - 2.2, y - high - 0.4}, 0.9, 0.7);
  f.ellipse(skin, x, y, wide, high);
  for (int i = 0; i < 4; ++i) {
    const double aside = -std::cos((i + turn - std::floor(turn)) * std::numbers::pi / 4);
    f.curve(skin, {x + 0.3 * wide * aside, y - high + 1}, {x + 1.4 * wide * aside, y},
            {x + 0.3 * wide * aside, y + high - 1}, 0.35)
        .tone(0.1)
        .bare();
  }
  return f;
}

// With a rim and a belly. Rods go over and under the stakes, row by row.
Figure basket(const Material& wicker, double x, double y, double wide, double high, double turn) {
  constexpr double kStake = 3, kRod = 2.1;
  Figure f;
  f.polygon(wicker,
            {{x - wide + 2.4, y - high + 1.4},
             {x + wide - 2.4, y - high + 1.4},
             {x + wide - 1.4, y - 0.6},
             {x + wide - 1.4, y + 1.6},
             {x + wide - 2.4, y + high - 1.4},
             {x - wide + 2.4, y + high - 1.4},
             {x - wide + 1.4, y + 1.6},
             {x - wide + 1.4, y - 0.6}},
            1.4)
      .texture([=](double px, double py) {
        const double row = (py - y + high) / kRod, column = (px - x) / kStake + turn + 0.5;
        const bool over = static_cast<int>(std::floor(row) + std::floor(column)) % 2 == 0;
        const double round = 0.12 * std::sin((row - std::floor(row)) * std::numbers::pi);
        return 0.46 - 0.025 * (px - x) - 0.03 * (py - y) + (over ? 0.16 + round : -0.24);
      });
  f.limb(wicker, x - wide + 1.9, y - high + 1.4, x + wide - 1.9, y - high + 1.4, 1.1);
  return f.texture([=](double px, double) {
    const double twist = (px - x) / kStake * 2 + turn * 2;
    return twist - std::floor(twist) < 0.3 ? 0.5 : 0.8;
  });
}

}  // namespace

Figure burrow(const Jerboa& jerboa, double x, double y, double wide, double high, double turn) {
  return (jerboa.woven ? basket : gourd)(jerboa.burrow, x, y, wide, high, turn);
}

namespace {

constexpr int kFlight = 8;
constexpr double kGround = 23;

constexpr int kWaking = 40;  // its rules wait for the 38th

Figure load(const Jerboa& jerboa, double x, double y) {
  return burrow(jerboa, x, y, 5.6, 4.8, 0.5);
}

Figure neck(double xhead, double yhead) {
  Figure f;
  f.curve(kSand, {8.6, 16}, {11.4, 15}, {xhead - 0.2, yhead + 1.4}, 2.4, 2.2);
  return f;
}

Figure finish(Figure f, const Jerboa& jerboa, double xhead, double yhead, double back = 12) {
  f.add(jerboa_head(jerboa, xhead, yhead, back)).scale(jerboa.size, jerboa.size, 0, 0);
  return f.add(jerboa_eye(xhead, yhead, jerboa.size));
}

Figure walking(const Jerboa& jerboa, double way) {
  double up = 0.9 * rise(way);
  Figure f;
  for (double late : {0.5, 0.0}) {
    Foot step = foot(way + late);
    double hip = late > 0 ? 4.8 : 8, toe = hip + step.reach * 1.9;
    double y = kGround - 1.2 - step.lift * 1.5;
    f.limb(kSand, hip, 18, toe, y, 1.4).limb(kSand, toe, y, toe + 1.4, y, 1.15).soft();
  }
  double xhead = 10.4 - 0.5 * std::abs(foot(way).reach), yhead = 10.2 - up;
  f.add(neck(xhead, yhead)).add(load(jerboa, 6.8, 15.4 - up));
  return finish(f, jerboa, xhead, yhead);
}

// On wings or a parachute, the legs trail behind.
Figure flying(const Jerboa& jerboa, double way) {
  double kick = std::sin(way * 2 * std::numbers::pi);
  Figure f;
  for (int side : {-1, 1})
    f.limb(kSand, 6.4 + side * 2.2, 18, 3.6 + side * 2.2, 21 + side * kick * 0.9, 1.4, 1.1);
  double yhead = 10 + kick * 0.4;
  f.add(neck(10.6, yhead)).add(load(jerboa, 6.8, 15.4));
  return finish(f, jerboa, 10.6, yhead, 50 + 8 * kick);
}

// Out of its burrow: that shakes, the legs lift it, and the head comes last.
Figure waking(const Jerboa& jerboa, double way) {
  const double legs = std::clamp((way - 0.35) / 0.25, 0.0, 1.0);
  const double head = std::clamp((way - 0.6) / 0.3, 0.0, 1.0);
  const double shake = way < 0.35 ? std::sin(way * 40) * 0.7 : 0;
  const double top = 18.2 - 2.8 * legs;
  Figure f;
  for (double hip : {4.8, 8.0})
    if (legs > 0) f.limb(kSand, hip, top + 2.6, hip + 0.9, kGround - 1.2, 1.4).soft();
  const double xhead = 7.6 + 3 * head, yhead = top - 5.2 * head;
  if (head > 0) f.add(neck(xhead, yhead));
  f.add(load(jerboa, 6.8 + shake, top));
  if (head > 0.4) return finish(f, jerboa, xhead, yhead);
  return f.scale(jerboa.size, jerboa.size, 0, 0);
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
// The burrow alone, on its back.
Drawing overturned(const Jerboa& jerboa) {
  return [&jerboa](Style, int) {
    return load(jerboa, 8, 8).flip(8).scale(jerboa.size, jerboa.size, 0, 0);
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

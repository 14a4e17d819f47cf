#include <cmath>
#include <numbers>

#include "art/picture.h"

// What shows or closes a way, facing right; and the bumper, at rest, flashing and hit.
namespace art {
namespace {

constexpr Material kSign{{0x2c4c8c, 0x4c7cc0, 0x88b8ec, 0xc8e8ff, 0xffffff}};
constexpr Material kDrum{{0x0c4c44, 0x148068, 0x28b888, 0x7ce4b0, 0xdcffe8}};
constexpr Material kHorn{{0x70405c, 0xb87c74, 0xf0c494, 0xfce8c0, 0xffffff}};
constexpr Material kLit{{0x54c090, 0x8ce0b0, 0xc0f8d4, 0xe8fff0, 0xffffff}};

// The end of a ribbon, white on dark, so that it stands out from every sky.
Figure arrow(Style, int) {
  Figure f;
  f.polygon(
       kSign,
       {{1.6, 11}, {15.6, 11}, {15.6, 3.4}, {30, 16}, {15.6, 28.6}, {15.6, 21}, {1.6, 21}, {5, 16}},
       0.6)
      .tone(0.1);
  f.polygon(kWhite,
            {{5, 13.4}, {18, 13.4}, {18, 9}, {26, 16}, {18, 23}, {18, 18.6}, {5, 18.6}, {7.4, 16}},
            0.3);
  return f.soft();
}

// A padded door that swings one way. Chevrons run up to it, and more of them are sewn on it: that
// way one comes through, and who comes back it stops.
Figure chevron(double x, double y, double high, double thick) {
  const double half = high / 2;
  Figure f;
  return f.polygon(kWhite,
                   {{x, y - half},
                    {x + thick, y - half},
                    {x + thick + half, y},
                    {x + thick, y + half},
                    {x, y + half},
                    {x + half, y}},
                   0.3);
}
Figure gate(Style, int frame) {
  Figure f;
  for (int i = 0; i < 2; ++i)
    f.add(chevron(1 + 8.6 * i + 0.8 * frame, 16, 9, 3).tone(i == 0 ? 0.6 : 0.9));
  f.box(kSign, 20, 1, 11, 30, 3).paint([](double x, double y) {
    return x < 22 || y < 3 ? 0.5 : x > 29 || y > 29 ? 0 : 0.2;
  });
  for (double y : {7.0, 16.0, 25.0}) f.add(chevron(23, y, 6, 2).bare().tone(1));
  return f;
}

// A ball sewn from leaves of cloth and pumped up hard: whoever meets it bounces off.
constexpr Point kBallMiddle = {24, 24};
constexpr double kBall = 22;  // its radius

// A point so far from the ball's pole, which is at its upper left, and round it, in radians.
Point on_ball(double away, double round) {
  constexpr double kTilt = 0.6, kLean = 0.5;
  const double x = std::sin(away) * std::cos(round), deep = std::sin(away) * std::sin(round);
  const double y = deep * std::cos(kTilt) + std::cos(away) * std::sin(kTilt);
  const bool seen = std::cos(away) * std::cos(kTilt) > deep * std::sin(kTilt);
  const double size = kBall / (seen ? 1 : std::hypot(x, y));  // what lies behind ends at its rim
  return {kBallMiddle.x + size * (x * std::cos(kLean) - y * std::sin(kLean)),
          kBallMiddle.y - size * (x * std::sin(kLean) + y * std::cos(kLean))};
}
Figure leaf(const Material& cloth, double from, double to) {
  constexpr double kBehind = 2.6, kStep = 0.1;
  std::vector<Point> edge;
  for (double away = 0; away < kBehind; away += kStep) edge.push_back(on_ball(away, from));
  for (double round = from; round < to; round += kStep) edge.push_back(on_ball(kBehind, round));
  for (double away = kBehind; away > 0; away -= kStep) edge.push_back(on_ball(away, to));
  Figure f;
  return f.polygon(cloth, edge);
}
Figure bumper(Style, int frame) {
  constexpr int kLeaves = 6;
  constexpr double kWide = 2 * std::numbers::pi / kLeaves;
  auto light = [](double x, double y) { return 1.05 - std::hypot(x - 15, y - 12) / 38; };
  Figure f;
  f.circle(kHorn, kBallMiddle.x, kBallMiddle.y, kBall).texture(light);
  for (int i = 0; i < kLeaves; i += 2)
    f.add(leaf(frame == 0 ? kDrum : kLit, i * kWide, (i + 1) * kWide).texture(light));
  const Point pole = on_ball(0, 0);
  return f.circle(kHorn, pole.x, pole.y, 2.6);
}

constexpr Frame kRound = {
    .width = 48, .height = 48, .xorigin = 24, .yorigin = 24, .frames = 3, .exact = true};
constexpr Frame kSquare = {.width = 32, .height = 32, .xorigin = 16, .yorigin = 16};

// The bar alone, as the rules see it on each side.
Entries bar(const std::string& side, const Box& box) {
  Frame frame = kSquare;
  frame.box = box;
  return in_style(PELK, "spr_oneway_" + side + "_mask", frame, [](Style, int) { return Figure(); });
}

const Pictures pictures = {
    one_sheet("spr_arrow", kSquare, arrow),
    bar("right", {24, 0, 31, 31}),
    bar("left", {0, 0, 7, 31}),
    bar("top", {0, 0, 31, 7}),
    bar("bottom", {0, 24, 31, 31}),
    placeholder("spr_oneway_res", kSquare, gate, 0, 0),
    in_all_styles("oneway",
                  {.width = 32,
                   .height = 32,
                   .xorigin = 16,
                   .yorigin = 16,
                   .frames = 3,
                   .box = {24, 0, 31, 31}},
                  gate),
    in_all_styles("bumper", kRound, bumper),
    placeholder("spr_bumper_res", kRound, bumper, 24, 24),
};

}  // namespace
}  // namespace art

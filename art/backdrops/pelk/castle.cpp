#include "art/backdrops/pelk/woven.h"

// A hall full of carpets: the lord of the castle hangs up what others walk on.
namespace art {
namespace {

// No gold in them: coins hang in front.
constexpr Material kWall = flat(0x641050, 0x541044), kPale = flat(0x8c68a0, 0x6c5080),
                   kDark = flat(0x881050, 0x6c1048), kTrim = flat(0x7c5c9c, 0x60487c),
                   kBlue = flat(0x1c4c68, 0x184058);

Figure carpet(double x, double y, double wide, double high, int kind) {
  const Material ground = kind % 2 ? kBlue : kDark, middle = kind % 2 ? kDark : kBlue;
  Figure f;
  f.limb(kTrim, x - wide - 7, y, x + wide + 7, y, 1.8);
  for (double at = x - wide + 2; at < x + wide; at += 8)
    f.limb(kPale, at, y + high, at, y + high + 7, 0.9).bare();
  f.box(kPale, x - wide, y, 2 * wide, high, 0)
      .box(ground, x - wide + 4, y + 4, 2 * wide - 8, high - 8, 0);
  for (double at = y + 12; at < y + high - 8; at += 12)
    for (double side : {-1.0, 1.0})
      f.polygon(kTrim, {{x + side * (wide - 9), at - 4},
                        {x + side * (wide - 13), at},
                        {x + side * (wide - 9), at + 4},
                        {x + side * (wide - 5), at}})
          .bare();
  f.box(middle, x - wide + 15, y + 14, 2 * wide - 30, high - 28, 0);
  const double heart = y + high / 2;
  switch (kind % 3) {
    case 0:
      return f.add(medallion(kTrim, kPale, {x, heart}, wide * 0.42));
    case 1:
      for (double r : {0.5, 0.36, 0.2})
        f.polygon(r == 0.36 ? middle : kPale, {{x, heart - r * high * 0.66},
                                               {x + r * wide, heart},
                                               {x, heart + r * high * 0.66},
                                               {x - r * wide, heart}});
      return f;
    default:
      for (double at = y + 26; at < y + high - 20; at += 16)
        f.path(kPale, {{x - wide * 0.4, at + 6}, {x, at - 4}, {x + wide * 0.4, at + 6}}, 2).bare();
      return f;
  }
}

Figure brazier(double x, double y) {
  Figure f;
  for (auto [colour, size] : {std::pair{0xa0609cu, 1.0}, {0xbc84b0u, 0.62}})
    f.polygon(flat(colour),
              {{x - 10 * size, y - 2},
               {x - 8 * size, y - 13 * size},
               {x - 3 * size, y - 10 * size},
               {x, y - 25 * size},
               {x + 5 * size, y - 12 * size},
               {x + 9 * size, y - 15 * size},
               {x + 10 * size, y - 2}},
              1)
        .bare();
  f.polygon(kTrim, {{x - 15, y - 4}, {x + 15, y - 4}, {x + 7, y + 6}, {x - 7, y + 6}}, 1);
  return f.limb(kTrim, x, y + 4, x - 10, 384, 1.2).limb(kTrim, x, y + 4, x + 10, 384, 1.2);
}

Figure hall() {
  Figure f = sheet(kWall);
  for (double y = 20; y < 380; y += 40) f.add(border(kWall, flat(0x542844), y, 14));
  int kind = 0;
  for (auto [x, y, wide, high] : {std::array{64.0, 232.0, 42.0, 104.0},
                                  {192, 222, 50, 126},
                                  {320, 232, 42, 104},
                                  {448, 240, 44, 92},
                                  {576, 222, 54, 120},
                                  {704, 240, 44, 92},
                                  {128, 60, 50, 120},
                                  {384, 50, 60, 130},
                                  {640, 60, 50, 120}})
    f.add(carpet(x, y, wide, high, kind++));
  for (double x : {128.0, 256.0, 384.0, 512.0, 640.0, 768.0}) f.add(brazier(x, 350));
  return f.add(border(kDark, kTrim, 374, 12));
}

const Pictures pictures = {
    view(PELK, "castle", [](int) { return hall(); }),
    view(PELK, "night_castle", [](int) { return moonlit(hall(), 0x180828, 0xa078a8, 0.4); }),
};

}  // namespace
}  // namespace art

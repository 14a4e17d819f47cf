#include <cmath>

#include "art/backdrops/tesk/print.h"

// The earth cut open as in a book: layer under layer, and in them what lived there once.
namespace art {
namespace {

constexpr Material kBone = flat(0xfaf4e0, 0xd6dedc);

Figure shell(double x, double y, double r) {  // a coil with ribs
  Figure f;
  f.circle(kOchre, x, y, r).add(spiral(kBone, {x, y}, r * 0.9, 3, 1));
  for (int i = 0; i < 14; ++i) {
    const double turn = i * 0.4488;
    f.limb(kBone, x + r * 0.74 * std::cos(turn), y + r * 0.74 * std::sin(turn),
           x + r * std::cos(turn), y + r * std::sin(turn), 0.6);
  }
  return f;
}

Figure fish(double x, double y, double size) {  // its bones
  Figure f;
  f.limb(kBone, x - size, y, x + size * 0.7, y, 1.2);
  for (int i = 0; i < 7; ++i) {
    const double at = x - size * 0.75 + i * size * 0.2, high = size * (0.14 + 0.045 * i);
    f.path(kBone, {{at - 4, y - high}, {at, y}, {at - 4, y + high}}, 0.8);
  }
  f.polygon(kBone,
            {{x + size * 0.6, y - size * 0.36},
             {x + size * 1.15, y + size * 0.06},
             {x + size * 0.6, y + size * 0.34}},
            1);
  f.circle(kSlate, x + size * 0.76, y - size * 0.08, 2.2);
  return f.polygon(kBone, {{x - size, y},
                           {x - size * 1.35, y - size * 0.32},
                           {x - size * 1.2, y},
                           {x - size * 1.35, y + size * 0.32}});
}

// A long neck, a small head, ribs like a ship.
Figure giant(double x, double y) {
  Figure f;
  f.path(kBone,
         {{x - 96, y + 10},
          {x - 60, y - 12},
          {x - 20, y - 22},
          {x + 22, y - 14},
          {x + 52, y - 34},
          {x + 66, y - 58}},
         2, 1.4);
  for (int i = 0; i < 7; ++i) {
    const double at = x - 34 + i * 9;
    f.curve(kBone, {at, y - 20}, {at + 8, y + 2}, {at - 2, y + 18 - std::abs(i - 3.0) * 2}, 1);
  }
  for (double leg : {-38.0, 26.0})
    f.path(kBone,
           {{x + leg, y - 16}, {x + leg + 7, y + 12}, {x + leg - 2, y + 34}, {x + leg + 8, y + 35}},
           1.6);
  return f.ellipse(kBone, x + 72, y - 61, 9, 5, -14).circle(kSlate, x + 74, y - 63, 1.3);
}

Figure section() {
  Figure f = sheet(kSlate);
  struct Bed {
    double top;
    Material earth;
    Wave fold;
  };
  int row = 0;
  for (const Bed& bed : {Bed{40, kPaleSlate, {12, 3, 0.1}},
                         {96, kSage, {14, 2, 0.3}},
                         {150, kSlate, {16, 3, 0.3}},
                         {204, kPaleSage, {16, 2, 0.1}},
                         {246, kSlate, {18, 2, 0.2}},
                         {268, kPaleSlate, {20, 2, 0.24}},
                         {318, kSage, {18, 2, 0.3}},
                         {338, kSlate, {15, 2, 0.34}},
                         {366, kPaleSage, {10, 2, 0.4}}}) {
    f.add(terrace(bed.earth, waves(bed.top, {bed.fold, {3, 11, 0.2 * row}}), row % 2 ? 1 : 3));
    ++row;
  }
  f.add(giant(300, 312)).add(shell(128, 296, 19)).add(fish(520, 300, 34)).add(shell(660, 312, 26));
  f.add(giant(850, 300)).add(fish(1040, 304, 26)).add(shell(1100, 240, 12)).add(fish(240, 130, 40));
  return f.add(shell(560, 180, 24))
      .add(shell(30, 354, 9))
      .add(fish(740, 120, 30))
      .add(shell(960, 170, 20));
}

const Pictures pictures = {
    view(TESK, "underground", [](int) { return print_night(section(), 0x285c8c); }),
    view(TESK, "night_underground", [](int) { return print_night(section(), 0x146080); }),
};

}  // namespace
}  // namespace art

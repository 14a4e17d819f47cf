#include "art/backdrops/orvo/paper.h"

// The sea of a theatre: rows of cut waves with folded boats between them.
namespace art {
namespace {

Figure boat(std::uint32_t light, std::uint32_t shade, double size) {
  auto at = [=](double x, double y) { return Point{x * size, y * size}; };
  Figure f;
  f.polygon(flat(shade), {at(-0.05, 0), at(-0.05, -1.3), at(0.7, 0)})
      .polygon(flat(light), {at(-0.05, 0), at(-0.05, -1.3), at(-0.6, 0)});
  return f
      .polygon(flat(light),
               {at(-1.2, -0.25), at(0, 0.1), at(1.2, -0.25), at(0.75, 0.6), at(-0.75, 0.6)})
      .polygon(flat(shade), {at(1.2, -0.25), at(0, 0.1), at(0, 0.6), at(0.75, 0.6)});
}

// Crests that lean to the right.
Line crests(double top, double high, int times, double shift) {
  return [=, round = scallops(0, 1, times, shift), lean = zigzag(0, 1, times, shift + 0.25)](
             double x) { return top + high * (0.7 * round(x) + 0.3 * lean(x)); };
}

Figure sea() {
  Figure f;
  struct Row {
    double top;
    int times;
    std::uint32_t colour;
  };
  double shift = 0;
  for (const Row& row :
       {Row{318, 24, 0xa4e0ec}, {336, 20, 0x8cd4e4}, {354, 16, 0xb0e8e8}, {374, 14, 0x94dce0}}) {
    f.add(strip(flat(row.colour), crests(row.top, 13, row.times, shift)));
    shift += 0.37;
    if (row.top == 318)
      for (double x : {60.0, 340.0, 668.0, 1010.0}) f.add(boat(0xffffff, 0xd4e4f4, 17), x, 324);
    if (row.top == 336)
      for (auto [x, size] : {Point{196, 32}, {520, 28}, {840, 34}})
        f.add(boat(0xfce0ea, 0xf4c0da, size), x, 336);
  }
  return f;
}

Figure parasol(double x, double size) {  // its foot is in the sand behind the land
  Figure f;
  f.limb(kPaper, x, 404, x, 380 - size, 1.2);
  for (int i = 0; i < 6; ++i) {
    auto rim = [=](int at) {
      return Point{x + (at / 3.0 - 1) * size, 382 - size * (0.9 - 0.014 * at * (6 - at))};
    };
    f.polygon(flat(i % 2 ? 0xfffaf0 : 0xf8bcda), {{x, 372 - size * 1.5}, rim(i), rim(i + 1)});
  }
  return f;
}

Figure coast() {
  Figure f = sea();
  for (auto [x, size] : {Point{118, 40}, {436, 32}, {600, 44}, {930, 36}, {1096, 42}})
    f.add(parasol(x, size));
  return f;
}

const Pictures pictures = {
    view(ORVO, "beach",
         [](int) {
           Figure f =
               sheet(flat(0xd0f0f8)).add(discs({0xe0f4f4, 0xf4f3ee, 0xffe8ea}, {280, 290}, 84));
           for (auto [x, y, wide] : {std::array{110.0, 250.0, 110.0},
                                     {460, 262, 90},
                                     {720, 252, 130},
                                     {960, 264, 100},
                                     {300, 110, 120},
                                     {800, 90, 140}})
             f.add(hung(paper_cloud(kPaper, wide), x, y));
           return f.add(coast());
         }),
    view(
        ORVO, "night_beach", [](int) { return moonlit(coast(), 0x040e22, 0x4a94b3, 0.4); }, 1, 216),
};

}  // namespace
}  // namespace art

#include "art/backdrops/tesk/print.h"

// Clouds with curls, and the towers of those who live on them.
namespace art {
namespace {

Figure tower(double x, double y, double high) {
  Figure f;
  for (int i = 0; i < 4; ++i) {  // floor upon floor, each with a roof that turns up
    const double foot = y - i * high * 0.24, wide = high * (0.2 - 0.035 * i);
    f.box(kLightCream, x - wide, foot - high * 0.2, 2 * wide, high * 0.22, 0);
    f.polygon(kClay,
              {{x - wide * 1.8, foot - high * 0.2},
               {x - wide * 0.8, foot - high * 0.29},
               {x + wide * 0.8, foot - high * 0.29},
               {x + wide * 1.8, foot - high * 0.2},
               {x, foot - high * 0.17}},
              0.5);
  }
  return f.limb(kClay, x, y - high, x, y - high * 1.2, 1);
}

Figure heaven() {
  Figure f;
  for (auto [x, y, high] :
       {std::array{92.0, 322.0, 76.0}, {430, 316, 60}, {700, 324, 84}, {1010, 318, 70}})
    f.add(tower(x, y, high));
  for (auto [x, y, wide] : {std::array{84.0, 330.0, 150.0},
                            {300, 346, 170},
                            {440, 326, 130},
                            {600, 350, 170},
                            {716, 332, 160},
                            {880, 350, 170},
                            {1020, 326, 150},
                            {1120, 352, 150},
                            {240, 150, 170},
                            {640, 120, 180},
                            {1000, 160, 160}})
    f.add(curled_cloud(kLightCream, wide), x, y);
  f.add(strip(kLightCream, scallops(332, 8, 12, 0.3)));
  for (auto [x, wide] :
       {Point{20, 180}, {170, 190}, {350, 180}, {520, 190}, {680, 180}, {850, 190}, {1010, 180}})
    f.add(curled_cloud(kPaleSlate, wide), x, 384);
  return f.add(strip(kPaleSlate, scallops(384, 12, 12)));
}

const Pictures pictures = {
    view(TESK, "sky",
         [](int) {
           return sunny(0xd6dedc, {262, 296}, 48).add(heaven());
         }),
    view(TESK, "night_sky", [](int) { return print_night(heaven(), 0x484c80); }),
};

}  // namespace
}  // namespace art

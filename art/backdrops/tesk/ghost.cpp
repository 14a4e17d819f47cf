#include "art/backdrops/tesk/print.h"

// Houses that lean on one another before a moon with rays; every chimney has a face.
namespace art {
namespace {

Figure house(double wide, double high, double lean, bool lit) {
  Figure f;
  f.polygon(kPaleSlate,
            {{-wide, 0}, {-wide * 0.8 + lean, -high}, {wide * 1.1 + lean, -high}, {wide, 0}});
  f.polygon(kClay,
            {{-wide * 1.2 + lean, -high + 3},
             {lean * 1.6, -high * 1.62},
             {wide * 1.45 + lean, -high + 3}},
            1);
  f.box(kPaleSlate, wide * 0.5 + lean, -high * 1.62, wide * 0.3, high * 0.4, 0);
  for (int i = 0; i < 3; ++i)
    for (double x : {-0.5, 0.35}) {
      const double up = high * (0.26 + 0.25 * i), at = x * wide + lean * up / high;
      f.polygon(lit && i == 1 && x > 0 ? kWindow : kSlate, {{at - 4, -up},
                                                            {at - 3, -up - 13},
                                                            {at + 1, -up - 17},
                                                            {at + 5, -up - 13},
                                                            {at + 5, -up}});
    }
  return f;
}

Figure bat(double x, double y, double size) {
  Figure f;
  return f.polygon(kSlate, {{x - size, y - size * 0.3},
                            {x - size * 0.3, y - size * 0.2},
                            {x - size * 0.1, y - size * 0.4},
                            {x + size * 0.1, y - size * 0.4},
                            {x + size * 0.3, y - size * 0.2},
                            {x + size, y - size * 0.3},
                            {x + size * 0.6, y + size * 0.2},
                            {x + size * 0.25, y + size * 0.1},
                            {x, y + size * 0.4},
                            {x - size * 0.25, y + size * 0.1},
                            {x - size * 0.6, y + size * 0.2}});
}

Figure street(bool night) {
  Figure f = radiant(0xbccad0, 0xd0dcc0, 0xa8b8c0, {270, 268});
  for (Point moon : {Point{270, 268}, {270 + kBetweenSuns, 268}}) {
    f.circle(kLightCream, moon.x, moon.y, 46);
    f.circle(kCream, moon.x - 12, moon.y - 8, 9).circle(kCream, moon.x + 14, moon.y + 12, 12);
    f.add(bat(moon.x - 70, moon.y - 20, 15)).add(bat(moon.x + 64, moon.y - 34, 11));
    f.add(bat(moon.x + 12, moon.y - 4, 17));
  }
  repeat(15, 4, [&](double x, Scatter& some) {
    f.add(house(some(18, 26), some(44, 66), some(-14, 14), false), x, 384);
  });
  repeat(11, 7, [&](double x, Scatter& some) {
    f.add(house(some(24, 32), some(58, 84), some(-20, 20), night), x, 392);
  });
  return f.add(terrace(kPaleSlate, waves(384, {{5, 3, 0.2}, {3, 4, 0.6}})));
}

const Pictures pictures = {
    view(TESK, "day_ghost", [](int) { return print_night(street(true), 0x40507c); }),
    view(TESK, "night_ghost", [](int) { return print_night(street(true), 0x245088); }),
};

}  // namespace
}  // namespace art

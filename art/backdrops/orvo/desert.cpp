#include "art/backdrops/orvo/paper.h"

// Folded pyramids before a sun that is half set, cut from ever smaller sheets.
namespace art {
namespace {

Figure dunes() {
  Figure f;
  for (auto [x, y, wide] : {std::array{70.0, 296.0, 92.0},
                            {214, 330, 56},
                            {560, 276, 112},
                            {690, 322, 66},
                            {986, 290, 98},
                            {860, 334, 52}})
    f.add(folded(0xfce0ee, 0xe8b8d6, {x, y}, wide, wide, 400));
  f.add(strip(flat(0xf6d0da), waves(366, {{12, 3, 0.1}, {4, 7, 0.4}})));
  repeat(7, 5, [&](double x, Scatter& some) {  // cacti with paper flowers
    const double high = some(34, 56), arm = some(12, 18);
    const Material green = flat(0xa8d4bc);
    f.path(green, {{x, 400}, {x, 376 - high}}, 5);
    f.path(green, {{x - arm, 352 - high * 0.3}, {x - arm, 366 - high * 0.3}, {x, 368 - high * 0.3}},
           3.6);
    f.path(green, {{x + arm, 340 - high * 0.3}, {x + arm, 356 - high * 0.3}, {x, 358 - high * 0.3}},
           3.6);
    f.add(star(flat(0xf6beea), {x, 372 - high}, 7, 4, 6));
  });
  return f.add(strip(flat(0xfadae6), waves(382, {{7, 4, 0.6}})));
}

const Pictures pictures = {
    view(ORVO, "desert",
         [](int) {
           return sheet(flat(0xbfe2f0))
               .add(discs({0xd4e8e8, 0xf4e4eb, 0xfcd4de, 0xfcc4d2, 0xfce4ee}, {330, 366}, 150))
               .add(discs({0xd4e8e8, 0xf4e4eb}, {800, 366}, 100))
               .add(dunes());
         }),
    view(
        ORVO, "night_desert", [](int) { return moonlit(dunes(), 0x0d1125, 0x5a8bb3, 0.45); }, 1,
        216),
};

}  // namespace
}  // namespace art

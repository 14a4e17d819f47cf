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
    f.add(folded(0xfceccc, 0xe8c4b4, {x, y}, wide, wide, 400));
  f.add(strip(flat(0xf6dcb8), waves(366, {{12, 3, 0.1}, {4, 7, 0.4}})));
  repeat(7, 5, [&](double x, Scatter& some) {  // cacti with paper flowers
    const double high = some(34, 56), arm = some(12, 18);
    const Material green = flat(0xa8d4bc);
    f.path(green, {{x, 400}, {x, 376 - high}}, 5);
    f.path(green, {{x - arm, 352 - high * 0.3}, {x - arm, 366 - high * 0.3}, {x, 368 - high * 0.3}},
           3.6);
    f.path(green, {{x + arm, 340 - high * 0.3}, {x + arm, 356 - high * 0.3}, {x, 358 - high * 0.3}},
           3.6);
    f.add(star(flat(0xf6c8cc), {x, 372 - high}, 7, 4, 6));
  });
  return f.add(strip(flat(0xfae6c4), waves(382, {{7, 4, 0.6}})));
}

const Pictures pictures = {
    view(ORVO, "desert",
         [](int) {
           return sheet(flat(0xbfe2f0))
               .add(discs({0xd4e8e8, 0xf4ecd4, 0xfce0bc, 0xfcd0b0, 0xfcf0cc}, {330, 366}, 150))
               .add(discs({0xd4e8e8, 0xf4ecd4}, {800, 366}, 100))
               .add(dunes())
               .add(paper_depths(0xa8d4ec, 0xfffaf0));
         }),
    view(
        ORVO, "night_desert",
        [](int) {
          return moonlit(dunes(), 0x100c38, 0x7080cc, 0.45).add(paper_depths(0x3c4890, 0x8494cc));
        },
        1, 216),
};

}  // namespace
}  // namespace art

#include "art/ui/level_card.h"

namespace art {

Figure level_card(double x, double y, double width, double height) {
  Figure f;
  f.box(kWhite, x, y, width, height, 1.4).bulge(0.8);
  const double left = x + 1.6, top = y + 1.6, right = x + width - 1.6, bottom = y + height - 1.6;
  f.box(kBlueCloth, left, top, right - left, bottom - top, 0.6).bare().tone(0.8);
  const double hill = (bottom - top) * 0.5;
  f.polygon(kLeaf,
            {{left, bottom},
             {left, bottom - hill * 0.5},
             {left + width * 0.25, bottom - hill},
             {left + width * 0.5, bottom - hill * 0.4},
             {right - width * 0.1, bottom - hill * 0.9},
             {right, bottom - hill * 0.6},
             {right, bottom}},
            0.2)
      .bare()
      .tone(0.55);
  return f.circle(kCoin, right - width * 0.2, top + height * 0.2, height * 0.12).bare().tone(0.8);
}

}  // namespace art

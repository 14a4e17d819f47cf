#include "frontend/title_letters.h"

namespace {

constexpr std::array<double, 10> kLetterPlaces = {96, 119, 138, 157, 165, 195, 218, 237, 256, 273};
constexpr double kLetterHeight = 57;

}  // namespace

void draw_title(Canvas& canvas, Sprite letters, int frame, double x, double y,
                const TitleDrop& drop, double alpha) {
  const Look look{.alpha = alpha};
  canvas.sprite(spr<"spr_title_word">, frame, x + 96, y + 36 + drop[11], look);
  for (std::size_t i = 0; i < kLetterPlaces.size(); ++i)
    canvas.sprite(letters, static_cast<double>(i), x + kLetterPlaces[i],
                  y + kLetterHeight + drop[10 - i], look);
  canvas.sprite(spr<"spr_title_tag">, frame, x + 214, y + 90 + drop[0], look);
}

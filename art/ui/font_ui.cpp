#include "art/lettering.h"
#include "art/picture.h"

// The interface font: white, so that it takes any colour, with a faint edge that carries it over
// busy ground. The edge lies in the gap between letters: a letter is as wide as its opaque pixels.
// Frame i is the character 32 + i. The same letters follow without their edge: dark text would run
// together with it.
namespace art {
namespace {

constexpr int kFirst = 32, kLetters = 224;
constexpr double kEdge = 0.45;

Figure letter(Style, int frame) {
  const bool edged = frame < kLetters;
  std::vector<std::string> cell = small_letter(static_cast<char32_t>(kFirst + frame % kLetters));
  auto ink = [&cell](int x, int y) {
    return x >= 0 && y >= 0 && x < kSmallWidth && y < kSmallHeight &&
           cell[static_cast<std::size_t>(y)][static_cast<std::size_t>(x)] == '#';
  };
  Figure f;
  for (int y = 0; y < kSmallHeight; ++y) {
    for (int x = 0; x < kSmallWidth; ++x) {
      if (ink(x, y))
        f.dot(kWhite, 4, x, y);
      else if (edged && (ink(x - 1, y) || ink(x + 1, y) || ink(x, y - 1) || ink(x, y + 1)))
        f.dot(kDark, 0, x, y).opacity(kEdge);
    }
  }
  return f;
}

const Pictures pictures = {
    in_style(PELK, "spr_font_ui",
             {.width = kSmallWidth, .height = kSmallHeight, .frames = 2 * kLetters}, letter),
};

}  // namespace
}  // namespace art

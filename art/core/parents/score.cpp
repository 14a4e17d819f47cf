#include "art/lettering.h"
#include "art/picture.h"

// The points that float up from a hit. Frame 0 is what nobody sees: a popup before its award.
namespace art {
namespace {

constexpr const char* kTexts[] = {"", "200", "400", "800", "1000", "2000", "4000", "8000", "1UP"};
constexpr int kFrames = 9, kExtraLife = 8;
constexpr double kWidth = 26;

Figure outlined(const char* text, const Material& ink) {
  double x = (kWidth - small_text_width(text) + 1) / 2;
  x = static_cast<int>(x);
  Figure f;
  for (Point by : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}, {1, 1}})
    f.add(small_text(text, x + by.x, -1 + by.y, kDark, 0));
  return f.add(small_text(text, x, -1, ink));
}

Figure points(Style, int frame) {
  return outlined(kTexts[frame], frame == kExtraLife ? kGrass : kWhite);
}

Figure round_points(Style, int frame) {
  const char* text = kTexts[frame];
  const Material& ink = frame == kExtraLife ? kGrass : kCoin;
  double x = (kWidth - big_text_width(text, 8, 1.7, 0.6)) / 2;
  return big_text(text, x, 1, 8, 1.7, ink, 0.6);
}

constexpr Frame kPopup{
    .width = int(kWidth), .height = 10, .xorigin = 5, .frames = kFrames, .box = kNoBox};

const Pictures pictures = {
    in_style(ORVO, "spr_ORVO_points", kPopup, points),
    in_style(PELK, "spr_points", kPopup, points),
    in_style(KAVRA, "spr_KAVRA_points", kPopup, round_points),
};

}  // namespace
}  // namespace art

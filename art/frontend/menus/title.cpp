#include <algorithm>
#include <cctype>
#include <cmath>
#include <string>

#include "art/lettering.h"
#include "art/picture.h"
#include "core/words/game_title.h"

// The title: ten letter pictures that fall one by one, a line above them and a tag below. On dark
// ground (night, caves, castles) the same letters wear a light edge.
namespace art {
namespace {

// Where the title screen puts the letter pictures.
constexpr std::array<double, 10> kPlaces = {96, 119, 138, 157, 165, 195, 218, 237, 256, 273};
constexpr double kMiddle = 193;
constexpr double kHeight = 31, kThickness = 7, kGap = 0.6, kEdge = 1.4;
constexpr int kReach = 20;  // a letter may stand that far left of its place

std::string title_text() {
  std::string text = kGameTitle;
  std::transform(text.begin(), text.end(), text.begin(),
                 [](unsigned char c) { return static_cast<char>(std::toupper(c)); });
  return "¡" + text + "!";
}

// A letter with a thick edge behind it.
Figure edged(const Figure& letter, const Figure& thicker, bool dark) {
  Figure f = thicker;
  return f.tint(dark ? kWhite : kDark).add(letter);
}

// All letters are sewn on one long scarf; each has its own piece of it, from `left` to `right`. It
// waves as far as the whole title goes.
Figure scarf(double left, double right, double place, bool first, bool last) {
  constexpr double kTop = 3, kFoot = 37, kEnd = 5, kFringe = 7;
  constexpr int kJoints = 8;
  if (first) left -= kEnd;
  if (last) right += kEnd;
  std::vector<Point> top, foot;
  for (int i = 0; i <= kJoints; ++i) {
    const double x = left + (right - left) * i / kJoints;
    const double wave = 1.3 * std::sin((x + place) / 17);
    top.push_back({x, kTop + wave});
    foot.push_back({x, kFoot + wave});
  }
  Figure f;
  const Point end = first ? top.front() : top.back();
  for (double y = 2; (first || last) && y < kFoot - kTop; y += 4)
    f.limb(kTealCloth, end.x, end.y + y, end.x + (first ? -kFringe : kFringe), end.y + y + 1, 1.3);
  std::vector<Point> corners = top;
  corners.insert(corners.end(), foot.rbegin(), foot.rend());
  f.polygon(kTealCloth, corners, 0.2).fade(0.62, 0.3).bare();
  return f.path(kTealCloth, top, 0.7).tone(0).bare().path(kTealCloth, foot, 0.7).tone(0).bare();
}

Drawing letter(bool dark) {
  return [dark](Style, int frame) {
    std::u32string text = letters_of(title_text());
    auto at = static_cast<std::size_t>(frame);
    if (at >= text.size()) return Figure();
    double x = kMiddle - big_text_width(title_text(), kHeight, kThickness, kGap) / 2;
    for (std::size_t i = 0; i < at; ++i) x += big_letter_width(text[i], kHeight, kThickness) + kGap;
    x += kReach - kPlaces[at];
    const Material& felt = kOrangeCloth;
    double wide = big_letter_width(text[at], kHeight, kThickness);
    Figure f = edged(big_letter(text[at], x, 4, kHeight, kThickness, felt),
                     big_letter(text[at], x - kEdge, 4 - kEdge, kHeight + 2 * kEdge,
                                kThickness + 2 * kEdge, felt),
                     dark);
    // The thread runs along the middle of its strokes.
    constexpr double kThread = 1, kIn = (kThickness - kThread) / 2, kStitch = 2.6;
    f.add(big_letter(text[at], x + kIn, 4 + kIn, kHeight - 2 * kIn, kThread, kOrangeCloth)
              .tone(1)
              .bare()
              .opacity([](double px, double py) {
                return static_cast<int>(std::floor(px / kStitch) + std::floor(py / kStitch)) % 2;
              }));
    double tilt = frame % 2 ? 3 : -3;
    f.turn(tilt, x + wide / 2, 20).move(0, frame % 2 ? 0.8 : -0.8);
    return scarf(x - kGap / 2, x + wide + kGap / 2, kPlaces[at] - kReach, at == 0,
                 at + 1 == text.size())
        .add(f);
  };
}

Figure word(Style, int dark) {
  constexpr const char* kText = "LOS MUNDOS DE";
  constexpr double kWordHeight = 12, kStroke = 2.8, kWordGap = 2.6, kWide = 192;
  double x = (kWide - big_text_width(kText, kWordHeight, kStroke, kWordGap)) / 2;
  return edged(big_text(kText, x, 4, kWordHeight, kStroke, dark ? kCoin : kCloud, kWordGap),
               big_text(kText, x - 1, 3, kWordHeight + 2, kStroke + 2, kDark, kWordGap - 2), false);
}

Figure tag(Style, int dark) {
  constexpr const char* kText = "CREA Y JUEGA";
  constexpr double kWide = 84;
  const Material& cloth = dark ? kVioletCloth : kOrangeCloth;
  Figure f;
  f.polygon(cloth, {{8, 3}, {1.5, 3}, {5, 8}, {1.5, 13}, {12, 13}}, 0.5).bulge(2);
  f.polygon(cloth,
            {{kWide - 8, 3}, {kWide - 1.5, 3}, {kWide - 5, 8}, {kWide - 1.5, 13}, {kWide - 12, 13}},
            0.5)
      .bulge(2);
  f.box(cloth, 7, 1, kWide - 14, 12.5, 1.5).bulge(2);
  return f.add(small_text(kText, std::round((kWide - small_text_width(kText)) / 2), 2, kWhite));
}

// Lies behind them, so that no piece of the level looks out between two letters. It ends above the
// row in which most levels have their first blocks.
constexpr Material kDusk{{0x1c2350, 0x26306a, 0x323f84, 0x41509c, 0x5868b4}};
Figure cloud(Style, int dark) {
  const Material& mist = dark ? kDusk : kCloud;
  Figure f;
  for (auto [x, y, wide, high] : {std::array{40.0, 30.0, 34.0, 22.0},
                                  {96.0, 24.0, 46.0, 22.0},
                                  {156.0, 26.0, 44.0, 22.0},
                                  {200.0, 40.0, 30.0, 24.0},
                                  {34.0, 52.0, 32.0, 20.0},
                                  {86.0, 55.0, 44.0, 17.0},
                                  {150.0, 56.0, 46.0, 16.5},
                                  {196.0, 53.0, 32.0, 19.0}})
    f.ellipse(mist, x, y, wide, high).soft();
  return f;
}

// The star that marks this world's blocks; also the window's icon.
Figure star(Style, int) {
  Figure f;
  f.block(kGold, 4, 5, 28, 28).bulge(4);
  f.polygon(kWhite,
            {{18, 9},
             {20.6, 16.4},
             {28, 19},
             {20.6, 21.6},
             {18, 29},
             {15.4, 21.6},
             {8, 19},
             {15.4, 16.4}},
            0.4);
  return f.turn(8, 18, 19);
}

// The first thing one sees: the name beside the star.
Figure logo(Style style, int frame) {
  constexpr double kLogoHeight = 24, kStroke = 5.4;
  std::string name = title_text();
  name = name.substr(2, name.size() - 3);  // without its signs
  Figure f = star(style, frame);
  f.add(big_text(name, 41, 7, kLogoHeight, kStroke, kDark, 2)
            .add(big_text(name, 41, 7, kLogoHeight, kStroke, kOrangeCloth, 2)));
  return f;
}

constexpr Frame kLetterFrame{
    .width = 54, .height = 40, .xorigin = kReach, .yorigin = 4, .frames = 10};
const Pictures pictures = {
    in_style(KAVRA, "spr_title_letters", kLetterFrame, letter(false)),
    in_style(KAVRA, "spr_title_letters_dark", kLetterFrame, letter(true)),
    in_style(KAVRA, "spr_title_word", {.width = 192, .height = 20, .frames = 2}, word),
    in_style(KAVRA, "spr_title_cloud", {.width = 234, .height = 84, .frames = 2}, cloud),
    in_style(KAVRA, "spr_title_tag", {.width = 84, .height = 20, .frames = 2}, tag),
    in_style(KAVRA, "spr_icon", {.width = 36, .height = 38}, star),
    in_style(KAVRA, "spr_logo", {.width = 200, .height = 38, .xorigin = 100}, logo),
};

}  // namespace
}  // namespace art

// scenes [-o FILE] [-in STYLE] [-at X Y] [THEME...]: a piece of a level in each theme, side by
// side: the four styles by day, below them by night. With a style, only that one and at full size:
// day left, night right. X and Y scroll the view; 0 0 is where a level begins.
//
// scenes -distances [THEME...]: how far the colours of heroes and foes are from the backdrops they
// stand before. Below 25 somewhere they are hard to see there; the median should be above 50.
#include <algorithm>
#include <array>
#include <cmath>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <string_view>
#include <vector>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/level/lighting.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "engine/picture/screen.h"
#include "tests/sketch.h"
#include "tests/stage.h"
#include "tools/styles.h"

namespace {

constexpr int kGap = 4;

// A row of the piece is 24 cells, so the level is 72 cells wide and leaves room to scroll to the
// right.
constexpr int kScreens = 3;  // how often the piece of level is laid
// The rows must be equally long, or the copies that `lay_piece` puts end to end would not line up.
constexpr std::string_view kPiece[] = {
    "          o o o o       ",  //
    "                        ",  //
    "   o o                  ",  //
    "                B?B?    ",  //
    "                        ",  //
    "   B?B                  ",  //
    "                       #",  //
    "            q    p    ##",  //
    "####     ###############",  //
    "####     ###############",  //
    "####     ###############",
};

// The letters q and p stand for foes and are repeated with the rest, so three of each are placed.
// The views handed to `lay_level` point into `rows`, which lives until the call is over.
void lay_piece() {
  std::vector<std::string> rows;
  for (std::string_view row : kPiece) {
    rows.emplace_back();
    for (int i = 0; i < kScreens; ++i) rows.back() += row;
  }
  lay_level({rows.begin(), rows.end()}, {{'q', thing<Quelo>(8, -8)}, {'p', thing<Pibbet>(8)}});
}

struct Scroll {
  double x = 0, y = 0;
};

// Builds a stage of its own for one view, so nothing carries over from the view before. `x` and
// `y` are in pixels of the sheet; `size` scales the finished screen.
void show(Canvas& sheet, Style style, Theme theme, bool night, Scroll scroll, double x, double y,
          double size) {
  Stage stage(style, theme, night);
  apply_theme();
  lay_piece();
  stage.play(Stage::kStart / 2);
  // Read once, before the loop: both passes then set the same height. Adding to the current height
  // instead would count `scroll.y` twice.
  const double top = level()->y;
  for (int i = 0; i < 2; ++i) {  // the first frame moves the view, the second wakes what it shows
    level()->x = kScreenWidth / 2 + scroll.x;
    level()->y = top + scroll.y;
    stage.run(1);
  }
  screen.draw();
  sheet.image(screen.finished(), x, y, size);
}

using Lab = std::array<double, 3>;  // CIE 1976, white as of day

// Takes red, green and blue from the low 24 bits and ignores alpha. The sRGB curve is undone
// first, because the weights below hold for linear light. The divisors are those of white, so
// white gives 100, 0, 0 and black 0, 0, 0.
Lab lab(std::uint32_t pixel) {
  auto linear = [pixel](int shift) {
    const double part = (pixel >> shift & 255) / 255.0;
    return part > 0.04045 ? std::pow((part + 0.055) / 1.055, 2.4) : part / 12.92;
  };
  // Near black a straight line replaces the cube root, which is too steep there; the two meet at
  // about 0.207.
  auto root = [](double t) { return t > 0.008856 ? std::cbrt(t) : 7.787 * t + 16.0 / 116; };
  const double r = linear(16), g = linear(8), b = linear(0);
  const double x = root((0.4124 * r + 0.3576 * g + 0.1805 * b) / 0.9505);
  const double y = root(0.2126 * r + 0.7152 * g + 0.0722 * b);
  const double z = root((0.0193 * r + 0.1192 * g + 0.9505 * b) / 1.089);
  return {116 * y - 16, 500 * (x - y), 200 * (y - z)};
}

// A straight line through the colour space: from black to white it is 100.
double distance(const Lab& a, const Lab& b) {
  return std::hypot(a[0] - b[0], a[1] - b[1], a[2] - b[2]);
}

// Both figures need at least one entry. `median` reorders `all`, which does not disturb `least`;
// of an even number it takes the upper middle one, as 3 of 1, 2, 3, 4.
struct Distances {
  std::vector<double> all;  // one for each place
  double least() const { return *std::ranges::min_element(all); }
  double median() {
    const auto middle = all.begin() + static_cast<std::ptrdiff_t>(all.size() / 2);
    std::ranges::nth_element(all, middle);
    return *middle;
  }
};

// Over the shape of each, at places all over two screens; not below the floor or behind the
// display.
Distances distances(Style style, Theme theme, bool night) {
  constexpr int kStep = 12, kDisplay = 40, kScreens = 2;
  Stage stage(style, theme, night);
  apply_theme();
  Hero& hero = stage.play();
  Instance* const foes[] = {&stage.place<Quelo>(200, Stage::kFloor - 16),
                            &stage.place<Pibbet>(240, Stage::kFloor - 16)};
  struct Spot {
    int x, y;
    Lab colour;
  };
  std::vector<std::vector<Spot>> shapes;
  constexpr int kSize = 40;
  // Draws the actor alone and keeps its fully opaque pixels. Half-transparent edges are left out,
  // as their colour on screen would depend on what is behind. Spots are counted in canvas pixels,
  // two to a room pixel.
  auto add = [&shapes](Instance& actor) {
    Canvas alone(kSize, kSize, 2);
    alone.clear();
    alone.xcorner = actor.x - kSize / 2;
    alone.ycorner = actor.y - 8;
    actor.draw(alone);
    std::vector<Spot>& shape = shapes.emplace_back();
    for (int y = 0; y < alone.pixel_height(); ++y)
      for (int x = 0; x < alone.pixel_width(); ++x) {
        const std::uint32_t pixel = alone.pixels()[y * alone.pixel_width() + x];
        if (pixel >> 24 == 255) shape.push_back({x, y, lab(pixel)});
      }
  };
  // One shape for each hero, taken from the same instance; this relies on the values from PELTO to
  // LIRRA following one another. The frames run before drawing, so that the stage has taken up the
  // new choice.
  for (int who = PELTO; who <= LIRRA; ++who) {
    global.jugador = who;
    stage.run(2);
    add(hero);
  }
  // The actors must be gone before the screen is measured, or they would be compared with
  // themselves. Their shapes are copies and outlast them.
  remove(hero);
  for (Instance* foe : foes) {
    add(*foe);
    remove(*foe);
  }

  Distances found;
  // `level()->y` is the middle of the view, so half a screen less is its upper edge; the floor is
  // thus turned from a room height into a screen height.
  const double left = kScreenWidth / 2, floor = Stage::kFloor - (level()->y - kScreenHeight / 2);
  for (int screens = 0; screens < kScreens; ++screens) {
    for (int i = 0; i < 2; ++i) {
      level()->x = left + screens * kScreenWidth;
      stage.run(1);
    }
    darken(false);  // who is seen there at all stands in a light
    screen.draw();
    const Canvas& seen = screen.finished();
    const int scale = seen.pixel_width() / kScreenWidth;
    // Converted once for the whole screen, since the shapes are laid over the same pixels again
    // and again.
    std::vector<Lab> colours;
    for (int i = 0; i < seen.pixel_width() * seen.pixel_height(); ++i)
      colours.push_back(lab(seen.pixels()[i]));
    for (int top = kDisplay; top + kSize <= floor; top += kStep)
      for (int x = 0; x + kSize <= kScreenWidth; x += kStep)
        for (const auto& shape : shapes) {
          // The mean over the shape, so that a small part that blends in does not decide alone. A
          // shape without opaque pixels would divide by zero.
          double sum = 0;
          for (const Spot& spot : shape) {
            // Screen and shape must have the same pixels per room pixel: the place is multiplied
            // by `scale`, but the spot, taken at two, is added as it is.
            const int at = (top * scale + spot.y) * seen.pixel_width() + x * scale + spot.x;
            const Lab& behind = colours[static_cast<std::size_t>(at)];
            sum += distance(spot.colour, behind);
          }
          found.all.push_back(sum / static_cast<double>(shape.size()));
        }
  }
  return found;
}

// Night is the outer loop, which gives the order of the heading: four styles by day, then four by
// night. Each pair of numbers costs a stage of its own.
void tell_distances(const std::vector<Theme>& themes) {
  std::printf("median/least   by day: orvo, tesk, pelk, kavra   by night: the same\n");
  for (Theme theme : themes) {
    std::printf("%-20s", std::string(theme.name()).c_str());
    for (bool night : {false, true})
      for (Style style : {ORVO, TESK, PELK, KAVRA}) {
        Distances one = distances(style, theme, night);
        std::printf(" %3.0f/%-3.0f", one.median(), one.least());
      }
    std::printf("\n");
  }
}

}  // namespace

int main(int argc, char** argv) {
  std::string file = "scenes.png";
  std::vector<Theme> themes;
  std::vector<Style> styles;
  Scroll scroll;
  bool tell = false;
  // What is no option counts as a theme. An option without its value also ends up there, so a
  // final "-o" is reported as an unknown theme.
  for (int i = 1; i < argc; ++i) {
    const std::string_view word = argv[i];
    if (word == "-o" && i + 1 < argc) {
      file = argv[++i];
    } else if (word == "-at" && i + 2 < argc) {
      scroll.x = std::atof(argv[++i]);
      scroll.y = std::atof(argv[++i]);
    } else if (word == "-in" && i + 1 < argc) {
      styles = styles_called(argv[++i]);
      if (styles.empty()) return std::printf("There is no style called %s.\n", argv[i]), 1;
    } else if (word == "-distances") {
      tell = true;
    } else if (auto theme = Theme::named(word)) {
      themes.push_back(*theme);
    } else {
      return std::printf("There is no theme called %s.\n", argv[i]), 1;
    }
  }
  if (themes.empty())
    for (std::string_view name : Theme::kNames) themes.push_back(*Theme::named(name));

  // The distances cover all four styles, so -in, -at and -o change nothing here.
  if (tell) return tell_distances(themes), 0;

  const bool large = !styles.empty();
  if (!large) styles = {ORVO, TESK, PELK, KAVRA};
  // The cells fit a finished screen of two pixels per room pixel: at full size it takes twice
  // `kScreenWidth`, at half size once.
  const double size = large ? 1 : 0.5;
  const int wide = kScreenWidth * (large ? 2 : 1) + kGap;
  const int high = kScreenHeight * (large ? 2 : 1) + kGap;
  const int columns = large ? 2 : 4, rows = large ? 1 : 2;

  Canvas sheet(columns * wide, rows * high * static_cast<int>(themes.size()));
  sheet.clear(kBlack);
  int top = 0;
  for (Theme theme : themes) {
    int place = 0;
    for (bool night : {false, true})
      for (Style style : styles) {
        // `place` counts through the day and then the night. Of four columns, place 5 is column 1
        // in row 1: the second style by night.
        show(sheet, style, theme, night, scroll, place % columns * wide,
             top + place / columns * high, size);
        ++place;
      }
    top += rows * high;
  }
  sheet.save_png(file);
  std::printf("%s\n", file.c_str());
}

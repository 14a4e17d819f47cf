// scenes [-o FILE] [-in STYLE] [-at X Y] [THEME...]: a piece of a level in each theme, side by
// side: the four styles by day, below them by night. With a style, only that one and at full size:
// day left, night right. X and Y scroll the view; 0 0 is where a level begins.
#include <cstdio>
#include <cstdlib>
#include <string>
#include <string_view>
#include <vector>

#include "core/level/apply_theme.h"
#include "core/level/levelmanager.h"
#include "core/words/pickers.h"
#include "core/words/rooms.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "engine/picture/screen.h"
#include "level/sketch.h"
#include "tests/stage.h"

namespace {

constexpr int kGap = 4;
constexpr std::string_view kStyleNames[] = {"orvo", "tesk", "pelk", "kavra"};

constexpr int kScreens = 3;  // how often the piece of level is laid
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

void show(Canvas& sheet, Style style, Theme theme, bool night, Scroll scroll, double x, double y,
          double size) {
  Stage stage(style, theme, night);
  apply_theme();
  lay_piece();
  stage.play(Stage::kStart / 2);
  const double top = level()->y;
  for (int i = 0; i < 2; ++i) {  // the first frame moves the view, the second wakes what it shows
    level()->x = kScreenWidth / 2 + scroll.x;
    level()->y = top + scroll.y;
    stage.run(1);
  }
  screen.draw();
  sheet.image(screen.finished(), x, y, size);
}

}  // namespace

int main(int argc, char** argv) {
  std::string file = "scenes.png";
  std::vector<Theme> themes;
  std::vector<Style> styles;
  Scroll scroll;
  for (int i = 1; i < argc; ++i) {
    const std::string_view word = argv[i];
    if (word == "-o" && i + 1 < argc) {
      file = argv[++i];
    } else if (word == "-at" && i + 2 < argc) {
      scroll.x = std::atof(argv[++i]);
      scroll.y = std::atof(argv[++i]);
    } else if (word == "-in" && i + 1 < argc) {
      ++i;
      for (Style style : {ORVO, TESK, PELK, KAVRA})
        if (kStyleNames[style] == argv[i]) styles = {style};
      if (styles.empty()) return std::printf("There is no style called %s.\n", argv[i]), 1;
    } else if (auto theme = Theme::named(word)) {
      themes.push_back(*theme);
    } else {
      return std::printf("There is no theme called %s.\n", argv[i]), 1;
    }
  }
  if (themes.empty())
    for (std::string_view name : Theme::kNames) themes.push_back(*Theme::named(name));

  const bool large = !styles.empty();
  if (!large) styles = {ORVO, TESK, PELK, KAVRA};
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
        show(sheet, style, theme, night, scroll, place % columns * wide,
             top + place / columns * high, size);
        ++place;
      }
    top += rows * high;
  }
  sheet.save_png(file);
  std::printf("%s\n", file.c_str());
}

// scenes [-o FILE] [THEME...]: the opening of a level in each theme, side by side: the four styles
// by day, below them by night.
#include <cstdio>
#include <cstring>
#include <string>
#include <vector>

#include "core/pickers.h"
#include "core/rooms.h"
#include "engine/screen.h"
#include "tests/stage.h"

namespace {

constexpr int kGap = 4;
constexpr double kSize = 0.5;  // of the finished picture

void show(Canvas& sheet, Style style, Theme theme, bool night, double x, double y) {
  Stage stage(style, theme, night);
  apply_theme();
  stage.run(2);
  screen.draw();
  sheet.image(screen.finished(), x, y, kSize);
}

}  // namespace

int main(int argc, char** argv) {
  std::string file = "scenes.png";
  std::vector<Theme> themes;
  for (int i = 1; i < argc; ++i) {
    if (!std::strcmp(argv[i], "-o") && i + 1 < argc)
      file = argv[++i];
    else if (auto theme = Theme::named(argv[i]))
      themes.push_back(*theme);
    else
      return std::printf("There is no theme called %s.\n", argv[i]), 1;
  }
  if (themes.empty())
    for (std::string_view name : Theme::kNames) themes.push_back(*Theme::named(name));

  const int wide = kScreenWidth + kGap, high = kScreenHeight + kGap;
  Canvas sheet(4 * wide, 2 * high * static_cast<int>(themes.size()));
  sheet.clear(kBlack);
  int y = 0;
  for (Theme theme : themes)
    for (bool night : {false, true}) {
      for (Style style : {ORVO, TESK, PELK, KAVRA})
        show(sheet, style, theme, night, style * wide, y);
      y += high;
    }
  sheet.save_png(file);
  std::printf("%s\n", file.c_str());
}

#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "engine/picture/screen.h"
#include "tests/stage.h"

namespace {

// What was drawn last in a part of the view.
std::vector<std::uint32_t> pixels_in(double left, double top, double width, double height) {
  const Canvas& image = screen.game_image();
  auto pixel = [&image](double at) { return static_cast<int>(at * image.density()); };
  std::vector<std::uint32_t> pixels;
  for (int y = pixel(top); y < pixel(top + height); ++y) {
    const std::uint32_t* row = image.pixels() + y * image.pixel_width();
    pixels.insert(pixels.end(), row + pixel(left), row + pixel(left + width));
  }
  return pixels;
}

std::vector<std::uint32_t> seen() {
  screen.draw();
  return pixels_in(0, 0, World::kViewWidth, World::kViewHeight);
}

TEST(Display, ShowsWhateverIsCountedUnlessTheLevelIsEdited) {
  struct {
    const char* what;
    void (*change)();
    bool tesk_only = false;
  } changes[] = {
      {"coins", [] { ++global.coins; }},
      {"score", [] { global.score += 10; }},
      {"timer", [] { --global.timer; }},
      {"the run meter", [] { ++level()->pmeter; }, true},
      {"a condition", [] { global.condiciones = true; }},
      {"another condition", [] { ++global.condiciones_count; }},
      {"pink coins", [] { global.pink_coins_total = 3; }},
      {"one found", [] { ++global.pink_coins; }},
      {"all found", [] { level()->pink_coins_draw = false; }},
      {"lives", [] { global.lives = 5; }},
      {"an extra life", [] { ++global.liveleves; }},
      {"the character", [] { global.jugador = BRASK; }},
  };
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (bool editor : {false, true}) {
      Stage stage(style);
      global.timer = 100;
      level()->editor = editor;
      auto last = seen();
      for (const auto& [what, change, tesk_only] : changes) {
        change();
        auto now = seen();
        EXPECT_EQ(now != last, !editor && (!tesk_only || style == TESK)) << what << " in " << style;
        last = std::move(now);
      }
    }
}

TEST(Display, LightsOnePlaceForEachThatWasFound) {
  struct Row {
    const char* what;
    int* found;
    int places;
    double left, top, width, height;  // of the first place
  };
  Stage stage;
  global.lives = 1;
  std::vector<Row> rows = {{"extra lives", &global.liveleves, 3, 75, 8, 11, 11}};
  for (int total = 1; total <= 10; ++total)
    rows.push_back({"pink coins", &global.pink_coins, total, 250, 24, 12, 13});
  for (const auto& [what, found, places, left, top, width, height] : rows) {
    global.pink_coins_total = places;
    std::vector<std::vector<std::uint32_t>> lit;
    for (*found = places; *found >= 0; --*found) {
      screen.draw();
      for (int i = 0; i < places; ++i) {
        auto place = pixels_in(left + i * width, top, width, height);
        if (*found == places)
          lit.push_back(std::move(place));
        else
          EXPECT_EQ(place == lit[i], i < *found)
              << "place " << i << " of " << places << " " << what << ", found " << *found;
      }
    }
    *found = 0;
  }
}

}  // namespace

#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "engine/picture/screen.h"
#include "tests/stage.h"

namespace {

std::vector<std::uint32_t> seen() {
  screen.draw();
  const Canvas& image = screen.game_image();
  const std::uint32_t* first = image.pixels();
  return {first, first + image.pixel_width() * image.pixel_height()};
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

}  // namespace

#include <gtest/gtest.h>

#include "core/enemyparent.h"
#include "core/rooms.h"
#include "core/solids.h"
#include "core/weather.h"
#include "tests/stage.h"

namespace {

constexpr double kCell = 16;

// Walks to the right, waits for what comes down, jumps over what is in his way and runs where the
// jump is long.
class Newcomer {
 public:
  explicit Newcomer(Stage& stage) : stage_(stage) {}

  void play(const Pelto& hero) {
    if (hero.state == Pelto::AIRBORNE) {
      if (held_ > 0 && --held_ == 0) stage_.release(global.saltar);
      return;
    }
    const double x = hero.x, feet = hero.y + Pelto::kHeight;
    stage_.release(global.saltar);
    hold(global.derecha, !foe(x - 16, feet - 130, x + 64, feet - 26));
    hold(global.lanzar_agarrar, next_pit(x, feet) > 4.5 * kCell);
    const bool pit = !floor(x + 8, feet),
               wall = touching<Solid>(Box{x + 8, feet - 14, x + 22, feet - 3});
    if (!pit && !wall && !foe(x + 6, feet - 24, x + 34, feet + 2)) return;
    stage_.hold(global.saltar);
    held_ = pit || wall ? 40 : 12;
  }

 private:
  static bool floor(double x, double feet) {
    return touching<Solidtop>(Box{x - 1, feet - 40, x + 1, feet + 200}) != nullptr;
  }
  static bool foe(double left, double top, double right, double bottom) {
    return touching<Enemyparent>(Box{left, top, right, bottom}) != nullptr;
  }
  static double next_pit(double x, double feet) {  // how wide it is
    double from = x, to;
    while (from < x + 120 && floor(from, feet)) from += 8;
    for (to = from; to < from + 240 && !floor(to, feet);) to += 8;
    return to - from;
  }
  void hold(int key, bool down) { down ? stage_.hold(key) : stage_.release(key); }

  Stage& stage_;
  int held_ = 0;  // frames left of the jump key
};

TEST(FirstLevel, CanBeFinishedAndLeadsOnToTheNextThemeAndStyle) {
  for (Style style : {ORVO, TESK, PELK}) {
    Stage stage(style);
    stage.enter(rm_template);
    Newcomer newcomer(stage);
    for (int frame = 0; frame < 5000 && global.apariencia == style; ++frame) {
      if (const auto* hero = first<Pelto>()) newcomer.play(*hero);
      stage.run(1);
    }
    EXPECT_EQ(global.apariencia, (style + 1) % 3);
    EXPECT_EQ(global.bg_level.name(), "underground");
    stage.run(70);
    EXPECT_LT(stage.hero().x, 200);
  }
}

TEST(FirstLevel, HasTheWeatherOfItsTheme) {
  for (const char* theme : {"ground", "snow", "fall"}) {
    Stage stage;
    global.bg_level = *Theme::named(theme);
    stage.enter(rm_template);
    EXPECT_EQ(exists<Rainmaker>(), global.bg_level != "ground") << theme;
  }
}

TEST(FirstLevel, StartsAgainAfterAFall) {
  Stage stage;
  stage.enter(rm_template);
  stage.hero().y = kLevelHeight + 40;
  global.coins = 7;
  stage.run(400);
  EXPECT_TRUE(world.in(rm_template));
  EXPECT_LT(stage.hero().x, 100);
  EXPECT_EQ(global.coins, 0);
}

}  // namespace

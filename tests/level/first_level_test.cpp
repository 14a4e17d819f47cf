#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "core/level/weather.h"
#include "core/parents/enemyparent.h"
#include "core/words/rooms.h"
#include "core/words/solids.h"
#include "engine/world/reals.h"
#include "level/goals/arch.h"
#include "tests/stage.h"

namespace {

constexpr double kCell = 16;

// Walks to the right, waits for what comes down, jumps over what is in his way and runs where the
// jump is long. Under water he swims to the nearest height at which the way is free.
class Newcomer {
 public:
  explicit Newcomer(Stage& stage) : stage_(stage) {}

  void play(const Pelto& hero) { hero.isswim ? swim(hero) : walk(hero); }

 private:
  void walk(const Pelto& hero) {
    if (hero.state == Pelto::AIRBORNE) {
      if (held_ > 0 && --held_ == 0) stage_.release(global.saltar);
      return;
    }
    const double x = hero.x, feet = hero.y + Pelto::kHeight;
    stage_.release(global.saltar);
    const Enemyparent* above = foe(x - 16, feet - 130, x + 64, feet - 26);
    hold(global.derecha, above == nullptr || above->vspeed <= 0);
    hold(global.lanzar_agarrar, next_pit(x, feet) > 4.5 * kCell);
    const bool pit = !floor(x + 8, feet),
               wall = touching<Solid>(Box{x + 8, feet - 14, x + 22, feet - 3});
    if (!pit && !wall && !foe(x + 6, feet - 24, x + 34, feet + 2)) return;
    stage_.hold(global.saltar);
    held_ = pit || wall ? 40 : 12;
  }
  void swim(const Pelto& hero) {
    const double top = hero.y + 8, feet = hero.y + Pelto::kHeight;
    auto blocked = [&](double down) {
      const Box ahead{hero.x, top + down, hero.x + 56, feet + down - 1};
      return touching<Solid>(ahead) || touching<Enemyparent>(ahead);
    };
    double aim = 0;
    while (std::abs(aim) < kLevelHeight && blocked(aim)) aim = aim < 0 ? -aim : -aim - kCell / 2;
    hold(global.derecha, true);
    const bool stroke = aim < 0 || (less(aim, kCell) && hero.vspeed > 0.5);
    hold(global.saltar, stroke && !keys.held(global.saltar));
  }

  static bool floor(double x, double feet) {
    return touching<Solidtop>(Box{x - 1, feet - 40, x + 1, feet + 200}) != nullptr;
  }
  static Enemyparent* foe(double left, double top, double right, double bottom) {
    return touching<Enemyparent>(Box{left, top, right, bottom});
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

// Whether he gets to the next theme.
bool finishes(Stage& stage) {
  const Theme theme = global.bg_level;
  Newcomer newcomer(stage);
  for (int frame = 0; frame < 6000 && global.bg_level == theme; ++frame) {
    if (const auto* hero = first<Pelto>()) newcomer.play(*hero);
    stage.run(1);
  }
  return global.bg_level != theme;
}

// In one go, as a player would: the styles take turns on the way through the themes.
TEST(FirstLevel, CanBeFinishedInEveryThemeAndThenComesTheNight) {
  Stage stage(PELK);
  stage.enter(rm_template);
  for (std::string_view theme : Theme::kNames) {
    SCOPED_TRACE(theme);
    ASSERT_EQ(global.bg_level.name(), theme);
    EXPECT_FALSE(global.modo_noche);
    const int score = global.score;
    ASSERT_TRUE(finishes(stage));
    stage.run(70);
    EXPECT_LT(stage.hero().x, 200);
    EXPECT_GT(global.score, score + 200 * 50) << "the time left counts, and nothing is lost";
    EXPECT_EQ(global.timer, 300);
  }
  EXPECT_TRUE(global.modo_noche);
  EXPECT_EQ(global.apariencia, TESK) << "each theme in another style than before";
}

TEST(FirstLevel, CanBeFinishedInTheFloodedCastle) {
  Stage stage;
  global.bg_level = "castle";
  global.modo_noche = true;
  stage.enter(rm_template);
  EXPECT_TRUE(finishes(stage));
}

TEST(FirstLevel, LetsHimThroughInTheLastMoment) {
  Stage stage;
  stage.enter(rm_template);
  global.timer = 1;
  level()->alarm[Levelmanager::TIMER] = 1;
  stage.run(10);
  ASSERT_EQ(global.timer, 0);
  make<Arch>(stage.hero().x - 24, stage.hero().y + 16);
  stage.run(100);
  EXPECT_TRUE(exists<Pelto>());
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

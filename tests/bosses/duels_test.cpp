#include <functional>

#include "bosses/final_boss.h"
#include "bosses/vorgo_dead.h"
#include "bosses/vorgo_fire.h"
#include "core/level/levelmanager.h"
#include "core/words/rooms.h"
#include "enemies/walkers/shell_held.h"
#include "engine/world/chance.h"
#include "level/goals/goal.h"
#include "mounts/carried/shell.h"
#include "tests/stage.h"

// Players who know nothing but their keys and a simple plan beat each final boss, in one of a few
// tries: so his poses leave them the time they need.
namespace {

constexpr int kTries = 12, kPatience = 1500;  // frames
constexpr double kGoal = kLevelWidth - 160;
const KindId kBosses[] = {kind<ORVO_vorgo>, kind<TESK_vorgo>, kind<PELK_vorgo>, kind<KAVRA_vorgo>};

struct Try {
  Style style;
  std::uint64_t seed;
};
struct Duel : Stage {
  Duel(Try one, Theme theme, int form, double x, double gap) : Stage(one.style, theme) {
    global.powerup = form;
    if (theme == "castle") {
      build_goal(kGoal, kFloor);
      level()->x = kGoal;
    }
    play(x);
    chance.seed(one.seed);
    boss = static_cast<Final_boss*>(world.make(kBosses[one.style], x + gap, kFloor - 16));
  }
  void press(int key, bool down) { down ? hold(key) : release(key); }
  bool flame_comes() {
    constexpr double kNear = 26, kOverHead = 34;
    const Box body = hero().box();
    for (Instance* flame : world.all(kind<Vorgo_fire>))
      if (flame->hspeed < 0 && flame->left() < body.right + kNear &&
          flame->right() > body.left - 2 && flame->bottom() > kFloor - kOverHead)
        return true;
    return false;
  }

  Final_boss* boss;
};

// `plan` presses his keys in each frame.
template <class Plan>
bool wins(Duel& duel, Plan plan) {
  const Ref<Final_boss> boss(*duel.boss);
  for (int frame = 0; frame < kPatience && boss.even_asleep() && exists<Pelto>(); ++frame) {
    plan(frame, *boss.even_asleep());  // he sleeps while the hero shrinks
    duel.run(1);
  }
  return exists<Vorgo_dead>() || exists<Vorgo_dead_castle>();
}
void expect_a_winner(const std::function<bool(Try)>& attempt) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    bool won = false;
    for (std::uint64_t seed = 1; seed <= kTries && !won; ++seed) won = attempt({style, seed});
    EXPECT_TRUE(won) << style;
  }
}

// He keeps his distance and shoots.
TEST(Final_boss_duels, AreWonWithShots) {
  expect_a_winner([](Try one) {
    constexpr double kDistance = 100;
    Duel duel(one, "ground", FIRE, 180, kDistance + 20);
    return wins(duel, [&](int frame, const Final_boss& boss) {
      const int beat = frame % 12;
      const double gap = boss.x - duel.hero().x;
      const bool leaps = duel.flame_comes();
      duel.press(global.lanzar_agarrar, beat < 6);
      duel.press(global.izquierda, !leaps && gap < kDistance && beat > 6);
      duel.press(global.derecha, !leaps && (gap > kDistance + 20 || beat <= 1));
      duel.press(global.saltar, leaps);
    });
  });
}

// He kicks one shell after another at him.
TEST(Final_boss_duels, AreWonWithShells) {
  expect_a_winner([](Try one) {
    constexpr double kShell = 100;
    Duel duel(one, "ground", BIG, kShell, 110);
    return wins(duel, [&](int, const Final_boss&) {
      if (!exists<Shell>() && !exists<Shell_held>())
        duel.place<Shell>(kShell, Stage::kFloor - 16).inmune = false;
      const bool lies = exists<Shell>(), leaps = duel.flame_comes();
      const Hero& hero = duel.hero();
      const bool back = lies ? hero.hspeed <= 0 && hero.x > kShell - 30 : hero.x > kShell - 40;
      duel.press(global.izquierda, !leaps && back);
      duel.press(global.derecha, !leaps && lies && !back);
      duel.press(global.saltar, leaps || (lies && back && hero.x > kShell && hero.x < kShell + 40));
    });
  });
}

// He runs past him to the shears.
TEST(Final_boss_duels, AreWonWithTheShears) {
  expect_a_winner([](Try one) {
    Duel duel(one, "castle", BIG, kGoal - 250, 140);
    duel.hold(global.derecha);
    duel.hold(global.lanzar_agarrar);
    return wins(duel, [&](int, const Final_boss& boss) {
      const Hero& hero = duel.hero();
      const bool near = boss.left() - hero.right() < 36 && boss.right() > hero.left();
      duel.press(global.saltar, near || duel.flame_comes());
    });
  });
}

}  // namespace

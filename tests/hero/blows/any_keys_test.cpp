#include <gtest/gtest.h>

#include <random>

#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/quelo.h"
#include "items/blocks/block.h"
#include "items/blocks/flipblock.h"
#include "tests/hero/field.h"

// Whatever is pressed, nothing hangs, piles up or leaves the hero locked.
namespace {

constexpr int kFrames = 3600, kSeeds = 3, kMostThings = 400;

struct Form {
  Style style;
  int form;
};

class AnyKeys : public Field, public testing::WithParamInterface<Form> {};

TEST_P(AnyKeys, LeaveHimFree) {
  for (unsigned seed = 1; seed <= kSeeds; ++seed) {
    const auto [style, form] = GetParam();
    start(style, form, seed % 2 ? Theme("ground") : Theme("underwater"));
    std::mt19937 dice(seed);
    auto roll = [&dice](unsigned sides) { return dice() % sides; };
    for (int i = 0; i < 10; ++i) {
      double x = kStart - 160 + 32 * i;
      if (i % 3 == 0) make<Flipblock>(x, kFloor - 64);
      if (i % 3 == 1) make<Block>(x, kFloor - 16);
    }
    const int buttons[] = {global.arriba, global.abajo,       global.izquierda,     global.derecha,
                           global.saltar, global.saltar_spin, global.lanzar_agarrar};
    for (int frame = 0; frame < kFrames; ++frame) {
      int button = buttons[roll(7)];
      if (roll(6) == 0) roll(2) ? hold(button) : release(button);
      if (roll(90) == 0) make<Pibbet>(kStart - 100 + roll(200), kFloor - 60);
      if (roll(200) == 0) make<Quelo>(kStart - 100 + roll(200), kFloor - 60);
      run();
      ASSERT_TRUE(exists<Pelto>()) << seed << " " << frame;
      hero().invincible = Hero::FLICKERING;  // he is to stay in his form
      global.powerup = form;
      ASSERT_LT(world.count(kind<Instance>), kMostThings) << seed << " " << frame;
    }
    for (int button : buttons) release(button);
    run(400);
    EXPECT_EQ(hero().holding, Hero::FREE) << seed;
    if (form == BALLOON) continue;
    EXPECT_EQ(hero().disablecontrols, Hero::ENABLED) << seed;
    EXPECT_TRUE(hero().visible) << seed;
    double before = hero().x;
    hold(hero().x > kStart ? global.izquierda : global.derecha);
    hold(global.saltar);
    run(60);
    EXPECT_NE(hero().x, before) << seed;
  }
}

INSTANTIATE_TEST_SUITE_P(Forms, AnyKeys,
                         testing::Values(Form{ORVO, SUPERBALL}, Form{ORVO, COSTUME},
                                         Form{TESK, LEAF}, Form{TESK, HAMMER}, Form{PELK, FIRE},
                                         Form{PELK, BALLOON}));

}  // namespace

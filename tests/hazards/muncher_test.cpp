#include "hazards/muncher.h"

#include "core/remains/enemy_dead.h"
#include "core/words/sound_pickers.h"
#include "items/pickups/mushroom.h"
#include "tests/hero/field.h"

namespace {

class Munchers : public Field {
 protected:
  static constexpr double kX = 500, kY = kFloor - 16;
};

TEST_F(Munchers, StandOnEachOtherAndMoveAsOne) {
  auto& lowest = make<Muncher>(kX, kY);
  auto& middle = make<Muncher>(kX + 3, kY - 20);
  auto& highest = make<Muncher>(kX, kY - 60);
  run(40);
  EXPECT_EQ(middle.x, kX) << "centred";
  EXPECT_EQ(middle.y, kY - 16);
  EXPECT_EQ(highest.y, kY - 32);

  lowest.hspeed = 2;
  run(10);
  EXPECT_GT(lowest.x, kX + 10);
  EXPECT_EQ(highest.x, middle.x);

  middle.die(lowest);
  run(30);
  EXPECT_EQ(highest.y, kY - 16) << "has come down";
}

TEST_F(Munchers, StopAtWallsThatOnlyTheUpperOneReaches) {
  auto& lowest = make<Muncher>(kX, kY);
  make<Muncher>(kX, kY - 16);
  put<Solid>(kX + 20, kY - 16);
  run(2);
  lowest.hspeed = 2;
  run(30);
  EXPECT_EQ(lowest.hspeed, 0);
  EXPECT_LT(lowest.right(), kX + 20);
}

TEST_F(Munchers, OnlyTheBigOneLandsWithAThud) {
  for (bool big : {false, true}) {
    start(TESK);
    big ? make<Muncher_b>(kX, kY - 80) : make<Muncher>(kX, kY - 80);
    run(40);
    EXPECT_EQ(sound_granth().playing(), big);
  }
}

TEST_F(Munchers, RestBeforeAPlatformThatBeginsHigherUp) {
  put<Solidtop>(kX + 8, kFloor - 16);
  const auto& big = make<Muncher_b>(kX, kFloor - 32);
  for (int i = 0; i < 8; ++i) {
    run();
    EXPECT_EQ(big.y, kFloor - 32);
  }
}

// He slides into it with his shield up.
TEST_F(Munchers, ArePushedByTheCostumesShield) {
  for (int way : {-1, 1}) {
    start(ORVO, COSTUME);
    const auto& pushed = make<Muncher>(kStart + 120 * way, kY);
    const double from = pushed.x;
    const int key = way > 0 ? global.derecha : global.izquierda;
    hold(key);
    hold(global.lanzar_agarrar);
    run_until([&] { return std::abs(pushed.x - hero().x) < 50; });
    release(key);
    hold(global.abajo);
    run_until([] { return snd<"snd_ORVO_kest_guardbullet">.playing(); }, 60);
    EXPECT_LT(hero().hspeed * way, 0) << "he bounces off";
    run(20);
    EXPECT_GT((pushed.x - from) * way, 10);
    EXPECT_EQ(global.powerup, COSTUME);
  }
}

TEST_F(Munchers, LetHimOutWhenTheyFellOntoHim) {
  hero().invincible = Hero::FLICKERING;
  auto& big = make<Muncher_b>(hero().x, kFloor - 32);
  run(30);
  EXPECT_FALSE(big.touches(hero()));
}

TEST_F(Munchers, HurtTheHeroAndLeaveACorpse) {
  start(PELK, BIG);
  auto& plant = make<Muncher>(kStart + 40, kY);
  hold(global.derecha);
  run(60);
  EXPECT_EQ(global.powerup, SMALL);
  plant.die(hero());
  EXPECT_TRUE(exists<Enemy_dead>());
}

}  // namespace

#include <gtest/gtest.h>

#include <cmath>
#include <set>

#include "bosses/thudda.h"
#include "core/parents/surroundings.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "hero/frozenpelto.h"
#include "hero/handling.h"
#include "hero/invincibility.h"
#include "hero/pelto.h"
#include "hero/pelto_pballon.h"
#include "hero/poses.h"
#include "hero/shake_pelto.h"
#include "hero/slider.h"
#include "items/blocks/block.h"
#include "level/gadgets/onewaygate.h"
#include "tests/hero/field.h"

// Forms and states that take him over.
namespace {

class Balloon : public Field {
 protected:
  void SetUp() override {
    start(PELK, BALLOON);
    run(2);
  }
  Pelto_pballon& balloon() { return *first<Pelto_pballon>(); }
};

TEST_F(Balloon, FloatsWhereHeSteersAndFasterWhenHeBlows) {
  EXPECT_FALSE(hero().visible);
  hold(global.arriba);
  run(60);
  hold(global.derecha);
  run(40);
  EXPECT_EQ(balloon().heading, 45);
  EXPECT_NEAR(balloon().speed(), 0.6, 0.02);
  hold(global.saltar);
  run(40);
  EXPECT_NEAR(balloon().speed(), 2, 0.02);
  EXPECT_NEAR(hero().y, balloon().y - 24, 3);
  release(global.saltar);
  run(1);
  EXPECT_NEAR(balloon().speed(), 0.6, 0.02);
}

TEST_F(Balloon, LeavesNoSmokeThoughHeSkiddedWhenHeTookIt) {
  auto& he = static_cast<Pelto&>(hero());
  he.skidnow = true;
  run(2);
  EXPECT_FALSE(he.skidnow);
}

TEST_F(Balloon, BouncesOffWallsAndNeverEntersThem) {
  for (int row = 1; row <= 8; ++row) put<Solid>(kStart + 60, kFloor - row * kCell);
  hold(global.derecha);
  hold(global.saltar);
  bool turned = false;
  for (int i = 0; i < 300; ++i) {
    run();
    turned |= balloon().hspeed < -0.5;
    ASSERT_LT(balloon().right(), kStart + 61) << i;
    ASSERT_LE(balloon().bottom(), kFloor + 1) << i;
  }
  EXPECT_TRUE(turned);
}

// Whatever he tries, until it is gone: neither through the floor nor through a wall.
// Pressed, but not shut in for ever.
TEST_F(Field, CrawlsOutOfASolidThatAppearsOnHim) {
  struct {
    Style style;
    int form;
    Theme theme;
  } cases[] = {{KAVRA, BIG, "ground"}, {KAVRA, PENGUIN, "underwater"}, {PELK, BALLOON, "ground"}};
  for (const auto& c : cases) {
    SCOPED_TRACE(c.form);
    start(c.style, c.form, c.theme);
    run(2);
    Instance& solid = put<Enabledsolid>(kStart - 32, kFloor - 48);
    solid.xscale = 4;
    solid.yscale = 3;
    run(2);
    double x = hero().x, y = hero().y;
    for (int key : {global.abajo, global.saltar}) hold(key);
    run(120);
    EXPECT_NEAR(hero().x, x, 0.1);
    EXPECT_NEAR(hero().y, y, 0.1);
    release(global.abajo);
    Instance& wall = put<Solid>(kStart - 48, kFloor - 48);
    wall.yscale = 3;
    hold(global.izquierda);
    run(120);
    EXPECT_FALSE(first<Pelto>()->canjump) << "no room there";
    remove(wall);
    run(60);
    EXPECT_TRUE(first<Pelto>()->canjump);
    EXPECT_LT(hero().x, kStart - 32);
  }
}

TEST_F(Field, IsHeldByASolidThatHeBeginsIn) {
  remove(hero());
  put<Enabledsolid>(kStart - 8, kFloor - kCell);
  run(10);
  make_hero(kStart, kFloor - Hero::kHeight);
  run(2);
  EXPECT_FALSE(first<Pelto>()->canjump);
  hold(global.derecha);
  run(60);
  EXPECT_TRUE(first<Pelto>()->canjump);
}

TEST_F(Balloon, BumpsABlockThatItHitsHard) {
  auto& block = make<Block>(hero().x - 8, balloon().y - 90);
  hold(global.arriba);
  run(30);
  EXPECT_FALSE(block.ready);
  hold(global.saltar);
  bool bumped = false;
  for (int i = 0; i < 120; ++i) {
    run();
    bumped |= block.ready;
  }
  EXPECT_TRUE(bumped);
}

TEST_F(Balloon, StaysBelowAGateHoweverLongHePresses) {
  const auto& gate = make<Onewaygate_bottom>(hero().x, balloon().y - 60);
  hold(global.arriba);
  run(1200);
  EXPECT_GT(balloon().top(), gate.top());
}

TEST_F(Balloon, AHitGivesHimBackOnHisFeet) {
  hero().take_hit();
  run(80);
  EXPECT_FALSE(exists<Pelto_pballon>());
  EXPECT_EQ(global.powerup, BIG);
  EXPECT_TRUE(hero().visible);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);
}

TEST_F(Balloon, KeepsItsHeadingInIce) {
  hold(global.derecha);
  run(60);
  const double heading = balloon().heading;
  ASSERT_NE(heading, 90);
  freeze_hero(hero());
  EXPECT_EQ(first<Frozenpelto>()->rotacion, heading);
}

class States : public Field {};

TEST_F(States, StarPowerKillsForTenSeconds) {
  gain_star_power(hero().x, hero().y);
  run(2);
  EXPECT_EQ(hero().invincible, Hero::STARRED);
  for (int i = 0; i < 2; ++i) {
    make<Pibbet>(hero().x, kFloor - 16).hardness = INVULNERABLE;
    run(2);
    EXPECT_FALSE(exists<Pibbet>());
  }
  EXPECT_EQ(global.score, 200 + 400);
  run(591);
  EXPECT_TRUE(exists<Invincibility>());
  run(4);
  EXPECT_FALSE(exists<Invincibility>());
  EXPECT_EQ(hero().invincible, Hero::FLICKERING);
  run(130);
  EXPECT_EQ(hero().invincible, Hero::VULNERABLE);
}

TEST_F(States, StarPowerEndsABossAtOnce) {
  const Ref<Thudda> boss(make<Thudda>(hero().x - 8, kFloor - 32));
  gain_star_power(hero().x, hero().y);
  run(3);
  EXPECT_FALSE(boss);
  EXPECT_TRUE(sound_kick().playing());
}

TEST_F(States, FrozenHeComesBackWithAHit) {
  start(PELK, BIG);
  hero().direct = -1;
  freeze_hero(hero());
  EXPECT_FALSE(exists<Pelto>());
  run(179);
  ASSERT_TRUE(exists<Frozenpelto>());
  EXPECT_NEAR(first<Frozenpelto>()->x, kStart, 1) << "he shakes on the spot";
  run(60);
  EXPECT_EQ(hero().direct, -1);
  EXPECT_EQ(global.powerup, SMALL);
}

TEST_F(States, StunnedHeShakesAndCannotMove) {
  stun(hero(), 90);
  hold(global.derecha);
  double x = hero().x;
  std::string sides;
  std::set<double> stars;  // the pictures over him
  for (int i = 0; i < 16; ++i) {
    run();
    sides += hero().shake > 0 ? 'r' : 'l';
    stars.insert(std::floor(first<Shake_pelto>()->frame));
  }
  EXPECT_EQ(hero().x, x);
  EXPECT_EQ(sides, "llllrrrrllllrrrr");
  EXPECT_GT(stars.size(), 1);
  EXPECT_LT(first<Shake_pelto>()->depth, hero().depth);
  run(90);
  EXPECT_GT(hero().x, x);
  EXPECT_EQ(hero().shake, 0);
}

// Down is held, and his speed carries him over the floor and through whom he meets.
TEST_F(Field, SlidesOnHisSeatUntilTheFloorStopsHim) {
  auto slide = [this](double speed) {
    start(PELK, BIG);
    hold(global.abajo);
    run();
    hero().hspeed = speed;
    make<Slider>(hero().x, hero().y);
    run();
  };
  slide(3);
  make<Pibbet>(kStart + 30, kFloor - 16);
  EXPECT_EQ(hero().sprite, peltoslide());
  run(27);
  EXPECT_TRUE(exists<Slider>());
  EXPECT_FALSE(exists<Pibbet>());
  run(4);
  EXPECT_FALSE(exists<Slider>());
  EXPECT_NEAR(hero().x, kStart + 44, 3);
  EXPECT_EQ(global.powerup, BIG);
  EXPECT_EQ(hero().disablecontrols, Hero::ENABLED);

  slide(3);
  release(global.abajo);
  run();
  EXPECT_FALSE(exists<Slider>());

  slide(1);
  put<Slopeparent>(kStart - 12, kFloor);  // falls away to the right
  run(4);
  EXPECT_GT(hero().hspeed, 1.2);

  slide(3);
  put<Solid>(kStart + 40, kFloor - 16);
  run(20);
  EXPECT_FALSE(exists<Slider>());
  EXPECT_LT(hero().right(), kStart + 40);
}

}  // namespace

#include "level/gadgets/spring.h"

#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "enemies/walkers/shell_held.h"
#include "items/pickups/mushroom.h"
#include "level/gadgets/plataforma.h"
#include "level/gadgets/spring_land.h"
#include "mounts/carried/shell.h"
#include "tests/hero/field.h"

namespace {

class Springs : public Field {
 protected:
  static constexpr double kOn = kFloor - 16;
};

TEST_F(Springs, TheTrampolinePressesHimDownAndThrowsHimUp) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    start(style);
    auto& spring = make<Spring>(472, kOn);
    run(3);
    hero().x = 480;
    hero().y = kOn - 60;
    for (int i = 0; i < 60 && spring.ready == Spring::AT_REST; ++i) run(1);
    ASSERT_EQ(spring.ready, Spring::PRESSED);
    const double from = hero().y;
    double lowest = from;
    int frames = 0;
    for (; frames < 30 && spring.ready == Spring::PRESSED; ++frames) {
      run(1);
      lowest = std::max<double>(lowest, hero().y);
    }
    EXPECT_EQ(frames, 9);
    EXPECT_GT(lowest, kOn - 32 + 5) << "he sinks in with it";
    EXPECT_NEAR(hero().vspeed, -5.225, 0.001);
    EXPECT_GT(rise(30).height, 40);
    EXPECT_EQ(spring.ready, Spring::AT_REST);
    EXPECT_EQ(spring.frame_speed, 0) << "it quivers on";
  }
}

// It is sunk into the ground, and he runs into the wall as he comes onto it.
TEST_F(Springs, TheTrampolineBesideAWallThrowsHimUp) {
  for (Style style : {ORVO, TESK, PELK, KAVRA})
    for (int way : {1, -1}) {
      start(style);
      const double at = kStart + 84 * way;
      make<Spring>(at - 8, kOn);
      for (int column = 1; column < 7; ++column) put<Solid>(at - 8 - kCell * column * way, kOn);
      for (int row = 1; row < 9; ++row) put<Solid>(at - 8 + kCell * way, kFloor - kCell * row);
      hero().y = kOn - Hero::kHeight;
      hold(global.lanzar_agarrar);
      hold(way > 0 ? global.derecha : global.izquierda);
      EXPECT_GT(rise().height, 30) << style << ' ' << way;
      EXPECT_LT(hero().y, kOn) << style << ' ' << way;
      release(way > 0 ? global.derecha : global.izquierda);
    }
}

TEST_F(Springs, TheTrampolineLeavesHimAloneWhoStandsBesideIt) {
  auto& spring = make<Spring>(hero().x + 2, kFloor - kCell);
  run(20);
  spring.frame_speed = 0.3;  // something fell on it
  spring.vspeed = -3;        // and a block threw it up
  for (int i = 0; i < 60; ++i) {
    run();
    ASSERT_EQ(hero().bottom(), kFloor - 1) << i;
  }
}

TEST_F(Springs, TheTrampolineThrowsWhatFallsOnIt) {
  struct {
    KindId type;
    bool ceiling;
    double speed;
  } cases[] = {{kind<Pibbet>, false, -5.225},
               {kind<Mushroom>, false, -5.225},
               {kind<Shell>, false, -5.225},
               {kind<Pibbet>, true, -0.6}};
  make<Spring>(472, kOn);
  run(3);
  for (const auto& c : cases) {
    auto& thing = static_cast<Physicsparent&>(*world.make(c.type, 480, kOn - 40));
    thing.x = 480 - thing.box().xcentre() + 480;
    double highest = 0;
    for (int i = 0; i < 50 && highest >= 0; ++i) {
      if (c.ceiling && i == 0) put<Solid>(472, kOn - 28), thing.y = kOn - 15.4, thing.vspeed = 0.1;
      run(1);
      highest = std::min<double>(highest, thing.vspeed);
    }
    EXPECT_NEAR(highest, c.speed, 0.25) << kind_name(c.type) << c.ceiling;
    remove(thing);
  }
}

TEST_F(Springs, SidewaysOnesThrowHimBackButLetHimStand) {
  auto& spring = make<Spring_land>(480, kOn);
  run(3);
  hold(global.derecha);
  for (int i = 0; i < 90 && hero().hspeed >= 0; ++i) run(1);
  release(global.derecha);
  EXPECT_NEAR(hero().hspeed, -3.5, 0.2);
  EXPECT_LT(hero().x, spring.x) << "not through it";
  EXPECT_TRUE(sound_spring().playing());
  EXPECT_NE(spring.frame_speed, 0);
  run(60);
  EXPECT_EQ(spring.frame_speed, 0) << "it quivers on";

  for (double x : {480, 488, 496}) {
    hero().hspeed = 0;
    hero().x = x;
    hero().y = kOn - 40;
    run(40);
    EXPECT_EQ(hero().x, x);
    EXPECT_LT(hero().y, kOn - 28);
  }

  put<Solid>(464, kOn);  // no room to its left
  hero().x = 476;
  hero().y = kFloor - 32;
  hero().hspeed = 0;
  spring.end_step();
  EXPECT_GE(hero().hspeed, 0);
}

TEST_F(Springs, SidewaysOnesThrowThings) {
  make<Spring_land>(480, kOn);
  auto& walker = make<Pibbet>(540, kOn);
  for (int i = 0; i < 120 && walker.hspeed <= 0; ++i) run(1);
  EXPECT_NEAR(walker.hspeed, 3, 0.01);
  EXPECT_LT(walker.vspeed, -2);

  make<Shell>(476, kOn);
  run(2);
  auto* sliding = first<Shell_held>();
  ASSERT_NE(sliding, nullptr);
  EXPECT_LT(sliding->hspeed, -3);
  EXPECT_FALSE(exists<Shell>());
}

TEST_F(Springs, SidewaysOnesPileUp) {
  auto* lower = &make<Spring_land>(480, kOn);
  auto* upper = &make<Spring_land>(480, kOn - 60);
  run(90);
  EXPECT_EQ(upper->mebelow.get(), lower);
  EXPECT_EQ(upper->y, lower->y - 16);
  remove(*lower);
  run(60);
  EXPECT_NEAR(upper->y, kOn, 1);
}

// On a rising lift it holds him below the ceiling.
TEST_F(Springs, SidewaysOnesPressHimIntoNoCeiling) {
  auto& lift = make<Plataforma>(464, kFloor - 100);
  lift.direct_t = Plataforma::UP;
  make<Spring_land>(488, kFloor - 116);
  auto& ceiling = put<Solid>(464, kFloor - 116 - 64);
  ceiling.xscale = 4;
  run(3);
  hero().x = 496;
  hero().y = kFloor - 116 - 34;
  for (int i = 0; i < 80; ++i) {
    run(1);
    ASSERT_GT(hero().top(), ceiling.bottom());
  }
}

}  // namespace

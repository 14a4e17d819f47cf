#include "core/level/levelmanager.h"

#include <gtest/gtest.h>

#include <cmath>

#include "core/level/autoscroll.h"
#include "core/parents/score.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/pibbet.h"
#include "hero/handling.h"
#include "hero/transform.h"
#include "items/pickups/key.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"

namespace {

constexpr Sound kTune = snd<"bgm_ground">;

double pitch(Sound sound) {
  for (const Recording* recording : all_recordings())
    if (Sound(const_cast<Recording*>(recording)) == sound) return recording->pitch;
  return 0;
}
double gain(Sound sound) {
  for (const Recording* recording : all_recordings())
    if (Sound(const_cast<Recording*>(recording)) == sound) return recording->gain;
  return -1;
}

struct LevelTest : testing::Test {
  Stage stage{PELK};
  Levelmanager& manager = *level();

  void SetUp() override { manager.levelmusic = manager.levelmusic_original = kTune; }
  void start(int limit) {
    manager.leveltime = limit;
    manager.room_start();
    stage.play();
  }
};

// --- Clocks ----------------------------------------------------------------------------------

TEST_F(LevelTest, TimerCountsHurriesAndEndsTheHero) {
  start(110);
  auto run_to = [this, frame = 5](int wanted) mutable {
    stage.run(wanted - frame);
    frame = wanted;
  };
  run_to(49);
  EXPECT_EQ(global.timer, 110);
  run_to(51);
  EXPECT_EQ(global.timer, 109);
  run_to(531);
  EXPECT_EQ(global.timer, 101);
  EXPECT_DOUBLE_EQ(pitch(kTune), 1);
  run_to(591);
  EXPECT_EQ(global.timer, 100);
  EXPECT_TRUE(sound_hurryup().playing());
  EXPECT_TRUE(kTune.paused());
  run_to(593 + sound_hurryup().frames());
  EXPECT_FALSE(kTune.paused());
  EXPECT_TRUE(kTune.playing());
  EXPECT_DOUBLE_EQ(pitch(kTune), 1.1);

  global.timer = 1;
  stage.run(60);
  EXPECT_EQ(global.timer, 0);
  remove(stage.hero());  // on his way through a pipe
  stage.run(100);
  make_hero(64, Stage::kFloor - 32);
  stage.run(2);
  EXPECT_FALSE(exists<Pelto>());
}

TEST_F(LevelTest, TheFirstUnitIsNotSpentWhileTheRoomFadesIn) {
  static const Room kRoom{"level", kLevelWidth, kLevelHeight, [] {
                            start_level();
                            make_hero(64, 0);
                          }};
  world.enter(kRoom);
  int awake = 0;
  for (int frame = 0; frame < 200 && global.timer != 299; ++frame) {
    stage.run(1);
    awake += level() != nullptr;
  }
  EXPECT_NEAR(awake, 50, 1);
}

TEST_F(LevelTest, MusicIsNotHurriedWithoutATimeLimit) {
  start(0);
  stage.run(100);
  EXPECT_EQ(global.timer, 0);
  EXPECT_TRUE(kTune.playing());
  EXPECT_DOUBLE_EQ(pitch(kTune), 1);
}

TEST_F(LevelTest, RunMeterFillsWhileHeRunsAndEmptiesWhenHeStops) {
  start(0);
  global.apariencia = TESK;
  stage.hold(global.derecha);
  stage.hold(global.lanzar_agarrar);
  stage.run(150);
  EXPECT_GE(manager.pmeter, 6);
  stage.release(global.derecha);
  stage.run(60);
  EXPECT_LT(manager.pmeter, 6);
  stage.run(180);
  EXPECT_EQ(manager.pmeter, 0);
}

TEST_F(LevelTest, ShakeEndsWhereItBegan) {
  start(0);
  stage.run(60);
  const double before = manager.y;
  manager.shake_long = 2;
  manager.alarm[Levelmanager::SHAKE] = 1;
  stage.run(1);
  EXPECT_LT(manager.y, before);
  stage.run(60);
  EXPECT_EQ(manager.y, before);
  EXPECT_EQ(manager.shake_time, 0);
  EXPECT_EQ(manager.shake_long, 1);
}

TEST_F(LevelTest, HundredCoinsAreALife) {
  start(0);
  global.coins = 150;
  stage.run(1);
  EXPECT_EQ(global.coins, 50);
  EXPECT_EQ(count<Score>(), 1);
  EXPECT_TRUE(snd<"snd_1up">.playing());
}

TEST_F(LevelTest, OneOfTwoHeroesGoes) {
  start(0);
  make_hero(200, Stage::kFloor - 32);
  stage.run(1);
  EXPECT_EQ(count<Pelto>(), 1);
}

TEST_F(LevelTest, ConditionsBreakAsTheySay) {
  struct {
    int condition;
    void (*breach)(Stage&);
  } cases[] = {
      {0,
       [](Stage&) {
         auto& change = make<Pelto_transform2>(0, 0);
         change.powerdown = 1;
         change.alarm[0] = 10;
       }},
      {1, [](Stage& stage) { stage.tap(global.saltar), stage.run(90); }},
      {3, [](Stage&) { global.coins = 1; }},
  };
  start(0);
  for (const auto& [condition, breach] : cases) {
    global.condiciones = global.condiciones_clear = true;
    global.condiciones_count = condition;
    global.coins = 0;
    manager.jump_condicion = false;
    stage.run(60);
    EXPECT_TRUE(global.condiciones_clear) << condition;
    breach(stage);
    stage.run(1);
    EXPECT_FALSE(global.condiciones_clear) << condition;
  }
  global.condiciones_count = 2;  // there is no water here to stay in
  stage.run(1);
  EXPECT_EQ(global.condiciones_count, 0);
}

TEST_F(LevelTest, LeavingTheWaterBreaksItsCondition) {
  global.bg_level = "beach";
  start(0);
  make<Lava_water>(0, Stage::kFloor - 100);
  make_kind<Arrow_lock>(0, Stage::kFloor);
  stage.run(1);
  global.condiciones = global.condiciones_clear = true;
  global.condiciones_count = 2;
  stage.run(60);
  EXPECT_TRUE(global.condiciones_clear);
  stage.hero().y = Stage::kFloor - 160;
  stage.run(2);
  EXPECT_FALSE(global.condiciones_clear);
}

TEST_F(LevelTest, FallingOutOfACastleWithoutLiquidKills) {
  global.bg_level = "castle";
  start(0);
  remove_all<Solid>();
  stage.run(150);
  EXPECT_FALSE(exists<Pelto>());
}

// --- Music -----------------------------------------------------------------------------------

TEST_F(LevelTest, CoinSwitchTakesOverTheMusicForItsTime) {
  start(0);
  stage.run(10);
  ASSERT_TRUE(kTune.playing());
  manager.alarm[Levelmanager::COIN_SWITCH] = 600;
  manager.pswitch_on();
  stage.run(2);
  EXPECT_FALSE(kTune.playing());
  EXPECT_TRUE(sound_switchsong().playing());
  stage.run(470);
  EXPECT_FALSE(manager.pwarning);
  stage.run(15);
  EXPECT_TRUE(manager.pwarning);
  EXPECT_TRUE(sound_switchalert().playing());
  stage.run(120);
  EXPECT_FALSE(sound_switchsong().playing());
  EXPECT_TRUE(kTune.playing());
}

TEST_F(LevelTest, PlacedVoicesAreHeardOverTheMusic) {
  start(0);
  snd<"snd_es_ahh">.play();
  stage.run(1);
  EXPECT_DOUBLE_EQ(gain(kTune), 0.2);
  snd<"snd_es_ahh">.stop();
  stage.run(1);
  EXPECT_DOUBLE_EQ(gain(kTune), 1);
  global.sounds_level = true;
  stage.run(1);
  EXPECT_DOUBLE_EQ(gain(kTune), 0);
}

// --- Camera ----------------------------------------------------------------------------------

constexpr double kLowest = kLevelHeight - kScreenHeight / 2;

TEST_F(LevelTest, CameraKeepsToTheBottomBand) {
  start(0);
  stage.wall(0, 150, 30, 1);
  stage.run(60);
  EXPECT_EQ(manager.y, kLowest);
  stage.hero().y = 150 - 32;
  stage.run(200);
  EXPECT_EQ(manager.y, kLowest - 16);
  stage.hero().y = Stage::kFloor - 32;
  stage.run(200);
  EXPECT_EQ(manager.y, kLowest);
}

TEST_F(LevelTest, FreeCameraWaitsForLandings) {
  start(0);
  manager.camlock = false;
  stage.run(120);
  const double before = manager.y;
  stage.hold(global.saltar);
  for (int i = 0; i < 30; ++i) {
    stage.run(1);
    ASSERT_EQ(manager.y, before) << i;
  }
  stage.release(global.saltar);
  Solid& ledge = stage.wall(0, 200, 30, 1);
  stage.hero().y = 200 - 32;
  stage.run(200);
  EXPECT_NEAR(manager.y, 200, 14);

  remove(ledge);  // he falls: down at 4 px a frame, then locked to him
  double fastest = 0, last = manager.y;
  for (int i = 0; i < 60; ++i) {
    stage.run(1);
    fastest = std::max(fastest, manager.y - last);
    last = manager.y;
  }
  EXPECT_GE(fastest, 4);
  EXPECT_NEAR(manager.y, kLowest + 8, 9);
}

TEST_F(LevelTest, CameraGoesAlongWhereHeLeapsOutOfSight) {
  constexpr double kTop = 300;
  global.bg_level = "sky";
  global.modo_noche = true;
  stage.wall(0, kTop, 100, 1);
  start(0);
  stage.hero().y = kTop - Hero::kHeight;
  manager.camlock = false;
  stage.hold(global.derecha);
  stage.hold(global.lanzar_agarrar);
  stage.run(90);
  stage.hold(global.saltar);
  for (int i = 0; i < 200; ++i) {
    stage.run(1);
    ASSERT_GE(stage.hero().top(), world.view().top) << i;
  }
}

TEST_F(LevelTest, CameraGlidesToTheHero) {
  start(0);
  manager.x = 1000;
  manager.fallow_pelto = true;
  stage.run(10);
  EXPECT_NEAR(manager.x, 940, 7);
  stage.run(200);
  EXPECT_FALSE(manager.fallow_pelto);
  EXPECT_NEAR(manager.x, stage.hero().x, 3);
}

TEST_F(LevelTest, HeroStaysInViewWhileTheBarrierHolds) {
  start(0);
  stage.run(10);
  stage.hero().x = -20;
  stage.run(1);
  EXPECT_EQ(stage.hero().x, 5);
  manager.barrier = true;
  stage.hero().x = -20;
  stage.run(1);
  EXPECT_EQ(stage.hero().x, -20);
}

TEST_F(LevelTest, FarThingsSleep) {
  start(0);
  remove_all<Solid>();
  global.bg_level = "ground";
  Solid& near = stage.wall(384 + 100, 0, 1, 1);
  Solid& far = stage.wall(384 + 200, 0, 1, 1);
  stage.hero().y = 0;
  stage.run(3);
  EXPECT_FALSE(near.asleep());
  EXPECT_TRUE(far.asleep());
  global.instance_deactivate = false;
  stage.run(1);
  EXPECT_FALSE(far.asleep());
}

TEST_F(LevelTest, WhoLeavesTheLevelForGoodLeavesHisKey) {
  start(0);
  make_kind<Door_lock>(0, 300);  // what it is for
  struct Case {
    double x, y, hspeed, vspeed;
    bool leaves;
  };
  for (const Case& one : {Case{-20, 200, -3, 0, true}, Case{kLevelWidth + 20, 200, 3, 0, true},
                          Case{kLevelWidth + 20, 200, 0, 0, true},
                          Case{200, kLevelHeight, 0, 2, true}, Case{200, -40, 0, -5, false}}) {
    remove_all<Key_appear>();
    Ref<Pibbet> walker = stage.place<Pibbet>(one.x, one.y);
    walker->key = walker->stays_awake = true;
    walker->hspeed = one.hspeed;
    walker->vspeed = one.vspeed;
    stage.run(10);
    if (walker) walker->stays_awake = false;
    stage.run(60);
    EXPECT_EQ(exists<Key_appear>(), one.leaves) << one.x << " " << one.y;
    EXPECT_EQ(walker.even_asleep() == nullptr, one.leaves);
  }
}

// --- Scrolling by itself ---------------------------------------------------------------------

TEST_F(LevelTest, ScrollingViewTakesTheHeroAlongOrCrushesHim) {
  start(0);
  auto& carrier = make<Autoscroll>(192, kLowest);
  carrier.velocidad = 1;
  stage.run(6);
  EXPECT_EQ(carrier.x, 193);
  stage.run(100);
  EXPECT_EQ(manager.x, carrier.x);
  EXPECT_NEAR(stage.hero().x, world.view().left + 8, 1.1);
  stage.wall(stage.hero().x + 40, Stage::kFloor - 64, 1, 4);
  stage.run(60);
  EXPECT_FALSE(exists<Pelto>());
}

TEST_F(LevelTest, ScrollingViewPushesNoBalloonThroughAWall) {
  global.powerup = BALLOON;
  start(0);
  make<Autoscroll>(192, kLowest).velocidad = 1;
  stage.wall(130, 0, 1, Stage::kFloor / kCell);
  stage.run(200);
  EXPECT_FALSE(exists<Pelto>());
}

}  // namespace

#include "hero/deadpelto.h"

#include <gtest/gtest.h>

#include "core/level/levelmanager.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "core/words/sound_pickers.h"
#include "enemies/walkers/grinder.h"
#include "enemies/walkers/pibbet.h"
#include "engine/outside/input.h"
#include "hazards/gigazorb.h"
#include "hazards/skewer.h"
#include "hero/shots/fireball.h"
#include "items/pickups/coin.h"
#include "levels/own_levels.h"
#include "tests/stage.h"

namespace {

// Frames from the hit until the attempt is over; the room changes after that frame.
int death(Stage& stage) {
  stage.hero().take_hit();
  int frames = 0;
  for (; exists<Deadpelto>() && frames < 400; ++frames) stage.run(1);
  return frames - 1;
}

TEST(Death, TakesItsTimeInEachStyleAndALife) {
  for (auto [style, frames] : {std::pair(ORVO, 190), {TESK, 190}, {PELK, 150}}) {
    Stage stage(style);
    global.lives = 2;
    stage.play();
    EXPECT_EQ(death(stage), frames) << style;
    EXPECT_FALSE(world.in(rm_gameover)) << "one life is left";
  }
}

TEST(Death, OfTheLastLifeEndsTheGame) {
  Stage stage;
  global.lives = 1;
  stage.play();
  death(stage);
  EXPECT_TRUE(world.in(rm_gameover));
}

TEST(Death, FreezesTheWorldAndItsClock) {
  Stage stage;
  stage.play();
  level()->alarm[Levelmanager::TIMER] = 5;
  global.timer = 50;
  auto& walker = stage.place<Pibbet>(250, Stage::kFloor - 60);
  auto& coin = stage.place<Coin>(300, 300);
  coin.frame = 2;
  stage.run(10);
  int timer = global.timer;
  level()->alarm[Levelmanager::HURRY_UP] = 90;
  stage.hero().take_hit();
  stage.run(1);
  double x = walker.x, y = walker.y;
  stage.run(100);
  EXPECT_EQ(walker.x, x);
  EXPECT_EQ(walker.y, y);
  EXPECT_EQ(coin.frame, 0);
  EXPECT_EQ(global.timer, timer);
  EXPECT_FALSE(sound_hurryup().playing());
}

// Also what is made meanwhile, and the wings, the alarms and the picture of each.
TEST(Death, StopsAllButWhatNobodyStops) {
  Stage stage(TESK);
  stage.play();
  auto& skewer = build_skewer(320, Stage::kFloor - 100, 3);
  auto& bullet = stage.place<Gigazorb>(400, Stage::kFloor - 160);
  auto& coin = stage.place<Coin>(200, 300);
  coin.wings = true;
  stage.run(60);
  stage.hero().take_hit();
  stage.run(1);
  auto& late = stage.place<Grinder>(250, 280);
  const Instance& corpse = *make_kind<Enemy_dead>(300, 200);  // something struck just then
  const double head = skewer.y, x = bullet.x, flaps = coin.wings_anim;
  stage.run(40);
  EXPECT_NE(skewer.y, head);
  EXPECT_EQ(bullet.x, x);
  EXPECT_EQ(coin.wings_anim, flaps);
  EXPECT_EQ(late.angle, 0);
  EXPECT_GT(corpse.y, 200);
}

TEST(Death, LetsPuffsBlowAway) {
  Stage stage(PELK);
  stage.play();
  Ref<Fireball> shot(make<Fireball>(250, Stage::kFloor - 60));
  shot->hspeed = 3;
  stage.run(1);
  stage.hero().take_hit();
  stage.run(3);
  EXPECT_FALSE(shot);
  EXPECT_TRUE(exists<Smoke>());
  stage.run(40);
  EXPECT_TRUE(exists<Deadpelto>());
  EXPECT_FALSE(exists<Smoke>());
}

TEST(Death, WaitsWhileTheMenuIsOpen) {
  Stage stage;
  stage.choose(*own_levels()[0]);
  stage.enter(rm_biblioteca_play);
  stage.hero().take_hit();
  stage.run(40);
  const auto& dead = *first<Deadpelto>();
  auto press_enter = [&] {
    stage.tap(Keys::kEnter);
    const double y = dead.y;
    stage.run(20);
    return dead.y != y;
  };
  EXPECT_FALSE(press_enter());
  EXPECT_TRUE(exists<Menu_pausa>());
  EXPECT_TRUE(press_enter());
  EXPECT_FALSE(exists<Menu_pausa>());
}

TEST(Death, JumpsAndFalls) {
  Stage stage;
  Hero& hero = stage.play();
  double start = hero.y;
  hero.take_hit();
  auto& dead = *first<Deadpelto>();
  stage.run(29);
  EXPECT_EQ(dead.y, start);
  double highest = start;
  for (int i = 0; i < 100; ++i) {
    stage.run(1);
    highest = std::min(highest, dead.y.get());
  }
  EXPECT_NEAR(start - highest, 29, 1);
  EXPECT_GT(dead.y, start);
  EXPECT_EQ(dead.gravity, 0) << "as fast as he gets";
}

// Of three he had some at the flag. Their key is lost with him, and they come back.
TEST(Death, LosesPinkCoinsSinceTheCheckpoint) {
  constexpr struct {
    bool flag, key_made;
    int had, keeps;
  } kCases[] = {{false, false, 0, 0},
                {true, false, 0, 0},
                {true, false, 1, 1},
                {true, true, 1, 0},
                {true, true, 3, 0}};
  for (const auto& [flag, key_made, had, keeps] : kCases) {
    SCOPED_TRACE(had);
    Stage stage;
    stage.play();
    if (flag) global.checkpointroom = &world.room();
    global.pink_coins_total = 3;
    global.pink_coins = had == 3 ? 0 : key_made ? 3 : 2;
    for (int i = 0; i < had; ++i) global.pink_coin[i] = {40.0 + 16 * i, 50, true};
    level()->pink_coins_draw = !key_made;
    stage.hero().take_hit();
    EXPECT_EQ(global.pink_coins, keeps);
    EXPECT_EQ(global.pink_coin.front().taken, keeps > 0);
    EXPECT_TRUE(level()->pink_coins_draw);
  }
}

TEST(Death, IsReportedForAnOnlineLevel) {
  Stage stage;
  online.nm_play = "level";
  online.api_url = "https://levels.example/";
  online.level_id = "12/34";
  online.token = "secret";
  online.my2 = "7";
  stage.play();
  stage.hero().take_hit();
  ASSERT_EQ(stage.requests.size(), 1U);
  EXPECT_EQ(stage.requests[0].what, "https://levels.example/stage/12%2F34/stats/muertes");
  EXPECT_EQ(stage.requests[0].body, "token=secret&discord_id=7&auth_code=");
  EXPECT_FALSE(exists<Icon_dead>());
  stage.run(31);
  EXPECT_TRUE(exists<Icon_dead>());
}

}  // namespace

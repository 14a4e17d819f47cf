#include "levelfiles/load_biblioteca.h"

#include "core/level/autoscroll.h"
#include "core/level/checkpoint.h"
#include "core/program/persistent.h"
#include "engine/outside/files.h"
#include "hero/peltou.h"
#include "items/pickups/coin.h"
#include "level/land/groundparent.h"
#include "level/land/lava_water.h"
#include "tests/levelfiles/levels.h"

namespace {

class PlayRoom : public Levels {
 protected:
  void play_saved() {
    save();
    global.levelbiblioteca = kFile;
    global.level_g = true;
    enter(rm_biblioteca_play);
  }
};

TEST_F(PlayRoom, PlaysASavedLevelInEachStyle) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    SCOPED_TRACE(style);
    global.last_level.clear();
    enter(rm_editor);
    global.apariencia = style;
    put<Coin_res>(320, 384);
    put<Quelo_res>(1600, 384);  // far from the view
    level()->leveltime = 90;
    play_saved();
    EXPECT_TRUE(playing_level());
    EXPECT_EQ(world.count(kind<Parent_save>, true), 0);
    EXPECT_EQ(world.count(kind<Coin>, true), 1);
    EXPECT_EQ(world.count(kind<Enemyparent>, true), 1);
    EXPECT_EQ(exists<PeltoU>(), style == KAVRA);
    EXPECT_NEAR(hero().x, first<Ground2>()->x + 64, 1);
    EXPECT_TRUE(global.timer > 80 && global.timer <= 90) << global.timer;
    EXPECT_TRUE(level()->camlock);
    EXPECT_FALSE(exists<Load_biblioteca>());
    EXPECT_TRUE(global.save_changes) << "his own";
    run(30);
    EXPECT_EQ(hero().y, first<Ground2>()->y - Hero::kHeight);
  }
}

TEST_F(PlayRoom, FollowsTheHeroOntoAHighFirstOrLastGround) {
  for (int row : {13, 14})
    for (KindId high : kinds<Ground2, Ground3>) {
      SCOPED_TRACE(testing::Message() << row << kind_name(high));
      global.last_level.clear();
      enter(rm_editor);
      global.bg_level = "underwater";
      world.first(high, true)->y = row * kCell;
      play_saved();
      EXPECT_FALSE(level()->camlock);
      run(120);
      EXPECT_EQ(hero().y, first<Ground2>()->y - Hero::kHeight);
      EXPECT_LT(world.view().top, hero().top());
    }
}

TEST_F(PlayRoom, BeginsAtTheCheckpointWithItsScrollingAndLiquid) {
  global.bg_level = "castle";
  global.autoavance = 2;
  put<Coin_res>(320, 100);
  play_saved();
  EXPECT_FALSE(level()->camlock) << "there is something above";
  EXPECT_EQ(first<Autoscroll>()->velocidad, 1);
  ASSERT_TRUE(exists<Lava_water>());
  global.checkpointroom = &world.room();
  global.checkpoint_x = 96;
  global.checkpoint_y = 384;
  restart();
  run(62);
  EXPECT_NEAR(hero().x, 96, 1);
  EXPECT_EQ(first<Autoscroll>()->y, 384);
}

TEST_F(PlayRoom, LeavesWhereTheLevelCannotBeRead) {
  for (bool gone : {false, true}) {
    gone ? remove_file(level_path(kFile)) : write_file(level_path(kFile), "roto");
    global.levelbiblioteca = global.last_level = kFile;
    first<Persistent>()->modo_android = true;
    enter(rm_biblioteca_play);
    EXPECT_TRUE(world.in(rm_biblioteca));
    EXPECT_FALSE(first<Persistent>()->vk_saltos) << "nothing is played";
    EXPECT_EQ(message(), "No se puede leer el nivel");
    EXPECT_EQ(global.last_level, "");
  }
}

TEST_F(PlayRoom, PlaysWhatTheServerSentAndCountsTheTry) {
  put<Coin_res>(320, 384);
  const std::string text = sign_level(level_json(3, -1));
  ::online.test_host = "host";
  ::online.api_url = "http://host/";
  online = true;
  for (bool broken : {false, true}) {
    requests.clear();
    ::online.nm_play = broken ? text + "0" : text;
    ::online.level_id = "ABCD";
    global.last_level = global.levelbiblioteca = kFile;
    enter(rm_biblioteca_play);
    ASSERT_EQ(requests.size(), broken ? 2u : 1u) << "from the browser, a list";
    EXPECT_NE(requests[0].what.find("stage/ABCD/stats/intentos"), std::string::npos);
    EXPECT_TRUE(broken ? world.in(rm_niveles_mundiales) : exists<Pelto>());
    EXPECT_EQ(list_files(data_folder(), ".trv").size(), 0u);
    EXPECT_EQ(global.last_level, kFile) << "his own";
  }
}

}  // namespace

#include "core/words/global.h"

#include "core/words/online.h"
#include "tests/core/program/program.h"

namespace {

struct GlobalState : Program {
  void play(const Room& room) {
    make<Persistent>(0, 0);
    world.enter(room);
    run();
    global.coins = 12;
    global.score = 4000;
    global.powerup = FIRE;
    global.timer = 200;
    global.keys = 1;
    global.pink_coins = 1;
    global.checkpointroom = &room;
    global.checkpoint_x = 320;
  }
};

TEST_F(GlobalState, ANewSessionKeepsStyleAndNight) {
  play(rm_editor);
  global.apariencia = KAVRA;
  global.modo_noche = true;
  global.bg_level = "castle";
  online.my1 = "Lola";
  init_globals();
  EXPECT_EQ(global.apariencia, KAVRA);
  EXPECT_TRUE(global.modo_noche);
  EXPECT_EQ(online.my1, "Lola");
  EXPECT_EQ(global.bg_level.name(), "ground");
  EXPECT_EQ(global.coins, 0);
  EXPECT_EQ(global.checkpointroom, nullptr);
}

TEST_F(GlobalState, ATestRunLeavesNoTrace) {
  play(rm_editor);
  reset_variables();
  EXPECT_EQ(global.coins + global.score + global.keys + global.pink_coins, 0);
  EXPECT_EQ(global.checkpointroom, nullptr);
  EXPECT_EQ(global.timer, 200) << "the switch sets it";
}

TEST_F(GlobalState, ADeathRestartsTheRoomOrEndsTheGame) {
  play(rm_biblioteca_play);
  restart();
  run();
  EXPECT_TRUE(world.in(rm_biblioteca_play));
  EXPECT_EQ(global.coins + global.score + global.keys, 0);
  EXPECT_EQ(global.timer, 300) << "the room fills it again";
  EXPECT_EQ(global.powerup, SMALL);
  EXPECT_EQ(global.checkpoint_x, 320);
  EXPECT_EQ(global.pink_coins, 1);

  play(rm_desafio_super_pelto);
  restart();
  run();
  EXPECT_TRUE(world.in(rm_gameover));
  EXPECT_EQ(global.coins, 12);

  play(rm_desafio_super_pelto);
  global.lives = 1;
  restart();
  run();
  EXPECT_TRUE(world.in(rm_desafio_super_pelto));
}

}  // namespace

#include "frontend/online/cleared.h"

#include "core/level/checkpoint.h"
#include "core/words/rooms.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/publish.h"
#include "frontend/online/hearts.h"
#include "frontend/online/upload.h"
#include "level/goals/ending.h"
#include "levels/own_levels.h"
#include "tests/frontend/online/visit.h"
#include "ui/steering.h"

namespace {

class Cleared : public Visit {
 protected:
  static constexpr int kShown = 52 + 86 + 20, kNext = 52 + 86 + 121;  // frames

  Cleared() { log_in(); }
  void play_online() {
    if (server.levels[0].text.empty()) server = LevelServer(texts_of_own_levels());
    ::online.nm_play = server.levels[0].text;
    ::online.level_id = server.levels[0].id;
    ::online.level_name = server.levels[0].name;
    ::online.author = server.levels[0].author = "Beto";
    ::online.level_like = 3;
    enter(rm_biblioteca_play);
    run(10);
  }
  void publish(const OwnLevel& level) {
    choose(level);
    ::online.tag1_pub = "Puzles";
    ::online.tag2_pub = "---";
    ::online.verpub = 1;
    enter(rm_biblioteca_play);
    run(10);
  }
  void clear_level(double milliseconds) {
    global.ms = milliseconds;
    leave_level();
  }
};

TEST_F(Cleared, AnOnlineLevelTellsTheServerTheTime) {
  play_online();
  ::online.ms_check = 60'000;
  global.score = 5200;
  clear_level(1234.4);
  run(30);
  EXPECT_EQ(global.score, 5200) << "still in sight";
  run(kShown - 30);
  EXPECT_EQ(requests.back().what,
            "http://server.test/stage/" + server.levels[0].id + "/stats/victorias");
  EXPECT_TRUE(requests.back().body.ends_with("&tiempo=61234"));
  run(2);
  EXPECT_TRUE(server.levels[0].cleared.contains("1001"));

  press<Button_superado>(0);
  EXPECT_TRUE(snd<"snd_volver_a_empezar">.playing());
  run(80);
  EXPECT_TRUE(world.in(rm_biblioteca_play));
  EXPECT_EQ(sent("/stats/intentos"), 2);
  clear_level(1);
  run(kShown);
  press<Button_superado>(1);
  EXPECT_TRUE(snd<"snd_salir_del_nivel">.playing());
  run(10);
  EXPECT_TRUE(world.in(rm_niveles_mundiales));
}

TEST_F(Cleared, KeysAndPadsLeaveTheSummary) {
  auto push = [this](int key, Pad::Button button, bool by_pad) {
    for (const bool down : {true, false}) {
      by_pad ? input.device_pad_button(0, button, down) : input.device_key(key, down);
      run(3);
    }
  };
  for (const bool by_pad : {false, true}) {
    input.device_pad(0, by_pad);
    play_online();
    clear_level(1);
    run(kShown + 30);
    steering().point_at(0, 0);
    push(global.abajo, Pad::down, by_pad);
    push(global.derecha, Pad::right, by_pad);
    push(global.saltar, Pad::right_face, by_pad);
    run(80);
    EXPECT_TRUE(world.in(rm_niveles_mundiales)) << "by pad: " << by_pad;
  }
}

TEST_F(Cleared, AnOpinionStands) {
  play_online();
  make<Menu_pausa>(0, 0);
  run(20);
  silent = true;
  press<Nm_like_heart>(1);
  press<Nm_like_heart>(0);
  tap(Keys::kEnter);
  EXPECT_TRUE(exists<Menu_pausa>()) << "it waits for the answer";
  EXPECT_EQ(sent("likes"), 1);
  answer(requests.back(), 200, "{}");  // says neither yes nor no
  silent = false;
  run(2);
  press<Nm_like_heart>(1);
  EXPECT_EQ(sent("likes"), 1) << "ten seconds";
  run(600);
  press<Nm_like_heart>(1);
  EXPECT_TRUE(snd<"snd_like">.playing());
  run(2);
  EXPECT_TRUE(server.levels[0].liked.contains("1001"));
  press<Nm_like_heart>(0);
  EXPECT_EQ(sent("likes"), 2);
  tap(Keys::kEnter);
  run(1);
  EXPECT_FALSE(exists<Menu_pausa>() || exists<Nm_like_heart>());

  ::online.level_like = 3;
  ::online.author = "Ana";
  make<Menu_pausa>(0, 0);
  run(20);
  press<Nm_like_heart>(1);
  EXPECT_EQ(sent("likes"), 2) << "his own level";
}

TEST_F(Cleared, ALevelWithAFlagIsClearedTwiceBeforeItIsPublished) {
  publish(*own_levels()[0]);
  ASSERT_NE(world.first(kind<Checkpoint>, true), nullptr);
  const std::string file = global.levelbiblioteca;
  const double flag = world.first(kind<Checkpoint>, true)->x;
  clear_level(1);
  run(kNext + 80);
  EXPECT_TRUE(requests.empty());
  EXPECT_EQ(::online.verpub, 2);
  EXPECT_EQ(global.checkpoint_x, flag);
  global.peltostart = true;
  run(300);
  clear_level(1);
  run(kNext);
  ASSERT_EQ(sent("stage/upload"), 1);
  run(20);
  EXPECT_EQ(server.levels[0].author, "Ana");
  EXPECT_EQ(server.levels[0].name + ".trv", file);
  EXPECT_EQ(server.levels[0].tags, "Puzles,---");
  EXPECT_EQ(server.levels[0].text, verify_pub(level_path(file)));
  press<Continue_btn>();
  run(10);
  EXPECT_TRUE(world.in(rm_biblioteca));
  EXPECT_EQ(clipboard, server.levels[0].id);
  EXPECT_EQ(::online.verpub, 0);
}

TEST_F(Cleared, ADeathOnTheWayForgetsTheFlagAndItsCoins) {
  publish(*own_levels()[0]);
  run(300);
  global.checkpointroom = &world.room();
  global.pink_coins = 2;
  global.pink_coin[0] = {1, 1, true};
  make_kind<Deadpelto>(hero().x, hero().y);
  remove(hero());
  run(400);
  EXPECT_EQ(::online.verpub, 1);
  EXPECT_EQ(global.checkpointroom, nullptr);
  EXPECT_EQ(global.pink_coins, 0);
  EXPECT_FALSE(global.pink_coin[0].taken);
}

TEST_F(Cleared, AFailedUploadHasAWayOut) {
  enum { GONE, SILENT, ODD, STRANGER, DAMAGED };
  for (int what : {GONE, SILENT, ODD, STRANGER, DAMAGED}) {
    publish(*own_levels()[0]);
    ::online.verpub = 2;
    const std::size_t so_far = requests.size();
    gone = what == GONE;
    silent = what == SILENT || what == ODD;
    if (what == DAMAGED) write_file(level_path(global.levelbiblioteca), "roto");
    if (what == STRANGER) ::online.my5 = "mal";
    clear_level(1);
    run(kNext);
    EXPECT_EQ(requests.size() - so_far, what == DAMAGED ? 0u : 1u);
    if (what == ODD) answer(requests.back(), 200, "{\"id\":5}");
    run(what == SILENT ? 2420 : 20);
    ASSERT_TRUE(exists<Continue_btn>()) << what;
    EXPECT_EQ(first<Continue_btn>()->text, "Salir") << what;
    press<Continue_btn>();
    run(10);
    EXPECT_TRUE(world.in(rm_biblioteca));
  }
}

TEST_F(Cleared, WhatBrokeOffIsSentAgainWithoutAnotherRun) {
  gone = true;
  publish(*own_levels()[0]);
  const std::string file = global.levelbiblioteca;
  Json level = LoadJSONFromFile(level_path(file)).value();
  level["AJUSTES"][0]["user"] = "Ana";  // one of her own
  SaveStringToFile(level_path(file), sign_level(Json{{"MAIN", level}}.dump()));
  ::online.verpub = 2;
  clear_level(1);
  run(kNext + 20);
  press<Continue_btn>(1);
  run(20);
  EXPECT_EQ(sent("stage/upload"), 2);
  run(20);
  press<Continue_btn>();
  run(80);
  ASSERT_TRUE(world.in(rm_biblioteca));
  gone = false;

  auto publish_again = [&] {  // another day
    global.levelbiblioteca = file;
    make<Gb_level>(0, 0);
    run(20);
    press<Bt_pub>();
    run(40);
    press<Alert_button>();
    run(140);
  };
  publish_again();
  ASSERT_TRUE(world.in(rm_biblioteca));
  EXPECT_EQ(sent("stage/upload"), 3);
  EXPECT_EQ(server.levels[0].name + ".trv", file);
  press<Continue_btn>();
  run(80);
  EXPECT_EQ(clipboard, server.levels[0].id);
  publish_again();
  EXPECT_TRUE(world.in(rm_biblioteca_play)) << "a second time it has to be cleared anew";
}

}  // namespace

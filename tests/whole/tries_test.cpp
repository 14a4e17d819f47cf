#include <cmath>
#include <functional>
#include <sstream>

#include "core/level/levelmanager.h"
#include "core/words/rooms.h"
#include "core/words/texts.h"
#include "frontend/menus/pause.h"
#include "frontend/online/cleared.h"
#include "hero/handling.h"
#include "level/land/groundparent.h"
#include "level/transit/door.h"
#include "levelfiles/writer.h"
#include "tests/frontend/online/visit.h"
#include "tests/frontend/reading.h"

// A level is tried more than once. What a player takes from one try into the next, and what time he
// is told in the end, he notices at once when it is wrong.

namespace {

class Tries : public Visit {
 protected:
  static constexpr const char* kFile = "Ascua.trv";
  bool from_server_ = false;

  // A flag and three pink coins over the first ground.
  Tries() {
    log_in();
    enter(rm_editor);
    make_kind<Checkpoint_res>(96, 384);
    for (double x : {192, 240, 288}) make_kind<Pink_coin_res>(x, 320);
    run(2);
    server = LevelServer({sign_level(level_json(3, -1))});
    EXPECT_TRUE(write_level_file(kFile, 3, -1));
    its_level().record = 0;
  }
  LevelServer::Level& its_level() { return server.levels.at(0); }

  void play(bool from_server) {
    from_server_ = from_server;
    ::online.nm_play = from_server ? its_level().text : "";
    ::online.level_id = from_server ? its_level().id : "";
    ::online.nrecord = 0;
    global.levelbiblioteca = kFile;
    global.level_g = !from_server;
    global.peltostart = true;  // no card
    world.enter(rm_biblioteca_play);
    run(2);
    wait_for_him();
  }
  void wait_for_him() {
    run_until([] { return exists<Pelto>() && !world.covered; });
  }

  template <class T>
  void touch() {
    const Instance& thing = *world.first(kind<T>, true);
    Hero& he = hero();
    const double x = he.x, y = he.y;
    he.x = thing.x + 8, he.y = thing.y - 16;
    run(1);
    he.x = x, he.y = y, he.vspeed = 0;
  }
  void die() {
    die_at(hero(), hero().y);
    run_until([] { return !exists<Pelto>(); });
    wait_for_him();
  }
  void pause(Pausa_button::Does then) {
    tap(Keys::kEnter);
    run(20);
    press<Pausa_button>(then);
    run(10);
    if (then != Pausa_button::QUIT) wait_for_him();
  }
  void reach_goal() {
    const auto& last = *as<Ground3>(world.first(kind<Ground3>, true));
    level()->x = last.x;
    hero().x = last.x - 60;
    hero().y = last.y - Hero::kHeight - 30;
    run(10);
    hero().x = last.x + 24;
    hero().y = last.y - 80;
  }
  void see_summary() {
    run_until([] { return exists<Button_superado>(); });
    run(20);
  }
};

// --- The time --------------------------------------------------------------------------------

// A flag keeps the time so far. A death takes back all since then, and another beginning all.
TEST_F(Tries, TheTimeToldIsTheTimePlayed) {
  enum Deed { FLAG, DEATH, PAUSE, AGAIN };
  constexpr int kPlayed[] = {130, 170, 230, 290};  // frames before each deed and the goal
  constexpr double kTolerance = 20;
  const std::vector<Deed> kRuns[] = {{},
                                     {PAUSE},
                                     {FLAG},
                                     {DEATH},
                                     {FLAG, DEATH},
                                     {FLAG, DEATH, DEATH},
                                     {FLAG, AGAIN},
                                     {FLAG, PAUSE, AGAIN}};
  for (const std::vector<Deed>& deeds : kRuns) {
    std::string name = "a run with";
    for (const Deed deed : deeds)
      name += std::array{" a flag", " a death", " a pause", " a new start"}[deed];
    SCOPED_TRACE(name);
    its_level().record = 0;
    init_globals();
    play(true);
    int kept = 0, since = 0;
    for (std::size_t i = 0; i <= deeds.size(); ++i) {
      run(kPlayed[i]);
      since += kPlayed[i];
      if (i == deeds.size()) break;
      switch (deeds[i]) {
        case FLAG:
          touch<Checkpoint>();
          kept += std::exchange(since, 0);
          break;
        case DEATH:
          die();
          since = 0;
          break;
        case PAUSE:
          tap(Keys::kEnter);
          run(200);
          tap(Keys::kEnter);
          break;
        case AGAIN:
          pause(Pausa_button::RESTART);
          kept = since = 0;
      }
    }
    reach_goal();
    see_summary();
    const long told = its_level().record;
    EXPECT_NEAR(static_cast<double>(told) * 60 / 1000, kept + since, kTolerance)
        << "frames, as the server knows it";
    EXPECT_NE(read_screen(*this).find(time_text(told)), std::string::npos) << "on the summary";
  }
}

// --- What he keeps ---------------------------------------------------------------------------

// He has passed the flag, after the first of three pink coins and before the second, and is rich.
TEST_F(Tries, EachWayBackKeepsWhatItShould) {
  auto state = [] {
    const Instance& flag = *world.first(kind<Checkpoint>, true);
    std::ostringstream told;
    told << (std::abs(first<Hero>()->x - flag.x) < 16 ? "at the flag" : "at the start")
         << (global.powerup == SMALL ? ", small" : ", in form") << ", coins " << global.coins
         << ", keys " << global.keys << ", score " << (global.score > 0 ? "some" : "0")
         << ", switch " << global.onoffblock << ", pink coins " << global.pink_coins << " of "
         << global.pink_coins_total << " and " << world.count(kind<Pink_coin>, true)
         << " to find, lives " << global.lives << ", time "
         << (global.timer > level()->leveltime - 9 ? "full" : "running");
    return told.str();
  };
  const std::string kAnew =
      "at the start, small, coins 0, keys 0, score 0, switch 0, pink coins 0 of 3 and 3 to find, ";
  const std::string kAsHeWas =
      ", in form, coins 7, keys 1, score some, switch 1, pink coins 2 of 3 and 1 to find, lives 3, "
      "time running";
  const struct {
    const char* way;
    std::function<void()> back;
    std::string expected;
    bool only_online = false;
  } kWays[] = {
      {"a death", [this] { die(); },
       "at the flag, small, coins 0, keys 0, score 0, switch 0, pink coins 1 of 3 and 2 to find, "
       "lives 2, time full"},
      {"a pause", [this] { pause(Pausa_button::RESUME); }, "at the start" + kAsHeWas},
      {"a door",
       [this] {
         const double x = hero().x, y = first<Ground2>()->y - 16;
         auto& near = static_cast<Doorway&>(*make_kind<Door>(x - 8, y));
         near.join(static_cast<Doorway&>(*make_kind<Door_exit>(x + 28, y)));
         run(1);
         tap(global.arriba);
         run(100);
         wait_for_him();
       },
       "at the flag" + kAsHeWas},  // there it leads
      {"a new start from the pause", [this] { pause(Pausa_button::RESTART); },
       kAnew + "lives 3, time full"},
      {"clearing it and playing again",
       [this] {
         reach_goal();
         see_summary();
         press<Button_superado>();
         run(10);
         wait_for_him();
       },
       kAnew + "lives 3, time full", true},
      {"clearing it, leaving and coming again",
       [this] {
         reach_goal();
         if (from_server_) see_summary(), press<Button_superado>(1);
         run_until([] { return !world.in(rm_biblioteca_play); });
         run(60);
         play(from_server_);
       },
       kAnew + "lives 0, time full"},
      {"leaving and coming again",
       [this] { pause(Pausa_button::QUIT), run(60), play(from_server_); },
       kAnew + "lives 0, time full"},
  };
  for (const bool from_server : {false, true})
    for (const auto& [way, back, expected, only_online] : kWays) {
      SCOPED_TRACE(std::string("after ") + way + (from_server ? " in an online level" : ""));
      if (only_online && !from_server) continue;
      init_globals();
      play(from_server);
      touch<Pink_coin>();
      run(60);
      touch<Checkpoint>();
      touch<Pink_coin>();
      run(60);
      global.powerup = BIG;
      global.coins = 7;
      global.keys = global.onoffblock = 1;
      global.score = 5000;
      global.lives = 3;
      global.timer -= 50;
      back();
      EXPECT_EQ(state(), expected);
    }
}

TEST_F(Tries, TheSecondRunBeforeALevelIsPublishedBeginsWithAllPinkCoins) {
  ::online.verpub = 1;
  play(false);
  global.level_g = false;
  touch<Pink_coin>();
  run(60);
  touch<Checkpoint>();
  touch<Pink_coin>();
  run(60);
  reach_goal();
  run_until([] { return ::online.verpub == 2; });
  run(130);
  wait_for_him();
  EXPECT_EQ(global.pink_coins, 0);
  EXPECT_EQ(world.count(kind<Pink_coin>, true), 3);
}

}  // namespace

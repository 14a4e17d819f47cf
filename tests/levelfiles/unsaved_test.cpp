#include "levelfiles/unsaved.h"

#include <chrono>
#include <thread>

#include "editor/panels/load_window.h"
#include "engine/outside/files.h"
#include "tests/levelfiles/levels.h"

namespace {

// Nobody says good-bye here: what was kept by then is all that the next game finds.
class Unsaved : public Levels {
 protected:
  static constexpr const char* kKept = "Unsaved 1.dat";

  void work(int frames) {
    for (int i = 0; i < frames; ++i) {
      run(1);
      keep_unsaved();
    }
  }
  // Works on until it is so: how long a disk takes is its own affair.
  bool works_until(const std::function<bool()>& condition) {
    for (int i = 0; i < 5000; ++i) {
      if (condition()) return true;
      work(1);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return false;
  }
  bool keeps(std::size_t things, const char* file = kKept) {
    return works_until([&] {
      const std::optional<Json> level = LoadJSONFromFile(file);
      return level && (*level)["NIVEL"].size() == things;
    });
  }
  void build() {
    put<Coin_res>(592, 320);
    put<Quelo_res>(1904, 320);  // far from the view: it sleeps
  }
  static bool is_kept() { return read_file(kKept).has_value(); }
  // The program has ended whatever it did; later the editor is opened again.
  void start_again(const char* chosen = nullptr) {
    ::online.my1 = "Ana";
    global.last_level = chosen != nullptr ? chosen : "";
    editing.level_chosen = chosen != nullptr;
    enter(rm_editor);
  }
  static int placed() { return world.count(kind<Parent_resource>, true); }
};

TEST_F(Unsaved, WorkIsBackOnTheDeskWithItsNameAndTags) {
  put<Coin_res>(640, 320);
  save();
  open();
  ASSERT_TRUE(global.save_changes);
  work(200);
  EXPECT_FALSE(is_kept()) << "nothing has changed";
  level()->leveltime = 120;
  first<Pelto_editor>()->x = 1600;
  build();
  ASSERT_TRUE(keeps(3));
  const std::string before = level_json(3, -1);
  for (int times : {1, 2}) {  // and once more, with nothing changed since
    SCOPED_TRACE(times);
    start_again();
    EXPECT_EQ(message(), "Aquí está lo que no habías guardado");
    EXPECT_EQ(level_json(3, -1), before);
    EXPECT_EQ(global.last_level, kFile);
    EXPECT_TRUE(first<Pelto_editor>()->box().touches(world.view())) << "the view, too, is back";
    EXPECT_EQ(global.etiqueta1_temp, 3);
    EXPECT_TRUE(global.save_changes);
    EXPECT_FALSE(is_level_saved());
  }
  EXPECT_EQ(list_files(data_folder(), kLevelEnding).size(), 1u) << "it is no level of the library";
}

TEST_F(Unsaved, WorkIsGoneOnceItIsSavedDroppedOrUndone) {
  enum { SAVED, DROPPED, UNDONE };
  for (int how : {SAVED, DROPPED, UNDONE}) {
    SCOPED_TRACE(how);
    start_again();
    build();
    ASSERT_TRUE(keeps(2));
    if (how == SAVED) {
      tap(366, 86);  // the robot, "save as", a name, a tag
      tap(280, 66);
      keys.typed = "nuevo";
      run(1);
      tap(76, 95);
      accept();
      ASSERT_TRUE(level_exists("nuevo.trv"));
    } else if (how == DROPPED) {
      leave_desk([] {});
      run(20);
      tap(140, 145);
    } else {
      each<Parent_resource>([](Parent_resource& thing) { remove(thing); }, true);
    }
    EXPECT_EQ(is_kept(), how == UNDONE) << "at once";
    work(200);
    EXPECT_FALSE(is_kept());
    start_again();
    EXPECT_EQ(placed(), 0);
  }
}

TEST_F(Unsaved, AChangeRightBeforeATestRunIsKeptWhileThatLasts) {
  put<Coin_res>(600, 320);
  toggle();
  ASSERT_FALSE(is_editing());
  ASSERT_TRUE(keeps(1));
  start_again();
  EXPECT_TRUE(is_editing());
  EXPECT_EQ(placed(), 1);
}

TEST_F(Unsaved, TheLastSecondsAreKeptWhenTheProgramIsAskedToEnd) {
  put<Coin_res>(600, 320);
  world.end_game();
  start_again();
  EXPECT_EQ(placed(), 1);
}

TEST_F(Unsaved, WorkOutlivesTheWindowsCrossHoweverOftenItIsPressed) {
  for (const bool tried : {false, true}) {
    SCOPED_TRACE(tried);
    start_again();
    put<Coin_res>(600 + 32 * tried, 320);
    if (tried) toggle();
    work(200);
    ASSERT_FALSE(may_close_window());
    work(80);
    ASSERT_TRUE(may_close_window()) << "he wants to go";
    world.end_game();
    start_again();
    EXPECT_EQ(placed(), 1 + tried);
  }
}

TEST_F(Unsaved, WhereOneWorkedIsKeptThoughOneOnlyLooksIn) {
  first<Pelto_editor>()->x = 1600;
  build();
  ASSERT_TRUE(keeps(2));
  const std::string of_another_game = read_file(kKept).value();
  first<Pelto_editor>()->x = 800;
  put<Coin_res>(704, 320);
  ASSERT_TRUE(keeps(3));
  write_file(kKept, of_another_game);
  for (int times : {1, 2}) {
    world.enter(rm_editor);
    work(200);  // from its first, dark frames on
    EXPECT_EQ(first<Pelto_editor>()->x, 1600) << times;
  }
}

TEST_F(Unsaved, ALevelChosenInTheLibraryComesFirstAndWorkGoesOnWaiting) {
  save("otro.trv");
  build();
  ASSERT_TRUE(keeps(2));
  start_again("otro.trv");
  EXPECT_EQ(placed(), 0);
  EXPECT_EQ(global.last_level, "otro.trv");
  put<Coin_res>(704, 320);  // this has to wait, too
  ASSERT_TRUE(keeps(1, "Unsaved 2.dat"));
  start_again("otro.trv");
  EXPECT_EQ(placed(), 1) << "it belongs to this one";
  forget_unsaved();
  start_again();
  EXPECT_EQ(placed(), 2);
  EXPECT_EQ(global.last_level, "") << "it has no name yet";
}

TEST_F(Unsaved, TheLatestWorkComesFirstWhereverItLies) {
  constexpr int kWorks = 2;
  std::vector<std::string> works;  // each has one thing more
  for (int i = 1; i <= kWorks; ++i) {
    put<Coin_res>(560 + 32 * i, 320);
    ASSERT_TRUE(keeps(i));
    works.push_back(read_file(kKept).value());
  }
  for (int latest = 0; latest < kWorks; ++latest) {
    enter(rm_title);
    for (int i = 0; i < kWorks; ++i) {
      const std::string file = "Unsaved " + std::to_string(i + 1) + ".dat";
      write_file(file, works[i]);
      const auto age = std::chrono::hours((i + kWorks - latest) % kWorks);
      std::filesystem::last_write_time(data_folder() / file,
                                       std::filesystem::file_time_type::clock::now() - age);
    }
    start_again();
    EXPECT_EQ(placed(), latest + 1);
  }
}

TEST_F(Unsaved, WorkIsKeptWhileOneLooksForAnotherLevel) {
  build();
  const Sound music = first<Creator_jugar_editar>()->music_editor;
  make<Alert_load>(0, 0);
  run(1);
  first<Alert_load>()->go();
  const std::optional<Json> kept = LoadJSONFromFile(kKept);
  ASSERT_TRUE(kept);
  EXPECT_EQ((*kept)["NIVEL"].size(), 2u);
  run(3);
  EXPECT_FALSE(music.playing());
}

TEST_F(Unsaved, WorkOfAnotherPlayerOrOfAGameThatStillRunsIsLeftAlone) {
  build();
  ASSERT_TRUE(keeps(2));
  ::online.my1 = "Beto";
  enter(rm_editor);
  EXPECT_EQ(placed(), 0);
  {
    const FileLock other_game("Unsaved 1.lock");
    start_again();
    EXPECT_EQ(placed(), 0);
    put<Coin_res>(704, 320);
    ASSERT_TRUE(keeps(1, "Unsaved 2.dat"));
  }
  forget_unsaved();
  start_again();
  EXPECT_EQ(placed(), 2);
}

TEST_F(Unsaved, WorkDoesNotReplaceWhatAnotherGameHasSavedSince) {
  save();
  for (const bool another : {false, true}) {
    open();
    build();
    ASSERT_TRUE(keeps(2));
    if (another) {
      keep(R"({"MAIN":{"AJUSTES":[{"user":"Ana"}]}})");
      put<Coin_res>(704, 320);  // and he works on
      ASSERT_TRUE(keeps(3));
    }
    start_again();
    EXPECT_EQ(global.last_level, kFile);
    EXPECT_EQ(is_changed_file(kFile), another);
    forget_unsaved();
  }
}

TEST_F(Unsaved, WhatIsDamagedIsToldOnceAndSetAside) {
  build();
  ASSERT_TRUE(keeps(2));
  const std::string kept = read_file(kKept).value();
  write_file(kKept, kept.substr(0, kept.size() / 2));
  start_again();
  EXPECT_EQ(message(), "No se puede leer lo que no guardaste");
  EXPECT_EQ(placed(), 0);
  remove_all<Toast>();
  start_again();
  EXPECT_EQ(message(), "");
  EXPECT_TRUE(read_file("Unsaved 1.bad"));
}

TEST_F(Unsaved, AFullDiskIsToldOnceAndTriedAgain) {
  set_data_folder("/proc");
  build();
  EXPECT_TRUE(works_until([&] { return message() == "El disco no deja guardar tu trabajo"; }));
  remove_all<Toast>();
  work(200);
  EXPECT_EQ(message(), "");
  set_data_folder(folder);
  EXPECT_TRUE(keeps(2));
}

}  // namespace

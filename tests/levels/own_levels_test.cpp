#include "levels/own_levels.h"

#include "editor/decoracion.h"
#include "editor/parent_resource.h"
#include "engine/outside/files.h"
#include "level/land/groundparent.h"
#include "levelfiles/reader.h"
#include "tests/levelfiles/levels.h"
#include "tests/levels/newcomer.h"

namespace {

class OwnLevels : public Levels {
 protected:
  std::vector<std::string> files() { return list_files(data_folder(), ".trv"); }
};

TEST_F(OwnLevels, LieInTheFolderOnceAndAreThePlayersFromThenOn) {
  const std::string first = file_of(*own_levels()[0]), second = file_of(*own_levels()[1]);
  write_file(level_path(second), "mine");
  enter(rm_title);
  EXPECT_EQ(files().size(), own_levels().size());
  EXPECT_EQ(read_file(level_path(second)), "mine");
  EXPECT_EQ(global.last_level, "") << "the editor begins with a new one";

  const std::optional<Json> level = LoadJSONFromFile(level_path(first));
  ASSERT_TRUE(level) << "signed with his key";
  EXPECT_EQ(read_look(*level).user, "Ana");

  remove_file(level_path(first));
  enter(rm_title);
  EXPECT_EQ(files().size(), own_levels().size() - 1);
}

// One of them he kept, the other he threw away.
TEST_F(OwnLevels, ComeOnceBesideThoseOfAnEarlierVersion) {
  write_file(data_folder() / "Levels.dat", "Rebotes.trv\nColores.trv\n");
  write_file(level_path("Rebotes.trv"), "mine");
  enter(rm_title);
  EXPECT_EQ(files().size(), 1 + own_levels().size());
  EXPECT_EQ(read_file(level_path("Rebotes.trv")), "mine");
  remove_file(level_path(file_of(*own_levels()[0])));
  enter(rm_title);
  EXPECT_EQ(files().size(), own_levels().size());
}

TEST_F(OwnLevels, ComeLaterWhereTheyCouldNotBeWritten) {
  const std::string there = std::exchange(global.directorio, "/nowhere/");
  enter(rm_title);
  EXPECT_EQ(files().size(), 0u);
  global.directorio = there;
  enter(rm_title);
  EXPECT_EQ(files().size(), own_levels().size());
}

TEST_F(OwnLevels, AreTwoOfEachStyleAndEachInAThemeOfItsOwn) {
  std::array<int, 4> styles{};
  std::set<int> themes;
  for (const OwnLevel* level : own_levels()) {
    ++styles[level->style];
    themes.insert(level->theme.number());
  }
  EXPECT_THAT(styles, testing::Each(2));
  EXPECT_EQ(themes.size(), own_levels().size());
}

// The editor takes nothing away, and would write the same file again.
TEST_F(OwnLevels, LieOnTheDeskAsIfMadeThere) {
  enter(rm_title);
  for (const OwnLevel* level : own_levels()) {
    SCOPED_TRACE(level->name);
    global.last_level = file_of(*level);
    enter(rm_editor);
    const int things = world.count(kind<Parent_save>, true);
    EXPECT_GT(things, 500);
    for (Instance* grown : world.all(kind<Decoracion_parent>, true)) {
      const Box body = grown->box();
      std::vector<Instance*> hidden;
      world.touching_all(kind<Parent_resource>,
                         {body.left + 1, body.top + 1, body.right - 2, body.bottom - 2}, nullptr,
                         hidden, true);
      EXPECT_TRUE(hidden.empty()) << grown->x / 16 << " " << grown->y / 16;
    }
    run(60);
    EXPECT_EQ(world.count(kind<Parent_save>, true), things);
    EXPECT_TRUE(is_level_saved());
    EXPECT_EQ(::level()->leveltime, level->time);

    for (Instance* one : world.all(kind<Parent_save>, true)) world.drop(*one);
    lay(*level);
    EXPECT_EQ(world.count(kind<Checkpoint_res>, true), 1) << "a level keeps no second flag";
  }
}

// Where somebody new has to be told what to do. He finds his way through the others by himself.
std::map<std::string_view, std::vector<Hint>> hints = {
    {"Bajo tierra",
     {{107, "", 120},
      {144, "", 70},
      {144, "r", 50},
      {155, "", 60, 22},
      {169.2, "", 10},
      {169, "u", 3},
      {214, "", 70},
      {260, "", 200},
      {260, "rj", 30},
      {286, "", 250},
      {286, "rj", 30},
      {327, "r", 300}}},

    {"Con música",
     {{12, "r", 420}, {180, "rb", 90}, {260, "rj", 200}, {314, "r", 420}, {346, "rj", 40}}},

    {"Dinero o suelo",
     {{7.5, "rj", 10},
      {46, "rj", 10},
      {98, "", 20},
      {98, "r", 36},
      {98, "rj", 10},
      {264, "rb", 60},
      {288, "", 40},
      {288, "r", 18},
      {288, "rj", 10},
      {347.1, "rj", 10}}},

    {"Entre nubes", {{20.3, "", 30}, {20.3, "j", 30}, {209, "rj", 35}}},

    {"Gondolero",
     {{78, "", 30},
      {78, "rj", 22},
      {98, "rj", 16},
      {157, "", 20},
      {157, "r", 40},
      {159, "", 20},
      {159, "j", 12},
      {159, "rj", 20},
      {162, "r", 120},
      {172, "", 110},
      {172, "rj", 24},
      {174, "r", 40},
      {259, "r", 66},
      {263, "", 60},
      {271.7, "rj", 28},
      {298, "rb", 50},
      {306, "rbj", 40}}},

    {"Hora azul",
     {{15.3, "", 14}, {15.3, "j", 30}, {42.4, "", 14},  {42, "j", 30},  {68.3, "", 14},
      {68, "j", 30},  {81.3, "l", 14}, {80, "", 10},    {80, "j", 24},  {143.2, "", 20},
      {143, "j", 30}, {143, "", 60},   {143, "j", 30},  {172, "", 420}, {188, "r", 58},
      {188, "", 112}, {188, "rj", 40}, {214.4, "", 14}, {214, "j", 30}, {226.3, "", 200},
      {226, "j", 30}, {226, "", 120},  {259.3, "", 14}, {259, "j", 30}, {250, "", 20}}},
};

TEST_F(OwnLevels, CanBeFinished) {
  enter(rm_title);
  for (const OwnLevel* level : own_levels()) {
    SCOPED_TRACE(level->name);
    init_globals();
    global.peltostart = true;  // its card was shown
    global.levelbiblioteca = file_of(*level);
    Newcomer player(*this, hints[level->name]);  // lets go of the keys before the level begins
    enter(rm_biblioteca_play);
    auto arrived = [] {
      const auto* hero = first<Hero>();
      return exists<Player_goal_parent>() ||
             (hero != nullptr && hero->x > world.first(kind<Ground3>, true)->x);
    };
    bool has_flag = false;
    double column = 0;
    for (int frame = 0; frame < 6000 && !exists<Deadpelto>() && !arrived(); ++frame) {
      if (exists<Pelto>()) {  // else he is in a pipe or a door
        player.play(hero());
        column = hero().x / 16;
      }
      run(1);
      has_flag |= global.checkpointroom != nullptr;
    }
    EXPECT_TRUE(arrived()) << "he got to column " << column;
    EXPECT_TRUE(has_flag) << "it has to stand where nobody gets past";
  }
}

}  // namespace

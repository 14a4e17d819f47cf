#include "levels/own_levels.h"

#include "core/parents/surroundings.h"
#include "core/words/contents.h"
#include "editor/decoracion.h"
#include "editor/parent_resource.h"
#include "engine/outside/files.h"
#include "engine/world/chance.h"
#include "hero/handling.h"
#include "level/land/groundparent.h"
#include "level/land/models.h"
#include "levelfiles/reader.h"
#include "tests/levelfiles/levels.h"
#include "tests/levels/newcomer.h"

namespace {

class OwnLevels : public Levels {
 protected:
  std::vector<std::string> files() { return list_files(data_folder(), ".trv"); }

  void begin(const OwnLevel& level) {
    chance.seed(1);  // so no level's luck hangs on those before it
    enter(rm_title);
    init_globals();
    global.peltostart = true;  // its card was shown
    global.levelbiblioteca = file_of(level);
    enter(rm_biblioteca_play);
  }
  // Whether he gets there alive, and soon enough: so much is lost with a life.
  bool plays(Newcomer& player, bool (*there)()) {
    constexpr int kLongestWay = 3600;  // frames, for somebody who never errs
    for (int frame = 0; frame < kLongestWay && !exists<Deadpelto>() && !there(); ++frame) {
      if (exists<Pelto>()) {  // else he is in a pipe or a door
        player.play(hero());
        column = hero().x / kCell;
      }
      run(1);
    }
    return there();
  }
  static bool arrived() {
    const auto* hero = first<Hero>();
    return exists<Player_goal_parent>() ||
           (hero != nullptr && hero->x > world.first(kind<Ground3>, true)->x);
  }
  const OwnLevel& named(std::string_view name) {
    return **std::ranges::find(own_levels(), name, &OwnLevel::name);
  }
  double column = 0;  // where he was last seen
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
  EXPECT_EQ(read_look(*level).user, kGameAuthor) << "not Ana, who plays";

  global.levelbiblioteca = first;
  enter(rm_biblioteca_play);
  EXPECT_EQ(global.last_level, "") << "played, it does not take the place of her own in the editor";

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

TEST_F(OwnLevels, ShowAllStylesAndNoTwoAreAlike) {
  std::set<Style> styles;
  std::set<std::pair<Style, int>> worlds;
  for (const OwnLevel* level : own_levels()) {
    styles.insert(level->style);
    worlds.insert({level->style, level->theme.number()});
  }
  EXPECT_EQ(styles.size(), 4u);
  EXPECT_EQ(worlds.size(), own_levels().size());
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
    EXPECT_FALSE(global.save_changes) << "they go into a file of his own";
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
      {130, "", 70},
      {223, "", 70},
      {223, "l", 20},
      {220, "", 60},
      {239.3, "", 14},
      {239, "u", 3},
      {270, "", 200},
      {270, "rj", 30},
      {294, "", 250},
      {294, "rj", 30},
      {331, "r", 300}}},

    {"Con música",
     {{12, "r", 420}, {156, "rb", 90}, {262, "rj", 200}, {316, "r", 420}, {348, "rj", 40}}},

    {"Dinero o suelo",
     {{230, "", 100}, {230, "rbj", 40}, {235, "rb", 40}, {241, "rbj", 40}, {244, "rbj", 40}}},

    {"Entre nubes", {{45.5, "rj", 35}, {58.5, "rj", 35}, {177, "rj", 35}}},

    {"Gondolero",
     {{117, "", 20},   {117, "r", 40}, {119, "", 20},   {119, "j", 12},  {119, "rj", 20},
      {122, "r", 160}, {134, "", 20},  {134, "rj", 36}, {134, "r", 60},  {137, "r", 20},
      {139, "", 20},   {139, "j", 12}, {139, "rj", 20}, {144, "r", 130}, {149, "", 130},
      {149, "rj", 34}, {155, "", 20},  {155, "j", 10},  {155, "rj", 30}, {315, "rb", 50},
      {323, "rbj", 40}}},

    {"Hora azul",
     {{15.3, "", 14},  {15.3, "j", 30}, {42.4, "", 14},  {42, "j", 30},   {68.3, "", 14},
      {68, "j", 30},   {86, "", 256},   {85, "j", 90},   {96.5, "", 20},  {96.5, "r", 14},
      {96.5, "", 14},  {96.5, "j", 45}, {114.3, "", 14}, {114, "j", 45},  {114, "", 90},
      {114, "j", 45},  {177, "", 550},  {186, "", 570},  {225.4, "", 14}, {225, "j", 45},
      {237.3, "", 60}, {237, "j", 45},  {237, "", 60},   {237, "j", 45},  {270.3, "", 14},
      {270, "j", 45}}},
};

TEST_F(OwnLevels, CanBeFinishedAlsoFromTheFlag) {
  auto at_flag = [] { return global.checkpointroom != nullptr; };
  for (const OwnLevel* level : own_levels())
    for (bool dies : {false, true}) {
      SCOPED_TRACE(std::string(level->name) + (dies ? ", from the flag" : ""));
      std::span<const Hint> told = hints[level->name];
      std::optional<Newcomer> newcomer(std::in_place, *this, told);  // lets go of the keys
      begin(*level);
      ASSERT_TRUE(plays(*newcomer, at_flag))
          << "it has to stand where nobody gets past; he got to column " << column;
      if (dies) die_at(hero(), hero().y);
      bool finished = !dies && plays(*newcomer, arrived);
      for (int life = 0; dies && life < 4 && !finished; ++life) {  // small now; each sets off later
        newcomer.emplace(*this);
        run_until([] { return exists<Pelto>(); });
        run(60 + 20 * life);
        while (!told.empty() && told.front().column < hero().x / kCell - 1) told = told.subspan(1);
        newcomer.emplace(*this, told);
        finished = plays(*newcomer, arrived);
      }
      EXPECT_TRUE(finished) << "he got to column " << column;
    }
}

// Each step over the first ditch is a note, with a coin above it.
TEST_F(OwnLevels, PlayTheirTuneForWhoeverOnlyHoldsRight) {
  constexpr int kFarSide = 38, kNotes = 8, kGround = 22;  // cells
  const auto tune = std::ranges::find(own_levels(), "Con música", &OwnLevel::name);
  ASSERT_NE(tune, own_levels().end());
  for (bool runs : {false, true}) {
    SCOPED_TRACE(runs ? "running" : "walking");
    begin(**tune);
    hold(global.derecha);
    if (runs) hold(global.lanzar_agarrar);
    double lowest = 0;
    run_until([&] {
      lowest = std::max(lowest, hero().y + Hero::kHeight);
      return hero().x > kFarSide * kCell;
    });
    EXPECT_LT(lowest, (kGround + 1) * kCell) << "he fell into the ditch";
    EXPECT_EQ(global.coins, kNotes);
    release(global.derecha);
    release(global.lanzar_agarrar);
  }
}

// Wherever he comes down on them.
TEST_F(OwnLevels, ThrowWhoeverGoesOnAcrossTheSpikes) {
  constexpr double kRim = 288, kRimFloor = 21, kFarSide = 308;  // cells
  for (bool jumps : {false, true})
    for (double start = 0; start < 2; start += 0.25) {
      begin(named("Con música"));
      global.checkpointroom = &world.room();
      global.checkpoint_x = (kRim + start) * kCell;
      global.checkpoint_y = kRimFloor * kCell - Hero::kHeight;
      enter(world.room());
      hold(global.derecha);
      if (jumps) hold(global.saltar);
      run_until([] { return exists<Pelto>(); });
      run_until([] { return !exists<Pelto>() || first<Hero>()->x > kFarSide * kCell; });
      EXPECT_TRUE(exists<Pelto>()) << "from " << start << (jumps ? ", jumping" : "");
      release(global.derecha);
      release(global.saltar);
    }
}

TEST_F(OwnLevels, LetOutWhoeverFallsFromAPiano) {
  constexpr int kFarSide = 40;  // cells, of the first ditch
  auto is_across = [] { return exists<Pelto>() && first<Hero>()->x > kFarSide * kCell; };
  struct Ditch {
    int column, floor;  // where he lands
    bool (*out)();
  };
  for (const Ditch& ditch :
       {Ditch{20, 25, is_across}, Ditch{30, 24, is_across}, Ditch{333, 25, arrived}})
    for (Form form : {SMALL, BIG}) {
      begin(named("Con música"));
      global.checkpointroom = &world.room();
      global.checkpoint_x = ditch.column * kCell;
      global.checkpoint_y = ditch.floor * kCell - Hero::kHeight;
      enter(world.room());
      global.powerup = form;
      Newcomer newcomer(*this);
      EXPECT_TRUE(plays(newcomer, ditch.out)) << "form " << form << ", column " << column;
    }
}

// It rolls towards the edge of the world.
TEST_F(OwnLevels, BringBackTheFirstDoughInTheDesert) {
  begin(named("Dinero o suelo"));
  run_until([] { return exists<Pelto>(); });
  hold(global.derecha);
  run_until([&] { return hero().x > 4.5 * kCell; });
  release(global.derecha);
  run(30);
  hold(global.saltar);
  run_until([] { return global.powerup == BIG; });
}

// Whoever looks at the first screen, leaves the title alone or draws breath at the flag after a
// death comes to no harm.
TEST_F(OwnLevels, HurtNobodyBeforeHePressesAKey) {
  for (const OwnLevel* level : own_levels())
    for (bool at_flag : {false, true}) {
      begin(*level);
      if (at_flag) {
        const Instance* flag = world.first(kind<Checkpoint>, true);
        ASSERT_NE(flag, nullptr) << level->name << " has no flag";
        global.checkpointroom = &world.room();
        global.checkpoint_x = flag->x;
        global.checkpoint_y = flag->y;
        enter(world.room());
      }
      for (int frame = 0; frame < 1200 && exists<Pelto>(); ++frame) run(1);
      EXPECT_TRUE(exists<Pelto>()) << level->name << (at_flag ? ", at the flag" : "");
    }
}

// Who took their coins stands among them when they are bricks again, and the switch is used up.
TEST_F(OwnLevels, HaveNoBricksThatShutHimInWhenTheCoinSwitchEnds) {
  constexpr int kLeap = 4;  // cells
  int switched = 0;
  enter(rm_title);
  for (const OwnLevel* level : own_levels()) {
    global.last_level = file_of(*level);
    enter(rm_editor);
    if (world.count(kind<Pswitch_res>, true) == 0) continue;
    ++switched;
    auto cells = [](KindId family) {
      std::set<std::pair<double, double>> places;
      for (const Instance* thing : world.all(family, true)) places.insert({thing->x, thing->y});
      return places;
    };
    const auto bricks = cells(kind<Block_res>), ground = cells(kind<Ground>);
    for (const auto& [x, y] : bricks) {
      const std::pair below{x, y + kCell};
      if (bricks.contains(below)) continue;
      int wall = ground.contains(below) ? 0 : -1;  // else he drops out
      for (double up = y; bricks.contains({x, up}); up -= kCell) ++wall;
      EXPECT_LE(wall, kLeap) << level->name << ", column " << x / kCell;
    }
  }
  EXPECT_GT(switched, 0);
}

// Whether nothing of that family fills these cells, from that row down.
template <class Body>
bool is_free(int column, int row, int rows) {
  const double x = column * kCell, y = row * kCell;
  std::vector<Instance*> found;
  for (KindId family : families<Body, Modelbgo>)
    world.touching_all(family, {x + 4, y + 1, x + 11, y + rows * kCell - 2}, nullptr, found, true);
  return std::ranges::all_of(found, [](Instance* one) { return one->is<Modelbgo_dec>(); });
}
bool is_floor(int column, int row) {
  return !is_free<Solidtop>(column, row, 1) && is_free<Solidtop>(column, row - 1, 1);
}

// A hole as narrow as that is not seen by whoever walks, and never by whoever runs.
TEST_F(OwnLevels, HaveNoDeadlyHoleOfOneCell) {
  for (const OwnLevel* level : own_levels()) {
    begin(*level);
    const int rows = world.room_height / kCell, columns = world.room_width / kCell;
    for (int column = 1; column < columns - 1; ++column)
      for (int left = 3; left < rows; ++left)
        for (int right = left - 2; right <= std::min(left + 2, rows - 1); ++right) {
          const int row = std::min(left, right);
          EXPECT_FALSE(is_floor(column - 1, left) && is_floor(column + 1, right) &&
                       is_free<Solidtop>(column, row, rows - row))
              << level->name << ", column " << column;
        }
  }
}

// The big hero fills two cells, and needs a third to get up there.
TEST_F(OwnLevels, LeaveTheBigHeroRoomAboveEachStep) {
  constexpr int kBig = 2, kLeap = 4;  // cells
  for (const OwnLevel* level : own_levels()) {
    begin(*level);
    const int rows = world.room_height / kCell, columns = world.room_width / kCell;
    for (int column = 0; column < columns - 1; ++column)
      for (int high = kBig + 1; high < rows - 1; ++high)
        for (int low = high + 1; low <= std::min(high + kLeap, rows - 1); ++low) {
          auto has_room = [&](int above) {
            return is_free<Solid>(column, high - above, low - high + above) &&
                   is_free<Solid>(column + 1, high - above, above);
          };
          const bool step = is_floor(column, low) && is_floor(column + 1, high) &&
                            !is_free<Modelsolid>(column + 1, high, 1);
          // Where a roof begins right over it, his head meets its side in all but the shortest
          // jump.
          const int roof = high - kBig - 2;
          const bool eave = low == high + 1 && has_room(kBig + 1) &&
                            is_free<Solid>(column, roof, 1) && !is_free<Solid>(column + 1, roof, 1);
          EXPECT_FALSE(step && (eave || (has_room(kBig) && !has_room(kBig + 1))))
              << level->name << ", column " << column << ", row " << low;
        }
  }
}

// What comes out of a block stands on it, and has to get away.
TEST_F(OwnLevels, HaveRoomForWhatTheirBlocksHold) {
  enter(rm_title);
  for (const OwnLevel* level : own_levels()) {
    global.last_level = file_of(*level);
    enter(rm_editor);
    int filled = 0;
    for (KindId family : families<Qblock_res, Block_res, Block_hidden_res>)
      for (const Instance* block : world.all(family, true)) {
        const int sprout = static_cast<const Parent_resource*>(block)->sprout;
        if (sprout == NO_CONTENT || sprout == COIN) continue;
        ++filled;
        const int column = static_cast<int>(block->x / kCell);
        const int row = static_cast<int>(block->y / kCell);
        EXPECT_TRUE(is_free<Ground>(column, row - 1, 1)) << level->name << ", column " << column;
      }
    EXPECT_GT(filled, 0) << level->name;
  }
}

// He stands still on each boat, and sees where it ends.
TEST_F(OwnLevels, HaveNoFerryThatSailsIntoStone) {
  constexpr int kTrip = 500, kSails = 200;  // frames; px
  int ferries = 0;
  for (const OwnLevel* level : own_levels()) {
    begin(*level);
    std::vector<std::pair<double, double>> moored;
    for (const Instance* boat : world.all(kind<Lava_lift>, true))
      if (!boat->is<Lava_lift_part>()) moored.emplace_back(boat->x, boat->y);
    for (const auto& [x, y] : moored) {
      ++ferries;
      global.checkpointroom = &world.room();
      global.checkpoint_x = x;
      global.checkpoint_y = y - Hero::kHeight;
      enter(world.room());
      hero().y = y - Hero::kHeight;  // off the platform that waits over a pit
      const Instance* stone = nullptr;
      for (int frame = 0; frame < kTrip && stone == nullptr; ++frame) {
        run(1);
        for (const Instance* piece : world.all(kind<Lava_lift>))
          if (!below_surface(piece->top()) && stone == nullptr)
            stone = touching<Solid>(piece->box());
      }
      EXPECT_EQ(stone, nullptr) << level->name << ", the boat at column " << x / kCell;
      EXPECT_TRUE(exists<Pelto>() && hero().x > x + kSails)
          << level->name << ", the boat at column " << x / kCell;
    }
  }
  EXPECT_GT(ferries, 0);
}

}  // namespace

#include "frontend/menus/biblioteca.h"

#include "core/program/persistent.h"
#include "core/program/settings.h"
#include "editor/panels/load_window.h"
#include "engine/outside/files.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/gb_level.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/publish.h"
#include "frontend/online/name_windows.h"
#include "frontend/online/proofs.h"
#include "items/pickups/coin.h"
#include "tests/frontend/menu_stage.h"
#include "tests/levelfiles/levels.h"
#include "ui/steering.h"

namespace {

class Library : public Levels {
 protected:
  static constexpr double kCardX = 86, kCardY = 78;  // the first one
  static constexpr double kDeeds = 148, kPlay = 86, kEdit = 174, kPublish = 262, kBin = 324;

  Library() {
    put<Coin_res>(320, 384);
    save();
  }
  void visit() { enter(rm_biblioteca); }
  void tap_on(const Control& control, int wait = 20) {
    const auto [x, y] = on_view(control.heart().x, control.heart().y);
    tap(x, y, wait);
  }
  void open_card() {
    visit();
    run(40);
    tap(kCardX, kCardY);
    ASSERT_TRUE(exists<Gb_level>());
  }
};

TEST_F(Library, ShowsEveryLevelInRowsOfThree) {
  const std::string text = read_file(level_path(kFile)).value();
  auto fill = [&text](int files) {
    for (int i = 1; i < files; ++i)
      write_file(level_path("nivel " + std::to_string(i) + ".trv"), text);
  };
  fill(6);
  visit();
  EXPECT_TRUE(first<Scrollbar2>() != nullptr && !first<Scrollbar2>()->listens());
  fill(400);
  visit();
  run(40);
  EXPECT_EQ(count<Gb_button>(), 400);
  input.device_mouse(190, 130);
  const auto all = world.all(kind<Gb_button>);
  for (int row = 0; row < 133; ++row) {
    const auto is_seen = [](const Instance* card) { return card->y > 46 && card->y < 162; };
    EXPECT_TRUE(std::any_of(all.begin() + 3 * row, all.begin() + 3 * row + 3, is_seen)) << row;
    input.device_wheel(-1);
    run(2);
  }
  EXPECT_EQ(global.scroll_perc, 1);
  EXPECT_GT(all.back()->y, 46);
  EXPECT_LT(all.back()->y, 162) << "the last row can be seen whole";
}

TEST_F(Library, KeysLeadFromRowToRow) {
  const std::string text = read_file(level_path(kFile)).value();
  for (int i = 0; i < 60; ++i)
    write_file(level_path("nivel " + std::to_string(100 + i) + ".trv"), text);
  global.levelbiblioteca = "nivel 100.trv";
  visit();
  auto push = [this](int key) {
    input.device_key(key, true);
    run(2);
    input.device_key(key, false);
    run(2);
  };
  const auto all = world.all(kind<Gb_button>);
  auto marked = [&all] {
    return std::ranges::find_if(all,
                                [](Instance* card) { return as<Gb_button>(card)->effect_hover; }) -
           all.begin();
  };
  input.device_mouse(kCardX, kCardY);
  run(2);
  std::ptrdiff_t place = 0;
  for (; place + 3 < 61; place += 3) {
    EXPECT_EQ(marked(), place);
    push(global.abajo);
  }
  for (; place >= 0; place -= 3) {
    EXPECT_EQ(marked(), place);
    push(global.arriba);
  }
}

TEST_F(Library, ACardTellsStyleAndThemeOfItsLevel) {
  auto signs = [] {  // and their frames
    std::vector<int> all;
    Canvas canvas(1, 1);
    canvas.witness = [&all](Sprite sprite, double frame, double, double, const Look&) {
      if (sprite == spr<"spr_carteles_small"> || sprite == spr<"spr_KAVRA_bg_cards">)
        all.push_back(static_cast<int>(frame));
    };
    world.draw(canvas);
    return all;
  };
  global.apariencia = KAVRA;
  global.bg_level = "snow";
  save();
  write_file(level_path("a roto.trv"), "roto");
  visit();
  run(40);
  EXPECT_EQ(count<Gb_button>(), 2);
  EXPECT_EQ(signs(), (std::vector<int>{Theme("snow").number(), KAVRA}));
}

TEST_F(Library, PlaysEditsAndDeletesALevel) {
  open_card();
  tap(kPlay, kDeeds, 300);  // with the level's card
  EXPECT_TRUE(world.in(rm_biblioteca_play));
  EXPECT_TRUE(global.level_g);
  EXPECT_TRUE(exists<Coin>());

  global.last_level.clear();
  open_card();
  tap(kEdit, kDeeds, 80);
  EXPECT_TRUE(world.in(rm_editor));
  EXPECT_EQ(count<Coin_res>(), 1);

  open_card();
  tap(kBin, kDeeds, 130);  // too long between the two
  tap(kBin, kDeeds);
  tap(kBin, kDeeds);  // too quick
  EXPECT_TRUE(level_exists(kFile));
  tap(kBin, kDeeds, 80);
  EXPECT_FALSE(level_exists(kFile));
  EXPECT_EQ(count<Gb_button>(), 0);
}

TEST_F(Library, ComesBackWithTheLevelThatOneHad) {
  const std::string text = read_file(level_path(kFile)).value();
  auto name = [](int number) { return "nivel " + std::to_string(100 + number) + ".trv"; };
  for (int i = 0; i < 60; ++i) write_file(level_path(name(i)), text);
  auto card_of = [](const std::string& file) {
    for (Instance* card : world.all(kind<Gb_button>))
      if (static_cast<Gb_button*>(card)->texto == file) return static_cast<Gb_button*>(card);
    return static_cast<Gb_button*>(nullptr);
  };
  auto expect_shown = [&](int number) {
    run(2);
    ASSERT_TRUE(world.in(rm_biblioteca));
    ASSERT_NE(card_of(name(number)), nullptr);
    EXPECT_TRUE(card_of(name(number))->in_sight()) << number;
    EXPECT_EQ(global.levelbiblioteca, name(number));
  };
  auto open = [&](int number) {
    global.levelbiblioteca = name(number);
    visit();
    run(40);
    tap_on(*card_of(name(number)));
    ASSERT_TRUE(exists<Gb_level>());
  };
  open(40);
  tap(kPlay, kDeeds, 300);
  make<Menu_pausa>(0, 0).quit_level();
  run(40);
  expect_shown(40);

  open(30);
  tap(kEdit, kDeeds, 80);
  ASSERT_TRUE(world.in(rm_editor));
  global.levelbiblioteca.clear();
  visit();
  expect_shown(30);

  open(50);
  tap(kBin, kDeeds, 30);
  tap(kBin, kDeeds, 80);
  expect_shown(51);
  open(59);
  tap(kBin, kDeeds, 30);
  tap(kBin, kDeeds, 80);
  expect_shown(58);
}

TEST_F(Library, MarksOnlyWhatAKeyPresses) {
  const std::string text = read_file(level_path(kFile)).value();
  for (const char* name : {"b", "c", "d", "e", "f"})
    write_file(level_path(name + std::string(kLevelEnding)), text);
  visit();
  run(40);
  tap_on(*as<Gb_button>(world.all(kind<Gb_button>).front()));
  const std::string played = global.levelbiblioteca;
  tap(kPlay, kDeeds, 300);
  ASSERT_TRUE(world.in(rm_biblioteca_play));
  hold(global.derecha);
  run(10);
  release(global.derecha);
  enter(rm_biblioteca);
  run(5);
  EXPECT_EQ(count_marked(), 1);
  for (Instance* card : world.all(kind<Gb_button>))
    EXPECT_EQ(as<Gb_button>(card)->effect_hover, as<Gb_button>(card)->texto == played);
  for (const auto& [x, y] : {std::pair(190, 150), std::pair(360, 20)}) {  // a card, the house
    input.device_mouse(x, y);
    run(2);
    EXPECT_EQ(count_marked(), 1) << x;
  }
  input.device_mouse(kCardX, kCardY);
  run(2);
  Stage::tap(global.saltar);
  run(20);
  EXPECT_TRUE(exists<Gb_level>());
}

// On some the bin comes to lie under the pointer, or what plays or edits the level.
TEST_F(Library, AQuickHandOnlyOpensACard) {
  const std::string text = read_file(level_path(kFile)).value();
  for (const char* name : {"b", "c", "d", "e", "f"})
    write_file(level_path(name + std::string(kLevelEnding)), text);
  for (std::size_t card = 0; card < 6; ++card)
    for (int times : {2, 3, 4}) {
      SCOPED_TRACE(testing::Message() << "card " << card << ", " << times << " times");
      visit();
      run(40);
      const Instance& at = *world.all(kind<Gb_button>).at(card);
      for (int i = 0; i < times; ++i) tap(at.x + 60, at.y + 30, 5);
      run(40);
      ASSERT_TRUE(world.in(rm_biblioteca) && exists<Gb_level>());
      EXPECT_EQ(first<Bt_gb_delete>()->frame, 0) << "the bin waits for its second press";
      EXPECT_EQ(first<Biblioteca>()->my_list.size(), 6u);
    }
}

// Where the bin was lies the next level's card then, and over that its own bin.
TEST_F(Library, AHandThatPressesOnDeletesNoOtherLevel) {
  const std::string text = read_file(level_path(kFile)).value();
  for (int pace : {6, 30, 50}) {  // the first ones press also as the dark lifts
    SCOPED_TRACE(testing::Message() << "every " << pace << " frames");
    for (int i = 0; i < 8; ++i) write_file(level_path(std::to_string(i) + ".trv"), text);
    open_card();
    const std::size_t levels = first<Biblioteca>()->my_list.size();
    run(40);
    for (int frames = 0; frames < 400; frames += pace) tap(kBin, kDeeds, pace - 2);
    EXPECT_EQ(list_files(global.directorio, kLevelEnding).size(), levels - 1);
    run(90);
    tap(kBin, kDeeds);
    EXPECT_TRUE(exists<Gb_level>()) << "after a pause it is a press like any other";
  }
}

// What opens takes the pointer along: that is no new place, until a key leads on.
TEST_F(Library, QuickKeysPressTwoThingsOnlyWhereOneLedFromOneToTheOther) {
  visit();
  run(40);
  const Instance& card = *world.all(kind<Gb_button>).front();
  steering().point_at(card.x + 40, card.y + 20);
  run(2);
  for (int key : {global.saltar, global.saltar, global.derecha, global.saltar}) {
    Stage::tap(key);
    run(6);
  }
  run(90);
  EXPECT_TRUE(world.in(rm_editor)) << "the second one would have played it";
}

TEST_F(Library, LetsNobodyEditOrPublishWhatIsNotHis) {
  ::online.my1 = "Otra";
  open_card();
  EXPECT_TRUE(first<Bt_gb_edit>()->disabled);
  EXPECT_TRUE(first<Bt_pub>()->disabled);
  tap(kEdit, kDeeds, 80);
  EXPECT_TRUE(world.in(rm_biblioteca));
  tap(kPlay, kDeeds, 80);
  EXPECT_TRUE(world.in(rm_biblioteca_play));

  global.name_user = "Ana";  // so he was called before he had an account
  open_card();
  EXPECT_FALSE(first<Bt_gb_edit>()->disabled || first<Bt_pub>()->disabled);
  tap(kEdit, kDeeds, 80);
  EXPECT_EQ(count<Coin_res>(), 1);
}

TEST_F(Library, AGuestTakesHisLevelsAlongWhenHeChangesHisName) {
  auto call_himself = [this](const char* name) {
    auto& window = make<Iname_control>(0, 0);
    run(2);
    first<Iname>()->fill(name);
    run(1);
    tap_on(*first<Bl2>());
    if (exists<Iname_control>()) remove(window), run(2);
  };
  auto may_edit = [this] {
    open_card();
    return !first<Bt_gb_edit>()->disabled && !first<Bt_pub>()->disabled;
  };
  for (const char* name : {"Berta", "Ana", "Carla", "Dora"}) {
    visit();
    call_himself(name);
    EXPECT_EQ(::online.my1, name);
    EXPECT_TRUE(may_edit()) << name;
  }
  EXPECT_FALSE(may_change("Otra") || may_change("An") || may_change("") || may_change("Ana#Berta"));

  set_data_folder("/proc");  // the disk is full
  call_himself("Eva");
  set_data_folder(folder);
  EXPECT_EQ(message(), "No se pudieron guardar los ajustes");
  EXPECT_EQ(::online.my1, "Dora") << "or what he saves now would be lost to him tomorrow";

  ::online = {};  // tomorrow
  global.name_user.clear();
  read_settings(*first<Persistent>());
  EXPECT_EQ(::online.my1, "Dora");
  EXPECT_TRUE(may_change("Ana") && may_change("Carla"));
  EXPECT_FALSE(may_change("Eva"));
}

TEST_F(Library, ClosesAgainWhatItCannotRead) {
  write_file(level_path(kFile), "roto");
  visit();
  run(40);
  tap(kCardX, kCardY);
  EXPECT_FALSE(exists<Gb_level>());
  EXPECT_EQ(count<Bt_gb_play>(), 0);
  EXPECT_EQ(message(), "No se puede leer el nivel");
  EXPECT_EQ(global.levelbiblioteca, "");
}

TEST_F(Library, PicksALevelForTheDesk) {
  editing.press_load = true;
  visit();
  tap(kCardX, kCardY, 80);
  EXPECT_TRUE(world.in(rm_editor));
  EXPECT_EQ(count<Coin_res>(), 1);
  EXPECT_FALSE(editing.press_load);

  remove_file(level_path(kFile));
  editing.press_load = true;
  visit();
  run(80);
  EXPECT_TRUE(world.in(rm_editor)) << "there is nothing to pick";
}

TEST_F(Library, KeepsTheWorkUntilAnotherLevelIsReallyChosen) {
  enter(rm_editor);
  global.last_level.clear();  // it has no file
  put<Coin_res>(640, 320);
  put<Coin_res>(672, 320);
  global.bg_level = "snow";
  first<Pelto_editor>()->x = 656;
  write_file(level_path("a roto.trv"), "roto");
  for (int way : {0, 1, 2}) {
    make<Alert_load>(0, 0);
    run(20);
    tap_on(*first<Noti_load_button>(), 80);
    ASSERT_TRUE(world.in(rm_biblioteca));
    if (way == 1) {  // a level that can't be read is none
      tap(kCardX, kCardY, 80);
      EXPECT_TRUE(world.in(rm_biblioteca));
      EXPECT_EQ(message(), "No se puede leer el nivel");
    }
    if (way == 2) break;
    tap_on(*first<Button_back>(), 80);
    ASSERT_TRUE(world.in(rm_editor));
    EXPECT_EQ(count<Coin_res>(), 2) << way;
    EXPECT_EQ(global.bg_level, Theme("snow"));
    EXPECT_EQ(first<Pelto_editor>()->x, 656);
    EXPECT_FALSE(is_level_saved()) << "and it is asked about";
    EXPECT_EQ(global.last_level, "");
    EXPECT_FALSE(global.save_changes);
  }
  tap(kCardX + 104, kCardY, 80);
  ASSERT_TRUE(world.in(rm_editor));
  EXPECT_EQ(count<Coin_res>(), 1);
  EXPECT_TRUE(is_level_saved());
}

TEST_F(Library, PublishesOnlyWhatItsMakerCanBeat) {
  ::online.my2 = "1", ::online.my5 = "2";
  ::online.my3 = ::online.my4 = ::online.my6 = 0;
  ::online.api_url = "http://server.test/";
  open_card();
  tap(kPublish, kDeeds, 40);
  ASSERT_TRUE(exists<Alert_message>());
  tap(kPlay, kDeeds, 10);
  EXPECT_TRUE(world.in(rm_biblioteca)) << "the window lies over the other buttons";
  tap(140, 145, 80);
  EXPECT_TRUE(world.in(rm_biblioteca_play));
  EXPECT_EQ(::online.verpub, 1);
  EXPECT_FALSE(global.level_g);

  for (const auto& [name, rude] : std::initializer_list<std::pair<const char*, bool>>{
           {"Obstáculo y disputa.trv", false}, {"CABRÓN.trv", true}, {"la MIERDA.trv", true}})
    EXPECT_EQ(is_rude(name), rude) << name;
}

// The file of proofs does not grow for ever.
TEST_F(Library, RemembersTheLatestFiveHundredLevelsThatWereCleared) {
  std::string older;
  for (int i = 0; i < 500; ++i) older += "proof " + std::to_string(i) + '\n';
  write_file("Cleared.dat", older);
  remember_cleared(kFile);
  EXPECT_TRUE(is_cleared(kFile));
  const std::string proofs = read_file("Cleared.dat").value();
  EXPECT_EQ(std::ranges::count(proofs, '\n'), 500);
  EXPECT_TRUE(proofs.starts_with("proof 1\n"));
}

}  // namespace

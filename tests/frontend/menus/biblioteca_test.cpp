#include "frontend/menus/biblioteca.h"

#include "engine/outside/files.h"
#include "frontend/menus/gb_level.h"
#include "frontend/menus/publish.h"
#include "items/pickups/coin.h"
#include "tests/levelfiles/levels.h"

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
  void open_card() {
    visit();
    run(40);
    tap(kCardX, kCardY);
    ASSERT_TRUE(exists<Gb_level>());
  }
};

TEST_F(Library, ShowsAtMostNinetyNineLevelsInRowsOfThree) {
  const std::string text = read_file(level_path(kFile)).value();
  auto fill = [&text](int files) {
    for (int i = 1; i < files; ++i)
      write_file(level_path("nivel " + std::to_string(i) + ".trv"), text);
  };
  fill(6);
  visit();
  EXPECT_TRUE(first<Scrollbar2>() != nullptr && !first<Scrollbar2>()->listens());
  fill(100);
  visit();
  run(40);
  EXPECT_EQ(count<Gb_button>(), 99);
  EXPECT_EQ(first<Biblioteca>()->my_list.size(), 100u);
  input.device_mouse(190, 130);
  for (int i = 0; i < 30; ++i) {
    input.device_wheel(-1);
    run(1);
  }
  EXPECT_EQ(global.scroll_perc, 1);
  const auto last = world.all(kind<Gb_button>).back();
  EXPECT_GT(last->y, 46);
  EXPECT_LT(last->y, 162) << "the last row can be seen whole";
}

TEST_F(Library, ACardTellsStyleAndThemeOfItsLevel) {
  auto signs = [] {  // and their frames
    std::vector<int> all;
    Canvas canvas(1, 1);
    canvas.witness = [&all](Sprite sprite, double frame, double, double, const Look&) {
      if (sprite == spr<"spr_carteles_small"> || sprite == spr<"spr_cards_entorno">)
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
  EXPECT_TRUE(level_exists(kFile));
  tap(kBin, kDeeds, 80);
  EXPECT_FALSE(level_exists(kFile));
  EXPECT_EQ(count<Gb_button>(), 0);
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

TEST_F(Library, PublishesOnlyWhatItsMakerCanBeat) {
  ::online.my2 = "1", ::online.my5 = "2";
  ::online.my3 = ::online.my4 = ::online.my6 = 0;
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

}  // namespace

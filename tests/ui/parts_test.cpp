#include <set>

#include "core/level/levelmanager.h"
#include "core/program/persistent.h"
#include "engine/outside/text_dialog.h"
#include "tests/stage.h"
#include "ui/button_parent.h"
#include "ui/foldout.h"
#include "ui/letter_board.h"
#include "ui/scroller.h"
#include "ui/steering.h"
#include "ui/text_field.h"

// The parts that menus are made of, under the names of types that the game has no use for.

namespace {

class Plain_field : public Text_field {
 public:
  void create() override { sprite = spr<"spr_bt_parent">; }

 protected:
  std::string question() const override { return "Nombre"; }
  int widest() const override { return 60; }
};
class Plain_bar : public Scroller {
 public:
  void create() override { sprite = spr<"spr_bt_parent">; }
  bool long_list = true;

 protected:
  bool is_needed() const override { return long_list; }
};
class Plain_panel : public Foldout {
 public:
  void create() override {
    Foldout::create();
    sprite = spr<"spr_coin">;
  }
  void lay_out() override { add<Button_parent>(100, 100).sprite = spr<"spr_bt_parent">; }
  double cross_x() const override { return 200; }
};

using Field = Row<Trial_field, Plain_field>;
using Bar = Row<Trial_bar, Plain_bar>;
using Panel = Row<Trial_panel, Plain_panel>;

class Parts : public ::testing::Test, public Stage {
 protected:
  void type(const std::string& text) {
    input.device_text(text);
    run(1);
  }
};

TEST_F(Parts, FieldsTakeWhatIsTypedWhileTheyHaveTheFocus) {
  level()->canpause = false;  // by Escape
  auto& field = make<Field>(0, 0);
  field.place_at(50, 50);
  run(1);
  type("nobody listens");
  click(60, 55);
  type("ho#la");
  EXPECT_EQ(field.new_texto, "hola");
  tap(Keys::kBackspace);
  run(1);
  EXPECT_EQ(field.new_texto, "hol");
  for (int i = 0; i < 30; ++i) type("a");
  EXPECT_LE(global.font_ui.width(field.new_texto), 70);
  tap(Keys::kEscape);
  type("b");
  EXPECT_EQ(field.new_texto.find('b'), std::string::npos);

  first<Persistent>()->modo_android = true;
  click(60, 55);
  ASSERT_EQ(requests.size(), 1u);
  answer(requests[0], 0, "Ana#");
  run(1);
  EXPECT_EQ(field.new_texto, "Ana");
}

TEST_F(Parts, EachCardOfTheLetterBoardWritesWhatItShows) {
  const std::string kSpace = "Espacio";
  auto& field = make<Field>(0, 0);
  make<Letter_board>(0, 0).write_for(field);
  run(1);
  std::set<std::string> written;
  for (const std::string next_page : {"ABC", "?!", "abc"}) {
    Letter_card* turns = nullptr;
    for (Instance* thing : world.all(kind<Letter_card>)) {
      auto& card = static_cast<Letter_card&>(*thing);
      if (card.text == next_page) turns = &card;
      if (card.text == next_page || card.text == "Borrar" || card.text == "Aceptar") continue;
      field.fill("");
      card.entered();
      EXPECT_EQ(field.new_texto, card.text == kSpace ? " " : card.text);
      written.insert(field.new_texto);
    }
    ASSERT_NE(turns, nullptr) << next_page;
    turns->entered();
    run(1);
  }
  EXPECT_GT(written.size(), 100U) << "of three pages";
}

TEST_F(Parts, KeysFindAMenuFromBeyondItsLastButton) {
  auto& field = make<Field>(0, 0);
  field.place_at(50, 50);
  steering().over_level = Lent::controls;
  for (const int key : {global.derecha, global.saltar}) {
    input.device_mouse(300, 200);
    run(2);
    EXPECT_FALSE(field.effect_hover);
    tap(key);
    run(2);
    EXPECT_TRUE(field.effect_hover) << key;
    EXPECT_FALSE(field.write) << "marked, not pressed";
  }
}

TEST_F(Parts, ScrollersFollowTheWheelAndTheHand) {
  auto& bar = make<Bar>(0, 0);
  bar.place_at(200, 20);
  run(1);
  input.device_mouse(100, 100);
  input.device_wheel(-2);
  run(1);
  EXPECT_EQ(bar.button_y, 12);
  input.device_mouse(205, 25);
  input.device_button(Mouse::left, true);
  run(1);
  input.device_mouse(205, 95);
  run(1);
  EXPECT_EQ(global.scroll_perc, 0.5);
  input.device_mouse(205, 400);
  run(1);
  EXPECT_EQ(global.scroll_perc, 1);
}

TEST_F(Parts, KeysPassByAScrollerWithNothingToScroll) {
  make<Field>(0, 0).place_at(50, 50);
  auto& bar = make<Bar>(0, 0);
  bar.place_at(150, 50);
  bar.long_list = false;
  auto& to = make<Field>(0, 0);
  to.place_at(250, 50);
  steering().over_level = Lent::controls;
  steering().point_at(55, 55);
  run(2);
  tap(global.derecha);
  run(2);
  EXPECT_TRUE(to.effect_hover);
}

TEST_F(Parts, TheSecondPressOfADoubleClickIsForNothingElse) {
  auto& one = make<Field>(0, 0);
  one.place_at(50, 50);
  auto& board = make<Letter_board>(0, 0);
  auto& closes = board.add<Field>(50, 50);
  auto press = [this](int after) {
    click(60, 55);
    run(after);
  };
  press(8);
  EXPECT_TRUE(closes.write);
  remove(board);
  press(8);
  press(8);
  EXPECT_FALSE(one.write) << "what lay behind it";
  press(8);
  EXPECT_TRUE(one.write) << "half a second later";
}

TEST_F(Parts, ADoubleClickIsOneWhileTheHeroDies) {
  play();
  hero().take_hit();
  run(2);
  auto& behind = make<Field>(0, 0);
  behind.place_at(50, 50);
  auto& board = make<Letter_board>(0, 0);
  board.add<Field>(50, 50);
  click(60, 55);
  remove(board);
  run(8);
  click(60, 55);
  EXPECT_FALSE(behind.write);
}

TEST_F(Parts, ARoomChangeTakesItsTimeForADoubleClickToo) {
  auto takes_press = [this](double x) {
    auto& field = make<Field>(0, 0);
    field.place_at(x, 50);
    click(60, 55);
    return field.write;
  };
  EXPECT_TRUE(takes_press(50));
  world.enter(world.room());
  run(40);
  EXPECT_TRUE(takes_press(48)) << "another one at that place";
}

TEST_F(Parts, ADoubleTapOnATextDialogPressesNothingBehindIt) {
  auto& field = make<Field>(0, 0);
  field.place_at(110, 90);  // where its button lies
  text_dialog.ask(1, "Nombre", "");
  run(40);
  click(115, 95);
  ASSERT_FALSE(text_dialog.open());
  run(5);
  click(115, 95);
  EXPECT_FALSE(field.write);
}

TEST_F(Parts, PanelsUnfoldAndFoldUp) {
  auto& panel = make<Panel>(0, 0);
  run(5);
  click(204, 45);  // the cross is not there yet
  EXPECT_FALSE(panel.closing());
  run(20);
  EXPECT_TRUE(panel.stands_open());
  EXPECT_EQ(panel.frame, panel.sprite->frames() - 1);
  EXPECT_EQ(count<Button_parent>(), 1);
  Ref<> kept = panel;
  click(204, 45);
  EXPECT_EQ(count<Button_parent>(), 0);
  run(20);
  EXPECT_FALSE(kept);
  EXPECT_EQ(open_layer(), Layer::desk);
}

}  // namespace

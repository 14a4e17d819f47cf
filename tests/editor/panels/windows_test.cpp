#include "core/remains/paracaidas_dead.h"
#include "core/words/contents.h"
#include "core/words/sound_pickers.h"
#include "editor/icons.h"
#include "editor/panels/ventana.h"
#include "editor/panels/ventana_pelto.h"
#include "engine/sound/heard.h"
#include "tests/editor/desk.h"

// The little windows over what lies in the level.
namespace {

class Windows : public Desk {
 protected:
  void hold_still(const Instance& thing) {
    press(thing.x + 8, thing.y + 8);
    run(40);
    let_go();
  }
  // Row by row, each from the left.
  static Instance& button(std::size_t place) {
    std::vector<Instance*> all;
    for (KindId kind : {kind<Window_button>, kind<Button_wings>, kind<Window_pelto_button>})
      for (Instance* one : world.all(kind)) all.push_back(one);
    std::ranges::sort(
        all, {}, [](const Instance* one) { return std::pair<double, double>(one->y, one->x); });
    return *all.at(place);
  }
  void choose(const Instance& thing, std::size_t place) {
    hold_still(thing);
    const Instance& pressed = button(place);
    click(pressed.x + 10, pressed.y + 10);
    run(20);
    EXPECT_TRUE(is_pointer_free());
  }
  static Parent_resource& placed() {
    return static_cast<Parent_resource&>(*world.first(kind<Parent_resource>));
  }
};

TEST_F(Windows, ChangeTheThingBelowThem) {
  put<Quelo_res>(208, 320);
  enum { GREEN, RED, MUSHROOM, WINGS, PARACHUTE };
  const struct {
    std::size_t button;
    KindId becomes;
    int extras;
  } kPresses[] = {{RED, kind<Quelo_red_res>, 0},
                  {RED, kind<Quelo_red_res>, 0},
                  {WINGS, kind<Quelo_red_res>, WITH_WINGS},
                  {GREEN, kind<Quelo_res>, WITH_WINGS},
                  {PARACHUTE, kind<Quelo_res>, WITH_WINGS | WITH_PARACHUTE},
                  {WINGS, kind<Quelo_res>, WITH_PARACHUTE},
                  {MUSHROOM, kind<Quelo_b_res>, WITH_PARACHUTE | WITH_MUSHROOM},
                  {PARACHUTE, kind<Quelo_b_res>, WITH_MUSHROOM}};
  for (const auto& wanted : kPresses) {
    choose(placed(), wanted.button);
    EXPECT_EQ(placed().kind(), wanted.becomes) << kind_name(placed().kind());
    EXPECT_EQ(placed().extras(), wanted.extras);
  }
  EXPECT_TRUE(exists<Paracaidas_dead>());
}

TEST_F(Windows, OpenAtTheirThingAndKeepTheViewNear) {
  auto& coin = put<Coin10_res>(208, 320);
  const Box view = world.view();
  hold_still(coin);
  ASSERT_TRUE(exists<Ventana>());
  EXPECT_NEAR(first<Ventana>()->x_pos, coin.x - view.left, kCell);
  EXPECT_NEAR(first<Ventana>()->y_pos, coin.y - view.top, kCell);
  tap(Keys::kSpace);
  run(28);
  EXPECT_EQ(world.view_width, World::kViewWidth);
}

TEST_F(Windows, CloseWithAnyPressAndPlaceNothing) {
  auto& coin = put<Coin10_res>(208, 320);
  press(212, 324);
  run(27);
  let_go();
  click(300, 380);  // it still grows
  EXPECT_TRUE(exists<Ventana>());
  run(10);
  select(kind<Coin_res>);
  click(300, 380);
  run(6);
  EXPECT_FALSE(exists<Ventana>());
  click(300, 380);
  EXPECT_EQ(count<Coin_res>(), 0) << "a double click";
  click(260, 380);
  EXPECT_EQ(count<Coin_res>(), 1) << "a quick hand";

  hold_still(coin);
  remove(coin);
  run(20);
  EXPECT_TRUE(is_pointer_free()) << "a window goes with its thing";
}

// What gives him that form; 0 the star.
KindId giver(int form) {
  const std::pair<KindId, std::vector<int>> kGivers[] = {
      {kind<Star_res>, {0}},
      {kind<Mushroom_res>, {BIG}},
      {kind<Fireflower_res>, {FIRE}},
      {kind<Superflower_res>, {SUPERBALL}},
      {kind<Cap_res>, {GIANT, LEAF, CAPE, PROPELLER}},
      {kind<Frogsuit_res>, {COSTUME, FROG, BALLOON, ACORN}},
      {kind<Hen_mushroom_res>, {HEN, HAMMER, PENGUIN}}};
  for (const auto& [item, forms] : kGivers)
    if (std::ranges::count(forms, form) > 0) return item;
  return kNoKind;
}

TEST_F(Windows, SetHowTheHeroStartsWithEachButtonInReach) {
  const struct {
    Style style;
    std::vector<int> forms;  // by button; 0 the star
  } kStyles[] = {{ORVO, {BIG, FIRE, 0, GIANT, HEN, SUPERBALL, COSTUME}},
                 {TESK, {BIG, FIRE, 0, LEAF, FROG, HAMMER}},
                 {PELK, {BIG, FIRE, 0, CAPE, BALLOON}},
                 {KAVRA, {BIG, FIRE, 0, PROPELLER, ACORN, PENGUIN}}};
  const auto& mark = *first<Pelto_editor>();  // at the level's left end
  for (const auto& wanted : kStyles) {
    global.apariencia = wanted.style;
    for (std::size_t i = 0; i < wanted.forms.size(); ++i) {
      const int before = global.powerup;
      hold_still(mark);
      const auto& pressed = static_cast<Window_pelto_button&>(button(i));
      EXPECT_EQ(pressed.s_index, icon_of(giver(wanted.forms[i])));
      click(pressed.x + 10, pressed.y + 10);
      run(20);
      EXPECT_EQ(editing.star_flash, wanted.forms[i] == 0);
      EXPECT_EQ(global.powerup, wanted.forms[i] == 0 ? before : wanted.forms[i]);
      if (wanted.forms[i] == 0) choose(mark, i);
      EXPECT_FALSE(editing.star_flash);
    }
    auto chosen_to = [&](Sound sound) {
      stop_all_sounds();
      choose(mark, 0);
      return std::ranges::count(heard_now(), sound, &Heard::sound) > 0;
    };
    EXPECT_TRUE(chosen_to(sound_powerup()));
    EXPECT_TRUE(chosen_to(sound_powerdown())) << "the present form again: none";
    EXPECT_EQ(global.powerup, SMALL);
  }
}

}  // namespace

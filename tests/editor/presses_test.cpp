#include <tuple>

#include "editor/desk.h"
#include "editor/panels/etiquetas.h"
#include "editor/panels/save_window.h"
#include "editor/panels/time_panel.h"
#include "editor/panels/ventana_pelto.h"
#include "editor/test_run.h"
#include "level/land/groundparent.h"
#include "tests/editor/desk.h"
#include "ui/control.h"

// What a level holds after presses that were not for it: two and three times, beside, dragged off.

namespace {

constexpr int kHeld = 5, kBetween = 4;  // frames of a quick hand

class Presses_on_the_desk : public Desk {
 protected:
  struct Spot {
    double x, y;  // on the view
  };
  void hand(Spot at, Mouse::Button which = Mouse::left, int times = 1) {
    for (int i = 0; i < times; ++i) {
      input.device_mouse(at.x, at.y);
      button(true, which);
      run(kHeld);
      button(false, which);
      run(kBetween);
    }
  }
  void hand_drags(Spot from, Spot to, Mouse::Button which) {
    input.device_mouse(from.x, from.y);
    button(true, which);
    run(kHeld);
    input.device_mouse(to.x, to.y);
    run(kHeld);
    button(false, which);
    run(kBetween);
  }
  // All that the view shows of the level, below the desk too.
  void fill_with_ground() {
    const Box view = world.view();
    for (double x = to_grid(view.left); x < view.right; x += kCell)
      for (double y = to_grid(view.top); y < view.bottom; y += kCell)
        if (!touching<Groundparent>({x, y, x, y}) && !touching<Arrow_lock>({x, y, x, y}))
          world.make(kind<Ground>, x, y);
    run(6);
  }
  static int things() { return world.count(kind<Parent_resource>, true); }
  // The middles of all that can be pressed there.
  std::vector<std::pair<KindId, Spot>> desk() {
    const Box view = world.view();
    std::vector<std::pair<KindId, Spot>> all;
    for (Instance* thing : world.around(view)) {
      const auto* control = dynamic_cast<const Control*>(thing);
      if (control != nullptr && control->visible && control->takes_presses())
        all.push_back(
            {control->kind(), {control->heart().x - view.left, control->heart().y - view.top}});
    }
    return all;
  }
  void begin_anew(bool full) {
    tidy_up();
    if (!is_editing()) toggle();
    if (editor()->zoom != Editormanager::NEAR) tap(Keys::kSpace), run(40);
    pointer()->show_side_panels();
    input.device_mouse(200, 120);
    run(40);
    clear_level();
    full ? fill_with_ground() : run(2);
    select(kind<Coin_res>);
  }
};

TEST_F(Presses_on_the_desk, LeaveTheLevelBehindItAlone) {
  constexpr Spot kOverTheLevel{200, 100};
  const auto controls = desk();
  ASSERT_GT(controls.size(), 25u);
  for (const auto& [what, at] : controls)
    for (const bool full : {true, false})
      for (const Mouse::Button which : {Mouse::left, Mouse::right}) {
        for (const int times : {1, 2, 3, 0}) {  // 0: dragged off
          SCOPED_TRACE(testing::Message()
                       << kind_name(what) << ", button " << which << ", " << times << " times");
          begin_anew(full);
          const int before = things();
          times > 0 ? hand(at, which, times) : hand_drags(at, kOverTheLevel, which);
          ASSERT_EQ(things(), before);
        }
      }
}

// Else the second would undo the first.
TEST_F(Presses_on_the_desk, OnAChoiceAreOneWhenTheyAreQuick) {
  const auto state = [this](const Spot& at, int times) {
    begin_anew(false);
    global.sounds_level = editing.player_trail = level()->editor_sonidos = false;
    hand(at, Mouse::left, times);
    run(40);
    return std::tuple(editing.cursor, editing.select_resource, global.sounds_level,
                      editing.player_trail, level()->editor_sonidos, is_editing(), open_layer(),
                      pointer()->top.state, pointer()->left.state, pointer()->right.state);
  };
  for (const auto& [what, at] : desk()) {
    SCOPED_TRACE(kind_name(what));
    const auto once = state(at, 1);
    EXPECT_EQ(state(at, 2), once);
    EXPECT_EQ(state(at, 3), once);
  }

  begin_anew(false);
  const auto press_on = [this](const Control& choice, int times) {
    const auto [x, y] = on_view(choice.heart().x, choice.heart().y);
    hand({x, y}, Mouse::left, times);
    run(30);
  };
  make<Ventana_pelto>(0, 0).show(*first<Pelto_editor>());
  run(30);
  press_on(*first<Window_pelto_button>(), 2);
  EXPECT_NE(editing.powerup_editor, 0);
  make<Window_alert>(0, 0);
  run(10);
  press_on(*first<Etiquetas>(), 2);
  EXPECT_TRUE(first<Etiquetas>()->selected());
  press_on(*first<Etiquetas>(), 1);
  EXPECT_FALSE(first<Etiquetas>()->selected()) << "later one may think better of it";
}

TEST_F(Presses_on_the_desk, AllCountOnWhatGoesOnWithEach) {
  make<Time>(0, 0);
  run(40);
  const auto [x, y] = on_view(first<Button_time>()->heart().x, first<Button_time>()->heart().y);
  const int before = level()->leveltime;
  hand({x, y}, Mouse::left, 3);
  EXPECT_EQ(level()->leveltime, before + 30);
}

TEST_F(Presses_on_the_desk, OfAQuickHandAllCountOnTheLevel) {
  select(kind<Coin_res>);
  constexpr int kPresses = 96, kInARow = 16;
  const Box view = world.view();
  for (int i = 0; i < kPresses; ++i)  // in three seconds
    click(to_grid(view.left) + 72 + kCell * (i % kInARow), 264 + kCell * (i / kInARow));
  EXPECT_EQ(things(), kPresses);
}

TEST_F(Presses_on_the_desk, PlaceAThingOnceAndTurnItOnlyLater) {
  select(kind<Oneway_res>);
  hand({200, 120}, Mouse::left, 2);
  ASSERT_EQ(count<Oneway_res>(), 1);
  auto& gate = *as<Parent_resource>(world.first(kind<Oneway_res>));
  EXPECT_EQ(gate.direct_t, 1);
  run(30);
  click(gate.x, gate.y);
  EXPECT_EQ(gate.direct_t, 2);
}

TEST_F(Presses_on_the_desk, TurnAFireBarsWayOnceWhenTheyAreQuick) {
  const auto& bar = put<Firebar_res>(to_grid(world.view().left) + 192, 320);
  run(30);
  const int before = bar.direct_t;
  const auto [x, y] = on_view(bar.x + kCell / 2.0, bar.y + kCell / 2.0);
  hand({x, y}, Mouse::left, 2);
  EXPECT_NE(bar.direct_t, before);
  run(30);
  hand({x, y});
  EXPECT_EQ(bar.direct_t, before);
}

TEST_F(Presses_on_the_desk, BesideAPanelCloseItAndDoNoMore) {
  constexpr Spot kCards[] = {{20, 46}, {16, 70}, {16, 93}, {20, 116}, {20, 139}, {366, 86}};
  constexpr Spot kBeside{215, 190};
  const Box view = world.view();
  for (const Mouse::Button which : {Mouse::left, Mouse::right})
    for (const bool on_thing : {true, false})
      for (const Spot& card : kCards) {
        SCOPED_TRACE(testing::Message() << card.x << ' ' << card.y << ", button " << which);
        begin_anew(false);
        if (on_thing) put<Coin_res>(to_grid(view.left + kBeside.x), to_grid(view.top + kBeside.y));
        hand(card);
        run(20);
        ASSERT_EQ(open_layer(), Layer::panel);
        hand(kBeside, which, 2);
        EXPECT_EQ(open_layer(), Layer::desk);
        EXPECT_EQ(things(), on_thing);
        run(30);
        hand({250, 190});
        EXPECT_EQ(things(), on_thing + 1) << "the level is free again";
      }
}

TEST_F(Presses_on_the_desk, OnTheHerosMarkEraseNothingBehindIt) {
  const auto& mark = *first<Pelto_editor>();
  put<Coin_res>(mark.x, mark.y - 64);
  first<Pelto_editor>()->y = mark.y - 64;
  run(2);
  const Box view = world.view();
  hand({mark.x + 8 - view.left, mark.y + 8 - view.top}, Mouse::right);
  EXPECT_EQ(things(), 1);
}

TEST_F(Presses_on_the_desk, ThatLeadBackFromAfarPlaceNothingThere) {
  select(kind<Coin_res>);
  tap(Keys::kSpace);
  run(40);
  ASSERT_EQ(editor()->zoom, Editormanager::FAR);
  hand({200, 120});
  run(18);  // it is near again
  ASSERT_EQ(editor()->zoom, Editormanager::NEAR);
  hand({200, 120});
  EXPECT_EQ(things(), 0);
}

TEST_F(Presses_on_the_desk, ThatLeadBackFromAfarMayFallOnAnything) {
  constexpr double kAt = 480, kHigh = 256;
  const KindId kThings[] = {kind<Ground>,     kind<Coin_res>,    kind<Platform_res>,
                            kind<Oneway_res>, kind<Firebar_res>, kind<Pelto_editor>,
                            kind<Ground3>};
  for (KindId one : kThings)
    for (const bool drags : {false, true}) {
      if (drags && one == kind<Ground3>) continue;  // the goal can be pulled from there
      SCOPED_TRACE(testing::Message() << kind_name(one) << (drags ? ", dragged" : ""));
      begin_anew(false);
      const bool is_there = one == kind<Pelto_editor> || one == kind<Ground3>;
      Instance& thing = is_there ? *world.first(one) : *world.make(one, kAt, kHigh);
      if (one == kind<Pelto_editor>) thing.x = kAt, thing.y = kHigh;
      run(6);
      tap(Keys::kSpace);
      run(40);
      ASSERT_EQ(editor()->zoom, Editormanager::FAR);
      const KindId chosen = editing.select_resource;
      const double x = thing.x, y = thing.y;
      press(x + 8, y + 8);
      run(drags ? 1 : 40);  // held still, a thing would open its window
      if (drags) point(x + 72, y - 56), run(4);
      let_go();
      run(40);
      EXPECT_EQ(open_layer(), Layer::desk);
      ASSERT_EQ(editor()->zoom, Editormanager::NEAR);
      EXPECT_EQ(editing.select_resource, chosen);
      EXPECT_TRUE(world.view().touches(thing.box()));
      EXPECT_EQ(thing.x, x);
      EXPECT_EQ(thing.y, y);
    }
}

TEST_F(Presses_on_the_desk, PullTheGoalFromAfarAndStayThere) {
  tap(Keys::kSpace);
  run(40);
  const auto& goal = *first<Ground3>();
  const double width = world.room_width;
  press(goal.x + 8, goal.y + 8);
  point(goal.x - 24, goal.y + 8);
  run(20);
  let_go();
  run(40);
  EXPECT_LT(world.room_width, width);
  EXPECT_EQ(editor()->zoom, Editormanager::FAR);
}

TEST_F(Presses_on_the_desk, KeepTheViewNearWhileAThingIsHeld) {
  const auto& coin = put<Coin_res>(200, 320);
  press(coin.x + 8, coin.y + 8);
  tap(Keys::kSpace);
  run(40);
  EXPECT_EQ(editor()->zoom, Editormanager::NEAR);
  let_go();
}

// A panel gives way to the hand that carries something there, and comes back.
TEST_F(Presses_on_the_desk, DropThingsOnTheBinOrWhereTheyStayInSight) {
  constexpr Spot kFrom{200, 120}, kEraser{366, 122}, kBin{366, 194};
  const struct {
    const char* where;
    Spot to;
    double xview, yview;  // the view's middle
  } kDrops[] = {{"right", {372, 60}, 500, 200},
                {"left", {12, 90}, 500, 200},
                {"top", {200, 12}, 500, 200},
                {"corner", {12, 200}, 500, 200},
                {"the level's left end", {12, 90}, 0, 200},
                {"its left lower end", {12, 200}, 0, 200},
                {"its top", {200, 12}, 500, 0},
                {"its right end", {372, 60}, 1152, 200}};
  for (const bool mark : {false, true})
    for (const auto& drop : kDrops) {
      SCOPED_TRACE(testing::Message() << drop.where << (mark ? ", the mark" : ""));
      begin_anew(false);
      editor()->x = drop.xview;
      editor()->y = drop.yview;
      run(2);
      const Box before = world.view();
      Instance& thing = mark ? *world.first(kind<Pelto_editor>) : *world.make(kind<Coin_res>, 0, 0);
      thing.x = to_grid(before.left + kFrom.x);
      thing.y = to_grid(before.top + kFrom.y);
      run(6);
      hand_drags({thing.x + 8 - before.left, thing.y + 8 - before.top}, drop.to, Mouse::left);
      input.device_mouse(200, 100);
      run(40);
      const double xhand = before.left + drop.to.x, yhand = before.top + drop.to.y;
      EXPECT_TRUE(mark || thing.box().touches({xhand, yhand, xhand, yhand}));
      const auto [x, y] = on_view(thing.x + 8, thing.y + 8);
      EXPECT_TRUE(Box(0, 0, World::kViewWidth, World::kViewHeight).touches({x, y, x, y}));
      const auto covers = [](const Instance* part) {
        return part->is<Parent_layout>() || part->is<Creator_jugar_editar>();
      };
      std::vector<Instance*> over;
      world.touching_all(kind<Instance>, thing.box().grown(-6), &thing, over);
      EXPECT_TRUE(std::ranges::none_of(over, covers));
    }

  for (const Spot& bin : {kEraser, kBin}) {
    begin_anew(false);
    const Box view = world.view();
    const Ref<> coin = put<Coin_res>(to_grid(view.left + kFrom.x), to_grid(view.top + kFrom.y));
    const Ref<> other = put<Coin_res>(coin->x + 32, coin->y);
    hand_drags({coin->x + 8 - view.left, coin->y + 8 - view.top}, bin, Mouse::left);
    run(100);  // the bin empties the level only when it is pressed
    EXPECT_EQ(coin.even_asleep(), nullptr);
    EXPECT_TRUE(other);
    EXPECT_EQ(pointer()->right.anim, 0);
    EXPECT_EQ(editing.cursor, PLACES);
  }
}

TEST_F(Presses_on_the_desk, HeldThroughATestRunPaintNothingMore) {
  select(kind<Ground>);
  input.device_mouse(150, 120);
  button(true);
  run(kHeld);
  const int before = things();
  ASSERT_EQ(before, 1);
  toggle();
  input.device_mouse(280, 60);
  run(30);
  toggle();
  run(40);
  input.device_mouse(300, 120);
  run(kHeld);
  EXPECT_EQ(things(), before);
}

TEST_F(Presses_on_the_desk, OnAThingThatTurnsPaintNothingBesideIt) {
  const auto& gate = put<Oneway_res>(200, 320);
  const Box view = world.view();
  select(kind<Ground>);
  hand_drags({gate.x - view.left, gate.y - view.top}, {300, 100}, Mouse::left);
  EXPECT_EQ(things(), 1);
}

// Erasing goes on below them; who comes to press them finds them in their place.
TEST_F(Presses_on_the_desk, FindThePanelsInTheirPlaceWhileTheEraserWorks) {
  fill_with_ground();
  constexpr Spot kEraser{366, 122}, kTime{20, 116}, kCard{100, 16};
  hand(kEraser);
  ASSERT_EQ(editing.cursor, ERASES);
  const int before = things();
  for (const Spot& at : {kTime, kCard, Spot{20, 200}}) {
    input.device_mouse(at.x, at.y);
    run(20);
    for (const Slide& part : {pointer()->left, pointer()->top, pointer()->creator})
      EXPECT_EQ(part.anim, 0);
  }
  EXPECT_EQ(things(), before);

  input.device_mouse(200, 100);
  button(true);
  run(2);
  input.device_mouse(20, 100);
  run(20);
  EXPECT_GT(pointer()->left.anim, 0);
  EXPECT_EQ(touching<Ground>({mouse.x, mouse.y, mouse.x, mouse.y}), nullptr);
  button(false);
  run(20);
  EXPECT_EQ(pointer()->left.anim, 0);
}

}  // namespace

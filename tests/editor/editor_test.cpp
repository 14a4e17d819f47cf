#include "core/level/apply_theme.h"
#include "core/parents/surroundings.h"
#include "core/program/persistent.h"
#include "core/words/solids.h"
#include "editor/desk.h"
#include "editor/panel_sizes.h"
#include "editor/player_trail.h"
#include "editor/test_run.h"
#include "engine/world/chance.h"
#include "hero/deadpelto.h"
#include "hero/invincibility.h"
#include "items/pickups/coin.h"
#include "level/land/ground_shapes.h"
#include "level/land/groundparent.h"
#include "level/land/models.h"
#include "levelfiles/writer.h"
#include "mounts/ridden/clown.h"
#include "tests/editor/desk.h"

namespace {

class Editor : public Desk {
 protected:
  Ground* ground_at(double x, double y) {
    std::vector<Instance*> found;
    world.touching_all(kind<Ground>, {x, y, x, y}, nullptr, found, true);
    return found.empty() ? nullptr : static_cast<Ground*>(found.front());
  }
  static void expect_all_shown() {
    for (const Instance* placed : world.all(kind<Parent_save>, true))
      EXPECT_FALSE(placed->asleep() && placed->box().touches(world.view()))
          << placed->kind_name() << " at " << placed->x;
  }
};

// --- Placing ---------------------------------------------------------------------------------

TEST_F(Editor, WhatIsPlacedDigsNoFloorAndKeepsOutOfTheStart) {
  auto ground = [] { return world.count(kind<Ground>, true); };
  for (KindId one : placeable_kinds()) {
    if (one == kind<Ground> || is_family(one, kind<Parent_sounds>)) continue;
    SCOPED_TRACE(kind_name(one));
    clear_level();
    for (double x = 160; x < 320; x += kCell)
      for (double y = 368; y < 432; y += kCell) world.make(kind<Ground>, x, y);
    run(10);
    const int floor = ground(), before = world.count(kind<Parent_resource>, true);
    select(one);
    click(232, 360);
    run(20);
    EXPECT_EQ(ground(), floor);
    EXPECT_GT(world.count(kind<Parent_resource>, true), before);
    for (double x = 8; x < 160; x += kCell) {  // over and beside the first ground
      select(one);
      click(x, 344);
      run(7);
    }
    EXPECT_FALSE(first<Arrow_lock>()->is_blocked());
  }
}

// A file keeps no other places.
TEST_F(Editor, WhatIsPlacedLiesOnTheGrid) {
  const auto& goal = *first<Ground3>();
  for (KindId one : placeable_kinds()) {
    if (is_family(one, kind<Parent_sounds>) || !placeable(one)->clears) continue;
    SCOPED_TRACE(kind_name(one));
    clear_level();
    first<Pelto_editor>()->x = editor()->x = goal.x;
    run(60);
    select(one);
    click(goal.x + 40, goal.y - 4);
    const auto* placed = as<Parent_resource>(world.first(one));
    ASSERT_NE(placed, nullptr);
    EXPECT_EQ(placed->x, to_grid(placed->x));
    EXPECT_EQ(placed->y, to_grid(placed->y));
  }
}

TEST_F(Editor, TheWheelLeadsAlongTheLevel) {
  for (double x = 120; x < 1200; x += kCell) make_kind<Coin_res>(x, 320);
  run(10);
  const Box before = world.view();
  input.device_wheel(-2);
  for (int i = 0; i < 2; ++i) {
    run(1);
    expect_all_shown();
  }
  EXPECT_GT(world.view().left, before.left + 50);
  press(300, 300, Mouse::middle);
  const double left = world.view().left;
  input.device_mouse(mouse.screen_x - 40, mouse.screen_y + 30);
  run(3);
  EXPECT_EQ(world.view().left, left + 40);
  EXPECT_EQ(world.view().top, before.top - 30);
  let_go(Mouse::middle);
}

// --- Painting --------------------------------------------------------------------------------

TEST_F(Editor, PaintsGroundThatClosesUp) {
  select(kind<Ground>);
  press(200, 328);
  for (double x : {216, 232}) {
    point(x, 328);
    run(1);
  }
  let_go();
  EXPECT_EQ(ground_at(200, 328)->frame, 1);
  EXPECT_EQ(ground_at(216, 328)->frame, 46);
  press(216, 328, Mouse::right);
  run(1);
  EXPECT_EQ(editing.cursor, ERASES);
  let_go(Mouse::right);
  EXPECT_EQ(editing.cursor, PLACES);
  EXPECT_EQ(ground_at(216, 328), nullptr);
  EXPECT_EQ(ground_at(200, 328)->frame, 44);
  EXPECT_EQ(editing.select_resource, kind<Ground>) << "it is still at hand";
}

TEST_F(Editor, PaintsAndErasesWithoutGapsHoweverFastTheHandIs) {
  select(kind<Ground>);
  press(200, 328);
  point(330, 264);
  run(1);
  let_go();
  for (double x = 200; x < 330; x += kCell)
    EXPECT_NE(ground_at(x, 328 - (x - 200) / 2), nullptr) << x;
  const int all = count<Ground>();
  press(200, 328, Mouse::right);
  point(330, 264);
  run(1);
  let_go(Mouse::right);
  EXPECT_LE(count<Ground>(), all - 9);
}

TEST_F(Editor, PaintsAnUnbrokenFloorWhileTheViewScrolls) {
  for (int run_key : {0, global.lanzar_agarrar}) {
    clear_level();
    world.room_width = kLevelWidth;
    first<Pelto_editor>()->x = 192;
    select(kind<Ground>);
    press(world.view().left + 300, 328);
    const double from = to_grid(mouse.x);
    hold(global.derecha);
    if (run_key != 0) hold(run_key);
    run(60);
    release(global.derecha);
    if (run_key != 0) release(run_key);
    run(1);
    const double to = to_grid(mouse.x);
    EXPECT_GT(to, from + 200);
    let_go();
    for (double x = from + kCell; x <= to; x += kCell) EXPECT_NE(ground_at(x, 328), nullptr) << x;
  }
}

TEST_F(Editor, PlacesNothingWhereItMustNot) {
  select(kind<Coin_res>);
  click(50, 410);  // the first ground
  click(50, 370);  // where the hero starts
  click(200, 328);
  click(200, 328);  // a coin lies there
  EXPECT_EQ(count<Coin_res>(), 1);
  select(kNoKind);
  click(232, 328);
  EXPECT_EQ(count<Parent_resource>(), 1);
}

// What lies there sleeps.
TEST_F(Editor, PlacesNothingOverWhatLiesBeyondTheView) {
  put<Coin_res>(400, 256);
  editor()->x = 400;
  editor()->y = 0;
  run(5);
  ASSERT_EQ(world.count(kind<Coin_res>), 0);
  select(kind<Cactorre_res>);
  click(405, world.view().bottom - 4);
  run(10);
  EXPECT_TRUE(exists<Cactorre_res>()) << "it stands above";
  EXPECT_EQ(world.count(kind<Coin_res>, true), 1);
}

TEST_F(Editor, PlacesNoGiantWhereOnlyTheSameInAnotherStyleHasRoom) {
  const Ref<> above = put<Rock_res>(208, 288);
  select(kind<Cap_res>);
  click(280, 312);
  global.apariencia = ORVO;
  click(216, 312);
  EXPECT_EQ(count<Cap_res>(), 1);
  EXPECT_TRUE(above);
}

TEST_F(Editor, MakesRoomWithItsGrounds) {
  auto& last = *first<Ground3>();
  auto& high = put<Coin_res>(last.x + 64, last.y - 32);
  const Ref<> the_high = high;
  auto& far = put<Coin_res>(last.x + 160 - 16, 200);
  const Ref<> the_far = far, tuft = *make_kind<Decoracion_1>(far.x, 150);
  const double width = world.room_width;
  first<Pelto_editor>()->x = last.x;
  first<Editormanager>()->x = last.x;
  run(60);
  press(last.x + 8, last.y + 8);
  point(last.x - 24, last.y - 40);
  run(12);
  EXPECT_EQ(last.y, 352);
  EXPECT_LT(world.room_width, width);
  EXPECT_EQ(last.x + 160, world.room_width);
  EXPECT_TRUE(!far.gone() && !high.gone() && tuft.even_asleep()) << "until the handle is let go";
  let_go();
  run(2);
  EXPECT_FALSE(the_far.even_asleep() || tuft.even_asleep()) << "outside the room";
  EXPECT_EQ(the_high.even_asleep(), nullptr) << "inside the ground";
}

TEST_F(Editor, GroundsClearNothingWhenTheirHandleIsOnlyPressed) {
  auto& start = *first<Ground2>();
  const Ref<> saw = put<Grinder_res>(start.x + 32, start.y - kCell);
  const double handle = start.right() - 8;
  click(handle, start.y + 8);
  run(10);
  EXPECT_TRUE(saw);
  press(handle, start.y + 8);
  point(handle, start.y - 24);
  run(12);
  let_go();
  run(10);
  EXPECT_FALSE(saw);
}

TEST_F(Editor, TheGoalStopsUnderTheHandAtTheRoomsEnd) {
  auto& last = *first<Ground3>();
  first<Pelto_editor>()->x = last.x;
  first<Editormanager>()->x = last.x;
  run(60);
  const double width = world.room_width;
  press(last.x + 8, last.y + 8);
  const double grabbed = mouse.screen_x;
  input.device_mouse(grabbed - 2 * kCell, mouse.screen_y);
  run(120);
  EXPECT_EQ(world.room_width, width - 2 * kCell);
  input.device_mouse(grabbed, mouse.screen_y);
  run(120);
  EXPECT_EQ(world.room_width, width);
  input.device_mouse(World::kViewWidth - 4, mouse.screen_y);
  run(120);
  EXPECT_GT(world.room_width, width + World::kViewWidth) << "it goes on at the view's edge";
  let_go();
}

// --- Trying it -------------------------------------------------------------------------------

TEST_F(Editor, TriesTheLevelInTwoFramesAndComesBackToTheSame) {
  auto& mark = *first<Pelto_editor>();
  const double x = mark.x, y = mark.y;
  put<Coin_res>(160, 320);
  put<Quelo_res>(1900, 320);  // far from the view: it sleeps
  remember_as_saved();
  play_button().request_toggle();
  run(2);
  EXPECT_FALSE(level()->editor);
  EXPECT_EQ(world.count(kind<Enemyparent>, true), 1);
  run(2);
  EXPECT_TRUE(exists<Pelto>());
  run(60);
  play_button().request_toggle();
  run(2);
  EXPECT_TRUE(level()->editor);
  expect_all_shown();
  run(30);
  EXPECT_TRUE(is_level_saved());
  EXPECT_EQ(first<Pelto_editor>()->x, x);
  EXPECT_EQ(first<Pelto_editor>()->y, y);
  EXPECT_EQ(world.count(kind<Parent_resource>, true), 2);
  for (KindId live :
       {kind<Deactivation>, kind<Coin>, kind<Pelto>, kind<Modelsolid>, kind<Goalgate>})
    EXPECT_EQ(world.count(live, true), 0) << kind_name(live);
  EXPECT_TRUE(exists<Ground3>()) << "far away, too: saving and the next run ask where it ends";
}

TEST_F(Editor, StartsHimAtHisMarkHoweverFarAndAsWasChosenThere) {
  constexpr double kX = 1200, kFloor = 96;
  put<Block_res>(kX, kFloor);
  auto& mark = *first<Pelto_editor>();
  mark.x = kX;
  mark.y = kFloor - kCell;
  editing.star_flash = true;
  toggle();
  EXPECT_TRUE(exists<Invincibility>());
  EXPECT_EQ(hero().bottom() + 1, kFloor);
  EXPECT_TRUE(hero().box().touches(world.view()));
}

TEST_F(Editor, RepeatsARunExactly) {
  put<Quelo_res>(160, 384);
  put<Dulm_res>(200, 320);
  editing.player_trail = true;
  auto try_it = [this] {
    chance.seed(7);
    std::vector<double> places;
    play_button().request_toggle();
    hold(global.derecha);
    for (int i = 0; i < 200; ++i) {
      run(1);
      for (const Instance* thing : world.all(kind<Deactivation>)) places.push_back(thing->x);
      if (const auto* hero = first<Hero>()) places.push_back(hero->x);
    }
    release(global.derecha);
    return places;
  };
  const auto [x, y] = std::pair(first<Pelto_editor>()->x.get(), first<Pelto_editor>()->y.get());
  const std::vector<double> once = try_it();
  toggle();
  EXPECT_TRUE(exists<Player_trail>());
  first<Pelto_editor>()->x = x;
  first<Pelto_editor>()->y = y;
  run(60);
  EXPECT_EQ(try_it(), once);
}

TEST_F(Editor, KeepsTheEndOfHisTrail) {
  constexpr int kGhosts = 31;
  toggle();
  for (int i = 0; i < 2 * kGhosts; ++i) {
    hero().x += kCell;
    hero().hspeed = 1;
    leave_ghost();
  }
  EXPECT_EQ(count<Player_trail>(), kGhosts);
  for (const Instance* ghost : world.all(kind<Player_trail>))
    EXPECT_LT(hero().x - ghost->x, kGhosts * kCell);
}

// Which moves him; he himself keeps still.
TEST_F(Editor, ShowsWhereHeFlewOnAGoose) {
  editing.player_trail = true;
  toggle();
  auto& goose = make<Clown>(hero().x, 340);
  hero().y = goose.top() - 60;
  run_until([&goose] { return goose.inpelto == Vehicle::TAKEN; });
  remove_all<Player_trail>();
  hold(global.derecha);
  run(60);
  release(global.derecha);
  EXPECT_GT(count<Player_trail>(), 3);
}

TEST_F(Editor, GoesOnInSightAndBeforeTheGoalAfterReachingItAndAfterADeath) {
  auto end_run = [this] {
    for (int i = 0; i < 1500 && !level()->editor; ++i) run(1);
    expect_all_shown();
    release(global.derecha);
    run(30);
    ASSERT_TRUE(level()->editor);
    EXPECT_TRUE(is_level_saved());
    const auto& mark = *first<Pelto_editor>();
    const Box view = world.view();
    EXPECT_GE(mark.x, view.left + kLeftCovered);
    EXPECT_LE(mark.x + kCell, view.right + 1 - kRightCovered);
    EXPECT_LE(mark.x + kCell, first<Ground3>()->x);
  };
  for (const char* theme : {"ground", "castle"})
    for (Style style : {ORVO, TESK, PELK, KAVRA}) {
      SCOPED_TRACE(theme + std::to_string(style));
      enter(rm_editor);
      global.apariencia = style;
      global.bg_level = *Theme::named(theme);
      apply_theme();
      auto& mark = *first<Pelto_editor>();
      mark.x = first<Ground3>()->x - 32;
      mark.y = first<Ground3>()->y - kCell;
      for (double x = mark.x - 32; x < first<Ground3>()->x; x += kCell)
        put<Ground>(x, first<Ground3>()->y);
      remember_as_saved();
      for (int times : {1, 2}) {
        SCOPED_TRACE(times);
        toggle();
        hold(global.derecha);
        for (int i = 0; i < 400 && !exists<Player_goal_parent>(); ++i) {
          i % 40 < 20 ? hold(global.saltar) : release(global.saltar);
          run(1);
        }
        ASSERT_TRUE(exists<Player_goal_parent>());
        end_run();
      }
      EXPECT_EQ(global.bg_level, *Theme::named(theme));
      first<Pelto_editor>()->x = 0;  // below the left panel
      toggle();
      make_kind<Deadpelto>(hero().x, hero().y);
      remove(hero());
      end_run();
    }
}

TEST_F(Editor, NeverBeginsWithAStuckOrDyingHero) {
  auto stands = [this] {
    play_button().request_toggle();
    run(60);
    if (!exists<Pelto>()) return false;
    const double from = hero().x;
    hold(global.derecha);
    run(20);
    release(global.derecha);
    return hero().x > from + 4;
  };
  // Over a pit, and back from it: he stands where he last stood.
  ASSERT_TRUE(stands());
  hold(global.derecha);
  for (int i = 0; i < 900 && !level()->editor; ++i) run(1);
  release(global.derecha);
  ASSERT_TRUE(level()->editor) << "his death ends the run";
  run(30);
  EXPECT_TRUE(stands());
  toggle();

  select(kind<Ground>);  // walled in
  auto& mark = *first<Pelto_editor>();
  for (double up = 0; up < 48; up += kCell)
    for (double aside = -kCell; aside <= kCell; aside += kCell) put<Ground>(160 + aside, 320 - up);
  mark.x = 160;
  mark.y = 320;
  EXPECT_TRUE(stands());
  toggle();

  put<Onoffplatform_res>(480, 320);  // solid as soon as it is played
  first<Pelto_editor>()->x = 480;
  first<Pelto_editor>()->y = 320;
  EXPECT_TRUE(stands());
  toggle();

  put<Ground>(640, 336);
  put<Pow_res>(640, 320);
  first<Pelto_editor>()->x = 640;
  first<Pelto_editor>()->y = 320;
  EXPECT_TRUE(stands());
  toggle();

  global.apariencia = ORVO;  // a giant under a ceiling too low for him
  editing.powerup_editor = 3;
  for (double x = 768; x < 896; x += kCell) put<Ground>(x, 320), put<Ground>(x, 368);
  first<Pelto_editor>()->x = 832;
  first<Pelto_editor>()->y = 352;
  EXPECT_TRUE(stands());
  EXPECT_EQ(global.powerup, GIANT);
  toggle();
  editing.powerup_editor = 0;

  global.bg_level = "castle";  // put into the lava
  apply_theme();
  first<Pelto_editor>()->x = 480;
  first<Pelto_editor>()->y = world.room_height;
  EXPECT_TRUE(stands());
}

// As where the last run ended when he had picked it up.
TEST_F(Editor, BeginsBesideWhatHeWouldSetOff) {
  constexpr auto kSetOff = families<Holdparent, Spring_land, Bumper>;
  for (double x = 208; x < 320; x += kCell) put<Ground>(x, 400);
  for (KindId one : {kind<Pswitch_res>, kind<Spring_res>, kind<Hubbet_shell_res>,
                     kind<Spring_land_res>, kind<Bumper_res>}) {
    SCOPED_TRACE(kind_name(one));
    Instance* placed = world.make(one, 256, one == kind<Bumper_res> ? 368 : 384);
    first<Pelto_editor>()->x = 259;
    first<Pelto_editor>()->y = 384;
    run(8);
    play_button().request_toggle();
    run_until([] { return exists<Pelto>(); });
    EXPECT_EQ(touching_any(hero(), kSetOff, hero().box()), nullptr);
    EXPECT_NEAR(hero().x, 267, 33) << "but no farther than he has to";
    run(30);
    toggle();
    remove(*placed);
  }
}

// The file keeps the frame that the cell has by itself.
TEST_F(Editor, ShowsNoEdgeBetweenTheFirstGroundAndWhatIsPaintedBesideIt) {
  const auto& first_ground = *first<Ground2>();
  const double x = first_ground.x + Ground2::kColumns * kCell, y = first_ground.y;
  auto& cell = static_cast<Ground&>(put<Ground>(x, y));
  cell.retile();
  EXPECT_EQ(shape_of_ground(static_cast<int>(cell.frame)) & join::LEFT, 0);
  toggle();
  const auto* built = touching<Modelsolid>({x + 4, y + 4, x + 4, y + 4});
  ASSERT_NE(built, nullptr);
  EXPECT_EQ(shape_of_ground(static_cast<int>(built->frame)) & join::LEFT, join::LEFT);
}

// He runs into what lies beyond the first ground. The next run begins where he still stood well.
TEST_F(Editor, BeginsAgainOnHarmlessGround) {
  enum Beyond { SPIKES, MUNCHERS, LAVA, PIT };
  for (Beyond beyond : {SPIKES, MUNCHERS, LAVA, PIT}) {
    SCOPED_TRACE(beyond);
    enter(rm_editor);
    if (beyond == LAVA) global.bg_level = "castle";
    apply_theme();
    for (double x = 112; x < 400 && beyond != PIT; x += kCell) {
      put<Ground>(x, 416);
      if (beyond == SPIKES) put<Pinchos_res>(x, 400);
      if (beyond == MUNCHERS) put<Muncher_res>(x, 400);
    }
    toggle();
    hold(global.derecha);
    for (int i = 0; i < 900 && !is_editing(); ++i) run(1);
    ASSERT_TRUE(is_editing()) << "his death ends the run";
    run(30);  // the key is still down
    release(global.derecha);
    toggle();
    run(130);
    EXPECT_FALSE(exists<Deadpelto>() || is_editing());
  }
}

TEST_F(Editor, ShowsTheHeroWhoStartsHighAboveAnEmptyLevel) {
  hold(global.arriba);
  run(120);
  release(global.arriba);
  const double y = first<Pelto_editor>()->y;
  ASSERT_LT(y, 100);
  toggle();
  run(120);
  ASSERT_TRUE(exists<Pelto>());
  EXPECT_EQ(hero().y, y - kCell) << "something holds him";
  EXPECT_TRUE(world.view().touches(hero().box()));
}

TEST_F(Editor, ZoomingDoesNotLockTheRunThatBeginsWithIt) {
  for (int frames : {-1, 0, 1, 2}) {  // from the button to the key
    SCOPED_TRACE(frames);
    if (frames < 0) tap(Keys::kSpace);
    play_button().request_toggle();
    run(std::max(0, frames));
    if (frames >= 0) tap(Keys::kSpace);
    run(60);
    if (editor()->zoom == Editormanager::FAR) tap(Keys::kSpace);
    run(60);
    const bool edits = is_editing();
    toggle();
    EXPECT_NE(is_editing(), edits);
    if (!is_editing()) toggle();
  }
}

TEST_F(Editor, ScrollsNobodyOnAtOnce) {
  global.autoavance = 3;
  hold(global.derecha);
  run(60);
  release(global.derecha);
  const double from = first<Pelto_editor>()->x = world.view().left - 20;  // after a death
  toggle();
  EXPECT_EQ(hero().x, from + 8);
  run(60);
  EXPECT_GT(hero().x, from + 8) << "but soon";
}

// Only the mouse and the keys that move: a floor up to the goal, some things on it, and off he
// goes.
TEST_F(Editor, LetsANewPlayerMakeAndBeatALevel) {
  auto tap_view = [this](double x, double y) {
    input.device_mouse(x, y);
    button(true);
    run(3);
    let_go();
    run(10);
  };
  auto card = [&](int place) { tap_view(48 + 26 * place, 16); };
  card(11);  // ground
  input.device_mouse(116, 192);
  button(true);
  run(2);
  hold(global.derecha);
  hold(global.lanzar_agarrar);
  run(300);  // to the end of the room
  release(global.derecha);
  release(global.lanzar_agarrar);
  for (double at = 116; mouse.x < first<Ground3>()->x; at += 8) {
    input.device_mouse(at, 192);
    run(1);
  }
  let_go();
  // Blocks, a coin and three walkers, on the way back.
  hold(global.izquierda);
  run(300);
  release(global.izquierda);
  for (int place : {9, 6, 4, 3, 4}) {
    card(place);
    tap_view(140, place >= 6 ? 130 - 4 * place : 175);
    hold(global.izquierda);
    run(30);
    release(global.izquierda);
  }
  EXPECT_GE(world.count(kind<Parent_resource>, true) - world.count(kind<Ground>, true), 5);
  first<Pelto_editor>()->x = 64;
  first<Pelto_editor>()->y = 384;
  run(200);
  const double goal = first<Ground3>()->x;
  tap_view(20, 200);
  run(30);
  ASSERT_TRUE(exists<Pelto>());
  hold(global.derecha);
  bool reached = false;
  for (int i = 0; i < 3000 && !level()->editor; ++i) {
    if (const auto* hero = first<Hero>()) {
      reached |= hero->x > goal;
      const Box ahead{hero->x, hero->y - 40, hero->x + 44, hero->y + 40};
      touching<Enemyparent>(ahead) != nullptr ? hold(global.saltar) : release(global.saltar);
    }
    run(1);
  }
  release(global.derecha);
  EXPECT_TRUE(reached);
  EXPECT_TRUE(level()->editor);
}

TEST_F(Editor, ShowsTheMarkWhileItWalks) {
  for (Style style : {ORVO, TESK, PELK, KAVRA}) {
    global.apariencia = style;
    hold(global.derecha);
    run(3);
    EXPECT_TRUE(first<Pelto_editor>()->sprite.get()) << style;
    release(global.derecha);
    hold(global.izquierda);
    run(40);
    EXPECT_EQ(first<Pelto_editor>()->x, 0) << "it stays in the room";
    release(global.izquierda);
  }
}

// The key for jumping calls it to the mark.
TEST_F(Editor, AHandThatErasesKeepsThePointer) {
  const Ref<> between = put<Rock_res>(160, 320);
  for (const Mouse::Button which : {Mouse::left, Mouse::right}) {
    if (which == Mouse::left) start_erasing();
    press(240, 256, which);
    tap(global.saltar);
    run(3);
    EXPECT_EQ(mouse.x, 240);
    EXPECT_TRUE(between);
    let_go(which);
    stop_erasing();
    run(3);
  }
}

TEST_F(Editor, TheMarkTakesThePointerAlongOnceItHasTheKeysAgain) {
  auto is_on_mark = [] { return touching<Pelto_editor>({mouse.x, mouse.y, mouse.x, mouse.y}); };
  tap(global.saltar);
  run(2);
  tap(global.arriba);
  run(2);
  EXPECT_FALSE(is_on_mark()) << "the keys lead the pointer";
  tap(global.saltar_spin);
  hold(global.derecha);
  run(20);
  EXPECT_TRUE(is_on_mark());
}

// --- The view --------------------------------------------------------------------------------

TEST_F(Editor, ZoomsOutAndInAgain) {
  tap(Keys::kSpace);
  run(28);
  EXPECT_EQ(world.view_width, 768);
  EXPECT_EQ(world.view_height, 432);
  const Box view = world.view();
  click(view.left + 20, view.top + 200);
  run(5);
  EXPECT_TRUE(level()->editor) << "no test run from far away";
  run(24);
  EXPECT_EQ(world.view_width, 384);
  EXPECT_EQ(world.view().left, 0) << "it goes where one points";
  tap(Keys::kSpace);
  run(28);
  click(700, 200);
  run(24);
  EXPECT_EQ(world.view().left, 700 - 384 / 2);
  EXPECT_EQ(world.view().top, 200 - 216 / 2);
  run(20);
  tap(Keys::kSpace);
  run(28);
  tap(Keys::kSpace);
  run(24);
  EXPECT_EQ(world.view_width, 384);
  EXPECT_FALSE(editing.play_lock);
  run(20);
  clear_level();
  world.room_width = 752;
  run(1);
  tap(Keys::kSpace);
  run(3);
  EXPECT_EQ(world.view_width, 384) << "all of it is seen already";
}

// --- Whatever one does -----------------------------------------------------------------------

TEST_F(Editor, AnswersAfterAnything) {
  const KindId kTools[] = {kind<Ground>,   kind<Coin_res>,  kind<Quelo_res>,    kind<Qblock_res>,
                           kind<Dulm_res>, kind<Block_res>, kind<Mushroom_res>, kNoKind};
  for (std::uint64_t seed = 1; seed <= 50; ++seed) {
    SCOPED_TRACE(seed);
    Chance hand;
    hand.seed(seed);
    for (int i = 0; i < 60; ++i) {
      input.device_mouse(hand.whole(-5, 390), hand.whole(-5, 220));
      const auto which = hand.whole(0, 4) == 0 ? Mouse::right : Mouse::left;
      if (hand.whole(0, 2) > 0) button(hand.whole(0, 1) == 0, which);
      if (hand.whole(0, 5) == 0) select(kTools[hand.whole(0, 7)]);
      const int key =
          hand.pick({global.derecha, global.izquierda, global.arriba, int(Keys::kSpace)});
      hand.whole(0, 2) == 0 ? hold(key) : release(key);
      if (hand.whole(0, 30) == 0) play_button().request_toggle();
      run(hand.whole(1, 12));
    }
    input.let_go();
    for (int key : {global.derecha, global.izquierda, global.arriba, int(Keys::kSpace)})
      release(key);
    button(false);
    button(false, Mouse::right);
    run(60);
    if (is_editing()) tidy_up();
    if (!is_editing()) toggle();
    if (editor()->zoom == Editormanager::FAR) tap(Keys::kSpace);
    run(60);
    EXPECT_TRUE(is_pointer_free());
    EXPECT_EQ(editing.cursor, PLACES);
    clear_level();
    run(2);
    const Box view = world.view();
    first<Pelto_editor>()->x = view.left + 300;
    select(kind<Coin_res>);
    click(view.left + 200, view.top + 60);
    EXPECT_EQ(count<Coin_res>(), 1);
  }
}

}  // namespace

#include <gtest/gtest.h>

#include "core/level/autoscroll.h"
#include "core/level/checkpoint.h"
#include "core/program/persistent.h"
#include "core/words/online.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "editor/panels/load_window.h"
#include "engine/outside/files.h"
#include "engine/picture/screen.h"
#include "frontend/menus/credits.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/settings_panel.h"
#include "frontend/menus/start_card.h"
#include "frontend/menus/title.h"
#include "frontend/online/login_screen.h"
#include "levelfiles/writer.h"
#include "levels/own_levels.h"
#include "tests/frontend/menu_stage.h"
#include "ui/pointer.h"

namespace {

class Menus : public ::testing::Test, public MenuStage {};

// --- The title -------------------------------------------------------------------------------

TEST_F(Menus, TheTitleOffersToBuildAndToPlay) {
  enter(rm_title);
  press<Title_oprime>();
  EXPECT_TRUE(exists<Editor_screen>());
  press<Play_screen>();
  press<Editor_screen>();  // the other still claps
  run(20);
  EXPECT_EQ(count<Button_home>(), 3);
  EXPECT_EQ(first<Title_controller>()->ready, Title_controller::idle);
  press<Title_oprime>();
  EXPECT_EQ(count<Button_home>(), 0);
  EXPECT_TRUE(first<Editor_screen>()->visible);
  run(30);  // two quick ones lead one step back
  press<Title_oprime>();
  EXPECT_FALSE(exists<Editor_screen>());

  tap(Keys::kEnter);
  press<Editor_screen>();
  run(13);
  ASSERT_EQ(first<Title_controller>()->ready, Title_controller::dropping);
  run(80);
  EXPECT_TRUE(world.in(rm_title));
  run(4);
  EXPECT_TRUE(world.in(rm_editor));
}

TEST_F(Menus, TheTitleBeginsBehindADarkCurtain) {
  constexpr int kGearX = 344, kGearY = 177;
  enter(rm_title);
  input.device_mouse(0, 0);
  make<Title_controller>(0, 0);
  make<Settings_button>(0, 0).place_at(kGearX, kGearY);
  run(1);
  screen.draw();
  const Canvas& seen = screen.game_image();
  const int x = seen.pixel_width() * (kGearX + 12) / World::kViewWidth,
            y = seen.pixel_height() * (kGearY + 12) / World::kViewHeight;
  EXPECT_EQ(seen.pixels()[y * seen.pixel_width() + x] & 0xffffff, 0u);
}

TEST_F(Menus, EscapeLeadsBackToTheTitleAndThenOutOfTheGame) {
  enter(rm_title);
  press<Title_oprime>();
  for (const bool asked : {false, true, false, true}) {
    tap(Keys::kEscape);
    run(20);
    EXPECT_EQ(exists<Alert_load>(), asked);
    EXPECT_FALSE(exists<Editor_screen>() || closed);
  }
  press<Noti_load_button>();
  EXPECT_TRUE(closed);
}

TEST_F(Menus, TheTitleStaysBrightOverADeadlyLevel) {
  enter(rm_title);
  Ref<> title = first<Title_controller>();
  restart();  // as at the end of his death
  run(200);
  EXPECT_TRUE(title);
  tap(global.derecha);
  run(3);
  EXPECT_FALSE(title) << "now somebody plays";
  EXPECT_TRUE(world.in(rm_title));
}

TEST_F(Menus, TheTitlesLevelWaitsForWhoChooses) {
  enter(rm_title);
  press<Title_oprime>();
  Ref<> title = first<Title_controller>();
  const int key = global.derecha;
  const double stood = hero().x;
  hold(key);
  run(30);
  release(key);
  EXPECT_EQ(hero().x, stood);
  global.coins = global.keys = global.score = 7;
  restart();
  run(3);
  EXPECT_TRUE(title);
  press<Title_oprime>();
  run(3);
  EXPECT_FALSE(title);
  EXPECT_TRUE(world.in(rm_title));
  global.coins = global.keys = global.score = 7;
  enter(rm_editor);
  EXPECT_EQ(global.coins + global.keys + global.score, 0) << "they stay there";

  enter(rm_title);
  make<Checkpoint>(hero().x, hero().y + 16);
  global.pink_coins = 1;
  run(2);
  ASSERT_EQ(global.checkpointroom, &rm_title);
  restart();
  run(70);
  EXPECT_EQ(global.checkpointroom, &rm_title) << "it is tried again";
  enter(rm_biblioteca_play);
  EXPECT_EQ(global.checkpointroom, nullptr);
  EXPECT_EQ(global.pink_coins, 0);
}

TEST_F(Menus, KeysLeadThePointer) {
  enter(rm_title);
  tap(Keys::kEnter);
  run(2);
  for (int key : {global.abajo, global.izquierda, global.derecha}) {
    tap(key);
    run(2);
  }
  EXPECT_TRUE(first<Editor_screen>()->effect_hover || first<Play_screen>()->effect_hover);
  input.device_mouse(160, 150);
  run(1);
  tap(global.derecha);
  run(2);
  EXPECT_TRUE(first<Play_screen>()->effect_hover);
  tap(global.saltar);
  run(20);
  EXPECT_EQ(count<Button_home>(), 3);
}

TEST_F(Menus, TheTitlesLevelWaitsForEverAndTellsTheKeys) {
  enter(rm_editor);
  make_kind<Coin_res>(200, 300);
  global.autoavance = 3;
  global.condiciones = true;
  ASSERT_TRUE(write_level_file("con prisa.trv", 0, -1));
  global.last_level = "con prisa.trv";
  enter(rm_title);
  EXPECT_FALSE(exists<Autoscroll>() || exists<Alert_condicion>());
  const int time = global.timer;
  run(200);
  EXPECT_EQ(global.timer, time);

  EXPECT_FALSE(first<Persistent>()->keys_known);
  tap(global.derecha);
  EXPECT_TRUE(first<Persistent>()->keys_known);
}

// --- Who plays -------------------------------------------------------------------------------

TEST_F(Menus, GuestsChooseANameOnce) {
  enter(rm_intro);
  first<Persistent>()->ready = true;
  first<Persistent>()->alarm[Persistent::NEXT_PICTURE] = 1;
  run(2);
  press<Btn_invitado>();
  input.device_text(" ");
  run(1);
  press<Bl2>();
  EXPECT_TRUE(::online.my1.empty());
  press<Iname>();  // the press beside it took the focus away
  input.device_text("Ana");
  run(1);
  tap(Keys::kEnter);
  run(70);
  EXPECT_TRUE(world.in(rm_title));
  EXPECT_EQ(::online.my1, " Ana");
  EXPECT_NE(read_file(folder / "Settings.dat", 10'000).value().find("Ana"), std::string::npos);

  enter(rm_intro);
  first<Persistent>()->alarm[Persistent::NEXT_PICTURE] = 1;
  run(2);
  press<Btn_invitado>();
  run(1);
  EXPECT_TRUE(world.in(rm_title));
}

// --- The home menu and the settings ----------------------------------------------------------

TEST_F(Menus, TheHomeMenuLeadsOnAndBack) {
  enter(rm_editor);
  make<Edit_menu>(0, 0);
  run(1);
  press<Button_home>(Button_home::EDITOR);
  press<Button_home>(Button_home::CHALLENGE);
  run(20);
  EXPECT_TRUE(exists<Edit_menu>());
  press<Button_close_menu>();
  EXPECT_FALSE(exists<Button_home>());

  make<Edit_menu>(0, 0);
  run(1);
  press<Button_home>(Button_home::LIBRARY);
  run(45);
  ASSERT_TRUE(world.in(rm_biblioteca));
  make<Edit_menu>(0, 0);  // while the rest is still uncovered
  run(1);
  press<Button_home>(Button_home::EDITOR);
  run(45);
  ASSERT_TRUE(world.in(rm_editor));

  make<Edit_menu>(0, 0);
  run(1);
  press<Settings_button>();  // the settings take its place
  EXPECT_FALSE(exists<Edit_menu>());
  run(15);
  const Sound desk = first<Creator_jugar_editar>()->music_editor;
  EXPECT_FALSE(desk.heard());
  press<Button_settings_close>();
  run(1);
  EXPECT_FALSE(exists<Settings_panel>() || exists<St_slider>() || exists<Window_select>());
  EXPECT_TRUE(desk.heard());
}

TEST_F(Menus, TouchKeysThatAreSwitchedOffGoWithTheirLevel) {
  auto& controller = *first<Persistent>();
  controller.modo_android = true;
  enter(rm_title);
  EXPECT_TRUE(controller.vk_saltos);
  global.controles_tactiles = false;
  enter(rm_editor);
  EXPECT_FALSE(controller.vk_saltos);
}

TEST_F(Menus, WhoIsOnHisWayIsNotCalledBack) {
  enter(rm_editor);
  make<Edit_menu>(0, 0);
  run(1);
  press<Button_home>(Button_home::LIBRARY);
  run(3);
  press<Settings_button>(2);  // to the title
  run(60);
  EXPECT_TRUE(world.in(rm_biblioteca));
}

TEST_F(Menus, UnsavedWorkIsNotLostByOnePress) {
  enter(rm_editor);
  make_kind<Coin_res>(320, 320);
  run(6);
  make<Edit_menu>(0, 0);
  run(1);
  press<Settings_button>(2);  // to the title
  run(20);
  ASSERT_TRUE(world.in(rm_editor));
  press<Load_btn_c>();
  EXPECT_TRUE(exists<Edit_menu>());
  run(2);
  press<Settings_button>(2);
  run(20);
  press<Noti_load_button>();
  run(1);
  EXPECT_TRUE(world.in(rm_title));
}

TEST_F(Menus, SettingsCountAtOnceAndAreKept) {
  make<Settings_panel>(0, 0);
  run(1);
  press<Btn_settings_hd>();
  press<Button_settings_estrella>();
  press<Button_settings_idioma>();
  press<Window_select>(3);
  press<Window_select>(4);
  press<Selecting_player>(2);
  press<Selecting_fps>();
  EXPECT_FALSE(global.hd || global.effect_star);
  EXPECT_EQ(window().width, 1920);
  EXPECT_EQ(global.jugador, QUIB);
  EXPECT_TRUE(first<Persistent>()->showfps);

  auto& volume = *first<St_slider>();
  click(volume.x_pos + 80, volume.y_pos);  // beside the knob
  EXPECT_EQ(global.audiomaster, 0.25);
  input.device_mouse(volume.x_pos + 21, volume.y_pos);
  input.device_button(Mouse::left, true);
  run(1);
  input.device_mouse(380, 20);
  run(1);
  EXPECT_EQ(master_gain(), 1);
  input.device_button(Mouse::left, false);
  run(1);
  make<Pointer>(0, 0);
  input.device_mouse(volume.x_pos + 21, volume.y_pos);
  run(1);
  for (int key : {global.izquierda, global.izquierda, global.derecha}) tap(key);
  EXPECT_NEAR(master_gain(), 0.95, 1e-9);

  press<Button_settings_close>();
  EXPECT_FALSE(exists<Settings_panel>());
  const std::string kept = read_file(folder / "Settings.dat", 10'000).value();
  EXPECT_EQ(kept.substr(0, 4).find('4') != std::string::npos, true) << kept;
}

// --- While a level is played -----------------------------------------------------------------

TEST_F(Menus, APausedLevelGoesOnBeginsAnewOrIsLeft) {
  play();
  global.checkpointroom = &world.room();
  const double clock = global.ms;
  tap(Keys::kEnter);
  ASSERT_TRUE(exists<Menu_pausa>());
  run(30);
  tap(Keys::kEnter);
  run(1);
  EXPECT_FALSE(exists<Menu_pausa>());
  EXPECT_LT(global.ms - clock, 100);

  for (const bool there : {true, false}) {
    tap(Keys::kEscape);
    run(30);
    EXPECT_EQ(exists<Menu_pausa>(), there);
  }

  tap(Keys::kEnter);
  steering().point_at(200, 135);  // the way out is nearest
  run(30);
  for (int i = 0; i < 2; ++i) {
    tap(global.saltar);
    run(10);
  }
  EXPECT_FALSE(exists<Menu_pausa>()) << "marked, then pressed";
  EXPECT_EQ(global.checkpointroom, &world.room()) << "neither left nor begun anew";
  EXPECT_TRUE(exists<Pelto>());

  ::online.verpub = 1;  // there is nothing to begin anew
  make<Menu_pausa>(0, 0);
  EXPECT_EQ(count<Pausa_button>(), 2);
  first<Menu_pausa>()->resume();
  ::online.verpub = 0;

  make<Menu_pausa>(0, 0);
  run(5);
  press<Pausa_button>(Pausa_button::RESTART);  // too soon
  run(15);
  EXPECT_TRUE(exists<Menu_pausa>());
  press<Pausa_button>(Pausa_button::QUIT);
  run(8);
  EXPECT_TRUE(world.in(rm_biblioteca));
  EXPECT_EQ(global.checkpointroom, nullptr);
}

TEST_F(Menus, EscapeLeadsFromATestRunBackToTheDesk) {
  enter(rm_editor);
  tap(Keys::kEscape);
  run(60);
  EXPECT_TRUE(is_editing()) << "it begins none";
  tap(Keys::kEnter);
  run(60);
  ASSERT_FALSE(is_editing());
  for (int times : {1, 2}) {
    tap(Keys::kEscape);
    run(60);
    EXPECT_TRUE(is_editing()) << times;
  }
}

TEST_F(Menus, TheStartCardHoldsTheLevelBack) {
  choose(*own_levels()[0]);
  global.peltostart = false;
  enter(rm_biblioteca_play);
  ASSERT_TRUE(exists<Peltostart>());
  EXPECT_FALSE(exists<Pelto>());
  tap(Keys::kSpace);
  run(2);
  EXPECT_FALSE(exists<Peltostart>() || exists<Peltostart_m>());
  run(5);
  EXPECT_TRUE(exists<Pelto>());
  world.restart_room();
  run(5);
  EXPECT_FALSE(exists<Peltostart>());
}

TEST_F(Menus, EndingsLeadOn) {
  make<Timeup>(192, world.view().top);
  run(130);
  EXPECT_TRUE(exists<Timeup>());
  run(60);
  EXPECT_FALSE(exists<Timeup>());

  world.enter(rm_gameover);
  run(460);  // both rooms sleep while the screen darkens
  EXPECT_TRUE(world.in(rm_biblioteca));
  make<Button_back>(0, 0);
  run(1);
  press<Button_back>();
  run(1);
  EXPECT_TRUE(world.in(rm_title));

  enter(rm_credito);
  run(67 + 1951 + 67 - 62);  // half of them, it slept
  EXPECT_TRUE(world.in(rm_credito));
  run(70);
  EXPECT_TRUE(world.in(rm_title));
}

}  // namespace

#include <algorithm>
#include <functional>
#include <map>
#include <regex>

#include "core/program/persistent.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/editormanager.h"
#include "editor/panels/condition_panel.h"
#include "editor/panels/liquid_card.h"
#include "editor/panels/load_window.h"
#include "editor/panels/palette.h"
#include "editor/panels/save_panel.h"
#include "editor/panels/save_window.h"
#include "editor/panels/scroll_panel.h"
#include "editor/panels/style_panel.h"
#include "editor/panels/theme_panel.h"
#include "editor/panels/time_panel.h"
#include "editor/panels/ventana.h"
#include "editor/panels/ventana_pelto.h"
#include "editor/pelto_editor.h"
#include "engine/outside/files.h"
#include "frontend/menus/biblioteca.h"
#include "frontend/menus/gb_level.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/publish.h"
#include "frontend/menus/settings_panel.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/cleared.h"
#include "frontend/online/code_search.h"
#include "frontend/online/hearts.h"
#include "frontend/online/level_actions.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/login_screen.h"
#include "frontend/online/name_windows.h"
#include "levelfiles/level_file.h"
#include "levelfiles/writer.h"
#include "tests/frontend/online/visit.h"
#include "ui/letter_board.h"
#include "ui/steering.h"

// People press Enter once too often, and type where they think the keys go.
namespace {

class Enter : public Visit {
 protected:
  static constexpr const char* kFile = "mi nivel.trv";

  Enter() {
    log_in();
    global.name_user = ::online.my1;
    enter(rm_editor);
    make_kind<Quelo_res>(208, 320);
    run(6);
    EXPECT_TRUE(write_level_file(kFile, 3, -1));
    global.last_level = global.levelbiblioteca = kFile;
    first<Persistent>()->save_settings();
  }

  // An editor that has a level with a change that is not saved.
  void at_desk() {
    global.last_level = kFile;
    enter(rm_editor);
    make_kind<Quelo_res>(240, 320);
    run(6);
  }
  void at_levels() {
    enter(rm_biblioteca);
    run(40);
  }
  void at_card() {
    at_levels();
    const auto cards = world.all(kind<Gb_button>);
    const auto his = std::ranges::find_if(
        cards, [](Instance* card) { return as<Gb_button>(card)->texto == kFile; });
    press<Gb_button>(static_cast<std::size_t>(his - cards.begin()));
    run(20);
    ASSERT_TRUE(exists<Gb_level>());
  }
  void in_pause() {
    global.levelbiblioteca = kFile;
    enter(rm_biblioteca_play);
    make<Menu_pausa>(0, 0);
    run(20);
  }
  void at_online_levels() {
    enter(rm_niveles_mundiales);
    run(45);
  }

  void push(int key) {
    input.device_key(key, true);
    run(3);
    input.device_key(key, false);
    run(3);
  }
  void type(const std::string& text) {
    input.device_text(text);
    run(2);
  }

  static std::vector<Control*> controls() {
    std::vector<Control*> found;
    for (Instance* thing : world.around(world.view()))
      if (auto* control = dynamic_cast<Control*>(thing); control && in_reach(control->sheet.get()))
        found.push_back(control);
    return found;
  }

  // All that a press by habit must leave as it is.
  using State = std::map<std::string, std::string>;
  State state() {
    State now;
    for (const std::string& name : list_files(data_folder(), ""))
      now[name] = read_file(data_folder() / name).value_or("none");
    if (first<Levelmanager>() != nullptr && world.in(rm_editor))
      now["level"] =
          std::regex_replace(level_json(-1, -1), std::regex(R"x("(date|time)":"[^"]*")x"), "");
    now["hero"] = std::to_string(editing.powerup_editor) + (editing.star_flash ? " star" : "");
    now["settings"] = std::to_string(global.hd) + std::to_string(global.effect_star) +
                      std::to_string(global.jugador) + std::to_string(global.w_scale) +
                      std::to_string(global.audiomaster) +
                      std::to_string(first<Persistent>()->fullscreen) + ::online.my1;
    now["publishing"] = std::to_string(::online.verpub);
    for (const char* deed : {"stage/upload", "stats/likes", "stats/dislikes", "delio", "promising"})
      now[deed] = std::to_string(sent(deed));
    return now;
  }
};

struct Screen {
  const char* name;
  std::function<void()> open;
};

// The mouse has opened it and lies wherever its last press was: on any of the controls.
TEST_F(Enter, PressedTwiceChangesNothingWhateverIsOpen) {
  auto panel = [this](auto make_it) {
    return [this, make_it] {
      at_desk();
      make_it();
      run(40);
    };
  };
  const Screen kScreens[] = {
      {"style", panel([] { make<Apariencia>(0, 0); })},
      {"theme", panel([] { make<Bg_selection>(0, 0); })},
      {"time", panel([] { make<Time>(0, 0); })},
      {"scrolling", panel([] { make<Autoavance>(0, 0); })},
      {"condition", panel([] { make<Condiciones>(0, 0); })},
      {"save and load", panel([] { make<Panel_save_load>(0, 0); })},
      {"menu", panel([] { make<Edit_menu>(0, 0); })},
      {"settings", panel([] { make<Settings_panel>(0, 0); })},
      {"palette", panel([] { make<Panel_expand>(0, 0); })},
      {"liquid", panel([] { make<Water_level_control>(0, 0); })},
      {"thing",
       panel([] { make<Ventana>(0, 0).show(*as<Parent_resource>(world.first(kind<Quelo_res>))); })},
      {"hero", panel([] { make<Ventana_pelto>(0, 0).show(*first<Pelto_editor>()); })},
      {"name", panel([] {
         make<Window_alert>(0, 0);
         global.etiqueta1 = 3;
         first<Input>()->fill("mi nivel");
       })},
      {"load", panel([] { make<Alert_load>(0, 0); })},
      {"levels", [this] { at_levels(); }},
      {"pick", [this] { editing.press_load = true, at_levels(); }},
      {"level", [this] { at_card(); }},
      {"bin", [this] { at_card(), press<Bt_gb_delete>(); }},
      {"publish", [this] { at_card(), press<Bt_pub>(), run(40); }},
      {"title", [this] { enter(rm_title); }},
      {"title's cards", [this] { enter(rm_title), push(Keys::kEnter); }},
      {"credits", [this] { enter(rm_credito); }},
      {"guest",
       [this] {
         enter(rm_title);
         make<Iname_control>(0, 0);
         run(10);
       }},
      {"letters",
       [this] {
         at_desk();
         make<Window_alert>(0, 0);
         run(10);
         make<Letter_board>(0, 0).write_for(*first<Input>());
         run(10);
       }},
      {"hub", [this] { enter(rm_mundo_niveles); }},
      {"online levels", [this] { at_online_levels(); }},
      {"online level", [this] { at_online_levels(), press<Nm_card>(), run(20); }},
      {"pause", [this] { in_pause(); }},
      {"cleared",
       [this] {
         ::online.nm_play = verify_pub(level_path(kFile)).value();
         ::online.level_id = server.levels[0].id;
         ::online.level_like = 3;
         enter(rm_biblioteca_play);
         run(10);
         make<Superado_bg>(0, 0);
         run(160);
         EXPECT_TRUE(exists<Nm_like_heart>());
       }},
  };
  for (const auto& [name, open] : kScreens)
    for (bool by_keys : {false, true})
      for (int pause : {1, 45})
        for (std::size_t place = 0, places = 1; place < places; place += 3) {
          SCOPED_TRACE(std::string(name) + (by_keys ? " by keys" : "") + " after " +
                       std::to_string(pause) + " at " + std::to_string(place));
          open();
          if (by_keys) {
            steering().point_at(mouse.screen_x, mouse.screen_y);
          } else if (const auto all = controls(); !all.empty()) {
            places = all.size();
            const auto [x, y] = on_view(all[place]->heart().x, all[place]->heart().y);
            input.device_mouse(x, y);
          }
          run(3);
          const State before = state();
          push(Keys::kEnter);
          run(pause);
          push(Keys::kEnter);
          run(60);
          if (world.in(rm_editor) && !is_editing()) push(Keys::kEnter), run(60);
          State after = state();
          if (!before.contains("level")) after.erase("level");
          for (const auto& [what, value] : after) EXPECT_EQ(value, before.at(what)) << what;
          if (HasFailure()) return;
        }
}

TEST_F(Enter, ClosesAPanelUnlessTheKeysHaveLedToAChoice) {
  at_desk();
  for (const bool led : {false, true}) {
    make<Apariencia>(0, 0);
    run(40);
    steering().point_at(5, 110);
    run(3);
    const auto cards = world.all(kind<Card_logo>);
    EXPECT_TRUE(as<Card_logo>(cards.at(PELK))->effect_hover) << "the present one";
    if (led) push(global.derecha);
    push(Keys::kEnter);
    run(40);
    EXPECT_FALSE(exists<Apariencia>());
    EXPECT_EQ(global.apariencia, led ? KAVRA : PELK);
    EXPECT_TRUE(is_editing());
  }
}

TEST_F(Enter, GoesOnFromAPauseUnlessTheKeysHaveLedToTheWayOut) {
  for (const bool led : {false, true}) {
    in_pause();
    const Control& way_out =
        *as<Pausa_button>(world.all(kind<Pausa_button>).at(Pausa_button::QUIT));
    for (int i = 0; led && !way_out.effect_hover && i < 5; ++i) push(global.abajo);
    push(Keys::kEnter);
    run(40);
    EXPECT_FALSE(exists<Menu_pausa>());
    EXPECT_EQ(world.in(rm_biblioteca), led);
  }
}

// --- Where one types -------------------------------------------------------------------------

TEST_F(Enter, LeavesTheKeysToAFieldHoweverOftenItIsRefused) {
  const auto log_in = [this] {
    enter(rm_intro);
    make<Iname_control2>(0, 0);
    run(20);
    first<Lun>()->fill("");
  };
  const struct {
    Screen screen;
    std::function<void()> button;  // beside the field
  } kWindows[] = {
      {{"guest",
        [this] {
          ::online.my1.clear();
          enter(rm_intro);
          make<Login_control>(0, 0);
          run(2);
          press<Btn_invitado>();
        }},
       [this] { press<Bl2>(); }},
      {{"log-in", log_in}, [this] { press<Bl>(); }},
      {{"save", [this] { at_desk(), make<Window_alert>(0, 0), run(10); }},
       [this] { press<Button_notification_aceptar>(); }},
      {{"code", [this] { at_online_levels(), make<Id_input>(0, 0), run(10); }},
       [this] { press<Id_button>(); }},
      {{"search",
        [this] {
          at_online_levels();
          press<Nm_tabs>(3);
          run(20);
        }},
       [this] { press<Nm_style_game>(1); }},
  };
  for (const auto& [screen, button] : kWindows) {
    const std::function<void()> kHabits[] = {
        [] {}, button, [&button = button] { button(), button(); },
        [this] { click(192, 205); },  // beside all
    };
    for (std::size_t habit = 0; habit < std::size(kHabits); ++habit) {
      SCOPED_TRACE(std::string(screen.name) + ' ' + std::to_string(habit));
      screen.open();
      run(2);
      kHabits[habit]();
      run(2);
      if (screen.name != std::string("search")) push(Keys::kEnter), push(Keys::kEnter);
      type("a");
      ASSERT_NE(Text_field::in_focus(), nullptr);
      EXPECT_FALSE(Text_field::in_focus()->new_texto.empty());
    }
  }
}

}  // namespace

#include <algorithm>
#include <functional>
#include <regex>
#include <sstream>

#include "core/level/levelmanager.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/cursor.h"
#include "editor/editormanager.h"
#include "editor/panels/liquid_card.h"
#include "editor/panels/time_panel.h"
#include "editor/pelto_editor.h"
#include "engine/outside/files.h"
#include "frontend/menus/biblioteca.h"
#include "frontend/menus/settings_panel.h"
#include "frontend/online/browser_tools.h"
#include "level/land/groundparent.h"
#include "levelfiles/writer.h"
#include "levels/own_levels.h"
#include "tests/frontend/online/visit.h"
#include "ui/scroller.h"

// What follows the pointer while a button is held stays where it is let go.

namespace {

struct Spot {
  double x, y;  // on the view
};

class LetGo : public Visit {
 protected:
  // All that a hand could have moved.
  static std::string state() {
    std::ostringstream now;
    now << "volume " << global.audiomaster << ", list " << global.scroll_perc;
    for (Instance* thing : world.all(kind<Instance>, true))
      if (const auto* bar = dynamic_cast<const Scroller*>(thing)) now << ", bar " << bar->button_y;
    if (!world.in(rm_editor)) return now.str();
    const auto& mark = *first<Pelto_editor>();
    now << ", view " << editor()->x << ' ' << editor()->y << ", mark " << mark.x << ' ' << mark.y
        << ", level "
        << std::regex_replace(level_json(-1, -1), std::regex(R"x("(date|time)":"[^"]*")x"), "");
    return now.str();
  }

  // Since then, from where it begins.
  static std::string change(const std::string& before) {
    const std::string now = state();
    const auto [was, is] = std::ranges::mismatch(before, now);
    if (was == before.end() && is == now.end()) return "";
    const auto at = static_cast<std::size_t>(is - now.begin());
    return "..." + now.substr(at - std::min<std::size_t>(at, 40), 60) + "...";
  }

  static Spot shown(double x, double y) {
    const auto [shown_x, shown_y] = on_view(x, y);
    return {shown_x, shown_y};
  }
  static Spot heart(KindId control, std::size_t which = 0) {
    const auto [x, y] = dynamic_cast<const Control&>(*world.all(control).at(which)).heart();
    return shown(x, y);
  }
  // Where a thing that is placed at that cell is taken hold of.
  std::function<Spot()> placed(KindId what, double dx, double dy) {
    return [this, what, dx, dy] {
      world.make(what, 208, 304);
      run(6);
      return shown(208 + dx, 304 + dy);
    };
  }
  std::function<Spot()> chosen(KindId what, int already = 0) {
    return [this, what, already] {
      for (int i = 0; i < already; ++i) world.make(what, 208 + 16 * i, 304);
      run(6);
      select(what);
      return shown(216, 312);
    };
  }
  template <class Panel>
  std::function<Spot()> panel(KindId control) {
    return [this, control] {
      make<Panel>(0, 0);
      run(40);
      return heart(control);
    };
  }
};

TEST_F(LetGo, AndNothingFollowsTheHand) {
  const struct {
    const char* name;
    std::function<Spot()> open;  // where the hand takes hold
    Spot by;
    Mouse::Button button = Mouse::left;
  } kHolds[] = {
      {"a thing", placed(kind<Quelo_res>, 8, 8), {48, -32}},
      {"a board's end", placed(kind<Platform_res>, 56, 8), {16, 0}},
      {"a vine's upper end", placed(kind<Vine_res>, 8, 8), {0, -16}},
      {"a vine's lower end", placed(kind<Vine_res>, 8, 40), {0, 16}},
      {"a hill's corner", placed(kind<Semisolid_platform1>, 40, 8), {16, -16}},
      {"a pipe's mouth", placed(kind<Tuberia_res>, 16, 7), {0, -16}},
      {"a fire bar's end", placed(kind<Firebar_res>, 32, 8), {0, -40}},
      {"the hero's mark",
       [] { return shown(first<Pelto_editor>()->x + 8, first<Pelto_editor>()->y + 8); },
       {64, -32}},
      {"the first ground",
       [] {
         const auto& ground = *first<Ground2>();
         return shown(ground.x + (Ground2::kColumns - 0.5) * kCell, ground.y + 8);
       },
       {0, -32}},
      {"painted ground", chosen(kind<Ground>), {64, -32}},
      {"the eraser", chosen(kind<Coin_res>, 6), {32, 0}, Mouse::right},
      {"the level",
       [] {
         return Spot{200, 100};
       },
       {-60, 0},
       Mouse::middle},
      {"the liquid's line",
       [this] {
         global.bg_level = "castle";
         return panel<Water_level_control>(kind<Water_move>)();
       },
       {0, -48}},
      {"the time", panel<Time>(kind<Button_time>), {0, 0}},
      {"the volume",
       [this] {
         const Spot middle = panel<Settings_panel>(kind<St_slider>)();
         return Spot{middle.x + spr<"spr_slider">.width() * (global.audiomaster - 0.5), middle.y};
       },
       {20, 0}},
      {"the list of levels",
       [this] {
         give_own_levels();
         const std::string any = list_files(global.directorio, kLevelEnding).at(0);
         for (int i = 0; i < 30; ++i)
           write_file(level_path(std::to_string(i) + kLevelEnding), *read_file(level_path(any)));
         enter(rm_biblioteca);
         return heart(kind<Scrollbar2>);
       },
       {0, 30}},
      {"the list of online levels",
       [this] {
         enter(rm_niveles_mundiales);
         run(20);
         return heart(kind<Scrollbar>);
       },
       {0, 30}}};
  for (const auto& [name, open, by, button] : kHolds) {
    SCOPED_TRACE(name);
    global.bg_level = "ground";
    global.last_level.clear();
    enter(rm_editor);
    const Spot hold = open();
    input.device_mouse(hold.x, hold.y);
    run(2);
    const std::string before = state();
    input.device_button(button, true);
    run(3);
    for (double way : {0.5, 1.0}) {
      input.device_mouse(hold.x + by.x * way, hold.y + by.y * way);
      run(8);
    }
    EXPECT_NE(change(before), "") << "it does not follow the hand";
    input.device_button(button, false);
    run(30);
    const std::string left = state();
    for (const Spot away : {Spot{hold.x, hold.y}, {130, 80}, {250, 80}, {250, 150}}) {
      input.device_mouse(away.x, away.y);
      run(8);
    }
    EXPECT_EQ(change(left), "") << "it still follows the hand";
  }
}

}  // namespace

#include <cmath>
#include <map>
#include <set>

#include "core/level/levelmanager.h"
#include "core/parents/surroundings.h"
#include "core/program/persistent.h"
#include "core/words/editing.h"
#include "core/words/rooms.h"
#include "editor/creator_jugar_editar.h"
#include "editor/editormanager.h"
#include "editor/panels/card_item.h"
#include "editor/panels/load_window.h"
#include "editor/panels/ventana_pelto.h"
#include "engine/sound/heard.h"
#include "frontend/menus/biblioteca.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/gb_level.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/pause.h"
#include "frontend/menus/settings_panel.h"
#include "frontend/menus/title.h"
#include "frontend/online/login_screen.h"
#include "frontend/online/name_windows.h"
#include "hero/deadpelto.h"
#include "hero/hero.h"
#include "levels/own_levels.h"
#include "tests/frontend/online/visit.h"
#include "ui/letter_board.h"
#include "ui/pointer.h"
#include "ui/scroller.h"
#include "ui/steering.h"

class Card_circle;
class Card_rocket;
class Dog;
class Tabs_condiciones;

// Somebody without a mouse goes through the whole game from its start: by the keys alone, then by a
// pad alone. He presses one of each kind of control that he finds and follows wherever that leads.
// So a new screen is tried as soon as another one leads to it.

namespace {

class WithoutMouse : public Visit, public ::testing::WithParamInterface<bool> {
 protected:
  using Screen = std::string;
  const bool by_pad = GetParam();

  void start() {
    world.reset();
    world.enter(rm_logo);
    run(300);
    if (by_pad) input.device_pad(0, true);
    push(Keys::kEnter);
    settle();
  }

  // --- His hand

  void report(int key, bool down) {
    const std::map<int, Pad::Button> kButtons = {
        {global.arriba, Pad::up},         {global.abajo, Pad::down},
        {global.izquierda, Pad::left},    {global.derecha, Pad::right},
        {global.saltar, Pad::right_face}, {Keys::kEnter, Pad::start}};
    by_pad ? input.device_pad_button(0, kButtons.at(key), down) : input.device_key(key, down);
  }
  void push(int key, int frames = 1) {
    report(key, true);
    run(frames);
    report(key, false);
    run(2);
  }

  // Until the next screen stands there.
  void settle() {
    run(24);
    for (int i = 0; i < 50 && is_busy(); ++i) run(10);
    run(20);
  }
  static bool is_busy() {
    const auto* title = first<Title_controller>();
    return world.covered || exists<Peltostart>() || exists<Toast>() ||
           first<Persistent>()->done < 0.99 ||
           (title != nullptr && title->ready != Title_controller::idle);
  }

  // --- What he sees

  static bool hero_has_keys() {
    return level() != nullptr && open_layer() == Layer::desk &&
           steering().over_level == Lent::nothing;
  }

  std::vector<Control*> controls() const {
    std::vector<Control*> found;
    const Box view = world.view();
    for (Instance* thing : world.around(view)) {
      auto* control = dynamic_cast<Control*>(thing);
      if (control == nullptr || !thing->visible || !control->takes_presses() ||
          !control->in_sight() || !in_reach(control->sheet.get()) ||
          (editing.cursor == ERASES && control->is<Card_item>()))  // they make way for the eraser
        continue;
      const auto [x, y] = control->heart();
      if (view.touches({x, y, x, y})) found.push_back(control);
    }
    return found;
  }

  Screen screen() const {
    std::set<std::string> kinds;
    for (const Control* control : controls())
      if (!control->is<Parent_layout>() && !control->is<Creator_jugar_editar>())
        kinds.insert(control->kind_name());  // the desk is one, whatever has slid out of the view
    Screen name = world.room().name;
    if (hero_has_keys() && !is_editing()) name += " played";
    for (const std::string& kind : kinds) name += ' ' + kind;
    return name;
  }

  // Leads the pointer there as one would: first by the direction in which it lies, and where that
  // has led on before, by another.
  bool lead_to(const Control& control) {
    std::map<std::pair<double, double>, std::size_t> turns;  // taken at each place
    while (!control.effect_hover && !(is_on(control) && !control.can_hover())) {
      const auto [x, y] = control.heart();
      const double dx = x - mouse.x, dy = y - mouse.y;
      std::array across = {global.izquierda, global.derecha}, down = {global.arriba, global.abajo};
      if (dx > 0) std::swap(across[0], across[1]);
      if (dy > 0) std::swap(down[0], down[1]);
      if (std::abs(dx) < std::abs(dy)) std::swap(across, down);
      const std::array order = {across[0], down[0], down[1], across[1]};
      const std::size_t turn = turns[{mouse.screen_x, mouse.screen_y}]++;
      if (turn == order.size()) return false;
      push(order[turn]);
    }
    return true;
  }
  static bool is_on(const Control& control) {
    return control.box().touches({mouse.x, mouse.y, mouse.x, mouse.y});
  }

  // --- What he does

  using Offers = std::map<std::string, Ref<Control>>;
  struct Known {
    std::set<std::pair<std::string, Screen>> ways;  // what has led where
    std::map<std::string, int> done;                // how often he did it
    std::map<std::string, int> news;  // what is to be pressed: how often it took no press
  };
  std::map<Screen, Known> known;

  // The first few of each kind, and the last.
  Offers one_of_each() const {
    constexpr int kFew = 4;
    Offers found;
    std::map<KindId, int> places;
    if (hero_has_keys()) return found;
    for (Control* control : controls()) {
      const int place = std::min(places[control->kind()]++, kFew);
      found[std::string(control->kind_name()) + ' ' + std::to_string(place)] = *control;
    }
    return found;
  }

  // The first deed on the shortest known way; "": there is none.
  template <class Goal>
  std::string way_from(const Screen& from, Goal is_goal, int worn_out = 1000) const {
    std::vector<std::pair<Screen, std::string>> reached = {{from, ""}};
    for (std::size_t i = 0; i < reached.size(); ++i) {
      const auto [here, first_deed] = reached[i];
      if (!known.contains(here)) continue;
      for (const auto& [deed, to] : known.at(here).ways) {
        if (known.at(here).done.at(deed) >= worn_out ||
            std::ranges::count(reached, to, &std::pair<Screen, std::string>::first) > 0)
          continue;
        reached.emplace_back(to, i == 0 ? deed : first_deed);
        if (is_goal(to)) return reached.back().second;
      }
    }
    return "";
  }
  static bool is_title(const Screen& screen) { return screen.starts_with("rm_title"); }

  // Something new, or the way to it; then what took no press before. "": nothing is left.
  std::string choose(const Screen& here, const Offers& offers) const {
    for (int refusals : {0, 1, 2}) {
      for (const auto& [name, refused] : known.at(here).news)
        if (refused == refusals && (name == kEnter || offers.contains(name))) return name;
      const std::string way = way_from(
          here,
          [&](const Screen& to) {
            return !known.contains(to) ||
                   std::ranges::any_of(known.at(to).news,
                                       [&](const auto& one) { return one.second == refusals; });
          },
          kWornOut);
      if (!way.empty()) return way;
    }
    return "";
  }
  static constexpr const char* kEnter = "Enter";
  static constexpr int kWornOut = 30;   // a way that led him there so often leads to nothing new
  static constexpr int kRefuses = 320;  // frames, at most, until a control takes presses again

  static void expect_apart(const std::vector<Control*>& all, const Screen& here) {
    constexpr double kEdge = 4;
    for (const Control* one : all)
      for (const Control* other : all)
        EXPECT_FALSE(one != other && one->sheet == other->sheet && !one->is<Card_circle>() &&
                     one->box().grown(-kEdge).touches(other->box().grown(-kEdge)))
            << one->kind_name() << " lies over " << other->kind_name() << " in " << here;
  }

  // Which frames of a control's picture were seen, where it has two.
  std::map<std::string, std::set<int>> faces;
  void look_at(Control& control) {
    Canvas canvas(1, 1);
    canvas.witness = [&](Sprite sprite, double frame, double, double, const Look&) {
      if (sprite == control.sprite && sprite.frames() == 2)
        faces[sprite.name()].insert(static_cast<int>(frame));
    };
    control.draw(canvas);
  }

  // They wait, ask first, are dragged or typed into, or change nothing.
  static bool is_quiet(const Control& control) {
    return is_of_any(
               control,
               families<Editor_screen, Play_screen, Button_home, Card_rocket, Creator_jugar_editar,
                        Dog, Zoomclose, Button_paloma, Tabs_condiciones>) ||
           dynamic_cast<const Text_field*>(&control) || dynamic_cast<const Turnable*>(&control) ||
           dynamic_cast<const Scroller*>(&control);
  }
  static int newest_sound() {
    int newest = 0;
    for (const Heard& one : heard_now()) newest = std::max(newest, one.copy);
    return newest;
  }
  // By more than the pointer's own sound, which comes to something else now, and another tune.
  static bool is_answered(int before, const std::vector<std::string_view>& names = {"_"}) {
    constexpr int kTune = 600;  // frames
    return std::ranges::any_of(heard_now(), [&](const Heard& one) {
      const std::string_view sound = one.sound.name();
      return one.copy > before && one.sound != snd<"snd_panel_right_move"> &&
             one.sound.frames() < kTune &&
             std::ranges::any_of(
                 names, [sound](std::string_view name) { return sound.find(name) != sound.npos; });
    });
  }

  void fill_in(const Text_field& field) {
    if (by_pad || !field.write) lead_to(field), push(global.saltar);
    if (by_pad) {
      lead_to(*first<Letter_card>());
      push(global.saltar);
      push(Keys::kEnter);
    } else {
      input.device_text("ana");
      run(1);
      push(Keys::kEscape);
    }
    run(2);
  }

  bool go_on() {
    if (world.in(rm_title) && !::online.logged_in()) log_in();
    if (hero_has_keys() && is_editing()) push(global.saltar);  // takes the pointer
    for (Control* control : controls())
      if (auto* field = dynamic_cast<Text_field*>(control); field && field->new_texto.empty())
        fill_in(*field);
    if (!by_pad && Text_field::in_focus() != nullptr) push(Keys::kEscape);
    const Screen here = screen();
    const Offers offers = one_of_each();
    for (const auto& [name, control] : offers) look_at(*control);
    if (!known.contains(here)) {
      known[here].news[kEnter] = 0;
      expect_apart(controls(), here);
      EXPECT_TRUE(offers.empty() || exists<Pointer>()) << "nothing points in " << here;
      for (const auto& [name, control] : offers) {
        EXPECT_TRUE(lead_to(*control)) << "to " << name << " in " << here;
        EXPECT_LE(count_marked(), 1) << "with " << name << " in " << here;
        if (control) look_at(*control);
        known[here].news[name] = 0;
      }
    }
    const std::string deed = choose(here, offers);
    if (deed.empty()) return false;
    bool taken = true, opens = false, closes = false;
    const Ref<Sheet> top = uppermost();
    const bool bare = !top;
    if (deed == kEnter) {
      const int before = newest_sound();
      push(Keys::kEnter);
      EXPECT_TRUE(!uppermost() || uppermost() == top || is_answered(before))
          << uppermost()->kind_name() << " opens in silence";
    } else if (const auto control = offers.find(deed); control != offers.end()) {
      lead_to(*control->second);
      taken = control->second->listens();
      const bool quiet = !taken || is_quiet(*control->second);
      const int before = newest_sound();
      push(global.saltar);
      if (control->second) look_at(*control->second);
      opens = is_answered(before, {"open", "abrir"});
      closes = is_answered(before, {"close", "cerrar"}) && !deed.starts_with("Expand_pane");
      EXPECT_TRUE(quiet || is_answered(before)) << deed << " is not heard in " << here;
    }
    if (taken)
      known[here].news.erase(deed);
    else
      ++known[here].news[deed], run(kRefuses);
    settle();
    EXPECT_FALSE(opens && (!uppermost() || uppermost() == top))
        << deed << " sounds as if it opened something";
    EXPECT_FALSE(closes && (bare || top)) << deed << " sounds as if it closed something";
    known[here].ways.emplace(deed, screen());
    ++known[here].done[deed];
    return true;
  }
};

TEST_P(WithoutMouse, EverythingCanBePressedAndTheTitleReachedAgain) {
  constexpr int kMostDeeds = 1500;
  start();
  int deeds = 0;
  while (deeds < kMostDeeds && go_on()) ++deeds;
  EXPECT_LT(deeds, kMostDeeds) << "still at " << screen();
  // Those whose second face shows for a moment, while they are dragged or in turn.
  const std::set<std::string> kBrief = {
      "spr_circle_mask_2", "spr_circle_mask_3", "spr_nm_find",         "spr_nm_page",
      "spr_title_oprime",  "spr_water_move",    "spr_water_move_limit"};
  for (const auto& [picture, frames] : faces)
    EXPECT_TRUE(frames.size() > 1 || kBrief.contains(picture))
        << picture << ": a button wakes under the pointer, or tells what is chosen";
  EXPECT_GT(known.size(), 35u) << "he saw too little of the game";
  for (const auto& [screen, deeds] : known)
    EXPECT_TRUE(is_title(screen) || !way_from(screen, is_title).empty())
        << "no way back from " << screen;
}

TEST_P(WithoutMouse, TheMenuObeysWhileTheHeroBehindItDies) {
  if (by_pad) input.device_pad(0, true);
  enter(rm_title);
  push(Keys::kEnter);
  settle();
  hero().take_hit();
  run(2);
  ASSERT_TRUE(exists<Deadpelto>());
  EXPECT_TRUE(lead_to(*first<Settings_button>()));
}

TEST_P(WithoutMouse, WhatOpensBeginsWithItsFirstChoiceAndLeadsBackToWhereOneWas) {
  if (by_pad) input.device_pad(0, true);
  give_own_levels();
  enter(rm_biblioteca);
  const Gb_button& card = *static_cast<Gb_button*>(world.all(kind<Gb_button>).at(4));
  input.device_mouse(card.heart().x, card.heart().y);
  push(global.saltar), run(20);
  ASSERT_TRUE(exists<Gb_level>());
  EXPECT_TRUE(first<Bt_gb_play>()->effect_hover);
  lead_to(*first<Bt_gb_close>());
  push(global.saltar), run(20);
  EXPECT_TRUE(card.effect_hover);
}

TEST_P(WithoutMouse, ADirectionLeadsStraightOnWhateverLiesNearerAside) {
  if (by_pad) input.device_pad(0, true);
  auto& settings = make<Settings_panel>(0, 0);
  lead_to(*first<Btn_settings_hd>());
  push(global.abajo);
  EXPECT_TRUE(first<Button_settings_estrella>()->effect_hover) << "the language is grey";
  push(global.abajo);
  EXPECT_TRUE(first<Button_creditos>()->effect_hover);
  push(global.izquierda);
  EXPECT_TRUE(first<Selecting_fps>()->effect_hover);
  remove(settings);
}

TEST_P(WithoutMouse, ADirectionThatIsHeldLeadsOnAndOn) {
  constexpr int kTap = 8, kHeld = 40;  // frames
  if (by_pad) input.device_pad(0, true);
  give_own_levels();
  enter(rm_biblioteca);
  lead_to(*first<Gb_button>());
  std::set<const Control*> passed;
  report(global.derecha, true);
  for (int i = 1; i <= kHeld; ++i) {
    run(1);
    for (const Control* control : controls())
      if (control->effect_hover) passed.insert(control);
    EXPECT_TRUE(i != kTap || passed.size() == 2) << "a tap leads one further";
  }
  report(global.derecha, false);
  EXPECT_GE(passed.size(), 3U);
}

TEST_F(Visit, ThePointerStandsOnTheFieldThatTakesWhatIsTyped) {
  enter(rm_intro);
  first<Persistent>()->ready = true;
  first<Persistent>()->alarm[Persistent::NEXT_PICTURE] = 1;
  run(2);
  input.device_mouse(first<Btn_iniciar>()->heart().x, first<Btn_iniciar>()->heart().y);
  tap(global.saltar);
  run(20);
  EXPECT_TRUE(first<Lun>()->write && first<Lun>()->effect_hover);
  input.device_text("Ana");
  run(1);
  tap(Keys::kEnter);
  run(2);
  EXPECT_TRUE(first<Lp>()->write && first<Lp>()->effect_hover);
  tap(Keys::kEscape);
  EXPECT_FALSE(exists<Lp>()) << "there is nothing else in that window";
}

TEST_F(Visit, TheMouseMayComeByWhereAKeyWasPressed) {
  auto stays_at = [this](double x, double y) {
    for (double away : {9, 0}) {
      input.device_mouse(x + away, y);
      run(2);
    }
    return mouse.screen_x == x && mouse.screen_y == y;
  };
  enter(rm_mundo_niveles);
  tap(global.abajo);
  tap(global.abajo);
  run(2);
  ASSERT_TRUE(first<Button_back>()->effect_hover);
  EXPECT_TRUE(stays_at(mouse.screen_x, mouse.screen_y));

  choose(*own_levels()[0]);
  global.peltostart = true;
  enter(rm_biblioteca_play);
  input.device_mouse(20, 100);
  run(2);
  tap(Keys::kEnter);
  run(20);
  ASSERT_TRUE(first<Pausa_button>()->effect_hover);
  EXPECT_TRUE(stays_at(20, 100));
}

TEST_P(WithoutMouse, ALevelIsBuiltAndTried) {
  if (by_pad) input.device_pad(0, true);
  enter(rm_editor);
  push(global.saltar);  // takes the pointer, where the hero will start
  push(global.saltar, 40);
  ASSERT_TRUE(exists<Ventana_pelto>()) << "held still, it opens his window";
  lead_to(*first<Window_pelto_button>());
  push(global.saltar, 20);
  const int placed = world.count(kind<Parent_resource>);
  lead_to(*first<Card_item>());
  push(global.saltar);
  push(global.derecha);
  for (int i = 0; i < 4; ++i) push(global.abajo);
  push(global.saltar);
  EXPECT_EQ(world.count(kind<Parent_resource>), placed + 1);
  push(Keys::kEnter, 40);
  EXPECT_TRUE(exists<Pelto>());
  push(Keys::kEnter, 40);
  EXPECT_TRUE(is_editing());

  leave_desk([] { ADD_FAILURE() << "one press too many loses what was built"; });
  run(40);
  push(global.saltar, 20);
  EXPECT_FALSE(exists<Alert_load>());
}

INSTANTIATE_TEST_SUITE_P(By, WithoutMouse, ::testing::Bool(),
                         [](const auto& info) { return info.param ? "Pad" : "Keys"; });

}  // namespace

#include "frontend/online/browser.h"

#include "core/words/rooms.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "frontend/menus/endings.h"
#include "frontend/menus/pause.h"
#include "frontend/online/browser_tools.h"
#include "frontend/online/code_search.h"
#include "frontend/online/hearts.h"
#include "frontend/online/hub.h"
#include "frontend/online/level_actions.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/search_form.h"
#include "tests/frontend/online/visit.h"

namespace {

class Browser : public Visit {
 protected:
  Browser() { log_in(); }
  void visit() {
    enter(rm_niveles_mundiales);
    run(45);
  }
  void choose(Nivelesmundiales::Query tab) {
    press<Nm_tabs>(tab);
    run(12);
  }
  std::string last_request() const {
    return requests.back().body.substr(requests.back().body.find("page="));
  }
  const OnlineLevel& card(std::size_t which) {
    return as<Nm_card>(world.all(kind<Nm_card>).at(which))->level;
  }
  void open_card(std::size_t which = 0) {
    press<Nm_card>(which);
    run(20);
    ASSERT_TRUE(exists<Nm_card_expand>());
  }
};

TEST_F(Browser, TheHubLeadsToTheNewestLevels) {
  enter(rm_mundo_niveles);
  press<Nm_button_big>(1);
  run(2);
  EXPECT_TRUE(world.in(rm_mundo_niveles));
  press<Nm_button_big>(0);
  run(110);
  ASSERT_TRUE(world.in(rm_niveles_mundiales));
  EXPECT_EQ(last_request(), "page=1");
  EXPECT_EQ(count<Nm_card>(), 8);
  press<Button_back>();
  run(2);
  EXPECT_TRUE(world.in(rm_mundo_niveles));
}

TEST_F(Browser, EachTabAsksForItsLevelsAndEachPageForItsOwn) {
  visit();
  const struct {
    Nivelesmundiales::Query tab;
    const char* fields;
  } kTabs[] = {{Nivelesmundiales::PROMISING, "page=1&featured=promising"},
               {Nivelesmundiales::POPULAR, "page=1&featured=notpromising&sort=popular&last=7d"},
               {Nivelesmundiales::LIKED, "page=1&liked=1001"},
               {Nivelesmundiales::NEWEST, "page=1"}};
  for (const auto& [tab, fields] : kTabs) {
    choose(tab);
    EXPECT_EQ(last_request(), fields);
  }
  press<Pages_button>(0);  // there is none before
  run(12);
  EXPECT_EQ(browser()->page, 1);
  press<Pages_button>(1);
  run(12);
  EXPECT_EQ(last_request(), "page=2");
  press<Pages_button>(0);
  run(12);
  EXPECT_EQ(last_request(), "page=1");
  const std::size_t sent = requests.size();
  press<Nm_tabs>(Nivelesmundiales::NEWEST);  // the one that is shown
  run(12);
  EXPECT_EQ(requests.size(), sent);
}

TEST_F(Browser, AListScrollsBelowItsTabs) {
  visit();
  input.device_mouse(100, 120);
  for (int i = 0; i < 30; ++i) {
    input.device_wheel(-1);
    run(1);
  }
  const std::vector<Instance*> cards = world.all(kind<Nm_card>);
  EXPECT_EQ(cards.back()->y, 110);
  EXPECT_LT(cards.front()->y, 0);
  click(100, 40);  // a card lies below the tabs there
  run(12);
  EXPECT_FALSE(exists<Nm_card_expand>());
}

TEST_F(Browser, KeysLeadThroughTheWholeList) {
  visit();
  input.device_mouse(192, 80);
  run(2);
  for (int i = 0; i < 20; ++i) {
    tap(global.abajo);
    run(2);
  }
  EXPECT_TRUE(static_cast<Nm_card*>(world.all(kind<Nm_card>).back())->effect_hover);
  for (int i = 0; i < 20 && !first<Nm_card>()->effect_hover; ++i) {
    tap(global.arriba);
    run(2);
  }
  EXPECT_TRUE(first<Nm_card>()->effect_hover);
  EXPECT_EQ(global.scroll_perc, 0);
}

TEST_F(Browser, TellsWhatFailedAndTriesAgain) {
  const struct {
    const char* what;
    bool gone, silent;
    LevelServer::Mood mood;
    int frames;
    bool fails;
  } kCases[] = {{"gone", true, false, LevelServer::SOUND, 20, true},
                {"broken", false, false, LevelServer::BROKEN, 20, true},
                {"refusing", false, false, LevelServer::REFUSING, 20, true},
                {"silent", false, true, LevelServer::SOUND, 610, true},
                {"flooding", false, false, LevelServer::FLOODING, 610, true},
                {"endless", false, false, LevelServer::ENDLESS, 610, true},
                {"lying", false, false, LevelServer::LYING, 20, false}};
  for (const auto& now : kCases) {
    gone = now.gone;
    silent = now.silent;
    server.mood = now.mood;
    ::online.map_consult.clear();
    visit();
    run(now.frames);
    EXPECT_EQ(exists<Nm_button_retry>(), now.fails) << now.what;
    EXPECT_EQ(count<Nm_card>(), now.fails ? 0 : 8) << now.what;
  }
  server.mood = LevelServer::REFUSING;
  ::online.map_consult.clear();
  visit();
  server.mood = LevelServer::SOUND;
  press<Nm_button_retry>();
  run(12);
  EXPECT_EQ(count<Nm_card>(), 0) << "it waits three seconds";
  run(180);
  press<Nm_button_retry>();
  run(12);
  EXPECT_EQ(count<Nm_card>(), 8);
}

TEST_F(Browser, SearchesWithWhatTheFormSays) {
  visit();
  choose(Nivelesmundiales::FORM);
  const std::size_t sent = requests.size();
  press<Nm_input_text>(0);
  input.device_text("hielo & #1");
  run(1);
  press<Nm_input_text>(1);
  input.device_text("Ana");
  run(1);
  auto turn = [this](KindId filter, bool next, int times) {
    for (int i = 0; i < times; ++i) {
      const Box arrow = world.all(filter).at(next)->box();
      click(arrow.xcentre(), arrow.ycentre());
    }
  };
  turn(kind<Nm_course_theme>, true, 13);  // once more than there are
  turn(kind<Nm_tiempo>, true, 8);
  turn(kind<Nm_reaccion>, true, 2);
  turn(kind<Nm_orden>, true, 1);
  turn(kind<Nm_style_game>, true, 2);
  turn(kind<Nm_style_game>, false, 3);
  press<Nm_search_btn>();
  run(12);
  EXPECT_EQ(requests.size(), sent + 1);
  EXPECT_EQ(
      last_request(),
      "page=1&title=hielo%20%26%201&author=Ana&entorno=11&last=30d&disliked=1001&sort=antiguos");
  EXPECT_EQ(::online.tabvalue, Nivelesmundiales::LIKED);

  choose(Nivelesmundiales::FORM);
  press<Nm_search_btn>();
  run(12);
  EXPECT_EQ(last_request(), "page=1") << "a new form is empty";
}

TEST_F(Browser, NoTwoChoicesOfAFilterFindTheSame) {
  constexpr std::size_t kAllChoices = 5 + 13 + 5 + 9 + 3 + 3 + 2;
  const KindId kFilters[] = {kind<Nm_style_game>, kind<Nm_course_theme>, kind<Nm_dificultad>,
                             kind<Nm_tiempo>,     kind<Nm_historial>,    kind<Nm_reaccion>,
                             kind<Nm_orden>};
  std::set<std::string> asked;
  visit();
  for (KindId filter : kFilters)
    for (std::size_t before = 0, choice = 0; asked.size() > before || choice < 2; ++choice) {
      before = asked.size();
      choose(Nivelesmundiales::FORM);
      for (std::size_t i = 0; i < choice; ++i)
        static_cast<Control*>(world.all(filter).at(1))->mouse_press(), run(1);
      press<Nm_search_btn>();
      run(12);
      asked.insert(last_request());
    }
  EXPECT_EQ(asked.size(), kAllChoices - std::size(kFilters) + 1)
      << "without a choice all are alike";
}

TEST_F(Browser, FindsALevelByItsCode) {
  visit();
  choose(Nivelesmundiales::FORM);
  press<Nm_search_id_btn>();
  run(12);
  const std::string code = server.levels[40].id;
  input.device_text("ab-1 2");
  run(1);
  EXPECT_EQ(first<Id_input>()->field().new_texto, "AB12");
  const std::size_t sent = requests.size();
  press<Id_button>();
  run(12);
  EXPECT_EQ(requests.size(), sent) << "it is not whole";

  press<Nm_input_text>(2);
  clipboard = "0000-0000-0000-0000";
  tap(Keys::kSpace);
  run(1);
  press<Id_button>();
  run(14);
  EXPECT_EQ(first<Id_input>()->mensaje, "El nivel no existe Código: 404");
  silent = true;
  run(20);
  press<Id_button>();
  run(610);
  EXPECT_EQ(first<Id_input>()->mensaje, "Tiempo de conexion agotado Código: 002");
  silent = false;
  clipboard = code;
  tap(Keys::kSpace);
  run(1);
  press<Id_button>();
  run(14);
  ASSERT_TRUE(exists<Nm_card_expand>());
  EXPECT_EQ(first<Nm_card_expand>()->level._id, code);
  EXPECT_FALSE(first<Nm_search_btn>()->visible) << "the form would look out behind it";
  EXPECT_FALSE(exists<Id_input>());
  run(15);
  press<Nm_card_close>();
  run(12);
  ASSERT_TRUE(exists<Nm_search_btn>());
  EXPECT_TRUE(first<Nm_search_btn>()->visible);
}

// --- What one does with a level --------------------------------------------------------------

TEST_F(Browser, PlaysALevelAndComesBackToItsPlaceOnTheSamePage) {
  server = LevelServer(texts_of_own_levels());
  visit();
  choose(Nivelesmundiales::POPULAR);
  press<Pages_button>(1);
  run(12);
  constexpr std::size_t kPlace = 5;
  first<Scrollbar>()->scroll_to(kPlace * Scrollbar::kRow);
  run(2);
  const OnlineLevel level = card(kPlace);
  open_card(kPlace);
  clipboard.clear();
  click(280, 170);
  EXPECT_EQ(clipboard, level._id);
  press<Nm_play>();
  run(320);
  ASSERT_TRUE(world.in(rm_biblioteca_play));
  EXPECT_EQ(::online.level_name, level.name);
  for (int i = 0; i < 3; ++i) {
    make<Menu_pausa>(0, 0);
    first<Menu_pausa>()->restart_level();
    run(70);
  }
  EXPECT_EQ(sent(level._id + "/stats/intentos"), 4);

  server.find(level._id)->author = ::online.author = "Beto";
  make<Menu_pausa>(0, 0);
  run(20);
  press<Nm_like_heart>(1);
  run(2);
  first<Menu_pausa>()->quit_level();

  const std::size_t so_far = requests.size();
  run(110);
  EXPECT_EQ(requests.size(), so_far);
  EXPECT_EQ(card(kPlace)._id, level._id);
  EXPECT_EQ(card(kPlace).liked, 0) << "since the list came";
  EXPECT_TRUE(as<Nm_card>(world.all(kind<Nm_card>).at(kPlace))->in_sight());
  EXPECT_EQ(browser()->page, 2);
  EXPECT_EQ(browser()->type_consulta, Nivelesmundiales::POPULAR);
}

TEST_F(Browser, ALevelThatDoesNotComeHoldsItsCardOpenAWhile) {
  visit();
  server.levels[0].text = "{\"Message\":\"no\"}";
  open_card();
  press<Nm_play>();
  run(3);
  press<Nm_card_close>();
  run(3);
  EXPECT_TRUE(exists<Nm_card_expand>());
  run(300);
  silent = true;
  press<Nm_play>();
  run(290);
  EXPECT_EQ(first<Nm_play>()->text, "Jugar");
  run(20);
  EXPECT_EQ(first<Nm_play>()->text, "5s");
  run(300);
  press<Nm_card_close>();
  EXPECT_FALSE(exists<Nm_card_expand>());
}

TEST_F(Browser, DownloadsWhatIsALevelAndLosesNoOther) {
  auto download = [this](const std::string& name, const std::string& text) {
    server.levels[0].name = name;
    server.levels[0].text = text;
    ::online.map_consult.clear();
    visit();
    open_card();
    press<Nm_download>();
    run(3);
    return message();
  };
  auto level_by = [](const char* user) {
    return sign_level(std::string(R"({"MAIN":{"AJUSTES":[{"user":")") + user + R"("}]}})");
  };
  const std::string one = level_by("Code"), other = level_by("Ana"), third = level_by("Beto");
  const std::string done = "Nivel descargado", failed = "No se pudo descargar el nivel";
  EXPECT_EQ(download("a/../..\\Torre\n#", one), done);
  EXPECT_EQ(read_file(folder / "Torre.trv"), one);
  EXPECT_EQ(download("Torre", other), done);
  EXPECT_EQ(download("Torre", third), done);
  EXPECT_EQ(download("Torre", other), done) << "again the same";
  ASSERT_TRUE(SaveStringToFile(folder / "Torre 4.trv", third));
  EXPECT_EQ(download("Torre 4", third), done) << "what he saved himself";
  EXPECT_EQ(read_file(folder / "Torre.trv"), one);
  EXPECT_EQ(read_file(folder / "Torre 2.trv"), other);
  EXPECT_EQ(read_file(folder / "Torre 3.trv"), third);
  EXPECT_EQ(list_files(folder, kLevelEnding).size(), 4u);
  EXPECT_EQ(download("..", one), done);
  EXPECT_TRUE(read_file(folder / "Sin nombre.trv").has_value());
  EXPECT_EQ(download(std::string(300, 'm'), one), done);

  for (const char* page : {"", "Error 404", "<html>Entre con su habitación</html>"})
    EXPECT_EQ(download("Torre", page), failed) << page;
  EXPECT_EQ(download("Torre", sign_level("{}")), failed) << "signed, but no level";
  EXPECT_EQ(read_file(folder / "Torre.trv"), one);
}

TEST_F(Browser, ADownloadArrivesWhereverHeIs) {
  server.levels[0].name = "Torre";
  server.levels[0].text = sign_level(R"({"MAIN":{"AJUSTES":[{"user":"Ana"}]}})");
  visit();
  open_card();
  silent = true;
  press<Nm_download>();
  press<Nm_card_close>();
  run(20);
  press<Button_back>();
  run(45);
  ASSERT_TRUE(world.in(rm_mundo_niveles));
  answer(requests.back(), 200, server.levels[0].text);
  run(2);
  EXPECT_EQ(message(), "Nivel descargado");
  EXPECT_EQ(read_file(folder / "Torre.trv"), server.levels[0].text);
  EXPECT_FALSE(exists<Download>());
}

TEST_F(Browser, AQuickHandOnlyOpensACard) {
  log_in(2);  // who may delete and promote all
  for (std::size_t card : {0, 1})
    for (double across : {0.1, 0.2, 0.25, 0.3, 0.5, 0.75, 0.95})
      for (double down : {0.1, 0.5, 0.9}) {
        visit();
        const Box area = world.all(kind<Nm_card>).at(card)->box();
        const std::size_t before = requests.size();
        for (int i = 0; i < 3; ++i) {
          click(area.left + across * area.width(), area.top + down * area.height());
          run(6);
        }
        ASSERT_TRUE(exists<Nm_card_expand>());
        EXPECT_EQ(requests.size(), before);
        EXPECT_EQ(first<Nm_delete>()->frame, 0);
      }
}

TEST_F(Browser, OnlyWhoMayDeletesAndPromotes) {
  server.levels[0].author = "Beto";
  server.levels[0].promising = false;
  server.levels[1].author = "Ana";
  const std::string others = server.levels[0].id, own = server.levels[1].id;
  visit();
  open_card(0);
  EXPECT_FALSE(exists<Nm_delete>() || exists<Nm_star>());
  ::online.my3 = 1;  // a client that lies
  remove_all<Nm_card_expand>();
  run(12);
  open_card(0);
  press<Nm_star>();
  run(2);
  EXPECT_EQ(message(), "No tienes permiso");
  press<Nm_delete>();
  run(30);
  press<Nm_delete>();
  run(2);
  EXPECT_EQ(message(), "El nivel no es tuyo");
  EXPECT_NE(server.find(others), nullptr);

  log_in();
  remove_all<Nm_card_expand>();
  run(12);
  open_card(1);
  press<Nm_delete>();
  run(125);
  press<Nm_delete>();
  run(30);
  EXPECT_NE(server.find(own), nullptr) << "too long between the two";
  press<Nm_delete>();
  run(110);
  EXPECT_EQ(server.find(own), nullptr);
  EXPECT_EQ(count<Nm_card>(), 8);

  log_in(2);
  open_card(0);
  press<Nm_star>();
  run(2);
  EXPECT_TRUE(server.find(others)->promising);
  EXPECT_EQ(message(), "Se agrego a prometedores");
}

}  // namespace

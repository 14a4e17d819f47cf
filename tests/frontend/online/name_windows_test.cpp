/*
 * Tries the windows in which a player logs in or changes his guest name, by pressing, typing and
 * letting frames pass. The fixture opens a window in a room, fills in both fields and sends them;
 * the tests then look at the requests, the texts shown, the room and the kept settings. The server
 * is the one in memory, and flags make it silent, gone or wrong. A step that waits for an answer
 * needs enough frames after it, since nothing moves on between calls of run().
 */
#include "frontend/online/name_windows.h"

#include <functional>

#include "core/program/persistent.h"
#include "core/words/rooms.h"
#include "engine/outside/files.h"
#include "engine/outside/input.h"
#include "frontend/menus/home_menu.h"
#include "frontend/menus/publish.h"
#include "frontend/online/login_screen.h"
#include "levelfiles/writer.h"
#include "tests/frontend/online/visit.h"

namespace {

class LogIn : public Visit {
 protected:
  void open(const Room& room) {
    enter(room);
    make<Iname_control2>(0, 0);
    run(6);
  }
  void type(const std::string& text) {
    input.device_text(text);
    run(1);
  }
  // The name field may already hold the guest's name, so it is emptied before typing. The password
  // field is only pressed: what is typed goes to the field pressed last.
  void fill_in(const std::string& name, const std::string& password) {
    press<Lun>();
    first<Lun>()->fill("");
    type(name);
    press<Lp>();
    type(password);
  }
  void send() {
    press<Bl>();
    run(12);
  }
};

TEST_F(LogIn, TellsTheServerWhoPlaysAndKeepsNoPassword) {
  ::online.my1 = "Invitada";
  open(rm_intro);
  EXPECT_EQ(first<Lun>()->new_texto, "Invitada");
  fill_in("Ana", "ana");
  EXPECT_EQ(first<Lun>()->new_texto, "Ana") << "each field has its own text";
  send();
  EXPECT_EQ(requests.at(0).body, "token=123456789&alias=Ana&password=ana");
  EXPECT_TRUE(::online.logged_in());
  run(70);
  EXPECT_TRUE(world.in(rm_title));
  EXPECT_EQ(input.keys.typed, "");

  ::online.my5.clear();
  open(rm_title);
  fill_in("Ana", "ana");
  send();
  EXPECT_TRUE(world.in(rm_title));
  EXPECT_FALSE(exists<Iname_control2>());
  EXPECT_EQ(message(), "Sesion iniciada");
  // The settings may keep the name, but neither the code and id from the server nor the token.
  const std::string kept = read_file(folder / "Settings.dat").value();
  EXPECT_NE(kept.find("Ana"), std::string::npos);
  for (const char* secret : {"a-code", "1001", "123456789"})
    EXPECT_EQ(kept.find(secret), std::string::npos) << secret;
}

TEST_F(LogIn, AGuestTakesAnotherNameWhereHeIs) {
  ::online.my1 = "Aan";
  open(rm_biblioteca);
  // open() has made the log-in window; this test needs the one for the name alone.
  remove_all<Iname_control2>();
  make<Iname_control>(0, 0);
  run(6);
  EXPECT_EQ(first<Iname>()->new_texto, "Aan");
  first<Iname>()->fill("Ana");
  press<Bl2>();
  run(3);
  EXPECT_EQ(::online.my1, "Ana");
  EXPECT_FALSE(exists<Iname_control>());
  EXPECT_TRUE(world.in(rm_biblioteca)) << "the editor would lose his work";
}

TEST_F(LogIn, IsOfferedToAGuestWhereHeNeedsItAndHeMayChangeHisName) {
  ::online.my1 = "Invitada";
  enter(rm_biblioteca);
  run(40);
  make<Edit_menu>(0, 0);
  run(1);
  press<Button_home>(Button_home::ONLINE);
  run(20);
  EXPECT_TRUE(exists<Iname_control2>());
  EXPECT_TRUE(world.in(rm_biblioteca));

  // Entering the room again starts without the log-in window the first half has opened.
  enter(rm_biblioteca);
  run(40);
  make<Edit_menu>(0, 0);
  run(1);
  press<Settings_button>(1);
  EXPECT_TRUE(exists<Iname_control>());
}

TEST_F(LogIn, ARefusalHasToBeSleptOn) {
  open(rm_title);
  fill_in("Ana", "mal");
  send();
  EXPECT_EQ(first<Bl>()->mensaje, "Usuario o contraseña incorrectos");
  EXPECT_EQ(first<Lp>()->new_texto, "");
  // Both presses fall into the wait after a refusal, so they must neither send anything nor wipe
  // the message.
  for (int key : {Keys::kEnter, Keys::kEnter}) tap(key), run(3);  // once too often
  EXPECT_EQ(first<Bl>()->mensaje, "Usuario o contraseña incorrectos");
  // Typed without pressing the field again: after a refusal the password field is empty and still
  // takes the keys.
  type("ana");
  send();
  EXPECT_EQ(requests.size(), 1u) << "within five seconds nothing is sent";
  // With the frames already spent since the refusal this passes the five seconds, and the same
  // button sends again.
  run(290);
  send();
  EXPECT_TRUE(::online.logged_in());
}

TEST_F(LogIn, WithoutAServerAsksForNothing) {
  ::online.api_url.clear();
  ::online.my1 = "Ana";
  // Three ways that need a server: the log-in button of the intro, the online button of the home
  // menu, and publishing a level, which has to be written first.
  const std::function<void()> kWays[] = {
      [this] {
        enter(rm_intro);
        make<Login_control>(0, 0);
        run(2);
        press<Btn_iniciar>();
      },
      [this] {
        enter(rm_title);
        make<Button_home>(0, 0).show(Button_home::ONLINE);
        run(2);
        press<Button_home>();
      },
      [this] {
        enter(rm_editor);
        make_kind<Quelo_res>(208, 320);
        run(6);
        global.levelbiblioteca = "mi nivel.trv";
        ASSERT_TRUE(write_level_file(global.levelbiblioteca, 3, -1));
        enter(rm_biblioteca);
        make<Gb_level>(0, 0);
        run(2);
        press<Bt_pub>();
      }};
  for (const auto& go : kWays) {
    // Without this the message of the way before could pass for the one expected now.
    remove_all<Toast>();
    go();
    run(2);
    EXPECT_EQ(message(), "No hay ningún servidor configurado");
    EXPECT_FALSE(exists<Iname_control2>());
  }
}

TEST_F(LogIn, SaysWhatWentWrong) {
  const struct {
    const char* what;
    bool network, gone, silent;
    LevelServer::Mood mood;
    const char *message, *code;
  } kCases[] = {
      {"offline", false, false, false, LevelServer::SOUND, "No hay conexion a internet", "002"},
      {"gone", true, true, false, LevelServer::SOUND, "Error al iniciar sesión", "002"},
      {"broken", true, false, false, LevelServer::BROKEN, "Error al iniciar sesión", "002"},
      {"silent", true, false, true, LevelServer::SOUND, "Error al recuperar los datos", "009"},
      {"endless", true, false, false, LevelServer::ENDLESS, "Error al recuperar los datos", "009"}};
  for (const auto& now : kCases) {
    Stage::online = now.network;
    gone = now.gone;
    silent = now.silent;
    server.mood = now.mood;
    open(rm_title);
    fill_in("Ana", "ana");
    send();
    // Long enough for the silent case to give up waiting; the others have failed by then.
    run(300);
    EXPECT_EQ(first<Bl>()->mensaje, now.message) << now.what;
    EXPECT_EQ(first<Bl>()->codigo, now.code) << now.what;
    EXPECT_FALSE(::online.logged_in());
    press<Iname_close>();
    EXPECT_FALSE(exists<Lp>());
  }
  // An answer that comes too late still counts.
  open(rm_title);
  // The last case has left the network on and the server there, so only silence and mood have to
  // be set.
  silent = true;
  server.mood = LevelServer::SOUND;
  fill_in("Ana", "ana");
  send();
  run(310);
  press<Bl>();
  answer(requests.back(), 200, R"({"message":"no"})");  // to the attempt before
  run(12);
  // A refusal empties the password field, as ARefusalHasToBeSleptOn shows. The password has to be
  // in the newest request all the same.
  EXPECT_TRUE(requests.back().body.ends_with("password=ana"));
  run(310);
  // The true answer of the server to this very request, handed over only after the wait has run
  // out.
  answer(requests.back(), 200, server.answer(requests.back().what, &requests.back().body).text);
  run(2);
  EXPECT_TRUE(::online.logged_in());
}

}  // namespace

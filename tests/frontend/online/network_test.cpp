/*
 * Plays from the log-in to a running level while the requests pass through a real web server,
 * which gives each one to LevelServer::respond().
 */
#include <chrono>
#include <thread>

#include "core/words/rooms.h"
#include "engine/outside/net.h"
#include "frontend/online/browser.h"
#include "frontend/online/level_actions.h"
#include "frontend/online/level_cards.h"
#include "frontend/online/name_windows.h"
#include "tests/frontend/online/visit.h"
#include "tests/web_server.h"

namespace {

// The same, but through a real socket and in real time.
class OverTheNetwork : public Visit {
 protected:
  OverTheNetwork() {
    // Built anew with the address of the socket, since the records name their files by base.
    server = LevelServer(texts_of_own_levels(), web_.url("/"));
    ::online.api_url = server.base;
    outside.http = start_web_request;
  }
  bool wait_for(const std::function<bool()>& come) {
    // Frames and sleep take turns, for the game has to run to take in an answer that needs real
    // time. Gives up after 10,000 rounds.
    for (int i = 0; i < 10'000 && !come(); ++i) {
      run(1);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    return come();
  }

 private:
  WebServer web_{[this](const std::string& request) { return server.respond(request); }};
};

TEST_F(OverTheNetwork, FromTheLogInToALevel) {
  enter(rm_title);
  make<Iname_control2>(0, 0);
  run(6);
  first<Lun>()->fill("Ana");
  first<Lp>()->fill("ana");
  press<Bl>();
  ASSERT_TRUE(wait_for([] { return ::online.logged_in(); }));
  enter(rm_niveles_mundiales);
  ASSERT_TRUE(wait_for([] { return exists<Nm_card>(); }));
  run(2);
  press<Nm_card>();
  run(20);
  press<Nm_play>();
  EXPECT_TRUE(wait_for([] { return world.in(rm_biblioteca_play); }));
}

}  // namespace

#include <condition_variable>
#include <iostream>
#include <mutex>
#include <string_view>

#include "core/program/settings.h"
#include "core/words/online.h"
#include "tests/frontend/online/level_server.h"
#include "tests/stage.h"
#include "tests/web_server.h"

// A level-sharing server for this machine alone, to try the online screens. With a word behind it
// it does something wrong.
namespace {

constexpr std::uint16_t kPort = 8090;

constexpr struct {
  std::string_view word;
  LevelServer::Mood mood = LevelServer::SOUND;
  std::chrono::milliseconds pause{};  // after each byte
} kMoods[] = {{"broken", LevelServer::BROKEN},
              {"lying", LevelServer::LYING},
              {"flooding", LevelServer::FLOODING},
              {"endless", LevelServer::ENDLESS},
              {"refusing", LevelServer::REFUSING},
              {"slow", LevelServer::SOUND, std::chrono::milliseconds(20)},
              {"silent", LevelServer::SOUND, std::chrono::hours(1)}};

}  // namespace

int main(int words, char** given) {
  shipped_server_file = program_folder() / "Server.dat";
  Stage stage;
  const std::string base = "http://127.0.0.1:" + std::to_string(kPort) + '/';
  LevelServer levels(texts_of_own_levels(), base);
  std::chrono::milliseconds pause{};
  for (const auto& mood : kMoods)
    if (words > 1 && mood.word == given[1]) {
      levels.mood = mood.mood;
      pause = mood.pause;
    }

  std::mutex one_at_a_time;
  const WebServer server(
      [&](const std::string& request) {
        std::lock_guard lock(one_at_a_time);
        std::cout << request.substr(0, request.find(" HTTP")) << std::endl;
        return levels.respond(request);
      },
      pause, kPort);
  std::cout << "Put these lines into the game's Server.dat:\n\napi_url=" << base
            << "\ntoken=" << levels.token << "\ntest_host=127.0.0.1\n\nPlayers:";
  for (const LevelServer::Account& one : levels.accounts)
    std::cout << "  " << one.alias << " (password " << one.password << ')';
  std::cout << "\nEnter ends it.\n" << std::endl;
  std::cin.get();
  std::filesystem::remove_all(stage.folder);
  std::quick_exit(0);  // whoever still waits for an answer gets none
}

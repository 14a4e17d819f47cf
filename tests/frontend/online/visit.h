#pragma once
#include <gtest/gtest.h>

#include <string>
#include <vector>

#include "core/words/online.h"
#include "editor/toast.h"
#include "tests/frontend/menu_stage.h"
#include "tests/frontend/online/level_server.h"

// A player online: the server answers with the next frame, unless it is told to be silent.
class Visit : public ::testing::Test, public MenuStage {
 protected:
  Visit() {
    Stage::online = true;
    ::online.api_url = "http://server.test/";
    ::online.token = server.token;
    ::online.test_host = "server.test";
    outside.http = [this](int number, const std::string& url, const std::string* body) {
      requests.push_back({number, url, body != nullptr ? *body : ""});
      if (silent) return;
      LevelServer::Answer answer = server.answer(url, body);
      deliver(number, !gone, answer.status, gone ? "" : std::move(answer.text));
    };
  }

  LevelServer server;
  bool silent = false, gone = false;

  void log_in(std::size_t which = 0) {
    const LevelServer::Account& who = server.accounts.at(which);
    ::online.my1 = who.alias;
    ::online.my2 = who.id;
    ::online.my5 = who.code;
    ::online.my3 = who.admin;
    ::online.my4 = ::online.my6 = 0;
    ::online.my7 = who.moderator;
  }
  // How many requests went to an address that ends so.
  long sent(const std::string& ending) const {
    return std::ranges::count_if(
        requests, [&ending](const Request& one) { return one.what.ends_with(ending); });
  }
  std::string message() const {
    const auto* toast = static_cast<Toast*>(world.first(kind<Toast>, true));
    return toast != nullptr ? toast->texto : "";
  }
};

#pragma once
#include <array>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "core/words/global.h"
#include "levelfiles/level_file.h"

// A level-sharing server for trying the online screens: in tests without any network, at home as a
// program (serve.cpp). It forgets everything when it ends. It believes no client: who may upload,
// delete and promote it finds out itself.
class LevelServer {
 public:
  // `texts` are what its levels consist of, in turn.
  explicit LevelServer(const std::vector<std::string>& texts = {},
                       std::string address = "http://server.test/");

  struct Answer {
    int status = 200;
    std::string text;
  };
  // What comes to an address; without a body it is fetched.
  Answer answer(const std::string& url, const std::string* body);
  std::string respond(const std::string& request);  // the same as whole HTTP messages

  struct Account {
    std::string id, alias, password, code;
    bool admin = false, moderator = false;
  };
  std::vector<Account> accounts;
  std::string token = "123456789";
  std::string base;  // its own address

  struct Level {
    std::string id = {}, name = {}, author = {}, tags = {}, text = {};
    int style = PELK, theme = 0;
    int days_old = 0;
    long tries = 0, wins = 0, deaths = 0;
    bool promising = false;
    long record = 0;  // milliseconds
    std::string record_alias = {};
    std::set<std::string> liked = {}, disliked = {}, cleared = {};  // by whom
  };
  std::vector<Level> levels;  // the newest first
  Level* find(const std::string& id);

  // What it can be told to do wrong.
  enum Mood {
    SOUND,
    BROKEN,    // an error page for everything
    LYING,     // values of other types and sizes
    FLOODING,  // a million records
    ENDLESS,   // more than anybody wants
    REFUSING
  } mood = SOUND;

 private:
  using Form = std::map<std::string, std::string>;
  Json reply(const std::string& path, const Form& form);
  Json log_in(const Form& form) const;
  Json search(const Form& form) const;
  Json upload(const Form& form, const Account& who);
  Json about_level(const std::string& path, const Form& form);
  Json record(const Level& level, const std::string& user) const;
  const Account* account(const Form& form) const;

  int made_ = 0;
};

std::vector<std::string> texts_of_own_levels();  // on a stage

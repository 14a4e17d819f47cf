#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>

#include "core/words/global.h"
#include "tests/whole/encounters.h"

// What a player hears tells him what happened: each thing and each move has sounds of its own.
class Hearing {
 public:
  void begin(const Encounter& encounter);
  void listen();  // after each frame
  void compare(Style style, const std::function<void(const std::string&)>& complain) const;

 private:
  using Words = std::set<std::string>;
  std::map<std::string, Words> heard_;  // by the thing, or by form and move
  Words* words_ = nullptr;
  Words loops_;  // what was heard again and again
  int last_copy_ = 0;
  bool met_ = true;
};

#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/world/world.h"

// Rules of what changes from one frame to the next, where a player sees it.
class Changes {
 public:
  using Complain = std::function<void(const std::string&)>;
  void look(const Complain& complain);

 private:
  struct Seen {
    KindId kind;
    double x, y;
    Sprite sprite;
    double frame, angle, hspeed, vspeed;
    bool faces_right, in_sight;  // whole
    Box box{};
    int slides = 0;  // frames in which it moved along with still legs
  };
  using All = std::map<std::uint64_t, Seen>;
  struct Event {
    std::string what;
    int frame;
  };

  static All seen_now();
  void hear(const All& now, const Complain& complain);
  void walk(All& now, const Complain& complain) const;
  void look_for_puffs(const All& now, const Complain& complain) const;
  void compare_remains(const All& now, const Complain& complain) const;

  All before_;
  std::vector<Event> unheard_;
  bool falls_apart_ = false;
  int frame_ = 0, last_sound_ = -100, last_copy_ = 0;
};

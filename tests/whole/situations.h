#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "tests/stage.h"

// Wherever the hero obeys the keys: on land, in water, at vines, with full hands and on whatever he
// rides, in each of his forms. For rules that hold for all he can do.
struct Situation {
  std::string name;
  Style style;
  Form form;
  Theme theme;
  bool night;
  void (*prepare)(Stage& stage);
  int rests;  // so many frames after the keys are let go
};

std::vector<Situation> all_situations();

// He is in it.
class Situated : public Stage {
 public:
  explicit Situated(const Situation& situation, double x = kMiddle, int way = 1);

  static constexpr double kMiddle = 600;
};

// Stands him on a pipe that leads down, and comes up so far to the right.
void put_on_pipe(Hero& hero, double ahead);

// Of the player's keys these alone. l r u d: directions, j: jump, s: spin, b: run.
void hold_only(Stage& stage, std::string_view keys);

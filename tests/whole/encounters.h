#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "tests/stage.h"

// For tests that go over the whole game instead of over one thing: everything that a builder can
// place, met by the hero in each way, and the moves of all his forms. New things are met by
// themselves.

struct Press {
  int key, from, to;  // frames
};

struct Encounter {
  std::string name;
  std::function<void(Stage&)> prepare;  // the hero stands on a bare floor
  std::vector<Press> keys;
  int frames;

  // Until `seen` says so after a frame. Returns how many frames that took.
  int play(Stage& stage, const std::function<bool(int frame)>& seen) const;
};

// What a builder placed on that height, as it is when play begins, with some of its Extras.
void place(KindId placed, double x, double floor, int extras = 0);

const std::vector<Form>& forms_of(Style style);  // that the hero can have there

// In the present style.
std::vector<Encounter> all_encounters();

bool faces_right(Instance& thing);  // as it is drawn

// The name of a picture or a sound without its style.
std::string word_of(std::string_view name);

#pragma once
#include <array>

class Instance;
class Hero;

// Where a head is: px below the place of who has it. By character: Pelto, Brask, and the other two.
using Heads = std::array<double, 3>;
struct HeadHeight {
  Heads upright, ducked;
};
// By his form.
struct HeadHeights {
  HeadHeight small, other, hen, giant;  // Orvo
  std::array<HeadHeight, 2> tesk;       // the large forms, then the small one
};

// In Pelk all that he wears sits alike.
double head_height(const Hero& hero, const HeadHeights& on_foot);
double figure_head_height(const Instance& figure, const HeadHeights& on_foot);

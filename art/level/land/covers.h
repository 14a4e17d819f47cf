#pragma once
#include "art/level/land/land.h"

// What lies on top of Kavra's land, one for each theme: bright, so that one sees at once where to
// stand. Snow also lies on bridges and mushrooms.
namespace art {

void moss(Figure& f, const Surface& s);
void slabs(Figure& f, const Surface& s);
void corals(Figure& f, const Surface& s);
void old_boards(Figure& f, const Surface& s);
void deck(Figure& f, const Surface& s);
void cloud(Figure& f, const Surface& s);
void big_leaves(Figure& f, const Surface& s);
void snow(Figure& f, const Surface& s);
void dune(Figure& f, const Surface& s);
void fallen_leaves(Figure& f, const Surface& s);
void dune_grass(Figure& f, const Surface& s);

}  // namespace art

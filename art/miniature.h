#pragma once
#include <string>
#include <vector>

#include "art/render.h"

// A view of a level, made small from the game's own pictures: it can't look like another game.
namespace art {

class Recipe;

// One of the game's pictures where the room has it.
struct Placed {
  std::string picture;
  int x = 0, y = 0;
  int frame = 0;
};
struct Miniature {
  int left = 0, top = 0;  // of the view
  int shrink = 1;         // room pixels for each of its own
  double vivid = 1;       // how much stronger light and colours are than there
  std::vector<Placed> all{};
};

// A drawing with the view behind it. One that shows nothing leaves it as it is.
Image before(const Miniature& view, const Image& drawing);
void add(Recipe& recipe, const Miniature& view, int width);

}  // namespace art

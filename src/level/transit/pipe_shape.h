#pragma once
#include <functional>

#include "engine/picture/canvas.h"

// Where a pipe opens: the middle of its mouth's upper edge, or of the mouth when it opens down.
struct Mouth {
  enum Side { UP, RIGHT, DOWN, LEFT };
  double x = 0, y = 0;
  int side = UP;

  bool upright() const { return side == UP || side == DOWN; }
};

// How a pipe lies, while its level is edited as well as while it is played.
struct PipeShape {
  static constexpr int kLongest = 24, kSides = 4, kColours = 4;

  double x = 0, y = 0;  // its upper left corner
  int size = 0;         // cells beyond the two of the mouth
  int direct_t = Mouth::UP;
  int color = 0;

  void keep_in_bounds();  // a level's file may say anything
  bool upright() const { return direct_t == Mouth::UP || direct_t == Mouth::DOWN; }
  int columns() const { return upright() ? 2 : 2 + size; }
  int rows() const { return upright() ? 2 + size : 2; }
  Mouth mouth() const;

  struct Place {
    double x, y;
  };
  Place head() const;  // the middle of the mouth's two by two cells, from its corner

  // Each piece at its place, from the corner.
  using Put = std::function<void(Sprite piece, int colour, double dx, double dy, const Look& look)>;
  void draw(const Put& put, double angle) const;
  double angle() const { return 0 - 90.0 * direct_t; }
  // Turned, it would be lit from the other side.
  double mirrored() const { return direct_t == Mouth::DOWN || direct_t == Mouth::LEFT ? -1 : 1; }
};

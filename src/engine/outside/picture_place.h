#pragma once
#include <algorithm>

#include "engine/world/world.h"

// Where a window shows the picture: as large as fits, in the middle, with bars where the shapes
// differ. Whatever points at the window is led to the view by it.
class PicturePlace {
 public:
  struct Spot {
    double x, y;
  };

  PicturePlace(int window_width, int window_height)
      : window_width_(window_width), window_height_(window_height) {
    const double scale =
        std::min(1.0 * window_width / World::kViewWidth, 1.0 * window_height / World::kViewHeight);
    width = static_cast<int>(World::kViewWidth * scale);
    height = static_cast<int>(World::kViewHeight * scale);
    left = (window_width - width) / 2;
    top = (window_height - height) / 2;
  }

  // From window pixels to view pixels.
  Spot to_view(double x, double y) const {
    return {(x - left) * World::kViewWidth / width, (y - top) * World::kViewHeight / height};
  }
  // Fingers come as parts of the window, from 0 to 1.
  Spot finger_to_view(double x, double y) const {
    return to_view(x * window_width_, y * window_height_);
  }

  int left, top, width, height;  // window pixels

 private:
  int window_width_, window_height_;
};

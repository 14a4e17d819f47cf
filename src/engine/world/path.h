#pragma once
#include <vector>

// A line that things follow, relative to where they start.
struct Path {
  struct Point {
    double x, y;
  };
  std::vector<Point> points;
  bool closed = false;
};

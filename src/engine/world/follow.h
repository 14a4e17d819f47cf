#pragma once
#include <vector>

#include "engine/world/instance.h"
#include "engine/world/path.h"

// A thing's way along a path. It only yields steps, so that other motion adds to it.
struct Instance::Follow {
  Follow(const Path& path, double speed);
  bool advance(double& dx, double& dy);  // true: this was the last step of a pass

 private:
  Path::Point place(double way) const;
  double speed;
  double at = 0;  // pixels from the path's start
  std::vector<Path::Point> points;
  std::vector<double> lengths;  // from the start to each point
};

#pragma once
#include <functional>

#include "level/land/ground_shapes.h"

using GroundAt = std::function<bool(int column, int row)>;

// Which frame of its strip a cell of ground shows among its neighbours.
int auto_tile(int column, int row, const GroundAt& ground);

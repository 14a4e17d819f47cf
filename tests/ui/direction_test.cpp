#include "ui/direction.h"

#include <gtest/gtest.h>

namespace {

TEST(Directions, LeadLeftOrRightWhileUpOrDownIsHeldToo) {
  const Box here{100, 100, 115, 115}, left = here.moved(-40, 0), right = here.moved(40, 0);
  for (int y : {-1, 0, 1}) {
    EXPECT_LT(distance(here, right, {1, y}), distance(here, left, {1, y})) << y;
    EXPECT_LT(distance(here, left, {-1, y}), distance(here, right, {-1, y})) << y;
  }
}

}  // namespace

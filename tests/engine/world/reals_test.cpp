/*
 * Checks that comparisons forgive the rounding errors of repeated addition, and that halves are
 * rounded upward below zero too.
 */
#include "engine/world/reals.h"

#include <gtest/gtest.h>

namespace {

TEST(Reals, MeetWhatTheirStepsAddUpTo) {
  struct Case {
    int steps;
    double step, goal;
  };
  for (const Case& one : {Case{17, 0.7, 11.9}, {9, 0.3, 2.7}, {600, 0.01, 6}, {79, 0.15, 11.85}}) {
    double sum = 0;
    for (int i = 0; i < one.steps; ++i) {
      // One step short of the goal, as at 11.2 of 11.9, the sum must still count as less.
      EXPECT_TRUE(less(sum, one.goal) && !at_least(sum, one.goal));
      sum += one.step;
    }
    EXPECT_TRUE(same(sum, one.goal) && at_least(sum, one.goal) && !more(sum, one.goal)) << one.goal;
  }
}

TEST(Reals, RoundHalvesUpEverywhere) {
  for (auto [value, rounded] : {std::pair{0.5, 1}, {1.49, 1}, {-0.5, 0}, {-1.5, -1}, {-1.51, -2}})
    EXPECT_EQ(nearest(value), rounded) << value;
}

}  // namespace

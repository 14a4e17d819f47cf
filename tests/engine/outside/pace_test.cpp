#include "engine/outside/pace.h"

#include <gmock/gmock.h>

namespace {

// Runs a display for some seconds; returns the frames of the rules, and how often a picture showed
// none or more than one.
struct Run {
  int frames = 0, uneven = 0;
};
Run run(double hertz, double seconds, bool in_step, double shake = 0) {
  Pace pace;
  Run run;
  pace.due(0, in_step);
  for (int i = 1; i <= hertz * seconds; ++i) {
    int due = pace.due(i / hertz + (i % 2 == 0 ? shake : -shake), in_step);
    run.frames += due;
    run.uneven += due != 1;
  }
  return run;
}

TEST(Pace, IsSixtyOnEveryDisplay) {
  for (double hertz : {30.0, 50.0, 75.0, 120.0, 144.0, 240.0})
    for (bool in_step : {false, true})
      EXPECT_NEAR(run(hertz, 20, in_step).frames, 1200, 1) << hertz;
}

TEST(Pace, IsEvenOnADisplayNearSixty) {
  EXPECT_EQ(run(59.94, 60, true, 0.003).uneven, 0);
  EXPECT_EQ(run(60.05, 60, true, 0.003).uneven, 0);
}

TEST(Pace, DoesNotRushAfterAPause) {
  Pace pace;
  pace.due(0, false);
  EXPECT_EQ(pace.due(30, false), 4);
  EXPECT_LE(pace.due(30.017, false), 2);
}

}  // namespace

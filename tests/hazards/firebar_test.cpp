#include "hazards/firebar.h"

#include "tests/hero/field.h"

namespace {

class Fire_bars : public Field {};

TEST_F(Fire_bars, TurnByADegreeAFrameWhileThereIsAHero) {
  for (bool clockwise : {false, true}) {
    start(TESK);
    auto& bar = make<Firebar>(200, 200);
    bar.direct_t = clockwise;
    run(90);
    const auto [dx, dy] = piece_place(bar.heading, bar.pieces - 1);
    EXPECT_NEAR(dx, 0, 1e-6);
    EXPECT_NEAR(dy, clockwise ? 24 : -24, 1e-6);
    remove(hero());
    run(30);
    EXPECT_EQ(std::abs(bar.heading), 90);
  }
}

// He stands `away` from the hub, straight to the right.
TEST_F(Fire_bars, BurnWhomTheyReach) {
  struct Case {
    double away;
    int pieces;
    int form;
  };
  for (const auto& [away, pieces, form] :
       {Case{60, 10, SMALL}, Case{60, 4, BIG}, Case{30, 4, SMALL}}) {
    start(PELK, BIG);
    auto& bar = make<Firebar>(kStart - away, hero().y + 16);
    bar.pieces = pieces;
    bar.heading = -1;
    run(2);
    EXPECT_EQ(global.powerup, form) << pieces;
  }
}

TEST_F(Fire_bars, TakeTheirHubAlong) {
  const int solids = count<Solid>();
  auto& bar = make<Firebar>(200, 200);
  EXPECT_TRUE(touching<Solid>({192, 192, 207, 207}));
  remove(bar);
  EXPECT_EQ(count<Solid>(), solids);
}

}  // namespace

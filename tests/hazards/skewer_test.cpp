#include "hazards/skewer.h"

#include "core/words/sound_pickers.h"
#include "hero/deadpelto.h"
#include "items/blocks/flipblock.h"
#include "tests/hero/field.h"

namespace {

class Skewers : public Field {
 protected:
  static Skewertrunk& build(double x, double y, int direct_t) {
    build_skewer(x, y, direct_t);
    return *first<Skewertrunk>();
  }
  struct Way {
    int direct_t, dx, dy;
  };
  static constexpr Way kWays[] = {{1, 0, 1}, {2, 1, 0}, {3, 0, -1}, {4, -1, 0}};
};

TEST_F(Skewers, ThrustInTheirRhythm) {
  auto& head = build(200, 120, 1);
  const double rest = head.y;
  EXPECT_EQ(rest, 136);
  struct Stretch {
    int from, to;  // frames
    double out;
  };
  int frame = 0;
  for (const auto& [from, to, out] :
       {Stretch{93, 151, -32}, Stretch{190, 247, 128}, Stretch{377, 495, 0}}) {
    run(from - 1 - frame);
    for (frame = from; frame <= to; ++frame) {
      run();
      ASSERT_EQ(head.y - rest, out) << frame;
    }
    --frame;
  }
}

TEST_F(Skewers, StopAtWallsInEveryDirection) {
  for (const auto& [direct_t, dx, dy] : kWays) {
    start(PELK);
    constexpr double kX = 400, kY = 200, kGap = 64;
    auto& head = build(kX, kY, direct_t);
    put<Solid>(kX + dx * (32 + kGap) - 8, kY + dy * (32 + kGap) - 8);
    run(200);
    const double reached = dx * (head.x - kX) + dy * (head.y - kY);
    EXPECT_EQ(reached, 32 + kGap - 8 - 16) << direct_t;
    EXPECT_TRUE(sound_granth().playing());
  }
}

TEST_F(Skewers, HurtAllAlongTheShaftInEveryDirection) {
  for (const auto& [direct_t, dx, dy] : kWays)
    for (double behind : {32, 64, 96, 128}) {  // px from the head's place
      SCOPED_TRACE(testing::Message() << direct_t << ", " << behind << " behind its head");
      start(PELK);
      constexpr double kX = kStart + 60, kY = 200;
      auto& head = build(kX, kY, direct_t);
      run(200);  // it is out
      hero().x = head.x - dx * behind;
      hero().y = head.y - dy * behind;
      run();
      EXPECT_TRUE(exists<Deadpelto>());
    }
}

TEST_F(Skewers, GoThroughBricksToWhoeverStandsBelow) {
  start(TESK, BIG);
  Ref<Flipblock> brick = make<Flipblock>(kStart + 20, 340);
  auto& head = build(kStart, 264, 1);
  run(300);  // with his change
  EXPECT_FALSE(brick);
  EXPECT_GT(head.y, 300);
  EXPECT_EQ(global.powerup, SMALL);
}

TEST_F(Skewers, WaitWhileTheirBaseSleeps) {
  start(KAVRA);
  global.instance_deactivate = true;
  auto& head = build(kStart + 500, 200, 1);
  const double rest = head.y;
  run(300);
  EXPECT_TRUE(first<Skewer>() == nullptr);
  EXPECT_EQ(head.y, rest);
  hero().x = kStart + 400;
  run(60);
  EXPECT_LT(head.y, rest);
}

}  // namespace

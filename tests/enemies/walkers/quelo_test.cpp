#include "enemies/walkers/quelo.h"

#include <gmock/gmock.h>

#include "core/remains/enemy_dead.h"
#include "core/remains/paracaidas_go.h"
#include "core/remains/wings_dead.h"
#include "level/land/lava_water.h"
#include "tests/stage.h"

namespace {

constexpr double kX = 200, kOnFloor = Stage::kFloor - 16;

TEST(Quelos, SetOffOnceTheyStand) {
  Stage stage;
  auto& jerboa = stage.place<Quelo>(kX, 300);
  stage.run_until([&] {
    const bool stands = jerboa.bottom() >= Stage::kFloor;
    EXPECT_TRUE(stands || jerboa.hspeed == 0);
    return stands;
  });
  stage.run(3);
  EXPECT_EQ(jerboa.hspeed, -0.5);
}

TEST(Quelos, HopAlongOnWingsWhileSomebodyPlays) {
  for (Theme theme : {Theme("ground"), Theme("underwater")}) {
    Stage stage(PELK, theme);
    auto& jerboa = stage.place<Quelo>(300, kOnFloor);
    jerboa.wings = true;
    stage.run(20);
    EXPECT_EQ(jerboa.y, kOnFloor);
    EXPECT_EQ(jerboa.wings_anim, 0);
    stage.play();
    double fastest = 0;
    for (int i = 0; i < 60; ++i, stage.run(1)) fastest = std::min<double>(fastest, jerboa.vspeed);
    EXPECT_NEAR(fastest, theme == "ground" ? -4.125 : -2.062, 0.21);
    EXPECT_LT(jerboa.x, 300 - 15);
  }
}

TEST(Quelos, LeaveTheirWingsOnTheirOwnSide) {
  for (bool stomped : {false, true}) {
    Stage stage(TESK);
    auto& jerboa = stage.place<Quelo>(kX, kOnFloor);
    jerboa.wings = true;
    stomped ? jerboa.stomped(jerboa) : jerboa.die(jerboa);
    EXPECT_EQ(first<Wings_dead>()->x, stomped ? kX - 9 : kX + 9);
    EXPECT_EQ(exists<Enemy_dead>(), !stomped);
  }
  Stage stage(TESK);
  auto& big = stage.place<Quelo_b>(kX, 300);
  big.wings = true;
  remove(big);
  EXPECT_TRUE(exists<Wings_dead_b>());
}

// Each rule has its own depth at which water counts.
TEST(Quelos, SwimBeforeTheyWalkSlowly) {
  struct {
    Theme theme;
    double deep;  // their place below the surface
    bool swims;
    double speed;
  } cases[] = {{"forest", -9, false, -0.5},
               {"forest", 10, true, -0.5},
               {"forest", 17, true, -0.3},
               {"beach", 17, true, -0.5}};
  for (const auto& c : cases) {
    SCOPED_TRACE(testing::Message() << c.theme.name() << c.deep);
    Stage stage(PELK, c.theme);
    auto& jerboa = stage.place<Quelo>(kX, kOnFloor);
    stage.place<Lava_water>(0, kOnFloor - c.deep);
    stage.run(2);
    EXPECT_EQ(jerboa.swimming, c.swims);
    EXPECT_EQ(jerboa.hspeed, c.speed);
  }
}

TEST(Quelos, LandWithTheirParachuteBesideThem) {
  Stage stage(ORVO);
  auto& jerboa = stage.place<Quelo>(kX, kOnFloor - 10);
  jerboa.paracaidas = true;
  stage.run_until([&] { return !jerboa.paracaidas; });
  auto* parachute = first<Paracaidas_go>();
  EXPECT_EQ(parachute->x, jerboa.x - 3);
  EXPECT_EQ(parachute->y, jerboa.y + 2);
}

}  // namespace
